/*
 * Plays a clip by posing it: Begin binds the clip to the target and returns its length, and Pose
 * turns a share into a time.
 */
#include "ui/framework/LegacyAnimationScreenTransition.hpp"

#include <stdexcept>

#include "engine/animation/Animation.hpp"

namespace Quillmere::UIFramework {

COMPONENT(LegacyAnimationScreenTransition, ATransitionComponent)

float LegacyAnimationScreenTransition::Begin(Transform& target) {
    if (!clip) throw std::runtime_error(name() + " has no clip to play");
    if (Animation* playing = target.Get<Animation>()) playing->Stop();
    pose_ = std::make_unique<ClipPose>(clip, target.object());
    return clip->length;
}

// With playReverse, a share of 0.25 in a clip of 2 seconds shows second 1.5.
void LegacyAnimationScreenTransition::Pose(float share) { pose_->Apply((playReverse ? 1 - share : share) * clip->length); }

}  // namespace Quillmere::UIFramework
