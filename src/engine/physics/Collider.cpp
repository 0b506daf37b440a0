#include "engine/physics/Collider.hpp"

#include <algorithm>

#include "engine/physics/Physics.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

COMPONENT(Collider, Component)
COMPONENT(BoxCollider, Collider)
COMPONENT(SphereCollider, Collider)
COMPONENT(CapsuleCollider, Collider)

void Collider::OnEnable() { Physics::Add(*this); }
void Collider::OnDisable() { Physics::Remove(*this); }

void Collider::UpdateShape(Shape& shape) const {
    const Matrix4& matrix = transform().matrix();
    Vector3 scale(transform().evenScale());
    if (transform().isEven() && scale.x > 1e-6f)
        for (int i = 0; i < 3; ++i) shape.axes[i] = Vector3(matrix[i]) / scale.x;
    else
        for (int i = 0; i < 3; ++i) {
            const Vector3 axis(matrix[i]);
            scale[i] = glm::length(axis);
            if (scale[i] > 1e-6f) shape.axes[i] = axis / scale[i];
        }
    shape.center = Vector3(matrix * Vector4(center, 1));
    shape.halfLine = Vector3(0);
    FillShape(shape, scale);
}

void BoxCollider::FillShape(Shape& shape, Vector3 scale) const {
    shape.kind = Shape::Kind::Box;
    shape.halfSize = glm::abs(size * scale) * 0.5f;
}

// Most colliders are bullets, and a sphere needs neither axes nor exact scales.
void SphereCollider::UpdateShape(Shape& shape) const {
    if (!transform().isEven()) return Collider::UpdateShape(shape);
    shape.center = transform().PointToWorld(center);
    shape.halfLine = Vector3(0);
    shape.radius = radius * transform().evenScale();
}

void SphereCollider::FollowPlace(const Vector3* worldCenter) { Physics::FollowPlace(*this, worldCenter); }

void SphereCollider::FillShape(Shape& shape, Vector3 scale) const { shape.radius = radius * std::max({scale.x, scale.y, scale.z}); }

void CapsuleCollider::FillShape(Shape& shape, Vector3 scale) const {
    const int along = int(direction);
    shape.radius = radius * std::max(scale[(along + 1) % 3], scale[(along + 2) % 3]);
    shape.halfLine = shape.axes[along] * std::max(0.0f, height * scale[along] * 0.5f - shape.radius);
}

}  // namespace Engine
