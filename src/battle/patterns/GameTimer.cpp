#include "battle/patterns/GameTimer.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(GameTimer, Component)

void GameTimer::Update() { /* NOT BUILT YET */
    throw std::logic_error("GameTimer::Update");
}
void GameTimer::UpdateTimes() { /* NOT BUILT YET */
    throw std::logic_error("GameTimer::UpdateTimes");
}

}  // namespace Kestrune::BattleCore
