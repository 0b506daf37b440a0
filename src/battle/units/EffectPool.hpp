// The battle's effects, by their names below prefabs/Effect/.
#pragma once
#include "battle/units/BattleEffect.hpp"
#include "foundation/pools/BattleObjectPool.hpp"
#include "foundation/pools/EffectAssetSet.hpp"

namespace Kestrune::BattleCore {

class EffectPool : public BattleObjectPool<BattleEffect, EffectPool, EffectAssetSet> {
protected:
    std::string CombinePrefabPath(std::string_view resName) const override { return "Prefabs/Effect/" + std::string(resName); }
};

}  // namespace Kestrune::BattleCore
