// A battle's model over the game's own tables and a new player, with a fighter on a stage of its own. Tests write rows of their
// own over the tables, which are read anew for each.
#pragma once
#include "../battle/FakeStage.hpp"
#include "battle/pickups/BattleItem.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/storage/Preferences.hpp"
#include "engine/templates/Template.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/PlayerRecord.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune {

class BattleModelTest : public testing::Test {
protected:
    BattleModelTest() {
        FrameLoop::SetDrawing(false);
        Random::Seed(1);
        Preferences::Open({});
        PlayerRecord::Register();
        data.Preinit();
        const RoutineRef start = Scheduler::Start(data.Init(nullptr, 0));
        while (start) FrameLoop::Step();
        stage = std::make_unique<FakeStage>();
        stage->level.hpMAX = 1000;
    }
    ~BattleModelTest() override {
        Random::Script({});
        EXPECT_EQ(log.errors(), "");
        data.SetUserDataProxy(nullptr);
        DataManager::RegisterPlayerRecord(nullptr);
        Scene::UnloadAll();
        ForgetSingletons();
        Preferences::Open({});
    }

    // What the stage controller does with a choice of the player.
    void Load(const StageData::Template& chosen, const BattlingPrstData* before = nullptr) {
        battle.Clear();
        battle.currStageTmpl = &chosen;
        battle.PrepareStageData();
        battle.InitStage(before);
    }
    void Load(const StageData::InfiniteTemplate& chosen, const BattlingPrstData* before = nullptr) {
        battle.Clear();
        battle.currStageType = StageData::StageType::Infinite;
        battle.currInfStageTmpl = &chosen;
        battle.PrepareStageData();
        battle.InitStage(before);
    }
    PlayerAircraft& BringFighter() {
        auto* fighter = stage->Bring<PlayerAircraft>(Template::Find("Unit/player1"));
        stage->player = fighter;
        fighter->SetState(BattleUnit::BattleUnitState::Normal);
        battle.InitPlayer(fighter);
        return *fighter;
    }
    const StageData::Template& firstStage() const { return data.stageConfig->stageDic.begin()->second; }
    StageData::InfiniteTemplate& endlessStage() const { return data.stageConfig->infiniteStageDic.begin()->second; }
    void Take(int32_t kindId) {
        int32_t cardId;
        const BattleSkillDef* skill;
        battle.SelectBattleSkill(kindId, cardId, skill);
        ASSERT_TRUE(skill) << kindId;
        battle.UseBattleSkill(cardId, skill, false, true);
    }

    LogCapture log;
    DataManager& data = DataManager::Instance();
    std::unique_ptr<FakeStage> stage;
    BattleData battle;
};

}  // namespace Kestrune
