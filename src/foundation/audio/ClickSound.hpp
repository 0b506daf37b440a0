// Plays a sound when its object is clicked, unless that is a button which can't be pressed now.
#pragma once
#include <memory>

#include "engine/audio/SoundClip.hpp"
#include "engine/scene/Component.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Pointer.hpp"

class ClickSound : public Engine::Component, public Engine::ClickHandler {
public:
    void Start() override;  // looks for the button on its object
    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    std::shared_ptr<Engine::SoundClip> audioClip;
    Engine::Ref<Engine::Button> button;
    FIELDS(audioClip)
};
