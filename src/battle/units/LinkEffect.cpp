#include "battle/units/LinkEffect.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(LinkEffect, BattleEffect)

void LinkEffect::Init(BattleUnit* planeOwner) { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::Init");
}
void LinkEffect::SetTarget(BattleBullet* bullet) { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::SetTarget");
}
void LinkEffect::SetTargets(IBattleEntity* from, IBattleEntity* to) { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::SetTargets");
}
void LinkEffect::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::UpdateState");
}
void LinkEffect::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::OnRelease");
}
void LinkEffect::UpdateTargetPos(bool verifyTarget) { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::UpdateTargetPos");
}
void LinkEffect::UpdateEffect() { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::UpdateEffect");
}
void LinkEffect::Follow(const End& end, Vector3& pos, bool verifyTarget) { /* NOT BUILT YET */
    throw std::logic_error("LinkEffect::Follow");
}

}  // namespace Kestrune::Obj
