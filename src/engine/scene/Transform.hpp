// Where an object is, and its place in the tree. World values are worked out when asked for and kept until something
// above changes; local values are kept as they were written. Later children are drawn over earlier ones.
#pragma once
#include <string_view>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class RectTransform;

class Transform : public Component {
public:
    // --- The tree ------------------------------------------------------------------------------
    enum class Keep { World, Local };

    Transform* parent() const { return parent_; }
    void SetParent(Transform* parent, Keep keep = Keep::World);  // becomes its last child; null: a root of its scene
    const std::vector<Transform*>& children() const { return children_; }
    size_t childCount() const { return children_.size(); }
    Transform& child(size_t index) const { return *children_.at(index); }
    int siblingIndex() const;
    void SetSiblingIndex(int index);  // clamped
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling() { SetSiblingIndex(INT32_MAX); }
    bool IsAtOrBelow(const Transform& other) const;
    Transform* Find(std::string_view path) const;            // "Arm/Hand": children by name, inactive ones too
    Transform* FindDescendant(std::string_view name) const;  // a direct child first, then depth first

    // --- Relative to the parent ------------------------------------------------------------------
    Vector3 localPosition() const { return followed_ ? *followed_ : localPosition_; }
    Quaternion localRotation() const { return localRotation_; }
    Vector3 localEuler() const { return ToEuler(localRotation_); }
    Vector3 localScale() const { return localScale_; }
    void SetLocalPosition(Vector3 position);
    void SetLocalRotation(Quaternion rotation);
    void SetLocalEuler(Vector3 degrees) { SetLocalRotation(FromEuler(degrees)); }
    void SetLocalScale(Vector3 scale);
    void ResetLocal();  // no offset, no rotation, scale 1
    // For bullets, of which there are thousands: the local position is always read from a variable of the code that moves them.
    // Null: the transform has its own again.
    void FollowPlace(const Vector3* localPosition);

    // --- In the world ----------------------------------------------------------------------------
    Vector3 position() const { return Vector3(matrix()[3]); }
    Quaternion rotation() const {
        Refresh();
        return worldRotation_;
    }
    Vector3 euler() const { return ToEuler(rotation()); }
    Vector3 scale() const;  // exact unless a parent is both rotated and unevenly scaled
    // Whether the object is scaled evenly, with all above it, and not mirrored; then evenScale says how much.
    bool isEven() const {
        Refresh();
        return !skewed_;
    }
    float evenScale() const { return evenScale_; }
    void SetPosition(Vector3 position);
    void SetRotation(Quaternion rotation);
    void SetEuler(Vector3 degrees) { SetRotation(FromEuler(degrees)); }
    void SetPositionAndRotation(Vector3 position, Quaternion rotation);
    Vector3 forward() const { return rotation() * Engine::forward; }
    Vector3 up() const { return rotation() * Engine::up; }
    Vector3 right() const { return rotation() * Engine::right; }
    const Matrix4& matrix() const {  // from local to world space
        Refresh();
        return worldMatrix_;
    }
    Matrix4 inverseMatrix() const;  // usable with a scale of 0 too: that axis gives 0

    Vector3 PointToWorld(Vector3 point) const { return Vector3(matrix() * Vector4(point, 1)); }
    Vector3 PointToLocal(Vector3 point) const;
    Vector3 DirectionToWorld(Vector3 direction) const { return rotation() * direction; }
    Vector3 VectorToWorld(Vector3 vector) const { return Vector3(matrix() * Vector4(vector, 0)); }
    Vector3 VectorToLocal(Vector3 vector) const { return Vector3(inverseMatrix() * Vector4(vector, 0)); }
    void LookAt(Vector3 point, Vector3 upwards = Engine::up);
    void Rotate(Vector3 axis, float degrees);  // about one of the object's own axes
    void Translate(Vector3 way) { SetPosition(position() + way); }

    // Grows with every change of the world values: a cheap way to see whether something moved since.
    uint32_t version() const {
        Refresh();
        return version_;
    }

    RectTransform* asRect();  // null for objects of the world
    const RectTransform* asRect() const;
    bool IsInInterface() const;  // a rectangle, or below one

protected:
    // A rectangle's position follows from its anchors, so RectTransform adapts its offset to a position that was written directly.
    virtual void OnLocalPositionWritten() {}
    virtual void OnParentSizeChanged() {}
    void StoreLocalPosition(Vector3 position) {
        localPosition_ = position;
        MarkChanged();
    }
    void MarkChanged();
    bool isRect_ = false;

private:
    friend class SceneObject;
    friend class RectTransform;
    friend class Scene;
    friend struct CloneJob;
    friend void Destroy(SceneObject* object);
    friend class TemplateBuilder;

    void Refresh() const {
        if (dirty_) [[unlikely]]
            Compute();
    }
    void Compute() const;
    std::vector<Transform*>& Siblings() const;
    void Detach();

    Transform* parent_ = nullptr;
    std::vector<Transform*> children_;
    const Vector3* followed_ = nullptr;
    Vector3 localPosition_{0};
    mutable uint32_t version_ = 1;
    mutable bool dirty_ = true;    // always true at and below a transform with FollowPlace
    mutable bool skewed_ = false;  // mirrored or unevenly scaled somewhere above: axes are read from the matrix
    mutable float evenScale_ = 1;
    Quaternion localRotation_ = noRotation;
    Vector3 localScale_{1};
    mutable Matrix4 worldMatrix_{1};
    mutable Quaternion worldRotation_ = noRotation;
};

}  // namespace Engine
