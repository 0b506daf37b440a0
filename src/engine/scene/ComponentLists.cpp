/*
 * Keeps a list of live components for each listed hook, sorted by update order, and a queue of
 * those that wait for Start. Hooks may switch components on and off while Run walks a list, so its
 * entries must not shift then: new ones wait in added, removed ones leave a null, and Tidy settles
 * both when the outermost walk ends.
 */
#include "engine/scene/ComponentLists.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

namespace {

// The other hooks are called directly by the code that causes them.
constexpr std::array listedHooks{Hook::PhysicsStep, Hook::Update, Hook::LateUpdate, Hook::OnAppPause, Hook::OnAppQuit};

}  // namespace

std::array<ComponentLists::List, size_t(Hook::Count)> ComponentLists::lists;
std::vector<Ref<Component>> ComponentLists::starting;

void ComponentLists::Add(Component& component) {
    if (component.transform().IsInInterface()) RectTransform::MarkTreeChanged();
    const ClassInfo& info = component.classInfo();
    if (!info.hooks) return;
    // startPending_ keeps a component that is switched off and on again before its Start from
    // being queued twice.
    if (info.Uses(Hook::Start) && !component.started_ && !component.startPending_) {
        component.startPending_ = true;
        starting.push_back(&component);
    }
    for (const Hook hook : listedHooks) {
        if (!info.Uses(hook)) continue;
        List& list = lists[size_t(hook)];
        if (list.walks) list.added.push_back(&component);
        else Insert(list, component);
    }
}

void ComponentLists::Remove(Component& component) {
    if (component.transform().IsInInterface()) RectTransform::MarkTreeChanged();
    for (const Hook hook : listedHooks) {
        if (!component.classInfo().Uses(hook)) continue;
        List& list = lists[size_t(hook)];
        // It may have come and gone within the same walk; left in added, Tidy would insert a
        // component that is no longer live.
        std::erase(list.added, &component);
        const auto found = std::find(list.components.begin(), list.components.end(), &component);
        if (found == list.components.end()) continue;
        if (!list.walks) list.components.erase(found);
        else {
            *found = nullptr;
            list.hasHoles = true;
        }
    }
}

void ComponentLists::Insert(List& list, Component& component) {
    const int order = component.classInfo().updateOrder;
    // Only higher orders are passed, so equal ones stay in the order they were enabled: a new 0 in
    // a list of 0, 0, 5 lands third, before the 5.
    auto place = list.components.end();
    while (place != list.components.begin() && (*(place - 1))->classInfo().updateOrder > order) --place;
    list.components.insert(place, &component);
}

void ComponentLists::Tidy(List& list) {
    // The holes must go first, since Insert dereferences the entries it looks at.
    if (std::exchange(list.hasHoles, false)) std::erase(list.components, nullptr);
    for (Component* component : list.added) Insert(list, *component);
    list.added.clear();
}

void ComponentLists::RunStarts() {
    // Components that become live during a Start still get their own Start before the first Update.
    for (size_t i = 0; i < starting.size(); ++i) {
        // A Start may make the queue grow and move its storage, hence the index and the plain
        // pointer instead of an iterator.
        Component* component = starting[i].get();
        if (!component) continue;
        // Cleared even if the component is switched off by now: the next Add can then queue it
        // again.
        component->startPending_ = false;
        if (!component->live_ || component->started_) continue;
        component->started_ = true;
        Guarded(*component, "Start", [](Component& c) { c.Start(); });
    }
    starting.clear();
}

void ComponentLists::Report(const Component& component, std::string_view hook) {
    LogCurrentException(Format("{0} of \"{1}\", {2}", component.classInfo().name, component.name(), hook));
}

}  // namespace Engine
