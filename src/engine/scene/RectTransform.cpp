/*
 * Works out a rectangle's size and local position from its anchors, pivot, anchored position and
 * size delta. The setters store a value and call Resolve, which passes a new size on to the child
 * rectangles before the components hear of it through OnRectChanged. A local position that is
 * written directly goes the other way, into anchoredPosition_.
 */
#include "engine/scene/RectTransform.hpp"

#include "engine/scene/ComponentLists.hpp"

namespace Engine {

COMPONENT(RectTransform, Transform)

Vector2 RectTransform::AnchorPoint() const {
    const RectTransform* above = parentRect();
    if (!above) return Vector2(0);
    // Measured from the parent's pivot: with anchors 0 and 1, pivot 0, and a parent of width 200
    // with pivot 0.5, x is (0 + 1 * 0 - 0.5) * 200 = -100, the parent's left edge.
    return (anchorMin_ + (anchorMax_ - anchorMin_) * pivot_ - above->pivot_) * above->size_;
}

void RectTransform::Resolve() {
    const RectTransform* above = parentRect();
    // Anchors 0 and 1 in a parent of width 200 with a delta of -20 give 180; where both anchors
    // are equal, the delta is the size.
    const Vector2 size = (anchorMax_ - anchorMin_) * (above ? above->size_ : Vector2(0)) + sizeDelta_;
    const Vector3 local(AnchorPoint() + anchoredPosition_, localPosition().z);
    if (local != localPosition()) StoreLocalPosition(local);
    if (size == size_) return;
    // Must be stored before the children are notified, as they read it from their parent.
    size_ = size;
    NotifyChildren();
    // Goes by index and asks for the size each time, because a hook may add or remove components.
    for (size_t i = 0; i < object().components().size(); ++i) {
        Component& component = *object().components()[i];
        if (component.classInfo().Uses(Hook::OnRectChanged) && component.isActiveAndEnabled())
            ComponentLists::Guarded(component, "OnRectChanged", [](Component& c) { c.OnRectChanged(); });
    }
}

void RectTransform::NotifyChildren() {
    for (Transform* child : children())
        if (RectTransform* rect = child->asRect()) rect->Resolve();
}

void RectTransform::ResolveBelow() {
    // Resolve goes no deeper where the size stays the same, so the loop visits the rectangles
    // below in any case.
    Resolve();
    for (Transform* child : children())
        if (RectTransform* rect = child->asRect()) rect->ResolveBelow();
}

void RectTransform::OnLocalPositionWritten() { anchoredPosition_ = Vector2(localPosition()) - AnchorPoint(); }

void RectTransform::SetAnchors(Vector2 min, Vector2 max) {
    anchorMin_ = min;
    anchorMax_ = max;
    Resolve();
}

void RectTransform::SetPivot(Vector2 pivot) {
    if (pivot == pivot_) return;
    pivot_ = pivot;
    Resolve();
    // Needed besides Resolve, which reaches the children only if the size changes, and a pivot
    // doesn't change it.
    NotifyChildren();  // the children's space begins at the pivot
}

void RectTransform::SetAnchoredPosition(Vector2 position) {
    anchoredPosition_ = position;
    Resolve();
}

void RectTransform::SetSizeDelta(Vector2 delta) {
    sizeDelta_ = delta;
    Resolve();
}

void RectTransform::SetOffsetMin(Vector2 offset) {
    const Vector2 change = offset - offsetMin();
    // Keeps offsetMax where it is: with pivot 0.5, position 0 and delta 100, moving offsetMin from
    // -50 to -30 gives position 10 and delta 80, so offsetMax is still 10 + 40 = 50.
    anchoredPosition_ += change * (Vector2(1) - pivot_);
    SetSizeDelta(sizeDelta_ - change);
}

void RectTransform::SetOffsetMax(Vector2 offset) {
    const Vector2 change = offset - offsetMax();
    anchoredPosition_ += change * pivot_;
    SetSizeDelta(sizeDelta_ + change);
}

// The anchors' share of the size stays, so the whole difference goes into the delta: from size 180
// with delta -20 to size 150 makes it -50.
void RectTransform::SetSize(Vector2 size) { SetSizeDelta(sizeDelta_ + size - size_); }

void RectTransform::WorldCorners(Vector3 corners[4]) const {
    const Rect r = rect();
    corners[0] = PointToWorld({r.x, r.y, 0});
    corners[1] = PointToWorld({r.x, r.yMax(), 0});
    corners[2] = PointToWorld({r.xMax(), r.yMax(), 0});
    corners[3] = PointToWorld({r.xMax(), r.y, 0});
}

void RectTransform::CopyPlacement(const RectTransform& from) {
    anchorMin_ = from.anchorMin_;
    anchorMax_ = from.anchorMax_;
    pivot_ = from.pivot_;
    anchoredPosition_ = from.anchoredPosition_;
    sizeDelta_ = from.sizeDelta_;
    size_ = from.size_;
}

}  // namespace Engine
