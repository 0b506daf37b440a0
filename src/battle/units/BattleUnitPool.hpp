// The battle's units, the fighters too, by their names below prefabs/Unit/.
#pragma once
#include "battle/units/BattleUnit.hpp"
#include "foundation/pools/BattleObjectPool.hpp"
#include "foundation/pools/BattleUnitAssetSet.hpp"

namespace Kestrune::BattleCore {

class BattleUnitPool : public BattleObjectPool<BattleUnit, BattleUnitPool, BattleUnitAssetSet> {
protected:
    std::string CombinePrefabPath(std::string_view resName) const override { return "Prefabs/Unit/" + std::string(resName); }
};

}  // namespace Kestrune::BattleCore
