// The battle's bullets, by their names below prefabs/Bullets/. Its object stands at the origin, neither turned nor scaled:
// bullets that fly below it count on that.
#pragma once
#include "battle/bullets/BattleBullet.hpp"
#include "foundation/pools/BattleObjectPool.hpp"
#include "foundation/pools/BulletAssetSet.hpp"

namespace Kestrune::BattleCore {

class BulletPool : public BattleObjectPool<BattleBullet, BulletPool, BulletAssetSet> {
public:
    void DoAwake() override { this->transform().ResetLocal(); }

protected:
    std::string CombinePrefabPath(std::string_view resName) const override { return "Prefabs/Bullets/" + std::string(resName); }
};

}  // namespace Kestrune::BattleCore
