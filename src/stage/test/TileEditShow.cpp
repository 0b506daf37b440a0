#include "stage/test/TileEditShow.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(TileEditShow, Component)

void TileEditShow::Awake() { /* NOT BUILT YET */
    throw std::logic_error("TileEditShow::Awake");
}
void TileEditShow::Update() { /* NOT BUILT YET */
    throw std::logic_error("TileEditShow::Update");
}

}  // namespace Kestrune
