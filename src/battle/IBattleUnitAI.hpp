// What a unit does by itself. The unit shares it: it may be dropped in the middle of its own Update.
#pragma once
#include "battle/Names.hpp"

namespace Kestrune::BattleCore {

class IBattleUnitAI {
public:
    virtual ~IBattleUnitAI() = default;
    virtual BattleUnit* targetUnit() const = 0;  // whom it drives
    virtual float rotationSpeed() const = 0;     // how fast the unit turns to the player
    virtual void Update(float deltaTime) = 0;    // also while the unit is paused
    virtual void Startup() = 0;                  // the unit begins to fight
    virtual void Dispose() = 0;                  // the unit is cleared
};

}  // namespace Kestrune::BattleCore
