#include "foundation/helpers/TransformExtension.hpp"

#include <cmath>

#include "engine/scene/SceneObject.hpp"

namespace Kestrune::BattleCore {

void TransformExtension::ResetTransform(Transform& self, bool worldSpace) {
    ResetPosition(self, worldSpace);
    ResetRotation(self, worldSpace);
    ResetLocalScale(self);
}

void TransformExtension::ClampPosition(Transform& self, Vector2 min, Vector2 max) {
    const Vector3 position = self.position();
    self.SetPosition({glm::clamp(Vector2(position), min, max), position.z});
}

void TransformExtension::ClampLocalPosition(Transform& self, Vector2 min, Vector2 max) {
    const Vector3 position = self.localPosition();
    self.SetLocalPosition({glm::clamp(Vector2(position), min, max), position.z});
}

void TransformExtension::HasChanged(Transform& self, const std::function<void(Transform&)>& changed) {
    if (!self.hasChanged()) return;
    changed(self);
    self.SetHasChanged(false);
}

void TransformExtension::HasChangedInChildren(Transform& self, const std::function<void(Transform&)>& changed) {
    for (Transform* below : self.object().AllBelow<Transform>()) HasChanged(*below, changed);
}

void TransformExtension::HasChangedInParent(Transform& self, const std::function<void(Transform&)>& changed) {
    for (Transform* above = &self; above; above = above->parent())
        if (above->object().activeInHierarchy()) HasChanged(*above, changed);
}

void TransformExtension::LookAt2D(Transform& self, Vector2 target, Vector3 axis, float angle) {
    const Vector2 way = target - Vector2(self.position());
    self.SetRotation(AngleAxis(glm::degrees(std::atan2(way.y, way.x)) + angle, axis));
}

Transform* TransformExtension::FindInChildren(const Transform& self, std::string_view name) {
    for (Transform* child : self.children()) {
        if (child->name() == name) return child;
        if (Transform* found = FindInChildren(*child, name)) return found;
    }
    return nullptr;
}

// --- Distances ---------------------------------------------------------------------------------------

namespace {

Vector3 Between(const Transform& a, const Transform& b, bool localPosition) {
    return localPosition ? a.localPosition() - b.localPosition() : a.position() - b.position();
}

}  // namespace

float TransformExtension::Distance(const Transform& self, const Transform& other, bool localPosition) { return glm::length(Between(self, other, localPosition)); }

float TransformExtension::DistanceXY(const Transform& self, const Transform& other, bool localPosition) {
    return glm::length(Vector2(Between(self, other, localPosition)));
}

float TransformExtension::DistanceXZ(const Transform& self, const Transform& other, bool localPosition) {
    const Vector3 way = Between(self, other, localPosition);
    return glm::length(Vector2(way.x, way.z));
}

}  // namespace Kestrune::BattleCore
