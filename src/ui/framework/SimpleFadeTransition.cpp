/*
 * Fades through the alpha of a CanvasGroup, which Begin adds to the target if it has none.
 */
#include "ui/framework/SimpleFadeTransition.hpp"

namespace Quillmere::UIFramework {

COMPONENT(SimpleFadeTransition, ATransitionComponent)

float SimpleFadeTransition::Begin(Transform& target) {
    group = &target.object().GetOrAdd<CanvasGroup>();
    return fadeDuration;
}

void SimpleFadeTransition::Pose(float share) {
    // With fadeOut, a share of 0.25 gives alpha 0.75.
    if (group) group->alpha = fadeOut ? 1 - share : share;
}

}  // namespace Quillmere::UIFramework
