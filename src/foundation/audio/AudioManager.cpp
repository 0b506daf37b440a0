#include "foundation/audio/AudioManager.hpp"

#include <utility>

#include "config/GameConst.hpp"
#include "engine/scene/SceneObject.hpp"
#include "engine/storage/Preferences.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune {

COMPONENT(AudioManager, Component)

namespace {

// Seconds. Longer sounds are rare and take much memory. Like sounds that the table doesn't name, they are decoded in the
// background when they are first played, and begin a frame or two later.
constexpr float longestKept = 1;

}  // namespace

void AudioManager::Awake() {
    if (instance) return Destroy(&object());
    instance = this;
    object().KeepAcrossScenes();
    musicAudioSource = &object().Add<AudioSource>();
    Button::playSound = {this, &AudioManager::PlaySingleSound};
}

void AudioManager::Sound(const std::shared_ptr<SoundClip>& clip) {
    if (instance) instance->PlaySingleSound(clip);
}

void AudioManager::Sound(const SoundTemplate* row) {
    if (!instance || !row) return;
    if (row->type == SoundTemplate::Music) instance->PlayMusic(row->res, true);
    if (row->type == SoundTemplate::PrioritySound) instance->PlaySingleSound(row->res, true);
    if (row->type == SoundTemplate::Sound) instance->PlaySingleSound(row->res, false);
}

Routine AudioManager::InitAsync(const OrderedMap<int32_t, SoundTemplate>* soundDic, IProgressCollection* progressColl, int32_t progressSegment) {
    const std::pair<Channels*, int32_t> wanted[] = {{&unusedMultipleAudioSourceList, GameConst::MULTIPLE_AUDIO_SOURCE_MAX},
                                                    {&unusedSingleAudioSourceList, GameConst::SINGLE_AUDIO_SOURCE_MAX}};
    for (const auto& [channels, count] : wanted)
        while (int32_t(channels->size()) < count) {
            channels->push_back(&object().Add<AudioSource>());
            co_await NextFrame();
        }
    if (!soundDic) co_return;
    size_t done = 0;
    for (const auto& [id, sound] : *soundDic) {
        if (const std::shared_ptr<SoundClip> clip = GetAudioClip(sound.res); clip && clip->length() <= longestKept) clip->Prepare();
        if (progressColl) progressColl->SetProgress(progressSegment, float(++done) / float(soundDic->size()));
        co_await NextFrame();
    }
}

std::shared_ptr<SoundClip> AudioManager::GetAudioClip(std::string_view res) {
    if (const std::shared_ptr<SoundClip>* known = audioClipDict.Find(res)) return *known;
    std::shared_ptr<SoundClip> clip = ResourceManager::LoadAudioClip(res);
    if (clip) audioClipDict[res] = clip;
    return clip;
}

void AudioManager::Play(AudioSource& source, const std::shared_ptr<SoundClip>& clip) {
    source.clip = clip;
    source.Play();
}

// --- Music -------------------------------------------------------------------------------------------

void AudioManager::PlayMusic(std::string_view res, bool loop) {
    if (!res.empty()) curBGMRes = res;
    const std::shared_ptr<SoundClip> clip = musicIsOn && !curBGMRes.empty() ? GetAudioClip(curBGMRes) : nullptr;
    if (!clip) return;
    musicAudioSource->loop = loop;
    musicAudioSource->SetVolume(musicVolume);
    Play(*musicAudioSource, clip);
}

void AudioManager::SetMusicIsOn(bool isOn) {
    const bool wasOn = std::exchange(musicIsOn, isOn);
    if (!isOn) StopMusic();
    else if (!wasOn || !musicAudioSource->isPlaying()) PlayMusic("", true);
}

void AudioManager::StopMusic() { musicAudioSource->Stop(); }
void AudioManager::PauseMusic() { musicAudioSource->Pause(); }

void AudioManager::ResumeMusic() {
    if (!musicIsOn || curBGMRes.empty()) return;
    if (musicAudioSource->isPaused()) musicAudioSource->Resume();
    else musicAudioSource->Play();
}

// --- Sounds that end by themselves -------------------------------------------------------------------

void AudioManager::PlaySingleSound(std::string_view res, bool isPriority) {
    if (soundIsOn) PlaySingle(GetAudioClip(res), isPriority);
}

void AudioManager::PlaySingleSound(const std::shared_ptr<SoundClip>& audioClip) { PlaySingle(audioClip, true); }

void AudioManager::PlaySingle(const std::shared_ptr<SoundClip>& audioClip, bool isPriority) {
    const bool hasChannel = isPriority || !unusedSingleAudioSourceList.empty();
    const bool isOn = soundIsOn && audioClip && (musicIsOn || !audioClip->isMusic());  // the sound of a victory is a piece of music
    if (!isOn || !hasChannel) return;
    if (!audioClip->ReadAhead()) StartRoutine(PlayOnceRead(audioClip, isPriority));
    else if (AudioSource* source = TakeSingle()) Play(*source, audioClip);
}

Routine AudioManager::PlayOnceRead(std::shared_ptr<SoundClip> clip, bool isPriority) {
    while (!clip->ReadAhead()) co_await NextFrame();
    PlaySingle(clip, isPriority);
}

AudioSource* AudioManager::TakeSingle() {
    Channels& from = unusedSingleAudioSourceList.empty() ? usedSingleAudioSourceList : unusedSingleAudioSourceList;
    if (from.empty()) return nullptr;
    AudioSource* source = from.front();
    from.erase(from.begin());
    usedSingleAudioSourceList.push_back(source);
    return source;
}

void AudioManager::Update() {
    Channels& used = usedSingleAudioSourceList;
    for (size_t i = used.size(); i-- > 0;) {
        if (used[i]->isPlaying()) continue;
        unusedSingleAudioSourceList.push_back(used[i]);
        used.erase(used.begin() + std::ptrdiff_t(i));
    }
}

// --- Sounds on a channel that the caller keeps -------------------------------------------------------

AudioSource* AudioManager::PlayMultipleSound(std::string_view res, AudioSource* audioSource) {
    if (!soundIsOn) {
        DespawnMultipleAudioSource(audioSource);
        return nullptr;
    }
    const std::shared_ptr<SoundClip> clip = GetAudioClip(res);
    if (!clip) return audioSource;
    if (!audioSource) usedMultipleAudioSourceList.push_back(audioSource = TakeMultiple());
    if (clip->ReadAhead()) Play(*audioSource, clip);
    else StartRoutine(PlayOnceRead(clip, audioSource));
    return audioSource;
}

Routine AudioManager::PlayOnceRead(std::shared_ptr<SoundClip> clip, AudioSource* audioSource) {
    audioSource->clip = clip;
    while (!clip->ReadAhead()) co_await NextFrame();
    if (audioSource->clip == clip && soundIsOn) audioSource->Play();
}

AudioSource* AudioManager::TakeMultiple() {
    Channels& free = unusedMultipleAudioSourceList;
    if (free.empty()) return &object().Add<AudioSource>();
    AudioSource* source = free.front();
    free.erase(free.begin());
    return source;
}

void AudioManager::DespawnMultipleAudioSource(AudioSource* audioSource) {
    if (std::erase(usedMultipleAudioSourceList, audioSource) == 0) return;
    if (std::exchange(audioSource->loop, false)) audioSource->Stop();
    unusedMultipleAudioSourceList.push_back(audioSource);
}

// --- Volumes -----------------------------------------------------------------------------------------

void AudioManager::ChangeMusicVolume(float volume) {
    musicVolume = volume;
    musicAudioSource->SetVolume(volume);
    Preferences::Set(musicVolumePrefs, volume);
}

void AudioManager::ChangeSoundVolume(float volume) {
    for (AudioSource* source : object().AllBelow<AudioSource>())
        if (source != musicAudioSource) source->SetVolume(volume);
    Preferences::Set(soundVolumePrefs, volume);
}

}  // namespace Kestrune
