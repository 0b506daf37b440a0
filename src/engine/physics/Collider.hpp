// Colliders tell when objects touch: OnTriggerEnter and OnTriggerExit of all components of both objects, once each.
// Which layers meet says Layers. They never push anything.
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

    // A fast thing is tested along its way since the last frame.
    bool swept = false;
    // It was placed anew: its way begins here.
    void ForgetWay();

    // Layers met besides those of the table, a bit for each.
    uint32_t alsoMeets = 0;

    void SetCenter(Vector3 center) {
        this->center = center;
        shapeChanged_ = true;
    }
    Vector3 center{0};

protected:
    friend class Physics;
    virtual void UpdateShape(Shape& shape) const;                   // writes it anew, in place: thousands are, each frame
    virtual void FillShape(Shape& shape, Vector3 scale) const = 0;  // axes and centre are set
    bool shapeChanged_ = true;

private:
    uint32_t id_ = 0;     // in the trigger world; 0: not there
    uint32_t index_ = 0;  // in its list of active colliders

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

    // For what flies by the thousand: the trigger test reads its centre in the world where its mover keeps it, and needn't ask its
    // transform. Its layer and size stay as they are meanwhile. Null: it is as all others are.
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
