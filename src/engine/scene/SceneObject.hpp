// An object of a scene: a name, a place in the tree (its Transform) and components.
// Objects are owned by their parent or scene; keep a Ref to one, not a pointer, across frames.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.hpp"

namespace Engine {

class Scene;

class SceneObject : public Tracked {
public:
    // Makes an object in the current scene, or below a parent.
    static SceneObject& Create(std::string name, Transform* parent = nullptr);
    static SceneObject& CreateRect(std::string name, Transform* parent = nullptr);  // with a RectTransform

    const std::string& name() const { return name_; }
    void SetName(std::string name) { name_ = std::move(name); }
    uint32_t id() const { return id_; }  // never given to another object
    Transform& transform() const { return *transform_; }
    Scene& scene() const { return *scene_; }
    SceneObject* parent() const;
    size_t childCount() const;
    SceneObject& child(size_t index) const;

    int layer = 0;
    std::string tag;

    // Activation takes effect for the whole subtree before the call returns.
    bool activeSelf() const { return activeSelf_; }
    bool activeInHierarchy() const { return activeInHierarchy_; }
    void SetActive(bool active);

    // --- Components ------------------------------------------------------------------------------
    template <class T>
    T& Add() {
        return static_cast<T&>(Add(ClassOf<T>()));
    }
    Component& Add(const ClassInfo& info);
    template <class T>
    T& GetOrAdd() {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    const std::vector<Component*>& components() const { return components_; }

    template <class T>
    T* Get() const {
        for (Component* component : components_)
            if (T* wanted = dynamic_cast<T*>(component)) return wanted;
        return nullptr;
    }
    template <class T>
    T* FindBelow(bool alsoInactive = false) const {
        T* found = nullptr;
        Visit(alsoInactive, [&](const SceneObject& object) { return (found = object.Get<T>()) != nullptr; });
        return found;
    }
    template <class T>
    T* FindAbove() const {
        for (const SceneObject* object = this; object; object = object->parent())
            if (T* found = object->Get<T>()) return found;
        return nullptr;
    }
    // All of a kind on this object and below, in the order of the tree.
    template <class T>
    std::vector<T*> AllBelow(bool alsoInactive = false) const {
        std::vector<T*> all;
        Visit(alsoInactive, [&](const SceneObject& object) {
            for (Component* component : object.components_)
                if (T* wanted = dynamic_cast<T*>(component)) all.push_back(wanted);
            return false;
        });
        return all;
    }
    // Calls visit for this object and those below, depth first, until it returns true.
    template <class F>
    bool Visit(bool alsoInactive, F&& visit) const {
        if (!alsoInactive && !activeInHierarchy_) return false;
        if (visit(*this)) return true;
        for (size_t i = 0; i < childCount(); ++i)
            if (child(i).Visit(alsoInactive, visit)) return true;
        return false;
    }

    // --- Messages ----------------------------------------------------------------------------------
    // Calls the named operation of all components that list it; false if none does.
    bool Send(std::string_view message, const Argument& argument = {});

    // Takes the object out of its parent and lets it survive when its scene is unloaded.
    void KeepAcrossScenes();

private:
    friend class Component;
    friend class Transform;
    friend class Scene;
    friend struct CloneJob;
    friend class TemplateBuilder;
    friend void Destroy(SceneObject* object);
    friend void Destroy(Component* component);
    friend void FreeDestroyed();

    SceneObject(std::string name, Scene& scene, bool rect);
    ~SceneObject() override;
    static SceneObject& Make(std::string name, Transform* parent, bool rect);

    Component& Attach(Component* component, const ClassInfo& info);
    void RefreshActive();
    void SetActiveBelow(bool isAboveActive);
    bool EnableBelow();
    bool WakeAndEnable(Component& component);
    bool DisableBelow();
    bool EndBelow();                 // runs OnDisable and OnDestroy of the subtree
    void UntrackBelow();             // from here on references to it read null
    void MoveToScene(Scene& scene);  // only for an object without a parent
    void SetSceneBelow(Scene& scene);
    static void WakeAll(const std::vector<Transform*>& roots);  // all count as active before the first hook runs
    static void DestroyAll(const std::vector<Transform*>& roots);

    std::string name_;
    Scene* scene_;
    Transform* transform_ = nullptr;
    std::vector<Component*> components_;  // the transform comes first
    uint32_t id_;
    uint32_t cloneIndex_ = 0;
    bool activeSelf_ = true;
    bool activeInHierarchy_ = false;
    bool destroyed_ = false;
};

// The object is gone at once: hidden, no child of its parent, every Ref to it null. Its memory goes at the end
// of the frame, so code may destroy the object it runs in. Null does nothing.
void Destroy(SceneObject* object);
void Destroy(Component* component);
inline void Destroy(const Ref<SceneObject>& object) { Destroy(object.get()); }
void FreeDestroyed();  // called by the frame loop

// Copies an object with all below it. References inside the copy point to the copy, others stay; fields that aren't
// listed start from their defaults. Awake and OnEnable have run when it returns. Its name gets "(Clone)".
SceneObject& Clone(const SceneObject& source, Transform* parent = nullptr);

// Clones the object of a component and returns that component's copy.
Component& CloneComponent(const Component& source, Transform* parent);
template <class T>
T& Clone(const T& source, Transform* parent = nullptr) {
    return dynamic_cast<T&>(CloneComponent(source, parent));
}

template <class T>
T* Component::Get() const {
    return object_->Get<T>();
}
template <class T>
T* Component::FindBelow(bool alsoInactive) const {
    return object_->FindBelow<T>(alsoInactive);
}
template <class T>
T* Component::FindAbove() const {
    return object_->FindAbove<T>();
}

}  // namespace Engine

#include "engine/scene/Transform.hpp"
