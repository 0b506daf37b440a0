#include "battle/patterns/EmittingUpdater.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(EmittingUpdater, Component)

void EmittingUpdater::AddShot(EmittingSystem* emittingSys) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUpdater::AddShot");
}
void EmittingUpdater::RemoveShot(EmittingSystem* emittingSys) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUpdater::RemoveShot");
}
void EmittingUpdater::UpdateShots(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("EmittingUpdater::UpdateShots");
}
void EmittingUpdater::Clear() { /* NOT BUILT YET */
    throw std::logic_error("EmittingUpdater::Clear");
}
size_t EmittingUpdater::activeEmittingSysCount() const { /* NOT BUILT YET */
    throw std::logic_error("EmittingUpdater::activeEmittingSysCount");
}

}  // namespace Kestrune::BattleCore
