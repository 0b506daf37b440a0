/*
 * Holds only the component macro; the base's hooks are pure virtual.
 */
#include "battle/parts/BattleEntityBase.hpp"

#include "battle/units/BattleEffect.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleEntityBase, Component)

}  // namespace Kestrune::Obj
