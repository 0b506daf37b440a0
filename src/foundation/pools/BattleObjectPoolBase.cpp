/*
 * Keeps a pool's templates by name and turns lists of names into work for the base's routines.
 * Registering loads a template into prefabDic, and later lookups only read it there. So names must
 * be registered before their instances are made or counted, and still be registered when these are
 * removed. The asset set tells how many instances to make.
 */
#include "foundation/pools/BattleObjectPoolBase.hpp"

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::BattleCore {

COMPONENT(BattleObjectPoolBase, ScenePoolBase)

// --- Names -------------------------------------------------------------------------------------------

void BattleObjectPoolBase::RegisterPrefab(std::string_view resName) {
    if (HasRegisteredPrefab(resName)) return;
    const std::string path = CombinePrefabPath(resName);
    // The entry is made whether or not the load succeeds, so a failed template stays as null and
    // isn't loaded or logged again until the name is unregistered.
    Ref<SceneObject>& prefab = prefabDic[resName];
    prefab = ResourceManager::LoadPrefab(path);
    if (!prefab) Log::Error("there is no template \"" + path + '"');
}

void BattleObjectPoolBase::RegisterPrefabs(std::span<const std::string> resNames) {
    for (const std::string& name : resNames) RegisterPrefab(name);
}

void BattleObjectPoolBase::UnregisterPrefab(std::string_view resName) { prefabDic.Erase(resName); }

void BattleObjectPoolBase::UnregisterPrefabs(std::span<const std::string> resNames) {
    for (const std::string& name : resNames) UnregisterPrefab(name);
}

SceneObject* BattleObjectPoolBase::GetPrefab(std::string_view resName) const {
    // No entry means that the name isn't registered; an entry that holds null means that its
    // template didn't load, which was logged at registration.
    if (const Ref<SceneObject>* prefab = prefabDic.Find(resName)) return prefab->get();
    Log::Error(Format("<color=red>Prefab not register, resName={0}</color>", resName));
    return nullptr;
}

int32_t BattleObjectPoolBase::GetActiveObjectCount(std::string_view resName) const { return GetActiveObjectCount(GetPrefab(resName)); }

// --- Instances ---------------------------------------------------------------------------------------

Routine BattleObjectPoolBase::CreateObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment) {
    std::vector<PoolableItem> items;
    for (const std::string& name : resNames) {
        const IPoolableAsset* asset = assetSet ? assetSet->GetPoolableAsset(name) : nullptr;
        if (!asset) items.emplace_back();  // nothing to make, but it counts in the progress
        else if (asset->InitialPoolNum() >= GetActiveObjectCount(name)) items.push_back({.m_prefab = GetPrefab(name), .m_initialPoolNum = asset->InitialPoolNum()});
    }
    // The list is built during the call, from the names registered at that time; only the returned
    // routine spreads the work over frames.
    return CreatePoolsAsync(std::move(items), 1, progressColl, progressSegment);
}

Routine BattleObjectPoolBase::RemoveObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment) {
    std::vector<Ref<SceneObject>> prefabs;
    // An unregistered name adds a null entry, so the list stays as long as the names.
    for (const std::string& name : resNames) prefabs.emplace_back(GetPrefab(name));
    return RemovePoolsAsync(std::move(prefabs), 1, progressColl, progressSegment);
}

}  // namespace Kestrune::BattleCore
