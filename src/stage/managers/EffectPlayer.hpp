// Shows the battle's effects, plays its sounds, shakes its camera.
#pragma once
#include "battle/IEffectPlayer.hpp"
#include "foundation/camera/CameraShake.hpp"

namespace Kestrune {

// Battle code can use this through IEffectPlayer without knowing the managers behind it. All state
// is the camera shake, so calls need no order among themselves, except that Init must come before
// a shake can show.
class EffectPlayer : public Tracked, public IEffectPlayer {
public:
    static EffectPlayer& Inst();
    void Init(::CameraShake* cameraShake);  // null: nothing shakes

    void CameraShake(float duration, CameraShakeLevel level) override;
    void PlaySingleSoundByClipName(std::string_view clipName, bool isPriority) override;
    void PlaySingleSound(std::string_view clipPath, bool isPriority) override;
    // Takes the bare clip name and puts the sound folder before it, while PlayMultipleSound wants
    // the whole path.
    AudioSource* PlayMultipleSoundClipName(std::string_view clipName, AudioSource* audioSource) override;
    AudioSource* PlayMultipleSound(std::string_view clipPath, AudioSource* audioSource) override;
    void DespawnMultipleAudioSource(AudioSource* audioSource) override;
    void TapticEngineImpact(ImpactFeedback impactFeedback) override;

    // Null if the pool has no such effect. With asAnchorChild the effect moves along with the
    // anchor, otherwise it only starts there.
    BattleEffect* PlayEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) override;
    BattleEffect* PlayEffect(std::string_view name, Transform* anchor, bool asAnchorChild) override;
    BattleEffect* PlayLandEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) override;
    BattleEffect* PlayLandEffect(std::string_view name, Transform* anchor, bool asAnchorChild) override;

private:
    // The common end of the four methods above, which differ only in how they find the effect and
    // in onLand.
    static BattleEffect* Place(BattleEffect* effect, Transform* anchor, bool asAnchorChild, bool onLand);

    Ref<::CameraShake> cameraShake;
};

}  // namespace Kestrune
