/*
 * Declares the unit pool as a component upon the common pool base.
 */
#include "battle/units/BattleUnitPool.hpp"

namespace Kestrune::BattleCore {

COMPONENT(BattleUnitPool, BattleObjectPoolBase)

}  // namespace Kestrune::BattleCore
