#include "foundation/framework/AudioPlayerImpl.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

COMPONENT(AudioPlayerImpl, Component)

void AudioPlayerImpl::Init() { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::Init");
}
int32_t AudioPlayerImpl::PlaySoundOneShot(const Clip& clip) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::PlaySoundOneShot");
}
int32_t AudioPlayerImpl::PlaySound(const Clip& clip, bool loop) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::PlaySound");
}
void AudioPlayerImpl::StopSound(int32_t id) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::StopSound");
}
void AudioPlayerImpl::PlayMusic(const Clip& clip) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::PlayMusic");
}
void AudioPlayerImpl::PauseMusic() { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::PauseMusic");
}
void AudioPlayerImpl::UnPauseMusic() { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::UnPauseMusic");
}
void AudioPlayerImpl::StopMusic() { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::StopMusic");
}
bool AudioPlayerImpl::MusicIsPlaying() const { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::MusicIsPlaying");
}
void AudioPlayerImpl::SetMute(bool mute) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::SetMute");
}
void AudioPlayerImpl::SetSoundMute(bool mute) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::SetSoundMute");
}
void AudioPlayerImpl::SetMusicMute(bool mute) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::SetMusicMute");
}
void AudioPlayerImpl::SetMusicLoop(bool loop) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::SetMusicLoop");
}
void AudioPlayerImpl::SetSoundVolume(float volume) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::SetSoundVolume");
}
void AudioPlayerImpl::SetMusicVolume(float volume) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::SetMusicVolume");
}
AudioSource& AudioPlayerImpl::IdleSource() { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::IdleSource");
}
int32_t AudioPlayerImpl::Remember(AudioSource& source) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::Remember");
}
Routine AudioPlayerImpl::Watch(int32_t id) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::Watch");
}
void AudioPlayerImpl::ApplySettings(AudioSource& source) const { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayerImpl::ApplySettings");
}

}  // namespace Tillgrove::Common
