// Where layout groups put their children, and when they do it anew.
#include "engine/ui/Layout.hpp"

#include "InterfaceTest.hpp"
#include "engine/ui/LayoutGroup.hpp"
#include "engine/ui/Text.hpp"

using namespace Engine;

namespace {

// Puts children of known sizes into layout groups and compares where they end up, counted to the
// right and down from the group's upper left corner. A frame has to pass before places are read,
// since the groups do their work then; Layout::Rebuild does it at once. The tables of cases hold
// places worked out by hand, for rows and columns first and then for grids. The last two tests
// look at what sets off a new layout and at a group that grows with its content.
class LayoutTest : public InterfaceTest {
protected:
    // The left and the upper edge of each child, from the upper left corner of its parent.
    static std::vector<Vector2> Places(const RectTransform& group) {
        std::vector<Vector2> places;
        for (const Transform* child : group.children()) {
            const Rect rect = child->asRect()->rect();
            // The position of a child is that of its pivot, and its rect is measured from the
            // pivot too, so their sum is the corner wherever the pivot lies.
            const Vector2 corner = Vector2(child->localPosition()) + Vector2(rect.x, rect.yMax());
            places.push_back({corner.x - group.rect().x, group.rect().yMax() - corner.y});
        }
        return places;
    }
};

struct Line {
    const char* name;
    Alignment alignment;
    Vector2 size;  // of the group; its children are 100 x 40 and 60 x 80, 10 apart, with a padding of 5, 6, 7, 8
    std::vector<Vector2> row, column;
};

TEST_F(LayoutTest, RowsAndColumnsKeepTheSizeOfTheirChildren) {
    // Padding is left, top, right, bottom. For the row in the middle: the children take 100 + 10 +
    // 60 = 170, the space is 300 - 5 - 7 = 288, so A starts at 5 + 118 / 2 = 64. In the group that
    // is too small the children start at the padding along the row, but stay centred across it: B
    // is 80 high in a space of 60 and starts at 6 - 10 = -4.
    const Line cases[] = {
        {"upper left", Alignment::UpperLeft, {300, 300}, {{5, 6}, {115, 6}}, {{5, 6}, {5, 56}}},
        {"middle", Alignment::MiddleCenter, {300, 300}, {{64, 129}, {174, 109}}, {{99, 84}, {119, 134}}},
        {"lower right", Alignment::LowerRight, {300, 300}, {{123, 252}, {233, 212}}, {{193, 162}, {233, 212}}},
        {"too small", Alignment::MiddleCenter, {112, 74}, {{5, 16}, {115, -4}}, {{5, 6}, {25, 56}}},
    };
    for (const Line& wanted : cases) {
        SCOPED_TRACE(wanted.name);
        // Generic, as it serves both kinds of group, which get the same children and settings.
        const auto lay = [&](auto& group) {
            group.childAlignment = wanted.alignment;
            group.spacing = 10;
            group.padding = {5, 6, 7, 8};
            Add("A", {100, 40}, {0, 0}, &group.transform());
            // The odd pivot must make no difference to the places.
            Add("B", {60, 80}, {0, 0}, &group.transform()).SetPivot({1, 0});
            PassFrames(1);
            return Places(*group.transform().asRect());
        };
        EXPECT_EQ(lay(Add("Row", wanted.size).object().Add<HorizontalLayoutGroup>()), wanted.row);
        EXPECT_EQ(lay(Add("Column", wanted.size).object().Add<VerticalLayoutGroup>()), wanted.column);
    }
}

struct Grid {
    const char* name;
    // A 0 for columns or rows leaves that number open.
    int count, columns, rows;
    GridLayoutGroup::Corner corner;
    GridLayoutGroup::Axis axis;
    Alignment alignment;
    std::vector<Vector2> first, last;  // places of the first two cells and of the last one; the group measures 350 x 350
};

TEST_F(LayoutTest, GridsFillLineByLine) {
    using G = GridLayoutGroup;
    // A cell takes 100 x 50 and a gap of 10, so three columns need 320 of the 350 and a fourth
    // wouldn't fit. Two columns and two rows measure 210 x 110, which puts the middle case at (70,
    // 120). A single cell counts as one column even where three are fixed: aligned to the right it
    // starts at 350 - 100 = 250, not at 350 - 320 = 30.
    const Grid cases[] = {
        {"as many as fit", 5, 0, 0, G::Corner::UpperLeft, G::Axis::Horizontal, Alignment::UpperLeft, {{0, 0}, {110, 0}}, {{110, 60}}},
        {"fixed columns", 5, 2, 0, G::Corner::UpperLeft, G::Axis::Horizontal, Alignment::UpperLeft, {{0, 0}, {110, 0}}, {{0, 120}}},
        {"fixed rows, columns first", 5, 0, 2, G::Corner::UpperLeft, G::Axis::Vertical, Alignment::UpperLeft, {{0, 0}, {0, 60}}, {{220, 0}}},
        {"from the lower right", 4, 2, 0, G::Corner::LowerRight, G::Axis::Horizontal, Alignment::UpperLeft, {{110, 60}, {0, 60}}, {{0, 0}}},
        {"in the middle", 4, 2, 0, G::Corner::UpperLeft, G::Axis::Horizontal, Alignment::MiddleCenter, {{70, 120}, {180, 120}}, {{180, 180}}},
        {"one cell in three columns", 1, 3, 0, G::Corner::UpperLeft, G::Axis::Horizontal, Alignment::UpperRight, {{250, 0}}, {{250, 0}}},
    };
    for (const Grid& wanted : cases) {
        SCOPED_TRACE(wanted.name);
        G& group = Add("Grid", {350, 350}).object().Add<G>();
        group.cellSize = {100, 50};
        group.spacing = {10, 10};
        group.columns = wanted.columns;
        group.rows = wanted.rows;
        group.startCorner = wanted.corner;
        group.startAxis = wanted.axis;
        group.childAlignment = wanted.alignment;
        // The cells start at 7 x 7 to show that the group gives them its own cell size.
        for (int i = 0; i < wanted.count; ++i) Add("Cell", {7, 7}, {0, 0}, &group.transform());
        PassFrames(1);
        const std::vector<Vector2> places = Places(*group.transform().asRect());
        for (size_t i = 0; i < wanted.first.size(); ++i) EXPECT_EQ(places[i], wanted.first[i]);
        EXPECT_EQ(places.back(), wanted.last[0]);
        EXPECT_EQ(group.transform().child(0).asRect()->size(), Vector2(100, 50));
    }
}

TEST_F(LayoutTest, ChangesAreNoticedAndNothingElseMoves) {
    RectTransform& column = Add("Column", {100, 500});
    auto& group = column.object().Add<VerticalLayoutGroup>();
    RectTransform& a = Add("A", {100, 40}, {0, 0}, &column);
    RectTransform& b = Add("B", {100, 40}, {0, 0}, &column);
    RectTransform& c = Add("C", {100, 40}, {0, 0}, &column);
    const auto top = [&](const RectTransform& rect) {
        PassFrames(1);
        // The distance from the group's upper edge to that of the child. It counts on the child
        // being anchored to the upper edge with its pivot in the middle: at y = -20 a height of 40
        // gives 0.
        return -rect.anchoredPosition().y - rect.size().y / 2;
    };
    EXPECT_EQ(top(c), 80);
    b.SetHeight(100);
    EXPECT_EQ(top(c), 140) << "resized";
    b.object().SetActive(false);
    EXPECT_EQ(top(c), 40) << "switched off";
    b.object().SetActive(true);
    // B is active again by now, so only this element keeps it out of the column; C stays at 40,
    // right below A.
    b.object().Add<LayoutElement>().SetIgnoreLayout(true);
    EXPECT_EQ(top(c), 40) << "ignored";
    group.spacing = 5;
    EXPECT_EQ(top(c), 45) << "the group's own field";
    c.SetAsFirstSibling();
    EXPECT_EQ(top(c), 0) << "reordered";
    Destroy(&c.object());
    EXPECT_EQ(top(a), 0) << "destroyed";
    // Moving a child is no reason for a new layout, so the place lasts until something asks for
    // one, here the Rebuild below.
    a.SetAnchoredPosition({200, 0});
    PassFrames(1);
    EXPECT_EQ(a.anchoredPosition(), Vector2(200, 0)) << "an animation may move a child";
    Layout::Rebuild(column);
    EXPECT_EQ(top(a), 0);
}

TEST_F(LayoutTest, ContentGrowsWithWhatItHolds) {
    RectTransform& content = Add("Content", {500, 10});
    auto& group = content.object().Add<VerticalLayoutGroup>();
    // The group sets the heights of its children from what they ask for, so the height of 1 they
    // are made with doesn't count.
    group.controlHeight = true;
    group.padding = {0, 10, 0, 20};
    content.object().Add<ContentSizeFitter>().verticalFit = ContentSizeFitter::Fit::PreferredSize;
    Text& text = Add("Text", {500, 1}, {0, 0}, &content).object().Add<Text>();
    text.fontSize = 20;
    text.text = "one line";
    LayoutElement& block = Add("Block", {500, 1}, {0, 0}, &content).object().Add<LayoutElement>();
    block.minHeight = 300;
    Layout::Rebuild(content);
    const float oneLine = text.preferredHeight();
    // Upper padding, the text rounded up to whole units, the block's minimum and the lower
    // padding. The block has no preferred height, so its minimum counts instead.
    EXPECT_EQ(content.size().y, 10 + std::ceil(oneLine) + 300 + 20);
    text.text = "two\nlines";
    // Both children change before the one frame, which has to take up the two changes together,
    // this time without a call to Rebuild.
    block.minHeight = 400;
    PassFrames(1);
    // Makes sure that the text really has become higher, as the next check takes its height from
    // the text itself.
    EXPECT_GT(text.preferredHeight(), oneLine * 1.5f);
    EXPECT_EQ(content.size().y, 10 + std::ceil(text.preferredHeight()) + 400 + 20);
}

}  // namespace
