/*
 * Gives the battle one place to ask for sounds, shakes, impacts and effects. Sounds go to the
 * audio manager, by bare clip name or by whole path. Effects come from the pool by prefab or name,
 * and all go through Place, which lists them with the managers, positions them and picks their
 * parent.
 */
#include "stage/managers/EffectPlayer.hpp"

#include "battle/units/EffectPool.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/device/TapticEngine.hpp"
#include "stage/managers/ObjManagerProxy.hpp"

namespace Kestrune {

namespace {

// The result is good until the next call: shots ask for their paths all the time, so all share one string.
std::string_view SoundPath(std::string_view clipName) {
    // The string keeps its storage between calls, so once it is long enough a new path needs no
    // allocation. A clip \"shot\" gives \"Sound/shot\". Whoever needs the path for longer must
    // copy it, and calls from several threads would overwrite each other's.
    static std::string path;
    return path.assign("Sound/").append(clipName);
}

}  // namespace

EffectPlayer& EffectPlayer::Inst() {
    // Created at the first call and never deleted, so it can still be used while other static
    // objects are being destroyed at exit.
    static EffectPlayer& instance = *new EffectPlayer;
    return instance;
}

// The type needs its leading colons, as the method CameraShake hides it within the class.
void EffectPlayer::Init(::CameraShake* cameraShake) { this->cameraShake = cameraShake; }

void EffectPlayer::CameraShake(float duration, CameraShakeLevel level) {
    if (cameraShake) cameraShake->Play(duration, level);
}

// --- Sounds: none before the scene that has the audio manager ------------------------------------------

void EffectPlayer::PlaySingleSoundByClipName(std::string_view clipName, bool isPriority) { PlaySingleSound(SoundPath(clipName), isPriority); }

void EffectPlayer::PlaySingleSound(std::string_view clipPath, bool isPriority) {
    // Without an audio manager the sound is dropped, not kept for later.
    if (AudioManager* audio = AudioManager::Instance()) audio->PlaySingleSound(clipPath, isPriority);
}

AudioSource* EffectPlayer::PlayMultipleSoundClipName(std::string_view clipName, AudioSource* audioSource) { return PlayMultipleSound(SoundPath(clipName), audioSource); }

AudioSource* EffectPlayer::PlayMultipleSound(std::string_view clipPath, AudioSource* audioSource) {
    AudioManager* audio = AudioManager::Instance();
    // Callers must be ready for null, which is what they get as long as there is no audio manager.
    return audio ? audio->PlayMultipleSound(clipPath, audioSource) : nullptr;
}

void EffectPlayer::DespawnMultipleAudioSource(AudioSource* audioSource) {
    if (AudioManager* audio = AudioManager::Instance()) audio->DespawnMultipleAudioSource(audioSource);
}

void EffectPlayer::TapticEngineImpact(ImpactFeedback impactFeedback) { Tillgrove::Native::TapticEngine::Impact(impactFeedback); }

// --- Effects --------------------------------------------------------------------------------------------

BattleEffect* EffectPlayer::Place(BattleEffect* effect, Transform* anchor, bool asAnchorChild, bool onLand) {
    // The pool had nothing for this prefab or name. Null goes on to the caller, and nothing is
    // listed.
    if (!effect) return nullptr;
    ObjManagerProxy& managers = ObjManagerProxy::Inst();
    managers.AddEffect(effect);
    // Without an anchor the effect is placed at the world's origin.
    effect->transform().SetPosition(anchor ? anchor->position() : Vector3(0));
    // The anchor wins over the ground: a land effect that is asked to be the anchor's child
    // follows the anchor. It goes under the land root if asAnchorChild is false or the anchor is
    // null. An effect that is neither keeps the parent it has.
    if (asAnchorChild && anchor) effect->transform().SetParent(anchor);
    else if (onLand) effect->transform().SetParent(managers.GetEffectLandRoot());
    return effect;
}

BattleEffect* EffectPlayer::PlayEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) {
    return Place(EffectPool::instance()->Get(prefab), anchor, asAnchorChild, false);
}

BattleEffect* EffectPlayer::PlayEffect(std::string_view name, Transform* anchor, bool asAnchorChild) {
    return Place(EffectPool::instance()->GetByName(name), anchor, asAnchorChild, false);
}

BattleEffect* EffectPlayer::PlayLandEffect(const BattleEffect* prefab, Transform* anchor, bool asAnchorChild) {
    return Place(EffectPool::instance()->Get(prefab), anchor, asAnchorChild, true);
}

BattleEffect* EffectPlayer::PlayLandEffect(std::string_view name, Transform* anchor, bool asAnchorChild) {
    return Place(EffectPool::instance()->GetByName(name), anchor, asAnchorChild, true);
}

}  // namespace Kestrune
