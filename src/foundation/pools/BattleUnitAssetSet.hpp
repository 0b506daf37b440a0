// The battle units that can be pooled, and all that they bring along: assets/config/UnitAssetSet.json.
// Names are those of templates below prefabs/Unit/.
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

class BattleUnitAssetSet : public IPoolableAssetSet {
public:
    // The parts of one step of a unit: a property id for each of its entities.
    struct StepIdGroup {
        std::vector<int32_t> entityPropertyIds;
        FIELDS(entityPropertyIds)
    };
    struct UnitAsset : IPoolableAsset {
        std::string name;
        int32_t initialPoolNum = 0;
        int32_t maxPoolMaxNum = 0;
        std::vector<StepIdGroup> propertyIds;
        std::vector<std::string> usedBullets;
        std::vector<std::string> usedEffects;

        int32_t InitialPoolNum() const override { return initialPoolNum; }
        int32_t MaxPoolMaxNum() const override { return maxPoolMaxNum; }
        FIELDS(name, initialPoolNum, maxPoolMaxNum, propertyIds, usedBullets, usedEffects)
    };
    using Asset = UnitAsset;

    static std::shared_ptr<const BattleUnitAssetSet> Load(std::string_view path);  // "BattleAssetSet/UnitAssetSet"; null if there is none

    const std::vector<UnitAsset>& unitAssets() const { return m_UnitAssets; }
    int32_t AssetIndexOf(std::string_view prefabName) const;  // -1: not listed
    const UnitAsset* GetPoolableAsset(std::string_view resName) const override;

    FIELDS(m_UnitAssets)

private:
    std::vector<UnitAsset> m_UnitAssets;
};

}  // namespace Kestrune::BattleCore
