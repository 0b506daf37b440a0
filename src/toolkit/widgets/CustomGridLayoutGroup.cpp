/*
 * Lets the base class place all cells, then shifts those of the last line along the start axis;
 * the shift is relative, so the base must come first.
 */
#include "toolkit/widgets/CustomGridLayoutGroup.hpp"

namespace Kestrune::UI {

COMPONENT(CustomGridLayoutGroup, GridLayoutGroup)

void CustomGridLayoutGroup::SetLayoutVertical() {
    GridLayoutGroup::SetLayoutVertical();
    const std::vector<RectTransform*> children = Children();
    const int count = int(children.size());
    if (!count) return;
    const Shape shape = ShapeFor(count);
    const bool isRow = startAxis == Axis::Horizontal;
    // A full last line counts as full, not as 0: 8 cells in fours give 7 % 4 + 1 = 4.
    const int axis = isRow ? 0 : 1, last = (count - 1) % shape.line + 1, missing = (isRow ? shape.columns : shape.rows) - last;
    const int counted = isRow ? int(startCorner) % 2 : int(startCorner) / 2;  // 1: from the right or from below
    const float side = FractionOf(childAlignment)[axis];  // 0: the line stays at the corner where it begins
    // Six cells in rows of four, centred, 110 per step: 2 * 110 * 0.5 = 110 to the right, or -110
    // when counted from the right.
    const float way = float(missing) * (cellSize + spacing)[axis] * (side > 0 ? side - float(counted) : 0);
    for (int i = count - last; i < count; ++i)
        children[size_t(i)]->SetAnchoredPosition(children[size_t(i)]->anchoredPosition() + (isRow ? Vector2(way, 0) : Vector2(0, -way)));
}

}  // namespace Kestrune::UI
