// Starts every test program. Tests run without a window and without a sound device.
#include <gmock/gmock.h>

#include <atomic>
#include <cstdlib>
#include <new>

#include "Allocations.hpp"

namespace {

std::atomic<size_t> allocationCount = 0;

}  // namespace

size_t AllocationCount() { return allocationCount; }

void* operator new(size_t size) {
    ++allocationCount;
    if (void* memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

#if __has_feature(address_sanitizer)
// Graphics drivers keep some memory for good. The sanitizer only sees that it is still in use while they stay loaded.
extern "C" int dlclose(void*) { return 0; }
#endif

int main(int count, char** arguments) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    testing::InitGoogleMock(&count, arguments);
    return RUN_ALL_TESTS();
}
