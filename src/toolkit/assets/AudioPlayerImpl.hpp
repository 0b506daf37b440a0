// The channels behind AudioPlayer: the first is for music, the others for sounds. Two sound channels always stay; more are
// made when all play, and go when their sound has ended.
#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "config/Names.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Tillgrove::Common {

class AudioPlayerImpl : public Component {
public:
    using Clip = std::shared_ptr<SoundClip>;

    void Init();

    int32_t PlaySoundOneShot(const Clip& clip);
    int32_t PlaySound(const Clip& clip, bool loop);  // a looping sound plays until it is stopped
    void StopSound(int32_t id);

    void PlayMusic(const Clip& clip);
    void PauseMusic();
    void UnPauseMusic();
    void StopMusic();
    bool MusicIsPlaying() const;
    AudioSource& MusicSource() const { return *audioSources.at(0); }

    bool Mute() const { return m_Mute; }
    void SetMute(bool mute) { Set(m_Mute, mute); }
    bool SoundMute() const { return m_SoundMute; }
    void SetSoundMute(bool mute) { Set(m_SoundMute, mute); }
    bool MusicMute() const { return m_MusicMute; }
    void SetMusicMute(bool mute) { Set(m_MusicMute, mute); }
    bool MusicLoop() const { return m_MusicLoop; }
    void SetMusicLoop(bool loop) { Set(m_MusicLoop, loop); }
    float SoundVolume() const { return m_SoundVolume; }
    void SetSoundVolume(float volume) { Set(m_SoundVolume, volume); }
    float MusicVolume() const { return m_MusicVolume; }
    void SetMusicVolume(float volume) { Set(m_MusicVolume, volume); }

private:
    template <class T>
    void Set(T& setting, T value) {
        setting = value;
        ApplySettings();
    }
    AudioSource& IdleSource();  // a free channel, made if there is none
    int32_t Remember(AudioSource& source);
    Routine Watch(int32_t id);  // waits until the sound has ended, and frees its channel
    void ApplySettings() const;

    float m_MusicVolume = 0.3f;
    float m_SoundVolume = 1;
    bool m_Mute = false;
    bool m_MusicMute = false;
    bool m_SoundMute = false;
    bool m_MusicLoop = true;
    size_t m_PrstSourceCount = 3;
    std::vector<Ref<AudioSource>> audioSources;
    OrderedMap<int32_t, Ref<AudioSource>> soundDict;  // the sounds that are alive
    int32_t soundId = 0;

    FIELDS(m_MusicVolume, m_SoundVolume, m_Mute, m_MusicMute, m_SoundMute, m_MusicLoop)
};

}  // namespace Tillgrove::Common
