// What was bought, opened and chosen on the hub's screens is still so when the game starts again, and nothing comes twice.
#include "SeenVideos.hpp"
#include "app/GameTest.hpp"
#include "app/console/Console.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "config/GameConst.hpp"

namespace {

// Uses the hub's screens one after another, starts the game again and compares a short record of
// the player from before and after the start. Use opens a screen, plays the taps and closes
// windows until the level view is on top, so each screen begins from the same place. Rewarded
// videos are replaced by ones that end at once.
class RestartTest : public GameTest {
protected:
    RestartTest() {
        Begin();
        // The step is set before the second start, so that the game under test begins with it.
        Player().SetGuideId(GameConst::GUIDE_9);
        StartAgain();
        SeenVideos::Begin();
    }
    ~RestartTest() override { SeenVideos::End(); }

    static void Use(const char* screen, const std::string& taps) {
        Open(screen);
        PassSeconds(0.5);
        Play(taps);
        // Ends only at the level view, which therefore must lie below all the others.
        while (UIFrame::Main()->CurrentWindows()->ScreenId() != ViewConst::VIEW_LEVEL) {
            UIFrame::Main()->CloseCurrentWindow();
            PassSeconds(0.5);
        }
    }
    // The order counts: the test leaves out the first three numbers when it looks for changes.
    static std::vector<int32_t> Record() {
        EquipData::CompEntities pieces;
        Player().GetOwnedEquipEntities(pieces);
        SevenDaysLoginRecord days;
        Player().GetSevenDaysLoginRecord(days);
        return {Player().StarCount(),
                Player().DiamondCount(),
                Player().EnergyCount(),
                int32_t(pieces.size()),
                Player().GetOpenChestRecord(1).remainCount,
                Player().GetLuckyLotteryRecord(8).remainCount,
                Player().GetDailyGiftOpenCount(1),
                Player().RemainFreeEnergyCount(),
                days.claimedRewards.at(0),
                int32_t(Player().MusicOn())};
    }
};

TEST_F(RestartTest, NothingIsLostOrDoubled) {
    Console::Execute("itemdiamond 500");
    const std::vector<int32_t> before = Record();
    Use(ViewConst::VIEW_SHOP, "ShopView/LowEquipBox/GetBtn; GetEquipView/GetAgainBtn; wait 1.5; GetEquipView/BackBtn");
    Use(ViewConst::VIEW_DAILYGIFT, "DailyGiftView/Btn; wait GetRewardView");
    Use(ViewConst::VIEW_LUCKY_LOTTERY, "LuckyLotteryView/StartBtn; wait GetRewardView");
    Use(ViewConst::VIEW_SEVEN_DAYS_LOGIN, "7DaysLoginView/ReceiveButton; ExtraRewardView/GetSingleBtn; wait GetRewardView");
    Use(ViewConst::VIEW_BUY_ENERGY, "BuyEnergyView/WatchAdBtn");
    Use(ViewConst::VIEW_SETTING, "SettingView/MusicT/Btn");
    const std::vector<int32_t> after = Record();
    // Stars, diamonds and energy are left out, as they can be both spent and won on the way. Each
    // of the others must differ, or its screen did nothing and the comparison below would prove
    // little.
    for (size_t i = 3; i < before.size(); ++i) EXPECT_NE(after[i], before[i]) << "number " << i << " of the record was to change";
    StartAgain();
    // Finds both kinds of mistake: what was lost makes a number differ, and so does what is given
    // a second time.
    EXPECT_EQ(Record(), after);
}

}  // namespace
