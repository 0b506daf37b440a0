/*
 * Loads tile prefabs by name, remembers them, and uses them as keys to the pools that it inherits;
 * CreatObjectsPool fills those ahead.
 */
#include "toolkit/battle/BackgroundPool.hpp"

#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::BattleCore {

COMPONENT(BackgroundPool, ScenePoolBase)

SceneObject* BackgroundPool::GetPrefab(std::string_view resName) {
    // The result is stored whatever it is, so a name is loaded just once until ClearAllPrefabs.
    if (!resDic.Contains(resName)) resDic[resName] = ResourceManager::LoadPrefab("Prefabs/Background/" + std::string(resName));
    return resDic.At(resName).get();
}

BackgroundTile* BackgroundPool::GetTile(std::string_view resName) { return Get(GetPrefab(resName)); }

Routine BackgroundPool::CreatObjectsPool(std::vector<std::string> resNames, int32_t createNum) {
    std::vector<PoolableItem> items;
    for (const std::string& name : resNames) items.push_back({.m_prefab = GetPrefab(name), .m_initialPoolNum = createNum});
    co_await CreatePoolsAsync(std::move(items), 1, nullptr, 0);
}

void BackgroundPool::ClearAllPrefabs() { resDic.Clear(); }

}  // namespace Kestrune::BattleCore
