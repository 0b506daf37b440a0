#include "engine/scene/SceneObject.hpp"

#include <algorithm>

#include "engine/core/Log.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/RectTransform.hpp"

namespace Engine {

namespace {

uint32_t lastId = 0;
std::vector<SceneObject*> destroyedObjects;
std::vector<Component*> destroyedComponents;

}  // namespace

SceneObject::SceneObject(std::string name, Scene& scene, bool rect) : name_(std::move(name)), scene_(&scene), id_(++lastId) {
    const ClassInfo& info = rect ? ClassOf<RectTransform>() : ClassOf<Transform>();
    transform_ = static_cast<Transform*>(&Attach(info.create(), info));
}

SceneObject::~SceneObject() {
    for (Transform* child : transform_->children_) delete child->object_;
    for (Component* component : components_) delete component;
}

SceneObject& SceneObject::Create(std::string name, Transform* parent) {
    auto* object = new SceneObject(std::move(name), Scene::Current(), false);
    Scene::Current().roots_.push_back(object->transform_);
    if (parent) object->transform_->SetParent(parent, Transform::Keep::Local);
    object->RefreshActive();
    return *object;
}

SceneObject& SceneObject::CreateRect(std::string name, Transform* parent) {
    auto* object = new SceneObject(std::move(name), Scene::Current(), true);
    Scene::Current().roots_.push_back(object->transform_);
    if (parent) object->transform_->SetParent(parent, Transform::Keep::Local);
    object->RefreshActive();
    return *object;
}

SceneObject* SceneObject::parent() const { return transform_->parent() ? &transform_->parent()->object() : nullptr; }

size_t SceneObject::childCount() const { return transform_->childCount(); }
SceneObject& SceneObject::child(size_t index) const { return transform_->child(index).object(); }

Component& SceneObject::Attach(Component* component, const ClassInfo& info) {
    component->object_ = this;
    component->class_ = &info;
    components_.push_back(component);
    return *component;
}

Component& SceneObject::Add(const ClassInfo& info) {
    if (!info.create) throw std::logic_error(std::string(info.name) + " can't be added: it is abstract");
    Component& component = Attach(info.create(), info);
    if (activeInHierarchy_) WakeAndEnable(component);
    return component;
}

void SceneObject::WakeAndEnable(Component& component) {
    if (!component.awake_) {
        component.awake_ = true;
        ComponentLists::Guarded(component, "Awake", [](Component& c) { c.Awake(); });
    }
    if (!component.enabled_ || component.live_ || component.destroyed_ || !activeInHierarchy_) return;
    component.live_ = true;
    ComponentLists::Add(component);
    ComponentLists::Guarded(component, "OnEnable", [](Component& c) { c.OnEnable(); });
}

void SceneObject::SetActive(bool active) {
    if (activeSelf_ == active) return;
    activeSelf_ = active;
    RefreshActive();
}

// First the whole subtree learns whether it is active, then the hooks run: an Awake already finds its active children.
void SceneObject::RefreshActive() {
    const bool active = activeSelf_ && !destroyed_ && (parent() ? parent()->activeInHierarchy_ : scene_ != &Scene::Templates());
    if (active == activeInHierarchy_) return;

    const auto setFlags = [](auto& self, SceneObject& object, bool above) -> void {
        object.activeInHierarchy_ = above && object.activeSelf_;
        for (Transform* child : object.transform_->children_) self(self, *child->object_, object.activeInHierarchy_);
    };
    const auto enable = [](auto& self, SceneObject& object) -> void {
        for (size_t i = 0; i < object.components_.size() && object.activeInHierarchy_; ++i) object.WakeAndEnable(*object.components_[i]);
        for (size_t i = 0; i < object.transform_->childCount() && object.activeInHierarchy_; ++i) {
            SceneObject& child = object.transform_->child(i).object();
            if (child.activeInHierarchy_) self(self, child);
        }
    };
    const auto disable = [](auto& self, SceneObject& object) -> void {
        for (size_t i = 0; i < object.components_.size(); ++i) {
            Component& component = *object.components_[i];
            component.StopAllRoutines();
            if (!component.live_ || object.activeInHierarchy_) continue;
            component.live_ = false;
            ComponentLists::Remove(component);
            ComponentLists::Guarded(component, "OnDisable", [](Component& c) { c.OnDisable(); });
        }
        for (size_t i = 0; i < object.transform_->childCount(); ++i) self(self, object.transform_->child(i).object());
    };
    setFlags(setFlags, *this, active);
    if (active) enable(enable, *this);
    else disable(disable, *this);
}

void SceneObject::SetSceneBelow(Scene& scene) {
    scene_ = &scene;
    for (Transform* child : transform_->children_) child->object_->SetSceneBelow(scene);
}

bool SceneObject::Send(std::string_view message, const Argument& argument) {
    bool received = false;
    const std::vector<Ref<Component>> receivers(components_.begin(), components_.end());
    for (const Ref<Component>& component : receivers) {
        const Message* found = component ? component->classInfo().FindMessage(message) : nullptr;
        if (!found) continue;
        received = true;
        ComponentLists::Guarded(*component, message, [&](Component& c) { found->call(c, *found, argument); });
    }
    return received;
}

void SceneObject::KeepAcrossScenes() {
    transform_->SetParent(nullptr);
    std::erase(scene_->roots_, transform_);
    Scene::Survivors().roots_.push_back(transform_);
    SetSceneBelow(Scene::Survivors());
}

// --- Destroying ------------------------------------------------------------------------------

void SceneObject::EndLife() {
    const auto runHooks = [](auto& self, SceneObject& object) -> void {
        for (size_t i = 0; i < object.components_.size(); ++i) {
            Component& component = *object.components_[i];
            component.StopAllRoutines();
            if (component.live_) {
                component.live_ = false;
                ComponentLists::Remove(component);
                ComponentLists::Guarded(component, "OnDisable", [](Component& c) { c.OnDisable(); });
            }
            component.destroyed_ = true;
            if (component.awake_) ComponentLists::Guarded(component, "OnDestroy", [](Component& c) { c.OnDestroy(); });
        }
        for (size_t i = 0; i < object.transform_->childCount(); ++i) self(self, object.transform_->child(i).object());
    };
    const auto untrack = [](auto& self, SceneObject& object) -> void {
        object.destroyed_ = true;
        object.activeInHierarchy_ = false;
        for (Component* component : object.components_) component->Untrack();
        for (Transform* child : object.transform_->children_) self(self, *child->object_);
        object.Untrack();
    };
    runHooks(runHooks, *this);
    untrack(untrack, *this);
}

void Destroy(SceneObject* object) {
    if (!object || object->destroyed_) return;
    object->destroyed_ = true;  // a hook may try the same
    object->EndLife();
    object->transform_->Detach();
    destroyedObjects.push_back(object);
}

void Destroy(Component* component) {
    if (!component || component->destroyed_ || component == &component->transform()) return;
    component->destroyed_ = true;
    component->StopAllRoutines();
    if (component->live_) {
        component->live_ = false;
        ComponentLists::Remove(*component);
        ComponentLists::Guarded(*component, "OnDisable", [](Component& c) { c.OnDisable(); });
    }
    if (component->awake_) ComponentLists::Guarded(*component, "OnDestroy", [](Component& c) { c.OnDestroy(); });
    std::erase(component->object_->components_, component);
    component->Untrack();
    destroyedComponents.push_back(component);
}

void FreeDestroyed() {
    while (!destroyedObjects.empty() || !destroyedComponents.empty()) {
        for (Component* component : std::exchange(destroyedComponents, {})) delete component;
        for (SceneObject* object : std::exchange(destroyedObjects, {})) delete object;
    }
}

}  // namespace Engine
