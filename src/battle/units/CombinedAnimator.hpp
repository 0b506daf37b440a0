// Plays one animation of a unit at a time, a clip or a state of a state machine, and tells when it has ended.
// A unit has two: for what it does, and for an idle motion on top. The state's number says what the animation is played for.
#pragma once
#include <cstdint>
#include <string>

#include "battle/units/AnimationParam.hpp"
#include "engine/animation/StateMachine.hpp"

namespace Kestrune::Obj {

class CombinedAnimator {
public:
    static constexpr int32_t none = -1;

    void Init(BattleUnit* ownerUnit, Animation* defaultAnimation, StateMachine* defaultAnimator, const AnimatorCtrlParamList* animatorResetParams);

    void Play(const AnimationParam& animParam, int32_t state);
    void Update(float deltaTime);
    // A state that is never entered never ends; one that is left early has ended. Without anything playable: at once.
    bool IsFinished() const;
    void Pause();
    void Resume();
    void StopAndClear(bool resetAnimator);
    void Clear();  // forgets what it played and stops nothing

    int32_t playingState() const { return _playingState; }
    bool isPause() const { return _isPause; }

    static void ResetAnimatorAllTriggers(StateMachine& animator);

private:
    void SetSpeed(float speed);

    Ref<BattleUnit> _ownerUnit;
    Ref<Animation> _defaultAnimation;
    Ref<StateMachine> _defaultAnimator;
    const AnimatorCtrlParamList* _animatorResetParams = nullptr;  // of the unit; null: none
    int32_t _playingState = none;
    bool _isPause = false;

    std::string playingClipName;
    Ref<Animation> currAnimation;  // what plays now: one of the two
    Ref<StateMachine> currAnimator;
    int32_t animatorLayerIndex = 0;
    int32_t animatorStateNameHash = 0;  // of the state that is waited for
    bool animatorStateEntered = false;
    bool animatorStateFinished = false;
    float animatorStateElapsedTime = 0;
};

}  // namespace Kestrune::Obj
