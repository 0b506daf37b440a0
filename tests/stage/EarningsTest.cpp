// What a battle pays, and that simulate-player reckons with just that.
#include "WholeStageTest.hpp"

#include "config/tables/DailyMissionConfig.hpp"
#include "tools/simulate-player/Battles.hpp"

namespace Kestrune {

using EarningsTest = WholeStageTest;

TEST_F(EarningsTest, ASimulatedSweepPaysWhatAPlayersDoes) {
    IUserDataProxy& user = data.userDataProxy();
    const StageData::Template& field = *data.stageConfig->GetDailyStageTemplate(90002);
    const int32_t before = user.StarCount();
    stage->SelectStage(&field);
    Random::Seed(7);
    stage->SweepStage(1, field.id);
    Random::Seed(7);
    const auto simulated = Simulation::Sweep(field);
    user.SettleBattleStage(simulated);
    const int32_t twice = user.StarCount() - before;
    EXPECT_GT(twice, 0);
    EXPECT_EQ(twice % 2, 0);
    for (const ItemBundle& item : simulated.acquired_items.ToItemBundles())
        if (item.itemType == ItemType::Star) EXPECT_EQ(2 * item.itemCount, twice);
}

TEST_F(EarningsTest, AVictoryBringsHomeWhatTheBossDroppedAndWhatMissionsAskFor) {
    const StageData::Template& first = *data.stageConfig->GetStageTemplate(10001);
    screens->Begin(first.id);
    ASSERT_TRUE(PassUntil([&] { return screens->isWon.has_value(); }, 400));
    const BattleData& battle = stage->battleData;
    EXPECT_GE(battle.ItemCount(ItemType::FighterModule), 8) << "parts come to the fighter from anywhere, also from the last boss";

    OrderedMap<int32_t, int32_t> shot;
    for (const int32_t type : battle.destroyBattleUnitIdList) ++shot[type];
    for (const auto& [type, count] : Simulation::MissionTargetsIn(first, int32_t(first.waveId.size()))) EXPECT_GE(shot[type], count / 2) << "of type " << type;
    for (const auto& [id, mission] : data.dailyMissionConfig->dailyMissionDic)
        if (mission.missionType == DailyMissionDef::ShootDown) EXPECT_GT(shot[mission.missionParameter1], 0) << "mission " << id << " moves on in any stage";
}

}  // namespace Kestrune
