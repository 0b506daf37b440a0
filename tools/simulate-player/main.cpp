// Plays the game's economy for sixty days and prints what the player owns, day by day. The rules are the game's own, and so
// are the tables; only the battles are assumed (see Battles.hpp).
//   simulate-player [days] [seed] [folder]      from the project's folder
// With a folder it keeps the player there, who then comes back half a day after his last battle: play --player FOLDER.
// FOLDER/stages has him as he was when he first entered each stage, for play-stages --harm.
// Exits with 1 if a day has no upgrade that can be paid, or if anything is complete before the thirtieth.
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <filesystem>

#include "Habits.hpp"
#include "Progress.hpp"
#include "config/DataManager.hpp"
#include "config/app/GameConst.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Routine.hpp"
#include "engine/core/Time.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/PlayerRecord.hpp"
#include "services/AppData.hpp"

namespace Simulation {

namespace {

constexpr int32_t halfDay = 43200;
constexpr int32_t firstDayToComplete = 30;
constexpr int32_t videosADay = 3;  // who watches all there are is through a week earlier

std::shared_ptr<ScriptedClock> StartGame(const std::filesystem::path& store, const DateTime& start) {
    auto clock = std::make_shared<ScriptedClock>(start);
    Clock::Replace(clock);
    Preferences::Open(store);
    AppData::SetTimeStartingPoint(int32_t(clock->utc.ToSeconds()));
    PlayerRecord::Register();
    DataManager& data = DataManager::Instance();
    data.Preinit();
    const RoutineRef loading = Scheduler::Start(data.Init(nullptr, 0));
    while (loading) {
        Time::Advance(1.0 / 60);
        Scheduler::StepFrame();
    }
    if (!data.configError().empty()) throw std::runtime_error(data.configError());
    return clock;
}

void KeepPlayer(const std::filesystem::path& store, int32_t stageId) {
    Preferences::Flush();
    for (const char* part : {"", "-wal"}) {
        const std::filesystem::path from = store.string() + part, to = store.parent_path() / "stages" / (std::to_string(stageId) + ".db" + part);
        std::filesystem::remove(to);
        if (std::filesystem::exists(from)) std::filesystem::copy_file(from, to);
    }
}

int Run(int32_t days, const std::filesystem::path& folder) {
    const std::filesystem::path store = folder.empty() ? folder : folder / "values.db";
    if (!folder.empty()) std::filesystem::remove_all(folder), std::filesystem::create_directories(folder / "stages");
    const auto clock = StartGame(store, folder.empty() ? DateTime(2026, 1, 5, 8) : Clock::Current().UtcNow().AddDays(-days));
    const auto pass = [&clock](double seconds) {
        clock->Advance(seconds);
        AppData::SetNowTime();
    };
    IUserDataProxy& player = DataManager::Instance().userDataProxy();
    player.SetGuideId(GameConst::GUIDE_9);  // he knows the game
    Habits habits(player, pass);
    if (!folder.empty()) habits.onFirstTry = [&store](const StageData::Template& stage) { KeepPlayer(store, stage.id); };
    Progress progress(player);
    int problems = 0;
    int64_t nextSitting = clock->utc.ToSeconds();
    progress.PrintHead();
    for (int32_t day = 1; day <= days; ++day) {
        habits.BeginDay(videosADay);
        for (int sitting = 0; sitting < 2; ++sitting) {
            habits.Sit(15);
            nextSitting += halfDay;
            pass(double(nextSitting - clock->utc.ToSeconds()));
        }
        progress.Print(day, habits);
        if (habits.upgrades == 0) ++problems, std::printf("     no upgrade could be paid\n");
        for (const std::string& what : progress.NewlyComplete()) {
            std::printf("     complete: %s\n", what.c_str());
            problems += day < firstDayToComplete;
        }
    }
    Preferences::Settle();
    return problems ? 1 : 0;
}

}  // namespace

}  // namespace Simulation

int main(int count, char** arguments) {
    const int32_t days = count > 1 ? std::atoi(arguments[1]) : 60;
    Engine::Random::Seed(uint64_t(count > 2 ? std::atoi(arguments[2]) : 1));
    try {
        return Simulation::Run(days, count > 3 ? arguments[3] : "");
    } catch (const std::exception& error) {
        std::fprintf(stderr, "simulate-player: %s\n", error.what());
        return 1;
    }
}
