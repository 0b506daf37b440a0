// Colliders tell when objects touch: OnTriggerEnter and OnTriggerExit of all components of both objects, once each.
// Layers says which layers can touch each other. Colliders never push anything.
#pragma once
#include "engine/physics/Shape.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class Collider : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

    // In world space, as the object stands now. Usable on a collider that is switched off, too.
    Shape WorldShape() const {
        Shape shape;
        UpdateShape(shape);
        return shape;
    }
    Vector3 ClosestPoint(Vector3 point) const { return Engine::ClosestPoint(WorldShape(), point); }

    // For fast objects: the test covers the whole way since the last frame, or since it was switched on.
    bool swept = false;

    // Layers that this collider touches besides those that its own layer does, a bit for each.
    uint32_t alsoMeets = 0;

    void SetCenter(Vector3 center) {
        this->center = center;
        shapeChanged_ = true;
    }
    Vector3 center{0};

protected:
    friend class Physics;
    virtual void UpdateShape(Shape& shape) const;                   // overwrites the shape in place, because that happens thousands of times a frame
    virtual void FillShape(Shape& shape, Vector3 scale) const = 0;  // axes and centre are set
    bool shapeChanged_ = true;

private:
    uint32_t id_ = 0;     // by which Physics knows the collider; 0: it doesn't
    uint32_t index_ = 0;  // in Physics' list of active colliders

    FIELDS(center, swept)
};

class BoxCollider : public Collider {
public:
    void SetSize(Vector3 size) {
        this->size = size;
        shapeChanged_ = true;
    }
    Vector3 size{1};

protected:
    void FillShape(Shape& shape, Vector3 scale) const override;

    FIELDS_OF(Collider, size)
};

class SphereCollider : public Collider {
public:
    void SetRadius(float radius) {
        this->radius = radius;
        shapeChanged_ = true;
    }
    float radius = 0.5f;

    // For bullets, of which there are thousands: Physics reads the centre, in world space, from a variable of the code that moves
    // them, not from the transform. Changes of layer and size are ignored meanwhile. Null: the transform counts again.
    void FollowPlace(const Vector3* worldCenter);

protected:
    void UpdateShape(Shape& shape) const override;
    void FillShape(Shape& shape, Vector3 scale) const override;

    FIELDS_OF(Collider, radius)
};

ENUM(CapsuleDirection, X, Y, Z)

class CapsuleCollider : public Collider {
public:
    void SetSize(float radius, float height) {
        this->radius = radius;
        this->height = height;
        shapeChanged_ = true;
    }
    float radius = 0.5f;
    float height = 2;  // with both round ends
    CapsuleDirection direction = CapsuleDirection::Y;

protected:
    void FillShape(Shape& shape, Vector3 scale) const override;

    FIELDS_OF(Collider, radius, height, direction)
};

}  // namespace Engine
