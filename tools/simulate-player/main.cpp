// Plays the game's economy for sixty days and prints what the player owns, day by day. The rules are the game's own, and so
// are the tables; only the battles are reckoned from measured ones (see Battles.hpp).
//   simulate-player [days] [seed] [folder] [--videos A-DAY] [--only-fights] [--from 2026-01-05]
// With a folder it keeps the player there, who then comes back half a day after his last battle: play --player FOLDER.
// FOLDER/stages has him as he was when he first had the power that each stage asks for, for play-stages --measure.
// Exits with 1 if a day or one of the first stages has no upgrade that can be paid, if more than every fifth day changes nothing
// that can be felt, or if anything is complete before the thirtieth day;
// with --only-fights, if the first stages leave stars idle because parts are missing.
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <filesystem>
#include <optional>

#include "Battles.hpp"
#include "Habits.hpp"
#include "Progress.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Routine.hpp"
#include "engine/core/Time.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/PlayerRecord.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "services/AppData.hpp"

namespace Simulation {

namespace {

constexpr int32_t halfDay = 43200;
constexpr int32_t firstDayToComplete = 30;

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

// For each stage, keeps the player as he was when he first had the power that it asks for.
class PlayerForEachStage {
public:
    PlayerForEachStage(const IUserDataProxy& player, const std::filesystem::path& folder) : player(player), folder(folder) {
        const StageConfig& stages = *DataManager::Instance().stageConfig;
        for (const auto* kind : {&stages.stageDic, &stages.dailyStageDic})
            for (const auto& [id, stage] : *kind) missing.push_back(&stage);
    }

    void KeepIfStrongEnough() {
        const int64_t power = player.RetrieveModel<CombatPowerModel>()->GetTotalPower();
        const auto isStrongEnough = [power](const StageData::Template* stage) { return power >= stage->recommendCombatPower; };
        for (const StageData::Template* stage : missing)
            if (isStrongEnough(stage)) Keep(stage->id);
        std::erase_if(missing, isStrongEnough);
    }

private:
    void Keep(int32_t stageId) const {
        Preferences::Flush();
        for (const char* part : {"", "-wal"}) {
            const std::filesystem::path from = (folder / "values.db").string() + part, to = folder / "stages" / (std::to_string(stageId) + ".db" + part);
            if (std::filesystem::exists(from)) std::filesystem::copy_file(from, to);
        }
    }

    const IUserDataProxy& player;
    std::filesystem::path folder;
    std::vector<const StageData::Template*> missing;
};

struct Options {
    int32_t days = 60;
    uint64_t seed = 1;
    std::filesystem::path folder;
    int32_t videos = 3;             // a day
    bool onlyFights = false;        // he leaves all other rewards where they are
    std::optional<DateTime> start;  // none: so that it ends now, if the player is kept
};

Options Read(int count, char** arguments) {
    Options options;
    int place = 0;
    for (int i = 1; i < count; ++i) {
        const std::string_view word = arguments[i];
        if (word == "--videos" && i + 1 < count) options.videos = std::atoi(arguments[++i]);
        else if (word == "--only-fights") options.onlyFights = true;
        else if (word == "--from" && i + 1 < count) options.start = DateTime::Parse(arguments[++i]);
        else if (place++ == 0) options.days = std::atoi(arguments[i]);
        else if (place == 2) options.seed = uint64_t(std::atoi(arguments[i]));
        else options.folder = word;
    }
    if (!options.start) options.start = options.folder.empty() ? DateTime(2026, 1, 5, 8) : Clock::Current().UtcNow().AddDays(-options.days);
    return options;
}

// Deletes only an older record: the folder may hold somebody's other files.
void MakeRoom(const std::filesystem::path& folder) {
    std::filesystem::remove_all(folder / "stages");
    std::filesystem::create_directories(folder / "stages");
    for (const char* part : {"", "-wal", "-shm", ".copy", ".copy-wal", ".copy-shm"}) std::filesystem::remove(folder / (std::string("values.db") + part));
}

int Run(const Options& options) {
    const std::filesystem::path& folder = options.folder;
    const std::filesystem::path store = folder.empty() ? folder : folder / "values.db";
    if (!folder.empty()) MakeRoom(folder);
    const auto clock = StartGame(store, *options.start);
    const auto pass = [&clock](double seconds) {
        clock->Advance(seconds);
        AppData::SetNowTime();
    };
    IUserDataProxy& player = DataManager::Instance().userDataProxy();
    player.SetGuideId(GameConst::GUIDE_9);  // he knows the game
    Habits habits(player, pass);
    habits.onlyFights = options.onlyFights;
    PlayerForEachStage kept(player, folder);
    if (!folder.empty()) {
        kept.KeepIfStrongEnough();
        habits.onGrown = [&kept] { kept.KeepIfStrongEnough(); };
    }
    Progress progress(player);
    int problems = 0;
    int64_t nextSitting = clock->utc.ToSeconds();
    progress.PrintHead();
    for (int32_t day = 1; day <= options.days; ++day) {
        habits.BeginDay(options.videos);
        habits.onWon = [&progress, day](const Win& win) { progress.NoteWin(day, win); };
        for (int sitting = 0; sitting < 2; ++sitting) {
            habits.Sit(15);
            nextSitting += halfDay;
            pass(double(nextSitting - clock->utc.ToSeconds()));
        }
        progress.Print(day, habits);
        if (habits.upgrades == 0) {
            ++problems;
            std::printf("     no upgrade could be paid\n");
        }
        for (const std::string& what : progress.NewlyComplete()) {
            std::printf("     complete: %s\n", what.c_str());
            problems += day < firstDayToComplete;
        }
    }
    problems += !progress.PrintFeltDays();
    problems += !progress.PrintWins(!options.onlyFights);
    Preferences::Settle();
    return problems + unmeasuredStages ? 1 : 0;
}

}  // namespace

}  // namespace Simulation

int main(int count, char** arguments) {
    static const Engine::Log::Sink log = Engine::Log::SetSink({});
    Engine::Log::SetSink([](Engine::LogLevel level, std::string_view text) {
        if (level != Engine::LogLevel::Info) log(level, text);  // each sweep tells what it brings
    });
    try {
        if (count > 1 && std::string_view(arguments[1]) == "--help") {
            std::puts("simulate-player [days] [seed] [folder] [--videos A-DAY] [--only-fights] [--from 2026-01-05]\n"
                      "prints what a player owns, day by day; with a folder it keeps his record there: ./play --player FOLDER");
            return 0;
        }
        const Simulation::Options options = Simulation::Read(count, arguments);
        Engine::Random::Seed(options.seed);
        return Simulation::Run(options);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "simulate-player: %s\n", error.what());
        return 1;
    }
}
