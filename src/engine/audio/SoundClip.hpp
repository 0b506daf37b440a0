// A sound or a piece of music: assets/sound/<name>.ogg. Short ones are decoded once, long ones while they play.
// Sounds that are heard all the time have several takes, <name>_2.ogg and so on, which are played in turn.
#pragma once
#include <future>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct Mix_Chunk;
typedef struct _Mix_Music Mix_Music;

namespace Engine {

class SoundClip {
public:
    static constexpr int samplesASecond = 44100, bytesASample = 4;  // as the mixer plays them: two channels of two bytes

    static std::shared_ptr<SoundClip> Load(std::string_view name);  // "tap" or "Sound/tap"; null if there is none

    const std::string& name() const { return name_; }
    float length() const { return length_; }  // seconds
    bool isMusic() const;                     // only one piece of music plays at a time
    void Prepare();                           // decodes the sound now instead of when it is first played
    bool ReadAhead();                         // decodes the sound on another thread; true once it can start without a wait

    static const std::shared_ptr<SoundClip>& NextTake(const std::shared_ptr<SoundClip>& clip);

    explicit SoundClip(std::string name, float length) : name_(std::move(name)), length_(length) {}

private:
    friend class AudioSource;

    std::string name_;
    float length_;
    std::vector<std::shared_ptr<SoundClip>> otherTakes_;
    size_t played_ = 0;
    std::shared_ptr<Mix_Chunk> chunk_;
    std::future<std::shared_ptr<Mix_Chunk>> decoding_;
    std::shared_ptr<Mix_Music> music_;
    bool isBroken_ = false;  // it can't be decoded; that has been logged
};

}  // namespace Engine
