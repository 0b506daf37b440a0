/*
 * Registers the place of a ground unit as a scene component.
 */
#include "battle/map/BattleUnitPlace.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleUnitPlace, Component)

}  // namespace Kestrune::Obj
