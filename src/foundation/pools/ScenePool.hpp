// The pool of one kind of scene component, by template: a singleton of its own for each kind.
//   BattleItem* item = ItemPool::instance()->Get(prefab, place);  ...  ItemPool::instance()->Release(item);
// An object is the caller's only between Get and Release: then the pool hands it out again. Use a Leased to remember it.
#pragma once
#include "foundation/pools/ScenePoolBase.hpp"
#include "foundation/pools/SingletonMono.hpp"

namespace Kestrune::Common {

template <class T, class TSingleton, class Base = ScenePoolBase>
class ScenePool : public SingletonMono<TSingleton, Base> {
public:
    // forceInstantiate: a new one, even if some are parked.
    T* Get(SceneObject* prefab, Vector3 position = Vector3(0), bool forceInstantiate = false) { return static_cast<T*>(Base::Take(prefab, position, forceInstantiate)); }
    T* Get(const T* prefab, Vector3 position = Vector3(0), bool forceInstantiate = false) {
        return Get(prefab ? &prefab->object() : nullptr, position, forceInstantiate);
    }

    std::vector<T*> GetActiveObjectList(const SceneObject* prefab) const {  // those in use
        std::vector<T*> list;
        for (ReusableMono* component : Base::InUse(prefab)) list.push_back(static_cast<T*>(component));
        return list;
    }

    void Awake() override {
        SingletonMono<TSingleton, Base>::Awake();
        if (TSingleton::instance() != this) Log::Info("there is a " + std::string(TypeName<TSingleton>()) + " already");
    }

protected:
    const ClassInfo& itemClass() const override { return ClassOf<T>(); }
};

}  // namespace Kestrune::Common
