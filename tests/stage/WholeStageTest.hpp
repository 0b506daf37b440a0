// The real stage with the game's tables and a new player, whose questions a test answers itself, or not at all. Its waves are
// small ones, made for the test.
#pragma once
#include <gmock/gmock.h>

#include "PassTime.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/storage/Preferences.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "stage/trials/StageScene.hpp"

namespace Kestrune {

// A test makes its waves with Wave, hands their ids to Begin, then runs frames with PassUntil
// until the stage gets where it should be. Begin needs the ids, so the waves come first.
class WholeStageTest : public testing::Test {
protected:
    using WaveType = StageData::WaveType;

    // Notes what it is asked, and gives the scene's own answers only where the test lets it.
    class Screens : public StageScene {
    public:
        std::vector<std::string> told;
        // When false, a question is still noted in told but the base class's answer doesn't run,
        // so the test has to give one itself.
        bool answers = true;
        // Empty, so that this second StageScene doesn't repeat the start-up and per-frame work of
        // the one that was loaded.
        void Start() override {}
        void Update() override {}
        void ShowBattleSkillView(RewardSource source) override {
            Ask("cards", [&] { StageScene::ShowBattleSkillView(source); });
        }
        void ShowBattleEquipView() override {
            Ask("equipment", [&] { StageScene::ShowBattleEquipView(); });
        }
        void ShowBattleShopView() override {
            Ask("shop", [&] { StageScene::ShowBattleShopView(); });
        }
        void ShowBattleRevivalView() override {
            Ask("revival", [&] { StageScene::ShowBattleRevivalView(); });
        }
        void ShowBattleVictoryView() override {
            Ask("victory", [&] { StageScene::ShowBattleVictoryView(); });
        }
        void ShowBattleFailedView() override {
            Ask("defeat", [&] { StageScene::ShowBattleFailedView(); });
        }
        void StageLoadFailed() override {
            Ask("can't load", [&] { StageScene::StageLoadFailed(); });
        }

    private:
        // Notes the question before answering it, so one asked from within an answer comes later
        // in told.
        template <class F>
        void Ask(const char* what, F&& answer) {
            told.push_back(what);
            if (answers) answer();
        }
    };

    WholeStageTest() {
        Random::Seed(1);
        Preferences::Open({});
        FrameLoop::SetDrawing(false);
        LoadScene("StageAlone");
        auto* scene = Scene::FindFirst<StageScene>();
        scene->stage = 0;
        // The member PassUntil hides the free function, hence the leading colons. Everything below
        // needs a ready scene, so a timeout throws with the log's text.
        if (!::PassUntil([&] { return scene->IsReady(); }, 17)) throw std::runtime_error("the scene isn't ready: " + log.text());
        screens = &scene->object().Add<Screens>();
        stage = StageController::Instance();
        stage->screens = screens;
        // These attributes are static and outlive the fixture, so the destructor resets them.
        BattleData::prstDebugAttr.godMode = true;
        BattleData::prstDebugAttr.atkP = 20;
        // A copy, so Begin can replace the wave list without changing the loaded table.
        template10001 = *data.stageConfig->GetStageTemplate(10001);
    }
    ~WholeStageTest() override {
        BattleData::prstDebugAttr = {};
        // Any error logged during a test fails it. This is read before the teardown, so errors
        // logged by the steps below don't count.
        EXPECT_EQ(log.errors(), "");
        data.SetUserDataProxy(nullptr);
        DataManager::RegisterPlayerRecord(nullptr);
        Scene::UnloadAll();
        ForgetSingletons();
        Preferences::Open({});
    }

    // A wave of a few units of one kind, one every tenth of a second.
    int32_t Wave(WaveType type = WaveType::Normal, int32_t units = 2, const std::function<void(StageData::WaveTemplate&)>& change = {}) {
        // Each call adds one wave, so the growing size gives a new id: with 120 waves in the table
        // the first is 990120, the next 990121. The batch shares the number.
        const int32_t id = 990000 + int32_t(data.stageConfig->waveDic.size());
        StageData::Batch batch = *data.stageConfig->GetBatchTemplate(1);
        batch.id = id;
        batch.unitCount = units;
        batch.interval = 0.1f;
        data.stageConfig->batchDic[id] = batch;
        StageData::WaveTemplate wave;
        wave.id = id;
        wave.unitsLevel = 1;
        wave.waveType = type;
        // Types from Surprise on get no trigger, so their wave doesn't refer to the batch stored
        // above.
        if (type < WaveType::Surprise) {
            StageData::BatchTrigger& trigger = wave.batchTrigger.emplace_back();
            trigger.weightGroup = 1;
            trigger.batchIDs = {id};
            // The key 1 has to match the trigger's weightGroup.
            wave.batchTriggerWeight = {{1, 10}};
        }
        // Runs last, so it can override anything set above. The wave is still stored under the id
        // returned, even if its own id field is changed.
        if (change) change(wave);
        data.stageConfig->waveDic[id] = wave;
        return id;
    }

    void Begin(std::vector<int32_t> waves, const BattlingPrstData* previous = nullptr) {
        template10001.waveId = std::move(waves);
        // The stage gets a pointer to the fixture's member, which lives as long as the test.
        stage->SelectStage(&template10001);
        stage->LoadStage(previous);
    }
    template <class F>
    testing::AssertionResult PassUntil(F&& isReached, float seconds = 60) {
        if (::PassUntil(isReached, seconds)) return testing::AssertionSuccess();
        // Tells where the stage got stuck.
        return testing::AssertionFailure() << "still in " << NameOf(stage->GetCurrState()) << ", wave " << stage->battleData.currWaveIndex;
    }
    testing::AssertionResult PassUntil(StageState state, float seconds = 60) {
        return PassUntil([&] { return stage->GetCurrState() == state; }, seconds);
    }
    PlayerAircraft& fighter() const { return *stage->GetPlayerAircraft(); }
    // Sets the state directly instead of dealing damage, as the constructor turns god mode on.
    void Kill() { fighter().SetState(BattleUnit::BattleUnitState::PrepareDestroy); }

    // Declared first, so it is already capturing when the members below and the constructor's body
    // run.
    LogCapture log;
    DataManager& data = DataManager::Instance();
    Ref<Screens> screens;
    Ref<StageController> stage;
    StageData::Template template10001;
};

}  // namespace Kestrune
