#include "battle/rig/SpiderControl.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(SpiderControl, Component)

void SpiderControl::ResetTargets() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::ResetTargets");
}
void SpiderControl::PrepareMove() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::PrepareMove");
}
void SpiderControl::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::OnRelease");
}
void SpiderControl::Awake() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::Awake");
}
void SpiderControl::Start() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::Start");
}
void SpiderControl::OnEnable() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::OnEnable");
}
void SpiderControl::Update() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::Update");
}
void SpiderControl::OnDestroy() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::OnDestroy");
}
void SpiderControl::MoveByItself() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::MoveByItself");
}
void SpiderControl::MoveByInput() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::MoveByInput");
}
void SpiderControl::UpdateTargets() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::UpdateTargets");
}
void SpiderControl::UpdateEffectors() { /* NOT BUILT YET */
    throw std::logic_error("SpiderControl::UpdateEffectors");
}

}  // namespace Kestrune::Obj
