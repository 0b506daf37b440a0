#include "engine/audio/SoundClip.hpp"

#include <SDL_mixer.h>

#include <chrono>

#include "engine/assets/Assets.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"

namespace Engine {

namespace {

constexpr float longestShortSound = 10;  // seconds; what is longer is music
constexpr int64_t largestPage = 65307;   // bytes, of an Ogg file
constexpr uint64_t longestSound = uint64_t(SoundClip::samplesASecond) * 3600;

// The last page of an Ogg file holds the number of all samples. In a file that was cut off any number may stand there.
float OggSeconds(const std::string& data) {
    const size_t page = data.rfind("OggS");
    if (page == data.npos || page + 14 > data.size()) return 0;
    uint64_t samples = 0;
    for (int i = 7; i >= 0; --i) samples = samples << 8 | uint8_t(data[page + 6 + size_t(i)]);
    return samples > longestSound ? 0 : float(samples) / SoundClip::samplesASecond;
}

std::string FileOf(std::string_view clip) { return "sound/" + std::string(clip) + ".ogg"; }

SDL_RWops* Open(std::string_view clip) { return SDL_RWFromFile((Assets::Root() / FileOf(clip)).string().c_str(), "rb"); }

std::shared_ptr<Mix_Chunk> Decode(const std::string& clip) { return {Mix_LoadWAV_RW(Open(clip), 1), Mix_FreeChunk}; }

}  // namespace

std::shared_ptr<SoundClip> SoundClip::Load(std::string_view name) {
    static AssetCache<SoundClip> cache;
    if (name.starts_with("Sound/")) name.remove_prefix(6);
    return cache.Get(name, [](std::string_view wanted) -> std::shared_ptr<SoundClip> {
        const std::optional<std::string> end = Assets::ReadPart(FileOf(wanted), -largestPage, size_t(largestPage));
        if (!end) return nullptr;
        auto clip = std::make_shared<SoundClip>(std::string(wanted), OggSeconds(*end));
        while (const std::shared_ptr<SoundClip> take = Load(clip->name_ + '_' + std::to_string(clip->otherTakes_.size() + 2))) clip->otherTakes_.push_back(take);
        return clip;
    });
}

bool SoundClip::isMusic() const { return length_ > longestShortSound; }

const std::shared_ptr<SoundClip>& SoundClip::NextTake(const std::shared_ptr<SoundClip>& clip) {
    const size_t take = clip->played_++ % (clip->otherTakes_.size() + 1);
    return take == 0 ? clip : clip->otherTakes_[take - 1];
}

void SoundClip::Prepare() {
    if (!Audio::isOpen() || chunk_ || music_ || isBroken_) return;
    for (const std::shared_ptr<SoundClip>& take : otherTakes_) take->Prepare();
    if (isMusic()) music_ = {Mix_LoadMUS_RW(Open(name_), 1), Mix_FreeMusic};  // music is read from its file while it plays
    else chunk_ = decoding_.valid() ? decoding_.get() : Decode(name_);
    if (chunk_) length_ = float(chunk_->alen) / (samplesASecond * bytesASample);
    isBroken_ = !chunk_ && !music_;
    if (isBroken_) Log::Error(Format("{0} can't be played: {1}", FileOf(name_), Mix_GetError()));
}

bool SoundClip::ReadAhead() {
    bool isReady = true;
    for (const std::shared_ptr<SoundClip>& take : otherTakes_) isReady &= take->ReadAhead();
    if (!Audio::isOpen() || chunk_ || isMusic() || isBroken_) return isReady;
    if (!decoding_.valid()) decoding_ = std::async(std::launch::async, Decode, name_);
    return isReady && decoding_.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

}  // namespace Engine
