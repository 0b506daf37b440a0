#include "battle/hits/BattleEntity.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleEntity, BattleEntityBase)

void BattleEntity::InitProperties(BattleUnit* ownerUnit, BattleObjectId id) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::InitProperties");
}
void BattleEntity::SetLayer(int32_t layer, int32_t layerBullet) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::SetLayer");
}
void BattleEntity::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::UpdateState");
}
void BattleEntity::SetRun(bool value) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::SetRun");
}
void BattleEntity::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::Clear");
}
void BattleEntity::Ready() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::Ready");
}
void BattleEntity::CheckHP(bool toFull, bool recoverDiff) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::CheckHP");
}
void BattleEntity::Recover(int64_t value) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::Recover");
}
void BattleEntity::SetHP(int64_t value) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::SetHP");
}
const BattleAttribute& BattleEntity::GetAttribute() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::GetAttribute");
}
UnitBranch BattleEntity::unitBranch() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::unitBranch");
}
Vector3 BattleEntity::positionInBattlePlane() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::positionInBattlePlane");
}
bool BattleEntity::IsInBattleFrustum() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::IsInBattleFrustum");
}
bool BattleEntity::HasColliderEnabled() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::HasColliderEnabled");
}
void BattleEntity::SetCollidersEnabled(bool value) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::SetCollidersEnabled");
}
IBattleEntity* BattleEntity::GetClosestTarget(float findRange, const std::vector<Ref<IBattleEntity>>* excludes, bool isRefracted) const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::GetClosestTarget");
}
IBattleManager* BattleEntity::battleManager() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::battleManager");
}
IObjManagerProxy* BattleEntity::objManagerProxy() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::objManagerProxy");
}
IBattleModelProxy* BattleEntity::modelProxy() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::modelProxy");
}
IEffectPlayer* BattleEntity::effectPlayer() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::effectPlayer");
}
void BattleEntity::SetEmittingPreset(int32_t index, std::shared_ptr<EmittingSystemPreset> emittingPreset) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::SetEmittingPreset");
}
std::shared_ptr<EmittingSystemPreset> BattleEntity::GetEmittingPreset(int32_t index) const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::GetEmittingPreset");
}
void BattleEntity::AddManuaShootEmittingSys(int32_t index) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::AddManuaShootEmittingSys");
}
void BattleEntity::SetShootingEnabled(bool value) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::SetShootingEnabled");
}
void BattleEntity::SetBulletProperties(BattleBullet* bullet, EmittingSystem* emittingSys) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::SetBulletProperties");
}
void BattleEntity::OnFire(EmittingSystem* emittingSys, Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnFire");
}
void BattleEntity::OnFireWarning(EmittingSystem* emittingSys, Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnFireWarning");
}
void BattleEntity::OnFireWarningFinish(EmittingSystem* emittingSys, Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnFireWarningFinish");
}
void BattleEntity::OnFireReleaseFinish(EmittingSystem* emittingSys, Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnFireReleaseFinish");
}
void BattleEntity::UpdateCollidersPos() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::UpdateCollidersPos");
}
void BattleEntity::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::Awake");
}
void BattleEntity::OnAnimated() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnAnimated");
}
void BattleEntity::OnTriggerEnter(Collider& collider) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnTriggerEnter");
}
void BattleEntity::OnTriggerExit(Collider& collider) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnTriggerExit");
}
void BattleEntity::OnColliderEnter(Collider& collider) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnColliderEnter");
}
void BattleEntity::OnColliderExit(Collider& collider) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::OnColliderExit");
}
void BattleEntity::UpdateEmittingSysShooting() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::UpdateEmittingSysShooting");
}
void BattleEntity::Damage(int64_t hp, bool isCrit, bool forced, bool isPlayerBullet) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::Damage");
}
void BattleEntity::ToDestory(bool isPlayerBullet) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::ToDestory");
}
void BattleEntity::HandleBulletHit(BattleBullet& bullet, Collider& collider) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::HandleBulletHit");
}
void BattleEntity::HandleBulletDamage(BattleBullet& bullet) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::HandleBulletDamage");
}
void BattleEntity::HandleCrashDamage(BattleEntity& other) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::HandleCrashDamage");
}
void BattleEntity::PlayHitEffect(BattleBullet& bullet, Vector3 anchorPos) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::PlayHitEffect");
}
void BattleEntity::UpdateDamageOverTime(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::UpdateDamageOverTime");
}
void BattleEntity::RecoverDelta(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::RecoverDelta");
}
void BattleEntity::UpdateFireEffects(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::UpdateFireEffects");
}
void BattleEntity::RemoveFireEffects(FireEffects& shown) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::RemoveFireEffects");
}
void BattleEntity::RemoveAllFireEffects() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::RemoveAllFireEffects");
}
bool BattleEntity::ShowFireEffect(EmittingSystem& emittingSys, Emitter& emitter, const FireEffect& fireEffect) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::ShowFireEffect");
}
void BattleEntity::UpdateLookAt(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::UpdateLookAt");
}
void BattleEntity::ResetLookAt() { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::ResetLookAt");
}
void BattleEntity::UpdateSelfDestruct(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::UpdateSelfDestruct");
}
Vector3 BattleEntity::localPositionWithBattlePlane() const { /* NOT BUILT YET */
    throw std::logic_error("BattleEntity::localPositionWithBattlePlane");
}

}  // namespace Kestrune::Obj
