#include "engine/scene/Transform.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

COMPONENT(Transform, Component)

RectTransform* Transform::asRect() { return isRect_ ? static_cast<RectTransform*>(this) : nullptr; }
const RectTransform* Transform::asRect() const { return isRect_ ? static_cast<const RectTransform*>(this) : nullptr; }

bool Transform::IsInInterface() const {
    const Transform* at = this;
    while (at && !at->isRect_) at = at->parent_;
    return at != nullptr;
}

// --- The tree --------------------------------------------------------------------------------

std::vector<Transform*>& Transform::Siblings() const { return parent_ ? parent_->children_ : object().scene().roots_; }

void Transform::Detach() {
    std::erase(Siblings(), this);
    parent_ = nullptr;
}

void Transform::SetParent(Transform* parent, Keep keep) {
    if (parent == parent_) return;
    if (parent && parent->IsAtOrBelow(*this)) throw std::logic_error(Format("\"{0}\" can't go below itself", name()));
    const auto notify = [this](std::string_view hook, void (Component::*call)()) {
        for (size_t i = 0; i < object().components().size(); ++i)
            if (Component& component = *object().components()[i]; component.awake_) ComponentLists::Guarded(component, hook, [call](Component& c) { (c.*call)(); });
    };
    notify("OnBeforeParentChanged", &Component::OnBeforeParentChanged);

    const Vector3 worldPosition = position(), worldScale = scale();
    const Quaternion worldRotation = rotation();
    Scene& scene = parent ? parent->object().scene() : object().scene();
    if (IsInInterface() || (parent && parent->IsInInterface())) RectTransform::MarkTreeChanged();
    Detach();
    parent_ = parent;
    if (&scene != &object().scene()) object().SetSceneBelow(scene);
    Siblings().push_back(this);
    MarkChanged();
    if (isRect_) OnParentSizeChanged();
    if (keep == Keep::World) {
        const Vector3 above = parent ? parent->scale() : Vector3(1);
        const auto divide = [](float a, float b) { return b == 0 ? 0 : a / b; };
        SetLocalScale({divide(worldScale.x, above.x), divide(worldScale.y, above.y), divide(worldScale.z, above.z)});
        SetPositionAndRotation(worldPosition, worldRotation);
    }
    object().RefreshActive();
    notify("OnParentChanged", &Component::OnParentChanged);
}

int Transform::siblingIndex() const {
    const std::vector<Transform*>& siblings = Siblings();
    return int(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Transform::SetSiblingIndex(int index) {
    std::vector<Transform*>& siblings = Siblings();
    std::erase(siblings, this);
    siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), this);
    if (IsInInterface()) RectTransform::MarkTreeChanged();
}

bool Transform::IsAtOrBelow(const Transform& other) const {
    for (const Transform* at = this; at; at = at->parent_)
        if (at == &other) return true;
    return false;
}

Transform* Transform::Find(std::string_view path) const {
    const size_t slash = path.find('/');
    for (Transform* child : children_)
        if (child->name() == path.substr(0, slash)) {
            Transform* found = slash == path.npos ? child : child->Find(path.substr(slash + 1));
            if (found) return found;
        }
    return nullptr;
}

Transform* Transform::FindDescendant(std::string_view name) const {
    if (Transform* found = Find(name)) return found;
    for (const Transform* child : children_)
        if (Transform* found = child->FindDescendant(name)) return found;
    return nullptr;
}

// --- Values ----------------------------------------------------------------------------------

void Transform::MarkChanged() {
    if (dirty_) return;  // all below are dirty too
    dirty_ = true;
    for (Transform* child : children_) child->MarkChanged();
}

void Transform::SetLocalPosition(Vector3 position) {
    StoreLocalPosition(position);
    if (isRect_) OnLocalPositionWritten();
}

void Transform::SetLocalRotation(Quaternion rotation) {
    localRotation_ = rotation;
    MarkChanged();
}

void Transform::SetLocalScale(Vector3 scale) {
    localScale_ = scale;
    MarkChanged();
}

void Transform::FollowPlace(const Vector3* localPosition) {
    followed_ = localPosition;
    MarkChanged();
}

void Transform::ResetLocal() {
    localRotation_ = noRotation;
    localScale_ = Vector3(1);
    SetLocalPosition(Vector3(0));
}

void Transform::Compute() const {
    ++version_;
    dirty_ = followed_;
    const glm::mat3 axes = glm::mat3_cast(localRotation_);
    Vector3 x = axes[0] * localScale_.x, y = axes[1] * localScale_.y, z = axes[2] * localScale_.z, place = localPosition();
    worldRotation_ = localRotation_;
    evenScale_ = localScale_.x;
    skewed_ = localScale_.x != localScale_.y || localScale_.y != localScale_.z || localScale_.x < 0;
    if (parent_) {
        const Matrix4& above = parent_->matrix();
        dirty_ |= parent_->dirty_;
        const Vector3 aboveX(above[0]), aboveY(above[1]), aboveZ(above[2]);
        const auto turn = [&](Vector3 way) { return aboveX * way.x + aboveY * way.y + aboveZ * way.z; };
        x = turn(x);
        y = turn(y);
        z = turn(z);
        place = turn(place) + Vector3(above[3]);
        worldRotation_ = parent_->worldRotation_ * localRotation_;
        evenScale_ *= parent_->evenScale_;
        // Below a mirrored parent, forward and up are where the picture shows them.
        skewed_ |= parent_->skewed_;
        if (parent_->skewed_ && glm::dot(z, z) > 1e-12f && glm::dot(y, y) > 1e-12f) worldRotation_ = LookRotation(z, y);
    }
    worldMatrix_ = {Vector4(x, 0), Vector4(y, 0), Vector4(z, 0), Vector4(place, 1)};
}

Vector3 Transform::scale() const {
    const Matrix4& m = matrix();
    const glm::mat3 axes = glm::mat3_cast(worldRotation_);
    return {glm::dot(Vector3(m[0]), axes[0]), glm::dot(Vector3(m[1]), axes[1]), glm::dot(Vector3(m[2]), axes[2])};
}

Vector3 Transform::PointToLocal(Vector3 point) const {
    const Matrix4& m = matrix();
    if (skewed_ || evenScale_ == 0) return Vector3(inverseMatrix() * Vector4(point, 1));
    const Vector3 way = point - Vector3(m[3]);
    const float shrink = 1 / (evenScale_ * evenScale_);
    return {glm::dot(Vector3(m[0]), way) * shrink, glm::dot(Vector3(m[1]), way) * shrink, glm::dot(Vector3(m[2]), way) * shrink};
}

Matrix4 Transform::inverseMatrix() const {
    const Matrix4& m = matrix();
    const glm::mat3 axes(m);
    const float volume = glm::determinant(axes);
    glm::mat3 inverse;
    if (std::abs(volume) > 1e-12f) inverse = glm::inverse(axes);
    else {
        // An axis without extent gives 0; the others are taken as perpendicular.
        const auto undo = [](Vector3 axis) { return glm::dot(axis, axis) > 1e-12f ? axis / glm::dot(axis, axis) : Vector3(0); };
        inverse = glm::transpose(glm::mat3(undo(axes[0]), undo(axes[1]), undo(axes[2])));
    }
    Matrix4 result(inverse);
    result[3] = Vector4(-(inverse * Vector3(m[3])), 1);
    return result;
}

void Transform::SetPosition(Vector3 position) { SetLocalPosition(parent_ ? parent_->PointToLocal(position) : position); }

void Transform::SetRotation(Quaternion rotation) { SetLocalRotation(parent_ ? glm::conjugate(parent_->rotation()) * rotation : rotation); }

void Transform::SetPositionAndRotation(Vector3 position, Quaternion rotation) {
    SetRotation(rotation);
    SetPosition(position);
}

void Transform::LookAt(Vector3 point, Vector3 upwards) {
    const Vector3 direction = point - position();
    if (glm::dot(direction, direction) > 1e-10f) SetRotation(LookRotation(direction, upwards));
}

void Transform::Rotate(Vector3 axis, float degrees) { SetLocalRotation(localRotation_ * AngleAxis(degrees, axis)); }

}  // namespace Engine
