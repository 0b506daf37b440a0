#include "battle/rig/SpiderHydraulicController.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(SpiderHydraulicController, Component)

void SpiderHydraulicController::Awake() { /* NOT BUILT YET */
    throw std::logic_error("SpiderHydraulicController::Awake");
}
void SpiderHydraulicController::Update() { /* NOT BUILT YET */
    throw std::logic_error("SpiderHydraulicController::Update");
}

}  // namespace Kestrune::Obj
