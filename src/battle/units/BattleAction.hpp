// What happens at a moment of a unit's life: when it enters, when a step begins, when a part breaks off.
// An action that only fills activeObjects or deactiveObjects doesn't count as one, and never runs.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "battle/IEffectPlayer.hpp"
#include "battle/units/AnimationParam.hpp"
#include "battle/units/BattleEffect.hpp"

namespace Kestrune::Obj {

struct BattleAction {
    bool useEffect = false;
    Ref<Transform> effectAnchor;  // none: the unit
    Ref<BattleEffect> effectPrefab;
    bool playAnimation = false;
    AnimationParam animationParam;
    bool useCameraShake = false;
    float cameraShakeDuration = 0.5f;
    CameraShakeLevel cameraShakeLevel = CameraShakeLevel::Medium;
    Ref<Transform> activeObject, deactiveObject;  // nothing is done with these two, but one of them is enough to make the action valid
    std::vector<Ref<Transform>> activeObjects;    // switched on
    std::vector<Ref<Transform>> deactiveObjects;  // switched off
    std::string soundClip;                        // "explosion_big"
    bool useTapticEngine = false;
    ImpactFeedback tapticImpact = ImpactFeedback::Light;
    int32_t soundId = 0;  // stored, but has no effect

    void SwitchObjects(bool isDone) const;  // false: undoes what the action has switched
    bool IsValid() const;
    bool IsAnimationValid() const { return playAnimation && animationParam.IsValid(); }
    FIELDS(useEffect, effectAnchor, effectPrefab, playAnimation, animationParam, useCameraShake, cameraShakeDuration, cameraShakeLevel, activeObject, deactiveObject,
           activeObjects, deactiveObjects, soundClip, useTapticEngine, tapticImpact, soundId)
    OPTIONAL(effectAnchor, effectPrefab, activeObject, deactiveObject)
};

// A loop that a unit plays while it stands or moves. Only its animation is used.
struct IdleBattleAction {
    AnimationParam animationParam;
    bool useEffect = false;
    Ref<Transform> effectAnchor;
    Ref<BattleEffect> effectPrefab;

    bool IsValid() const;
    bool IsAnimationValid() const { return animationParam.IsValid(); }
    FIELDS(animationParam, useEffect, effectAnchor, effectPrefab)
    OPTIONAL(effectAnchor, effectPrefab)
};

}  // namespace Kestrune::Obj
