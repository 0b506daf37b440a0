// A pool whose templates are found by name, for one kind of battle object and its asset set.
#pragma once
#include "foundation/pools/BattleObjectPoolBase.hpp"
#include "foundation/pools/ScenePool.hpp"

namespace Kestrune::BattleCore {

template <class T, class TSingleton, class TAssetSet>
class BattleObjectPool : public ScenePool<T, TSingleton, BattleObjectPoolBase> {
public:
    void InitAssetSet(std::shared_ptr<const TAssetSet> set) {
        typedAssetSet = set;
        this->assetSet = std::move(set);
    }
    const typename TAssetSet::Asset* GetPoolableAsset(std::string_view resName) const { return typedAssetSet ? typedAssetSet->GetPoolableAsset(resName) : nullptr; }

    // Takes an instance, at the origin; null if the name isn't registered or has no template.
    T* GetByName(std::string_view resName) { return this->Get(this->GetPrefab(resName)); }

private:
    std::shared_ptr<const TAssetSet> typedAssetSet;
};

}  // namespace Kestrune::BattleCore
