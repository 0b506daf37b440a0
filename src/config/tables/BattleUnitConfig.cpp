/*
 * Loads the tables of battle entities and answers lookups by id. Properties and buffs have one row
 * per id, while level rows are grouped so that an id leads to a list searched by levelValue.
 * FromJson must run first. A missing buff comes back as null, but a missing level or weight is
 * logged and replaced by a fallback, so a battle can go on.
 */
#include "config/tables/BattleUnitConfig.hpp"

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"

namespace Kestrune::Data {

void BattleUnitConfig::FromJson(const TableText& entityPropertyJson, const TableText& entityLevelJson, const TableText& shooterBuffJson) {
    ReadRowsById(entityPropertyDic, entityPropertyJson, &UnitData::EntityProperty::id);
    // Rows are appended below, so without this a second read would add to the levels of the first.
    entityLevelDic.Clear();
    for (const UnitData::EntityLevel& row : ReadRows<UnitData::EntityLevel>(entityLevelJson)) entityLevelDic[row.id].push_back(row);
    ReadRowsById(shooterBuffItemDic, shooterBuffJson, &UnitData::ShooterBuffItem::id);
}

const ShooterBuff* BattleUnitConfig::GetShooterBuff(int32_t id) const {
    const UnitData::ShooterBuffItem* item = shooterBuffItemDic.Find(id);
    return item ? &item->buff : nullptr;
}

const UnitData::EntityLevel* BattleUnitConfig::GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const {
    // Static, so that the pointer handed out outlives the call. Callers therefore get a usable
    // row, with hpMAX 999 and atk 1, for an unknown id as well as for an unknown level.
    static const UnitData::EntityLevel undefinedEntityLevel{.hpMAX = 999, .atk = 1};
    const std::vector<UnitData::EntityLevel>* levels = entityLevelDic.Find(id);
    if (!levels) {
        Log::Error(Format("<color=red>Not found entity property id, unit={0} propertyId={1}.</color>", unitName, id));
        return &undefinedEntityLevel;
    }
    if (const UnitData::EntityLevel* found = FindBy(*levels, &UnitData::EntityLevel::levelValue, level)) return found;
    Log::Error(Format("<color=red>Not found entity property level, unit={0} propertyId={1} level={2}.</color>", unitName, id, level));
    return &undefinedEntityLevel;
}

int32_t BattleUnitConfig::GetEntityPropertyWeight(int32_t id) const {
    if (const UnitData::EntityProperty* property = entityPropertyDic.Find(id)) return property->dropWeight;
    Log::Error(Format("<color=red>Not found entity property drop weight, propertyId={0}.</color>", id));
    return 1;
}

}  // namespace Kestrune::Data
