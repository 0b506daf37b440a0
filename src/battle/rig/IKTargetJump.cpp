#include "battle/rig/IKTargetJump.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(IKTargetJump, Engine::Component)

void IKTargetJump::ResetState() { /* NOT BUILT YET */
    throw std::logic_error("IKTargetJump::ResetState");
}
void IKTargetJump::ResetParent() { /* NOT BUILT YET */
    throw std::logic_error("IKTargetJump::ResetParent");
}
void IKTargetJump::TestPosition() { /* NOT BUILT YET */
    throw std::logic_error("IKTargetJump::TestPosition");
}
void IKTargetJump::Awake() { /* NOT BUILT YET */
    throw std::logic_error("IKTargetJump::Awake");
}
void IKTargetJump::Update() { /* NOT BUILT YET */
    throw std::logic_error("IKTargetJump::Update");
}
void IKTargetJump::FinishStep() { /* NOT BUILT YET */
    throw std::logic_error("IKTargetJump::FinishStep");
}
void IKTargetJump::ShowCrack() { /* NOT BUILT YET */
    throw std::logic_error("IKTargetJump::ShowCrack");
}
