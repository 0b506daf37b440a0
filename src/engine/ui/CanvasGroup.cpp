#include "engine/ui/CanvasGroup.hpp"

#include "engine/core/Math.hpp"
#include "engine/core/Time.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

COMPONENT(CanvasGroup, Component)

void CanvasGroup::FadeTowards(bool isShown) {
    constexpr float seconds = 0.15f;
    alpha = MoveTowards(alpha, isShown ? 1.0f : 0.0f, Time::unscaledDeltaTime() / seconds);
}

// Every button asks in every frame, so this looks at classes instead of casting.
static const CanvasGroup* GroupOn(const SceneObject& object) {
    for (const Component* component : object.components())
        if (component->classInfo().Is(ClassOf<CanvasGroup>())) return static_cast<const CanvasGroup*>(component);
    return nullptr;
}

bool CanvasGroup::AllowInteraction(const Component& place) {
    for (const SceneObject* object = &place.object(); object; object = object->parent()) {
        const CanvasGroup* group = GroupOn(*object);
        if (!group || !group->enabled()) continue;
        if (!group->interactable_) return false;
        if (group->ignoreParentGroups_) return true;
    }
    return true;
}

}  // namespace Engine
