// What units tell the stage and the screens.
#pragma once
#include <cstdint>

#include "battle/Names.hpp"
#include "engine/core/Event.hpp"

namespace Kestrune::BattleCore {

struct BattleEvents {
    using UnitEvent = Event<BattleUnit*>;
    using EntityEvent = Event<BattleEntity*>;
    using ItemEvent = Event<BattleItem*>;
    using HPChangedEvent = Event<BattleUnit*, BattleEntity*, int64_t /*taken away; below 0: restored*/, bool /*isPlayer*/>;
    using DamageDodgedEvent = Event<BattleUnit*, BattleEntity*, bool /*isPlayer*/>;
};

}  // namespace Kestrune::BattleCore
