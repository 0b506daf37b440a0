// Lets a clip switch a parameter of a state machine.
#pragma once
#include <string>

#include "battle/Names.hpp"
#include "engine/animation/StateMachine.hpp"

namespace Kestrune::Obj {

class ConnectAnimator : public Component {
public:
    void AnimatorParamBoolTrue(const std::string& Param);
    void AnimatorParamBoolFalse(const std::string& Param);

private:
    Ref<StateMachine> anim;
    FIELDS(anim)
    MESSAGES(AnimatorParamBoolTrue, AnimatorParamBoolFalse)
};

}  // namespace Kestrune::Obj
