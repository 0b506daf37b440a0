// What a wave says of a unit when it sends it.
#pragma once
#include <cstdint>

#include "config/Names.hpp"
#include "config/tables/BattleAttribute.hpp"

namespace Kestrune::BattleCore {

struct BattleUnitProperty {
    int32_t type = -1;
    UnitBranch branch = UnitBranch(-1);  // the kind that some weapons hit harder
    bool notCounted = false;             // neither a kill, nor does the wave wait for it

    static const BattleUnitProperty Null;  // of units that no wave sent
    bool operator==(const BattleUnitProperty&) const = default;
};
inline constexpr BattleUnitProperty BattleUnitProperty::Null{};

}  // namespace Kestrune::BattleCore
