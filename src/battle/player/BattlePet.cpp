/*
 * Registers the pet as a component that adds nothing to SkyObject.
 */
#include "battle/player/BattlePet.hpp"

namespace Kestrune::Obj {

COMPONENT(BattlePet, SkyObject)

}  // namespace Kestrune::Obj
