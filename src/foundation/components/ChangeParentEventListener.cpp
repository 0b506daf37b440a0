#include "foundation/components/ChangeParentEventListener.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(ChangeParentEventListener, Engine::Component)
