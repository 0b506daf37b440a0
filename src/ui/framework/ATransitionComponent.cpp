/*
 * Drives a single transition over time. Animate asks the subclass for a length and shows the start
 * pose, Update moves the pose on each frame, and Finish shows the end pose and calls back.
 */
#include "ui/framework/ATransitionComponent.hpp"

#include "engine/core/Time.hpp"

namespace Quillmere::UIFramework {

COMPONENT(ATransitionComponent, Component)

void ATransitionComponent::Animate(Transform& target, Callback<> callWhenFinished) {
    Finish();
    target_ = &target;
    callWhenFinished_ = std::move(callWhenFinished);
    passed_ = 0;
    duration_ = Begin(target);
    isRunning_ = true;
    Pose(0);
}

void ATransitionComponent::Update() {
    if (!isRunning_) return;
    passed_ += Time::unscaledDeltaTime();
    if (passed_ < duration_) Pose(passed_ / duration_);
    else Finish();
}

void ATransitionComponent::Finish() {
    // The flag drops before the callback runs, so a Finish from inside the callback does nothing.
    if (!std::exchange(isRunning_, false)) return;
    Pose(1);
    std::exchange(callWhenFinished_, {})();
    if (target_ && !target_->object().activeSelf()) Pose(0);  // a screen that has left looks as before when it opens again
}

}  // namespace Quillmere::UIFramework
