/*
 * Passes one-shot sounds to a single AudioPlayerImpl, which is made on its own scene object.
 */
#include "toolkit/assets/AudioPlayer.hpp"

#include "engine/scene/SceneObject.hpp"
#include "toolkit/assets/AudioPlayerImpl.hpp"

namespace Tillgrove::Common {

int32_t AudioPlayer::PlaySoundOneShot(const std::shared_ptr<SoundClip>& clip) { return Impl().PlaySoundOneShot(clip); }

AudioPlayerImpl& AudioPlayer::Impl() {
    static Ref<AudioPlayerImpl> player;
    if (!player) {
        player = &SceneObject::Create("[AudioPlayer]").Add<AudioPlayerImpl>();
        // Makes the channels, so it must run before anyone gets the player.
        player->Init();
        player->object().KeepAcrossScenes();
    }
    return *player;
}

}  // namespace Tillgrove::Common
