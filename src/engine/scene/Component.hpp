// The base of everything that gives a scene object looks or behaviour. A component overrides the hooks it needs
// (keep them public), names its fields for templates with FIELDS, and is registered with COMPONENT.
// A constructor can't use the scene object, which is set later: such code belongs into Awake.
#pragma once
#include <string_view>
#include <vector>

#include "engine/core/Message.hpp"
#include "engine/core/Mistakes.hpp"
#include "engine/core/Ref.hpp"
#include "engine/core/Routine.hpp"
#include "engine/scene/ClassInfo.hpp"

namespace Engine {

class Collider;
class SceneObject;
class Transform;
void Destroy(Component* component);

class Component : public Tracked {
public:
    SceneObject& object() const { return *object_; }
    Transform& transform() const;
    const std::string& name() const;  // of the object
    const ClassInfo& classInfo() const { return *class_; }

    // Switched off: no Start, Update or LateUpdate, while its routines and the object go on.
    bool enabled() const { return enabled_; }
    void SetEnabled(bool enabled);
    bool isActiveAndEnabled() const { return live_; }
    bool isDestroyed() const { return destroyed_; }  // from its last OnDisable on

    // The first component of a kind: on the same object, at or below it, at or above it. T may be a base or an interface.
    template <class T>
    T* Get() const;
    template <class T>
    T* FindBelow(bool alsoInactive = false) const;
    template <class T>
    T* FindAbove() const;

    RoutineRef StartRoutine(Routine routine);  // refused, and logged, on an inactive object
    void StopAllRoutines();

    // --- Hooks, in the order of a component's life -------------------------------------------
    virtual void Awake() {}  // once, before Clone or Add returns; at the first activation if the object is inactive
    virtual void OnEnable() {}
    virtual void Start() {}        // once, in the first frame after it was enabled
    virtual void PhysicsStep() {}  // not while the game's time stands still
    virtual void Update() {}
    virtual void OnAnimated() {}  // a clip has written fields of this component
    virtual void LateUpdate() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}

    virtual void OnTriggerEnter(Collider&) {}
    virtual void OnTriggerExit(Collider&) {}
    virtual void OnRectChanged() {}  // the size of the object's rectangle
    virtual void OnBeforeParentChanged() {}
    virtual void OnParentChanged() {}
    virtual void OnAppPause(bool /*paused*/) {}
    virtual void OnAppQuit() {}

    // Called once for each component of a template: reports what can't work as it is set up there.
    virtual void CheckTemplate(FilePlace) {}

    static constexpr int updateOrder = 0;     // lower ones are updated first; a class may have its own
    static constexpr bool needsRect = false;  // its object gets a RectTransform in templates; a class may say true

private:
    friend class SceneObject;
    friend class Transform;
    friend class ComponentLists;
    friend struct CloneJob;
    friend void Destroy(Component* component);
    friend class TemplateBuilder;

    bool Disable();  // false if it was off already
    bool End();      // runs OnDisable and OnDestroy; false if they have run already

    SceneObject* object_ = nullptr;
    const ClassInfo* class_ = nullptr;
    bool enabled_ = true;
    bool live_ = false;  // enabled, awake, and the object is active with all its parents
    bool awake_ = false;
    bool started_ = false;
    bool startPending_ = false;
    bool hasRoutines_ = false;
    bool destroyed_ = false;
};

namespace Detail {

template <class T>
uint32_t HooksOf() {
    uint32_t hooks = 0;
    const auto note = [&hooks](Hook hook, bool overridden) { hooks |= uint32_t(overridden) << int(hook); };
    note(Hook::Start, !std::is_same_v<decltype(&T::Start), decltype(&Component::Start)>);
    note(Hook::PhysicsStep, !std::is_same_v<decltype(&T::PhysicsStep), decltype(&Component::PhysicsStep)>);
    note(Hook::Update, !std::is_same_v<decltype(&T::Update), decltype(&Component::Update)>);
    note(Hook::OnAnimated, !std::is_same_v<decltype(&T::OnAnimated), decltype(&Component::OnAnimated)>);
    note(Hook::LateUpdate, !std::is_same_v<decltype(&T::LateUpdate), decltype(&Component::LateUpdate)>);
    note(Hook::OnRectChanged, !std::is_same_v<decltype(&T::OnRectChanged), decltype(&Component::OnRectChanged)>);
    note(Hook::OnAppPause, !std::is_same_v<decltype(&T::OnAppPause), decltype(&Component::OnAppPause)>);
    note(Hook::OnAppQuit, !std::is_same_v<decltype(&T::OnAppQuit), decltype(&Component::OnAppQuit)>);
    return hooks;
}

}  // namespace Detail

}  // namespace Engine

#include "engine/scene/SceneObject.hpp"
