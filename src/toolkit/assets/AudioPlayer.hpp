// Plays a clip once for the framework's own views. It has volumes of its own and doesn't follow the player's switches;
// the game's sounds go through AudioManager.
#pragma once
#include <cstdint>
#include <memory>

#include "config/Names.hpp"
#include "engine/audio/SoundClip.hpp"

namespace Tillgrove::Common {

class AudioPlayerImpl;

class AudioPlayer {
public:
    static int32_t PlaySoundOneShot(const std::shared_ptr<SoundClip>& clip);  // gives the sound's id, from 1
    static AudioPlayerImpl& Impl();                                           // made at the first call, survives all scenes
};

}  // namespace Tillgrove::Common
