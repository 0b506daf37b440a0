#include "battle/rig/SpiderMoveAdjustor.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(SpiderMoveAdjustor, Component)

void SpiderMoveAdjustor::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("SpiderMoveAdjustor::OnRelease");
}
void SpiderMoveAdjustor::Awake() { /* NOT BUILT YET */
    throw std::logic_error("SpiderMoveAdjustor::Awake");
}
void SpiderMoveAdjustor::Update() { /* NOT BUILT YET */
    throw std::logic_error("SpiderMoveAdjustor::Update");
}

}  // namespace Kestrune::Obj
