// The map and what hangs on it: hidden stages, what keeps a player on the ground, milestones, and a sweep.
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "app/hub/ActivityController.hpp"
#include "app/screens/hub/SeenVideos.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/ui/Button.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/items/BattleItemInfo.hpp"
#include "ui/list/UIListView.hpp"

using namespace Kestrune;

namespace {

// Walks through the map and the screens that hang on it, and compares the numbers shown with what
// the player really gains or may still do. Shown reads the counts from a screen, and Gained works
// out the same from the possessions before and after, so the two can be compared as they are.
// Energy is filled up before each test, and videos count through SeenVideos. Some tests change the
// player's records or the shared tables directly to reach a rare state.
class StagesTest : public SampleGame<> {
protected:
    StagesTest() {
        SeenVideos::Begin();
        Console::Execute("itemenergy 60");
        log.Clear();
    }
    ~StagesTest() override {
        SeenVideos::End();
        EXPECT_EQ(log.errors(), "");
    }

    // The counts on the things that a screen shows.
    static std::multiset<int32_t> Shown(const char* screen, const char* row) {
        std::multiset<int32_t> counts;
        for (const UI::BattleItemInfo* item : Screen(screen).transform().FindDescendant(row)->object().AllBelow<UI::BattleItemInfo>())
            counts.insert(NumbersIn(item->transform().FindDescendant("CountTex")->Get<Text>()->text).at(0));
        return counts;
    }
    static std::multiset<int32_t> Gained(const Items& before, int32_t times = 1) {
        std::multiset<int32_t> counts;
        // Dividing by times makes a multiple reward comparable with the single one on the screen:
        // 100 gained at twice the rate gives 50.
        for (const auto& [type, count] : GainedSince(before)) counts.insert(count / times);
        return counts;
    }

    LogCapture log;
};

TEST_F(StagesTest, AHiddenStageShowsWhatItHoldsAndCanBeFlownAFewTimesADay) {
    // This stage has a hidden one beside it, 20001, which the flights below must start.
    Player().SetSelectedStageID(10005);
    Open(ViewConst::VIEW_LEVEL);
    Play("LevelView/HiddenLevelButton");
    EXPECT_TRUE(TapScript::TouchPoint("LevelView/HiddenLevelTips"));
    Play("LevelView/HiddenLevelButton");
    EXPECT_FALSE(TapScript::TouchPoint("LevelView/HiddenLevelTips")) << "a second tap closes it";
    for (int32_t left = Player().RemainHiddenLevelCount(); left > 0; --left) {
        // The label must count down together with the flights, so it is read again in each round.
        EXPECT_EQ(NumbersIn(Read("LevelView", "HiddenLevelCountLabel")), std::vector{left});
        Play("LevelView/SureBtn; wait BattleView");
        EXPECT_EQ(StageController::Instance()->currStageId(), 20001);
        // Drops the battle just begun, so that the next round takes off anew instead of carrying
        // it on.
        Player().ClearBattlingStage(true);
        Open(ViewConst::VIEW_LEVEL);
    }
    // The daily flights are used up now, so the button may only bring a notice.
    Play("LevelView/SureBtn; wait 1");
    EXPECT_FALSE(IsOpen("BattleView"));
    EXPECT_EQ(Read("TipsTextView", "TipsText"), TextLocalization::GetLocalization("Hidden_Level_On_Limit"));
}

TEST_F(StagesTest, TheHiddenModeShowsTheHiddenStagesOnTheMapsButtons) {
    const auto canTouch = [](const char* name) { return TapScript::TouchPoint(name).has_value(); };
    // With 20002 won 20003 is open, while 20004 waits for 20003. The buttons "3" and "4" below
    // show this difference.
    for (const int32_t won : {10013, 20001, 20002}) GameController::Instance().localUserDataProxy()->SetStageRecord({.stageID = won, .isFinished = true});
    Player().SetSelectedStageID(10005);
    Open(ViewConst::VIEW_LEVEL);
    EXPECT_TRUE(canTouch("LevelView/HiddenLevelButton"));
    // Two quick taps must count as one switch, as a second one would lead back to the ordinary
    // stages.
    Play("twice LevelView/LevelModeSwitchBtn; wait 4");
    // Looks the button up at each call, so it belongs to the mode that the map shows at that
    // moment.
    const auto button = [](const char* place) -> SceneObject& { return Scene::FindObject("LevelPointCont")->transform().Find(place)->child(0).object(); };
    EXPECT_EQ(Player().SelectedStageID(), 20003) << "it follows the one won last, though 20005 is open too";
    EXPECT_TRUE(button("3").Get<Button>()->IsInteractable());
    EXPECT_FALSE(button("4").Get<Button>()->IsInteractable()) << "the third has to be won first";
    Play("LevelView/LevelPointCont/2/LevelButton");
    const Transform& bubble = *Screen("LevelView").transform().FindDescendant("HiddenLevelTips");
    EXPECT_TRUE(bubble.object().activeSelf());
    EXPECT_EQ(bubble.position().y, button("2").transform().position().y) << "it stands on what was tapped";
    Play("LevelView/LevelModeSwitchBtn; wait 4");
    // Hidden stages have numbers from 20001 on, so a smaller one means that the ordinary mode is
    // back.
    EXPECT_LT(Player().SelectedStageID(), 20000);
}

TEST_F(StagesTest, WithoutEnergyNobodyTakesOff) {
    Player().SetSelectedStageID(10003);
    // One unit is less than a flight costs. It must still be there afterwards, since a refused
    // start takes nothing.
    Player().ConsumeEnergyForStage(Player().EnergyCount() - 1);
    Open(ViewConst::VIEW_LEVEL);
    Play("LevelView/SureBtn");
    EXPECT_TRUE(IsOpen("BuyEnergyView"));
    EXPECT_EQ(Player().EnergyCount(), 1);
}

TEST_F(StagesTest, AMilestonePaysWhatItShowsOrTwiceThat) {
    Open(ViewConst::VIEW_STAGEREWARD);
    for (const auto& [button, times] : {std::pair("StageRewardView/GetBtn", 1), {"StageRewardView/DoubleBtn", 2}}) {
        const int32_t milestone = Player().StageRewardId();
        // Read before the tap, because the screen moves on to the next milestone once this one is
        // paid.
        const auto shown = Shown("StageRewardView", "ItemRoot");
        const Items before = Owned();
        Play(button);
        EXPECT_EQ(Gained(before, times), shown) << button;
        EXPECT_EQ(Player().StageRewardId(), milestone + 1);
        // Closes the reward window, which would otherwise lie over the button of the next round.
        Play("GetRewardView; wait 0.5");
    }
    Open(ViewConst::VIEW_LEVEL);
    while (Player().HaveGetAchieveReward()) Player().CollectStageReward(Player().StageRewardId(), false);
    Open(ViewConst::VIEW_STAGEREWARD);
    EXPECT_FALSE(TapScript::TouchPoint("StageRewardView/GetBtn")) << "the next one isn't reached yet";

    auto& milestones = DataManager::Instance().stageConfig->stageRewardDic;
    // Takes the whole table out and leaves an empty one, into which the first four milestones are
    // copied back. The player's next milestone then lies beyond the end of the table.
    auto all = std::exchange(milestones, {});
    constexpr int32_t last = 4;
    for (int32_t id = 1; id <= last; ++id) milestones.Add(id, all.At(id));  // an update has taken away what he had reached
    EXPECT_GT(Player().StageRewardId(), last);
    // Leaves the screen once, so that it is built again from the shortened table.
    Open(ViewConst::VIEW_LEVEL);
    Open(ViewConst::VIEW_STAGEREWARD);
    EXPECT_FALSE(TapScript::TouchPoint("StageRewardView/GetBtn"));
    const auto* list = Screen("StageRewardView").FindBelow<UIListView>();
    EXPECT_NEAR(list->ItemToView(last)->transform().position().x, MiddleOf("StageListView").x, 1) << "the last one lies in the middle too";
    Open(ViewConst::VIEW_LEVEL);
    // The table belongs to the whole game, so the full one goes back once the screen that shows it
    // has been left.
    milestones = std::move(all);
}

TEST_F(StagesTest, ASweepShowsWhatItBroughtUntilNoEntryIsLeft) {
    constexpr int32_t activity = 11;
    Open(ViewConst::VIEW_ACTIVITY);
    Items before = Owned();
    ActivityController::Instance().HandleActivityEnterButtonClick(activity, true);
    PassSeconds(1);
    ASSERT_TRUE(IsOpen("SweepRewardView"));
    EXPECT_GT(GainedSince(before)[ItemType::Star], 0);
    // The stars on the screen must be the same number that the player has really received.
    EXPECT_TRUE(Shown("SweepRewardView", "ItemRoot").contains(GainedSince(before)[ItemType::Star]));
    const auto entriesLeft = [] { return NumbersIn(Read("SweepRewardView", "RemainCountText")).at(0); };
    const auto sweepAll = [&] {
        // The number of rounds comes from the label itself, so the test doesn't depend on how many
        // entries a day has.
        for (int32_t left = entriesLeft(); left > 0; --left) {
            Play("SweepRewardView/ContinueBtn; wait 1");
            EXPECT_EQ(entriesLeft(), left - 1);
        }
    };
    sweepAll();
    const ActivityData::State today = Player().GetActivityState(activity);
    // Keeps the opening times and renews the rest of the activity's state, as a new day would. The
    // open screen must show the new entries by itself.
    Player().UpdateActivityState(activity, today.openTime, today.closeTime, true, true);
    EXPECT_GT(entriesLeft(), 0) << "a new day has begun while it is open";
    sweepAll();
    // Without entries the same button closes the sweep and offers to buy more.
    Play("SweepRewardView/ContinueBtn; wait 1");
    EXPECT_FALSE(IsOpen("SweepRewardView"));
    EXPECT_TRUE(IsOpen("BuyActivityCountView"));
}

}  // namespace
