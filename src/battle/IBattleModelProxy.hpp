// The unit tables as battle objects see them.
#pragma once
#include <cstdint>
#include <string_view>

#include "battle/Names.hpp"
#include "config/tables/UnitData.hpp"

namespace Kestrune::BattleCore {

class IBattleModelProxy {
public:
    virtual ~IBattleModelProxy() = default;
    virtual const UnitData::EntityLevel* GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const = 0;  // never null
    virtual const ShooterBuff* GetShooterBuff(int32_t id) const = 0;                                                      // null without such a row
};

}  // namespace Kestrune::BattleCore
