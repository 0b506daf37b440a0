#include "foundation/audio/PlaySoundOnEnable.hpp"

#include "foundation/audio/AudioManager.hpp"

COMPONENT(PlaySoundOnEnable, Engine::Component)

void PlaySoundOnEnable::Start() {
    if (!Kestrune::AudioManager::Instance()) return;
    isFirstStart = false;
    OnEnable();
}

void PlaySoundOnEnable::OnEnable() {
    if (!isFirstStart) Kestrune::AudioManager::Sound(soundClip);
}
