// How a part glows when it is hit: its renderers shine from black to a colour and back to their own look.
#pragma once
#include <vector>

#include "battle/units/AnimationParam.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/graphics/Renderer.hpp"

namespace Kestrune::Obj {

struct BeAttackedEffect {
    bool playAnimation = false;  // this, the next and useFlash are stored, but have no effect
    AnimationParam animationParam;
    bool useFlash = true;
    std::vector<Ref<Renderer>> flashRenderers;
    float flashDuration = 0.1f;
    Color flashHighlightColor{1, 0, 0, 1};
    Curve flashAnimationCurve = Curve::Linear();

    bool IsValid() const { return !flashRenderers.empty() && flashRenderers.front(); }
    FIELDS(playAnimation, animationParam, useFlash, flashRenderers, flashDuration, flashHighlightColor, flashAnimationCurve)
};

}  // namespace Kestrune::Obj
