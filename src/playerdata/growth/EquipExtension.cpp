/*
 * Reads a piece's level as a row in its component's table and derives the rest from that row:
 * rating, position in the rating, next step, attributes and cost. RowOf does the lookup; the
 * rating is the row's stage, and GetLevelRange finds where that stage begins and ends. The table
 * is reached through ownerDef, so there are no rows until that is set. Rows have to be in rising
 * order of level and stage, since the ends of ranges and the top level are taken from their
 * position. Battle levels use a second table in the same component.
 */
#include "playerdata/growth/EquipExtension.hpp"

#include <map>

#include "config/Exceptions.hpp"
#include "config/tables/EquipConfig.hpp"
#include "engine/core/Numbers.hpp"

namespace Kestrune::Data {

namespace {

using EquipData::BattleAttrLevel;
using EquipData::CompDef;
using EquipData::CompEntity;

const AttributeLevel* RowOf(const CompDef* def, int32_t level) {
    if (def)
        for (const AttributeLevel& row : def->attrLevels)
            if (row.levelValue == level) return &row;
    return nullptr;
}

// Rounded down for each row: 7 points at 1.1 make 7.7 and add 7. The sum stops at the limit
// instead of wrapping.
void AddPoints(int32_t& to, int32_t points, float enhance) { to = SaturatingAdd(to, FloorToInt(float(points) * enhance)); }

void AddRowToAttribute(const CompEntity& entity, const AttributeLevel* row, float enhance, BattleAttribute& attr) {
    if (row) attr.hpMAX = SaturatingAdd(attr.hpMAX, int64_t(FloorToInt(float(row->pointHpMAX) * enhance)));
    // The component's defaults aren't enhanced, and they count even when the row is null.
    if (entity.ownerDef) attr.Add(entity.ownerDef->defaultAttribute);
}

void AddRowToBuff(const CompEntity& entity, const AttributeLevel* row, float enhance, ShooterBuff& buff) {
    if (row) AddPoints(buff.atk, row->pointAtk, enhance);
    if (entity.ownerDef) buff.Add(entity.ownerDef->defaultBuff);
}

}  // namespace

void EquipExtension::SetCompDef(CompEntity& entity, const EquipConfig& config) {
    if (const CompDef* def = config.GetCompDef(entity.compId)) entity.ownerDef = def;
}

// --- Levels and ratings

const AttributeLevel* EquipExtension::GetAttrLevel(const CompEntity& entity) { return RowOf(entity.ownerDef, entity.level); }
const AttributeLevel* EquipExtension::GetNextAttrLevel(const CompEntity& entity) { return RowOf(entity.ownerDef, SaturatingAdd(entity.level, 1)); }

const AttributeLevel* EquipExtension::GetNextStageAttrLevel(const CompEntity& entity, int32_t levelInRating) {
    // Also true without a definition or rows, which is what lets the loop below use ownerDef
    // unchecked.
    if (IsFullLevel(entity)) return nullptr;
    const int32_t next = GetRating(entity) + 1;
    // The position carries over: from the 5th level of rating 1, with rating 2 starting at level
    // 11, the target is 11 + 5 - 1 = 15.
    for (const AttributeLevel& row : entity.ownerDef->attrLevels)
        if (row.stage == next) return RowOf(entity.ownerDef, row.levelValue + levelInRating - 1);
    return nullptr;
}

const AttributeLevel* EquipExtension::GetNextStep(const CompEntity& entity) {
    // Without this, a level missing from the table would have a maximum of 0 and be taken for one
    // due to be merged.
    if (!GetAttrLevel(entity)) return nullptr;
    int32_t levelInRating = 0, levelMaxInRating = 0;
    GetLevelInRating(entity, levelInRating, levelMaxInRating);
    return levelInRating < levelMaxInRating ? GetNextAttrLevel(entity) : GetNextStageAttrLevel(entity, levelInRating);
}

int32_t EquipExtension::GetRating(const CompEntity& entity) {
    const AttributeLevel* row = GetAttrLevel(entity);
    return row ? row->stage : 0;
}

int32_t EquipExtension::GetRating(const CompDef& def, int32_t lv) {
    const AttributeLevel* row = RowOf(&def, lv);
    return row ? row->stage : 0;
}

int32_t EquipExtension::GetTopRating(const CompEntity& entity) {
    return entity.ownerDef && !entity.ownerDef->attrLevels.empty() ? entity.ownerDef->attrLevels.back().stage : 0;
}

bool EquipExtension::IsFullLevel(const CompEntity& entity) {
    return !entity.ownerDef || entity.ownerDef->attrLevels.empty() || entity.level >= entity.ownerDef->attrLevels.back().levelValue;
}

// A rating's last level is the one before the first row of a higher rating. The table's last row ends the rating that reaches it.
std::pair<int32_t, int32_t> EquipExtension::GetLevelRange(const CompDef& def, int32_t rating) {
    const std::vector<AttributeLevel>& rows = def.attrLevels;
    const auto first = std::find_if(rows.begin(), rows.end(), [rating](const AttributeLevel& row) { return row.stage == rating; });
    if (first == rows.end()) throw UndefinedException("Not found equipment star rating definition!");
    // With levels 1 to 3 in rating 1 and 4 to 6 in rating 2, rating 1 stops before level 4 and
    // gives {1, 3}; rating 2 finds nothing higher and ends at the last row, {4, 6}.
    const auto higher = std::find_if(first, rows.end() - 1, [rating](const AttributeLevel& row) { return row.stage > rating; });
    return {first->levelValue, higher == rows.end() - 1 ? rows.back().levelValue : (higher - 1)->levelValue};
}

void EquipExtension::GetLevelInRating(const CompEntity& entity, int32_t& levelInRating, int32_t& levelMaxInRating) {
    levelInRating = entity.level;
    levelMaxInRating = 0;
    if (!GetAttrLevel(entity)) return;
    const auto [first, last] = GetLevelRange(*entity.ownerDef, GetRating(entity));
    levelMaxInRating = last - first + 1;
    // Counts from 1: in a rating of levels 4 to 6, level 5 is the 2nd of 3.
    if (first != 0) levelInRating = entity.level - first + 1;
}

bool EquipExtension::HasNextLevel(const CompEntity& entity) {
    int32_t levelInRating = 0, levelMaxInRating = 0;
    GetLevelInRating(entity, levelInRating, levelMaxInRating);
    return GetAttrLevel(entity) && levelInRating < levelMaxInRating;
}

bool EquipExtension::CanUpgrade(const CompEntity& entity, int32_t playerLevel) {
    // HasNextLevel comes first because it is false without a row, which the second half
    // dereferences.
    return HasNextLevel(entity) && playerLevel >= GetAttrLevel(entity)->requiredPlayerLevel;
}

// --- What a piece gives

void EquipExtension::AddToAttribute(const CompEntity& entity, float enhance, BattleAttribute& attr) { AddRowToAttribute(entity, GetAttrLevel(entity), enhance, attr); }
void EquipExtension::AddToShooterBuff(const CompEntity& entity, float enhance, ShooterBuff& buff) { AddRowToBuff(entity, GetAttrLevel(entity), enhance, buff); }
void EquipExtension::AddToAttributeWithNextLevel(const CompEntity& entity, float enhance, BattleAttribute& attr) {
    AddRowToAttribute(entity, GetNextStep(entity), enhance, attr);
}
void EquipExtension::AddToShooterBuffWithNextLevel(const CompEntity& entity, float enhance, ShooterBuff& buff) {
    AddRowToBuff(entity, GetNextStep(entity), enhance, buff);
}

std::vector<ItemBundle> EquipExtension::GetLevelCostItems(const CompEntity& entity) {
    if (!GetAttrLevel(entity)) return {};
    std::map<uint32_t, int64_t> spent;  // by type; those below 0 come last
    const auto [first, last] = GetLevelRange(*entity.ownerDef, GetRating(entity));
    // A row holds the cost of leaving its level, so the row of the present level isn't counted: at
    // level 6 in a rating that starts at 4, rows 4 and 5 are summed. Sums are 64-bit and clamped
    // at the end.
    for (const AttributeLevel& row : entity.ownerDef->attrLevels)
        if (row.levelValue >= first && row.levelValue < std::min(entity.level, last))
            for (const ItemBundle& item : row.updConsumeItems) spent[uint32_t(item.itemType)] += item.itemCount;

    std::vector<ItemBundle> items;
    for (const auto& [type, count] : spent)
        if (count >= 1) items.emplace_back(ItemType(type), ClampToInt(count));
    return items;
}

// --- Levels inside an infinite battle

const BattleAttrLevel* EquipExtension::GetBattleAttrLevel(const CompEntity& entity) {
    if (entity.ownerDef)
        for (const BattleAttrLevel& row : entity.ownerDef->battleAttrLevels)
            if (row.levelValue == entity.battleLevel) return &row;
    return nullptr;
}

int32_t EquipExtension::RawLevelToBattleLevel(const CompEntity& entity) {
    int32_t battleLevel = 0;
    // Rows have to rise by rawLevelValue, as the last match wins: with thresholds 1, 10 and 20 for
    // battle levels 1 to 3, level 15 gives 2, and a level below 1 gives 0.
    if (entity.ownerDef)
        for (const BattleAttrLevel& row : entity.ownerDef->battleAttrLevels)
            if (row.rawLevelValue <= entity.level) battleLevel = row.levelValue;
    return battleLevel;
}

bool EquipExtension::IsMaxBattleLevel(const CompDef& def, int32_t compareLevel) {
    return def.battleAttrLevels.empty() || compareLevel == def.battleAttrLevels.back().levelValue;
}

int32_t EquipExtension::GetBattleShopCostItemsCount(const CompEntity& entity) { return entity.battleCostItems.empty() ? 0 : entity.battleCostItems[0].itemCount; }

int32_t EquipExtension::GetBattleShopUpgCostItemCount(const CompEntity& entity, ItemType itemType) {
    if (!entity.ownerDef || entity.battleLevel <= 0 || entity.battleLevel > GetMaxBattleLevel(*entity.ownerDef)) return -1;
    // Battle level 1 is at index 0, so the rows have to count up from 1 without gaps; the check
    // above keeps the index inside the table.
    for (const ItemBundle& item : entity.ownerDef->battleAttrLevels[size_t(entity.battleLevel) - 1].costItems)
        if (item.itemType == itemType) return item.itemCount;
    return -1;
}

}  // namespace Kestrune::Data
