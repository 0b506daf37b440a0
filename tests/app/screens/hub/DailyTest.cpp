// Gifts, the wheel and the first seven days: each reward is granted once, and is the one that was shown.
#include "SeenVideos.hpp"
#include "app/SampleGame.hpp"
#include "app/screens/hub/daily/DailyGiftItemView.hpp"
#include "config/GameConst.hpp"
#include "services/AppData.hpp"

using namespace Kestrune;

namespace {

// Plays the hub's reward screens with scripted taps and compares the player's counts before and
// after. The fixture starts SeenVideos before a test's body and ends it afterwards, then demands
// that no error was logged. A test prepares the record or the clock, opens a screen, taps, and
// reads what the screen and the player's record say. Where a reward depends on time, the test
// moves AppData's clock and lets a moment pass, so that the screen can catch up before it is read.
class DailyTest : public SampleGame<> {
protected:
    DailyTest() { SeenVideos::Begin(); }
    ~DailyTest() override {
        SeenVideos::End();
        EXPECT_EQ(log.errors(), "");
    }
    // The screen must be open and the name must exist in it, since both lookups are dereferenced
    // unchecked.
    static Button& ButtonOf(const char* screen, const char* name) { return *Screen(screen).transform().FindDescendant(name)->Get<Button>(); }

    LogCapture log;
};

TEST_F(DailyTest, GiftsWaitForEachOther) {
    Open("DailyGiftView");
    const auto canOpen = [] {
        int count = 0;
        for (DailyGiftItemView* gift : Screen("DailyGiftView").AllBelow<DailyGiftItemView>())
            count += gift->transform().FindDescendant("Btn")->Get<Button>()->interactable;
        return count;
    };
    const int32_t stars = Player().StarCount();
    // A video that wasn't watched to its end must neither pay nor use up a gift, so all three stay
    // open.
    SeenVideos::areSeen = false;
    Play("DailyGiftView/Btn");
    EXPECT_EQ(Player().StarCount(), stars);
    EXPECT_EQ(canOpen(), 3);

    SeenVideos::areSeen = true;
    Play("DailyGiftView/Btn; wait GetRewardView");
    EXPECT_GT(Player().StarCount(), stars);
    EXPECT_EQ(canOpen(), 0);
    EXPECT_EQ(Read("DailyGiftView", "LeftCountText"), "Left today: 4");
    // Jumps over the whole interval at once. The view stays open, so the 1.5 seconds also prove
    // that it frees the gifts by itself.
    AppData::SetTimeStartingPoint(AppData::nowUtcSec() + GameConst::DAILY_GIFT_INTERVAL_TIME);
    PassSeconds(1.5f);
    EXPECT_EQ(canOpen(), 3);
}

TEST_F(DailyTest, TheWheelStopsOnWhatWasWon) {
    Open("LuckyLotteryView");
    const SceneObject& wheel = Screen("LuckyLotteryView");
    ItemBundles won;
    int32_t before = 0, after = 0;
    // The listener writes into a local, so it is removed before the ASSERT below, which could
    // leave the test early.
    const ListenerToken token = Player().onLuckyLotteryRewardEvent.AddListener([&won](int32_t, int32_t, const ItemBundles& prize) { won = prize; });
    const int32_t turns = Player().GetLuckyLotteryRecord(8).remainCount;
    OrderedMap<int32_t, int32_t> counts;
    // The prize isn't known before the spin, so the counts of 200 item types are noted and the
    // right one is looked up afterwards.
    for (int32_t type = 0; type < 200; ++type) counts[type] = Player().GetItemCount(ItemType(type));
    Play("LuckyLotteryView/StartBtn; back");
    EXPECT_TRUE(IsOpen("LuckyLotteryView")) << "nobody leaves before he has seen it";
    EXPECT_FALSE(ButtonOf("LuckyLotteryView", "StartBtn").interactable);
    Play("wait GetRewardView");
    Player().onLuckyLotteryRewardEvent.RemoveListener(token);
    ASSERT_EQ(won.size(), 1u);
    before = counts[int32_t(won[0].itemType)];
    after = Player().GetItemCount(won[0].itemType);
    EXPECT_EQ(after, before + won[0].itemCount);
    EXPECT_EQ(Player().GetLuckyLotteryRecord(8).remainCount, turns - 1);

    const float angle = wheel.transform().FindDescendant("CursorObj")->localEuler().z;
    // An angle of 300 gives 60 / 60 = 1, so field 2; an angle of 0 gives 6, which the remainder
    // turns into field 1. Rounding absorbs a small error in the angle.
    const int field = int(std::lround((360 - angle) / 60)) % 6 + 1;  // clockwise from the top
    const Transform* prize = wheel.transform().FindDescendant("Wheel")->FindDescendant(std::to_string(field));
    EXPECT_EQ(prize->FindDescendant("Count")->Get<Text>()->text, "x" + std::to_string(won[0].itemCount));
}

TEST_F(DailyTest, ADaysRewardIsCollectedOnce) {
    Player().SetSevenDaysLoginRecord({{}, 1, {0, 0, 0, 0, 0, 0, 0}});
    Open("7DaysLoginView");
    const int32_t stars = Player().StarCount(), diamonds = Player().DiamondCount();
    Play("7DaysLoginView/ReceiveButton; ExtraRewardView/GetAllBtn; wait GetRewardView");
    EXPECT_EQ(Player().StarCount(), stars + 500);
    EXPECT_EQ(Player().DiamondCount(), diamonds + 20) << "and what the video adds";
    // Closes the reward window that lies on top, so that the login view beneath can be checked.
    UIFrame::Main()->CloseCurrentWindow();
    PassSeconds(0.5f);
    EXPECT_TRUE(IsOpen("7DaysLoginView"));
    EXPECT_FALSE(ButtonOf("7DaysLoginView", "ReceiveButton").interactable);
    EXPECT_FALSE(Player().HasAvaliableSevenDaysReward());
}

TEST_F(DailyTest, MidnightBringsTheNextReward) {
    // Two days reached and both collected: nothing is left to mark until the date changes.
    Player().SetSevenDaysLoginRecord({{}, 2, {1, 1, 0, 0, 0, 0, 0}});
    while (Player().RemainHiddenLevelCount() > 0) Player().ConsumeHiddenLevelEnterCount();
    Player().SetSelectedStageID(20001);
    Open(ViewConst::VIEW_LEVEL);
    const auto isMarked = [] { return Screen(ViewConst::VIEW_LEVEL).transform().FindDescendant("SevenDaysRedDot")->object().activeSelf(); };
    EXPECT_FALSE(isMarked());
    // The vector holds one number, a zero; it is not an empty vector.
    EXPECT_EQ(NumbersIn(Read(ViewConst::VIEW_LEVEL, "HiddenLevelCountLabel")), std::vector{0});
    AppData::DebugChangeTime(AppData::LocalNow().Date().AddDays(1).ToText());
    PassSeconds(1.5f);
    EXPECT_TRUE(isMarked());
    EXPECT_EQ(NumbersIn(Read(ViewConst::VIEW_LEVEL, "HiddenLevelCountLabel")), std::vector{GameConst::HIDDEN_LEVEL_LIMIT_COUNT});

    Player().SetSevenDaysLoginRecord({{}, 3, {1, 1, 1, 0, 0, 0, 0}});
    Open("7DaysLoginView");
    EXPECT_FALSE(ButtonOf("7DaysLoginView", "ReceiveButton").interactable);
    // Day three is collected too, so the button can only come back with the next date. This time
    // the view is opened anew before it is read.
    AppData::DebugChangeTime(AppData::LocalNow().Date().AddDays(1).ToText());
    PassSeconds(1.5f);
    Open("7DaysLoginView");
    EXPECT_TRUE(ButtonOf("7DaysLoginView", "ReceiveButton").interactable);
}

}  // namespace
