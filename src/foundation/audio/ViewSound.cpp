#include "foundation/audio/ViewSound.hpp"

#include "foundation/audio/AudioManager.hpp"

COMPONENT(ViewSound, Engine::Component)

void ViewSound::OnEnable() { StartRoutine(PlayLater()); }
void ViewSound::OnDisable() { StopAllRoutines(); }

Engine::Routine ViewSound::PlayLater() {
    co_await Engine::Seconds(delay);
    Kestrune::AudioManager::Sound(audioClip);
}
