// The bullets that can be pooled: assets/config/BulletAssetSet.json. Names are those of templates below prefabs/Bullets/.
#pragma once
#include "foundation/pools/AssetSet.hpp"

namespace Kestrune::BattleCore {

struct BulletAsset : PoolableAsset {
    std::vector<std::string> usedEffects;  // effects that the bullet plays
    FIELDS_OF(PoolableAsset, usedEffects)
};

class BulletAssetSet : public AssetSet<BulletAssetSet, BulletAsset> {
public:
    using BulletAsset = BattleCore::BulletAsset;
    static constexpr std::string_view kind = "Bullet";

    const std::vector<BulletAsset>& bulletAssets() const { return m_Assets; }
};

}  // namespace Kestrune::BattleCore
