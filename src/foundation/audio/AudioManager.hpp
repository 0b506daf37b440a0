// The game's sounds. There is one channel for music, and two kinds of channels for sounds: single ones, which are free again when
// their sound has ended, and multiple ones, which a caller keeps and hands back. All follow the player's switches.
// Five single sounds play at a time: an ordinary sixth is dropped, one with priority takes the place of the oldest.
// Nothing plays for a name without a clip, or before there are channels.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "config/IProgressCollection.hpp"
#include "config/Names.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/audio/AudioSource.hpp"

namespace Kestrune {

class AudioManager : public Component {
public:
    static constexpr const char* musicVolumePrefs = "MusicVolume";
    static constexpr const char* soundVolumePrefs = "SoundVolume";

    static AudioManager* Instance() { return instance.get(); }  // null until its scene is loaded

    // These may be called at any time: without a manager, as when a screen is shown alone, nothing plays.
    static void Sound(const std::shared_ptr<SoundClip>& clip);  // on a single channel, with priority
    static void Sound(const SoundTemplate* row);                // as the sound table says; null: nothing

    // Makes the channels and loads the short sounds of the table, one a frame. Both arguments may be null.
    Routine InitAsync(const OrderedMap<int32_t, SoundTemplate>* soundDic, IProgressCollection* progressColl, int32_t progressSegment);

    // --- Music
    bool MusicIsOn() const { return musicIsOn; }
    void SetMusicIsOn(bool isOn);                     // on: the last piece begins anew
    void PlayMusic(std::string_view res, bool loop);  // while music is off the piece is only remembered; an empty name: the last piece
    void StopMusic();
    void PauseMusic();
    void ResumeMusic();

    // --- Sounds. res: "Sound/tap"
    bool SoundIsOn() const { return soundIsOn; }
    void SetSoundIsOn(bool isOn) { soundIsOn = isOn; }  // sounds that are playing go on
    std::shared_ptr<SoundClip> GetAudioClip(std::string_view res);
    void PlaySingleSound(const std::shared_ptr<SoundClip>& audioClip);  // always with priority
    void PlaySingleSound(std::string_view res, bool isPriority);
    // Plays on the given channel, or on a free one if it is null. Returns the channel to keep for the next call; may be null.
    AudioSource* PlayMultipleSound(std::string_view res, AudioSource* audioSource);
    void DespawnMultipleAudioSource(AudioSource* audioSource);

    void ChangeMusicVolume(float volume);
    void ChangeSoundVolume(float volume);  // of the channels that there are; later ones begin at full volume

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Update() override;  // takes back the single channels whose sound has ended

private:
    using Channels = std::vector<AudioSource*>;  // components of this object, like the music's channel; none is ever removed

    void PlaySingle(const std::shared_ptr<SoundClip>& audioClip, bool isPriority);
    AudioSource* TakeSingle();  // null before there are any
    AudioSource* TakeMultiple();
    Routine PlayOnceRead(std::shared_ptr<SoundClip> clip, bool isPriority);
    Routine PlayOnceRead(std::shared_ptr<SoundClip> clip, AudioSource* audioSource);  // unless the channel has got another sound
    static void Play(AudioSource& source, const std::shared_ptr<SoundClip>& clip);

    static inline Ref<AudioManager> instance;

    AudioSource* musicAudioSource = nullptr;
    Channels unusedMultipleAudioSourceList, usedMultipleAudioSourceList;
    Channels unusedSingleAudioSourceList, usedSingleAudioSourceList;  // used: the oldest first
    OrderedMap<std::string, std::shared_ptr<SoundClip>> audioClipDict;
    bool musicIsOn = true;
    bool soundIsOn = true;
    float musicVolume = 1;
    std::string curBGMRes;
};

}  // namespace Kestrune
