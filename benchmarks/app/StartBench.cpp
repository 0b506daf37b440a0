// How long a player waits: the game as a process of its own, from its start until it has written the picture of what shows.
#include <unistd.h>

#include <chrono>
#include <filesystem>

#include "Bench.hpp"
#include "app/console/Console.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "engine/core/Time.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/PlayerRecord.hpp"

using namespace Kestrune;

namespace {

const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("start-" + std::to_string(getpid()));

// --seconds doesn't count the time in which a loading picture shows.
std::vector<double> TimeStart(const char* seconds, const std::filesystem::path& record = {}) {
    std::vector<double> times;
    for (int i = 0; i < 9; ++i) {
        std::filesystem::remove_all(folder / "player");
        std::filesystem::create_directories(folder / "player");
        if (!record.empty()) std::filesystem::copy_file(record, folder / "player/values.db");
        const auto begin = std::chrono::steady_clock::now();
        if (!Bench::RunProgram("game", {"--player", folder / "player", "--seconds", seconds, "--size", "540x960", "--shot", folder / "picture.bmp"})) return {};
        times.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count());
    }
    std::filesystem::remove_all(folder);
    return times;
}

// Somebody who is through half of the campaign.
std::filesystem::path KeepPlayer() {
    std::filesystem::create_directories(folder);
    Preferences::Open(folder / "values.db");
    PlayerRecord::Register();
    DataManager& data = DataManager::Instance();
    data.Preinit();
    for (const RoutineRef loading = Scheduler::Start(data.Init(nullptr, 0)); loading; Scheduler::StepFrame()) Time::Advance(1.0 / 60);
    for (const char* command : {"unlockstage 13", "itemexp 20000", "itemstar 12840", "giveequipcomps", "givegems"}) Console::Execute(command);
    data.userDataProxy().SetGuideId(GameConst::GUIDE_9);
    Preferences::Settle();
    Preferences::Open({});
    return folder / "values.db";
}

}  // namespace

COUNT("milliseconds until the first picture", 300) { return TimeStart("0"); }
COUNT("milliseconds until a new player's first battle", 2000) { return TimeStart("0.05"); }
COUNT("milliseconds until the home screen of a player who has one", 2000) { return TimeStart("0.05", KeepPlayer()); }
