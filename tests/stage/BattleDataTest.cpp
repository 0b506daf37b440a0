// The model of a battle: its waves, what is collected, how strong that makes the fighter, and how it goes on after an interruption.
#include "BattleModelTest.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

using BattleDataTest = BattleModelTest;
using StageData::SegmentType;

TEST_F(BattleDataTest, ANormalStageEndsWithItsLastWave) {
    Load(firstStage());
    ASSERT_EQ(battle.currWaves.size(), firstStage().waveId.size());
    for (size_t i = 0; i < firstStage().waveId.size(); ++i, battle.NextWave()) {
        EXPECT_EQ(battle.currWaveTmpl()->id, firstStage().waveId[i]);
        EXPECT_EQ(battle.IsLastWave(), i + 1 == firstStage().waveId.size());
    }
    EXPECT_EQ(battle.currWaveTmpl(), nullptr);
}

// --- What is collected -----------------------------------------------------------------------------------

TEST_F(BattleDataTest, ExperienceRaisesTheLevelAndKeepsTheRest) {
    Load(firstStage());
    BringFighter();
    std::vector<std::tuple<int32_t, int32_t, int32_t, bool>> told;
    battle.onBattleExpChanged.AddListener([&](int32_t count, int32_t max, int32_t level, bool isUp) { told.emplace_back(count, max, level, isUp); });
    const auto fullLevel = [&](int32_t level) { return data.stageConfig->GetStageLevelTemplate(level)->expMax; };
    battle.AcquireItem(ItemType::Exp, fullLevel(1) - 1);
    battle.AcquireItem(ItemType::Exp, fullLevel(2) + 8);
    EXPECT_THAT(told, ElementsAre(std::tuple(fullLevel(1) - 1, fullLevel(1), 1, false), std::tuple(7, fullLevel(3), 3, true)));
    battle.AcquireItem(ItemType::Exp, 1);
    EXPECT_TRUE(battle.IsWaveLevelUp) << "the new level's card is still to come";
    EXPECT_EQ(battle.currPlayer->GetAttribute().atk - battle.currPlayer->GetSubAttribute(int32_t(BattleAttribute::Flag::Fighter))->atk,
              data.stageConfig->GetStageLevelTemplate(3)->atk);
}

TEST_F(BattleDataTest, PickupsCountWhatTheyAreWorth) {
    Load(firstStage());
    PlayerAircraft& fighter = BringFighter();
    BattleItem& item = SceneObject::Create("star").Add<BattleItem>();
    item.itemDef = data.GetItemDef(ItemType::Star);
    item.count = 3;
    battle.AcquireItem(&item);
    EXPECT_EQ(battle.ItemCount(ItemType::Star), 3 * data.GetItemDef(ItemType::Star)->value);
    battle.AcquireItem(nullptr);

    // Repairs help also as a wave's reward, without anything to pick up.
    fighter.SetHP(1);
    battle.AcquireItem(ItemType::RecoverHp, 2);
    EXPECT_EQ(fighter.hp(), std::min(fighter.hpMAX(), int64_t(1 + 2 * data.GetItemDef(ItemType::RecoverHp)->value)));

    BattleAttribute talent;
    talent.itemRecoveryAdd = 7;
    fighter.SetAttributes({&talent});
    fighter.SetHP(1);
    item.itemDef = data.GetItemDef(ItemType::RecoverHp);
    battle.AcquireItem(&item);
    EXPECT_EQ(fighter.hp(), 1 + item.itemDef->value + 7);

    {
        LogCapture expected;
        EXPECT_FALSE(battle.TryConsumeBattleStar(1));
        EXPECT_EQ(expected.errors(), "Not found battleStar in itemDic\n");
    }
    battle.AcquireItem(ItemType::BattleStar, 10);
    EXPECT_FALSE(battle.TryConsumeBattleStar(11));
    EXPECT_TRUE(battle.TryConsumeBattleStar(10));
    EXPECT_EQ(battle.ItemCount(ItemType::BattleStar), 0);
}

TEST_F(BattleDataTest, UltimatePowerFillsUpAndIsSpent) {
    Load(firstStage());
    BringFighter();
    ASSERT_TRUE(battle.ultimateSkillData);
    const int32_t limit = battle.ultimateSkillData->def->pointLimit;
    battle.AcquireItem(ItemType::USPower, 15);
    EXPECT_EQ(battle.ultimateSkillData->powerPoint, 1.5f);
    battle.AcquireItem(ItemType::USPower, limit * 10);
    EXPECT_EQ(battle.ultimateSkillData->powerPoint, float(limit));
    battle.AcquireItem(ItemType::USPower, 5);
    EXPECT_EQ(battle.ItemCount(ItemType::USPower), limit * 10 + 15) << "full";
    battle.ConsumeUltimateSkillPowerPoint(limit);
    EXPECT_EQ(battle.ultimateSkillData->powerPoint, 0);

    data.userDataProxy().UnuseEquipEntity(*data.userDataProxy().GetUsedEquipEntity(EquipData::PlaceId::UltimateSkill));
    Load(firstStage());
    BringFighter();
    battle.AcquireItem(ItemType::USPower, 5);
    EXPECT_EQ(battle.ItemCount(ItemType::USPower), 0) << "there is no such skill on board";
}

// What is stored of a battle at its beginning is the same after another one.
TEST_F(BattleDataTest, NothingOfTheLastBattleIsLeft) {
    const auto begin = [this] {
        Load(firstStage());
        BringFighter();
        battle.SaveBattlingData(true);
        return ToJsonText(data.userDataProxy().GetBattlingData());
    };
    const std::string asNew = begin();
    for (const ItemType type : {ItemType::Star, ItemType::Exp, ItemType::PlayerExp, ItemType::USPower, ItemType::MainModule}) battle.AcquireItem(type, 1000);
    battle.AddEquip(101, 1);
    battle.AddGem(11, 1);
    Take(101);
    battle.IsWaveLevelUp = true;
    battle.waitingRewards = battle.enemyKilled = battle.enemyTotals = battle.currPlayer->revivalCount = 1;
    battle.destroyBattleUnitIdList = {1};
    battle.NextWave();
    EXPECT_EQ(begin(), asNew);
}

// --- An interruption ---------------------------------------------------------------------------------------

TEST_F(BattleDataTest, AnInterruptedBattleGoesOn) {
    Load(firstStage());
    PlayerAircraft& fighter = BringFighter();
    battle.AcquireItem(ItemType::Exp, data.stageConfig->GetStageLevelTemplate(1)->expMax + 5);
    battle.AcquireItem(ItemType::Star, 120);
    battle.AddEquip(101, 2);
    for (const int32_t kind : {101, 204, 101}) Take(kind);
    const std::vector<const BattleSkillDef*> cards = battle.GetUsedSkills();
    const int64_t hpMAX = fighter.hpMAX();
    battle.NextWave();
    fighter.SetHP(77);
    fighter.revivalCount = 1;
    battle.SaveBattlingData(true);
    battle.AcquireItem(ItemType::Star, 1000);  // after the last checkpoint
    battle.SetLevel(9);

    Load(firstStage(), &data.userDataProxy().GetBattlingData());
    EXPECT_EQ(battle.currWaveIndex, 2) << "the wave after the one that was finished";
    PlayerAircraft& next = BringFighter();
    EXPECT_EQ(battle.currLevel(), 2);
    EXPECT_EQ(battle.ItemCount(ItemType::Exp), 5);
    EXPECT_EQ(battle.ItemCount(ItemType::Star), 120);
    EXPECT_EQ(battle.ItemEquipCount(101), 2);
    EXPECT_EQ(battle.GetUsedSkills(), cards);
    EXPECT_EQ(next.hp(), 77);
    EXPECT_EQ(next.hpMAX(), hpMAX);
    EXPECT_EQ(next.revivalCount, 1);
}

TEST_F(BattleDataTest, ACapOnDropsOutlivesAnInterruption) {
    StageData::Template capped = firstStage();
    capped.dropsume = {{.dropId = 5, .count = 2}};
    Load(capped);
    BringFighter();
    battle.AddDropItemCount(5, 1);
    EXPECT_TRUE(battle.IsCanDropItem(5));
    battle.SaveBattlingData(true);
    Load(capped, &data.userDataProxy().GetBattlingData());
    battle.AddDropItemCount(5, 1);
    EXPECT_FALSE(battle.IsCanDropItem(5));
    EXPECT_TRUE(battle.IsCanDropItem(6)) << "has no cap";
}

// --- Without an end ------------------------------------------------------------------------------------------

TEST_F(BattleDataTest, AnEndlessStageGoesFromSegmentToSegmentAndThenRoundInLoops) {
    StageData::InfiniteTemplate stage = endlessStage();
    const std::vector<int32_t> waves(firstStage().waveId.begin(), firstStage().waveId.begin() + 3);
    stage.segments.clear();
    for (const auto& [id, group, type, count] : {std::tuple(1, 1, SegmentType::Normal, 3),
                                                 {2, 2, SegmentType::Normal, 2},
                                                 {3, 1, SegmentType::Normal, 3},
                                                 {8, 9, SegmentType::Loop, 3},
                                                 {9, 9, SegmentType::Loop, 2}}) {
        StageData::Segment& segment = stage.segments.emplace_back(endlessStage().segments.front());
        segment.id = id;
        segment.group = group;
        segment.type = type;
        segment.waveIds.assign(waves.begin(), waves.begin() + count);
    }
    Load(stage);
    EXPECT_TRUE(battle.currInfSegmentId == 1 || battle.currInfSegmentId == 3);
    std::vector<int32_t> played;
    for (int i = 0; i < 6; ++i) {
        played.push_back(battle.currInfSegmentId);
        while (!battle.IsLastWaveOfSegment()) battle.NextWave();
        EXPECT_FALSE(battle.IsLastWave());
        battle.NextSegment();
        battle.NextWave();
        EXPECT_EQ(battle.currWaveIndexOfSegment, 0);
        ASSERT_TRUE(battle.currWaveTmpl());
    }
    EXPECT_EQ(played[1], 2);
    for (size_t i = 2; i < played.size(); ++i) EXPECT_TRUE(played[i] >= 8 && played[i] != played[i - 1]);

    // Wherever an interrupted run stood, there is a wave to go on with.
    for (int32_t wave = 0; wave < 20; ++wave) {
        InfBattlingPrstData before;
        before.stageId = stage.id;
        before.waveIndex = wave;
        Load(stage, &before);
        EXPECT_EQ(battle.currWaveIndex, wave + 1);
        EXPECT_TRUE(battle.currWaveTmpl()) << wave;
    }
}

TEST_F(BattleDataTest, AnEndlessStagePaysForTheWavesPassed) {
    auto& rewards = data.stageConfig->infiniteRewardDic;
    rewards.Clear();
    const auto star = [](int32_t count) {
        return ItemRewardConf{
            .itemId = 0, .itemType = ItemType::Star, .itemCount = count, .equipId = 0, .equipLv = 0, .equipCount = 0, .fighterId = 0, .fighterStar = 0, .fighterLv = 0};
    };
    rewards[1] = {.id = 1, .wave = 3, .rewards = {star(10)}};
    rewards[2] = {.id = 2, .wave = 5, .rewards = {star(20), star(99)}};
    rewards[3] = {.id = 3, .wave = 10, .rewards = {star(40)}};
    Load(endlessStage());
    for (const auto& [wave, stars] : {std::pair(2, 0), {3, 10}, {9, 20}, {10, 40}}) {
        battle.currWaveIndex = wave;
        const int32_t* found = battle.InfiniteItemData().Find(int32_t(ItemType::Star));
        EXPECT_EQ(found ? *found : 0, stars) << wave;
        EXPECT_TRUE(battle.InfiniteEquipData().empty());
    }
}

}  // namespace
