#include "foundation/pools/BattleUnitAssetSet.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

std::shared_ptr<const BattleUnitAssetSet> BattleUnitAssetSet::Load(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitAssetSet::Load");
}
int32_t BattleUnitAssetSet::AssetIndexOf(std::string_view prefabName) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitAssetSet::AssetIndexOf");
}
const BattleUnitAssetSet::UnitAsset* BattleUnitAssetSet::GetPoolableAsset(std::string_view resName) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitAssetSet::GetPoolableAsset");
}

}  // namespace Kestrune::BattleCore
