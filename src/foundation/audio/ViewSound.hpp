// Plays a sound a while after its object was shown, unless the object has gone by then.
#pragma once
#include <memory>

#include "engine/audio/SoundClip.hpp"
#include "engine/scene/Component.hpp"

class ViewSound : public Engine::Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    Engine::Routine PlayLater();

    float delay = 0;  // seconds of the game's time
    std::shared_ptr<Engine::SoundClip> audioClip;
    FIELDS(delay, audioClip)
    OPTIONAL(audioClip)
};
