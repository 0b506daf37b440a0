#include "engine/audio/AudioSource.hpp"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <array>

#include "engine/audio/Limiter.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

namespace Engine {

COMPONENT(AudioSource, Component)

namespace {

constexpr int channelCount = 48;
constexpr int musicChannel = channelCount;  // stands for the mixer's one piece of music

struct Channel {
    uint32_t number = 0;    // of the sound that plays there
    bool isPaused = false;  // by its source
};

Limiter limiter;
bool opened = false;
bool isAway = false;
std::array<Channel, channelCount + 1> channels;

// A sound that is cut off in the middle clicks unless the limiter softens it. The mixer's own fades go down in steps, which click
// too, and they delay the next piece of music.
void Halt(int channel) {
    limiter.Soften();
    if (channel == musicChannel) Mix_HaltMusic();
    else Mix_HaltChannel(channel);
}

void SetPaused(int channel, bool paused) {
    limiter.Soften();
    if (channel == musicChannel) paused ? Mix_PauseMusic() : Mix_ResumeMusic();
    else paused ? Mix_Pause(channel) : Mix_Resume(channel);
}

void SetVolumeOf(int channel, float volume) {
    const int level = int(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME / Limiter::headroom + 0.5f);
    channel == musicChannel ? Mix_VolumeMusic(level) : Mix_Volume(channel, level);
}

}  // namespace

// --- The device ----------------------------------------------------------------------------------

bool Audio::Open() {
    if (opened) return true;
    // 512 samples are 12 ms: a shot is heard with the frame that shows it.
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || Mix_OpenAudioDevice(SoundClip::samplesASecond, AUDIO_S16SYS, 2, 512, nullptr, 0) != 0) {
        Log::Warning(std::string("no sound: ") + SDL_GetError());
        return false;
    }
    Mix_Init(MIX_INIT_OGG);  // otherwise the first threads that decode a sound would all do this at the same time
    Mix_AllocateChannels(channelCount);
    Mix_SetPostMix([](void*, Uint8* mix, int bytes) { limiter.Process({reinterpret_cast<int16_t*>(mix), size_t(bytes) / sizeof(int16_t)}); }, nullptr);
    isAway = false;
    return opened = true;
}

void Audio::Close() {
    if (!std::exchange(opened, false)) return;
    Mix_HaltChannel(-1);
    Mix_HaltMusic();
    Mix_CloseAudio();
}

bool Audio::isOpen() { return opened; }

void Audio::PauseAll(bool paused) {
    if (!opened || std::exchange(isAway, paused) == paused) return;
    for (int channel = 0; channel <= musicChannel; ++channel)
        if (!channels[size_t(channel)].isPaused) SetPaused(channel, paused);
}

// --- Sources -----------------------------------------------------------------------------------------

bool AudioSource::IsAlive(const Voice& voice) {
    if (voice.channel < 0) return false;
    if (!opened) return voice.endTime > Time::unscaledTime();
    if (channels[size_t(voice.channel)].number != voice.number) return false;
    return voice.channel == musicChannel ? Mix_PlayingMusic() : Mix_Playing(voice.channel);
}

void AudioSource::StopVoice(Voice& voice) {
    if (opened && IsAlive(voice)) Halt(voice.channel);
    voice = {};
}

AudioSource::Voice AudioSource::StartVoice(const std::shared_ptr<SoundClip>& wanted, bool loop) const {
    const std::shared_ptr<SoundClip>& clip = SoundClip::NextTake(wanted);
    Voice voice{.clip = clip, .endTime = loop ? 1e30 : Time::unscaledTime() + clip->length()};
    if (!opened) {
        voice.channel = 0;
        return voice;
    }
    clip->Prepare();
    if (isAway && !loop && !clip->music_) return voice;  // it would be heard too late
    if (clip->music_) voice.channel = musicChannel;
    else if (clip->chunk_) voice.channel = Mix_GroupAvailable(-1);
    if (voice.channel < 0) return voice;
    SetVolumeOf(voice.channel, mute_ ? 0 : volume_);
    constexpr int soft = 400;  // ms: music that sets in at full volume startles
    const int loops = loop ? -1 : 0;
    if (clip->music_) {
        limiter.Soften();  // this may cut off another source's music
        Mix_FadeInMusic(clip->music_.get(), loops, loop ? soft : 0);
    } else Mix_PlayChannel(voice.channel, clip->chunk_.get(), loops);
    if (isAway) SetPaused(voice.channel, true);
    Channel& channel = channels[size_t(voice.channel)];
    channel.isPaused = false;
    voice.number = ++channel.number;
    return voice;
}

void AudioSource::ApplyVolume(const Voice& voice) const {
    if (opened && IsAlive(voice)) SetVolumeOf(voice.channel, mute_ ? 0 : volume_);
}

void AudioSource::Play() {
    StopVoice(voice_);
    paused_ = false;
    if (!clip || !isActiveAndEnabled()) return;
    voice_ = StartVoice(clip, loop);
}

void AudioSource::PlayOneShot(const std::shared_ptr<SoundClip>& once) {
    if (!once || !isActiveAndEnabled()) return;
    std::erase_if(oneShots_, [](const Voice& voice) { return !IsAlive(voice); });
    oneShots_.push_back(StartVoice(once, false));
}

void AudioSource::Stop() {
    StopVoice(voice_);
    for (Voice& voice : oneShots_) StopVoice(voice);
    oneShots_.clear();
    paused_ = false;
}

void AudioSource::Pause() {
    if (paused_ || !IsAlive(voice_)) return;
    paused_ = true;
    pausedLeft_ = voice_.endTime - Time::unscaledTime();
    if (!opened) return;
    channels[size_t(voice_.channel)].isPaused = true;
    SetPaused(voice_.channel, true);
}

void AudioSource::Resume() {
    if (!std::exchange(paused_, false)) return;
    voice_.endTime = Time::unscaledTime() + pausedLeft_;
    if (!opened || !IsAlive(voice_)) return;
    channels[size_t(voice_.channel)].isPaused = false;
    if (!isAway) SetPaused(voice_.channel, false);
}

bool AudioSource::isPlaying() const {
    if (paused_) return false;
    return IsAlive(voice_) || std::any_of(oneShots_.begin(), oneShots_.end(), IsAlive);
}

void AudioSource::SetVolume(float volume) {
    volume_ = volume;
    ApplyVolume(voice_);
    for (const Voice& voice : oneShots_) ApplyVolume(voice);
}

void AudioSource::SetMute(bool mute) {
    mute_ = mute;
    SetVolume(volume_);
}

}  // namespace Engine
