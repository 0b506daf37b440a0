#include "battle/hits/BattleEntityDestroyer.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleEntityDestroyer, Component)

void BattleEntityDestroyer::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntityDestroyer::Awake");
}
void BattleEntityDestroyer::Update() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntityDestroyer::Update");
}

}  // namespace Kestrune::Obj
