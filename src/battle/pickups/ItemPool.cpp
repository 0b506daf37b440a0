/*
 * Loads each template on first use and keeps the result in resDic, even a null one, so no name is
 * loaded twice.
 */
#include "battle/pickups/ItemPool.hpp"

#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::BattleCore {

COMPONENT(ItemPool, ScenePoolBase)

BattleItem* ItemPool::GetBattleItem(std::string_view resName) {
    if (!resDic.Contains(resName)) resDic[resName] = ResourceManager::LoadPrefab("Prefabs/Item/" + std::string(resName));
    return Get(resDic.At(resName).get());
}

}  // namespace Kestrune::BattleCore
