#include "battle/bullets/BulletPool.hpp"

namespace Kestrune::BattleCore {

COMPONENT(BulletPool, BattleObjectPoolBase)

}  // namespace Kestrune::BattleCore
