/*
 * Builds the tree of scene objects and leads their components through their life. A change of
 * activity is first written to the whole subtree, then hooks run through WakeAndEnable and
 * Component::Disable. Hooks may change the lists that are being walked, so WorkThrough repeats a
 * walk until nothing is left to do, and the components' flags keep a step from being done twice.
 * Destroy runs the last hooks and cuts the object out of the tree, but its memory stays until
 * FreeDestroyed.
 */
#include "engine/scene/SceneObject.hpp"

#include <algorithm>

#include "engine/core/Log.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

namespace {

uint32_t lastId = 0;
// These have ended but are not deleted yet, since the hook that destroyed them may still be
// running in one of them.
std::vector<SceneObject*> destroyedObjects;
std::vector<Component*> destroyedComponents;

// Does the work for all entries that need it. Hooks may add and remove entries meanwhile, so the list is walked again
// until nothing is left to do.
template <class T, class F>
bool WorkThrough(const std::vector<T*>& list, F&& work) {
    bool hasWorked = false;
    // The work has to return false once an entry is done, or this never ends. The result tells the
    // level above whether to walk again: hooks that ran down here may have changed things there.
    for (bool again = true; again; hasWorked |= again) {
        again = false;
        // If the first of three entries removes itself, index 1 now holds the former third; the
        // second gets its turn in the next pass.
        for (size_t i = 0; i < list.size(); ++i) again |= work(*list[i]);
    }
    return hasWorked;
}

}  // namespace

SceneObject::SceneObject(std::string name, Scene& scene, bool rect) : name_(std::move(name)), scene_(&scene), id_(++lastId) {
    const ClassInfo& info = rect ? ClassOf<RectTransform>() : ClassOf<Transform>();
    transform_ = static_cast<Transform*>(&Attach(info.create(), info));
}

SceneObject::~SceneObject() {
    // The children go first, because their list lives in the transform, which is among the
    // components deleted next. No hooks are called here: Destroy has run them before.
    for (Transform* child : transform_->children_) delete child->object_;
    for (Component* component : components_) delete component;
}

SceneObject& SceneObject::Create(std::string name, Transform* parent) { return Make(std::move(name), parent, false); }
SceneObject& SceneObject::CreateRect(std::string name, Transform* parent) { return Make(std::move(name), parent, true); }

SceneObject& SceneObject::Make(std::string name, Transform* parent, bool rect) {
    auto* object = new SceneObject(std::move(name), Scene::Current(), rect);
    // Each new object starts as a root of the current scene; only then is it put below its parent,
    // if there is one.
    Scene::Current().roots_.push_back(object->transform_);
    if (parent) object->transform_->SetParent(parent, Transform::Keep::Local);
    object->RefreshActive();
    return *object;
}

SceneObject* SceneObject::parent() const { return transform_->parent() ? &transform_->parent()->object() : nullptr; }

size_t SceneObject::childCount() const { return transform_->childCount(); }
SceneObject& SceneObject::child(size_t index) const { return transform_->child(index).object(); }

Component& SceneObject::Attach(Component* component, const ClassInfo& info) {
    // The constructor has already run at this point, so it can't have used these fields. From here
    // on the object owns the component and deletes it in its destructor.
    component->object_ = this;
    component->class_ = &info;
    components_.push_back(component);
    return *component;
}

Component& SceneObject::Add(const ClassInfo& info) {
    if (!info.create) throw std::logic_error(std::string(info.name) + " can't be added: it is abstract");
    Component& component = Attach(info.create(), info);
    // On an inactive object Awake has to wait: EnableBelow finds the component with awake_ still
    // false when the object is activated.
    if (activeInHierarchy_) WakeAndEnable(component);
    return component;
}

void SceneObject::SetActive(bool active) {
    if (activeSelf_ == active) return;
    activeSelf_ = active;
    RefreshActive();
}

// First the whole subtree learns whether it is active, then the hooks run: an Awake already finds its active children.
void SceneObject::RefreshActive() {
    const bool isAboveActive = parent() ? parent()->activeInHierarchy_ : scene_->isLive_;
    // Compares what should be with what is. Switching on a child of an inactive parent changes
    // activeSelf_ but not the outcome, so no hook runs.
    if ((activeSelf_ && !destroyed_ && isAboveActive) == activeInHierarchy_) return;
    SetActiveBelow(isAboveActive);
    if (activeInHierarchy_) EnableBelow();
    else DisableBelow();
}

void SceneObject::SetActiveBelow(bool isAboveActive) {
    // activeSelf_ of the objects below is left alone: when the parent is switched on again, a
    // child that was switched off itself stays off.
    activeInHierarchy_ = isAboveActive && activeSelf_ && !destroyed_;
    for (Transform* child : transform_->children_) child->object_->SetActiveBelow(activeInHierarchy_);
}

// EnableBelow, DisableBelow and EndBelow walk through the subtree and return whether they found something to do.

bool SceneObject::EnableBelow() {
    const bool hasWorked = WorkThrough(components_, [this](Component& component) { return WakeAndEnable(component); });
    // The children's walk stands before the "||" on purpose: the other way round it would be
    // skipped whenever a component had something to do.
    return WorkThrough(transform_->children_, [](Transform& child) { return child.object_->activeInHierarchy_ && child.object_->EnableBelow(); }) || hasWorked;
}

bool SceneObject::WakeAndEnable(Component& component) {
    if (!activeInHierarchy_ || component.destroyed_) return false;
    const bool wakes = !std::exchange(component.awake_, true);
    if (wakes) ComponentLists::Guarded(component, "Awake", [](Component& c) { c.Awake(); });
    // All conditions are tested again after Awake, which may have disabled or destroyed the
    // component, switched off the object or already made the component live. Having woken it
    // counts as work.
    if (!component.enabled_ || component.live_ || component.destroyed_ || !activeInHierarchy_) return wakes;
    // Set and listed before OnEnable, so that a component that switches itself off in there is
    // properly taken out again by Disable.
    component.live_ = true;
    ComponentLists::Add(component);
    ComponentLists::Guarded(component, "OnEnable", [](Component& c) { c.OnEnable(); });
    return true;
}

bool SceneObject::DisableBelow() {
    const bool hasWorked = WorkThrough(components_, [this](Component& component) {
        if (activeInHierarchy_) return false;  // a hook has switched it on again
        // Disable alone lets routines go on, which is right for a component that is switched off,
        // but not for an inactive object. So this also concerns components that aren't enabled.
        component.StopAllRoutines();
        return component.Disable();
    });
    return WorkThrough(transform_->children_, [](Transform& child) { return child.object_->DisableBelow(); }) || hasWorked;
}

bool SceneObject::EndBelow() {
    // End returns true only the first time, which lets the walk come to an end. An object's own
    // components end before those of its children.
    const bool hasWorked = WorkThrough(components_, [](Component& component) { return component.End(); });
    return WorkThrough(transform_->children_, [](Transform& child) { return child.object_->EndBelow(); }) || hasWorked;
}

void SceneObject::WakeAll(const std::vector<Transform*>& roots) {
    // All roots are marked before the first hook runs, so an Awake under one root already finds
    // the objects under the others active.
    for (Transform* root : roots) root->object_->SetActiveBelow(true);
    WorkThrough(roots, [](Transform& root) { return root.object_->activeInHierarchy_ && root.object_->EnableBelow(); });
}

void SceneObject::DestroyAll(const std::vector<Transform*>& roots) {
    WorkThrough(roots, [](Transform& root) {
        if (root.object_->destroyed_) return false;  // a hook of this object, which is just being destroyed, unloads the scene
        Destroy(root.object_);
        return true;
    });
}

void SceneObject::MoveToScene(Scene& scene) {
    // Expects a root: an object with a parent would end up in the new scene's roots and still be a
    // child. KeepAcrossScenes therefore detaches it first.
    std::erase(scene_->roots_, transform_);
    scene.roots_.push_back(transform_);
    SetSceneBelow(scene);
}

void SceneObject::SetSceneBelow(Scene& scene) {
    scene_ = &scene;
    for (Transform* child : transform_->children_) child->object_->SetSceneBelow(scene);
}

bool SceneObject::Send(std::string_view message, const Argument& argument) {
    bool received = false;
    // Works on a copy, since a receiver may add or destroy components. Those added meanwhile don't
    // get the message.
    const std::vector<Ref<Component>> receivers(components_.begin(), components_.end());
    for (const Ref<Component>& component : receivers) {
        const Message* found = component ? component->classInfo().FindMessage(message) : nullptr;
        if (!found) continue;
        // Counts as received even if the call throws, because Guarded catches and logs that.
        received = true;
        ComponentLists::Guarded(*component, message, [&](Component& c) { found->call(c, argument); });
    }
    return received;
}

void SceneObject::KeepAcrossScenes() {
    transform_->SetParent(nullptr);
    MoveToScene(Scene::Survivors());
}

// --- Destroying ------------------------------------------------------------------------------

void SceneObject::UntrackBelow() {
    destroyed_ = true;
    // With this, WakeAndEnable and StartRoutine refuse any later attempt on the subtree.
    activeInHierarchy_ = false;
    for (Component* component : components_) component->Untrack();
    for (Transform* child : transform_->children_) child->object_->UntrackBelow();
    Untrack();
}

void Destroy(SceneObject* object) {
    if (!object || object->destroyed_) return;
    object->destroyed_ = true;  // a hook may try to destroy it too
    // The hooks run while the subtree still hangs in its place, so they can reach parents and
    // children. A component that a hook adds meanwhile is ended by the repeated walk.
    object->EndBelow();
    object->UntrackBelow();
    object->transform_->Detach();
    destroyedObjects.push_back(object);
}

void Destroy(Component* component) {
    // The transform can't go without its object. End returns false if the component has ended
    // before, perhaps with its whole object, whose destructor then deletes it; going on would
    // queue it for a second delete.
    if (!component || component == &component->transform() || !component->End()) return;
    // Out of this list, it is no longer deleted by the object's destructor but by FreeDestroyed.
    std::erase(component->object_->components_, component);
    component->Untrack();
    destroyedComponents.push_back(component);
}

void FreeDestroyed() {
    while (!destroyedObjects.empty() || !destroyedComponents.empty()) {
        // The list is swapped for an empty one, so a destructor that destroys something else
        // doesn't disturb the loop; the outer loop picks up such latecomers.
        for (Component* component : std::exchange(destroyedComponents, {})) delete component;
        for (SceneObject* object : std::exchange(destroyedObjects, {})) delete object;
    }
    // Scenes go last, as the objects deleted above still pointed to them.
    Scene::FreeUnloaded();
}

}  // namespace Engine
