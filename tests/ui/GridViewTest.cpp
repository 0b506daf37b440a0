// Grids that use their cells again, from every corner.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/InterfaceTest.hpp"
#include "ui/list/GridView.hpp"

using namespace Kestrune;

namespace {

// Checks which cells a grid makes, which items it fills them with and where they lie. Open writes
// a small template with the layout fields of the test, clones it and hooks onUpdateItem, so that
// filled lists the item indices in the order they were asked for and cells the objects used.
// Nothing is filled until the test calls Init with a count.
class GridViewTest : public InterfaceTest {
protected:
    // The fields are spliced in after "spacing": 10 and its comma, so they need at least one entry
    // and no comma of their own. Forgetting the templates first makes the new text count, as each
    // call writes the same name.
    GridView& Open(const std::string& fields) {
        Template::Forget();
        assets.Write("prefabs/Gems.jsonc", R"({ "size": [320, 210], "Graphic": {}, "GridView": {}, "ScrollRect": { "viewport": "/View", "content": "/Content" },
            "/View": { "at": "fill", "/Content": { "at": "wide top", "size": 100, "VerticalLayoutGroup": {},
                "/Cells": { "size": [320, 210], "GridLayoutGroup": { "spacing": 10, )" +
                                               fields + R"( }, "/1": { "Image": {} }, "/2": { "Image": {} } } } } })");
        GridView& grid = *Clone(*Template::Find("Gems"), &canvas->transform()).Get<GridView>();
        grid.onUpdateItem = [this](SceneObject& cell, int index) {
            cells.insert(&cell);
            filled.push_back(index);
        };
        return grid;
    }

    AssetFolder assets;
    // A set, so a cell that is filled again counts once.
    std::set<SceneObject*> cells;
    std::vector<int> filled;
};

TEST_F(GridViewTest, CellsThatLeaveAreFilledForOthers) {
    GridView& grid = Open(R"("cellSize": 100, "columns": 3)");
    grid.Init(0);
    EXPECT_TRUE(filled.empty());
    grid.Init(300);
    // Two lines of 100 with 10 between them fill the height of 210; a third is kept ready, which
    // makes 3 * 3 cells.
    EXPECT_EQ(filled.size(), 9u) << "two lines and the next one";
    for (const float y : {0.8f, 0.5f, 0.0f, 0.5f, 1.0f}) {
        grid.Get<ScrollRect>()->SetVerticalNormalizedPosition(y);
        PassFrames(1);
    }
    EXPECT_LE(cells.size(), 12u);
    EXPECT_TRUE(grid.GetItem(0)->activeInHierarchy());
    // An item out of view has no cell.
    EXPECT_EQ(grid.GetItem(50), nullptr);

    filled.clear();
    grid.Reload(2);
    EXPECT_EQ(filled, (std::vector{0, 1}));
    EXPECT_EQ(grid.object().AllBelow<Image>().size(), 2u);
    grid.Dispose();
    EXPECT_EQ(grid.object().AllBelow<Image>(true).size(), 1u) << "only the one that cells are copied from";
}

TEST_F(GridViewTest, TheFirstCellLiesInItsCorner) {
    struct Case {
        const char* corner;
        Vector2 first;
    };
    // The view is 320 by 210 around the origin, so the centre of the upper left cell lies at -160
    // + 50 and 105 - 50.
    for (const Case& c : {Case{"UpperLeft", {-110, 55}}, Case{"UpperRight", {110, 55}}, Case{"LowerLeft", {-110, -55}}, Case{"LowerRight", {110, -55}}}) {
        GridView& grid = Open(std::string(R"("cellSize": 100, "columns": 3, "startCorner": ")") + c.corner + "\"");
        grid.Init(30);
        const Vector3 place = grid.GetItem(0)->transform().position();
        EXPECT_NEAR(place.x, c.first.x, 0.1f) << c.corner;
        EXPECT_NEAR(place.y, c.first.y, 0.1f) << c.corner;
    }
}

TEST_F(GridViewTest, AFixedNumberOfColumnsHoldsAlsoWhereColumnsAreFilledFirst) {
    GridView& grid = Open(R"("cellSize": 100, "columns": 3, "startAxis": "Vertical")");
    grid.Init(10);
    EXPECT_EQ(grid.GetItemPosition(9), Vector2(220, -110));
    EXPECT_THAT(grid.GetItem(9)->name(), testing::EndsWith("9"));
}

TEST_F(GridViewTest, AtLeastOneCellStandsInALine) {
    GridView& grid = Open(R"("cellSize": 1000)");
    grid.Init(5);
    // A cell of 1000 is wider than the view, yet a line holds one, so item 1 lies a cell and a gap
    // further down.
    EXPECT_EQ(grid.GetItemPosition(1).y, -1010);
}

}  // namespace
