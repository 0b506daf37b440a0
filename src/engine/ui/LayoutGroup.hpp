// Groups that place their children: in a row, a column or a grid. The children keep their size, except the cells of a grid.
// Inactive children and those that ignore layout don't count.
#pragma once
#include <vector>

#include "engine/core/Enum.hpp"
#include "engine/scene/Component.hpp"
#include "engine/ui/Alignment.hpp"
#include "engine/ui/Layout.hpp"

namespace Engine {

class JsonValue;

// Whole units. In files: a number, [x, y], [left, top, right, bottom] or {"left": 1, ...}.
struct Padding {
    int32_t left = 0, top = 0, right = 0, bottom = 0;

    Vector2 start() const { return {left, top}; }
    Vector2 total() const { return {left + right, top + bottom}; }
    bool operator==(const Padding&) const = default;
};
bool FromJson(Padding& to, const JsonValue& from);
JsonValue ToJson(const Padding& from);

class LayoutGroup : public Component, public LayoutSized, public LayoutController {
public:
    static constexpr bool needsRect = true;

    Padding padding;
    Alignment childAlignment = Alignment::UpperLeft;
    FIELDS(padding, childAlignment)

    void SetLayoutHorizontal() override {}
    void SetLayoutVertical() override {}
    uint64_t LayoutInputs() const override;
    LayoutSizes layoutSizes() const override { return {}; }

protected:
    // The children that count, in their order; the list is valid until the tree changes.
    const std::vector<RectTransform*>& Children() const;
    RectTransform& rectTransform() const { return *transform().asRect(); }

    // Where a block of this length begins, from the left (axis 0) or the top edge (axis 1). A block that is too long may begin
    // before the padding ends.
    float StartOffset(int axis, float length) const;
    static void Place(RectTransform& child, int axis, float offset);
    static void Place(RectTransform& child, int axis, float offset, float length);  // also gives the child this length
    virtual void AddInputs(Fingerprint&) const {}                                   // the fields of a derived class

private:
    struct Child {
        RectTransform* rect;
        std::vector<const LayoutSized*> sized;
    };
    mutable std::vector<Child> known_;  // all active ones
    mutable uint32_t knownVersion_ = ~0u;
    mutable std::vector<RectTransform*> counted_;
};

class LinearLayoutGroup : public LayoutGroup {
public:
    float spacing = 0;
    FIELDS_OF(LayoutGroup, spacing)

protected:
    void LayAlong(int axis, bool controlLength);
    void LayAcross(int axis);
    LayoutSizes SizesAlong(int axis, bool controlLength) const;
    void AddInputs(Fingerprint& inputs) const override { inputs.Add(spacing); }
};

class HorizontalLayoutGroup : public LinearLayoutGroup {
public:
    FIELDS_OF(LinearLayoutGroup)

    void SetLayoutHorizontal() override { LayAlong(0, false); }
    void SetLayoutVertical() override { LayAcross(1); }
    LayoutSizes layoutSizes() const override { return SizesAlong(0, false); }
};

class VerticalLayoutGroup : public LinearLayoutGroup {
public:
    bool controlHeight = false;  // gives the children the height that they ask for
    FIELDS_OF(LinearLayoutGroup, controlHeight)

    void SetLayoutHorizontal() override { LayAcross(0); }
    void SetLayoutVertical() override { LayAlong(1, controlHeight); }
    LayoutSizes layoutSizes() const override { return SizesAlong(1, controlHeight); }

protected:
    void AddInputs(Fingerprint& inputs) const override;
};

class GridLayoutGroup : public LayoutGroup {
public:
    MEMBER_ENUM(Corner, UpperLeft, UpperRight, LowerLeft, LowerRight)
    MEMBER_ENUM(Axis, Horizontal, Vertical)  // whether row after row is filled, or column after column

    Vector2 cellSize{100}, spacing{0};
    Corner startCorner = Corner::UpperLeft;
    Axis startAxis = Axis::Horizontal;
    int columns = 0, rows = 0;  // set one of the two to fix its number; 0: as many as fit
    FIELDS_OF(LayoutGroup, cellSize, spacing, startCorner, startAxis, columns, rows)

    void SetLayoutHorizontal() override;
    void SetLayoutVertical() override;
    LayoutSizes layoutSizes() const override;

protected:
    struct Shape {
        int columns, rows;  // those that are in use
        int line;           // how many cells fill a line along the start axis
    };
    Shape ShapeFor(int count) const;
    void AddInputs(Fingerprint& inputs) const override;
};

// The size that an object has in the eyes of layout groups, and whether they count it at all.
class LayoutElement : public Component, public LayoutSized {
public:
    static constexpr bool needsRect = true;

    float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;
    int layoutPriority = 1;

    LayoutSizes layoutSizes() const override;
    bool ignoreLayout() const override { return ignoreLayout_; }
    void SetIgnoreLayout(bool ignore) { ignoreLayout_ = ignore; }

private:
    bool ignoreLayout_ = false;

    FIELDS(minWidth, minHeight, preferredWidth, preferredHeight, flexibleWidth, flexibleHeight, layoutPriority, ignoreLayout_)
};

// Gives its own object the size that its text or its layout group asks for.
class ContentSizeFitter : public Component, public LayoutController {
public:
    static constexpr bool needsRect = true;

    MEMBER_ENUM(Fit, Unconstrained, MinSize, PreferredSize)

    Fit horizontalFit = Fit::Unconstrained, verticalFit = Fit::Unconstrained;
    FIELDS(horizontalFit, verticalFit)

    void SetLayoutHorizontal() override;
    void SetLayoutVertical() override;
    uint64_t LayoutInputs() const override;
};

}  // namespace Engine
