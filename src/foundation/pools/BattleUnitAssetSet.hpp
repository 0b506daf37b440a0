// The battle units that can be pooled, and all that they bring along: assets/config/UnitAssetSet.json.
// Names are those of templates below prefabs/Unit/.
#pragma once
#include "foundation/pools/AssetSet.hpp"

namespace Kestrune::BattleCore {

// The parts of one step of a unit: a property id for each of its entities.
struct StepIdGroup {
    std::vector<int32_t> entityPropertyIds;
    FIELDS(entityPropertyIds)
};

struct UnitAsset : PoolableAsset {
    std::vector<StepIdGroup> propertyIds;
    std::vector<std::string> usedBullets;
    std::vector<std::string> usedEffects;
    FIELDS_OF(PoolableAsset, propertyIds, usedBullets, usedEffects)
};

class BattleUnitAssetSet : public AssetSet<BattleUnitAssetSet, UnitAsset> {
public:
    using UnitAsset = BattleCore::UnitAsset;
    using StepIdGroup = BattleCore::StepIdGroup;
    static constexpr std::string_view kind = "Battle unit";

    const std::vector<UnitAsset>& unitAssets() const { return m_Assets; }
};

}  // namespace Kestrune::BattleCore
