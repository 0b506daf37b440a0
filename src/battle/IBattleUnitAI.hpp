// What a unit does by itself. The unit has a shared pointer to its AI, as it may drop the AI in the middle of the AI's Update.
#pragma once
#include "battle/Names.hpp"

namespace Kestrune::BattleCore {

class IBattleUnitAI {
public:
    virtual ~IBattleUnitAI() = default;
    virtual BattleUnit* targetUnit() const = 0;  // the unit that it drives
    virtual float rotationSpeed() const = 0;     // how fast the unit turns to the player
    virtual void Update(float deltaTime) = 0;    // called also while the unit is paused
    virtual void Startup() = 0;                  // called when the unit begins to fight
    virtual void Dispose() = 0;                  // called when the unit is cleared
};

}  // namespace Kestrune::BattleCore
