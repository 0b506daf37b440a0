#include "stage/model/BattleData.hpp"

#include "battle/player/PlayerAircraft.hpp"
#include "stage/selectors/BattleEquipSelector.hpp"

namespace Kestrune::Data {

BattleData::BattleData() = default;
BattleData::~BattleData() = default;

void BattleData::PrepareStageData() {}
void BattleData::InitStage(const BattlingPrstData*) {}
int32_t BattleData::currInfSegmentIndex() const { return {}; }
void BattleData::NextWave() {}
void BattleData::NextSegment() {}
void BattleData::AirBattleUnitKilled(BattleUnit*) {}
void BattleData::FinishBattle(bool) {}
void BattleData::AcquireItem(BattleItem*) {}
void BattleData::AcquireItem(ItemType, int32_t, BattleItem*) {}
void BattleData::AddItem(int32_t, int32_t) {}
void BattleData::AddEquip(int32_t, int32_t) {}
void BattleData::AddGem(int32_t, int32_t) {}
int32_t BattleData::ItemCount(ItemType) const { return {}; }
int32_t BattleData::ItemEquipCount(int32_t) const { return {}; }
bool BattleData::CheckItems(const std::vector<ItemBundle>&) const { return {}; }
bool BattleData::TryConsumeBattleStar(int32_t) { return {}; }
const BattleData::ItemCounts& BattleData::InfiniteItemData() { return itemDicWithType; }
const BattleData::ItemCounts& BattleData::InfiniteEquipData() { return itemDicWithType; }
const BattleData::ItemCounts& BattleData::InfiniteGemData() { return itemDicWithType; }
bool BattleData::IsCanDropItem(int32_t) const { return {}; }
void BattleData::AddDropItemCount(int32_t, int32_t) {}
void BattleData::SetCurrLevel(int32_t) {}
void BattleData::SetLevel(int32_t) {}
const BattlingPrstData& BattleData::RecordToBattlingData(bool) { return *battlingData; }
void BattleData::SaveBattlingData(bool) {}
Transform* BattleData::GetPlayerTransform() const { return {}; }
void BattleData::InitPlayer(PlayerAircraft*) {}
void BattleData::FetchAttributesAndBuffs(int32_t) {}
void BattleData::SetAttributesAndBuffs() {}
void BattleData::SetupEmittingSystem(bool, bool) {}
void BattleData::CheckPlayerHP(bool, bool) {}
void BattleData::DelayShowEffect() {}
void BattleData::ConsumeUltimateSkillPowerPoint(int32_t) {}
void BattleData::SelectBattleSkills(int32_t, int32_t, BattleSkills&) {}
void BattleData::SelectBattleSkills(int32_t, int32_t, const std::vector<int32_t>&, BattleSkills&) {}
void BattleData::SelectBattleSkill(int32_t, int32_t&, const BattleSkillDef*&) {}
void BattleData::UseBattleSkill(int32_t, const BattleSkillDef*, bool, bool) {}
void BattleData::ReplaceToEquivalentSkills(BattleSkills&) {}
std::vector<const BattleSkillDef*> BattleData::GetUsedSkills() const { return {}; }
BattleSkillData::CardState BattleData::GetSkillCardState(int32_t) const { return {}; }
const std::vector<ItemBundle>* BattleData::GetSkillReselectCost(int32_t) const { return {}; }
int32_t BattleData::GetSkillReselectMaxCount() const { return {}; }
void BattleData::SelectEntryEquipEntities(CompEntities&) {}
void BattleData::SelectEquipEntities(int32_t, CompEntities&) {}
void BattleData::UseEquipEntity(const std::shared_ptr<CompEntity>&, bool) {}
void BattleData::UpgradeEquipEntity(const std::shared_ptr<CompEntity>&, bool) {}
void BattleData::GetUsedEquipEntities(CompEntities&) const {}
void BattleData::GetUpgradeableEquipEntities(CompEntities&) const {}
const std::vector<ItemBundle>* BattleData::GetEquipReselectCost(int32_t) const { return {}; }
int32_t BattleData::GetEquipReselectMaxCount() const { return {}; }
void BattleData::Clear() {}

}  // namespace Kestrune::Data
