#include "stage/managers/EffectPlayer.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

EffectPlayer& EffectPlayer::Inst() { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::Inst");
}
void EffectPlayer::Init(::CameraShake* cameraShake) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::Init");
}
void EffectPlayer::CameraShake(float duration, CameraShakeLevel level) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::CameraShake");
}
void EffectPlayer::PlaySingleSoundByClipName(std::string_view clipName, bool isPriority) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlaySingleSoundByClipName");
}
void EffectPlayer::PlaySingleSound(std::string_view clipPath, bool isPriority) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlaySingleSound");
}
AudioSource* EffectPlayer::PlayMultipleSoundClipName(std::string_view clipName, AudioSource* audioSource) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlayMultipleSoundClipName");
}
AudioSource* EffectPlayer::PlayMultipleSound(std::string_view clipPath, AudioSource* audioSource) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlayMultipleSound");
}
void EffectPlayer::DespawnMultipleAudioSource(AudioSource* audioSource) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::DespawnMultipleAudioSource");
}
void EffectPlayer::TapticEngineImpact(ImpactFeedback impactFeedback) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::TapticEngineImpact");
}
BattleEffect* EffectPlayer::PlayEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlayEffect");
}
BattleEffect* EffectPlayer::PlayEffect(std::string_view name, Transform* anchor, bool asAnchorChild) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlayEffect");
}
BattleEffect* EffectPlayer::PlayLandEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlayLandEffect");
}
BattleEffect* EffectPlayer::PlayLandEffect(std::string_view name, Transform* anchor, bool asAnchorChild) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::PlayLandEffect");
}
BattleEffect* EffectPlayer::Place(BattleEffect* effect, Transform* anchor, bool asAnchorChild, bool onLand) { /* NOT BUILT YET */
    throw std::logic_error("EffectPlayer::Place");
}

}  // namespace Kestrune
