// Stages from their loading to the reward, and what players do to them.
#include "WholeStageTest.hpp"

#include <functional>
#include <map>
#include <set>

#include "battle/bullets/BattleBullet.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/patterns/EmittingSystem.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "playerdata/LocalUserDataProxy.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

TEST_F(WholeStageTest, TheFirstStageFromItsStartToItsReward) {
    IUserDataProxy& user = data.userDataProxy();
    const int64_t stars = user.StarCount();
    std::vector<int32_t> events;
    stage->battleEvent.AddListener([&](int32_t event) { events.push_back(event); });
    int32_t waves = 0;
    stage->waveFinished.AddListener([&](int32_t, int32_t) { ++waves; });
    screens->Begin(10001);
    ASSERT_TRUE(PassUntil(StageState::Victory, 400));

    const BattleData& battle = stage->battleData;
    EXPECT_THAT(events, ElementsAre(1, 2, 0));
    EXPECT_EQ(waves, int32_t(battle.currWaves.size()) - 1) << "the supply ship is no fight";
    // The stars owned are read before the battle, so the difference is what was paid out, which
    // must be the battle's own count with nothing lost or doubled.
    EXPECT_EQ(user.StarCount() - stars, battle.ItemCount(ItemType::Star));
    EXPECT_TRUE(user.IsStageFinished(10001));
    EXPECT_EQ(user.SelectedStageID(), 10002);
    EXPECT_FALSE(user.HasBattlingStage());

    stage->ClearStage();
    // Clearing gets a second to finish. Bullets and the time scale are shared beyond one stage, so
    // leftovers would reach into the next one.
    PassSeconds(1);
    EXPECT_TRUE(stage->units().empty());
    EXPECT_EQ(BulletUpdater::instance()->activeBulletCount(), 0u);
    EXPECT_EQ(Time::timeScale(), 1);
}

TEST_F(WholeStageTest, AnInterruptedBattleGoesOnWithTheNextWave) {
    // The ids are kept and given to both Begins, because the snapshot only fits the waves it was
    // taken from.
    const std::vector<int32_t> waves{Wave(), Wave(), Wave(), Wave()};
    Begin(waves);
    stage->battleData.SetLevel(1);
    ASSERT_TRUE(PassUntil([&] { return stage->battleData.currWaveIndex == 2; }));
    stage->battleData.AddItem(int32_t(ItemType::Star), 77);
    stage->battleData.SaveBattlingData(false);
    // A copy and not a reference, because clearing and the next Begin may overwrite the saved
    // battle. It is taken after the 77 stars were added and saved, so they must be back when wave
    // 2 goes on; more may have been picked up by then, hence "at least".
    const BattlingPrstData snapshot = data.userDataProxy().GetBattlingData();
    const int32_t stars = stage->battleData.ItemCount(ItemType::Star);
    stage->ClearStage();

    Begin(waves, &snapshot);
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_EQ(stage->battleData.currWaveIndex, 2);
    EXPECT_GE(stage->battleData.ItemCount(ItemType::Star), stars);
    EXPECT_TRUE(PassUntil(StageState::Victory));
}

TEST_F(WholeStageTest, ABattleInterruptedAtAChoiceGoesOnWithIt) {
    const std::vector<int32_t> waves{Wave(), Wave()};
    screens->answers = false;
    Begin(waves);
    ASSERT_TRUE(PassUntil(StageState::Normal));
    // Exactly the experience that level 1 asks for brings one level and so one choice. Nobody
    // answers it, so the battle is left while it waits.
    stage->battleData.AcquireItem(ItemType::Exp, data.stageConfig->GetStageLevelTemplate(1)->expMax);
    ASSERT_TRUE(PassUntil(StageState::WaitSkillSelect));
    const BattlingPrstData snapshot = data.userDataProxy().GetBattlingData();
    stage->ClearStage();

    screens->answers = true;
    Begin(waves, &snapshot);
    EXPECT_TRUE(PassUntil(StageState::Victory));
    // The first entry is the offer left open, the second the same choice after the resume. One
    // used skill shows that it was paid out once.
    EXPECT_THAT(screens->told, ElementsAre("cards", "cards", "victory"));
    EXPECT_EQ(stage->battleData.GetUsedSkills().size(), 1u);
}

TEST_F(WholeStageTest, WhoGoesOnWithHisFirstWaveDoesNotChooseAgainBeforeIt) {
    // Thirty enemies keep the first wave going while the fighter falls and returns.
    const std::vector<int32_t> waves{Wave(WaveType::Normal, 30), Wave()};
    BattleData::prstDebugAttr.readyReward = true;  // a talent
    Begin(waves);
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_THAT(screens->told, ElementsAre("cards"));
    Kill();
    ASSERT_TRUE(PassUntil([&] { return fighter().revivalCount == 1 && stage->GetCurrState() == StageState::Normal; }));
    // Saved in wave 0, but after the card was chosen. The resume has to tell these two apart: it
    // starts the first wave again and still must not offer the talent's card, so told stays empty
    // and the one skill is kept.
    const BattlingPrstData snapshot = data.userDataProxy().GetBattlingData();
    stage->ClearStage();

    screens->told.clear();
    Begin(waves, &snapshot);
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_EQ(stage->battleData.currWaveIndex, 0);
    EXPECT_THAT(screens->told, testing::IsEmpty());
    EXPECT_EQ(stage->battleData.GetUsedSkills().size(), 1u);
}

TEST_F(WholeStageTest, ABattleInterruptedAfterItsLastWaveIsWon) {
    const std::vector<int32_t> waves{Wave(), Wave()};
    Begin(waves);
    // In this state the last wave is fought but the victory isn't settled yet. A resume has no
    // wave left to fight and must reach the settlement with the kills so far and both waves
    // counted.
    ASSERT_TRUE(PassUntil([&] { return stage->battleData.IsLastWave() && stage->GetCurrState() == StageState::WaveFinishing; }));
    const BattlingPrstData snapshot = data.userDataProxy().GetBattlingData();
    const int32_t killed = stage->battleData.enemyKilled;
    ASSERT_GT(killed, 0);
    stage->ClearStage();

    Begin(waves, &snapshot);
    EXPECT_TRUE(PassUntil(StageState::Victory));
    EXPECT_EQ(stage->battleData.enemyKilled, killed) << "the settlement tells of the whole battle";
    const std::optional<StageRecord> record = data.userDataProxy().GetStageRecord(10001);
    ASSERT_TRUE(record);
    EXPECT_TRUE(record->isFinished);
    EXPECT_EQ(record->waveHighest, 2);
}

// The loot needs a second and a half to reach the fighter, who flies home already.
TEST_F(WholeStageTest, TheLastEnemysLootOutlivesAnInterruption) {
    constexpr int32_t stars = 300, gem = 50;  // drop groups
    const std::vector<int32_t> waves{Wave(), Wave(WaveType::Normal, 2, [](auto& wave) { wave.waveDropIds = {stars, gem}; })};
    const auto won = [this] { return std::pair(stage->battleData.ItemCount(ItemType::Star), stage->battleData.ItemCount(ItemType::Gem)); };
    Begin(waves);
    ASSERT_TRUE(PassUntil([&] { return stage->battleData.IsLastWave() && stage->GetCurrState() == StageState::WaveFinishing; }));
    const BattlingPrstData snapshot = data.userDataProxy().GetBattlingData();
    const auto before = won();
    ASSERT_TRUE(PassUntil(StageState::Victory));
    const auto all = won();
    // Makes sure that loot still came in after the snapshot; without that the comparison at the
    // end would prove nothing.
    EXPECT_NE(all, before);
    stage->ClearStage();

    Begin(waves, &snapshot);
    ASSERT_TRUE(PassUntil(StageState::Victory));
    // The loot still on its way at the interruption must be paid, and paid once, so both runs end
    // with equal counts.
    EXPECT_EQ(won(), all);
}

TEST_F(WholeStageTest, WhoLeavesHasLostEvenOnTheWayHome) {
    Begin({Wave(), Wave()});
    ASSERT_TRUE(PassUntil([&] { return stage->battleData.IsLastWave() && stage->GetCurrState() == StageState::WaveFinishing; }));
    // He leaves from the pause, with the last wave fought but not settled. Failing has to work
    // while the stage stands still, and of the two waves only the first is recorded.
    stage->SetPause(true);
    stage->SetStageFailed();
    ASSERT_TRUE(PassUntil(StageState::Failed));
    EXPECT_EQ(data.userDataProxy().GetStageRecord(10001)->waveHighest, 1) << "the wave that he leaves doesn't count";
}

TEST_F(WholeStageTest, ARewardBetweenTwoWavesWaitsForTheNext) {
    Begin({Wave(), Wave(WaveType::Boss), Wave()});
    ASSERT_TRUE(PassUntil(StageState::WaveEntering)) << "the ground hurries on to the boss";
    // The reward comes while no wave is being fought. For a second nothing may be shown; the cards
    // come later, and once.
    stage->AcquireSkillRewardItem();
    PassSeconds(1);
    EXPECT_TRUE(screens->told.empty());
    ASSERT_TRUE(PassUntil([&] { return !screens->told.empty(); }));
    EXPECT_THAT(screens->told, ElementsAre("cards"));
    EXPECT_TRUE(PassUntil(StageState::Victory));
}

TEST_F(WholeStageTest, WhatIsPickedUpBetweenTwoWavesOutlivesAnInterruption) {
    const std::vector<int32_t> waves{Wave(), Wave(WaveType::Boss, 30), Wave()};
    screens->answers = false;
    Begin(waves);
    ASSERT_TRUE(PassUntil(StageState::WaveEntering));
    stage->AcquireSkillRewardItem();
    // Added between the waves, along with a reward that nobody has answered yet. After the resume
    // the stars have to be there, and the cards must be offered again.
    stage->battleData.AddItem(int32_t(ItemType::Star), 5000);
    ASSERT_TRUE(PassUntil(StageState::WaitSkillSelect));
    const BattlingPrstData atChoice = data.userDataProxy().GetBattlingData();
    stage->ClearStage();

    screens->answers = true;
    screens->told.clear();
    Begin(waves, &atChoice);
    ASSERT_TRUE(PassUntil([&] { return !screens->told.empty() && stage->GetCurrState() == StageState::Normal; }));
    EXPECT_THAT(screens->told, ElementsAre("cards"));
    EXPECT_EQ(stage->battleData.currWaveIndex, 1);
    EXPECT_GE(stage->battleData.ItemCount(ItemType::Star), 5000);
    // Saving now writes the state after the choice, so that rewardsDue is read as it stands and
    // not as it was at the interruption.
    stage->battleData.SaveBattlingData(false);
    EXPECT_EQ(data.userDataProxy().GetBattlingData().rewardsDue, 0) << "it is chosen once";
}

TEST_F(WholeStageTest, WhoFindsACardStillGetsTheOneOfHisNewLevel) {
    Begin({Wave(WaveType::Normal, 10), Wave()});
    ASSERT_TRUE(PassUntil(StageState::Normal));
    // A level gained and a card found fall into the same wave. They must be kept apart as two
    // offers, since one mark for both would lose one of them.
    stage->battleData.IsWaveLevelUp = true;
    stage->AcquireSkillRewardItem();
    ASSERT_TRUE(PassUntil([&] { return stage->battleData.currWaveIndex == 1; }));
    EXPECT_THAT(screens->told, ElementsAre("cards", "cards"));
}

TEST_F(WholeStageTest, WhoReachesALevelOnTheWayToASupplyShipGetsThatCardToo) {
    for (const WaveType ship : {WaveType::Surprise, WaveType::SurprisePlus}) {
        SCOPED_TRACE(NameOf(ship));
        screens->told.clear();
        Begin({Wave(ship), Wave()});
        ASSERT_TRUE(PassUntil(StageState::WaveEntering));
        // The level is reached before the ship arrives, and the ship brings a card of its own,
        // which makes two offers and then the victory.
        stage->battleData.AcquireItem(ItemType::Exp, data.stageConfig->GetStageLevelTemplate(1)->expMax);
        EXPECT_TRUE(PassUntil(StageState::Victory));
        EXPECT_THAT(screens->told, ElementsAre("cards", "cards", "victory"));
        stage->ClearStage();
    }
}

TEST_F(WholeStageTest, ARewardDoesNotCutTheUltimateSkillShort) {
    Begin({Wave(), Wave()});
    ASSERT_TRUE(PassUntil(StageState::Normal));
    // The skill's data points to this local, so it has to outlive the skill. The wait for the
    // cards covers that, as they may appear only after the skill is over.
    const UltimateSkillDef def;
    fighter().ReleaseUltimateSkill(std::make_shared<UltimateSkillData>(UltimateSkillData{.def = &def, .duration = 1, .powerPoint = 0, .soundClipPath = ""}));
    stage->AcquireSkillRewardItem();
    ASSERT_TRUE(PassUntil([&] { return !screens->told.empty(); }));
    EXPECT_THAT(screens->told, ElementsAre("cards"));
    EXPECT_FALSE(fighter().isUltimateSkillReleasing);
}

TEST_F(WholeStageTest, WhoFallsOnTheWayToABossStillMeetsIt) {
    Begin({Wave(), Wave(WaveType::Boss)});
    ASSERT_TRUE(PassUntil(StageState::WaveEntering));
    PassSeconds(0.5f);
    // He falls while the ground hurries on and no wave is being fought. After the revival the boss
    // must still come as wave 1 and not be skipped; the second fall ends the stage.
    Kill();
    ASSERT_TRUE(PassUntil([&] { return !screens->told.empty(); }));
    EXPECT_THAT(screens->told, ElementsAre("revival"));
    EXPECT_EQ(fighter().revivalCount, 1);
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_EQ(stage->battleData.currWaveIndex, 1);

    Kill();
    ASSERT_TRUE(PassUntil(StageState::Failed)) << "there is one more life a stage";
    EXPECT_THAT(screens->told, ElementsAre("revival", "defeat"));
}

TEST_F(WholeStageTest, AnswersThatComeLateOrTwiceChangeNothing) {
    IUserDataProxy& user = data.userDataProxy();
    screens->answers = false;
    Begin({Wave(), Wave()});
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_FALSE(stage->RevivalPlayer());
    stage->AcquireSkillRewardItem();
    ASSERT_TRUE(PassUntil(StageState::WaitSkillSelect));
    BattleSkills offered;
    stage->battleData.SelectBattleSkills(2, 0, offered);
    // The offered cards are handed in one after the other. The first answer ends the choice, so
    // the second finds none open and only one skill counts.
    for (const auto& [card, skill] : offered) stage->FinishSkillReward(card, skill);
    EXPECT_EQ(stage->battleData.GetUsedSkills().size(), 1u);

    ASSERT_TRUE(PassUntil(StageState::Normal));
    Kill();
    ASSERT_TRUE(PassUntil(StageState::WaitRevival));
    // The first call settles the battle and returns true. After it neither a paid revival nor
    // another failure may be accepted, and the diamonds stay as they were.
    EXPECT_TRUE(stage->SetStageFailed());
    const int32_t diamonds = user.DiamondCount();
    EXPECT_FALSE(stage->DiamondRevivalPlayer());
    EXPECT_FALSE(stage->SetStageFailed());
    PassSeconds(1);
    EXPECT_EQ(user.DiamondCount(), diamonds);
    EXPECT_FALSE(user.HasBattlingStage()) << "a settled battle can't be resumed";
    EXPECT_THAT(screens->told, ElementsAre("cards", "revival", "defeat"));
}

TEST_F(WholeStageTest, ARestartPlaysTheSameStageFromItsBeginning) {
    Begin({Wave(), Wave()});
    ASSERT_TRUE(PassUntil(StageState::Victory));
    stage->ClearStage();
    // Clearing must leave the chosen template in place, because RestartStage is given no stage and
    // has to load the same object again from wave 0.
    stage->RestartStage();
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_EQ(stage->currStageTmpl(), &template10001);
    EXPECT_EQ(stage->battleData.currWaveIndex, 0);
    EXPECT_TRUE(PassUntil(StageState::Victory));
}

TEST_F(WholeStageTest, AStageCanBeLeftAtAnyMomentOfItsLoading) {
    const size_t scenes = Scene::Loaded().size();
    // Leaves after 1, 5, 9 and so on up to 57 frames. The remainder by 8 is 1 at every second
    // step, so stages 10001 and 10006 take turns.
    for (int frames = 1; frames < 60; frames += 4) {
        SCOPED_TRACE(frames);
        screens->Begin(frames % 8 == 1 ? 10001 : 10006);
        PassFrames(frames);
        stage->ClearStage();
    }
    // Loads that were under way get time to end, because a scene that arrived after the clearing
    // would otherwise be missed by the count.
    PassSeconds(2);
    EXPECT_LE(Scene::Loaded().size(), scenes + 1) << "the surprise's scene stays, the maps go";
    EXPECT_EQ(stage->GetCurrState(), StageState::Clear);
    EXPECT_TRUE(stage->units().empty());
    Begin({Wave()});
    EXPECT_TRUE(PassUntil(StageState::Victory));
}

// On a new phone, a login may bring the player's record only while his first stage loads.
TEST_F(WholeStageTest, WhoGetsAnotherFighterWhileAStageLoadsFliesThatOne) {
    IUserDataProxy& user = data.userDataProxy();
    // Three moments of the loading, from its first frame on. The fighter must be looked up when he
    // is brought in and not when the loading starts.
    for (const int frames : {1, 10, 30}) {
        SCOPED_TRACE(frames);
        user.SetUsedFighterId(1);
        screens->Begin(10001);
        PassFrames(frames);
        user.SetUsedFighterId(4);
        ASSERT_TRUE(PassUntil([&] { return stage->GetPlayerAircraft() != nullptr; }, 10));
        EXPECT_EQ(fighter().name(), user.GetFighterUnitName(4) + "(Clone)");
        stage->ClearStage();
    }
}

TEST_F(WholeStageTest, AStageThatCantBeLoadedLeadsBack) {
    const std::pair<const char*, std::function<void()>> faults[] = {
        {"no such wave", [&] { template10001.waveId = {123}; }},
        {"no such map", [&] { template10001.mapSceneName = "Nowhere"; }},
    };
    for (const auto& [what, spoil] : faults) {
        SCOPED_TRACE(what);
        // A good wave is put in first and the fault after it, so the second row fails by its map
        // alone and not by the first row's wave 123.
        template10001.waveId = {Wave()};
        spoil();
        screens->told.clear();
        Begin(template10001.waveId);
        EXPECT_TRUE(PassUntil([&] { return !screens->told.empty(); }, 10));
        EXPECT_THAT(screens->told, ElementsAre("can't load"));
        EXPECT_EQ(stage->GetCurrState(), StageState::Clear);
        EXPECT_NE(log.errors(), "");
        log.Clear();
    }
    // Ordinary and endless templates can both be selected, so the cast says which kind of null is
    // meant.
    stage->SelectStage(static_cast<const StageData::Template*>(nullptr));
    stage->LoadStage(nullptr);
    EXPECT_EQ(stage->GetCurrState(), StageState::Clear) << "nothing was chosen";
    log.Clear();
    // The missing map's name is still in the template, so a fresh copy from the tables is needed
    // before a stage can be played again.
    template10001 = *data.stageConfig->GetStageTemplate(10001);
    Begin({Wave()});
    EXPECT_TRUE(PassUntil(StageState::Victory)) << "the next one is played as if nothing had been";
}

TEST_F(WholeStageTest, WavesThatCouldNeverEndDo) {
    const auto inTwoSeconds = [](StageData::WaveTemplate& wave) {
        wave.finishWay = StageData::WaveFinishWay::Countdown;
        wave.duration = 2;
    };
    const auto withoutUnits = [](StageData::WaveTemplate& wave) { wave.batchTriggerWeight.clear(); };
    // These hundred can't be shot down in time, so the countdown of 2 s has to end the wave alone.
    // The wave after it has no batches, and so nobody whose death could end it.
    const int32_t crowd = Wave(WaveType::Normal, 100, inTwoSeconds);
    StageData::Batch& batch = data.stageConfig->batchDic[crowd];  // they would stay for good
    batch.unitDuring = -1;
    batch.attribute.hpMAX = 1'000'000'000;
    Begin({crowd, Wave(WaveType::Normal, 1, withoutUnits), Wave()});
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_TRUE(PassUntil([this] { return stage->battleData.currWaveIndex == 1; }, 10));
    EXPECT_EQ(stage->battleData.enemyTotalsOfWave, 100) << "the count of the wave before stays";
    EXPECT_TRUE(PassUntil(StageState::Victory));
}

TEST_F(WholeStageTest, AWaveMayBeFoughtByTheGroundAlone) {
    const auto onlyGround = [](StageData::WaveTemplate& wave) {
        wave.batchTrigger.front().batchIDs.clear();
        wave.landBatchTriggerWeight = {{1, 10}, {2, 10}};
        wave.finishWay = StageData::WaveFinishWay::Countdown;
        wave.duration = 40;
    };
    Begin({Wave(WaveType::Normal, 0, onlyGround)});
    ASSERT_TRUE(PassUntil(StageState::Normal));
    const auto isOnGround = [](const Ref<BattleUnit>& unit) { return unit && unit->isLandUnit(); };
    // Waits for at most 39 s, one less than the countdown, so the ground units have to come while
    // the wave still runs.
    EXPECT_TRUE(PassUntil([&] { return std::ranges::any_of(stage->units(), isOnGround); }, 39));
    EXPECT_TRUE(PassUntil(StageState::Victory));
}

// They may still fly about and fire, as nobody waits for them.
TEST_F(WholeStageTest, CompanionsOfTheLastWaveHarmNobodyAfterItsEnd) {
    const int32_t wave = Wave(WaveType::Normal, 1);
    // Two batches come together: one unit that counts and three helpers that don't. The wave is
    // over when the one has fallen, with the helpers still alive.
    const int32_t helpers = Wave(WaveType::Normal, 3, [wave](StageData::WaveTemplate& own) { own.batchTrigger[0].batchIDs = {wave, own.id}; });
    StageData::Batch& batch = data.stageConfig->batchDic[helpers];
    batch.notCounted = true;
    batch.attribute.hpMAX = 1'000'000'000;
    batch.attribute.atk = 1'000'000'000;
    batch.unitReentryTime = 0.5f;
    batch.loopAttr = {{1, 1, {}}};  // they ram
    Begin({helpers});
    ASSERT_TRUE(PassUntil(StageState::WaveClearing, 20));
    // God mode would hide a hit. Changing the debug values isn't enough: they have to be fetched
    // and set before the fighter has them, which the assertion checks. With an attack of
    // 1,000,000,000 a single hit would show.
    BattleData::prstDebugAttr.godMode = false;
    stage->battleData.FetchAttributesAndBuffs(BattleData::ChangeFlag::DEBUG);
    stage->battleData.SetAttributesAndBuffs();
    ASSERT_FALSE(fighter().GetAttribute().godMode);
    const int64_t hp = fighter().hp();
    ASSERT_TRUE(PassUntil(StageState::Victory));
    EXPECT_EQ(fighter().hp(), hp);
}

TEST_F(WholeStageTest, AFingerThatComesBackHasItsFighterAtOnce) {
    Begin({Wave(WaveType::Normal, 30)});
    ASSERT_TRUE(PassUntil(StageState::Normal));
    PassSeconds(1);
    Scene::FindFirst<StageScene>()->SetManner(PilotManner::Rests);
    PassSeconds(0.1f);
    Scene::FindFirst<StageScene>()->SetManner(PilotManner::Absent);
    PassSeconds(2);
    EXPECT_NEAR(Time::timeScale(), 0.1f, 0.01f);

    const Vector3 place = fighter().transform().position(), goal = place + Vector3(1, 0, 1);
    const auto onScreen = [&](Vector3 point) { return Vector2(stage->stageCamera->WorldToScreen(point)); };
    // The touch begins on the fighter himself, so the offset between them is nearly nothing and he
    // should end up at the finger's own place. Screen places are worked out at the time of the
    // call, since the camera may have moved.
    Input::Press(5, onScreen(place));
    PassSeconds(0.05f);
    Input::Move(5, onScreen(goal));
    PassSeconds(0.3f);
    EXPECT_LT(glm::distance(fighter().transform().position(), goal), 0.15f);
    EXPECT_LT(Time::timeScale(), 0.5f) << "the enemies leave him a moment";
    Input::Release(5);
}

TEST_F(WholeStageTest, NothingMovesWhileItIsPaused) {
    Begin({Wave(WaveType::Normal, 10)});
    ASSERT_TRUE(PassUntil(StageState::Normal));
    PassSeconds(2);
    stage->SetPause(true);
    const float time = stage->battleData.waveElapsedTime;
    const Vector3 place = fighter().transform().position();
    PassSeconds(2);
    // Compared without tolerance: a pause must not let even a small step through.
    EXPECT_EQ(stage->battleData.waveElapsedTime, time);
    EXPECT_EQ(fighter().transform().position(), place);
    stage->SetPause(false);
    EXPECT_TRUE(PassUntil(StageState::Victory));
}

TEST_F(WholeStageTest, ASweepPaysWithoutABattle) {
    IUserDataProxy& user = data.userDataProxy();
    const int64_t before = user.StarCount();
    stage->SelectStage(data.stageConfig->GetDailyStageTemplate(90001));
    // The reward goes straight to the player: the battle's own items stay empty, and the stage
    // doesn't leave its initial state.
    stage->SweepStage(1, 90001);
    EXPECT_GT(user.StarCount(), before);
    EXPECT_TRUE(stage->battleData.ItemData().empty());
    EXPECT_EQ(stage->GetCurrState(), StageState::None);
}

TEST_F(WholeStageTest, DropsAreDealtOutToAllPartsOfAWave) {
    constexpr int32_t sure = 990001, rare = 990002;
    data.baseConfig->itemDropDic[sure] = {.id = sure, .dropWeight = 1, .itemId = 1, .equipId = 0, .gemId = 0, .countMin = 25, .countMax = 25};
    data.baseConfig->itemDropGroupDic[sure] = {.id = sure, .dropProb = 1, .DropID = {sure}};
    data.baseConfig->itemDropGroupDic[rare] = {.id = rare, .dropProb = 0.999f, .DropID = {sure}};
    template10001.dropsume = {{rare, 2}};
    Begin({Wave()});
    BattleData& battle = stage->battleData;
    const StageData::WaveTemplate& wave =
        *data.stageConfig->GetWaveTemplate(Wave(WaveType::Normal, 10, [](StageData::WaveTemplate& made) { made.waveDropIds = {sure, rare}; }));
    const std::vector<StageData::Batch> batches{*data.stageConfig->GetBatchTemplate(wave.batchTrigger[0].batchIDs[0])};
    std::vector<int32_t> totals;
    for (int time = 0; time < 3; ++time) {
        // New for each round, so the rare drops already given can only be remembered by the
        // battle. The sure drop brings 25 a round; the rare one adds 25 in the first two rounds
        // and is used up in the third: 50, 50, 25.
        WaveDrops drops;
        drops.Commit(wave, batches, battle);
        int32_t& total = totals.emplace_back(0);
        for (int32_t unit = 0; unit < 10; ++unit)
            for (const ItemDropBundle& drop : *drops.GetItemDropBundles({0, unit, 0, 0})) total += drop.itemCount;
    }
    EXPECT_THAT(totals, ElementsAre(50, 50, 25)) << "the rare one may come twice a battle";
}

TEST_F(WholeStageTest, AWaveMayRewardWithAPieceOfGearOrAGem) {
    constexpr int32_t gear = 990001, gem = 990002;
    // Equal minimum and maximum and a probability of 1 take chance out of it, so the counts must
    // be exactly 2 and 3.
    data.baseConfig->itemDropDic[gear] = {.id = gear, .dropWeight = 1, .equipId = 101, .countMin = 2, .countMax = 2};
    data.baseConfig->itemDropDic[gem] = {.id = gem, .dropWeight = 1, .gemId = 11, .countMin = 3, .countMax = 3};
    for (const int32_t id : {gear, gem}) data.baseConfig->itemDropGroupDic[id] = {.id = id, .dropProb = 1, .DropID = {id}};
    Begin({Wave(WaveType::Normal, 2, [](StageData::WaveTemplate& wave) { wave.waveRewardIds = {gear, gem}; })});
    ASSERT_TRUE(PassUntil(StageState::Victory));
    EXPECT_EQ(stage->battleData.ItemEquipData().At(101), 2);
    EXPECT_EQ(stage->battleData.ItemGemData().At(11), 3);
}

TEST_F(WholeStageTest, TheLootOfTheLastEnemyIsNotLeftBehind) {
    int32_t dropped = 0;
    const auto drop = [&dropped](ItemType type) {
        Scene::FindFirst<ItemManager>()->Drop({{.itemId = int32_t(type), .itemCount = 1}}, {0, 0, 14});
        ++dropped;
    };
    for (const ItemType type : {ItemType::FighterModule, ItemType::Star}) {
        dropped = 0;
        Begin({Wave()});
        ASSERT_TRUE(PassUntil([&] {
            // PassUntil asks this again and again, so another piece falls at each check in this
            // state, down to the last moment before the victory. They all have to be collected,
            // hence the number of drops times the value of one.
            if (stage->GetCurrState() == StageState::WaveFinishing) drop(type);
            return stage->GetCurrState() == StageState::Victory;
        }));
        EXPECT_GT(dropped, 0);
        EXPECT_EQ(stage->battleData.ItemCount(type), dropped * data.GetItemDef(int32_t(type))->value) << "the last one a moment ago";
        stage->ClearStage();
    }

    // A copy, so that the tables keep their own waves. The stage is given its address, so it has
    // to live as long as the stage uses it.
    StageData::InfiniteTemplate endless = *data.stageConfig->GetInfiniteStageTemplate(80001);
    for (StageData::Segment& segment : endless.segments) segment.waveIds = {Wave()};
    stage->SelectStage(&endless);
    stage->LoadStage(nullptr);
    ASSERT_TRUE(PassUntil(StageState::WaveClearing));
    drop(ItemType::BattleStar);
    ASSERT_TRUE(PassUntil([&] { return stage->battleData.currWaveIndex == 1; }));
    // Still on its way: nothing is paid at the change of segments, and the pickup itself has to
    // survive it and be collected there.
    EXPECT_EQ(stage->battleData.ItemCount(ItemType::BattleStar), 0);
    EXPECT_TRUE(PassUntil([&] { return stage->battleData.ItemCount(ItemType::BattleStar) == 1; }, 5)) << "it waits in the next part";
}

// Whoever goes by the hangar's numbers takes the weapon that does more.
TEST_F(WholeStageTest, WeaponsFireWhatTheHangarTells) {
    using Part = EmittingPartType;
    constexpr int32_t seconds = 18, level = 45;
    BattleData::prstDebugAttr.atkP = 0;
    auto& user = dynamic_cast<LocalUserDataProxy&>(data.userDataProxy());
    // Functions and not values, because the numbers depend on the gear worn when they are asked,
    // after the whole row has been put on.
    const auto ofPart = [&](Part part) { return user.GetUsedEquipEntityAPS(part); };
    const auto ofGuns = [&] { return ofPart(Part::Main) + ofPart(Part::Assist) + ofPart(Part::Missile); };
    const auto ofDrones = [&] { return ofPart(Part::UAV_L) + ofPart(Part::UAV_R); };
    const auto ofPiece = [&] { return user.GetEquipEntityAPS(user.GetUsedEquipEntity(EquipData::PlaceId::Armor).get(), 0, nullptr); };
    const auto ofCharge = [&] { return ofGuns() * 0.12f; };
    const auto ofHp = [&] { return float(stage->GetPlayerAircraft()->hpMAX()) * 0.3f / 2; };
    struct Weapon {
        int32_t id;
        std::function<float()> told;
    };
    const auto main = [&] { return ofPart(Part::Main); };
    const auto side = [&] { return ofPart(Part::Assist); };
    const auto missile = [&] { return ofPart(Part::Missile); };
    const std::vector<Weapon> flights[] = {
        // what can be worn together
        {{101, main}, {111, side}, {120, missile}, {131, ofDrones}, {141, ofPiece}},
        {{102, main}, {112, side}, {121, missile}, {132, ofDrones}, {142, ofPiece}},
        {{103, main}, {113, side}, {122, missile}, {133, ofDrones}, {143, ofCharge}},
        {{104, main}, {114, side}, {123, missile}, {134, ofDrones}, {144, ofHp}},
        {{105, main}, {115, side}, {124, missile}},
        {{106, main}, {125, missile}},
    };
    const int32_t targets = Wave(WaveType::Normal, 6);  // they stay, and can't be shot down
    StageData::Batch& batch = data.stageConfig->batchDic[targets];
    batch.pathRes = "EnterMiddle";
    batch.unitAI = 2;
    batch.unitDuring = -1;
    batch.attribute.hpMAX = 1'000'000'000;
    for (const std::vector<Weapon>& flight : flights) {
        for (const Weapon& weapon : flight) {
            const auto piece = user.GenerateEquipEntity(weapon.id, level);
            user.AcquireEquipEntity(piece);
            user.UseEquipEntity(*piece);
        }
        Begin({targets, targets});
        ASSERT_TRUE(PassUntil(StageState::Normal));
        // The first seconds are left out, so that steady fire is measured over the 18 s.
        PassSeconds(3);
        std::map<std::string, float> fired;  // by pattern
        std::set<int32_t> seen;
        for (int32_t frame = 0; frame < seconds * 60; ++frame) {
            FrameLoop::Step();
            for (const BattleBulletBase* flying : BulletUpdater::instance()->activeBulletList()) {
                const auto* bullet = dynamic_cast<const BattleBullet*>(flying);
                // A bullet stays in the list for many frames, so its id lets its attack count
                // once. The insertion stands last in the condition, so a bullet that fails the
                // earlier checks is not marked as seen.
                if (bullet && bullet->firedBy() && seen.insert(bullet->uniqueId()).second) fired[bullet->firedBy()->m_preset->name()] += bullet->atk;
            }
        }
        for (const Weapon& weapon : flight) {
            const float told = weapon.told();
            // A told value of 0 would let a weapon that doesn't fire pass the next check, because
            // the tolerance there is a tenth of it.
            EXPECT_GT(told, 0) << weapon.id;
            EXPECT_NEAR(fired[data.equipConfig->GetCompDef(weapon.id)->defaultEmittingPresets.front()] / seconds, told, told / 10) << weapon.id;
        }
        stage->ClearStage();
    }
}

TEST_F(WholeStageTest, InThickAirEnemiesShootMore) {
    const StageData::WaveTemplate& thick = *data.stageConfig->GetWaveTemplate(data.stageConfig->GetStageTemplate(20005)->waveId.front());
    // Only the air differs between the two calls. Each begins and clears its own stage, so it
    // doesn't matter which side of the division is evaluated first. A ratio from 1.35 to 1.65
    // passes.
    const auto shotsIn = [&](const BattleAttribute& air) {
        const int32_t motes = Wave(WaveType::Normal, 4, [&air](StageData::WaveTemplate& wave) { wave.waveAttribute = air; });
        StageData::Batch& batch = data.stageConfig->batchDic[motes];
        batch.unitName = "Mote";
        batch.pathRes = "EnterMiddle";
        batch.unitAI = 2;
        batch.unitDuring = -1;
        batch.attribute.hpMAX = 1'000'000'000;
        Begin({motes, motes});
        EXPECT_TRUE(PassUntil(StageState::Normal));
        PassSeconds(5);
        std::set<int32_t> shots;
        for (int frame = 0; frame < 60 * 20; ++frame) {
            FrameLoop::Step();
            for (const BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList())
                if (bullet && !bullet->isPlayerBullet) shots.insert(bullet->uniqueId());
        }
        stage->ClearStage();
        return float(shots.size());
    };
    EXPECT_NEAR(shotsIn(thick.waveAttribute) / shotsIn({}), 1.5f, 0.15f);
}

TEST_F(WholeStageTest, AnEndlessStageGoesFromSegmentToSegment) {
    screens->Begin(80001);
    std::vector<int32_t> segments;
    ASSERT_TRUE(PassUntil(
        [&] {
            const int32_t segment = stage->battleData.currInfSegmentId;
            // A segment is noted when its fight runs and it differs from the last one noted, so
            // many frames in one segment count once. The wait ends with the third.
            if (stage->GetCurrState() == StageState::Normal && (segments.empty() || segments.back() != segment)) segments.push_back(segment);
            return segments.size() == 3;
        },
        1500));
    stage->SetStageFailed();
    EXPECT_EQ(stage->GetCurrState(), StageState::Failed);
}

// Tanks and rocket trucks come down the roads to meet the fighter, so they are below him sooner than what stands there.
TEST_F(WholeStageTest, WhatDrivesFallsSilentBeforeItIsBelowTheFighter) {
    BattleData::prstDebugAttr.atkP = 0;
    screens->Begin(20008);
    std::set<int32_t> seen;
    std::map<std::string, float> lowest;
    for (int frame = 0; frame < 60 * 120; ++frame) {
        FrameLoop::Step();
        for (const BattleBulletBase* bullet : BulletUpdater::instance()->activeBulletList()) {
            // Only the first sight of a bullet counts, while it is still close to where it was
            // fired; later it would fly on down and spoil the lowest place.
            if (!bullet || bullet->isPlayerBullet || !seen.insert(bullet->uniqueId()).second) continue;
            const BattleUnit* unit = bullet->firedBy() ? bullet->firedBy()->ownerUnit() : nullptr;
            const bool isAnnounced = bullet->parentEmitter()->param().m_emitRoot == "Burst";
            if (!unit || !unit->isLandUnit() || isAnnounced) continue;
            // The first shot seen gives the starting value. Starting from a default of 0 would
            // keep the lowest place at 0 or below, and the check for more than 3 could not pass.
            float& place = lowest.try_emplace(unit->name(), bullet->position().z).first->second;
            place = std::min(place, bullet->position().z);
        }
    }
    // If no ground units had fired, the loop below would have nothing to check and would pass.
    EXPECT_GE(lowest.size(), 3u);
    for (const auto& [name, place] : lowest) EXPECT_GT(place, 3) << name;
}

TEST_F(WholeStageTest, AnEndlessRunWhoseGroundIsMissingGoesOnThereAtTheNextTry) {
    StageData::InfiniteTemplate endless = *data.stageConfig->GetInfiniteStageTemplate(80001);
    for (StageData::Segment& segment : endless.segments) segment.waveIds = {Wave(), Wave()};
    const std::string map = std::exchange(endless.segments[1].mapSceneName, "Nowhere");
    stage->SelectStage(&endless);
    stage->LoadStage(nullptr);
    ASSERT_TRUE(PassUntil([&] { return !screens->told.empty() && screens->told.back() == "can't load"; }));
    EXPECT_NE(log.errors(), "");
    log.Clear();
    // The stage was given the address of this template, so the restored name reaches it without
    // selecting again. Two waves a segment make indexes 0 and 1 in the first one; the snapshot
    // stands at 1, and the resume goes on with 2, the first of the second segment.
    endless.segments[1].mapSceneName = map;
    const BattlingPrstData& snapshot = data.userDataProxy().GetBattlingData();
    EXPECT_EQ(snapshot.waveIndex, 1);
    stage->LoadStage(&snapshot);
    ASSERT_TRUE(PassUntil(StageState::Normal));
    EXPECT_EQ(stage->battleData.currWaveIndex, 2);
    EXPECT_EQ(stage->battleData.currInfSegmentId, endless.segments[1].id);
}

}  // namespace
