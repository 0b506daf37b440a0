#include "engine/ui/CanvasGroup.hpp"

#include "engine/scene/SceneObject.hpp"

namespace Engine {

COMPONENT(CanvasGroup, Component)

void CanvasGroup::Set(bool& flag, bool value) {
    if (flag == value) return;
    flag = value;
    if (isActiveAndEnabled()) Notify();
}

void CanvasGroup::Notify() const {
    const std::vector<CanvasGroupListener*> listeners = object().AllBelow<CanvasGroupListener>();
    const std::vector<Ref<CanvasGroupListener>> alive(listeners.begin(), listeners.end());
    for (const Ref<CanvasGroupListener>& listener : alive)
        if (listener) Guard(name(), [&] { listener->OnCanvasGroupChanged(); });
}

bool CanvasGroup::AllowInteraction(const Component& place) {
    for (const SceneObject* object = &place.object(); object; object = object->parent()) {
        const CanvasGroup* group = object->Get<CanvasGroup>();
        if (!group || !group->enabled()) continue;
        if (!group->interactable_) return false;
        if (group->ignoreParentGroups_) return true;
    }
    return true;
}

}  // namespace Engine
