#include "battle/map/BackgroundPool.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(BackgroundPool, ScenePoolBase)

SceneObject* BackgroundPool::GetPrefab(std::string_view resName) { /* NOT BUILT YET */
    throw std::logic_error("BackgroundPool::GetPrefab");
}
BackgroundTile* BackgroundPool::GetTile(std::string_view resName) { /* NOT BUILT YET */
    throw std::logic_error("BackgroundPool::GetTile");
}
Routine BackgroundPool::CreatObjectsPool(std::vector<std::string> resNames, int32_t createNum) { /* NOT BUILT YET */
    throw std::logic_error("BackgroundPool::CreatObjectsPool");
}
void BackgroundPool::ClearAllPrefabs() { /* NOT BUILT YET */
    throw std::logic_error("BackgroundPool::ClearAllPrefabs");
}

}  // namespace Kestrune::BattleCore
