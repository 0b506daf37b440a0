// A device whose date is wrong for a while: nothing is taken away, and nothing stays shut for longer than a day.
#include "PlayerTest.hpp"
#include "playerdata/LocalUserDataProxy.hpp"

namespace {

// Plays one ordinary day, a second one under a shifted clock, and then starts with the right date
// again to compare what the player has left. StartAt sets the clock before it builds the proxy,
// and one proxy hands over to the next through the stored preferences. Play takes what the day
// offers until each loop's condition says no, then spends energy and enters an activity.
class ClockTest : public PlayerTest {
protected:
    // The game starts with this date, and the player does the daily things.
    std::unique_ptr<LocalUserDataProxy> StartAt(DateTime utc) {
        clock->utc = utc;
        StartClock();
        auto player = std::make_unique<LocalUserDataProxy>();
        player->Preinit();
        player->Init({}, {});
        player->UserLogin();
        return player;
    }

    static void Play(LocalUserDataProxy& player) {
        while (player.IsFreeChestCanOpen(1)) player.OpenChest(1, true, 0);
        while (player.HaveCanGetDailyGift()) player.OpenDailyGiftBox(1, true);
        while (player.HaveCanGetLuckyLottery(8)) player.StartLuckyLottery(8);
        player.ConsumeEnergyForStage(5);
        player.EnterActivity(1, false);
    }
};

TEST_F(ClockTest, AWrongDateCostsNothing) {
    constexpr int day = 1, month = 31, year = 366;
    for (const int shift : {day, month, year, -day, -month, -year}) {
        SCOPED_TRACE(shift);
        Preferences::Open({});
        const DateTime today(2026, 5, 20, 12);
        Play(*StartAt(today));
        auto player = StartAt(today.AddDays(shift));
        Play(*player);
        const int32_t energy = player->EnergyCount(), stars = player->StarCount(), diamonds = player->DiamondCount();
        const std::optional<SevenDaysLoginRecord> days = [&player] {
            SevenDaysLoginRecord record;
            player->GetSevenDaysLoginRecord(record);
            return record;
        }();
        // The old player must be gone before the next one starts: the assignment alone would run
        // StartAt while the old one still lives.
        player = nullptr;

        player = StartAt(today.AddSeconds(600));
        EXPECT_GE(player->EnergyCount(), energy);
        EXPECT_GE(player->StarCount(), stars);
        EXPECT_GE(player->DiamondCount(), diamonds);
        // A recovery time still lying in the future would keep energy from coming back until the
        // clock reached it.
        EXPECT_LE(player->LastPowerRcvrSec(), AppData::nowUtcSec()) << "energy comes back";
        SevenDaysLoginRecord record;
        player->GetSevenDaysLoginRecord(record);
        EXPECT_GE(record.currentDay, days->currentDay);
        player = nullptr;

        // Whoever was a day ahead has had tomorrow's things already.
        player = StartAt(today.AddDays(shift == day ? 2 : 1).AddSeconds(700));
        // After a shift of 1 this is 22 May, otherwise 21 May.
        EXPECT_EQ(player->RemainFreeEnergyCount(), GameConst::ENERGY_FREE_LIMIT);
        EXPECT_TRUE(player->IsFreeChestCanOpen(1));
        EXPECT_TRUE(player->HaveCanGetDailyGift());
        EXPECT_TRUE(player->HaveCanGetLuckyLottery(8));
        EXPECT_EQ(player->EnergyCount(), GameConst::ENERGY_LIMIT);
        EXPECT_GT(player->OfflineRewardStars(), 0);
    }
}

}  // namespace
