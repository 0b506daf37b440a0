#include "battle/rig/TransformSyncApply.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(TransformSyncApply, Engine::Component)

void TransformSyncApply::Awake() { /* NOT BUILT YET */
    throw std::logic_error("TransformSyncApply::Awake");
}
void TransformSyncApply::OnEnable() { /* NOT BUILT YET */
    throw std::logic_error("TransformSyncApply::OnEnable");
}
void TransformSyncApply::Start() { /* NOT BUILT YET */
    throw std::logic_error("TransformSyncApply::Start");
}
void TransformSyncApply::PhysicsStep() { /* NOT BUILT YET */
    throw std::logic_error("TransformSyncApply::PhysicsStep");
}
