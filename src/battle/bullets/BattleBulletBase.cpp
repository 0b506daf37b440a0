#include "battle/bullets/BattleBulletBase.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleBulletBase, ReusableMono)

void BattleBulletBase::SetHoming(float homingRadius, float escapedRadius, float homingTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::SetHoming");
}
void BattleBulletBase::Shot(const BulletShot& shot) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::Shot");
}
void BattleBulletBase::SetFollowTarget(Transform* target) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::SetFollowTarget");
}
void BattleBulletBase::SetAsTargetedLaser(Transform* followedTarget, IBattleEntity* lockingBattleEntity) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::SetAsTargetedLaser");
}
void BattleBulletBase::SetAllInLine() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::SetAllInLine");
}
void BattleBulletBase::UpdateMove(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::UpdateMove");
}
void BattleBulletBase::RemoveThis() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::RemoveThis");
}
void BattleBulletBase::RemoveThisImmediate() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::RemoveThisImmediate");
}
void BattleBulletBase::OnFinishedShot() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::OnFinishedShot");
}
void BattleBulletBase::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::Awake");
}
void BattleBulletBase::OnRetrieve() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::OnRetrieve");
}
void BattleBulletBase::OnDisable() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::OnDisable");
}
void BattleBulletBase::MoveTo(Vector3 position) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::MoveTo");
}
void BattleBulletBase::SetHeading(float angle) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::SetHeading");
}
void BattleBulletBase::SetLook(Vector3 direction) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::SetLook");
}
void BattleBulletBase::FollowMove() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::FollowMove");
}
void BattleBulletBase::FreeMove(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::FreeMove");
}
void BattleBulletBase::LockOnMove(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::LockOnMove");
}
void BattleBulletBase::LaserMove() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::LaserMove");
}
void BattleBulletBase::TurnHoming(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::TurnHoming");
}
void BattleBulletBase::TurnSine(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::TurnSine");
}
void BattleBulletBase::UpdateLife() { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::UpdateLife");
}
void BattleBulletBase::SetFixedSpeedOffset(float value) { /* NOT BUILT YET */
    throw std::logic_error("BattleBulletBase::SetFixedSpeedOffset");
}

}  // namespace Kestrune::Obj
