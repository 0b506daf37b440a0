// Hears of everything that happens to units. The unit manager lets it listen to each unit that it registers.
#pragma once
#include <cstdint>

#include "battle/Names.hpp"

namespace Kestrune {

class IBattleUnitEventHandler {
public:
    virtual ~IBattleUnitEventHandler() = default;
    virtual void OnBattleEntityHPChanged(BattleUnit* unit, BattleEntity* entity, int64_t hp, bool isPlayer) = 0;  // hp: how much was taken away
    virtual void OnBattleEntityDamageDodged(BattleUnit* unit, BattleEntity* entity, bool isPlayer) = 0;
    virtual void OnBattleUnitRevival(BattleUnit* unit) = 0;  // the fighter asks whether it may go on
    virtual void OnBattleUnitBeginToDied(BattleUnit* unit) = 0;
    virtual void OnBattleEntityDestory(BattleEntity* entity) = 0;
    virtual void OnItemCollided(BattleItem* item) = 0;  // with the fighter
};

}  // namespace Kestrune
