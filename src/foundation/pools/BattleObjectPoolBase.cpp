#include "foundation/pools/BattleObjectPoolBase.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(BattleObjectPoolBase, ScenePoolBase)

void BattleObjectPoolBase::RegisterPrefab(std::string_view resName) { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::RegisterPrefab");
}
void BattleObjectPoolBase::RegisterPrefabs(std::span<const std::string> resNames) { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::RegisterPrefabs");
}
void BattleObjectPoolBase::UnregisterPrefab(std::string_view resName) { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::UnregisterPrefab");
}
void BattleObjectPoolBase::UnregisterPrefabs(std::span<const std::string> resNames) { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::UnregisterPrefabs");
}
SceneObject* BattleObjectPoolBase::GetPrefab(std::string_view resName) const { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::GetPrefab");
}
int32_t BattleObjectPoolBase::GetActiveObjectCount(std::string_view resName) const { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::GetActiveObjectCount");
}
Routine BattleObjectPoolBase::CreateObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment) { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::CreateObjectsPool");
}
Routine BattleObjectPoolBase::RemoveObjectsPool(std::vector<std::string> resNames, IProgressCollection* progressColl, int32_t progressSegment) { /* NOT BUILT YET */
    throw std::logic_error("BattleObjectPoolBase::RemoveObjectsPool");
}

}  // namespace Kestrune::BattleCore
