/*
 * Derives the state of fighters from the player's records and the config tables, and turns it into
 * upgrades, resets, battle bonuses and reward conversions. The constructor builds an entity and
 * two lists of extra items for each configured fighter; from then on these are overwritten in
 * place, never added or removed. A change goes into the user data first, then ReinitFighter reads
 * it back into the entity and derives the unlocked flags from that. Battle methods collect skills
 * from those flags, so a record stored elsewhere has no effect on them until the fighter is
 * refreshed.
 */
#include "playerdata/growth/FighterModel.hpp"

#include <algorithm>
#include <cmath>

#include "config/tables/FighterConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::Data {

using UnitData::FighterDef;

namespace {

// Returns null outside the table, which lets callers pass -1 or one past the end unchecked. The
// pointer leads into the config's own row, so rows can be compared by address.
const AttributeLevel* RowAt(const std::vector<AttributeLevel>& rows, int32_t index) { return index >= 0 && size_t(index) < rows.size() ? &rows[size_t(index)] : nullptr; }

const AttributeLevel* LastRow(const std::vector<AttributeLevel>& rows) { return rows.empty() ? nullptr : &rows.back(); }

// What the steps from the first row up to this one have cost.
void AddCosts(const std::vector<AttributeLevel>& rows, int32_t index, std::vector<ItemBundle>& sums) {
    // A row holds the price of leaving it, so the row at index itself isn't counted: index 3 sums
    // rows 0, 1 and 2. An index of -1 adds nothing, and one past the table stops at its end.
    for (int32_t i = 0; i < std::min(index, int32_t(rows.size())); ++i) UserData::AddTo(sums, rows[size_t(i)].updConsumeItems);
}

void AddLevel(const AttributeLevel* row, BattleAttribute& attribute) {
    if (!row) return;
    attribute.atk = SaturatingAdd(attribute.atk, row->pointAtk);
    attribute.hpMAX = SaturatingAdd(attribute.hpMAX, int64_t(row->pointHpMAX));
}

}  // namespace

FighterModel::FighterModel(IUserDataProxy& modelProxy, const FighterConfig& config, UserData& localUserData) : config(config), userData(localUserData) {
    const auto makeItems = [](const std::vector<const UnitData::FighterExtraAttr*>& attrs) {
        std::vector<ExtraItem> items;
        for (const UnitData::FighterExtraAttr* attr : attrs) items.push_back({.attr = attr});
        return items;
    };
    for (const auto& [fid, def] : config.defDic) {
        // The entity points to the definition inside the config, which therefore has to outlive
        // this model and keep its table unchanged.
        fighterEntityDic.Add(fid, {.def = &def});
        extraItemDic.Add(fid, makeItems(def.levelExtraAttrs));
        starExtraItemDic.Add(fid, makeItems(def.starExtraAttrs));
        // Comes after the three Add calls because ReinitFighter looks the fighter up in all three
        // dictionaries.
        ReinitFighter(fid);
    }
    modelProxy.onItemDataChanged.AddListener(this, &FighterModel::OnItemChanged);
    modelProxy.onCoreDataChanged.AddListener(this, &FighterModel::OnCoreDataChanged);
}

// --- What screens ask for

const FighterModel::Entity* FighterModel::GetFighterEntity(int32_t fid) const { return fighterEntityDic.Find(fid); }

void FighterModel::GetFighterEntities(std::vector<const Entity*>& coll) const {
    for (const auto& [fid, entity] : fighterEntityDic) coll.push_back(&entity);
}

// The lists keep their length after construction, so the pointers handed out stay valid and show
// later changes of the unlocked flag.
void FighterModel::GetExtraItems(int32_t fid, std::vector<const ExtraItem*>& coll) const {
    if (const auto* items = extraItemDic.Find(fid))
        for (const ExtraItem& item : *items) coll.push_back(&item);
}

void FighterModel::GetStarExtraItems(int32_t fid, std::vector<const ExtraItem*>& coll) const {
    if (const auto* items = starExtraItemDic.Find(fid))
        for (const ExtraItem& item : *items) coll.push_back(&item);
}

std::string FighterModel::GetUnitName(int32_t fid) const {
    const FighterDef* def = config.GetFighterDef(fid);
    return def ? def->unitName : std::string();
}

std::string FighterModel::GetPreviewName(int32_t fid) const {
    const FighterDef* def = config.GetFighterDef(fid);
    return def ? def->previewName : std::string();
}

// --- Rows

const AttributeLevel* FighterModel::GetAttrLevel(int32_t fid) const {
    const auto record = userData.GetFighterRecord(fid);
    const FighterDef* def = config.defDic.Find(fid);
    // Levels count from 1 and rows from 0: level 3 is rows[2].
    return record && def ? RowAt(def->attrLevels, record->level - 1) : nullptr;
}

const AttributeLevel* FighterModel::GetNextAttrLevel(int32_t fid) const {
    const auto record = userData.GetFighterRecord(fid);
    const FighterDef* def = config.defDic.Find(fid);
    // The level itself is the index of the following row, so level 3 gives rows[3], or null if the
    // table has three rows.
    return record && def ? RowAt(def->attrLevels, record->level) : nullptr;
}

const AttributeLevel* FighterModel::GetMaxAtrrLevel(int32_t fid) const {
    const FighterDef* def = config.defDic.Find(fid);
    return def ? LastRow(def->attrLevels) : nullptr;
}

// Star rows can't be indexed by the star, since one star may span several rows that differ in
// progress.
const AttributeLevel* FighterModel::GetStarAttrLevel(int32_t fid) const {
    const auto record = userData.GetFighterRecord(fid);
    const FighterDef* def = config.defDic.Find(fid);
    return record && def ? RowAt(def->starLevels, StarAttLevelIndexOf(fid, record->star, record->starProgress)) : nullptr;
}

const AttributeLevel* FighterModel::GetNextStarAttrLevel(int32_t fid) const {
    const AttributeLevel* row = GetStarAttrLevel(fid);
    // Rows lie next to each other in one vector, so row + 1 is valid as long as row isn't the
    // last.
    return row && row != GetMaxStarAttrLevel(fid) ? row + 1 : nullptr;
}

const AttributeLevel* FighterModel::GetMaxStarAttrLevel(int32_t fid) const {
    const FighterDef* def = config.defDic.Find(fid);
    return def ? LastRow(def->starLevels) : nullptr;
}

// Both the current and the next star row may require a level.
int32_t FighterModel::GetLevelForNextStar(int32_t fid) const {
    const AttributeLevel* next = GetNextStarAttrLevel(fid);
    // The current row can't be null here, because a next row is found through it. With 10 required
    // by the current row and 20 by the next, the answer is 20; 0 means that there is no next row.
    return next ? std::max(GetStarAttrLevel(fid)->requiredLv, next->requiredLv) : 0;
}

// Take rows of star and progress (0, 0), (1, 0), (1, 0.5), (2, 0). Star 1 with 0.5 matches index 2
// exactly, star 1 with 0.3 lies between two rows and also gives 2, and star 1 with 0.7 fits none,
// as the row after it belongs to another star.
int32_t FighterModel::StarAttLevelIndexOf(int32_t fid, int32_t star, float progress) const {
    const FighterDef* def = config.defDic.Find(fid);
    if (!def || def->starLevels.empty()) return -1;
    const std::vector<AttributeLevel>& rows = def->starLevels;
    const int32_t count = int32_t(rows.size());
    // A star beyond the table counts as its last row, whatever the progress.
    if (rows.back().levelValue < star) return count - 1;

    const auto isOfStar = [&](int32_t i) { return rows[size_t(i)].levelValue == star; };
    const auto progressAt = [&](int32_t i) { return rows[size_t(i)].progress; };
    // Exact matches are sought over the whole table first, with a tolerance because progress is a
    // float.
    for (int32_t i = 0; i < count; ++i)
        if (isOfStar(i) && std::abs(progress - progressAt(i)) < 0.0001f) return i;
    // Between two rows the higher one counts.
    for (int32_t i = 1; i < count; ++i)
        if (isOfStar(i - 1) && isOfStar(i) && progressAt(i - 1) < progress && progress < progressAt(i)) return i;
    // RowAt turns this into null and AddCosts into no cost.
    return -1;
}

// --- Steps

void FighterModel::UpgradeFighter(int32_t fid) {
    std::optional<FighterRecord> record = userData.GetFighterRecord(fid);
    // For a fighter without a record, the first upgrade is the one that grants it; no level is
    // raised on that call.
    if (!record) return SetFighterRecord({fid, 1, 0, 0});
    const AttributeLevel* top = GetMaxAtrrLevel(fid);
    if (!top || record->level >= top->levelValue) return;
    ++record->level;
    SetFighterRecord(*record);
}

void FighterModel::UpgradeFighterStar(int32_t fid) {
    std::optional<FighterRecord> record = userData.GetFighterRecord(fid);
    if (!record) return SetFighterRecord({fid, 1, 0, 0});
    const AttributeLevel* top = GetMaxStarAttrLevel(fid);
    const AttributeLevel* next = GetNextStarAttrLevel(fid);
    // A next row implies that the table has rows, so top isn't null. A fighter that has reached
    // the star of the last row stops here even if its progress is lower, and CanRaiseStar draws
    // the same line.
    if (!next || record->star >= top->levelValue) return;
    // The next row may have the same star with more progress, so both values are copied instead of
    // adding 1 to the star.
    record->star = next->levelValue;
    record->starProgress = next->progress;
    SetFighterRecord(*record);
}

void FighterModel::SetFighterRecord(const FighterRecord& record) {
    // Has to come before ReinitFighter, which reads the record back from the user data.
    userData.SetFighterRecord(record);
    ReinitFighter(record.id);
}

void FighterModel::ReinitFighter(int32_t fighterId) {
    if (!fighterEntityDic.Contains(fighterId)) return;
    // The loops below read owned, level and star from the entity, so it must be fresh first. An
    // item with unlock value 5 opens at level 5 exactly, and without ownership everything is
    // locked again.
    RefreshEntity(fighterId);
    const Entity& entity = fighterEntityDic.At(fighterId);
    for (ExtraItem& item : extraItemDic.At(fighterId)) item.unlocked = entity.owned && entity.level >= item.attr->unlockValue;
    for (ExtraItem& item : starExtraItemDic.At(fighterId)) item.unlocked = entity.owned && entity.star >= item.attr->unlockValue;
}

void FighterModel::RefreshEntity(int32_t fid) {
    const auto record = userData.GetFighterRecord(fid);
    Entity& entity = fighterEntityDic.At(fid);
    // Assigning to the existing entity keeps its address while resetting its fields to their
    // defaults; def alone is carried over. For a fighter without a record it stays that way.
    entity = {.def = entity.def, .owned = record.has_value()};
    if (!record) return;
    entity.used = fid == userData.UsedFighterId();
    entity.level = record->level;
    entity.star = record->star;
    entity.starProgress = record->starProgress;
    entity.upgradable = CanRaiseLevel(fid);
    entity.starUpgradable = CanRaiseStar(fid);
}

// All of them: a server's record may lack fighters that were here.
void FighterModel::RefreshEntities() {
    for (const auto& [fid, entity] : fighterEntityDic) ReinitFighter(fid);
}

bool FighterModel::CanRaiseLevel(int32_t fid) const {
    const AttributeLevel* row = GetAttrLevel(fid);
    // The price stands on the row being left, not on the one being reached. Since a current row
    // exists, the table has a last row too.
    return row && row->levelValue < GetMaxAtrrLevel(fid)->levelValue && userData.CheckItems(row->updConsumeItems);
}

bool FighterModel::CanRaiseStar(int32_t fid) const {
    const AttributeLevel* level = GetAttrLevel(fid);
    const AttributeLevel* star = GetStarAttrLevel(fid);
    // If 20 is required, level 19 is refused and 20 passes. At the last star row the required
    // level is 0, so it's the next test that refuses there.
    if (!level || !star || level->levelValue < GetLevelForNextStar(fid)) return false;
    return star->levelValue < GetMaxStarAttrLevel(fid)->levelValue && userData.CheckItems(star->updConsumeItems);
}

bool FighterModel::HaveUpgradableEntity() const {
    // Asks the records and the stock again rather than the entities' stored flags, so the answer
    // doesn't depend on the last refresh.
    return std::any_of(fighterEntityDic.begin(), fighterEntityDic.end(), [this](const auto& row) { return CanRaiseLevel(row.first) || CanRaiseStar(row.first); });
}

void FighterModel::OnItemChanged(ItemChangeFlag flag) {
    // The stored upgradable flags depend on what the player can pay, so they go stale when the
    // stock changes.
    if (Has(flag, ItemChangeFlag::Star | ItemChangeFlag::FighterModules)) RefreshEntities();
}

void FighterModel::OnCoreDataChanged(CoreDataChangeFlag flag) {
    // A switch changes the used flag of two fighters, the old one and the new one, hence the full
    // refresh.
    if (Has(flag, CoreDataChangeFlag::FighterUsed)) RefreshEntities();
}

// Gives nothing back by itself. CalcFighterReset has to be called beforehand, because it prices
// the reset from the entity's level and star, which are overwritten here.
void FighterModel::ResetFighterData(int32_t fid) { SetFighterRecord({fid, 1, 0, 0}); }

// A preview that leaves the record alone. The result points to the given entity, so it shows the
// old values just until the reset is done.
UnitData::ResetFighterData FighterModel::CalcFighterReset(const Entity& fighterEntity) const {
    UnitData::ResetFighterData data{.fighterEntity = &fighterEntity, .newLevel = 1, .returnItems = GetResetFighterReturnItemBundle(fighterEntity)};
    if (const AttributeLevel* row = RowAt(fighterEntity.def->attrLevels, 0)) data.newLevel = row->levelValue;
    if (const AttributeLevel* row = RowAt(fighterEntity.def->starLevels, 0)) {
        data.newStar = row->levelValue;
        data.newStarProgress = row->progress;
    }
    return data;
}

std::vector<ItemBundle> FighterModel::GetResetFighterReturnItemBundle(const Entity& fighterEntity) const {
    const FighterDef& def = *fighterEntity.def;
    std::vector<ItemBundle> sums;
    // Level 4 returns the prices on rows 0 to 2, the three steps taken. Stars follow the same
    // rule, starting from the index of their current row.
    AddCosts(def.attrLevels, fighterEntity.level - 1, sums);
    AddCosts(def.starLevels, StarAttLevelIndexOf(def.id, fighterEntity.star, fighterEntity.starProgress), sums);
    return sums;
}

// --- What a fighter brings into a battle

const FighterModel::ExtraSkill* FighterModel::GetFighterInherentSkill(int32_t fid) const {
    const Entity* entity = GetFighterEntity(fid);
    // Ownership isn't asked, so a fighter that the player lacks shows its inherent skill as well.
    return entity && entity->def->extraSkillId > 0 ? config.GetExtraSkill(entity->def->extraSkillId) : nullptr;
}

// Goes through the items of every fighter, not just this one: an unlocked skill that affects All
// reaches fid from any owner, while one marked Own needs owner and fid to be equal. A skill that
// two items share is added twice.
void FighterModel::AddUnlockedSkills(int32_t fid, std::vector<const ExtraSkill*>& coll) const {
    for (const auto* dic : {&extraItemDic, &starExtraItemDic})
        for (const auto& [owner, items] : *dic)
            for (const ExtraItem& item : items) {
                const bool isForIt = item.attr->affect == UnitData::ExtraSkillAffect::All || (item.attr->affect == UnitData::ExtraSkillAffect::Own && owner == fid);
                if (item.unlocked && isForIt && item.attr->extraSkill) coll.push_back(item.attr->extraSkill);
            }
}

void FighterModel::GetUnlockedExtraSkill(int32_t fid, std::vector<const ExtraSkill*>& coll) const {
    // Put first, so callers that apply the list in order begin with the inherent skill.
    if (const ExtraSkill* skill = GetFighterInherentSkill(fid)) coll.push_back(skill);
    AddUnlockedSkills(fid, coll);
}

// Unlike the methods below, this one doesn't return early for an unknown fighter, which still
// receives the skills that affect All.
void FighterModel::AddToAttribute(int32_t fid, BattleAttribute& attribute) const {
    const auto addSkill = [&attribute](const ExtraSkill* skill) {
        if (skill && skill->type == BattleSkillType::Attribute) attribute.Add(skill->attribute);
    };
    if (const Entity* entity = GetFighterEntity(fid)) {
        attribute.Add(entity->def->inherentAttribute);
        addSkill(GetFighterInherentSkill(fid));
    }
    AddLevel(GetAttrLevel(fid), attribute);
    AddLevel(GetStarAttrLevel(fid), attribute);
    std::vector<const ExtraSkill*> skills;
    // The inherent skill was added above, so GetUnlockedExtraSkill would count it twice here.
    AddUnlockedSkills(fid, skills);
    for (const ExtraSkill* skill : skills) addSkill(skill);
}

void FighterModel::AddToSpecialBuff(int32_t fid, SpecialBuff& buff) const {
    const Entity* entity = GetFighterEntity(fid);
    if (!entity) return;
    buff.Add(entity->def->inherentSpecialBuff);
    std::vector<const ExtraSkill*> skills;
    GetUnlockedExtraSkill(fid, skills);
    for (const ExtraSkill* skill : skills)
        if (skill->type == BattleSkillType::Special) buff.Add(skill->specialBuff);
}

void FighterModel::AddToShooterBuff(int32_t fid, EmittingPartType shooterType, int32_t equippedId, ShooterBuff& buff) const {
    if (!GetFighterEntity(fid)) return;
    std::vector<const ExtraSkill*> skills;
    GetUnlockedExtraSkill(fid, skills);
    // Skills of every type are passed on, without the type filter that the attribute and special
    // buffs apply here.
    for (const ExtraSkill* skill : skills) UnitDataExtension::AddToShooterBuff(*skill, shooterType, equippedId, buff);
}

void FighterModel::OverrideEmittingPresets(int32_t fid, const OrderedMap<EmittingPartType, int32_t>& equippedIdDic,
                                           OrderedMap<EmittingPartType, std::string>& coll) const {
    if (!GetFighterEntity(fid)) return;
    std::vector<const ExtraSkill*> skills;
    GetUnlockedExtraSkill(fid, skills);
    for (const ExtraSkill* skill : skills) UnitDataExtension::OverrideEmittingPresets(*skill, equippedIdDic, coll);
}

void FighterModel::GetUsedSkillSetIdsWithFighter(int32_t fid, std::vector<int32_t>& coll) const {
    if (!GetFighterEntity(fid)) return;
    std::vector<const ExtraSkill*> skills;
    GetUnlockedExtraSkill(fid, skills);
    for (const ExtraSkill* skill : skills)
        for (const int32_t id : skill->battleSkillSet)
            if (!Contains(coll, id)) coll.push_back(id);
}

// --- Rewards of fighters that the player has already

bool FighterModel::HasSameFighter(const ItemDropBundle& itemDropBundle) const {
    return itemDropBundle.isFighter() && userData.GetFighterRecord(itemDropBundle.fighterId);
}

void FighterModel::TransferFighterToPieces(ItemDropBundle& itemDropBundle) const {
    // def points into the config, so it stays valid while the bundle that held the id is
    // overwritten. An unknown fighter leaves the bundle as it was.
    if (const FighterDef* def = config.GetFighterDef(itemDropBundle.fighterId)) itemDropBundle = def->piece.ToItemDropBundle();
}

bool FighterModel::CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles, ItemDropBundle& fighterBundle, ItemDropBundle& pieceBundle) const {
    // Emptied first, so that both are blank when the result is false.
    fighterBundle = pieceBundle = {};
    // Compares with stored records alone: two bundles of a fighter that isn't owned yet are not
    // seen as duplicates of each other.
    const auto owned = std::ranges::find_if(itemDropBundles, [this](const ItemDropBundle& bundle) { return HasSameFighter(bundle); });
    if (owned == itemDropBundles.end()) return false;
    // Must be copied before the conversion, because owned refers to the element in the list and
    // that is rewritten in place.
    fighterBundle = *owned;
    TransferFighterToPieces(*owned);
    pieceBundle = *owned;
    return true;
}

bool FighterModel::CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles) const {
    ItemDropBundle fighter, pieces;
    return CheckAndTransferFighterToPieces(itemDropBundles, fighter, pieces);
}

}  // namespace Kestrune::Data
