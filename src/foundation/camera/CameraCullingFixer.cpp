#include "foundation/camera/CameraCullingFixer.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(CameraCullingFixer, Engine::Component)

void CameraCullingFixer::Update() { /* NOT BUILT YET */
    throw std::logic_error("CameraCullingFixer::Update");
}
void CameraCullingFixer::OnDisable() { /* NOT BUILT YET */
    throw std::logic_error("CameraCullingFixer::OnDisable");
}
