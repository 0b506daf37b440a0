#include "battle/units/BattleRefractEffect.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleRefractEffect, BattleEffect)

void BattleRefractEffect::UpdateLines(const std::vector<Vector3>& posList) { /* NOT BUILT YET */
    throw std::logic_error("BattleRefractEffect::UpdateLines");
}
void BattleRefractEffect::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleRefractEffect::Awake");
}
void BattleRefractEffect::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleRefractEffect::Clear");
}

}  // namespace Kestrune::Obj
