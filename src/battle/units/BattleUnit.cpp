#include "battle/units/BattleUnit.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleUnit, BattleUnitBase)

void BattleUnit::Ready() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::Ready");
}
void BattleUnit::Init(Ref<IBattleModelProxy> battleModelProxy, Ref<IBattleManager> battleManager, Ref<IObjManagerProxy> objManagerProxy,
                      Ref<IEffectPlayer> effectPlayer) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::Init");
}
void BattleUnit::SetBattlePlane(Camera* unitCamera, const Plane& battlePlane) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::SetBattlePlane");
}
void BattleUnit::InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::InitProperties");
}
void BattleUnit::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::Clear");
}
void BattleUnit::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::UpdateState");
}
void BattleUnit::SetState(BattleUnitState newState) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::SetState");
}
bool BattleUnit::IsSelfDestructState() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::IsSelfDestructState");
}
bool BattleUnit::IsStepDied() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::IsStepDied");
}
void BattleUnit::SetStep(int32_t step) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::SetStep");
}
bool BattleUnit::NextStep() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::NextStep");
}
void BattleUnit::ForceDestroy() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::ForceDestroy");
}
void BattleUnit::CurEntitiesFullHP() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::CurEntitiesFullHP");
}
void BattleUnit::SetPause(bool value) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::SetPause");
}
void BattleUnit::SetHolding(bool value) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::SetHolding");
}
void BattleUnit::SetPhySync(bool isRun) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::SetPhySync");
}
Vector3 BattleUnit::positionInBattlePlane() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::positionInBattlePlane");
}
Vector3 BattleUnit::localPositionWithBattlePlane() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::localPositionWithBattlePlane");
}
bool BattleUnit::IsInBattleFrustum() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::IsInBattleFrustum");
}
Vector3 BattleUnit::CalcPosInBattlePlane(Vector3 worldPos) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::CalcPosInBattlePlane");
}
IBattleEntity* BattleUnit::GetClosestTarget(Vector3 centerInBattlePlane, float findRange, const std::vector<Ref<IBattleEntity>>* excludes,
                                            bool isRefracted) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::GetClosestTarget");
}
bool BattleUnit::isFirePreparing() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::isFirePreparing");
}
bool BattleUnit::isFireReleasing() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::isFireReleasing");
}
void BattleUnit::ExecuteAction(const BattleAction& battleAction, int32_t state) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::ExecuteAction");
}
void BattleUnit::OnFire(BattleEntity* entity, const FireEffect& fireEffect) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::OnFire");
}
void BattleUnit::NotifyHPChanged(BattleEntity* entity, int64_t negativeDelta) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::NotifyHPChanged");
}
void BattleUnit::NotifyDamageDodged(BattleEntity* entity) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::NotifyDamageDodged");
}
void BattleUnit::NotifyEntityDestroyed(BattleEntity* entity) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::NotifyEntityDestroyed");
}
void BattleUnit::HandleAnimationEvent(const std::string& evtParam) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::HandleAnimationEvent");
}
void BattleUnit::HandleFeedbackEffectEvent(const std::string& evtParam) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::HandleFeedbackEffectEvent");
}
void BattleUnit::PlayBeAttackedEffect(BattleEntity* entity, const BeAttackedEffect& effect) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::PlayBeAttackedEffect");
}
void BattleUnit::ResetBeAttackedEffect(BattleEntity* entity) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::ResetBeAttackedEffect");
}
void BattleUnit::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::Awake");
}
void BattleUnit::UpdateEntities(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::UpdateEntities");
}
void BattleUnit::UpdateBeAttackedEffect(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::UpdateBeAttackedEffect");
}
void BattleUnit::SetIdleOrMoveActionState() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::SetIdleOrMoveActionState");
}
bool BattleUnit::HasActionEnded(int32_t state) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::HasActionEnded");
}
void BattleUnit::UpdateNormal() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::UpdateNormal");
}
void BattleUnit::ToDestory() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::ToDestory");
}
void BattleUnit::ClearUnitStep(UnitStep& unitStep) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::ClearUnitStep");
}
void BattleUnit::ReadyUnitStep(UnitStep& unitStep) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::ReadyUnitStep");
}
void BattleUnit::ResetAnimations() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnit::ResetAnimations");
}

}  // namespace Kestrune::Obj
