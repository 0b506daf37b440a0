#include "battle/patterns/EmittingSystem.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(EmittingSystem, Component)

void EmittingSystem::SetOwners(BattleUnit* unit, BattleEntity* entity, BattleBullet* bullet) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::SetOwners");
}
void EmittingSystem::StartShotRoutine() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::StartShotRoutine");
}
void EmittingSystem::StartShotRoutine(float startDelay) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::StartShotRoutine");
}
void EmittingSystem::StopShotRoutine() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::StopShotRoutine");
}
void EmittingSystem::PauseShotRoutine() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::PauseShotRoutine");
}
void EmittingSystem::ResetShotRoutine() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::ResetShotRoutine");
}
void EmittingSystem::SetPreset(std::shared_ptr<EmittingSystemPreset> newPreset) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::SetPreset");
}
void EmittingSystem::Clear() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::Clear");
}
BattleUnit* EmittingSystem::ownerUnit() const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::ownerUnit");
}
bool EmittingSystem::isPlayer() const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::isPlayer");
}
bool EmittingSystem::useBulletSpeedOffset() const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::useBulletSpeedOffset");
}
void EmittingSystem::UpdateShot(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::UpdateShot");
}
void EmittingSystem::UpdateAllEmitters() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::UpdateAllEmitters");
}
float EmittingSystem::BuffedBulletSpeed(float speed) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::BuffedBulletSpeed");
}
int32_t EmittingSystem::BuffedBulletNum(int32_t num) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::BuffedBulletNum");
}
int32_t EmittingSystem::BuffedBulletWayNum(int32_t num) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::BuffedBulletWayNum");
}
float EmittingSystem::BuffedBetweenDelay(float delay) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::BuffedBetweenDelay");
}
float EmittingSystem::BuffedEmitDelay(float delay) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::BuffedEmitDelay");
}
IBattleEntity* EmittingSystem::GetLockTarget(EmitterParams::LockTargetPattern pattern) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::GetLockTarget");
}
const Ref<IBattleEntity>& EmittingSystem::GetHomingTarget(const BattleBulletBase& bullet) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::GetHomingTarget");
}
void EmittingSystem::SetBulletProperties(BattleBullet* bullet) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::SetBulletProperties");
}
void EmittingSystem::OnFire(Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::OnFire");
}
void EmittingSystem::OnFireWarning(Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::OnFireWarning");
}
void EmittingSystem::OnFireWarningFinish(Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::OnFireWarningFinish");
}
void EmittingSystem::OnFireReleaseFinish(Emitter* emitter) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::OnFireReleaseFinish");
}
int32_t EmittingSystem::EmitterIndexOf(const Emitter* emitter) const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::EmitterIndexOf");
}
void EmittingSystem::Start() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::Start");
}
void EmittingSystem::OnEnable() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::OnEnable");
}
void EmittingSystem::OnDisable() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::OnDisable");
}
void EmittingSystem::OnAnimated() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::OnAnimated");
}
void EmittingSystem::InitEmitters() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::InitEmitters");
}
void EmittingSystem::FinishedAllShot() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::FinishedAllShot");
}
const EmitterParams::EmitterQueue& EmittingSystem::nowEmitQueue() const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::nowEmitQueue");
}
Emitter* EmittingSystem::nowEmitter() const { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::nowEmitter");
}
bool EmittingSystem::UpdateStartDelay(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::UpdateStartDelay");
}
void EmittingSystem::StartNowEmitter() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::StartNowEmitter");
}
bool EmittingSystem::UpdateWaitDelay(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::UpdateWaitDelay");
}
void EmittingSystem::GoToNextEntry() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::GoToNextEntry");
}
void EmittingSystem::FinishShot() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::FinishShot");
}
void EmittingSystem::WarnAhead(float secondsLeft) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::WarnAhead");
}
void EmittingSystem::ResetEmitterAnimation() { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::ResetEmitterAnimation");
}
void EmittingSystem::WarnOnce(std::string_view text) { /* NOT BUILT YET */
    throw std::logic_error("EmittingSystem::WarnOnce");
}

}  // namespace Kestrune::BattleCore
