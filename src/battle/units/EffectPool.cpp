/*
 * Declares the effect pool as a component upon the common pool base.
 */
#include "battle/units/EffectPool.hpp"

namespace Kestrune::BattleCore {

COMPONENT(EffectPool, BattleObjectPoolBase)

}  // namespace Kestrune::BattleCore
