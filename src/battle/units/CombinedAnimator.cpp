/*
 * Starts a clip or a state of a state machine and answers whether it has ended. Play picks one of
 * the two players handed over in Init. Update follows the progress of a state, while a clip is
 * asked directly in IsFinished. Clear forgets what was played but keeps both players for the next
 * Play.
 */
#include "battle/units/CombinedAnimator.hpp"

#include "battle/units/BattleUnit.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::Obj {

void CombinedAnimator::Init(BattleUnit* ownerUnit, Animation* defaultAnimation, StateMachine* defaultAnimator, const AnimatorCtrlParamList* animatorResetParams) {
    _ownerUnit = ownerUnit;
    _defaultAnimation = defaultAnimation;
    _defaultAnimator = defaultAnimator;
    _animatorResetParams = animatorResetParams;
}

void CombinedAnimator::Play(const AnimationParam& animParam, int32_t state) {
    _playingState = state;
    _isPause = false;
    if (animParam.animationSystem == AnimationSystem::StateMachine) {
        currAnimator = animParam.animatorSetParams.IsValid() ? _defaultAnimator : nullptr;  // without parameters nothing would lead to the state
        if (!currAnimator) return;
        animParam.animatorSetParams.ApplyToAnimator(*currAnimator);
        currAnimator->speed = 1;
        animatorLayerIndex = animParam.animatorLayerIndex;
        animatorStateNameHash = StateMachine::Hash(animParam.animatorStateName);
        // The machine may still be in another state after the parameters are set, so nothing
        // counts as entered until Update sees the wanted one.
        animatorStateEntered = animatorStateFinished = false;
        animatorStateElapsedTime = 0;
    } else {
        currAnimator = nullptr;  // so that nobody waits for what it played before
        currAnimation = _defaultAnimation;
        if (!currAnimation || animParam.animationClipName.empty()) return;
        playingClipName = animParam.animationClipName;
        currAnimation->Play(playingClipName);
        // The speed stays with the clip, so one that was paused earlier would stand still at 0
        // without this.
        if (Animation::State* clip = currAnimation->Find(playingClipName)) clip->speed = 1;
    }
}

// The state machine may pass through other states first: only the one that was asked for counts.
void CombinedAnimator::Update(float) {
    if (!currAnimator || animatorStateFinished) return;
    const StateMachine::StateInfo animatorStateInfo = currAnimator->CurrentState(size_t(animatorLayerIndex));
    const bool isInState = animatorStateInfo.nameHash == animatorStateNameHash;
    if (!animatorStateEntered && !isInState) return;
    animatorStateEntered = true;
    if (isInState) {
        animatorStateElapsedTime += Time::deltaTime();
        // With a length of 0.5 and frames of 0.2 seconds the time runs 0.2, 0.4, 0.6, so the third
        // update in the state ends it. A looping state also ends after one length.
        if (animatorStateElapsedTime < animatorStateInfo.length) return;
    }
    animatorStateFinished = true;
}

bool CombinedAnimator::IsFinished() const {
    // The state machine is asked first, because currAnimation may still hold an older clip while a
    // state plays.
    if (currAnimator) return animatorStateFinished;
    return !currAnimation || !currAnimation->isPlaying();
}

void CombinedAnimator::Pause() {
    SetSpeed(0);
    _isPause = true;
}

void CombinedAnimator::Resume() {
    SetSpeed(1);
    _isPause = false;
}

void CombinedAnimator::SetSpeed(float speed) {
    if (Animation::State* clip = currAnimation ? currAnimation->Find(playingClipName) : nullptr) clip->speed = speed;
    if (currAnimator) currAnimator->speed = speed;
}

void CombinedAnimator::StopAndClear(bool resetAnimator) {
    if (currAnimation) currAnimation->Stop();
    // This must come before Clear, which drops both the state machine and the reset parameters
    // used here.
    if (currAnimator && resetAnimator) {
        ResetAnimatorAllTriggers(*currAnimator);
        if (_animatorResetParams) _animatorResetParams->ApplyToAnimator(*currAnimator);
    }
    Clear();
}

void CombinedAnimator::Clear() {
    _playingState = none;
    _isPause = false;
    playingClipName.clear();
    // The reset parameters go while the default players stay, so a later StopAndClear applies them
    // only if Init has given them again.
    _animatorResetParams = nullptr;
    currAnimation = nullptr;
    currAnimator = nullptr;
    animatorStateEntered = animatorStateFinished = false;
    animatorStateElapsedTime = 0;
}

void CombinedAnimator::ResetAnimatorAllTriggers(StateMachine& animator) {
    for (const StateGraph::Parameter& parameter : animator.parameters())
        if (parameter.type == StateGraph::ParameterType::Trigger) animator.ResetTrigger(parameter.name);
}

}  // namespace Kestrune::Obj
