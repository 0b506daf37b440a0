// What a wave sets for each unit that it sends.
#pragma once
#include <cstdint>

#include "config/Names.hpp"
#include "config/tables/BattleAttribute.hpp"

namespace Kestrune::BattleCore {

struct BattleUnitProperty {
    int32_t type = -1;
    UnitBranch branch = UnitBranch(-1);  // the kind that some weapons hit harder
    bool notCounted = false;             // its death isn't counted as a kill, and the wave doesn't wait for it

    static const BattleUnitProperty Null;  // for units that no wave has sent
    bool operator==(const BattleUnitProperty&) const = default;
};
inline constexpr BattleUnitProperty BattleUnitProperty::Null{};

}  // namespace Kestrune::BattleCore
