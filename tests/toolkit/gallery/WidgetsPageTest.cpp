// The gallery's page of widgets, touched as a player would.
#include <gmock/gmock.h>

#include "Fingers.hpp"
#include "engine/core/Time.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "toolkit/widgets/ScrollRectOnCenter.hpp"
#include "ui/list/UIListView.hpp"

using namespace Kestrune;

namespace {

// Plays the gallery's widget scene with simulated touches and looks at the objects and texts that
// result. Each test gets the scene loaded afresh: the constructor resets input and time first,
// then loads it and lets a second pass. After the test the destructor demands that no error was
// logged, so a test can fail there though its own checks held. Tests of the other tabs open theirs
// before they look for its objects.
class WidgetsPageTest : public testing::Test {
protected:
    WidgetsPageTest() {
        Input::Reset();
        Time::Reset();
        FrameLoop::SetDrawing(false);
        LoadScene("GalleryWidgets");
        PassSeconds(1);
    }
    ~WidgetsPageTest() override {
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
    }
    static const std::string& TextOf(const char* name) { return Scene::FindObject(name)->Get<Text>()->text; }

    // As a member it stands before the constructor's body runs, so errors logged while the scene
    // loads count too.
    LogCapture log;
};

TEST_F(WidgetsPageTest, AFlickGoesFarThroughTheLongList) {
    const UIListView& list = *Scene::FindObject("Rows")->Get<UIListView>();
    Tap("SampleRow_Piece 3/Upgrade");
    // Items count from 0, so Piece 3 is item 2. The tap on its button must not select the row as
    // well.
    EXPECT_EQ(list.GetItem(2)->IntTag(), 5);
    EXPECT_FALSE(list.GetItem(2)->Selected());
    Drag("SampleRow_Piece 8", {0, 900}, 6);
    PassSeconds(2);
    EXPECT_GT(list.InViewItemIndices().front(), 15);
    EXPECT_EQ(list.SelectedIndex(), -1);
    Tap("EndBtn");
    FrameLoop::Step();
    EXPECT_EQ(list.InViewItems().back()->Caption(), "Piece 5000");
}

TEST_F(WidgetsPageTest, PagesTurnByButtonAndByDrag) {
    Tap("Tabs/2");
    const ScrollRectOnCenter& pages = *Scene::FindObject("Posters")->Get<ScrollRectOnCenter>();
    const auto position = [&] { return pages.Get<ScrollRect>()->horizontalNormalizedPosition(); };
    Tap("RightBtn");
    PassSeconds(2);
    // The position tells the page: three pages spread evenly from 0 to 1 put page 1 at 0.5 and
    // page 2 at 1.
    EXPECT_NEAR(position(), 0.5f, 0.01f);
    Drag("Posters", {-200, 0}, 20, 5);
    EXPECT_EQ(pages.GetCurrentPageIndex(), 1);
    Drag("Posters", {-200, 0}, 5);
    EXPECT_EQ(pages.GetCurrentPageIndex(), 1) << "however fast";
    Drag("Posters", {-600, 0}, 20, 5);
    EXPECT_EQ(pages.GetCurrentPageIndex(), 2);
    Tap("RightBtn");
    PassSeconds(2);
    EXPECT_NEAR(position(), 1, 0.01f);
}

TEST_F(WidgetsPageTest, WhatIsEarnedFliesToItsCounter) {
    Tap("Tabs/3");
    Tap("EarnBtn");
    PassSeconds(0.5f);
    // Half a second in, coins are still on their way; two seconds later they must be gone and the
    // counter filled.
    EXPECT_GT(Scene::FindObject("Coins")->childCount(), 0u);
    PassSeconds(2);
    EXPECT_EQ(TextOf("Stars"), "1250");
    EXPECT_EQ(Scene::FindObject("Coins")->childCount(), 0u);
    Tap("FlyBtn");
    EXPECT_EQ(Scene::FindObject("Coins")->childCount(), 10u);
}

TEST_F(WidgetsPageTest, TheFighterIsOnlyDrawnWhereItShows) {
    EXPECT_EQ(Scene::FindObject("Preview"), nullptr);
    Tap("Tabs/4");
    EXPECT_EQ(Scene::FindObject("PlayerRoot")->childCount(), 1u);
    Tap("NextBtn");
    EXPECT_THAT(Scene::FindObject("PlayerRoot")->child(0).name(), testing::StartsWith("Fighter02"));
    Tap("Tabs/1");
    EXPECT_EQ(Scene::FindObject("Preview"), nullptr);
}

TEST_F(WidgetsPageTest, SharedCellsAreFilledFromTheTables) {
    Tap("Tabs/5");
    PassSeconds(1);
    EXPECT_EQ(Scene::FindObject("Won")->childCount(), 5u);
    EXPECT_GT(Scene::FindObject("Equipment")->Get<UIListView>()->InViewItems().size(), 9u);
    EXPECT_EQ(Scene::FindObject("NameLabel")->Get<Text>()->text, "Stars x1000");
    Tap("Sound/Btn");
    EXPECT_EQ(Scene::FindObject("OnText"), nullptr);
    EXPECT_TRUE(Scene::FindObject("OffText"));
}

}  // namespace
