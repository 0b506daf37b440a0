// Moves a screen in or out by a clip, whose paths begin at the screen's object. An Animation that plays on that object stops.
#pragma once
#include <memory>

#include "engine/animation/ClipPose.hpp"
#include "ui/framework/ATransitionComponent.hpp"

namespace Quillmere::UIFramework {

class LegacyAnimationScreenTransition : public ATransitionComponent {
protected:
    float Begin(Transform& target) override;
    void Pose(float share) override;

private:
    std::shared_ptr<const Clip> clip;
    bool playReverse = false;
    std::unique_ptr<ClipPose> pose_;
    FIELDS(clip, playReverse)
};

}  // namespace Quillmere::UIFramework
