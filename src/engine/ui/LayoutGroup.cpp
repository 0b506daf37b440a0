/*
 * Lays out children in rows, columns and grids, reads and writes padding, and fits objects to
 * their content. Layout::Run compares LayoutInputs with the value it saw last and, when they
 * differ, calls SetLayoutHorizontal and then SetLayoutVertical; a setting missing from the
 * fingerprint would therefore not lead to a new layout. The groups take their children from
 * Children, work out offsets from the left and the top, and apply them through Place. In the other
 * direction, layoutSizes tells the parent what a group needs.
 */
#include "engine/ui/LayoutGroup.hpp"

#include <algorithm>
#include <cmath>

#include "engine/core/JsonValue.hpp"
#include "engine/core/Record.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

COMPONENT(LayoutGroup, Component)
COMPONENT(LinearLayoutGroup, LayoutGroup)
COMPONENT(HorizontalLayoutGroup, LinearLayoutGroup)
COMPONENT(VerticalLayoutGroup, LinearLayoutGroup)
COMPONENT(GridLayoutGroup, LayoutGroup)
COMPONENT(LayoutElement, Component)
COMPONENT(ContentSizeFitter, Component)

// --- Padding -----------------------------------------------------------------------------------

bool FromJson(Padding& to, const JsonValue& from) {
    const auto whole = [](const JsonValue& value) { return int32_t(value.AsInt()); };
    if (from.IsNumber()) {
        to = {whole(from), whole(from), whole(from), whole(from)};
        return true;
    }
    if (from.IsArray()) {
        const std::vector<JsonValue>& sides = from.items;
        if (!std::all_of(sides.begin(), sides.end(), [](const JsonValue& side) { return side.IsNumber(); })) return false;
        // Two numbers repeat, [8, 4] becoming 8, 4, 8, 4. The values go in by the order in which
        // Padding declares its sides, which has to be the one that ToJson writes.
        if (sides.size() == 2) to = {whole(sides[0]), whole(sides[1]), whole(sides[0]), whole(sides[1])};
        else if (sides.size() == 4) to = {whole(sides[0]), whole(sides[1]), whole(sides[2]), whole(sides[3])};
        else return false;
        return true;
    }
    if (!from.IsObject()) return false;
    for (const JsonValue::Member& member : from.members)
        for (const auto& [name, side] : {std::pair("left", &to.left), std::pair("top", &to.top), std::pair("right", &to.right), std::pair("bottom", &to.bottom)})
            if (member.name == name && member.value.IsNumber()) *side = whole(member.value);
    return true;
}

JsonValue ToJson(const Padding& from) {
    JsonValue list = JsonValue::Array();
    for (const int32_t side : {from.left, from.top, from.right, from.bottom}) list.items.push_back(side);
    return list;
}

// --- All groups --------------------------------------------------------------------------------

const std::vector<RectTransform*>& LayoutGroup::Children() const {
    if (knownVersion_ != RectTransform::treeVersion()) {
        knownVersion_ = RectTransform::treeVersion();
        known_.clear();
        for (Transform* child : transform().children()) {
            // Asks for the child's own switch, so that a group below an inactive object can be
            // laid out too.
            if (!child->asRect() || !child->object().activeSelf()) continue;
            known_.push_back({child->asRect(), {}});
            for (const Component* component : child->object().components())
                if (const auto* sized = component->enabled() ? dynamic_cast<const LayoutSized*>(component) : nullptr) known_.back().sized.push_back(sized);
        }
    }
    // ignoreLayout is asked at each call, as its answer may change while the tree doesn't. The
    // returned list is refilled by the next call, so a caller that changes children while going
    // through it needs a copy.
    counted_.clear();
    for (const Child& child : known_)
        if (std::none_of(child.sized.begin(), child.sized.end(), [](const LayoutSized* sized) { return sized->ignoreLayout(); })) counted_.push_back(child.rect);
    return counted_;
}

uint64_t LayoutGroup::LayoutInputs() const {
    Fingerprint inputs;
    inputs.Add(rectTransform().size()).Add(padding).Add(childAlignment);
    for (const RectTransform* child : Children()) inputs.Add(child->object().id()).Add(child->size());
    AddInputs(inputs);
    return inputs.value();
}

float LayoutGroup::StartOffset(int axis, float length) const {
    // In a width of 100 with padding 10 on both sides, content 50 long leaves 30 free; a fraction
    // of 0.5 starts it at 10 + 15 = 25.
    const float free = rectTransform().size()[axis] - padding.total()[axis] - length;
    return padding.start()[axis] + free * FractionOf(childAlignment)[axis];
}

void LayoutGroup::Place(RectTransform& child, int axis, float offset) { Place(child, axis, offset, child.size()[axis]); }

void LayoutGroup::Place(RectTransform& child, int axis, float offset, float length) {
    constexpr Vector2 upperLeft(0, 1);
    // Read before the anchors change, since that can change the size; the axis not being set gets
    // its old size back.
    Vector2 size = child.size();
    if (child.anchorMin() != upperLeft || child.anchorMax() != upperLeft) child.SetAnchors(upperLeft, upperLeft);
    size[axis] = length;
    if (size != child.size()) child.SetSize(size);
    Vector2 position = child.anchoredPosition();
    // Offsets count down from the top, positions count up: offset 10, length 40 and pivot.y 0.5
    // give -30.
    position[axis] = axis == 0 ? offset + length * child.pivot().x : -offset - length * (1 - child.pivot().y);
    if (position != child.anchoredPosition()) child.SetAnchoredPosition(position);
}

// --- Rows and columns --------------------------------------------------------------------------

namespace {

float LengthOf(const RectTransform& child, int axis, bool control) {
    // Without control, or where no component asks for a length, the child keeps its own instead of
    // shrinking to 0.
    const float asked = control ? Layout::SizesOf(child).preferred[axis] : 0;
    return asked > 0 ? asked : child.size()[axis];
}

}  // namespace

void LinearLayoutGroup::LayAlong(int axis, bool controlLength) {
    const std::vector<RectTransform*> children = Children();  // a copy: a child that is told its new size may change the list
    // Takes back the one gap too many: three children of 20 with spacing 5 give 70.
    float total = -spacing;
    for (const RectTransform* child : children) total += LengthOf(*child, axis, controlLength) + spacing;
    // Children that don't fit begin at the padding, whatever the alignment, and stand out at the
    // far end.
    float offset = std::max(StartOffset(axis, total), padding.start()[axis]);
    for (RectTransform* child : children) {
        const float length = LengthOf(*child, axis, controlLength);
        Place(*child, axis, offset, length);
        offset += length + spacing;
    }
}

void LinearLayoutGroup::LayAcross(int axis) {
    const std::vector<RectTransform*> children = Children();
    for (RectTransform* child : children) Place(*child, axis, StartOffset(axis, child->size()[axis]));
}

LayoutSizes LinearLayoutGroup::SizesAlong(int axis, bool controlLength) const {
    const std::vector<RectTransform*>& children = Children();
    Vector2 size(0);
    for (const RectTransform* child : children) {
        size[axis] += LengthOf(*child, axis, controlLength) + spacing;
        size[1 - axis] = std::max(size[1 - axis], child->size()[1 - axis]);
    }
    if (!children.empty()) size[axis] -= spacing;
    LayoutSizes sizes;
    sizes.min = sizes.preferred = size + padding.total();
    return sizes;
}

void VerticalLayoutGroup::AddInputs(Fingerprint& inputs) const {
    LinearLayoutGroup::AddInputs(inputs);
    if (!controlHeight) return;
    // The height a child asks for can change while its size doesn't, so the sizes added by
    // LayoutInputs aren't enough.
    for (const RectTransform* child : Children()) inputs.Add(LengthOf(*child, 1, true));
}

// --- Grids -------------------------------------------------------------------------------------

GridLayoutGroup::Shape GridLayoutGroup::ShapeFor(int count) const {
    // Rounds up: 7 children by 3 make 3 lines. Testing first also keeps the sum from overflowing
    // when `by` is INT32_MAX.
    const auto divide = [count](int by) { return count > by ? (count + by - 1) / by : 1; };
    const auto fitting = [this](int axis) {
        const float step = cellSize[axis] + spacing[axis];
        if (step <= 0) return INT32_MAX;
        // n cells have n - 1 gaps, so one spacing is added: 100 wide with cells of 30 and spacing
        // 5 gives 105 / 35 = 3. The small extra keeps an exact fit from being rounded down.
        return std::max(1, int((rectTransform().size()[axis] - padding.total()[axis] + spacing[axis] + 0.001f) / step));
    };
    int across = columns > 0 ? columns : rows > 0 ? divide(rows) : fitting(0);
    int down = columns > 0 ? divide(columns) : rows > 0 ? rows : fitting(1);
    // How many cells are filled before the next line begins. The clamps below then cut the shape
    // to what the children occupy, so that two children in a row of four columns are aligned as a
    // block of two.
    const int line = startAxis == Axis::Horizontal ? across : down;
    const int lines = divide(line);
    if (startAxis == Axis::Horizontal) {
        across = std::clamp(across, 1, std::max(count, 1));
        down = std::clamp(down, 1, lines);
    } else {
        down = std::clamp(down, 1, std::max(count, 1));
        across = std::clamp(across, 1, lines);
    }
    return {across, down, line};
}

void GridLayoutGroup::SetLayoutHorizontal() {
    const std::vector<RectTransform*> children = Children();
    for (RectTransform* child : children) {
        Place(*child, 0, 0, cellSize.x);
        Place(*child, 1, 0, cellSize.y);
    }
}

void GridLayoutGroup::SetLayoutVertical() {
    const std::vector<RectTransform*> children = Children();
    const Shape shape = ShapeFor(int(children.size()));
    const Vector2 block = Vector2(shape.columns, shape.rows) * (cellSize + spacing) - spacing;
    const Vector2 start(StartOffset(0, block.x), StartOffset(1, block.y));
    for (size_t i = 0; i < children.size(); ++i) {
        // With 3 to a line, child 7, counted from 0, is the second in the third line.
        const int along = int(i) % shape.line, line = int(i) / shape.line;
        int column = startAxis == Axis::Horizontal ? along : line;
        int row = startAxis == Axis::Horizontal ? line : along;
        // Odd corners count columns from the right, corners from 2 on count rows from the bottom,
        // so the order of that enum matters.
        if (int(startCorner) % 2) column = shape.columns - 1 - column;
        if (int(startCorner) / 2) row = shape.rows - 1 - row;
        Place(*children[i], 0, start.x + (cellSize.x + spacing.x) * float(column), cellSize.x);
        Place(*children[i], 1, start.y + (cellSize.y + spacing.y) * float(row), cellSize.y);
    }
}

LayoutSizes GridLayoutGroup::layoutSizes() const {
    const Shape shape = ShapeFor(int(Children().size()));
    LayoutSizes sizes;
    sizes.min = sizes.preferred = Vector2(shape.columns, shape.rows) * (cellSize + spacing) - spacing + padding.total();
    return sizes;
}

void GridLayoutGroup::AddInputs(Fingerprint& inputs) const { inputs.Add(cellSize).Add(spacing).Add(startCorner).Add(startAxis).Add(columns).Add(rows); }

// --- Sizes -------------------------------------------------------------------------------------

LayoutSizes LayoutElement::layoutSizes() const {
    LayoutSizes sizes;
    sizes.min = {minWidth, minHeight};
    sizes.preferred = {preferredWidth, preferredHeight};
    sizes.flexible = {flexibleWidth, flexibleHeight};
    sizes.priority = layoutPriority;
    return sizes;
}

namespace {

void FitAxis(RectTransform& rect, int axis, ContentSizeFitter::Fit fit) {
    if (fit == ContentSizeFitter::Fit::Unconstrained) return;
    const LayoutSizes sizes = Layout::SizesOf(rect);
    Vector2 size = rect.size();
    size[axis] = fit == ContentSizeFitter::Fit::MinSize ? sizes.min[axis] : sizes.preferred[axis];
    if (size != rect.size()) rect.SetSize(size);
}

}  // namespace

// Runs before the height, which may depend on the new width, as with wrapped text.
void ContentSizeFitter::SetLayoutHorizontal() { FitAxis(*transform().asRect(), 0, horizontalFit); }
void ContentSizeFitter::SetLayoutVertical() { FitAxis(*transform().asRect(), 1, verticalFit); }

uint64_t ContentSizeFitter::LayoutInputs() const {
    const LayoutSizes sizes = Layout::SizesOf(*transform().asRect());
    // Its own size is part of this, so a size set from elsewhere is fitted again.
    return Fingerprint().Add(sizes.min).Add(sizes.preferred).Add(transform().asRect()->size()).Add(horizontalFit).Add(verticalFit).value();
}

}  // namespace Engine
