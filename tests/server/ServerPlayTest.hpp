// A player and a real server for him, with a network between them that can misbehave.
#pragma once
#include <gmock/gmock.h>
#include <httplib.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <map>
#include <regex>
#include <set>
#include <thread>

#include "Bot.hpp"
#include "config/DataManager.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/net/HttpClient.hpp"
#include "engine/storage/Preferences.hpp"
#include "services/AppData.hpp"

namespace Kestrune {

class Responder {
public:
    Responder(const std::filesystem::path& folder, int harm) : port(FreePort()) {
        std::filesystem::create_directories(folder);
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

    // The server may have died just now, and be starting again.
    std::string Record() const {
        for (;; std::this_thread::sleep_for(std::chrono::milliseconds(5)))
            if (std::optional<std::string> record = Ask("/record")) return *std::move(record);
    }

    const int port;

private:
    static int FreePort() { return 10'000 + int(getpid()) % 20'000; }  // the system gives those above to connections, which hold them for a minute after their end

    pid_t id;
};

// Gives the server a tenth of a second.
class ShortTimeoutNetwork : public HttpTransport {
public:
    explicit ShortTimeoutNetwork(std::shared_ptr<HttpTransport> network) : network(std::move(network)) {}
    void Send(std::shared_ptr<HttpRequest> request) override {
        request->timeout = 0.1f;
        network->Send(std::move(request));
    }
    void Poll() override { network->Poll(); }

private:
    std::shared_ptr<HttpTransport> network;
};

// Loses the answers to some questions, or to all, which count all the same, keeps other questions or answers on the way until they are let go,
// and answers others itself. A dead one is no network at all.
class UnreliableNetwork : public HttpTransport {
public:
    explicit UnreliableNetwork(std::shared_ptr<HttpTransport> network) : network(std::move(network)) {}
    void Send(std::shared_ptr<HttpRequest> request) override {
        const std::string question = ParseJson(request->postedBody).Find("opType")->text;
        asked += question + " ";
        said[question] = request->postedBody;
        if (const auto answer = answers.find(question); answer != answers.end()) return pending.push_back({std::move(request), answer->second});
        if (isDead) return request->wasSent = false, pending.push_back({std::move(request), ""});
        if (late.contains(question)) return onTheWay.push_back(Copy(*request)), pending.push_back({std::move(request), ""});
        if (slow.contains(question)) {
            const auto passedOn = Copy(*request);
            passedOn->onDone = [this, request](HttpRequest& done) { arriving.push_back({request, done.body}); };
            return network->Send(passedOn);
        }
        if (isLosing || lost.contains(question)) {
            const auto passedOn = Copy(*request);
            passedOn->onDone = [this, request](HttpRequest&) { pending.push_back({request, ""}); };
            return network->Send(passedOn);
        }
        request->onDone = [this, question, then = std::move(request->onDone)](HttpRequest& done) {
            heard[question] = done.body;
            then(done);
        };
        network->Send(std::move(request));
    }
    void Poll() override {
        network->Poll();
        for (const auto& [request, answer] : std::exchange(pending, {}))
            HttpClient::Finish(*request, answer.empty() ? 0 : 200, answer, answer.empty() ? "nobody answers" : "");
    }

    bool HasArrived() const { return !arriving.empty(); }
    void LetGo() {
        for (const auto& request : std::exchange(onTheWay, {})) network->Send(request);
        pending.insert(pending.end(), arriving.begin(), arriving.end());
        arriving.clear();
    }

    bool isDead = false, isLosing = false;
    std::set<std::string> lost, late, slow;
    std::map<std::string, std::string> answers, heard, said;
    std::string asked;

private:
    static std::shared_ptr<HttpRequest> Copy(const HttpRequest& request) {
        auto copy = std::make_shared<HttpRequest>();
        copy->url = request.url, copy->postedBody = request.postedBody, copy->timeout = request.timeout;
        return copy;
    }

    const std::shared_ptr<HttpTransport> network;
    std::vector<std::pair<std::shared_ptr<HttpRequest>, std::string>> pending, arriving;
    std::vector<std::shared_ptr<HttpRequest>> onTheWay;
};

// A line for each member, so that a difference is easy to see. Leaves out the time from which energy comes back, a moment later on
// the server, and the battle that waits to go on, which only the device knows.
inline std::string InLines(const std::string& record) {
    const std::string json = std::regex_replace(record, std::regex("\"(rung_energy_rcvr_time|stageId)\":\\d+"), "");
    std::string lines;
    for (const char sign : json) lines += sign, lines += sign == ',' || sign == '{' ? "\n" : "";
    return lines;
}

class ServerPlayTest : public testing::Test {
protected:
    ServerPlayTest() {
        AppData::Init();  // the time zone
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder);
        const RoutineRef loading = Scheduler::Start(DataManager::Instance().InitConfigs(nullptr, 0));
        while (loading) Time::Advance(1.0 / 60), Scheduler::StepFrame();
    }
    ~ServerPlayTest() override {
        player = nullptr;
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
        MakePlayer();
        player->UserLogin();
    }

    // From what is stored.
    void MakePlayer() {
        player = std::make_shared<Bot>();
        DataManager::Instance().SetUserDataProxy(player);
        player->Preinit();
        player->Init({}, {});
        player->onLoginResponsed.AddListener([this](int32_t, bool success) { isLoggedIn = success; });
    }

    void BeginWith(int32_t wealth, const Responder& server) {
        Begin(server);
        player->Fight(wealth);
        PlayUntilIdle(server);
    }

    void StartAgain(const Responder& server) {
        player = nullptr;
        DataManager::Instance().SetUserDataProxy(nullptr);
        isLoggedIn = false;
        Begin(server);
    }

    static std::shared_ptr<HttpTransport> TakeNetwork() {
        if (auto network = HttpClient::Replace(nullptr)) return network;
        HttpClient::Post("http://127.0.0.1:1", "", 1);  // the first request makes it
        return HttpClient::Replace(nullptr);
    }
    static std::shared_ptr<UnreliableNetwork> MakeUnreliableNetwork() {
        const auto network = std::make_shared<UnreliableNetwork>(TakeNetwork());
        HttpClient::Replace(network);
        return network;
    }

    void PassFrames(int frames) {
        for (; frames > 0; --frames) {
            Time::Advance(0.05);
            player->OnUpdate();
            HttpClient::Poll();
            Preferences::Flush();
            if (ServiceRequest::isSending()) std::this_thread::sleep_for(std::chrono::microseconds(100));
        }
    }
    // Until the server has been asked and has answered.
    void PassUntilQuiet() {
        for (int quiet = 0; quiet < 2; quiet = ServiceRequest::isSending() ? 0 : quiet + 1) PassFrames(1);  // the next request leaves a frame later
    }
    void PassSeconds(int seconds) {
        PassFrames(seconds * 20);
        PassUntilQuiet();
    }

    void PlayUntilIdle(const Responder& server) {
        for (int frame = 0; frame < 200'000 && !(isLoggedIn && player->IsIdle()); ++frame) {
            if (frame % 100 == 0) server.Record();  // minutes pass in no time, but not for a server that starts again
            if (player->IsIdle()) player->UserLogin();
            PassFrames(1);
        }
        ASSERT_TRUE(isLoggedIn && player->IsIdle());
    }

    // On both sides, in no time.
    void SkipSeconds(const Responder& server, int32_t seconds) {
        if (!server.Ask("/pass", std::to_string(seconds))) return;
        passed += seconds;
        if (!player) return;
        AppData::SetTimeStartingPoint(AppData::nowUtcSec() + seconds);
        player->GetInfosForNewDay();
        for (const int32_t event : DataManager::Instance().activityConfig->firstActivityIds) OpenEvent(*player, event);
    }

    void Do(const Bot::Deed& deed) {
        const int32_t rare = player->GetItemCount(Bot::rareItem);
        const int64_t exp = player->ExpTotal();
        ((*player).*deed.act)();
        Preferences::Set(rewardsKey, Preferences::GetInt(rewardsKey) + player->GetItemCount(Bot::rareItem) - rare);
        Preferences::Set(battlesKey, Preferences::GetInt(battlesKey) + int32_t(player->ExpTotal() - exp) / Bot::expOfBattle);
    }

    // Dies in the middle of a frame's work, whatever is under way.
    [[noreturn]] void PlayUntilKilled(const Responder& server, int frames) {
        Begin(server);
        HttpClient::Replace(std::make_shared<ShortTimeoutNetwork>(TakeNetwork()));
        const auto doSomething = [this] { Do(Random::Range(0, 3) == 0 ? Bot::Deeds()[0] : Bot::Deeds()[size_t(Random::Range(0, int32_t(Bot::Deeds().size())))]); };
        for (int frame = 0; frame < frames; ++frame) {
            if (frame % 7 == 6) doSomething();
            PassFrames(1);
        }
        doSomething();
        kill(getpid(), SIGKILL);
        std::abort();
    }

    static constexpr int32_t day = 86400;
    static constexpr std::string_view battlesKey = "test battles", rewardsKey = "test rewards";  // stored in the frame in which they count
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("server-play-" + std::to_string(getpid()));
    std::shared_ptr<Bot> player;
    bool isLoggedIn = false;
    int32_t passed = 0;  // seconds that the day has gone on
    LogCapture log;
};

}  // namespace Kestrune
