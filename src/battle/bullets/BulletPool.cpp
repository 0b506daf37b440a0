#include "battle/bullets/BulletPool.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(BulletPool, BattleObjectPoolBase)

}  // namespace Kestrune::BattleCore
