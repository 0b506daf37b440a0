#include "foundation/audio/AudioManager.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(AudioManager, Component)

Routine AudioManager::InitAsync(const OrderedMap<int32_t, SoundTemplate>* soundDic, IProgressCollection* progressColl, int32_t progressSegment) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::InitAsync");
}
void AudioManager::SetMusicIsOn(bool isOn) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::SetMusicIsOn");
}
void AudioManager::PlayMusic(std::string_view res, bool loop) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::PlayMusic");
}
void AudioManager::StopMusic() { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::StopMusic");
}
void AudioManager::PauseMusic() { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::PauseMusic");
}
void AudioManager::ResumeMusic() { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::ResumeMusic");
}
std::shared_ptr<SoundClip> AudioManager::GetAudioClip(std::string_view res) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::GetAudioClip");
}
void AudioManager::PlaySingleSound(const std::shared_ptr<SoundClip>& audioClip) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::PlaySingleSound");
}
void AudioManager::PlaySingleSound(std::string_view res, bool isPriority) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::PlaySingleSound");
}
AudioSource* AudioManager::PlayMultipleSound(std::string_view res, AudioSource* audioSource) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::PlayMultipleSound");
}
void AudioManager::DespawnMultipleAudioSource(AudioSource* audioSource) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::DespawnMultipleAudioSource");
}
void AudioManager::ChangeMusicVolume(float volume) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::ChangeMusicVolume");
}
void AudioManager::ChangeSoundVolume(float volume) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::ChangeSoundVolume");
}
void AudioManager::Awake() { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::Awake");
}
void AudioManager::Update() { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::Update");
}
AudioSource* AudioManager::TakeSingle() { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::TakeSingle");
}
void AudioManager::Play(AudioSource& source, const std::shared_ptr<SoundClip>& clip) { /* NOT BUILT YET */
    throw std::logic_error("AudioManager::Play");
}

}  // namespace Kestrune
