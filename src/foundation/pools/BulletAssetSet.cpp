#include "foundation/pools/BulletAssetSet.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

std::shared_ptr<const BulletAssetSet> BulletAssetSet::Load(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("BulletAssetSet::Load");
}
int32_t BulletAssetSet::AssetIndexOf(std::string_view prefabName) const { /* NOT BUILT YET */
    throw std::logic_error("BulletAssetSet::AssetIndexOf");
}
const BulletAssetSet::BulletAsset* BulletAssetSet::GetPoolableAsset(std::string_view resName) const { /* NOT BUILT YET */
    throw std::logic_error("BulletAssetSet::GetPoolableAsset");
}

}  // namespace Kestrune::BattleCore
