// What all pools of scene components do, whatever they hold: ScenePool<T> gives it a type.
// For each template there is a list of all instances that were made, and one of those that are parked, so that taking and
// releasing cost the same with ten and with ten thousand. Parked instances are children of the pool's object, far aside.
// Instances that were destroyed behind the pool's back are dropped when they are met.
#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "config/IProgressCollection.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/scene/SceneObject.hpp"
#include "foundation/pools/PoolableList.hpp"
#include "foundation/pools/ReusableMono.hpp"

namespace Kestrune::Common {

class ScenePoolBase : public Component {
public:
    static constexpr Vector3 parkingPlace{999, 0, 0};

    // Parks an instance, or destroys it. An instance that is parked already stays parked; null does nothing.
    void Release(ReusableMono* component, bool destroy = false);
    void ReleaseAll(bool destroy);

    void CreatePool(SceneObject* prefab, int32_t createNum);
    void RemovePool(SceneObject* prefab);  // destroys the template's instances, those in use too
    void RemoveAllPool();
    void AddToInitializePool(SceneObject* prefab, int32_t initNum);

    // These spread the work: after countPerFrame templates they report to the segment and wait a frame. A missing template
    // is skipped but counts as done, so that whoever waits for these routines always goes on.
    Routine CreatePoolsAsync(std::vector<PoolableItem> items, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment);
    Routine RemovePoolsAsync(std::vector<Ref<SceneObject>> prefabs, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment);
    Routine InitAsync(int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment);  // fills the pools that are on the initialize list

    const std::vector<PoolableItem>& initializeItemList() const { return m_initializePoolList.list; }
    int32_t GetActiveObjectCount(const SceneObject* prefab) const;  // all instances, parked ones too
    void PrintPoolDataCount() const;

protected:
    struct PoolingParam {
        std::vector<Ref<ReusableMono>> m_bulletList;  // every instance
        std::vector<Ref<ReusableMono>> parked;        // the last one is taken next

        ReusableMono* TakeParked();
        void Add(ReusableMono& component);
        void Clear();
    };

    // Takes a parked instance or makes one, puts it there without rotation, and retrieves it. Null without a template.
    ReusableMono* Take(SceneObject* prefab, Vector3 position, bool forceInstantiate);
    std::vector<ReusableMono*> InUse(const SceneObject* prefab) const;
    virtual const ClassInfo& itemClass() const = 0;  // this component is added to an instance whose template lacks it

    PoolableList m_initializePoolList;
    OrderedMap<uint32_t, PoolingParam> m_pooledBulletDic;  // by the template's id

    FIELDS(m_initializePoolList)

private:
    ReusableMono& Make(const SceneObject& prefab);
    // Does the work for each number below count, countPerFrame a frame.
    Routine Spread(size_t count, std::function<void(size_t)> work, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment);
};

}  // namespace Kestrune::Common
