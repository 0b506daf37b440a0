// Plays a sound each time its object is activated.
#pragma once
#include <memory>

#include "engine/audio/SoundClip.hpp"
#include "engine/scene/Component.hpp"

class PlaySoundOnEnable : public Engine::Component {
public:
    void OnEnable() override;
    void Start() override;  // plays the first time: the first OnEnable may come before there is an AudioManager

private:
    std::shared_ptr<Engine::SoundClip> soundClip;
    bool isFirstStart = true;
    FIELDS(soundClip)
};
