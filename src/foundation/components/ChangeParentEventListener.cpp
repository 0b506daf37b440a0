#include "foundation/components/ChangeParentEventListener.hpp"

COMPONENT(ChangeParentEventListener, Engine::Component)
