/*
 * Holds a reset function for each singleton type resolved so far; ForgetSingletons empties the
 * list before running them, so types can register anew.
 */
#include "foundation/pools/SingletonMono.hpp"

#include <vector>

namespace Kestrune::Common {

namespace {

std::vector<void (*)()>& Known() {
    static std::vector<void (*)()> known;
    return known;
}

}  // namespace

void Detail::RememberSingleton(void (*forget)()) { Known().push_back(forget); }

void ForgetSingletons() {
    for (const auto forget : std::exchange(Known(), {})) forget();
}

}  // namespace Kestrune::Common
