// An order for the air spawner: units of one kind that follow each other.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "battle/BattleObjectId.hpp"
#include "battle/BattleUnitProperty.hpp"
#include "battle/units/StandardUnitAI.hpp"
#include "config/tables/BattleAttribute.hpp"

namespace Kestrune {

struct BatchData {
    std::string unitName;
    int32_t unitCount = 0;
    BattleAttribute attribute;  // added to that of each unit
    int32_t unitLevel = 1;
    float generateInterval = 0;  // seconds from one to the next
    float generateTime = 0;      // when the first unit comes, in the wave's time
    StandardUnitAI::Data AIData;
    BattleUnitProperty unitProperty;
};

// How the spawners get their units: ready for the battle, and known to the stage. Null, and logged, without such a unit.
using CreateUnitFunc = std::function<BattleUnit*(BattleObjectId id, const std::string& unitName, int32_t level, const BattleUnitProperty& unitProperty)>;

}  // namespace Kestrune
