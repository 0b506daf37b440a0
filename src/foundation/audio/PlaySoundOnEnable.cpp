#include "foundation/audio/PlaySoundOnEnable.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(PlaySoundOnEnable, Engine::Component)

void PlaySoundOnEnable::OnEnable() { /* NOT BUILT YET */
    throw std::logic_error("PlaySoundOnEnable::OnEnable");
}
void PlaySoundOnEnable::Start() { /* NOT BUILT YET */
    throw std::logic_error("PlaySoundOnEnable::Start");
}
