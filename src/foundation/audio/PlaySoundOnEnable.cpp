#include "foundation/audio/PlaySoundOnEnable.hpp"

#include "foundation/audio/AudioManager.hpp"

COMPONENT(PlaySoundOnEnable, Engine::Component)

void PlaySoundOnEnable::Start() {
    if (!Kestrune::AudioManager::Instance()) return;
    isFirstStart = false;
    OnEnable();
}

void PlaySoundOnEnable::OnEnable() {
    Kestrune::AudioManager* sounds = Kestrune::AudioManager::Instance();
    if (sounds && !isFirstStart) sounds->PlaySingleSound(soundClip);
}
