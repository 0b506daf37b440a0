// The bullets that can be pooled: assets/config/BulletAssetSet.json. Names are those of templates below prefabs/Bullets/.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Record.hpp"
#include "foundation/Names.hpp"
#include "foundation/pools/IPoolableAsset.hpp"

namespace Kestrune::BattleCore {

class BulletAssetSet : public IPoolableAssetSet {
public:
    struct BulletAsset : IPoolableAsset {
        std::string name;
        int32_t initialPoolNum = 0;
        int32_t maxPoolMaxNum = 0;
        std::vector<std::string> usedEffects;  // that it plays

        int32_t InitialPoolNum() const override { return initialPoolNum; }
        int32_t MaxPoolMaxNum() const override { return maxPoolMaxNum; }
        FIELDS(name, initialPoolNum, maxPoolMaxNum, usedEffects)
    };
    using Asset = BulletAsset;

    static std::shared_ptr<const BulletAssetSet> Load(std::string_view path);  // "BattleAssetSet/BulletAssetSet"; null if there is none

    const std::vector<BulletAsset>& bulletAssets() const { return m_BulletAssets; }
    int32_t AssetIndexOf(std::string_view prefabName) const;  // -1: not listed
    const BulletAsset* GetPoolableAsset(std::string_view resName) const override;

    FIELDS(m_BulletAssets)

private:
    std::vector<BulletAsset> m_BulletAssets;
};

}  // namespace Kestrune::BattleCore
