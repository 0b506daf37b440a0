// Rows of rewards and stars, with the game's own tables and templates.
#include <gmock/gmock.h>

#include "config/DataManager.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/InterfaceTest.hpp"
#include "engine/ui/Text.hpp"
#include "ui/items/UIUtil.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

// Fills one row again and again with rewards or stars and reads back what its cells show, then
// tries a passing hint and the blocker behind a popup. The game's tables are loaded before each
// test, since names of sprites and types of items come from them. As the row is reused within a
// test, cells left over from an earlier call would show up in the comparison.
class RewardRowTest : public InterfaceTest {
protected:
    RewardRowTest() {
        Template::Forget();
        // Loading is a routine that goes on only while frames pass, so the loop drives it to its
        // end before the language is chosen.
        const RoutineRef loading = Scheduler::Start(DataManager::Instance().InitConfigs(nullptr, 0));
        while (loading) PassFrames(1);
        DataManager::Instance().SetCurrLanguage("en");
        row = &Add("Row", {1000, 200});
        log.Clear();
    }
    std::vector<std::string> Shown() const {
        std::vector<std::string> shown;
        // Every child is read, even one switched off, so surplus cells may not just be hidden
        // here; the stars below are read only while active.
        for (const Transform* cell : row->children())
            shown.push_back(cell->Find("IconImg")->Get<Image>()->shownSprite()->name + cell->Find("CountTex")->Get<Text>()->text);
        return shown;
    }
    std::string Stars() const {
        std::string stars;
        for (const Transform* star : row->children())
            if (star->object().activeSelf()) stars += star->Get<Image>()->sprite->name == "Equipn_star" ? 'y' : 'r';
        return stars;
    }

    SceneObject& item = *Template::Find("cards/BattleItem");
    Ref<RectTransform> row;
};

TEST_F(RewardRowTest, ARowShowsWhatItWasGivenLastAndNothingElse) {
    // The entry with id 9999 gets no cell in any of the rows.
    const UIUtil::Counts all{{1, 100}, {14, 5}, {9999, 1}, {6, 20}}, stars{{1, 7}};
    UIUtil::DisplayRwdItems(*row, item, all);
    EXPECT_THAT(Shown(), ElementsAre("star+100", "diamond+5", "player_exp+20"));
    // The list of types only filters: the order stays that of the counts, though Diamond is named
    // first here.
    UIUtil::DisplayRwdItems(*row, item, all, std::array{ItemType::Diamond, ItemType::Star});
    EXPECT_THAT(Shown(), ElementsAre("star+100", "diamond+5"));
    // Two bundles of the same type share one cell with their sum, 3 + 4 = 7.
    UIUtil::DisplayRwdItems(*row, item, std::array{ItemBundle(ItemType::Star, 3), ItemBundle(ItemType::Star, 4)});
    EXPECT_THAT(Shown(), ElementsAre("star+7"));
    const UIUtil::Counts equips{{101, 1}}, gems{{23, 2}};
    // The filter for diamonds removes the stars but touches neither equips nor gems. A null
    // pointer, as in the next call, stands for nothing to show and still empties the row.
    UIUtil::DisplayModulesEquips(*row, item, &equips, &stars, &gems, std::array{ItemType::Diamond});
    EXPECT_THAT(Shown(), ElementsAre("main_1+1", "gem_2_3+2"));
    UIUtil::DisplayModulesEquips(*row, item, nullptr, nullptr, nullptr);
    EXPECT_THAT(Shown(), ElementsAre());
}

TEST_F(RewardRowTest, AboveSixStarsTheFirstOnesAreRed) {
    Image& star = *Template::Find<Image>("ui/Star");
    // Each star above six turns one of the six red, from the left: 8 gives two red and four
    // yellow, 12 gives six red. Smaller counts follow larger ones to see that the surplus
    // disappears.
    for (const auto& [count, shown] : {std::pair(3, "yyy"), std::pair(8, "rryyyy"), std::pair(12, "rrrrrr"), std::pair(2, "yy"), std::pair(0, "")}) {
        UIUtil::DisplayRatingItems(*row, star, count);
        EXPECT_EQ(Stars(), shown);
        EXPECT_LE(row->childCount(), 6u);
    }
}

TEST_F(RewardRowTest, AHintComesAndGoesAndBeginsAnewWhenItIsCalledAgain) {
    CanvasGroup& hint = Add("Hint", {100, 100}).object().Add<CanvasGroup>();
    UIUtil::ShowSimpleHint(hint, Vector3(0), {0, 50, 0}, 0.3f, 0.6f);
    PassFrames(25);
    EXPECT_EQ(hint.alpha, 1);
    EXPECT_NEAR(hint.transform().localPosition().y, 0, 0.1f);
    UIUtil::ShowSimpleHint(hint, Vector3(0), {0, 50, 0}, 0.3f, 0.6f);
    // A hint ends between 40 and 60 frames after its call. The first call is 65 frames old by now,
    // so it would have hidden the hint had the second not replaced it.
    PassFrames(40);
    EXPECT_TRUE(hint.object().activeSelf()) << "the first call no longer ends it";
    PassFrames(20);
    EXPECT_FALSE(hint.object().activeSelf());
}

TEST_F(RewardRowTest, ABlockerTakesEveryTouchBesideItsPopup) {
    AddImage("Below", {1000, 1000}).object().Add<Button>().onClick.AddListener([] { FAIL() << "the touch went through"; });
    Canvas& popup = Add("Popup", {200, 200}).object().Add<Canvas>();
    // An order of its own lifts the popup, so the blocker can lie above everything else and yet
    // below the popup.
    popup.overrideSorting = true;
    popup.sortingOrder = 5;
    int picked = 0, closed = 0;
    AddImage("Choice", {200, 200}, {0, 0}, &popup.transform()).object().Add<Button>().onClick.AddListener([&] { ++picked; });
    UIUtil::CreateBlocker(*UIUtil::GetRootCanvas(popup.object()), popup).onClick.AddListener([&] { ++closed; });
    TapAt({0, 0});
    // This point is outside the popup, which reaches 100 from the middle, but inside the button
    // below, which reaches 500. Only the blocker may get the touch.
    TapAt({300, 300});
    EXPECT_EQ(picked, 1);
    EXPECT_EQ(closed, 1);
}

}  // namespace
