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
void Collider::ForgetWay() { Physics::ForgetWay(*this); }

Shape Collider::WorldShape() const {
    Shape shape;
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
    FillShape(shape, scale);
    return shape;
}

void BoxCollider::FillShape(Shape& shape, Vector3 scale) const {
    shape.kind = Shape::Kind::Box;
    shape.halfSize = glm::abs(size * scale) * 0.5f;
}

// Most colliders are bullets, and a sphere needs neither axes nor exact scales.
Shape SphereCollider::WorldShape() const {
    if (!transform().isEven()) return Collider::WorldShape();
    Shape shape;
    shape.center = transform().PointToWorld(center);
    shape.radius = radius * transform().evenScale();
    return shape;
}

void SphereCollider::TellPlace(Vector3 worldCenter) { Physics::Place(*this, worldCenter); }

void SphereCollider::FillShape(Shape& shape, Vector3 scale) const { shape.radius = radius * std::max({scale.x, scale.y, scale.z}); }

void CapsuleCollider::FillShape(Shape& shape, Vector3 scale) const {
    const int along = int(direction);
    shape.radius = radius * std::max(scale[(along + 1) % 3], scale[(along + 2) % 3]);
    shape.halfLine = shape.axes[along] * std::max(0.0f, height * scale[along] * 0.5f - shape.radius);
}

}  // namespace Engine
