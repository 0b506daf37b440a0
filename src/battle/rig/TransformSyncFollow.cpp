#include "battle/rig/TransformSyncFollow.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(TransformSyncFollow, Engine::Component)

void TransformSyncFollow::OnEnable() { /* NOT BUILT YET */
    throw std::logic_error("TransformSyncFollow::OnEnable");
}
void TransformSyncFollow::Update() { /* NOT BUILT YET */
    throw std::logic_error("TransformSyncFollow::Update");
}
