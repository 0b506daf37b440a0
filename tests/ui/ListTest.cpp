// Lists as templates draw them: which rows exist, what they hear, and what a finger does to them.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InterfaceTest.hpp"
#include "engine/ui/RectMask.hpp"
#include "ui/list/UIListView.hpp"

using namespace Engine;
using namespace Tillgrove::UI;
using testing::ElementsAre;

namespace {

// Builds lists from templates written as JSON, fills them with items and compares the rows that
// exist with those that should show. The fixture writes three list templates before each test;
// Open clones one, calls Init and adds items captioned with their index. Rows are looked at only
// after a frame has passed, while items and selection can be checked right away. TestRow stands in
// each template as the row and records what the list tells it. Rows, RowOf and Rest read the list
// opened last.
class TestRow : public UIListItemViewBase {
public:
    // Starts the record anew, while the property changes below are appended to it. So told holds
    // what happened since the row last got an item.
    void OnCommitData(ListItem& item) override {
        UIListItemViewBase::OnCommitData(item);
        told = "commit " + item.Caption();
        ++made;
    }
    void OnDataPropertyChanged(std::string_view key) override { told += " " + std::string(key); }
    void OnItemSelect() override { isSelected = true; }
    void OnItemDeselect() override { isSelected = false; }
    // The item's tag serves as its height, which lets a test choose the size of each row.
    Vector2 MeasureSize(const ListItem& item) override { return {400, float(item.IntTag())}; }

    std::string told;
    bool isSelected = false;
    // Shared by all rows and counted per commit, not per object; the fixture sets it back to 0.
    static inline int made = 0;
    FIELDS()
};
COMPONENT(TestRow, UIListItemViewBase)

constexpr const char* row = R"("size": [400, 42], "Image": {}, "TestRow": {}, "/Buy": { "at": "right", "size": 40, "Image": {}, "Button": {} })";

class ListTest : public InterfaceTest {
protected:
    // Templates of the same names may be left from the test before, so they are forgotten before
    // the new ones are written.
    ListTest() {
        Template::Forget();
        TestRow::made = 0;
        Write("List", R"("VerticalLayoutGroup": { "spacing": 10 })");
        Write("Grid", R"("GridLayoutGroup": { "cellSize": 100, "spacing": 10, "columns": 3, "childAlignment": "UpperCenter" })");
        Write("Measured", R"("VerticalLayoutGroup": { "spacing": 10 })", R"("m_LayoutSetting": { "autoItemSize": true })");
    }
    // The time scale is global, and a test that stops time would stop it for the next one too.
    ~ListTest() override { Time::SetTimeScale(1); }

    // The group becomes the layout of ItemPanel, the fields go into the UIListView itself. Two
    // samples are drawn in the panel, and the view that shows them is 400 by 200.
    void Write(const std::string& name, const std::string& group, const std::string& fields = "") {
        assets.Write("prefabs/" + name + ".jsonc", R"({ "size": [400, 200], "Graphic": {}, "UIListView": { )" + fields + R"( },
            "ScrollRect": { "viewport": "/View", "content": "/Content" },
            "/View": { "at": "fill", "RectMask": {}, "/Content": { "at": "wide top", "size": 100, "VerticalLayoutGroup": {}, "ContentSizeFitter": { "verticalFit": "PreferredSize" },
                "/ItemPanel": { "size": [400, 100], )" +
                                                       group + R"(, "/Row": { )" + row + R"( }, "/Sample": { )" + row + " } } } } }");
    }
    // Also makes this the list that Rows, RowOf and Rest look at, so after a second call they no
    // longer see the first.
    UIListView& Open(const std::string& name, int count) {
        UIListView& view = *Clone(*Template::Find(name), &canvas->transform()).Get<UIListView>();
        list = &view;
        view.Init();
        for (int i = 0; i < count; ++i) view.AddItem(std::to_string(i), nullptr);
        return view;
    }
    std::vector<std::string> Rows() const {
        std::vector<std::string> rows;
        for (const TestRow* shown : list->object().AllBelow<TestRow>()) rows.push_back(shown->Data()->Caption());
        return rows;
    }
    // Only for an item that has a row at the moment, since the view is dereferenced unchecked. A
    // row of another type throws std::bad_cast.
    TestRow& RowOf(int index) const { return dynamic_cast<TestRow&>(*list->ItemToView(index)); }
    // Whether a player sees the rows where they belong, without a trace of their entry.
    bool Rest() const {
        // Hidden rows are looked at too, but one without an item is passed over.
        const std::vector<TestRow*> rows = list->object().AllBelow<TestRow>(true);
        return std::all_of(rows.begin(), rows.end(),
                           [](TestRow* shown) { return !shown->Data() || (shown->Alpha() == 1 && Near(shown->transform().localScale(), Vector3(1))); });
    }

    AssetFolder assets;
    Ref<UIListView> list;
};

TEST_F(ListTest, OnlyTheRowsThatShowExist) {
    UIListView& view = Open("List", 100);
    std::string gone;
    view.onItemRemoveFromView.AddListener([&](ListItem& item) { gone += item.Caption() + " "; });
    PassFrames(1);
    // A row of 42 and a gap of 10 make steps of 52, so row 3 ends at 3 * 52 + 42 = 198, just
    // within the height of 200.
    EXPECT_THAT(Rows(), ElementsAre("0", "1", "2", "3"));
    // There is no gap after the last row, hence the 10 taken off.
    EXPECT_EQ(view.ContentSize(), Vector2(400, 100 * 52 - 10));
    // The view's top is at 100, and half a row of 42 below it is the row's middle.
    EXPECT_EQ(RowOf(0).transform().PointToWorld(Vector3(0)), Vector3(0, 100 - 21, 0));

    view.ScrollTo(2);
    PassFrames(1);
    EXPECT_THAT(Rows(), ElementsAre("2", "3", "4", "5"));
    EXPECT_EQ(gone, "0 1 ");
    EXPECT_NEAR(RowOf(2).transform().position().y, 100 - 21, 0.1f);
    // Four rows at first, then only 4 and 5: rows 2 and 3 were in view both times.
    EXPECT_EQ(TestRow::made, 6) << "a row that stays isn't drawn again";

    // Two numbers are a normalized position, where a height of 0 is the bottom and 1 the top.
    view.ScrollTo(0, 0);
    PassFrames(1);
    EXPECT_THAT(Rows(), ElementsAre("96", "97", "98", "99"));
    view.RemoveAllItems();
    view.AddItem("last", nullptr);
    PassFrames(1);
    EXPECT_THAT(Rows(), ElementsAre("last")) << "scrolled to where nothing is any more";
    view.RemoveAllItems();
    PassFrames(1);
    EXPECT_THAT(Rows(), ElementsAre());
    EXPECT_EQ(view.GetScrollNormalizedPosition(0), Vector2(0, 1));
}

TEST_F(ListTest, ItemsComeAndGoBetweenTheOthers) {
    UIListView& view = Open("List", 5);
    PassFrames(1);
    // The items become 0, new, 1, 2, 3, 4, and without the first one five are left. That is why
    // index 5 is already out of range for removing.
    view.AddItemAt(1, "new", nullptr);
    view.RemoveItem(0);
    PassFrames(1);
    EXPECT_THAT(Rows(), ElementsAre("new", "1", "2", "3"));
    EXPECT_EQ(view.GetItem(0)->Caption(), "new");
    EXPECT_THROW(view.RemoveItem(5), std::out_of_range);
    EXPECT_THROW(view.AddItemAt(7, "no", nullptr), std::out_of_range);
    // The handle keeps the item alive after it has left the list, so its index can still be asked.
    const UIListView::Item kept = view.GetItem(2);
    view.RemoveItem(*kept);
    EXPECT_EQ(kept->ItemIndex(), -1);

    UIListView& changing = Open("List", 10);
    PassFrames(1);
    // The listener changes the list while it is taking rows away: the first call adds six items in
    // front, which shifts the index of each item behind them, and every call scrolls back to the
    // top.
    changing.onItemRemoveFromView.AddListener([&](ListItem&) {
        while (changing.ItemCount() < 16) changing.AddItemAt(0, "new", nullptr);
        changing.ScrollTo(0);
    });
    changing.ScrollTo(9);
    PassFrames(2);
    EXPECT_EQ(Rows().size(), changing.InViewItems().size()) << "all that were out of view are gone, wherever their items have moved";
}

TEST_F(ListTest, AFingerSelectsARowUnlessItDragsOrFindsAButton) {
    UIListView& view = Open("List", 100);
    std::string clicked;
    // The mark shows that the item is already selected when the click is heard.
    view.onItemPointerClick.AddListener([&](ListItem& item) { clicked += item.Caption() + (item.Selected() ? "! " : " "); });
    int bought = 0;
    PassFrames(1);
    RowOf(1).FindBelow<Button>()->onClick.AddListener([&] { ++bought; });

    Tap("Row_1");
    EXPECT_EQ(clicked, "1! ");
    EXPECT_TRUE(RowOf(1).isSelected);
    Tap("Row_1/Buy");
    EXPECT_EQ(bought, 1);
    EXPECT_EQ(clicked, "1! ") << "the button took the touch";
    Drag("Row_2", {0, 100}, 10, 10);
    EXPECT_EQ(clicked, "1! ") << "a drag is no click";
    EXPECT_THAT(Rows(), testing::Contains("4"));
    Tap("Row_3");
    EXPECT_EQ(clicked, "1! 3! ");
    EXPECT_EQ(view.SelectedIndex(), 3);

    // A row that isn't interactable takes no click, so the record stays as it was.
    view.GetItem(3)->view()->SetInteractable(false);
    Tap("Row_3");
    EXPECT_EQ(clicked, "1! 3! ");
}

TEST_F(ListTest, TheSameItemsStaySelected) {
    struct Case {
        std::vector<int> selected;
        // Where an item goes in or out; -1 leaves that step out. With 1 and 5 selected, removing 3
        // moves the 5 to 4, removing 5 drops it, and removing 7 changes nothing.
        int inserted, removed;
        std::vector<int> after;
    };
    for (const Case& c : std::vector<Case>{{{3}, 3, -1, {4}}, {{3}, 4, -1, {3}}, {{1, 5}, -1, 3, {1, 4}}, {{1, 5}, -1, 5, {1}}, {{1, 5}, -1, 7, {1, 5}}}) {
        UIListView& view = Open("List", 10);
        view.SetAllowMultipleSelection(true);
        for (const int index : c.selected) view.SelectItem(index);
        if (c.inserted >= 0) view.AddItemAt(c.inserted, "new", nullptr);
        if (c.removed >= 0) view.RemoveItem(c.removed);
        EXPECT_EQ(view.SelectedIndices(), c.after);
    }
    UIListView& view = Open("List", 10);
    view.SetAllowMultipleSelection(true);
    std::vector<int> raised;
    view.onSelectChanged.AddListener([&](int index) { raised.push_back(index); });
    view.SelectItem(5);
    view.SelectItem(1);
    view.SetAllowMultipleSelection(false);
    // Of 5 and 1 only 1 stays. It is both the lowest and the one chosen last, so this doesn't tell
    // which of the two decides.
    EXPECT_THAT(view.SelectedIndices(), ElementsAre(1));
    view.SelectItem(2);
    view.SelectItem(2);
    view.RemoveAllItems();
    // The second 1 comes from forbidding multiple selection and the -1 from emptying the list.
    // Selecting 2 again raises nothing.
    EXPECT_THAT(raised, ElementsAre(5, 1, 1, 2, -1));
}

TEST_F(ListTest, ARowHearsOfChangesOfItsItem) {
    UIListView& view = Open("List", 3);
    PassFrames(1);
    const UIListView::Item item = view.GetItem(1);
    item->SetCaption("1");
    item->SetIntTag(7);
    item->SetCustomObject(std::make_shared<int>(3));
    item->SetCustomObject(item->CustomObject());
    item->NotifyPropertyChanged("level");
    // Setting the caption it already has and the object it already holds tells the row nothing.
    // Only real changes and the explicit notice arrive.
    EXPECT_EQ(RowOf(1).told, "commit 1 tag customObject level");
    EXPECT_EQ(*item->CustomObjectAs<int*>(), 3);
    EXPECT_EQ(*item->CustomObjectAs<const int*>(), 3);
    EXPECT_THROW(item->CustomObjectAs<float*>(), std::bad_any_cast);
    // The object is stored as the derived type and must still be found when asked for as its base.
    item->SetCustomObject(std::make_shared<std::out_of_range>("derived"));
    EXPECT_STREQ(item->CustomObjectAs<const std::exception*>()->what(), "derived");
    // An item without an object gives the default value instead of throwing.
    EXPECT_EQ(view.GetItem(0)->CustomObjectAs<int>(), 0);
}

// Rows appear one after the other; a pause menu stands still in the game's time, and a list may be closed in the middle.
TEST_F(ListTest, RowsAppearInAPausedGameAndWhenTheirListWasHiddenMeanwhile) {
    // With the time scale at 0, rows can only finish appearing if their animation doesn't run on
    // the game's time.
    Time::SetTimeScale(0);
    Open("List", 4);
    PassFrames(2);
    EXPECT_FALSE(Rest());
    PassFrames(30);
    EXPECT_TRUE(Rest());

    UIListView& view = Open("List", 4);
    PassFrames(3);
    // Three frames in, the rows are still appearing. They must be whole one frame after the list
    // is shown again, not stuck half way.
    view.object().SetActive(false);
    PassFrames(30);
    view.object().SetActive(true);
    PassFrames(1);
    EXPECT_TRUE(Rest());
    // Going out and coming in again has to end with the rows in their old places, which the height
    // of row 0 checks.
    view.PlayItemsExitAnim(-1);
    PassFrames(30);
    view.PlayItemsEnterAnim(1);
    PassFrames(30);
    EXPECT_TRUE(Rest());
    EXPECT_NEAR(RowOf(0).transform().position().y, 100 - 21, 0.1f);
}

TEST_F(ListTest, AGridShowsItsLinesAndTellsWhichAreWhole) {
    UIListView& view = Open("Grid", 100);
    std::vector<int> whole;
    view.onFullInViewChanged.AddListener([&](const std::vector<int>& indices) { whole = indices; });
    PassFrames(1);
    // Lines start every 110, so two of them reach into the height of 200, and one more is kept
    // ready.
    EXPECT_THAT(view.InViewItemIndices(), ElementsAre(0, 1, 2, 3, 4, 5, 6, 7, 8));
    EXPECT_THAT(whole, ElementsAre(0, 1, 2));
    // Column first, then line: 7 % 3 is 1 and 7 / 3 is 2.
    EXPECT_EQ(view.ItemLayoutIndexOf(7), (std::array{1, 2}));
    EXPECT_NEAR(RowOf(1).transform().position().x, 0, 0.1f) << "three columns in the middle of their area";
    view.ScrollTo(3);
    PassFrames(1);
    EXPECT_EQ(view.InViewItemIndices().front(), 3);
    EXPECT_THAT(whole, ElementsAre(3, 4, 5));
}

TEST_F(ListTest, RowsMayDifferInSize) {
    UIListView& view = Open("Measured", 0);
    // A number goes into the item's tag, from which TestRow measures its height.
    for (const int height : {50, 100, 30, 200, 50}) view.AddItem(height, nullptr);
    PassFrames(1);
    // With the gaps, item 2 reaches from 170 to 200 and item 3 starts at 210, below the view.
    EXPECT_THAT(view.InViewItemIndices(), ElementsAre(0, 1, 2));
    EXPECT_EQ(view.ContentSize().y, 430 + 40);
    EXPECT_EQ(RowOf(2).transform().asRect()->size().y, 30);
    EXPECT_NEAR(RowOf(2).transform().position().y, 100 - 170 - 15, 0.1f);
    // Item 1 shrinks by 90, so what follows moves up: item 2 starts at 80 and item 3 at 120, now
    // in view.
    view.SetItemSize(1, {400, 10});
    PassFrames(1);
    EXPECT_NEAR(RowOf(2).transform().position().y, 100 - 80 - 15, 0.1f);
    EXPECT_THAT(view.InViewItemIndices(), ElementsAre(0, 1, 2, 3));
}

TEST_F(ListTest, RowsInTheContentMayHaveALayoutOfTheirOwn) {
    // Here the row lies directly in the content and carries a layout group itself. The list has to
    // arrange its rows by the content's vertical group, not by the row's horizontal one.
    assets.Write("prefabs/Plain.jsonc", R"({ "size": [400, 200], "Graphic": {}, "UIListView": {}, "ScrollRect": { "viewport": "/View", "content": "/Content" },
        "/View": { "at": "fill", "RectMask": {}, "/Content": { "at": "wide top", "VerticalLayoutGroup": { "spacing": 10 },
            "/Row": { "size": [400, 42], "HorizontalLayoutGroup": {}, "TestRow": {} } } } })");
    Open("Plain", 20);
    PassFrames(1);
    EXPECT_THAT(Rows(), ElementsAre("0", "1", "2", "3"));
}

// Compares the rows of a filled list with the samples of the same template, which are laid out by
// the layout group. The list must reach the same places for each kind of group, with its padding,
// spacing and alignment.
TEST_F(ListTest, RowsLieWhereTheSamplesWereDrawn) {
    const auto places = [](const SceneObject& below) {
        std::vector<Vector3> all;
        for (const TestRow* shown : below.AllBelow<TestRow>()) all.push_back(shown->transform().position());
        return all;
    };
    for (const char* group : {R"("VerticalLayoutGroup": { "spacing": 12, "padding": [0, 6, 0, 6], "childAlignment": "UpperCenter" })",
                              R"("HorizontalLayoutGroup": { "spacing": 4, "childAlignment": "MiddleLeft" })",
                              R"("GridLayoutGroup": { "cellSize": [90, 80], "spacing": [8, 4], "padding": [12, 30, 0, 0], "childAlignment": "MiddleCenter" })"}) {
        Write("Drawn", group);
        // Each round writes the same name again, so the template of the round before has to be
        // forgotten.
        Template::Forget();
        SceneObject& drawn = Clone(*Template::Find("Drawn"), &canvas->transform());
        // The panel is drawn 100 high, but alignment depends on the area, so it gets the size of
        // the view before the layout is rebuilt.
        drawn.transform().FindDescendant("ItemPanel")->asRect()->SetSize({400, 200});
        Layout::Rebuild(*drawn.FindBelow<RectMask>()->transform().asRect());
        Open("Drawn", 2);
        PassFrames(1);
        std::vector<Vector3> samples = places(drawn);
        samples.resize(places(list->object()).size());  // the second one of a row lies out of view
        EXPECT_EQ(places(list->object()), samples) << group;
    }
}

}  // namespace
