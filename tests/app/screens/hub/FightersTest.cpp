// The ways through the hangar: what a button says is what is taken, and what a preview says is what is gained.
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/ui/Image.hpp"
#include "ui/list/UIListView.hpp"

using namespace Kestrune;

namespace {

// Plays the hangar, the fighter's detail page and the reset window, and compares what they show
// with what the player's belongings gain or lose. The fixture grants stars and materials and sets
// one fighter back to its first level, so that the tests start from a known record. Owned and
// GainedSince bracket a purchase: the first notes the belongings, the second gives the difference,
// in which costs are negative. After a test the belongings must be the same once they have been
// read back as after a restart.
constexpr const char* hangar = ViewConst::VIEW_FIGHTER_SELECT;
constexpr const char* fighterDetail = ViewConst::VIEW_FIGHTER_DETAIL;
// The tests rely on these numbers in object names too: FighterItemView_2 is swift's entry and
// FighterItemView_3 is bastion's.
constexpr int32_t kestrel = 1, swift = 2, bastion = 3;

class FightersTest : public SampleGame<> {
protected:
    FightersTest() {
        for (const char* command : {"itemstar 200000", "item 19 500", "item 20 500", "item 101 100"}) Console::Execute(command);
        Player().SetFighterRecord({kestrel, 1, 0, 0});
        // Messages from the console commands above don't count as errors of the test.
        log.Clear();
    }
    ~FightersTest() override {
        EXPECT_EQ(log.errors(), "");
        EXPECT_EQ(BelongingsAfterRestart(), Belongings()) << "it is stored as it shows";
    }

    // Buys the step that shows, and compares it with what it promised.
    static void Upgrade() {
        // Each text holds two numbers, the present value and what the step adds to it. They are
        // read before the tap, because the page then shows the following step.
        const std::vector<int32_t> attack = NumbersIn(Read(fighterDetail, "AtkText")), hp = NumbersIn(Read(fighterDetail, "HpText"));
        const int32_t stars = NumbersIn(Read(fighterDetail, "UpdConsumeValueText")).at(0), material = NumbersIn(Read(fighterDetail, "UpgConsumeMatText")).at(1);
        const Items before = Owned();
        Play("FighterDetailView/UpdBtn");
        Items gained = GainedSince(before);
        EXPECT_EQ(gained[ItemType::Star], -stars);
        // With the stars taken out, exactly one entry may remain: the material, of whichever type,
        // at the price shown. Anything else that was taken or given fails here.
        gained.erase(ItemType::Star);
        EXPECT_THAT(gained, testing::ElementsAre(testing::Pair(testing::_, -material)));
        EXPECT_GE(NumbersIn(Read(fighterDetail, "AtkText")).at(0), attack.at(0) + attack.at(1)) << "skills that open with it come on top";
        EXPECT_GE(NumbersIn(Read(fighterDetail, "HpText")).at(0), hp.at(0) + hp.at(1));
    }

    LogCapture log;
};

// The upgrades go past level 5, which unlocks a skill for all fighters, and over a whole star.
TEST_F(FightersTest, AnUpgradeCostsAndBringsWhatItSays) {
    Open(hangar);
    Play("FighterSelectView/UpgradeBtn; ToggleGroup/Star");
    // A step is a quarter of a star, so three steps reach 0.75 and the fourth would complete the
    // star.
    for (int step = 0; step < 3; ++step) Upgrade();

    const Items before = Owned();
    Play("FighterDetailView/UpdBtn");
    EXPECT_EQ(GainedSince(before), Items()) << "the star needs level 6";
    EXPECT_FALSE(Player().GetFighterEntity(kestrel)->starUpgradable) << "so no arrow says that it can be had";
    // Another window covers the page and goes again; the star page must still be the one that
    // shows.
    GameController::Instance().HandleEnergyPlusBtnClick();
    Play("BuyEnergyView/CloseBtn");
    EXPECT_TRUE(Screen(fighterDetail).transform().FindDescendant("StarProgressSlider")->object().activeSelf()) << "the page that was chosen";

    Play("ToggleGroup/Level");
    for (int step = 0; step < 6; ++step) Upgrade();
    Play("ToggleGroup/Star");
    for (int step = 0; step < 2; ++step) Upgrade();
    // Six level steps lead from 1 to 7. Five star steps of 0.25 make 1.25, which is one star and a
    // quarter.
    EXPECT_EQ(Player().GetFighterRecord(kestrel), (FighterRecord{kestrel, 7, 1, 0.25f}));
    Play("FighterDetailView/CloseBtn");
    EXPECT_EQ(Read(hangar, "LvText"), "Level 7/40");
}

TEST_F(FightersTest, WithAllStarsTheirBarIsFull) {
    Open(hangar);
    Play("FighterSelectView/UpgradeBtn; ToggleGroup/Star");
    const std::string power = Read(fighterDetail, "PowerText");
    // The record changes behind the open page, which learns of it through the event below and not
    // through a tap.
    Player().SetFighterRecord({kestrel, 40, 5, 0});
    Player().onItemDataChanged.Invoke(ItemChangeFlag::All);  // a server's answer to a battle tells what another phone has earned
    PassSeconds(1);
    EXPECT_EQ(Read(fighterDetail, "StarProgressText"), "100%");
    EXPECT_NE(Read(fighterDetail, "PowerText"), power);
}

TEST_F(FightersTest, AThumbOnTheButtonDoesntPayThePageThatTheOtherThumbHasJustTurnedTo) {
    Open(hangar);
    Play("FighterSelectView/UpgradeBtn");
    const Items before = Owned();
    // Both fingers are down before the frame runs. The first to lift turns the page, so the second
    // lifts from a button that now stands for another purchase.
    Input::Press(2, TapScript::TouchPoint("FighterDetailView/UpdBtn").value());
    Input::Press(1, TapScript::TouchPoint("ToggleGroup/Star").value());
    FrameLoop::Step();
    Release(1);
    Release(2);
    EXPECT_EQ(GainedSince(before), Items());
}

TEST_F(FightersTest, FightersAreBoughtAndFlown) {
    Open(hangar);
    const Animation& arrival = *Screen(hangar).transform().FindDescendant("NewFighterAnim")->Get<Animation>();
    Player().onCoreDataChanged.Invoke(CoreDataChangeFlag::All);
    EXPECT_FALSE(arrival.isPlaying()) << "a server's record has come, but no fighter";
    Play("FighterItemView_3; wait 0.2; PuzzleBuyBtn");
    // The player has no record of a fighter that he doesn't own.
    EXPECT_FALSE(Player().GetFighterRecord(bastion)) << "it costs pieces";
    Play("FighterItemView_2");
    const int32_t price = NumbersIn(Read(hangar, "ItemBuyText")).at(0);
    const Items before = Owned();
    // The second tap comes while the purchase is still being shown; the price may be taken once
    // and no more.
    Play("twice ItemBuyBtn; wait 0.4");
    EXPECT_EQ(GainedSince(before), (Items{{ItemType::Star, -price}}));
    EXPECT_TRUE(arrival.isPlaying());
    EXPECT_FALSE(IsOpen(ViewConst::VIEW_FIGHTER_DETAIL)) << "the second tap opens nothing";
    EXPECT_EQ(Player().UsedFighterId(), kestrel);
    Play("UseBtn");
    EXPECT_EQ(Player().UsedFighterId(), swift);
    EXPECT_EQ(Read(hangar, "UsingText"), "In use");
    // Puts back the fighter that was in use at the start.
    Player().SetUsedFighterId(kestrel);
}

TEST_F(FightersTest, AResetGivesBackWhatItShows) {
    // A fighter with levels, a star and half of the next one, so that there is something of each
    // to give back.
    Player().SetFighterRecord({kestrel, 9, 1, 0.5f});
    Open(hangar);
    Play("FighterSelectView/ResetFighterBtn");
    Items shown;
    for (const auto& item : Screen(ViewConst::VIEW_RESET_FIGHTER_VIEW).transform().FindDescendant("ListView")->Get<UIListView>()->DataCollection())
        shown[item->CustomObjectAs<ItemRewardConf>().itemType] = item->CustomObjectAs<ItemRewardConf>().itemCount;
    EXPECT_EQ(shown.size(), 4u);
    // The reset has its own price, which joins the expected changes as a loss. Comparing the whole
    // map then also finds an item that came back without being listed.
    shown[ItemType::Diamond] = -NumbersIn(Read(ViewConst::VIEW_RESET_FIGHTER_VIEW, "CostText")).at(0);
    const Items before = Owned();
    Play("ResetFighterView/OkBtn");
    EXPECT_EQ(GainedSince(before), shown);
    EXPECT_EQ(Player().GetFighterRecord(kestrel), (FighterRecord{kestrel, 1, 0, 0}));
    EXPECT_FALSE(IsOpen(ViewConst::VIEW_RESET_FIGHTER_VIEW));
}

TEST_F(FightersTest, TheDotGoesWithWhatCanBeImproved) {
    Open(hangar);
    const auto hasDot = [] { return Screen(ViewConst::VIEW_NAVIGATION).transform().Find("Safe/NavRoot/NavToggleGroup/Fighter/BadgeSymbol")->Get<Image>()->enabled(); };
    EXPECT_TRUE(hasDot());
    const int32_t stars = Player().StarCount();
    // Takes away exactly what the player has, so that no upgrade can be paid; the same amount is
    // given back below.
    Console::Execute(Format("itemstar {0}", -stars));
    EXPECT_FALSE(hasDot());
    Console::Execute(Format("itemstar {0}", stars));
    EXPECT_TRUE(hasDot());
}

}  // namespace
