// Plays sounds. An object may have several, each with one clip at a time and any number of one-shots on top.
// isPlaying turns false by itself when the clip has ended.
#pragma once
#include <vector>

#include "engine/audio/SoundClip.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class AudioSource : public Component {
public:
    void OnDisable() override { Stop(); }

    void Play();  // from the start
    void PlayOneShot(const std::shared_ptr<SoundClip>& clip);
    void Stop();  // one-shots too
    void Pause();
    void Resume();
    bool isPlaying() const;
    bool isPaused() const { return paused_; }

    float volume() const { return volume_; }
    void SetVolume(float volume);
    bool mute() const { return mute_; }
    void SetMute(bool mute);

    std::shared_ptr<SoundClip> clip;
    bool loop = false;

private:
    // A sound in one of the mixer's channels. Once the channel has another number, another sound plays there.
    struct Voice {
        int channel = -1;
        uint32_t number = 0;
        std::shared_ptr<SoundClip> clip;
        double endTime = 0;  // used when there is no sound device
    };

    Voice StartVoice(const std::shared_ptr<SoundClip>& clip, bool loop) const;
    static bool IsAlive(const Voice& voice);
    static void StopVoice(Voice& voice);
    void ApplyVolume(const Voice& voice) const;

    Voice voice_;
    std::vector<Voice> oneShots_;
    float volume_ = 1;
    bool mute_ = false;
    bool paused_ = false;
    double pausedLeft_ = 0;

    FIELDS(clip, loop, volume_, mute_)
    OPTIONAL(clip)
};

// The sound device. Without one (in tests, or on a machine that has none) sounds last as long as they would be heard.
class Audio {
public:
    static bool Open();
    static void Close();
    static bool isOpen();
    static void PauseAll(bool paused);  // while the application is paused; sounds that begin meanwhile are dropped, except loops and music
};

}  // namespace Engine
