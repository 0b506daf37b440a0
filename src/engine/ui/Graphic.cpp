/*
 * Supplies the default of no texture and runs the tint fade: FadeTint notes both ends and the
 * duration, StepFade then moves the tint on by the unscaled time at each call.
 */
#include "engine/ui/Graphic.hpp"

#include "engine/core/Time.hpp"

namespace Engine {

COMPONENT(Graphic, Component)
COMPONENT(MeshEffect, Component)

const std::shared_ptr<const Texture>& Graphic::texture() const {
    static const std::shared_ptr<const Texture> none;
    return none;
}

void Graphic::FadeTint(Color tint, float seconds) {
    // Starts from the tint of the moment, so a fade that interrupts another doesn't jump.
    tintFrom_ = tint_;
    tintTo_ = tint;
    fadeTime_ = 0;
    fadeSeconds_ = seconds;
    if (seconds <= 0) tint_ = tint;
}

void Graphic::StepFade() {
    if (fadeSeconds_ <= 0) return;
    fadeTime_ += Time::unscaledDeltaTime();
    const float t = Clamp01(fadeTime_ / fadeSeconds_);
    const auto mix = [t](float from, float to) { return LerpUnclamped(from, to, t); };
    tint_ = {mix(tintFrom_.r, tintTo_.r), mix(tintFrom_.g, tintTo_.g), mix(tintFrom_.b, tintTo_.b), mix(tintFrom_.a, tintTo_.a)};
    if (t >= 1) fadeSeconds_ = 0;
}

}  // namespace Engine
