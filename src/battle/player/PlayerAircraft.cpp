#include "battle/player/PlayerAircraft.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(PlayerAircraft, SkyObject)

void PlayerAircraft::SetFlyingState(FlyingState state) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetFlyingState");
}
void PlayerAircraft::UpdateFlying(Vector3 tgtPos, float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateFlying");
}
void PlayerAircraft::MoveTo(Vector3 tgtPos, Callback<> callback) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::MoveTo");
}
void PlayerAircraft::ReturnVoyage() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ReturnVoyage");
}
Camera* PlayerAircraft::stageCamera() const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::stageCamera");
}
int64_t PlayerAircraft::hp() const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::hp");
}
int64_t PlayerAircraft::hpMAX() const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::hpMAX");
}
void PlayerAircraft::Recover(int64_t value) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::Recover");
}
void PlayerAircraft::SetHP(int64_t value) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetHP");
}
void PlayerAircraft::CheckHP(bool toFull, bool recoverDiff) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::CheckHP");
}
void PlayerAircraft::SetIgnoreDamage(bool value) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetIgnoreDamage");
}
void PlayerAircraft::Revival() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::Revival");
}
EmittingSystem* PlayerAircraft::GetEmittingSystem(EmittingPartType part) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::GetEmittingSystem");
}
std::shared_ptr<EmittingSystemPreset> PlayerAircraft::GetEmittingPreset(EmittingPartType part) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::GetEmittingPreset");
}
void PlayerAircraft::SetEmittingPreset(EmittingPartType part, std::shared_ptr<EmittingSystemPreset> preset) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetEmittingPreset");
}
const ShooterBuff* PlayerAircraft::GetShooterBuff(EmittingPartType part) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::GetShooterBuff");
}
void PlayerAircraft::AddShooterBuff(EmittingPartType part, const ShooterBuff& buff) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::AddShooterBuff");
}
void PlayerAircraft::ClearShooterBuff(EmittingPartType part) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ClearShooterBuff");
}
void PlayerAircraft::SetShooting(bool value) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetShooting");
}
void PlayerAircraft::SetAttributes(const std::vector<const BattleAttribute*>& blocks) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetAttributes");
}
void PlayerAircraft::AddSpecialBuff(const SpecialBuff& buff) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::AddSpecialBuff");
}
void PlayerAircraft::ClearSpecialBuff() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ClearSpecialBuff");
}
BattleUnit* PlayerAircraft::CreateExtBattleUnit(std::string_view unitResName, Transform* parent, BattleObjectId objectId, int32_t unitLevel,
                                                BattleUnitProperty unitProperty) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::CreateExtBattleUnit");
}
void PlayerAircraft::AddUAV(std::string_view unitResName, int32_t place) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::AddUAV");
}
void PlayerAircraft::RemoveUAV(int32_t place) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::RemoveUAV");
}
void PlayerAircraft::ResetUAV() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ResetUAV");
}
void PlayerAircraft::AddArmorUnit(std::string_view unitResName) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::AddArmorUnit");
}
void PlayerAircraft::RemoveArmorUnit(int32_t index) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::RemoveArmorUnit");
}
BattleUnit* PlayerAircraft::GetArmorUnit(int32_t index) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::GetArmorUnit");
}
void PlayerAircraft::AddExtension(int32_t extId, const AssistSkillConfig* extConfig) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::AddExtension");
}
void PlayerAircraft::DestroyExtension(int32_t extId) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::DestroyExtension");
}
Satellite* PlayerAircraft::FetchSatellite() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::FetchSatellite");
}
void PlayerAircraft::AddExtensionAircraft(std::string_view unitResName, const AssistSkillConfig* extConfig) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::AddExtensionAircraft");
}
void PlayerAircraft::RemoveExtensionAircraft(int32_t index) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::RemoveExtensionAircraft");
}
BattleUnit* PlayerAircraft::GetExtensionAircraft(int32_t index) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::GetExtensionAircraft");
}
void PlayerAircraft::FetchSubBattleUnits(std::vector<ISubBattleUnit*>& list) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::FetchSubBattleUnits");
}
void PlayerAircraft::NotifiySubUnitHpMAXChanged() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::NotifiySubUnitHpMAXChanged");
}
void PlayerAircraft::NotifiySubUnitAttributeChanged() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::NotifiySubUnitAttributeChanged");
}
void PlayerAircraft::NotifiySubUnitSpecialBuffChanged() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::NotifiySubUnitSpecialBuffChanged");
}
void PlayerAircraft::NotifiySubUnitShooterBuffChanged(EmittingPartType part) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::NotifiySubUnitShooterBuffChanged");
}
void PlayerAircraft::NotifiySubUnitEmittingPresetChanged(EmittingPartType part) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::NotifiySubUnitEmittingPresetChanged");
}
void PlayerAircraft::InitPets(const PetConfig* config, const AttributeLevel* fighterStarLevel) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::InitPets");
}
void PlayerAircraft::PetsExitCabin() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::PetsExitCabin");
}
void PlayerAircraft::PetsEnterCabin() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::PetsEnterCabin");
}
void PlayerAircraft::SetTargetForPet(BattleEntity* entity) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetTargetForPet");
}
void PlayerAircraft::InitInherentAssistSkill(const AssistSkillConfig* config) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::InitInherentAssistSkill");
}
void PlayerAircraft::AddActiveSkill(std::shared_ptr<ActiveSkillData> data) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::AddActiveSkill");
}
std::shared_ptr<ActiveSkillData> PlayerAircraft::GetEnabledActiveSkill() const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::GetEnabledActiveSkill");
}
void PlayerAircraft::ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>& data) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ReleaseActiveSkill");
}
void PlayerAircraft::ReleaseUltimateSkill(std::shared_ptr<UltimateSkillData> data) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ReleaseUltimateSkill");
}
void PlayerAircraft::PlayBufferEffect(std::string_view resName) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::PlayBufferEffect");
}
void PlayerAircraft::PlayBufferEffect(std::string_view resName, float delay) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::PlayBufferEffect");
}
void PlayerAircraft::DelayPlayBufferEffect(std::shared_ptr<std::vector<std::string>> resNames) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::DelayPlayBufferEffect");
}
void PlayerAircraft::Awake() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::Awake");
}
void PlayerAircraft::InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::InitProperties");
}
void PlayerAircraft::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateState");
}
void PlayerAircraft::SetState(BattleUnitState newState) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::SetState");
}
void PlayerAircraft::Clear() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::Clear");
}
void PlayerAircraft::ApplyPreapareDestroyState() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ApplyPreapareDestroyState");
}
bool PlayerAircraft::IsPrepareDestroyStateFinished() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::IsPrepareDestroyStateFinished");
}
void PlayerAircraft::ToRevival() { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ToRevival");
}
void PlayerAircraft::UpdateMove(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateMove");
}
void PlayerAircraft::UpdateRotation(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateRotation");
}
int32_t PlayerAircraft::ultimateSystemIndex(UltimateSkillId id) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::ultimateSystemIndex");
}
void PlayerAircraft::UpdateFlyingState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateFlyingState");
}
void PlayerAircraft::UpdateReady(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateReady");
}
void PlayerAircraft::UpdateEnter(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateEnter");
}
void PlayerAircraft::UpdateEnterCabin(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateEnterCabin");
}
void PlayerAircraft::UpdateExitCabin(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateExitCabin");
}
void PlayerAircraft::FollowEntering(float progress) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::FollowEntering");
}
void PlayerAircraft::UpdateSkills(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateSkills");
}
void PlayerAircraft::UpdateUAVs(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateUAVs");
}
void PlayerAircraft::UpdateArmors(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateArmors");
}
void PlayerAircraft::UpdateExtensions(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateExtensions");
}
void PlayerAircraft::UpdateExtAircrafts(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::UpdateExtAircrafts");
}
BattleEntity* PlayerAircraft::PartOwner(EmittingPartType part) const { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::PartOwner");
}
BattleExtensionObj* PlayerAircraft::CreateExtension(std::string_view unitResName) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::CreateExtension");
}
Routine PlayerAircraft::PlayBufferEffectLater(std::string resName, float delay) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::PlayBufferEffectLater");
}
Routine PlayerAircraft::PlayBufferEffects(std::shared_ptr<std::vector<std::string>> resNames) { /* NOT BUILT YET */
    throw std::logic_error("PlayerAircraft::PlayBufferEffects");
}

}  // namespace Kestrune::Obj
