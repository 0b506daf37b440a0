#include "battle/units/CombinedAnimator.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

void CombinedAnimator::Init(BattleUnit* ownerUnit, Animation* defaultAnimation, StateMachine* defaultAnimator,
                            const AnimatorCtrlParamList* animatorResetParams) { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::Init");
}
void CombinedAnimator::Play(const AnimationParam& animParam, int32_t state) { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::Play");
}
void CombinedAnimator::Update(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::Update");
}
bool CombinedAnimator::IsFinished() const { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::IsFinished");
}
void CombinedAnimator::Pause() { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::Pause");
}
void CombinedAnimator::Resume() { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::Resume");
}
void CombinedAnimator::StopAndClear(bool resetAnimator) { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::StopAndClear");
}
void CombinedAnimator::Clear() { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::Clear");
}
void CombinedAnimator::ResetAnimatorAllTriggers(StateMachine& animator) { /* NOT BUILT YET */
    throw std::logic_error("CombinedAnimator::ResetAnimatorAllTriggers");
}

}  // namespace Kestrune::Obj
