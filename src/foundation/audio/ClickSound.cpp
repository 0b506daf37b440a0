#include "foundation/audio/ClickSound.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(ClickSound, Engine::Component)

void ClickSound::Start() { /* NOT BUILT YET */
    throw std::logic_error("ClickSound::Start");
}
void ClickSound::OnPointerClick(Engine::PointerEvent& event) { /* NOT BUILT YET */
    throw std::logic_error("ClickSound::OnPointerClick");
}
