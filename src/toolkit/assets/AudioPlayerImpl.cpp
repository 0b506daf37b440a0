/*
 * Shares a list of audio channels between music and sounds. A sound takes an idle channel, starts,
 * and gets an id from Remember, which also starts a Watch routine that cleans up when the channel
 * falls silent. soundDict ties the ids to the channels, and a missing id tells Watch that its
 * channel has gone to another sound. Init must run before anything else, since the music channel
 * is taken from the list.
 */
#include "toolkit/assets/AudioPlayerImpl.hpp"

#include <algorithm>

#include "engine/scene/SceneObject.hpp"

namespace Tillgrove::Common {

COMPONENT(AudioPlayerImpl, Component)

void AudioPlayerImpl::Init() {
    // The search also finds sources on child objects; only this object's own become channels.
    for (AudioSource* source : object().AllBelow<AudioSource>())
        if (&source->object() == &object()) audioSources.push_back(source);
    while (audioSources.size() < m_PrstSourceCount) audioSources.push_back(&object().Add<AudioSource>());
    ApplySettings();
}

void AudioPlayerImpl::ApplySettings() const {
    AudioSource& music = MusicSource();
    music.loop = m_MusicLoop;
    music.SetVolume(m_MusicVolume);
    music.SetMute(m_Mute || m_MusicMute);
    for (size_t i = 1; i < audioSources.size(); ++i) {
        audioSources[i]->SetVolume(m_SoundVolume);
        audioSources[i]->SetMute(m_Mute || m_SoundMute);
    }
}

// --- Sounds ------------------------------------------------------------------------------------------

int32_t AudioPlayerImpl::PlaySoundOneShot(const Clip& clip) {
    AudioSource& source = IdleSource();
    source.PlayOneShot(clip);
    // The sound must have been started by now, because Watch takes a silent channel for a finished
    // sound.
    return Remember(source);
}

int32_t AudioPlayerImpl::PlaySound(const Clip& clip, bool loop) {
    AudioSource& source = IdleSource();
    source.loop = loop;
    source.clip = clip;
    source.Play();
    return Remember(source);
}

AudioSource& AudioPlayerImpl::IdleSource() {
    // The search begins after the music channel, so a sound can't take it even when no music
    // plays.
    const auto idle = std::find_if(audioSources.begin() + 1, audioSources.end(), [](const Ref<AudioSource>& source) { return !source->isPlaying(); });
    if (idle == audioSources.end()) {
        audioSources.push_back(&object().Add<AudioSource>());
        // Gives the new channel the current volume and mute.
        ApplySettings();
        return *audioSources.back();
    }
    // A sound may have ended before its Watch noticed. Its id is dropped here, or StopSound with
    // that old id would stop the new sound.
    const auto old = std::find_if(soundDict.begin(), soundDict.end(), [&idle](const auto& sound) { return sound.second == *idle; });
    if (old != soundDict.end()) soundDict.Erase(old->first);
    return **idle;
}

int32_t AudioPlayerImpl::Remember(AudioSource& source) {
    soundDict[++soundId] = &source;
    StartRoutine(Watch(soundId));
    return soundId;
}

Routine AudioPlayerImpl::Watch(int32_t id) {
    while (soundDict.Contains(id) && soundDict.At(id)->isPlaying()) co_await NextFrame();
    if (!soundDict.Contains(id)) co_return;
    // Copied before the entry is erased, because the channel is still needed below.
    const Ref<AudioSource> source = soundDict.At(id);
    soundDict.Erase(id);
    source->clip = nullptr;
    const auto place = std::find(audioSources.begin(), audioSources.end(), source);
    // With a count of 3, channels 0 to 2 stay and those from index 3 on are destroyed.
    if (place - audioSources.begin() < std::ptrdiff_t(m_PrstSourceCount)) co_return;
    audioSources.erase(place);
    Destroy(source.get());
}

void AudioPlayerImpl::StopSound(int32_t id) {
    // An unknown or finished id is ignored. The entry itself is left for Watch to remove.
    if (const Ref<AudioSource>* source = soundDict.Find(id)) (*source)->Stop();
}

// --- Music -------------------------------------------------------------------------------------------

void AudioPlayerImpl::PlayMusic(const Clip& clip) {
    MusicSource().clip = clip;
    MusicSource().Play();
}

void AudioPlayerImpl::StopMusic() {
    MusicSource().Stop();
    MusicSource().clip = nullptr;
}

// Pausing keeps the clip, unlike StopMusic, so the music can be resumed.
void AudioPlayerImpl::PauseMusic() { MusicSource().Pause(); }
void AudioPlayerImpl::UnPauseMusic() { MusicSource().Resume(); }
bool AudioPlayerImpl::MusicIsPlaying() const { return MusicSource().isPlaying(); }

}  // namespace Tillgrove::Common
