// The pools of bullets, effects and units find their templates by name. A name is registered before a stage that needs it
// and forgotten when a later one doesn't; its template is loaded then, once.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/pools/IPoolableAsset.hpp"
#include "foundation/pools/ScenePoolBase.hpp"

namespace Kestrune::BattleCore {

class BattleObjectPoolBase : public ScenePoolBase {
public:
    void RegisterPrefab(std::string_view resName);  // one that can't be loaded counts as registered, and gives nothing
    void RegisterPrefabs(std::span<const std::string> resNames);
    void UnregisterPrefab(std::string_view resName);  // leaves the instances alone: remove them first
    void UnregisterPrefabs(std::span<const std::string> resNames);
    bool HasRegisteredPrefab(std::string_view resName) const { return prefabDic.Contains(resName); }
    SceneObject* GetPrefab(std::string_view resName) const;  // null, and logged, if it isn't registered

    using ScenePoolBase::GetActiveObjectCount;
    int32_t GetActiveObjectCount(std::string_view resName) const;

    // One template a frame, with its number from the asset set. What isn't listed or registered is skipped and counted.
    Routine CreateObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment);
    Routine RemoveObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment);

protected:
    virtual std::string CombinePrefabPath(std::string_view resName) const { return std::string(resName); }

    std::shared_ptr<const IPoolableAssetSet> assetSet;
    OrderedMap<std::string, Ref<SceneObject>> prefabDic;
};

}  // namespace Kestrune::BattleCore
