#include "app/ScreenStandIn.hpp"

namespace Kestrune {

COMPONENT(ScreenStandIn, Component)

}  // namespace Kestrune
