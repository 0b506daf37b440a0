// A player on a server that misbehaves, while the game is killed again and again: at the end both have the same record, and
// each battle was paid once. PLAY_ROUNDS=1000 plays as many rounds.
#include <gmock/gmock.h>
#include <httplib.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

#include "config/DataManager.hpp"
#include "config/app/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/net/HttpClient.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "server/UserDataProxy.hpp"
#include "services/AppData.hpp"

using namespace Kestrune;

namespace {

constexpr int32_t expOfBattle = 10;
constexpr std::string_view battlesKey = "test battles";  // stored in the frame of the battle

int FreePort() { return 20'000 + int(getpid()) % 20'000; }

class Responder {
public:
    Responder(const std::filesystem::path& folder, int harm) : port(FreePort()) {
        const std::string program = std::filesystem::canonical("/proc/self/exe").parent_path() / "responder";
        id = fork();
        if (id == 0) {
            setpgid(0, 0);
            execl(program.c_str(), "responder", std::to_string(port).c_str(), folder.c_str(), std::to_string(harm).c_str(), nullptr);
            _exit(1);
        }
        setpgid(id, id);
        Record();
    }
    ~Responder() { kill(-id, SIGKILL), waitpid(id, nullptr, 0); }

    std::optional<std::string> Ask(const char* path, const std::string& body = "{}") const {
        httplib::Client client("127.0.0.1", port);
        const httplib::Result result = client.Post(path, body, "application/json");
        if (!result) return std::nullopt;
        return result->body;
    }

    // It may have died just now, and is starting again.
    std::string Record() const {
        for (;; std::this_thread::sleep_for(std::chrono::milliseconds(5)))
            if (std::optional<std::string> record = Ask("/record")) return *std::move(record);
    }

    const int port;

private:
    pid_t id;
};

// Tests may also look at what only the rules see.
class ServerPlayer : public UserDataProxy {
public:
    using UserData::IsLevelRewardDue, UserData::IsOfflineDataCleared, UserData::VerifyEquips, UserData::VerifyItems;
    bool IsIdle() const { return IsOfflineDataCleared() && requestFuncQueue.empty() && !ServiceRequest::isSending(); }
};

class ServerPlayTest : public testing::Test {
protected:
    ServerPlayTest() {
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder / "server");
        const RoutineRef loading = Scheduler::Start(DataManager::Instance().InitConfigs(nullptr, 0));
        while (loading) Time::Advance(1.0 / 60), Scheduler::StepFrame();
    }
    ~ServerPlayTest() override {
        DataManager::Instance().SetUserDataProxy(nullptr);
        HttpClient::Replace(nullptr);
        Preferences::Open({});
        ServiceSetting::Reset();
        std::filesystem::remove_all(folder);
    }

    void Begin(const Responder& server) {
        AppData::SetTimeStartingPoint(int32_t(Clock::Current().UtcNow().ToSeconds()) + passed);
        Preferences::Open(folder / "game.db");
        ServiceSetting::Reset();
        ServiceSetting::FromJsonOverwrite("{\"selectServerInfoId\":2,\"overridedUrl\":\"http://127.0.0.1:" + std::to_string(server.port) + "/game\"}");
        player = std::make_shared<ServerPlayer>();
        DataManager::Instance().SetUserDataProxy(player);
        player->Preinit();
        player->Init({}, {});
        player->onLoginResponsed.AddListener([this](int32_t, bool success) { isLoggedIn = success; });
        player->UserLogin();
    }

    void Frame() {
        Time::Advance(0.05);
        player->OnUpdate();
        HttpClient::Poll();
        Preferences::Flush();
        if (ServiceRequest::isSending()) std::this_thread::sleep_for(std::chrono::microseconds(100));
    }

    void Fight() {
        RmtUserData::BattleSettleStageInfo battle;
        battle.stage_id = DataManager::Instance().stageConfig->GetFirstStageId();
        battle.passed_wave_count = 1;
        battle.acquired_exp = expOfBattle;
        battle.acquired_items.Set("item_star", 700);
        if (Random::Range(0, 4) == 0) battle.acquired_equip_comps = {RmtUserData::EquipComp::FromCompEntity(*player->GenerateEquipEntity(101, 1))};
        player->ConsumeEnergyForStage(1);
        player->SettleBattleStage(battle);
        Preferences::Set(battlesKey, Preferences::GetInt(battlesKey) + 1);
    }

    void DoSomething() {
        UserDataProxy::CompEntities pieces;
        player->GetOwnedEquipEntities(pieces);
        const auto& piece = pieces[size_t(Random::Range(0, int32_t(pieces.size())))];
        std::vector<ItemBundle> reward{{ItemType::Diamond, 20}, {ItemType::Energy, 2}};
        switch (Random::Range(0, 10)) {
            case 0: return player->UpgradeFighterLevel(1, player->GetFighterAttrLevel(1)->updConsumeItems);
            case 1: return player->OpenChest(2, false, 0);
            case 2: return player->OpenChest(1, true, 0);
            case 3: return player->UpgradeTalentSkill(player->GetNextUpgradeableTalentSkillId(), 0);
            case 4: return player->DecomposeEquipComp({piece});
            case 5: return player->CollectStageReward(player->StageRewardId(), false);
            case 6: return player->GetEnergy(EnergyAcquireWay::Diamond);
            case 7:
                if (player->IsLevelRewardDue()) player->CollectReward(RewardType::PlayerUpgrade, false, reward, {});
                return;
            default: return Fight();
        }
    }

    // Dies in the middle of a frame's work, whatever is under way.
    [[noreturn]] void PlayUntilKilled(const Responder& server, int frames) {
        Begin(server);
        for (int frame = 0; frame < frames; ++frame) {
            if (frame % 7 == 6) DoSomething();
            Frame();
        }
        DoSomething();
        kill(getpid(), SIGKILL);
        std::abort();
    }

    const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("server-play-" + std::to_string(getpid()));
    std::shared_ptr<ServerPlayer> player;
    bool isLoggedIn = false;
    int32_t passed = 0;  // seconds that the day has gone on
    LogCapture log;
};

TEST_F(ServerPlayTest, NothingWonIsLostOrPaidTwice) {
    const int rounds = std::getenv("PLAY_ROUNDS") ? std::atoi(std::getenv("PLAY_ROUNDS")) : 20;
    const Responder server(folder / "server", 30);
    for (int round = 0; round < rounds; ++round) {
        const pid_t game = fork();
        if (game == 0) {
            Random::Seed(uint64_t(round));
            PlayUntilKilled(server, 20 + round * 37 % 60 * 5);
        }
        waitpid(game, nullptr, 0);
        if (round % 20 == 19 && server.Ask("/pass", "86400")) passed += 86400;  // midnight
    }

    Begin(server);
    for (int frame = 0; frame < 200'000 && !(isLoggedIn && player->IsIdle()); ++frame) {
        if (frame % 100 == 99) server.Record();  // waits for one that starts again: frames pass faster than that
        if (player->IsIdle()) player->UserLogin();
        Frame();
    }
    ASSERT_TRUE(isLoggedIn && player->IsIdle());
    const int32_t battles = Preferences::GetInt(battlesKey);
    EXPECT_GT(battles, rounds / 4);
    EXPECT_EQ(player->ExpTotal(), int64_t(battles) * expOfBattle);

    RmtUserData::AirData theirs;
    FromJsonText(theirs, server.Record());
    EXPECT_EQ(theirs.airCoreData->exp_total, player->ExpTotal());
    EXPECT_EQ(theirs.airCoreData->curr_level, player->CurrLevel());
    EXPECT_TRUE(player->VerifyEquips(*theirs.airEquipData));
    for (ItemBundle item : theirs.airItemData->ToItemBundles()) {
        if (item.itemType == ItemType::Star) item.itemCount -= player->OfflineRewardStars();
        EXPECT_EQ(player->GetItemCount(item.itemType), item.itemCount) << NameOf(item.itemType);
    }
    player = nullptr;
}

}  // namespace
