/*
 * Detects changes of a transform, resets it, turns it in the plane and searches below it. Change
 * detection keeps its memory on the object itself, in a component added at the first use.
 */
#include "foundation/helpers/TransformExtension.hpp"

#include <cmath>
#include <utility>

#include "engine/scene/SceneObject.hpp"

namespace Kestrune::BattleCore {

// Remembers the version that an object's transform had when HasChanged was last called for it.
class SeenTransform : public Component {
public:
    uint32_t version = 0;
};
COMPONENT(SeenTransform, Component)

bool TransformExtension::TakeChange(Transform& self) {
    const uint32_t now = self.version();
    // Stores the current version while comparing the former one, so a second call without a change
    // in between gives false.
    return std::exchange(self.object().GetOrAdd<SeenTransform>().version, now) != now;
}

void TransformExtension::ResetTransform(Transform& self, bool worldSpace) {
    ResetPosition(self, worldSpace);
    ResetRotation(self, worldSpace);
    ResetLocalScale(self);
}

void TransformExtension::ResetPosition(Transform& self, bool worldSpace) { worldSpace ? self.SetPosition(Vector3(0)) : self.SetLocalPosition(Vector3(0)); }

void TransformExtension::ResetRotation(Transform& self, bool worldSpace) { worldSpace ? self.SetRotation(noRotation) : self.SetLocalRotation(noRotation); }

void TransformExtension::LookAt2D(Transform& self, Vector2 target, Vector3 axis, float angle) {
    const Vector2 way = target - Vector2(self.position());
    // A target straight above gives 90 degrees; a further angle of -90 then leaves no turn, so the
    // top faces it.
    self.SetRotation(AngleAxis(glm::degrees(std::atan2(way.y, way.x)) + angle, axis));
}

Transform* TransformExtension::FindInChildren(Transform& self, std::string_view name) {
    for (Transform* child : self.children()) {
        // A child is tested before what lies below it, and its whole branch before the next
        // sibling.
        if (child->name() == name) return child;
        if (Transform* found = FindInChildren(*child, name)) return found;
    }
    return nullptr;
}

}  // namespace Kestrune::BattleCore
