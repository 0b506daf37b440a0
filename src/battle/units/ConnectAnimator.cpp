/*
 * Sets the named bool parameter of the linked state machine, on or off, when a message asks.
 */
#include "battle/units/ConnectAnimator.hpp"

namespace Kestrune::Obj {

COMPONENT(ConnectAnimator, Component)

void ConnectAnimator::AnimatorParamBoolTrue(const std::string& Param) { anim->SetBool(Param, true); }

void ConnectAnimator::AnimatorParamBoolFalse(const std::string& Param) { anim->SetBool(Param, false); }

}  // namespace Kestrune::Obj
