// Where the rows of a list lie, and which of them show. Knows numbers only; UIListView makes the rows.
// A list is a grid with one item a line. Places are measured from the content's upper left corner, y down.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/Math.hpp"
#include "engine/ui/Alignment.hpp"
#include "engine/ui/LayoutGroup.hpp"

namespace Tillgrove::UI {

struct LayoutSetting {
    MEMBER_ENUM(LayoutMode, Vertical = 1, Horizontal = 2, Grid = 3)
    using Axis = GridLayoutGroup::Axis;

    LayoutMode layoutMode = LayoutMode::Vertical;
    int column = 1, row = 1;          // how many items a grid's line has, by its axis; 0: as many as fit
    Axis startAxis = Axis::Vertical;  // Horizontal: a row is filled before the next one, and the grid scrolls up and down
    Padding padding;
    Vector2 spacing{10};
    bool autoItemSize = false;  // each row says how large it is; not in grids
    Vector2 itemSize{160, 42};
    Alignment itemAlignment = Alignment::MiddleCenter;  // of a list that doesn't fill its area
    FIELDS(layoutMode, column, row, startAxis, padding, spacing, autoItemSize, itemSize, itemAlignment)
};

class ListLayout {
public:
    LayoutSetting setting;
    Vector2 viewport{0};

    struct Range {
        int first = 0, end = 0;
        bool operator==(const Range&) const = default;
    };

    int count() const { return count_; }
    int axis() const;  // the axis along which the list scrolls: 0 is x, 1 is y
    int ItemsInLine() const;

    void Clear() { SetCount(0); }
    void SetCount(int count);                  // of items that all have the setting's size
    void Insert(int index, Vector2 measured);  // the size counts only with autoItemSize
    void Remove(int index);
    void SetSize(int index, Vector2 measured);

    Vector2 SizeOf(int index) const;
    Vector2 PlaceOf(int index) const;  // the item's upper left corner
    Vector2 ContentSize() const;
    // What shows when the viewport's corner lies at that offset. Items that begin up to overflow behind its end count too.
    Range InView(Vector2 offset, float overflow = 0) const;
    Range FullyInView(Vector2 offset) const;

    Vector2 OffsetAt(Vector2 normalizedPosition) const;  // 0 to 1 a side, y 1 at the top
    Vector2 NormalizedPositionOf(int index) const;       // the scroll position that brings the item to the beginning of the viewport

private:
    bool IsMeasured() const { return setting.autoItemSize && setting.layoutMode != LayoutSetting::LayoutMode::Grid; }
    int LineCount() const;
    float StartOf(int line) const;  // with the padding, without alignment
    int LineAt(float place) const;  // the last line that begins at or before this place; at least 0
    float LengthOf(int line) const;
    const std::vector<float>& Ends() const;

    int count_ = 0;
    std::vector<Vector2> measured_;
    mutable std::vector<float> ends_;  // where each measured item ends, without the padding; as far as it is known
};

}  // namespace Tillgrove::UI
