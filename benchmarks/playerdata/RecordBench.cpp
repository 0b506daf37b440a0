// The player's record with the game's own tables: what a start, a new day and a tap cost a player who owns a lot.
#include <filesystem>

#include "../Bench.hpp"
#include "config/DataManager.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/StageRecord.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AnalyticsSink.hpp"
#include "services/AppData.hpp"

using namespace Kestrune;

namespace {

void ReadTables() {
    static bool isRead = false;
    if (std::exchange(isRead, true)) return;
    const RoutineRef loading = Scheduler::Start(DataManager::Instance().InitConfigs(nullptr, 0));
    while (loading) {
        Time::Advance(1.0 / 60);
        Scheduler::StepFrame();
    }
}

class Player : public LocalUserDataProxy {
public:
    Player() {
        Preinit();
        Init({}, {});
    }

    // Three hundred pieces, a hundred gems, all stages finished.
    void OwnALot() {
        const DataManager& data = DataManager::Instance();
        std::vector<int32_t> components;
        data.equipConfig->GetAllEquipCompIds(components);
        for (size_t i = 0; i < 300; ++i) UserData::AcquireEquipEntity(GenerateEquipEntity(components[i % components.size()], int32_t(i % 10) + 1));
        for (int32_t i = 0; i < 100; ++i) AquireGems({GenerateGemEntity(i % 4 + 1, i % 3 + 1)});
        for (const auto& [id, stage] : data.stageConfig->stageDic) UserData::SetStageRecord({.stageID = id, .isFinished = true});
        for (const ItemType type : {ItemType::Star, ItemType::Diamond, ItemType::MainModule, ItemType::AssistModule, ItemType::MissileModule})
            SetItemCount(type, 1'000'000'000);
    }

    void ForgetToday() {
        SetLatestDayTime(0);
        SetOpenGameCount(OpenGameCount() + 1);
    }

    // What the main screen looks at after a change.
    int64_t LookAtBadges() {
        RefreshCanMergeComp();
        return HaveUpgradeableEquipComp() + HaveCanMergeEquipComp() + HaveUpgradeableTalent() + HaveUpgradableFighterEntity() + HaveGetAchieveReward() +
               HaveCanGetDailyGift() + IsFreeChestCanOpen(1) + GetDailyMissionModel().HasCanGetPointOrReward() + RetrieveModel<CombatPowerModel>()->GetTotalPower();
    }
};

struct Session {
    Session() {
        Clock::Replace(clock);
        std::filesystem::remove_all(folder);
        Preferences::Open(folder / "values.db");
        ReadTables();
        AppData::SetTimeStartingPoint(int32_t(clock->utc.ToSeconds()));
        Player().OwnALot();
        player = std::make_unique<Player>();
        player->UserLogin();
    }
    ~Session() {
        player = nullptr;
        Clock::Replace(nullptr);
        Preferences::Open({});
        std::filesystem::remove_all(folder);
    }

    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "record-bench";
    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>();
    std::unique_ptr<Player> player;
};

}  // namespace

FIGURE("load a full player's record and make its models", 20) {
    Session session;
    session.player = nullptr;
    while (state.KeepRunning()) benchmark::DoNotOptimize(Player());
}

FIGURE("log in on a new day, and store", 3) {
    Session session;
    while (state.KeepRunning()) {
        session.player->ForgetToday();
        session.player->UserLogin();
        Preferences::Flush();
    }
}

FIGURE("raise a piece of equipment, look at badges and power, store", 0.5) {
    Session session;
    while (state.KeepRunning()) {
        session.player->GetOwnedEquipEntity(1)->level = 1;
        session.player->UpgradeEquipComp(1, {{ItemType::Star, 1}});
        benchmark::DoNotOptimize(session.player->LookAtBadges());
        Preferences::Flush();
    }
}

FIGURE("open a chest of ten, look at badges and power, store", 0.5) {
    Session session;
    while (state.KeepRunning()) {
        session.player->OpenChest(int32_t(OpenChestType::DiamondFighterMat10), false, 0);
        benchmark::DoNotOptimize(session.player->LookAtBadges());
        Preferences::Flush();
    }
}
