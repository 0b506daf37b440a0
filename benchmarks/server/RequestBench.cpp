// What a server costs a frame: the request is written, the answer read and applied, for a player who owns a lot.
#include <filesystem>

#include "../Bench.hpp"
#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/net/HttpClient.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/records/Results.hpp"
#include "server/UserDataProxy.hpp"

using namespace Kestrune;

namespace {

// Answers each operation with the text that was made for it.
class Server : public HttpTransport {
public:
    void Send(std::shared_ptr<HttpRequest> request) override { waiting.push_back(std::move(request)); }
    void Poll() override {
        for (const auto& request : std::exchange(waiting, {}))
            for (const auto& [operation, answer] : answers)
                if (request->postedBody.find(operation) != std::string::npos) HttpClient::Finish(*request, 200, answer, "");
    }

    template <class Result>
    void Answer(const char* operation, const Result& result) {
        answers.emplace_back("\"opType\":\"" + std::string(operation), "{\"result\":" + ToJsonText(result) + "}");
    }

private:
    std::vector<std::pair<std::string, std::string>> answers;
    std::vector<std::shared_ptr<HttpRequest>> waiting;
};

// Three hundred pieces, a hundred gems, all stages finished.
RmtUserData::VerifiedData RichRecord() {
    RmtUserData::VerifiedData record;
    RmtUserData::CoreData& core = record.airCoreData.emplace();
    core.curr_level = 30;
    core.fighter_records = {{1, 5, 0, 0}};
    auto& stages = core.stage_records.emplace();
    for (const auto& [id, stage] : DataManager::Instance().stageConfig->stageDic) stages.push_back({id, 8, true});
    record.airItemData = RmtUserData::ItemData(std::vector<ItemBundle>{{ItemType::Star, 1'000'000}, {ItemType::Diamond, 1'000'000}, {ItemType::Energy, 20}});
    auto& pieces = record.airEquipData.emplace().owned_equip_comps.emplace();
    for (int32_t id = 1; id <= 300; ++id) pieces.push_back({id, 101, id % 10 + 1});
    auto& gems = record.airGemData.emplace().owned_gems.emplace();
    for (int32_t id = 1; id <= 100; ++id) gems.push_back({"0123456789abcdef0123456789abc" + std::to_string(100 + id), 0, id % 4 + 1, 1});
    return record;
}

struct Session {
    Session() {
        std::filesystem::remove_all(folder);
        Preferences::Open(folder / "values.db");
        const RoutineRef loading = Scheduler::Start(DataManager::Instance().InitConfigs(nullptr, 0));
        while (loading) {
            Time::Advance(1.0 / 60);
            Scheduler::StepFrame();
        }

        const RmtUserData::VerifiedData record = RichRecord();
        const auto server = std::make_shared<Server>();
        RmtUserData::LoginResult login;
        login.verifiedData = record;
        RmtUserData::OpenChestResult chest;
        chest.collected_result = 1;
        chest.collected_info = {2, 1, 0};
        chest.current_items = record.airItemData;
        chest.current_equip_comps = record.airEquipData->owned_equip_comps;
        chest.current_gem_comps = record.airGemData->owned_gems;
        server->Answer(PostData::OP_LOGIN, login);
        server->Answer(PostData::OP_VERIFY_BATTLE, RmtUserData::VerifyBattleResult{record});
        server->Answer(PostData::OP_OPEN_CHEST, chest);
        server->Answer(PostData::OP_UPGRADE_EQUIP, RmtUserData::UpgradeEquipResult{1});
        HttpClient::Replace(server);
        player.Preinit();
        player.Init({}, {});
        player.UserLogin();
        Answer();
    }
    ~Session() {
        HttpClient::Replace(nullptr);
        Preferences::Open({});
        std::filesystem::remove_all(folder);
    }

    void Answer() {
        player.OnUpdate();
        HttpClient::Poll();
    }

    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "request-bench";
    UserDataProxy player;
};

}  // namespace

FIGURE("ask the server for an upgrade, and its answer", 0.2) {
    Session session;
    while (state.KeepRunning()) {
        session.player.GetOwnedEquipEntity(1)->level = 1;
        session.player.UpgradeEquipComp(1, {{ItemType::Star, 1}});
        session.Answer();
    }
}

FIGURE("ask the server for a chest, and its answer", 0.2) {
    Session session;
    while (state.KeepRunning()) {
        session.player.OpenChest(2, false, 0);
        session.Answer();
    }
}

FIGURE("report a battle to the server, and its answer", 0.2) {
    Session session;
    RmtUserData::BattleSettleStageInfo battle;
    battle.stage_id = 10001;
    while (state.KeepRunning()) {
        session.player.SettleBattleStage(battle);
        session.player.OnUpdate();
        session.Answer();
    }
}
