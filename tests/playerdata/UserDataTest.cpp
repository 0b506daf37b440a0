// Items, experience, stages, and what time gives back.
#include "PlayerTest.hpp"
#include "engine/core/Numbers.hpp"

namespace {

// Checks the rules a player's data follows during play: counting items, rising in level, opening
// stages, and what becomes available again with time. The fixture starts a new player on the small
// tables, so each test begins with 1000 stars at level 1. Tests set the state directly, move the
// clock where time matters, and ask the same object again. Many of the values lie right beside a
// limit, where a wrong comparison shows.
class UserDataTest : public PlayerTest {
protected:
    UserDataTest() { Start(); }
};

TEST_F(UserDataTest, CountsOfItems) {
    // There is room for 10 more stars, so adding 100 must stop at the largest int32_t instead of
    // turning negative.
    user->SetStarCount(INT32_MAX - 10);
    user->AddItemCount(ItemType::Star, 100, true);
    EXPECT_EQ(user->StarCount(), INT32_MAX) << "never wraps";
    user->ConsumeItem(ItemType::Star, INT32_MAX);
    EXPECT_EQ(user->StarCount(), 0);

    // Money isn't kept as a count: adding it leaves 0, and yet any price in it counts as
    // affordable.
    user->AddItemCount(ItemType::Money, 5, true);
    EXPECT_EQ(user->GetItemCount(ItemType::Money), 0);
    EXPECT_TRUE(user->CheckHasEnoughCurrency({ItemType::Money, 1'000'000}));
    user->SetStarCount(10);
    EXPECT_TRUE(user->CheckItems(std::vector<ItemBundle>{}));
    EXPECT_TRUE(user->CheckItems(std::vector<ItemBundle>{{ItemType::Star, 10}, {ItemType::Diamond, 50}}));
    // Each 6 alone is covered by the 10 stars, but together they are 12. The amounts have to be
    // added up by item before they are compared.
    EXPECT_FALSE(user->CheckItems(std::vector<ItemBundle>{{ItemType::Star, 6}, {ItemType::Star, 6}})) << "a price that names an item twice";
}

TEST_F(UserDataTest, ExperienceRaisesLevels) {
    struct Case {
        int32_t level;
        int64_t inLevel, gain;
        int32_t newLevel;
        int64_t newInLevel;
    };
    // With 100 for each level, 10 + 250 at level 4 reaches level 5, the last, and the rest is
    // dropped. The largest int64_t as a gain must neither overflow nor keep the player from
    // arriving there.
    const Case cases[] = {{1, 0, 99, 1, 99}, {1, 0, 100, 2, 0}, {1, 50, 270, 4, 20}, {4, 10, 250, 5, 0}, {5, 0, 1000, 5, 0}, {1, 0, INT64_MAX, 5, 0}};
    for (const Case& c : cases) {
        user->SetCurrLevelAndExp(c.level, c.inLevel, 7);
        user->IncreaseExp(c.gain);
        EXPECT_EQ(user->CurrLevel(), c.newLevel) << c.gain;
        EXPECT_EQ(user->ExpInLevel(), c.newInLevel) << c.gain;
        // The total goes on counting at the last level, where the experience inside the level
        // stays 0, and it stops at the largest int64_t instead of wrapping.
        EXPECT_EQ(user->ExpTotal(), SaturatingAdd(int64_t(7), c.gain)) << c.gain;
        EXPECT_EQ(user->PrevLevel(), c.level);
        EXPECT_EQ(user->PrevExpInLevel(), c.inLevel);
    }
}

TEST_F(UserDataTest, StagesKeepTheBestAndOpenInTheirOrder) {
    // Returns the stage's id when it is finished for the first time and 0 after that, so a caller
    // can tell the first success from a repetition.
    const auto finish = [this](int32_t id) { return user->SetStageRecord({.stageID = id, .isFinished = true, .waveHighest = 2}); };
    EXPECT_TRUE(user->IsGuideBattle());
    EXPECT_EQ(user->GetLastUnlockStageId(LevelMode::Normal), 10001);
    EXPECT_EQ(user->SetStageRecord({.stageID = 10001, .damagedLowest = 0.5f, .waveHighest = 1}), 0);
    // Any record ends the guide battle, even one of a stage that wasn't finished.
    EXPECT_FALSE(user->IsGuideBattle());
    EXPECT_FALSE(user->HaveGetAchieveReward()) << "needs the second wave";
    EXPECT_EQ(user->SetStageRecord({.stageID = 10001, .damagedLowest = 0.7f, .waveHighest = 2}), 0);
    EXPECT_TRUE(user->HaveGetAchieveReward());
    EXPECT_EQ(finish(10001), 10001) << "for the first time";
    EXPECT_EQ(finish(10001), 0);
    // Each member keeps its own best: this record raises the star rating to 2, while its single
    // wave and its missing isFinished take nothing away from the earlier ones.
    user->SetStageRecord({.stageID = 10001, .waveHighest = 1, .topStarRating = 2});
    EXPECT_EQ(user->GetStageRecord(10001), (StageRecord{.stageID = 10001, .isFinished = true, .damagedLowest = 0, .waveHighest = 2, .topStarRating = 2}));

    EXPECT_TRUE(user->LuckyLotteryLocked());
    finish(10002);
    EXPECT_FALSE(user->LuckyLotteryLocked()) << "opens with the second stage";
    EXPECT_EQ(user->GetLastUnlockStageId(LevelMode::Normal), 10003);
    // The first hidden stage is given although stage 10004 before it isn't finished yet.
    EXPECT_EQ(user->GetLastUnlockStageId(LevelMode::Hidden), 20001);
    // Stages 80001 and 90003 aren't in the stage table, so their records must not disturb the
    // search for the next normal stage.
    for (const int32_t id : {10003, 10004, 20001, 80001, 90003}) finish(id);
    EXPECT_EQ(user->GetLastUnlockStageId(LevelMode::Hidden), 20002);
    EXPECT_EQ(user->GetLastUnlockStageId(LevelMode::Normal), 10004) << "the last one: neither an event's stage nor a hidden one follows";
    EXPECT_EQ(user->GetTopStageRecordId(LevelMode::Infinite), 80001);
    // The table has the rewards 1 and 2, so 3 lies behind the last one.
    user->SetStageRewardId(3);
    EXPECT_FALSE(user->HaveGetAchieveReward()) << "all are taken";
    user->SetStageRewardId(0);
    EXPECT_TRUE(user->HaveGetAchieveReward()) << "who has no number begins with the first";
}

TEST_F(UserDataTest, StarsOfABattle) {
    // The values lie beside the limits: 0.69 with 0.5 earns no star, and 0.7 with 0.6 earns one.
    EXPECT_EQ(UserData::CalcStarRating(1.0f, 0.49f), 3);
    EXPECT_EQ(UserData::CalcStarRating(0.69f, 0.5f), 0);
    EXPECT_EQ(UserData::CalcStarRating(0.7f, 0.6f), 1);
}

// A chest opens while it has openings left today and has cooled down; what is endless counts as met.
TEST_F(UserDataTest, WhenAChestCanBeOpened) {
    // The same record is given to a chest and to the lottery, because the two answer differently
    // when nothing limits the openings.
    struct Case {
        const char* what;
        int32_t chest, remainCount, secondsAgo;
        bool chestOpens, lotteryOpens;
    };
    // Chest 1 cools down for 600 seconds, so 599 is too early and 600 is enough. Chest 6 has a
    // dailyCount of -1, so a remaining count of 0 doesn't matter there. Chest 9 now has a
    // dailyCount of 0, which outweighs the 3 openings still in the record. Chest 2 has no limit of
    // either kind: the lottery opens and the free chest doesn't.
    const Case cases[] = {
        {"still cooling down", 1, 2, 599, false, false},
        {"cooled down", 1, 2, 600, true, true},
        {"used up for today", 1, 0, 10000, false, false},
        {"three were left when new tables ended them", 9, 3, 10000, false, false},
        {"no cool-down, three a day", 4, 1, 0, true, true},
        {"no cool-down, all three used", 4, 0, 0, false, false},
        {"endless openings, still cooling down", 6, 0, 599, false, false},
        {"endless openings, cooled down", 6, 0, 600, true, true},
        {"both endless", 2, 0, 0, false, true},
        {"no such chest", 77, 1, 0, false, false},
    };
    for (const Case& c : cases) {
        const int32_t openTime = AppData::nowUtcSec() - c.secondsAgo;
        user->SetOpenChestRecord(c.chest, c.remainCount, openTime);
        user->SetLuckyLotteryRecord(c.chest, c.remainCount, openTime);
        EXPECT_EQ(user->IsFreeChestCanOpen(c.chest), c.chestOpens) << c.what;
        EXPECT_EQ(user->IsLuckyLotteryCanGet(c.chest), c.lotteryOpens) << c.what;
    }
    // Chest 3 has no lottery record yet, so it gets one with its dailyCount of 1 and an opening
    // time of 0.
    EXPECT_EQ(user->GetLuckyLotteryRecord(3), (OpenChestRecord{3, 1, 0})) << "a new one has a full day's openings";
}

TEST_F(UserDataTest, GiftsWaitForTheirInterval) {
    user->SetLastDailyGiftTime(AppData::nowUtcSec());
    // The interval is 300 seconds: 299 are too few, and one more is enough.
    PassSeconds(299);
    EXPECT_FALSE(user->HaveCanGetDailyGift());
    PassSeconds(1);
    EXPECT_TRUE(user->HaveCanGetDailyGift());
    // Gift 1 is used up with its two openings, but gift 2 still has its one.
    user->SetDailyGiftOpenCount(1, 2);
    EXPECT_TRUE(user->HaveCanGetDailyGift());
    user->SetDailyGiftOpenCount(2, 1);
    EXPECT_FALSE(user->HaveCanGetDailyGift()) << "all are open";
}

TEST_F(UserDataTest, ACardWithoutAdvertisingRunsOut) {
    EXPECT_FALSE(user->IsNoAdsItemAvaliable());
    user->SetStoreItemRecord(1, true, 0, AppData::nowUtcSec() + 1);
    EXPECT_TRUE(user->IsNoAdsItemAvaliable());
    // The end itself no longer belongs to the card: at that very second it is over.
    PassSeconds(1);
    EXPECT_FALSE(user->IsNoAdsItemAvaliable());
    user->RecordBoughtAStoreItem(4);
    EXPECT_TRUE(user->IsNoAdsItemAvaliable()) << "an endless one";
}

TEST_F(UserDataTest, Activities) {
    user->SetActivityRecord(1, 3, 500);
    user->SetActivityCompleteCount(1);
    user->SetActivityPurchasedCount(1, 2);
    // The opening times are given in local time, one hour ahead of UTC, so 10 o'clock is stored as
    // 9 o'clock.
    clock->utcOffset = 3600;
    user->UpdateActivitiesState(1, DateTime(2026, 1, 5, 10), DateTime(2026, 1, 5, 12), true, true);
    const int32_t opened = int32_t(DateTime(2026, 1, 5, 9).ToSeconds());
    // A new opening sets the 3 and the two purchases from above back to zero, while lastEnterTime
    // and completeCount are kept.
    EXPECT_EQ(user->GetActivityRecord(1), (ActivityRecord{.activityId = 1, .lastEnterTime = 500, .lastOpenTime = opened, .completeCount = 1}));
    EXPECT_TRUE(user->GetActivityState(1).inOpenTime);
    EXPECT_FALSE(user->GetActivityState(2).inOpenTime);

    EXPECT_EQ(user->GetActivitySelectedLevel(1), 1);
    user->SetActivitySelectedLevel(1, 2);
    EXPECT_EQ(user->GetActivitySelectedLevel(1), 2);
    user->SetActivitySelectedLevel(1, 9);
    EXPECT_EQ(user->GetActivitySelectedLevel(1), 1) << "belongs to another group";
    // No activity belongs to group 5, so there is nothing to select and the answer is 0.
    EXPECT_EQ(user->GetActivitySelectedLevel(5), 0);
}

TEST_F(UserDataTest, TheFirstSevenDays) {
    SevenDaysLoginRecord record;
    // The first call makes the record and says so with true. The second finds it and returns
    // false.
    EXPECT_TRUE(user->GetSevenDaysLoginRecord(record));
    EXPECT_FALSE(user->GetSevenDaysLoginRecord(record));
    EXPECT_EQ(record.currentDay, 1);
    EXPECT_EQ(record.claimedRewards, std::vector<int32_t>(7));
    // Days count from 1, so a stored 0 is an error that is logged and comes back as day 1.
    record.currentDay = 0;
    LogCapture log;
    user->SetSevenDaysLoginRecord(record);
    user->GetSevenDaysLoginRecord(record);
    EXPECT_EQ(record.currentDay, 1);
    // The gap after the colon is a full-width space, and it must match the logged message exactly.
    EXPECT_THAT(log.errors(), testing::HasSubstr("7days record error:　record.currentDay = 0"));
}

}  // namespace
