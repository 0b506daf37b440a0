#include "foundation/audio/ClickSound.hpp"

#include "foundation/audio/AudioManager.hpp"

COMPONENT(ClickSound, Engine::Component)

void ClickSound::Start() { button = Get<Engine::Button>(); }

void ClickSound::OnPointerClick(Engine::PointerEvent&) {
    Kestrune::AudioManager* sounds = Kestrune::AudioManager::Instance();
    if (sounds && (!button || button->IsInteractable())) sounds->PlaySingleSound(audioClip);
}
