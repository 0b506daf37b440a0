#include "battle/units/AnimatorCtrlParam.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

void AnimatorCtrlParamList::ApplyToAnimator(StateMachine& target) const { /* NOT BUILT YET */
    throw std::logic_error("AnimatorCtrlParamList::ApplyToAnimator");
}

}  // namespace Kestrune::Obj
