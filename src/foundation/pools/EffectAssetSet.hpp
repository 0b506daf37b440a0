// The effects that can be pooled: assets/config/EffectAssetSet.json. Names are those of templates below prefabs/Effect/.
#pragma once
#include "foundation/pools/AssetSet.hpp"

namespace Kestrune::BattleCore {

struct EffectAsset : PoolableAsset {
    std::vector<std::string> usedEffects;  // effects that follow this one
    FIELDS_OF(PoolableAsset, usedEffects)
};

class EffectAssetSet : public AssetSet<EffectAssetSet, EffectAsset> {
public:
    using EffectAsset = BattleCore::EffectAsset;
    static constexpr std::string_view kind = "Effect";

    const std::vector<EffectAsset>& effectAssets() const { return m_Assets; }
};

}  // namespace Kestrune::BattleCore
