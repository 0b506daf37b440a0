#include "engine/audio/SoundClip.hpp"

#include <SDL_mixer.h>

#include "engine/assets/Assets.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Log.hpp"

namespace Engine {

namespace {

constexpr size_t largestShortSound = 400'000;  // bytes of a file; longer ones are music
constexpr uint64_t longestSound = uint64_t(SoundClip::samplesASecond) * 3600;

// The last page of an Ogg file tells how many samples went by. Of one that was cut off it may tell anything.
float OggSeconds(std::string_view data) {
    const size_t page = data.rfind("OggS");
    if (page == data.npos || page + 14 > data.size()) return 0;
    uint64_t samples = 0;
    for (int i = 7; i >= 0; --i) samples = samples << 8 | uint8_t(data[page + 6 + size_t(i)]);
    return samples > longestSound ? 0 : float(samples) / SoundClip::samplesASecond;
}

}  // namespace

std::shared_ptr<SoundClip> SoundClip::Load(std::string_view name) {
    static AssetCache<SoundClip> cache;
    if (name.starts_with("Sound/")) name.remove_prefix(6);
    return cache.Get(name, [](std::string_view wanted) -> std::shared_ptr<SoundClip> {
        std::optional<std::string> data = Assets::ReadText("sound/" + std::string(wanted) + ".ogg");
        if (!data) return nullptr;
        auto clip = std::make_shared<SoundClip>(std::string(wanted), OggSeconds(*data));
        clip->data_ = std::move(*data);
        while (const std::shared_ptr<SoundClip> take = Load(clip->name_ + '_' + std::to_string(clip->otherTakes_.size() + 2))) clip->otherTakes_.push_back(take);
        return clip;
    });
}

bool SoundClip::isMusic() const { return data_.size() > largestShortSound; }

const std::shared_ptr<SoundClip>& SoundClip::NextTake(const std::shared_ptr<SoundClip>& clip) {
    const size_t take = clip->played_++ % (clip->otherTakes_.size() + 1);
    return take == 0 ? clip : clip->otherTakes_[take - 1];
}

void SoundClip::Prepare() {
    if (!Audio::isOpen() || chunk_ || music_ || isBroken_) return;
    for (const std::shared_ptr<SoundClip>& take : otherTakes_) take->Prepare();
    SDL_RWops* file = SDL_RWFromConstMem(data_.data(), int(data_.size()));
    if (isMusic()) music_ = {Mix_LoadMUS_RW(file, 1), Mix_FreeMusic};
    else chunk_ = {Mix_LoadWAV_RW(file, 1), Mix_FreeChunk};
    if (chunk_) length_ = float(chunk_->alen) / (samplesASecond * bytesASample);
    isBroken_ = !chunk_ && !music_;
    if (isBroken_) Log::Error("sound/" + name_ + ".ogg can't be played: " + Mix_GetError());
}

}  // namespace Engine
