#include "stage/controller/StageController.hpp"

#include "battle/player/PlayerAircraft.hpp"

namespace Kestrune {

COMPONENT(StageController, Component)

StageController* StageController::Instance() { return {}; }
Routine StageController::InitBaseResources(IProgressCollection*) { co_return; }
void StageController::SelectStage(const StageData::Template*) {}
void StageController::SelectStage(const StageData::InfiniteTemplate*) {}
void StageController::LoadStage(const BattlingPrstData*) {}
void StageController::ClearStage() {}
void StageController::RestartStage() {}
void StageController::SweepStage(int32_t, int32_t) {}
void StageController::SetPause(bool) {}
void StageController::HandleEnterBattleAction() {}
bool StageController::FinishSkillReward(int32_t, const BattleSkillDef*) { return {}; }
void StageController::FinishDoubleSkillReward(int32_t, const BattleSkillDef*) {}
void StageController::SkipDoubleSkillReward() {}
void StageController::FinishMultiSkillReward(const BattleSkills&, const std::string&) {}
void StageController::FinishEquipReward(const std::shared_ptr<CompEntity>&) {}
void StageController::FinishBattleShop() {}
bool StageController::RevivalPlayer() { return {}; }
bool StageController::DiamondRevivalPlayer() { return {}; }
bool StageController::SetStageFailed() { return {}; }
void StageController::ReleaseUltimateSkill(const std::shared_ptr<UltimateSkillData>&) {}
void StageController::ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>&) {}
void StageController::CameraShake(float, float) {}
void StageController::AcquireSkillRewardItem() {}
void StageController::HandleAnimationEvent(BattleUnit*, const std::string&) {}
void StageController::HandleFeedbackEffectEvent(BattleUnit*, const std::string&) {}
bool StageController::IsBattlingState() const { return {}; }
bool StageController::CanMoveCamera() const { return {}; }
bool StageController::CanSwitchTimeScale() const { return {}; }
void StageController::AddUnit(BattleUnit*) {}
void StageController::RemoveUnit(BattleUnit*) {}
void StageController::OnBattleEntityHPChanged(BattleUnit*, BattleEntity*, int64_t, bool) {}
void StageController::OnBattleEntityDamageDodged(BattleUnit*, BattleEntity*, bool) {}
void StageController::OnBattleUnitRevival(BattleUnit*) {}
void StageController::OnBattleUnitBeginToDied(BattleUnit*) {}
void StageController::OnBattleEntityDestory(BattleEntity*) {}
void StageController::OnItemCollided(BattleItem*) {}
void StageController::Awake() {}
void StageController::Update() {}

}  // namespace Kestrune
