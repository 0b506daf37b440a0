#include "foundation/components/RotateAnim.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(RotateAnim, Engine::Component)

void RotateAnim::OnEnable() { /* NOT BUILT YET */
    throw std::logic_error("RotateAnim::OnEnable");
}
