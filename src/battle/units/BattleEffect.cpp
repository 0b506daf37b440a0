#include "battle/units/BattleEffect.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleEffect, ReusableMono)

void BattleEffect::Play(float overridedDuration) { /* NOT BUILT YET */
    throw std::logic_error("BattleEffect::Play");
}
void BattleEffect::Stop() { /* NOT BUILT YET */
    throw std::logic_error("BattleEffect::Stop");
}
void BattleEffect::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleEffect::UpdateState");
}
void BattleEffect::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleEffect::Clear");
}
bool BattleEffect::IsAlive() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEffect::IsAlive");
}

}  // namespace Kestrune::Obj
