// Fades a screen in or out as a whole.
#pragma once
#include "engine/ui/CanvasGroup.hpp"
#include "ui/framework/ATransitionComponent.hpp"

namespace Quillmere::UIFramework {

class SimpleFadeTransition : public ATransitionComponent {
protected:
    float Begin(Transform& target) override;
    void Pose(float share) override;

private:
    float fadeDuration = 0.5f;
    bool fadeOut = false;
    Ref<CanvasGroup> group;
    FIELDS(fadeDuration, fadeOut)
};

}  // namespace Quillmere::UIFramework
