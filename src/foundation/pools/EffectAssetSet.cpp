#include "foundation/pools/EffectAssetSet.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

std::shared_ptr<const EffectAssetSet> EffectAssetSet::Load(std::string_view path) { /* NOT BUILT YET */
    throw std::logic_error("EffectAssetSet::Load");
}
int32_t EffectAssetSet::AssetIndexOf(std::string_view prefabName) const { /* NOT BUILT YET */
    throw std::logic_error("EffectAssetSet::AssetIndexOf");
}
const EffectAssetSet::EffectAsset* EffectAssetSet::GetPoolableAsset(std::string_view resName) const { /* NOT BUILT YET */
    throw std::logic_error("EffectAssetSet::GetPoolableAsset");
}

}  // namespace Kestrune::BattleCore
