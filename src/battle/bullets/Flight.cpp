#include "battle/bullets/Flight.hpp"

#include <memory_resource>

namespace Kestrune::BattleCore {

namespace {

std::pmr::memory_resource& Memory() {
    static auto& memory = *new std::pmr::unsynchronized_pool_resource;  // outlives all bullets
    return memory;
}

}  // namespace

void* Flight::operator new(size_t size) { return Memory().allocate(size, alignof(Flight)); }
void Flight::operator delete(void* flight) { Memory().deallocate(flight, sizeof(Flight), alignof(Flight)); }

}  // namespace Kestrune::BattleCore
