// The values of the parts of battle units, level by level, and the buffs of enemies' emitting systems.
#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/UnitData.hpp"

namespace Kestrune::Data {

class BattleUnitConfig {
public:
    void FromJson(const TableText& entityPropertyJson, const TableText& entityLevelJson, const TableText& shooterBuffJson);

    const ShooterBuff* GetShooterBuff(int32_t id) const;
    // A missing level is logged with the unit's name, and the entity fights with makeshift values.
    const UnitData::EntityLevel* GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const;
    int32_t GetEntityPropertyWeight(int32_t id) const;  // 1, and logged, without such a property

    OrderedMap<int32_t, UnitData::EntityProperty> entityPropertyDic;
    OrderedMap<int32_t, std::vector<UnitData::EntityLevel>> entityLevelDic;
    OrderedMap<int32_t, UnitData::ShooterBuffItem> shooterBuffItemDic;
};

}  // namespace Kestrune::Data
