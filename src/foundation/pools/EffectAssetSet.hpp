// The effects that can be pooled: assets/config/EffectAssetSet.json. Names are those of templates below prefabs/Effect/.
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

class EffectAssetSet : public IPoolableAssetSet {
public:
    struct EffectAsset : IPoolableAsset {
        std::string name;
        int32_t initialPoolNum = 0;
        int32_t maxPoolMaxNum = 0;
        std::vector<std::string> usedEffects;  // that follow it

        int32_t InitialPoolNum() const override { return initialPoolNum; }
        int32_t MaxPoolMaxNum() const override { return maxPoolMaxNum; }
        FIELDS(name, initialPoolNum, maxPoolMaxNum, usedEffects)
    };
    using Asset = EffectAsset;

    static std::shared_ptr<const EffectAssetSet> Load(std::string_view path);  // "BattleAssetSet/EffectAssetSet"; null if there is none

    const std::vector<EffectAsset>& effectAssets() const { return m_EffectAssets; }
    int32_t AssetIndexOf(std::string_view prefabName) const;  // -1: not listed
    const EffectAsset* GetPoolableAsset(std::string_view resName) const override;

    FIELDS(m_EffectAssets)

private:
    std::vector<EffectAsset> m_EffectAssets;
};

}  // namespace Kestrune::BattleCore
