// A game server for tests and for playing against: keeps one player's record in a folder.
//   responder PORT FOLDER [HARM]
// HARM: of a hundred requests so many go wrong, in every way that a network and a server know: refused; rubbish, half, empty, late
// and repeated answers; lost ones (the request counted, but the answer doesn't arrive); and now and then it dies in the middle.
// POST /record gives the record, POST /pass with a number lets so many seconds pass.
#include <httplib.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <random>
#include <thread>

#include "ServerRecord.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Time.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/storage/Preferences.hpp"
#include "services/AppData.hpp"

using namespace Kestrune;

namespace {

enum class Harm { None, Refused, Rubbish, Half, Empty, Late, Twice, Lost, Death, DeathAfter, Count };

void LoadTables() {
    const RoutineRef loading = Scheduler::Start(DataManager::Instance().InitConfigs(nullptr, 0));
    while (loading) {
        Time::Advance(1.0 / 60);
        Scheduler::StepFrame();
    }
}

std::string Settle(Responder::ServerRecord& record, const httplib::Request& request) {
    JsonValue answer = JsonValue::Object();
    answer.Set("result", record.Answer(ParseJson(request.body)));
    Preferences::Flush();  // it counts before anybody hears of it
    return WriteJson(answer);
}

// The whole answer once more, on the same connection: what asks next mustn't take it for its own.
void SendTwice(const std::string& text, httplib::Response& response) {
    const std::string again = "HTTP/1.1 200 OK\r\nContent-Type: application/json\r\nContent-Length: " + std::to_string(text.size()) + "\r\n\r\n" + text;
    response.set_content_provider(text.size(), "application/json", [both = text + again](size_t, size_t, httplib::DataSink& to) {
        to.write(both.data(), both.size());
        return true;
    });
}

void Respond(Responder::ServerRecord& record, Harm harm, const httplib::Request& request, httplib::Response& response) {
    if (harm == Harm::Refused) return response.set_content(R"({"result":{"STATE":"fail","code":1000}})", "application/json");
    if (harm == Harm::Death) _exit(1);
    std::string text = Settle(record, request);
    if (harm == Harm::DeathAfter) _exit(1);
    if (harm == Harm::Lost) response.status = 502;
    if (harm == Harm::Rubbish) text = "<html>maintenance</html>";
    if (harm == Harm::Half) text.resize(text.size() / 2);
    if (harm == Harm::Empty) text = "{\"result\":{}}";
    if (harm == Harm::Late) std::this_thread::sleep_for(std::chrono::milliseconds(120));
    if (harm == Harm::Twice) return SendTwice(text, response);
    response.set_content(text, "application/json");
}

[[noreturn]] void Serve(int port, const char* folder, int harmful) {
    Preferences::Open(std::filesystem::path(folder) / "server.db");
    AppData::Init();
    AppData::SetTimeStartingPoint(std::max(Preferences::GetInt("clock"), int32_t(Clock::Current().UtcNow().ToSeconds())));
    Responder::ServerRecord record;
    record.Preinit();
    record.Init({}, {});
    Preferences::Flush();

    std::mt19937 chance{std::random_device()()};
    httplib::Server server;
    server.new_task_queue = [] { return new httplib::ThreadPool(1); };  // requests are settled in the order in which they come
    server.set_keep_alive_max_count(1);
    server.set_tcp_nodelay(true);
    server.Post("/record", [&](const httplib::Request&, httplib::Response& response) {
        response.set_content(record.WholeRecord(), "application/json");
    });
    server.Post("/pass", [&](const httplib::Request& request, httplib::Response&) {
        AppData::SetNowTime();
        AppData::SetTimeStartingPoint(AppData::nowUtcSec() + std::atoi(request.body.c_str()));
        Preferences::Set("clock", AppData::nowUtcSec());
        Preferences::Flush();
    });
    server.Post(".*", [&](const httplib::Request& request, httplib::Response& response) {
        const bool isHarmed = int(chance() % 100) < harmful;
        try {
            Respond(record, isHarmed ? Harm(1 + chance() % (unsigned(Harm::Count) - 1)) : Harm::None, request, response);
        } catch (const std::exception& error) {
            JsonValue answer = JsonValue::Object(), result = JsonValue::Object();
            result.Set("Error", JsonValue(std::string(error.what())));
            answer.Set("result", std::move(result));
            response.set_content(WriteJson(answer), "application/json");
        }
    });
    server.listen("127.0.0.1", port);
    _exit(2);  // the port is taken
}

}  // namespace

int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("responder PORT FOLDER [HARM]\n", stderr);
        return 2;
    }
    Platform::SetPlayerFolder(arguments[2]);
    LoadTables();
    for (int status = 0; WEXITSTATUS(status) != 2;) {  // a server that died is started again
        const pid_t child = fork();
        if (child == 0) Serve(std::atoi(arguments[1]), arguments[2], count > 3 ? std::atoi(arguments[3]) : 0);
        waitpid(child, &status, 0);
    }
}
