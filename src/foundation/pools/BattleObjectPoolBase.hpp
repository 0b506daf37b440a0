// The pools of bullets, effects and units find their templates by name. A name is registered, and its template loaded, before the
// first stage that needs it; it is unregistered before a stage that doesn't.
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
    void RegisterPrefab(std::string_view resName);  // a template that can't be loaded counts as registered, but gives no instances
    void RegisterPrefabs(std::span<const std::string> resNames);
    void UnregisterPrefab(std::string_view resName);  // leaves the instances alone: remove them first
    void UnregisterPrefabs(std::span<const std::string> resNames);
    bool HasRegisteredPrefab(std::string_view resName) const { return prefabDic.Contains(resName); }
    SceneObject* GetPrefab(std::string_view resName) const;  // null, and logged, if it isn't registered

    using ScenePoolBase::GetActiveObjectCount;
    int32_t GetActiveObjectCount(std::string_view resName) const;

    // Handles one template a frame and makes as many instances as the asset set says. Names that aren't listed or registered are
    // skipped, but count in the progress.
    Routine CreateObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment);
    Routine RemoveObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment);

protected:
    virtual std::string CombinePrefabPath(std::string_view resName) const { return std::string(resName); }

    std::shared_ptr<const IPoolableAssetSet> assetSet;
    OrderedMap<std::string, Ref<SceneObject>> prefabDic;
};

}  // namespace Kestrune::BattleCore
