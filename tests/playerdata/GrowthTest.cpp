// Talents, combat power, daily missions and the first seven days: where a wrong number would hurt a player.
#include "LocalPlayerTest.hpp"
#include "engine/core/Random.hpp"

namespace {

// Compares what the growth and mission models answer with sums worked out by hand. Begin starts
// the game again and returns the player, from which a test takes the model it needs; player and
// models then share one record, so progress made through the player shows in the missions at once.
// PassSeconds moves the clock, and crossing midnight resets what counts for a day.
class GrowthTest : public LocalPlayerTest {};

TEST_F(GrowthTest, TalentsAreDrawnByWeight) {
    const auto draw = [this](const char* talents, double chance) {
        // The tables come before Begin, so that the new player's models start with them. Script
        // fixes the random number for the draw and is emptied after it.
        DataManager::Instance().talentConfig->FromJson(talents, R"({"array": [{"id": 1, "pointLvAttr": [
            {"talentId": 1, "lvLimit": 1}, {"talentId": 2, "lvLimit": 1}, {"talentId": 3, "lvLimit": 0}, {"talentId": 4, "lvLimit": 5}]}]})");
        Random::Script({chance});
        const int32_t talent = Begin().GetNextUpgradeableTalentSkillId();
        Random::Script({});
        return talent;
    };
    // Two talents with the weights 30 and 10; the third talent is at the step's limit, the fourth at its own.
    const char* different = R"({"array": [{"id": 1, "starRating": 1, "skillValue": 4, "levels": [{"levelValue": 1}]},
        {"id": 2, "starRating": 3, "skillValue": 4, "levels": [{"levelValue": 1}]}, {"id": 3, "levels": [{"levelValue": 1}]}, {"id": 4}]})";
    // 30 of 40 is 0.75, which still belongs to the first talent; a chance of 1 must not run past
    // the last.
    EXPECT_EQ(draw(different, 0.75), 1);
    EXPECT_EQ(draw(different, 0.76), 2);
    EXPECT_EQ(draw(different, 1), 2);
    // Here both ratings have reached skillValue, and the two talents share the chance evenly, with
    // the limit at 0.5.
    const char* worthMost = R"({"array": [{"id": 1, "starRating": 4, "skillValue": 4, "levels": [{"levelValue": 1}]},
        {"id": 2, "starRating": 4, "skillValue": 4, "levels": [{"levelValue": 1}]}]})";
    EXPECT_EQ(draw(worthMost, 0.5), 1);
    EXPECT_EQ(draw(worthMost, 0.51), 2);
}

// The first fighter has 10 attack and 100 HP; the main gun, 4 times worth its attack, has 100 at level 1.
TEST_F(GrowthTest, CombatPower) {
    const auto& power = *Begin().RetrieveModel<CombatPowerModel>();
    // 1 HP is worth 1.25, so 100 HP make 125.
    EXPECT_EQ(power.GetFighterPower(1), 10 * 12 + 125);
    // The fighter's attack counts 14 times here instead of 12. The main gun adds 400 and the
    // missile 200: 125 + 140 + 400 + 200 = 865. Without the missile it is 665, the number used
    // below.
    EXPECT_EQ(power.GetTotalPower(), 125 + 10 * 14 + 100 * 4 + 100 * 2) << "with a missile in its place";
    const auto gun = player->GetOwnedEquipEntity(1);
    player->UnuseEquipEntity(*player->GetOwnedEquipEntity(2));
    EXPECT_EQ(power.GetTotalPower(), 125 + 10 * 14 + 100 * 4);
    EXPECT_EQ(power.GetDisplayRank(665), 2);
    EXPECT_EQ(power.GetDisplayRank(664), 1);
    EXPECT_EQ(power.GetDisplayRank(666), 3);

    const auto gem = player->GenerateGemEntity(2, 1);  // brings 80 HP
    player->AquireGems({gem});
    player->UseGemEntity(3, gem);
    EXPECT_EQ(power.GetTotalPower(), 665 + 100);

    EXPECT_EQ(power.GetEquipPower(*gun), 100 * 4 + 125) << "equipment gives HP too";
    EXPECT_EQ(power.GetEquipNextLevelPower(*gun), 200 * 4 + 250);
}

TEST_F(GrowthTest, DailyMissions) {
    DailyMissionModel& missions = Begin().GetDailyMissionModel();
    player->UserLogin();
    player->UserLogin();
    EXPECT_EQ(player->GetDailyMissionRecord(1).curCount, 2);
    // Mission 2 counts 3001 and not 3002: 12 + 45 = 57.
    missions.DailyMissionShootDown({{3001, 12}, {3002, 40}});
    missions.DailyMissionShootDown({{3001, 45}});
    EXPECT_EQ(player->GetDailyMissionRecord(2), (DailyMissionRecord{2, 57, false}));
    EXPECT_TRUE(missions.HasCanGetPointOrReward());

    missions.GetDailyMissionPoint(1);
    missions.GetDailyMissionPoint(1);
    missions.GetDailyMissionPoint(2);
    EXPECT_EQ(missions.GetTotalGetedDailyMissionPoint(), 40);
    EXPECT_TRUE(missions.HasCanGetPointOrReward()) << "the first reward needs 40 points";
    for (int i = 0; i < 2; ++i) missions.GetDailyMissionReward(1);
    EXPECT_EQ(player->DiamondCount(), 50 + 30) << "once";
    EXPECT_FALSE(missions.HasCanGetPointOrReward());

    player->SetDailyMissionRecord(99, 1, true);
    EXPECT_EQ(missions.GetTotalGetedDailyMissionPoint(), 40) << "a mission that left the table counts nothing";
    missions.GetDailyMissionPoint(3);
    EXPECT_EQ(missions.GetTotalGetedDailyMissionPoint(), 40) << "its target wasn't reached";
    // Opening a chest is what mission 3 waits for; it brings the total from 40 to 60.
    player->OpenChest(1, true, 0);
    missions.GetDailyMissionPoint(3);
    EXPECT_EQ(missions.GetTotalGetedDailyMissionPoint(), 60);

    // The counts go back at midnight without a new login, and the login mission stays at 0 until
    // UserLogin is called.
    PassSeconds(86400);
    EXPECT_EQ(player->GetDailyMissionRecord(1).curCount, 0) << "who plays past midnight hasn't logged in";
    EXPECT_EQ(missions.GetTotalGetedDailyMissionPoint(), 0);
    for (const int32_t mission : {1, 2}) player->SetDailyMissionRecord(mission, 100, true);
    missions.GetDailyMissionReward(1);
    EXPECT_EQ(player->DiamondCount(), 50 + 2 * 30) << "once a day";
}

// Both rewards open the same chest, and the first one has used it up for today.
TEST_F(GrowthTest, ARewardWhoseChestIsShutIsNotTaken) {
    DailyMissionModel& missions = Begin().GetDailyMissionModel();
    player->UserLogin();
    missions.GetDailyMissionReward(1);
    EXPECT_FALSE(player->GetDailyMissionRewardRecord(1).isGeted) << "not earned yet";
    // Now both rewards are earned. The second finds the chest used up and must stay open for
    // later, not be marked as taken.
    for (const int32_t mission : {1, 2}) player->SetDailyMissionRecord(mission, 100, true);
    missions.GetDailyMissionReward(1);
    missions.GetDailyMissionReward(2);
    EXPECT_FALSE(player->GetDailyMissionRewardRecord(2).isGeted);
}

TEST_F(GrowthTest, ARewardWhoseChestGivesNothingCanBeAskedForAgain) {
    DataManager::Instance().openChestChanceConfig->FromJson(R"({"array": []})");
    Begin().GetDailyMissionModel().GetDailyMissionReward(1);
    EXPECT_FALSE(player->GetDailyMissionRewardRecord(1).isGeted);
}

// The chest was opened while the device's clock was ahead.
TEST_F(GrowthTest, ARewardDoesntWaitForTheClockOfItsChest) {
    // One opening is left, but the stored time lies an hour ahead; a wait counted from it would
    // hold the reward back.
    Begin().SetOpenChestRecord(11, 1, AppData::nowUtcSec() + 3600);
    for (const int32_t mission : {1, 2}) player->SetDailyMissionRecord(mission, 100, true);
    player->GetDailyMissionModel().GetDailyMissionReward(1);
    EXPECT_EQ(player->DiamondCount(), 50 + 30);
}

TEST_F(GrowthTest, TheFirstSevenDaysWaitForThePlayer) {
    Begin().UserLogin();
    for (int32_t day = 1; day <= 9; ++day) {
        SevenDaysLoginRecord record;
        player->GetSevenDaysLoginRecord(record);
        // Days 8 and 9 stay at 7, so rewards not yet claimed aren't lost.
        EXPECT_EQ(record.currentDay, std::min(day, 7));
        EXPECT_TRUE(player->HasAvaliableSevenDaysReward());
        PassSeconds(86400);
        player->UserLogin();
    }
    for (int32_t day = 1; day <= 3; ++day) player->ClaimSevenDaysLoginReward(day, false);
    // Days 4 to 7 are still unclaimed.
    EXPECT_TRUE(player->HasAvaliableSevenDaysReward());
}

}  // namespace
