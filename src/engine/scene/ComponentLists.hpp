// The components whose per-frame hooks run: those that override the hook and are active and enabled.
// Lower update orders come first, then who was enabled first.
#pragma once
#include <array>
#include <string_view>
#include <vector>

#include "engine/scene/Component.hpp"

namespace Engine {

class ComponentLists {
public:
    static void Add(Component& component);  // called when the component became live
    static void Remove(Component& component);

    static void RunStarts();
    // Calls the hook of all live components. Those that become live meanwhile wait for the next frame, and a component whose
    // Start hasn't run yet gets no Update.
    template <class F>
    static void Run(Hook hook, std::string_view name, F&& call);

    // Runs a hook of one component; a failure is logged with the object's name and the class.
    template <class F>
    static void Guarded(Component& component, std::string_view hook, F&& call) {
        try {
            call(component);
        } catch (...) {
            Report(component, hook);
        }
    }

private:
    struct List {
        std::vector<Component*> components;  // null: removed
        std::vector<Component*> added;       // while the list is being walked
        int walks = 0;
        bool hasHoles = false;
    };
    static void Report(const Component& component, std::string_view hook);
    static void Insert(List& list, Component& component);
    static void Tidy(List& list);

    static std::array<List, size_t(Hook::Count)> lists;
    static std::vector<Ref<Component>> starting;
};

template <class F>
void ComponentLists::Run(Hook hook, std::string_view name, F&& call) {
    List& list = lists[size_t(hook)];
    const bool isOfTheFrame = hook <= Hook::LateUpdate;
    ++list.walks;
    for (size_t i = 0, count = list.components.size(); i < count; ++i) {
        Component* component = list.components[i];
        if (component && !(isOfTheFrame && component->startPending_)) Guarded(*component, name, call);
    }
    if (--list.walks == 0) Tidy(list);
}

}  // namespace Engine
