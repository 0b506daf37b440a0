/*
 * Registers Wingmen as a component based on BattleEntity.
 */
#include "toolkit/battle/Wingmen.hpp"

namespace Kestrune::Obj {

COMPONENT(Wingmen, BattleEntity)

}  // namespace Kestrune::Obj
