// What is seen and heard when a pattern fires. It stands in the pattern's file.
#pragma once
#include <cstdint>
#include <string>

#include "battle/units/AnimationParam.hpp"
#include "foundation/helpers/PrefabName.hpp"

namespace Kestrune::Obj {

struct FireEffect {
    bool useEffect = false;
    std::string effectAnchor;  // a child of the emitting system, "/" for itself; empty: where the bullets leave
    PrefabName<BattleEffect> effectPrefab;
    int32_t effectMaxCount = 0;  // when this many show, a volley only begins the oldest anew, without sound and animation; 0: any number
    bool isPersistent = false;   // the effect stays while the pattern fires
    float duration = 0;          // of a persistent effect; 0: until the pattern stops
    std::string soundClip;
    bool playAnimation = false;  // on the unit
    AnimationParam animationParam;

    bool IsValid() const;
    bool IsAnimationValid() const { return animationParam.IsValid(); }
    FIELDS(useEffect, effectAnchor, effectPrefab, effectMaxCount, isPersistent, duration, soundClip, playAnimation, animationParam)
};

}  // namespace Kestrune::Obj
