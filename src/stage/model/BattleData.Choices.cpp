// Skill cards, and the equipment of an infinite stage: what is offered, and what a choice changes at once.
#include "stage/model/BattleData.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "stage/selectors/BattleEquipSelector.hpp"
#include "stage/selectors/BattleSkillSelector.hpp"
#include "stage/selectors/BattleSkillSelector2.hpp"

namespace Kestrune::Data {

// Builds the selectors for a battle, in an order that matters: the equipment selector, then the
// list of used equipment, and last the skill selector, which is given that list.
void BattleData::InitSelectors() {
    const IUserDataProxy& user = DataManager::Instance().userDataProxy();
    usedSkillSetIds.clear();
    user.GetUsedSkillSetIdsWithFighter(user.UsedFighterId(), usedSkillSetIds);
    _battleEquipSelector = nullptr;
    if (IsInfiniteStage()) {
        // Relies on battlingData being an InfBattlingPrstData in an infinite stage; the static
        // cast doesn't check it.
        const auto& snapshot = static_cast<const InfBattlingPrstData&>(*battlingData);
        BattleEquipSelector::Places places;
        for (const EquipUsedRecord& record : snapshot.usedEquips) places[EquipData::PlaceId(record.placeID)] = record.compEntityID;
        // A valid snapshot alone isn't enough. If its entry pool is empty, the equipment selector
        // starts afresh from the stage's template, and the places gathered above go unused.
        const bool isResumed = snapshot.IsValid() && !snapshot.entryEquipPool.empty();
        _battleEquipSelector = isResumed ? std::make_unique<BattleEquipSelector>(*currInfStageTmpl, snapshot.entryEquipPool, snapshot.equipPool, places)
                                         : std::make_unique<BattleEquipSelector>(*currInfStageTmpl);
    }
    FetchUsedEquipComps();
    if (IsInfiniteStage()) _skillSelector = std::make_unique<BattleSkillSelector>(*this, user.UsedFighterId(), usedEquipCompIds, usedSkillSetIds);
    else _skillSelector = std::make_unique<BattleSkillSelector2>(*this, user.UsedFighterId(), usedEquipCompIds, usedSkillSetIds);
}

// --- Skill cards -----------------------------------------------------------------------------------------

void BattleData::SelectBattleSkills(int32_t count, int32_t reselectCount, BattleSkills& coll) { _skillSelector->SelectSkills(count, reselectCount, coll); }
void BattleData::SelectBattleSkills(int32_t count, int32_t reselectCount, const std::vector<int32_t>& excludes, BattleSkills& coll) {
    _skillSelector->SelectSkills(count, reselectCount, excludes, coll);
}
void BattleData::SelectBattleSkill(int32_t kindId, int32_t& cardId, const BattleSkillDef*& skillDef) { _skillSelector->SelectSkill(kindId, cardId, skillDef); }
void BattleData::ReplaceToEquivalentSkills(BattleSkills& skills) { _skillSelector->ReplaceToEquivalentSkills(skills); }
std::vector<const BattleSkillDef*> BattleData::GetUsedSkills() const { return _skillSelector->GetUsedSkills(); }
BattleSkillData::CardState BattleData::GetSkillCardState(int32_t skillCardId) const { return _skillSelector->GetCardState(skillCardId); }
const std::vector<ItemBundle>* BattleData::GetSkillReselectCost(int32_t reselectCount) const { return _skillSelector->GetReselectCost(reselectCount); }
int32_t BattleData::GetSkillReselectMaxCount() const { return _skillSelector->GetReselectMaxCount(); }

// Applies a chosen card. The selector takes note of it first, then presets, attributes and the
// emitting system are set up again, and only then does the player recover, so that a share of HP
// is taken from the maximum in force after the card.
void BattleData::UseBattleSkill(int32_t cardId, const BattleSkillDef* skill, bool ignoreHPRecover, bool saveBattlingData) {
    _skillSelector->UseSkill(cardId, skill);
    FetchEmittingPresets();
    FetchAttributesAndBuffs(ChangeFlag::SKILL);
    SetAttributesAndBuffs();
    SetupEmittingSystem(true, true);
    SetupAssistSkills();
    if (!ignoreHPRecover) RecoverByCard(skill->attribute);
    // Only the first effect of the card is queued.
    if (!skill->effectRes.empty()) delayShowEffectList->push_back(skill->effectRes.front());
    // CollectExperience has set this flag; the recovery for a new level is thus paid together with
    // the next card.
    if (IsWaveLevelUp) RecoverByLevelUp();
    // Outside an infinite stage a card at level 1 isn't saved; from level 2 on it is.
    if (saveBattlingData && (IsInfiniteStage() || currLevel() >= 2)) SaveBattlingData(false);
}

void BattleData::RecoverByCard(const BattleAttribute& card) {
    if (card.hpMAX > 0 || card.hpMAXP > 0) CheckPlayerHP(false, true);
    if (card.hp >= 1) currPlayer->Recover(card.hp);
    if (card.hpP > 0) currPlayer->Recover(TruncToInt(card.hpP * float(currPlayer->hpMAX())));
}

void BattleData::RecoverByLevelUp() {
    // Clearing the flag makes this a single payment, also when several levels were gained since
    // the last card.
    IsWaveLevelUp = false;
    const float recovered = currPlayer->GetAttribute().recoverReward;
    currPlayer->Recover(TruncToInt(recovered));
    if (recovered > 0) delayShowEffectList->push_back("Cure");
}

// --- Equipment of an infinite stage ------------------------------------------------------------------------

void BattleData::SelectEntryEquipEntities(CompEntities& coll) { _battleEquipSelector->SelectEntryEquipEntities(coll); }
// The number that callers pass has no influence on the selection.
void BattleData::SelectEquipEntities(int32_t, CompEntities& coll) { _battleEquipSelector->SelectEquipEntities(coll); }
void BattleData::GetUsedEquipEntities(CompEntities& coll) const { _battleEquipSelector->GetUsedEquipEntities(coll); }
void BattleData::GetUpgradeableEquipEntities(CompEntities& coll) const { _battleEquipSelector->GetUpgradeableEquipEntities(coll); }
const std::vector<ItemBundle>* BattleData::GetEquipReselectCost(int32_t reselectCount) const { return _battleEquipSelector->GetEquipReselectCost(reselectCount); }
int32_t BattleData::GetEquipReselectMaxCount() const { return _battleEquipSelector->GetEquipReselectMaxCount(); }

// Puts on a new piece. The list of used equipment is fetched again and handed to the skill
// selector before the presets and attributes are, so that all of them start from the same
// equipment.
void BattleData::UseEquipEntity(const std::shared_ptr<CompEntity>& equipEntity, bool saveBattlingData) {
    _battleEquipSelector->UseEquipEntity(equipEntity);
    FetchUsedEquipComps();
    _skillSelector->OnUsedEquipChanged(usedEquipCompIds);
    FetchEmittingPresets();
    // Both flags, because the skill selector has just been told of the change as well.
    FetchAttributesAndBuffs(ChangeFlag::EQUIP | ChangeFlag::SKILL);
    SetAttributesAndBuffs();
    SetupEmittingSystem(true, true);
    CheckPlayerHP(false, true);  // armour brings HP
    SetUltimateSkillData();
    if (saveBattlingData) SaveBattlingData(false);
}

// Does less than UseEquipEntity: the list of used equipment, the skill selector, the presets and
// the ultimate skill stay as they are, and only the equipment's part of the attributes is fetched.
// The check of the HP remains, since an upgrade can raise the maximum too.
void BattleData::UpgradeEquipEntity(const std::shared_ptr<CompEntity>& equipEntity, bool saveBattlingData) {
    _battleEquipSelector->UpgradeEquipEntity(*equipEntity);
    FetchAttributesAndBuffs(ChangeFlag::EQUIP);
    SetAttributesAndBuffs();
    SetupEmittingSystem(false, true);
    CheckPlayerHP(false, true);
    if (saveBattlingData) SaveBattlingData(false);
}

}  // namespace Kestrune::Data
