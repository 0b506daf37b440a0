#include "foundation/audio/ClickSound.hpp"

#include "foundation/audio/AudioManager.hpp"

COMPONENT(ClickSound, Engine::Component)

void ClickSound::Start() { button = Get<Engine::Button>(); }

void ClickSound::OnPointerClick(Engine::PointerEvent&) {
    if (!button || button->IsInteractable()) Kestrune::AudioManager::Sound(audioClip);
}
