// Starts every test program. Tests run without a window and without a sound device.
#include <gmock/gmock.h>

#include <cstdlib>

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
