#include "stage/viewport/PositionHolder.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(PositionHolder, Component)

void PositionHolder::Awake() { /* NOT BUILT YET */
    throw std::logic_error("PositionHolder::Awake");
}
void PositionHolder::Update() { /* NOT BUILT YET */
    throw std::logic_error("PositionHolder::Update");
}

}  // namespace Kestrune::Obj
