// A rectangle of the interface. Its anchors are fractions of the parent's rectangle; y points up.
// Sizes and positions are right at any time, also on inactive objects and right after a change.
#pragma once
#include "engine/scene/Transform.hpp"

namespace Engine {

class RectTransform : public Transform {
public:
    RectTransform() { isRect_ = true; }

    Vector2 anchorMin() const { return anchorMin_; }
    Vector2 anchorMax() const { return anchorMax_; }
    Vector2 pivot() const { return pivot_; }
    Vector2 anchoredPosition() const { return anchoredPosition_; }  // of the pivot, from its place between the anchors
    Vector2 sizeDelta() const { return sizeDelta_; }                // how much larger than the anchors' rectangle
    Vector2 offsetMin() const { return anchoredPosition_ - pivot_ * sizeDelta_; }
    Vector2 offsetMax() const { return anchoredPosition_ + (Vector2(1) - pivot_) * sizeDelta_; }
    Vector2 size() const { return size_; }
    Rect rect() const { return {-pivot_.x * size_.x, -pivot_.y * size_.y, size_.x, size_.y}; }  // around the pivot

    void SetAnchors(Vector2 min, Vector2 max);
    void SetAnchorMax(Vector2 anchor) { SetAnchors(anchorMin_, anchor); }
    void SetPivot(Vector2 pivot);
    void SetAnchoredPosition(Vector2 position);
    void SetSizeDelta(Vector2 delta);
    void SetOffsetMin(Vector2 offset);
    void SetOffsetMax(Vector2 offset);
    void SetSize(Vector2 size);  // sets what size() gives, whatever the anchors are
    void SetWidth(float width) { SetSize({width, size_.y}); }
    void SetHeight(float height) { SetSize({size_.x, height}); }

    RectTransform* parentRect() const { return parent() ? parent()->asRect() : nullptr; }
    // Lower left, upper left, upper right, lower right, in world space.
    void WorldCorners(Vector3 corners[4]) const;

    // Grows when something in the interface comes, goes, is switched or changes its place in the tree.
    static uint32_t treeVersion() { return treeVersion_; }
    static void MarkTreeChanged() { ++treeVersion_; }

    void CopyPlacement(const RectTransform& from);  // anchors, pivot, offsets; resolved later
    void ResolveBelow();                            // this rectangle and all below, from scratch

protected:
    void OnLocalPositionWritten() override;
    void OnParentSizeChanged() override { Resolve(); }

private:
    void Resolve();
    Vector2 AnchorPoint() const;  // where the pivot would be without an offset, in the parent's space
    void NotifyChildren();

    static inline uint32_t treeVersion_ = 0;

    Vector2 anchorMin_{0.5f}, anchorMax_{0.5f}, pivot_{0.5f};
    Vector2 anchoredPosition_{0}, sizeDelta_{100}, size_{100};
};

}  // namespace Engine
