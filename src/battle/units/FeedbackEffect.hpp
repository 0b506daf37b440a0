// What a clip makes the player feel: a shake, a sound, an impact. The stage reads it from the text that the clip sends.
#pragma once
#include <string>

#include "battle/IEffectPlayer.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune::Obj {

struct FeedbackEffect {
    bool useCameraShake = false;
    float cameraShakeDuration = 0.5f;
    CameraShakeLevel cameraShakeLevel = CameraShakeLevel::Medium;
    std::string soundClip;
    bool useTapticEngine = false;
    ImpactFeedback tapticImpact = ImpactFeedback::Light;
    FIELDS(useCameraShake, cameraShakeDuration, cameraShakeLevel, soundClip, useTapticEngine, tapticImpact)
};

}  // namespace Kestrune::Obj
