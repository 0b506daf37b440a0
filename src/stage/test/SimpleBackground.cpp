#include "stage/test/SimpleBackground.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(SimpleBackground, Component)

void SimpleBackground::SetSpeed(float speed) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBackground::SetSpeed");
}
void SimpleBackground::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBackground::UpdateState");
}
void SimpleBackground::HidFloor() { /* NOT BUILT YET */
    throw std::logic_error("SimpleBackground::HidFloor");
}
void SimpleBackground::Awake() { /* NOT BUILT YET */
    throw std::logic_error("SimpleBackground::Awake");
}

}  // namespace Kestrune
