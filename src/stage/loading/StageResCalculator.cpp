/*
 * Works out which units, paths, bullets and effects a stage or segment needs, and how that differs
 * from what is held already. CalcResourceReferences collects the names kind by kind, in a fixed
 * order, because later kinds are read off earlier ones: units lead to bullets, and units and
 * bullets lead to effects. The fighter's bullets are found through the emitting presets of his
 * equipment and skills. The results stay in one plan for each kind, and StageController changes
 * the pools by them afterwards, so every calculation has to be followed by its swap.
 */
#include "stage/loading/StageResCalculator.hpp"

#include "battle/bullets/BulletPool.hpp"
#include "battle/patterns/EmittingSystemPreset.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/EffectPool.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Find.hpp"
#include "foundation/helpers/MathUtil.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune {

namespace {

using Names = StageResCalculator::Names;

const DataManager& Tables() { return DataManager::Instance(); }
const IUserDataProxy& User() { return DataManager::Instance().userDataProxy(); }

// Drops empty names, so unset fields of the tables can be passed as they are, and keeps each name
// once, in the order of first finding.
void Add(const std::string& name, Names& coll) {
    if (!name.empty() && !Contains(coll, name)) coll.push_back(name);
}
void Add(const Names& names, Names& coll) {
    for (const std::string& name : names) Add(name, coll);
}

// Callers test the result for null. New names are looked up here before SwapPools registers their
// prefabs, so the lookup can't depend on that.
template <class Pool>
auto AssetOf(const std::string& name) {
    return Pool::instance()->GetPoolableAsset(name);
}

}  // namespace

// Holding A and B and wanting B and C puts A into removed and C into added, while B stays
// untouched. The old lists are emptied first, or the last change would be carried out again.
void StageResCalculator::Plan::Replace(const Names& wanted) {
    removed.clear();
    added.clear();
    MathUtil::ReplaceList(held, wanted, removed, added);
}

void StageResCalculator::CalcResourceReferences(const BattleData& battleData, const StageTriggers& triggers) {
    Names unitNames, pathNames, bulletNames;
    AddWaveRes(triggers, unitNames, pathNames);
    AddPlayerUnitRes(battleData.IsInfiniteStage(), unitNames);
    units.Replace(unitNames);
    paths.Replace(pathNames);
    // Reads the new units, so units.Replace has to come before this loop.
    for (const std::string& name : units.held)
        if (const UnitAsset* asset = AssetOf<BattleUnitPool>(name)) Add(asset->usedBullets, bulletNames);
    AddPlayerBulletRes(battleData, bulletNames);
    bullets.Replace(bulletNames);
    effects.Replace(UsedEffects());
}

// --- The enemies ---------------------------------------------------------------------------------------------

void StageResCalculator::AddWaveRes(const StageTriggers& triggers, Names& unitNames, Names& pathNames) {
    // Batches that aren't found are skipped. A path may come from the batch's way in, its way out
    // or the walk of its AI, and all three are collected.
    for (const StageTriggers::BatchTriggers& wave : triggers.stageBatchTriggers)
        for (const StageData::BatchTrigger& trigger : wave)
            for (const int32_t id : trigger.batchIDs) {
                const StageData::Batch* batch = FindBatch(id);
                if (!batch) continue;
                Add(batch->unitName, unitNames);
                Add(batch->pathRes, pathNames);
                Add(batch->pathExitRes, pathNames);
                if (const BattleAITemplate* behaviour = Tables().stageConfig->GetBattleAITemplate(batch->unitAI)) Add(behaviour->walkPathRes, pathNames);
            }
    for (const StageData::LandBatchTrigger* trigger : triggers.stageLandBatchTriggers)
        for (const int32_t id : trigger->batchIDs)
            if (const StageData::LandBatchTemplate* batch = FindLandBatch(id)) Add(batch->unitName, unitNames);
}

// --- The fighter and all that he may get on his way ------------------------------------------------------------

void StageResCalculator::AddPlayerUnitRes(bool includeAll, Names& coll) {
    using EquipData::PlaceId;
    const int32_t fighterId = User().UsedFighterId();
    // An infinite stage may offer other equipment on the way, so the units of all of it are taken,
    // not just those of the three places below.
    if (includeAll) Add(Tables().equipConfig->GetAllUnitNames(), coll);
    else
        for (const PlaceId place : {PlaceId::UAV_L, PlaceId::UAV_R, PlaceId::Armor}) {
            const auto entity = User().GetUsedEquipEntity(place);
            const Names* names = entity ? Tables().equipConfig->GetUnitNames(entity->compId, fighterId) : nullptr;
            // The comparison gives 1 for UAV_R and 0 for UAV_L and Armor. If there is only one
            // name, the right side fails the size test and adds nothing.
            const size_t index = place == PlaceId::UAV_R;  // a drone has one for each side
            if (names && index < names->size()) Add((*names)[index], coll);
        }
    // Goes through all assist configs, whichever fighter is used.
    for (const auto& [id, config] : Tables().battleConfig->assistConfigDic) {
        if (const auto* pet = dynamic_cast<const PetConfig*>(config.get())) Add(pet->petRes, coll);
        if (const auto* phantom = dynamic_cast<const PhantomSkillConfig*>(config.get())) Add(phantom->phantomUnitRes, coll);
        if (config->type() == BattleAssistSkillType::Satellite) Add(GameConst::SATELLITE_RES_NAME, coll);
    }
    Add(User().GetFighterUnitName(fighterId), coll);
    Add(GameConst::REVIVAL_SHIELD_RES_NAME, coll);
}

namespace {

void AddPresetsOfEquipment(const std::vector<int32_t>& compIds, Names& presets) {
    for (const int32_t id : compIds)
        if (const EquipData::CompDef* def = Tables().equipConfig->GetCompDef(id)) Add(def->defaultEmittingPresets, presets);
}

void AddPresetsOfSkills(const BattleConfig::ConfItems& cards, Names& presets) {
    std::vector<const BattleSkillDef*> skills;
    for (const BattleSkillData::ConfItem& card : cards) Tables().battleConfig->GetSkillDefByKind(card.kindId, skills);
    for (const BattleSkillDef* skill : skills) Add(skill->emittingPreset, presets);
}

// Adds whatever an infinite stage may sell.
void AddPresetsOfInfiniteStage(const BattleData& battleData, Names& presets) {
    std::vector<int32_t> compIds;
    // If the pool isn't found, compIds stays empty and only the skill cards add presets.
    if (const BattleEquipData::EquipPool* pool = Tables().battleConfig->equipPoolDic.Find(battleData.currInfStageTmpl->equipPool))
        for (const BattleEquipData::ConfItem& item : pool->equipConf) compIds.push_back(item.equipId);
    AddPresetsOfEquipment(compIds, presets);
    BattleConfig::ConfItems cards;
    Tables().battleConfig->GetSkillConfItems(battleData.currSkillPoolId, cards);
    AddPresetsOfSkills(cards, presets);
}

void AddPresetsOfNormalStage(const BattleData& battleData, Names& presets) {
    std::vector<int32_t> compIds;
    User().GetUsedEquipCompIds(compIds, nullptr);
    AddPresetsOfEquipment(compIds, presets);
    BattleConfig::ConfItems cards;
    // Both calls fill the same cards, so skills offered after an ad are covered as well. They need
    // compIds, which is why the equipment is read first.
    Tables().battleConfig->GetSkillConfItems2(battleData.currSkillPoolId, compIds, User().UsedFighterId(), cards);
    Tables().battleConfig->GetSkillConfItemsAfterAd2(battleData.currSkillPoolId, compIds, User().UsedFighterId(), cards);
    AddPresetsOfSkills(cards, presets);
}

}  // namespace

// Goes from equipment and skills to presets, and from presets to bullets. A preset that doesn't
// load is passed over.
void StageResCalculator::AddPlayerBulletRes(const BattleData& battleData, Names& coll) {
    Names presets;
    if (battleData.IsInfiniteStage()) AddPresetsOfInfiniteStage(battleData, presets);
    else AddPresetsOfNormalStage(battleData, presets);
    std::vector<const UnitData::FighterExtraSkill*> skills;
    User().GetUnlockedExtraSkillWithFighter(User().UsedFighterId(), skills);
    for (const UnitData::FighterExtraSkill* skill : skills) Add(skill->emittingPreset, presets);

    Names used;
    for (const std::string& name : presets)
        if (const auto preset = EmittingSystemPreset::Load(GameConst::EmittingPresetPath + name)) preset->GetUsedBulletPrefabs(used);
    // Satellites name their bullet directly, without a preset.
    for (const auto& [id, config] : Tables().battleConfig->assistConfigDic)
        if (const auto* satellite = dynamic_cast<const SatelliteConfig*>(config.get())) Add(satellite->bulletRes, used);
    Add(used, coll);
}

// --- Effects -----------------------------------------------------------------------------------------------------

Names StageResCalculator::UsedEffects() const {
    Names names;
    for (const std::string& name : units.held)
        if (const UnitAsset* asset = AssetOf<BattleUnitPool>(name)) Add(asset->usedEffects, names);
    for (const std::string& name : bullets.held)
        if (const BulletAsset* asset = AssetOf<BulletPool>(name)) Add(asset->usedEffects, names);
    // The tables are taken whole, whatever the stage, so these effects are always wanted.
    for (const auto& [id, item] : Tables().baseConfig->itemDic) Add(Names{item.collectEffect, item.usedEffect}, names);
    for (const auto& [id, skill] : Tables().battleConfig->skillDefDic) Add(skill.effectRes, names);
    for (const auto& [id, component] : Tables().equipConfig->compDefDic) Add(component.effectRes, names);
    for (const auto& [id, gem] : Tables().gemConfig->gemDefDic) Add(gem.effectRes, names);
    Add(Names{GameConst::BATTLE_UPGRADE_EFF_RES_NAME, "Cure"}, names);
    // An index is used because push_back may move the list and would break iterators. Duplicates
    // are refused, so circles end: if A uses B and B uses A, the list stops at A, B.
    for (size_t i = 0; i < names.size(); ++i)  // also effects that follow other effects: the list grows meanwhile
        if (const EffectAsset* asset = AssetOf<EffectPool>(names[i])) Add(Names(asset->usedEffects), names);
    return names;
}

}  // namespace Kestrune
