#include "battle/units/FireWarningEffect.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(FireWarningEffect, BattleEffect)

void FireWarningEffect::SetTargets(std::shared_ptr<Emitter> emitter, BattleUnit* aimingUnit) { /* NOT BUILT YET */
    throw std::logic_error("FireWarningEffect::SetTargets");
}
void FireWarningEffect::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("FireWarningEffect::UpdateState");
}
void FireWarningEffect::Clear() { /* NOT BUILT YET */
    throw std::logic_error("FireWarningEffect::Clear");
}

}  // namespace Kestrune::Obj
