#include "foundation/pools/ScenePoolBase.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Common {

COMPONENT(ScenePoolBase, Component)

void ScenePoolBase::Release(ReusableMono* component, bool destroy) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::Release");
}
void ScenePoolBase::ReleaseAll(bool destroy) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::ReleaseAll");
}
void ScenePoolBase::CreatePool(SceneObject* prefab, int32_t createNum) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::CreatePool");
}
void ScenePoolBase::RemovePool(SceneObject* prefab) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::RemovePool");
}
void ScenePoolBase::RemoveAllPool() { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::RemoveAllPool");
}
void ScenePoolBase::AddToInitializePool(SceneObject* prefab, int32_t initNum) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::AddToInitializePool");
}
Routine ScenePoolBase::CreatePoolsAsync(std::vector<PoolableItem> items, int32_t countPerFrame, IProgressCollection* progressColl,
                                        int32_t progressSegment) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::CreatePoolsAsync");
}
Routine ScenePoolBase::RemovePoolsAsync(std::vector<Ref<SceneObject>> prefabs, int32_t countPerFrame, IProgressCollection* progressColl,
                                        int32_t progressSegment) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::RemovePoolsAsync");
}
Routine ScenePoolBase::InitAsync(int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::InitAsync");
}
int32_t ScenePoolBase::GetActiveObjectCount(const SceneObject* prefab) const { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::GetActiveObjectCount");
}
void ScenePoolBase::PrintPoolDataCount() const { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::PrintPoolDataCount");
}
ReusableMono* ScenePoolBase::Take(SceneObject* prefab, Vector3 position, bool forceInstantiate) { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::Take");
}
std::vector<ReusableMono*> ScenePoolBase::InUse(const SceneObject* prefab) const { /* NOT BUILT YET */
    throw std::logic_error("ScenePoolBase::InUse");
}

}  // namespace Kestrune::Common
