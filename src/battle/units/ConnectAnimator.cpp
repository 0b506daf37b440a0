#include "battle/units/ConnectAnimator.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(ConnectAnimator, Component)

void ConnectAnimator::AnimatorParamBoolTrue(const std::string& Param) { /* NOT BUILT YET */
    throw std::logic_error("ConnectAnimator::AnimatorParamBoolTrue");
}
void ConnectAnimator::AnimatorParamBoolFalse(const std::string& Param) { /* NOT BUILT YET */
    throw std::logic_error("ConnectAnimator::AnimatorParamBoolFalse");
}

}  // namespace Kestrune::Obj
