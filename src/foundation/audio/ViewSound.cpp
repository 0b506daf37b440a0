#include "foundation/audio/ViewSound.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(ViewSound, Engine::Component)

void ViewSound::OnEnable() { /* NOT BUILT YET */
    throw std::logic_error("ViewSound::OnEnable");
}
Engine::Routine ViewSound::PlayLater() { /* NOT BUILT YET */
    throw std::logic_error("ViewSound::PlayLater");
}
