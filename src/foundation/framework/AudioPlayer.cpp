#include "foundation/framework/AudioPlayer.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Tillgrove::Common {

int32_t AudioPlayer::PlaySoundOneShot(const std::shared_ptr<SoundClip>& clip) { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayer::PlaySoundOneShot");
}
AudioPlayerImpl& AudioPlayer::Impl() { /* NOT BUILT YET */
    throw std::logic_error("AudioPlayer::Impl");
}

}  // namespace Tillgrove::Common
