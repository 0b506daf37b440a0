/*
 * Loads the battle tables into maps and answers queries on them: definitions by kind, set or
 * group, prices, decks and equipment on offer. A deck row names only a kind, so the deck filters
 * look up the kind's first definition and test its conditions against the fighter and the equipped
 * parts. Queries with a coll parameter append to the caller's list and don't empty it first.
 * Definitions and prices are returned as pointers into the maps, so the tables must be loaded
 * before and stay in place while such pointers are in use.
 */
#include "config/tables/BattleConfig.hpp"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"

namespace Kestrune::Data {

namespace {

// The rule for the conditions of a card: an empty list, or -1 anywhere in it, lets everyone pass.
bool IsForAny(const std::vector<int32_t>& ids) { return ids.empty() || Contains(ids, -1); }

// False if either list is empty.
bool SharesAny(const std::vector<int32_t>& ids, std::span<const int32_t> others) {
    return std::any_of(others.begin(), others.end(), [&ids](int32_t id) { return Contains(ids, id); });
}

// Items are equal only if all their fields are. Two rows of the same kind with different weights
// therefore both stay.
void AddOnce(BattleConfig::ConfItems& coll, const BattleSkillData::ConfItem& item) {
    if (!Contains(coll, item)) coll.push_back(item);
}

// For pools that must exist: throws where a plain Find would give null.
template <class Pool>
const Pool* Get(const OrderedMap<int32_t, Pool>& pools, int32_t id) {
    if (const Pool* pool = pools.Find(id)) return pool;
    throw std::out_of_range(Format("there is no {0} {1}", TypeName<Pool>(), id));
}

// --- Assistants: what "config" holds depends on "type" ---------------------------------------

struct AnyJson {
    // Keeps "config" as raw JSON while the row is read, because its record type is known only once
    // "type" has been read too.
    JsonValue value;
};
// Accepts a value of any shape; what doesn't fit the record shows up later, in ReadAssistSkill.
bool FromJson(AnyJson& to, const JsonValue& from) {
    to.value = from;
    return true;
}
JsonValue ToJson(const AnyJson& from) { return from.value; }

struct AssistSkillRow {
    int32_t id = 0;
    BattleAssistSkillType type = BattleAssistSkillType::Unknown;
    AnyJson config;
    FIELDS(id, type, config)
};

template <class T>
std::shared_ptr<const AssistSkillConfig> ReadAssistSkill(const AssistSkillRow& row) {
    // Problems are logged but don't reject the row: the config is returned even so, and fields
    // that couldn't be read may be left at their defaults.
    auto config = std::make_shared<T>();
    for (const ReadProblem& problem : ReadRecord(config.get(), RecordOf<T>(), row.config.value))
        Log::Error(Format("assist_skill_config:{0}: {1}: {2}", problem.line, problem.path, problem.what));
    return config;
}

std::shared_ptr<const AssistSkillConfig> MakeAssistSkill(const AssistSkillRow& row) {
    // There is no default case, so a compiler can warn when a new type isn't handled. Types
    // without a config of their own end in null, which makes the loader skip the row.
    switch (row.type) {
        case BattleAssistSkillType::Satellite: return ReadAssistSkill<SatelliteConfig>(row);
        case BattleAssistSkillType::Pet: return ReadAssistSkill<PetConfig>(row);
        case BattleAssistSkillType::Banshee: return ReadAssistSkill<BansheeSkillConfig>(row);
        case BattleAssistSkillType::Phantom: return ReadAssistSkill<PhantomSkillConfig>(row);
        case BattleAssistSkillType::Shield:
        case BattleAssistSkillType::Unknown: break;
    }
    return nullptr;
}

}  // namespace

void BattleConfig::SkillConfFromJson(const TableText& skillDefJson, const TableText& poolJson, const TableText& costJson, const TableText& assistJson) {
    ReadRowsById(skillDefDic, skillDefJson, &BattleSkillDef::id);
    ReadRowsById(skillPoolDic, poolJson, &BattleSkillData::StagePool::id);

    skillCostDic.Clear();
    // Rows are grouped by kind in table order, and GetSkillCost picks a price by its position in
    // the group. The order of the rows therefore decides the price, not usedCount.
    for (BattleSkillData::SkillCostItem& row : ReadRows<BattleSkillData::SkillCostItem>(costJson)) skillCostDic[row.kindId].push_back(std::move(row));

    for (const AssistSkillRow& row : ReadRows<AssistSkillRow>(assistJson)) {
        std::shared_ptr<const AssistSkillConfig> config = MakeAssistSkill(row);
        // Skipped before the id check, so a row without a config neither takes an id nor counts as
        // a duplicate.
        if (!config) continue;
        if (assistConfigDic.Contains(row.id)) KRConfig::Detail::ThrowDuplicatedId(assistJson, {}, row.id);
        assistConfigDic.Add(row.id, std::move(config));
    }
}

void BattleConfig::UltimateSkillFromJson(const TableText& skillJson) { ReadRowsById(ultimateSkillDic, skillJson, &UltimateSkillDef::id); }

void BattleConfig::EquipConfFromJson(const TableText& equipPoolJson, const TableText& equipUpdPoolJson) {
    ReadRowsById(equipPoolDic, equipPoolJson, &BattleEquipData::EquipPool::id);
    ReadRowsById(equipUpdPoolDic, equipUpdPoolJson, &BattleEquipUpdData::EquipUpdPool::id);
}

// These decks have a map of their own, so the same pool id may stand for one deck here and another
// in skillPoolDic.
void BattleConfig::SkillPool2FromJson(const TableText& poolJson) { ReadRowsById(skillPoolDic2, poolJson, &BattleSkillData::StagePool2::id); }

// --- Skills ------------------------------------------------------------------------------------

int32_t BattleConfig::ConvertSkillIdFromCmpt(int32_t skillId) const {
    // Searches only the lists of earlier ids. If skill 205 lists 105, then 105 gives 205, but 205
    // itself gives -1 unless some row lists it; a current id has to be recognised by
    // ContainsSkillId.
    for (const auto& [id, skill] : skillDefDic)
        if (Contains(skill.cmptIds, skillId)) return id;
    return -1;
}

const BattleSkillDef* BattleConfig::GetFirstSkillDefByKind(int32_t kindId) const {
    for (const auto& [id, skill] : skillDefDic)
        if (skill.kindId == kindId) return &skill;
    return nullptr;
}

int32_t BattleConfig::SkillKindOf(int32_t skillId) const {
    const BattleSkillDef* skill = skillDefDic.Find(skillId);
    return skill ? skill->kindId : -1;
}

void BattleConfig::GetSkillDefByKind(int32_t kindId, std::vector<const BattleSkillDef*>& coll) const {
    for (const auto& [id, skill] : skillDefDic)
        if (skill.kindId == kindId) coll.push_back(&skill);
}

void BattleConfig::GetSkillDefByKind(int32_t kindId, std::span<const int32_t> usedSetIds, std::vector<const BattleSkillDef*>& coll) const {
    std::vector<const BattleSkillDef*> ofKind;
    GetSkillDefByKind(kindId, ofKind);
    const auto isInUsedSet = [usedSetIds](const BattleSkillDef* skill) { return Contains(usedSetIds, skill->setId); };
    // One skill in a used set is enough to shut out the kind's skills without a set, so this must
    // be known before any is added. Take a kind with skills of set 0, 3 and 5: used set 3 gives
    // only the second, used set 7 or none gives only the first.
    const bool hasUsedSet = std::any_of(ofKind.begin(), ofKind.end(), [&](const BattleSkillDef* skill) { return skill->setId > 0 && isInUsedSet(skill); });
    for (const BattleSkillDef* skill : ofKind)
        if (hasUsedSet ? isInUsedSet(skill) : skill->setId <= 0) coll.push_back(skill);
}

void BattleConfig::GetSkillDefsByGroup(int32_t skillGroup, std::vector<const BattleSkillDef*>& coll) const {
    for (const auto& [id, skill] : skillDefDic)
        if (skill.skillGroup == skillGroup) coll.push_back(&skill);
}

const std::vector<ItemBundle>* BattleConfig::GetSkillCost(int32_t skillKindId, int32_t useCount) const {
    const auto* costs = skillCostDic.Find(skillKindId);
    if (!costs) return nullptr;
    // With three prices, a useCount of 0 or 1 gives the first, 2 the second, and 3 or 9 the third.
    // The loader makes a kind's list together with its first row, so it is never empty there; an
    // empty one would break the clamp and the index.
    return &(*costs)[size_t(std::clamp(useCount, 1, int32_t(costs->size())) - 1)].costItems;
}

// --- Decks -------------------------------------------------------------------------------------

const BattleSkillData::StagePool* BattleConfig::GetSkillPool(int32_t poolId) const { return Get(skillPoolDic, poolId); }

void BattleConfig::GetSkillConfItems(const ConfItems& cardConf, std::span<const int32_t> equipPartIds, int32_t group, int32_t fighterId, ConfItems& coll) const {
    for (const BattleSkillData::ConfItem& item : cardConf) {
        // A negative group means all groups; 0 is a group like others.
        if (group >= 0 && item.group != group) continue;
        // The kind's first definition decides for the whole kind; conditions of its later
        // definitions aren't looked at. Items whose kind has no definition are dropped.
        const BattleSkillDef* skill = GetFirstSkillDefByKind(item.kindId);
        if (!skill) continue;
        const bool suitsFighter = IsForAny(skill->canUseFighterIds) || Contains(skill->canUseFighterIds, fighterId);
        // Testing for -1 or an empty list first lets such cards pass even when nothing is
        // equipped, where SharesAny would be false.
        const bool suitsEquipment = IsForAny(skill->canUseEquipIds) || SharesAny(skill->canUseEquipIds, equipPartIds);
        if (suitsFighter && suitsEquipment) AddOnce(coll, item);
    }
}

void BattleConfig::GetSkillConfItems(const ConfItems& cardConf, std::span<const int32_t> equipPartIds, int32_t fighterId, ConfItems& coll) const {
    GetSkillConfItems(cardConf, equipPartIds, -1, fighterId, coll);
}

void BattleConfig::GetSkillConfItems(int32_t poolId, ConfItems& coll) const {
    // The deck as it stands: no conditions are tested, and duplicates and kinds without a
    // definition are kept.
    if (const BattleSkillData::StagePool* pool = skillPoolDic.Find(poolId)) coll.insert(coll.end(), pool->cardConf.begin(), pool->cardConf.end());
}

void BattleConfig::GetSkillConfItems(int32_t poolId, std::span<const int32_t> equipPartIds, ConfItems& coll) const {
    // The -1 is the fighter here, not the group: the overload without a group is called. Only
    // cards open to all fighters pass.
    if (const BattleSkillData::StagePool* pool = skillPoolDic.Find(poolId)) GetSkillConfItems(pool->cardConf, equipPartIds, -1, coll);
}

void BattleConfig::GetSkillConfItems(int32_t poolId, int32_t group, ConfItems& coll) const {
    const BattleSkillData::StagePool* pool = skillPoolDic.Find(poolId);
    if (!pool) return;
    // Tests only that the kind is defined, not who may use it.
    for (const BattleSkillData::ConfItem& item : pool->cardConf)
        if ((group < 0 || item.group == group) && GetFirstSkillDefByKind(item.kindId)) AddOnce(coll, item);
}

void BattleConfig::GetSkillConfItems2(int32_t poolId, std::span<const int32_t> equipPartIds, int32_t fighterId, ConfItems& coll) const {
    if (const BattleSkillData::StagePool2* pool = skillPoolDic2.Find(poolId)) GetSkillConfItems(pool->cardConf, equipPartIds, fighterId, coll);
}

void BattleConfig::GetSkillConfItemsAfterAd2(int32_t poolId, std::span<const int32_t> equipPartIds, int32_t fighterId, ConfItems& coll) const {
    // Same filter as GetSkillConfItems2, but on the deck's separate list for after the ads.
    if (const BattleSkillData::StagePool2* pool = skillPoolDic2.Find(poolId)) GetSkillConfItems(pool->cardAfterAdsConf, equipPartIds, fighterId, coll);
}

void BattleConfig::GetWaveSkillRestraint(int32_t poolId, int32_t battleLevel, std::span<const int32_t> equipPartIds, std::vector<int32_t>& coll) const {
    if (const BattleSkillData::StagePool* pool = skillPoolDic.Find(poolId)) GetSkillRestraint(pool->waveRestraints, battleLevel, equipPartIds, coll);
}

void BattleConfig::GetWaveSkillRestraint2(int32_t poolId, int32_t battleLevel, std::span<const int32_t> equipPartIds, std::vector<int32_t>& coll) const {
    if (const BattleSkillData::StagePool2* pool = skillPoolDic2.Find(poolId)) GetSkillRestraint(pool->waveCardConf, battleLevel, equipPartIds, coll);
}

// Stricter than the card filter: here a skill that names no equipment never passes, only one that says -1.
void BattleConfig::GetSkillRestraint(std::span<const BattleSkillData::WaveRestraint> restraints, int32_t battleLevel, std::span<const int32_t> equipPartIds,
                                     std::vector<int32_t>& coll) const {
    const auto restraint = std::find_if(restraints.begin(), restraints.end(), [battleLevel](const auto& entry) { return entry.level == battleLevel; });
    // Nothing is added if no entry has exactly this level, or if nothing is equipped, which stops
    // even skills that say -1. An unchanged coll doesn't tell the caller which it was.
    if (restraint == restraints.end() || equipPartIds.empty()) return;
    for (const int32_t kind : restraint->kindIds) {
        const BattleSkillDef* skill = GetFirstSkillDefByKind(kind);
        // If the level lists kinds 10 and 20, with equipment -1 and 7, then part 5 gives only 10,
        // and part 7 gives both. A kind listed twice is added twice.
        if (skill && (Contains(skill->canUseEquipIds, -1) || SharesAny(skill->canUseEquipIds, equipPartIds))) coll.push_back(kind);
    }
}

// --- Equipment of infinite stages --------------------------------------------------------------

const BattleEquipData::EquipPool* BattleConfig::GetEquipPool(int32_t poolId) const { return Get(equipPoolDic, poolId); }
const BattleEquipUpdData::EquipUpdPool* BattleConfig::GetEquipUpdPool(int32_t poolId) const { return Get(equipUpdPoolDic, poolId); }

// The group must match exactly: unlike in the decks, a negative one doesn't mean all. Items are
// copied with their prices, and duplicates stay.
void BattleConfig::GetEquipConfItems(int32_t poolId, int32_t group, std::vector<BattleEquipData::ConfItem>& coll) const {
    if (const BattleEquipData::EquipPool* pool = equipPoolDic.Find(poolId))
        for (const BattleEquipData::ConfItem& item : pool->equipConf)
            if (item.group == group) coll.push_back(item);
}

// Follows the same rules as GetEquipConfItems; an unknown pool adds nothing, whereas
// GetEquipUpdPool throws.
void BattleConfig::GetEquipUpdConfItems(int32_t poolId, int32_t group, std::vector<BattleEquipUpdData::ConfItem>& coll) const {
    if (const BattleEquipUpdData::EquipUpdPool* pool = equipUpdPoolDic.Find(poolId))
        for (const BattleEquipUpdData::ConfItem& item : pool->updConf)
            if (item.group == group) coll.push_back(item);
}

}  // namespace Kestrune::Data
