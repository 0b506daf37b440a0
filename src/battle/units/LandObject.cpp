#include "battle/units/LandObject.hpp"

namespace Kestrune::Obj {

COMPONENT(LandObject, BattleUnit)
COMPONENT(LandLoopObject, BattleUnit)

}  // namespace Kestrune::Obj
