// What the managers of a stage tell each other.
#pragma once
#include "engine/core/Event.hpp"

namespace Kestrune {

struct ManagerEvents {
    using TileChangedEvent = Engine::Event<>;  // the map has laid a tile or taken one away
};

}  // namespace Kestrune
