// What is seen, heard and felt of the battle. Effects come from a pool and are null if it has none: check before you use one.
#pragma once
#include <string_view>

#include "battle/Names.hpp"
#include "foundation/camera/CameraShakeLevel.hpp"
#include "foundation/device/ITapticEngine.hpp"

namespace Kestrune::BattleCore {

using Tillgrove::Native::ImpactFeedback;

class IEffectPlayer {
public:
    virtual ~IEffectPlayer() = default;
    virtual void CameraShake(float duration, CameraShakeLevel level) = 0;

    virtual void PlaySingleSoundByClipName(std::string_view clipName, bool isPriority) = 0;  // "explosion_big"
    virtual void PlaySingleSound(std::string_view clipPath, bool isPriority) = 0;            // "Sound/explosion_big"
    // Plays on a channel that the caller keeps: pass null at first, then what the last call returned. Null while sounds are off.
    virtual AudioSource* PlayMultipleSoundClipName(std::string_view clipName, AudioSource* audioSource) = 0;
    virtual AudioSource* PlayMultipleSound(std::string_view clipPath, AudioSource* audioSource) = 0;
    virtual void DespawnMultipleAudioSource(AudioSource* audioSource) = 0;
    virtual void TapticEngineImpact(ImpactFeedback impactFeedback) = 0;

    // Placed at the anchor, or at the origin without one.
    virtual BattleEffect* PlayEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) = 0;
    virtual BattleEffect* PlayEffect(std::string_view name, Transform* anchor, bool asAnchorChild) = 0;
    // Land effects move with the ground, unless they are the anchor's child.
    virtual BattleEffect* PlayLandEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) = 0;
    virtual BattleEffect* PlayLandEffect(std::string_view name, Transform* anchor, bool asAnchorChild) = 0;
};

}  // namespace Kestrune::BattleCore
