#include "battle/map/ItemPool.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(ItemPool, ScenePoolBase)

BattleItem* ItemPool::GetBattleItem(std::string_view resName) { /* NOT BUILT YET */
    throw std::logic_error("ItemPool::GetBattleItem");
}

}  // namespace Kestrune::BattleCore
