// Which animation to play: a clip, or a state of a state machine with the parameters that lead to it.
#pragma once
#include <cstdint>
#include <string>

#include "battle/units/AnimatorCtrlParam.hpp"

namespace Kestrune::Obj {

ENUM(AnimationSystem, StateMachine = 1, Legacy = 2)

struct AnimationParam {
    AnimationSystem animationSystem = AnimationSystem::Legacy;
    std::string animationClipName;  // of the Animation component's clips
    AnimatorCtrlParamList animatorSetParams;
    int32_t animatorLayerIndex = 0;
    std::string animatorStateName;    // the state that plays it
    std::string animatorTriggerName;  // stored, but has no effect

    bool IsValid() const { return !animationClipName.empty() || animatorSetParams.IsValid(); }
    FIELDS(animationSystem, animationClipName, animatorSetParams, animatorLayerIndex, animatorStateName, animatorTriggerName)
};

}  // namespace Kestrune::Obj
