// Plays whole stages without a window, as fast as it goes, and prints a line about each: a hundred take ten seconds.
//   play-stages [stages] [--count N] [--seed S] [...]
// Exits with 1 if a stage hangs, logs an error, leaves something behind, or pays what it didn't collect.
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <string>
#include <vector>

#include "Campaign.hpp"
#include "config/Exceptions.hpp"
#include "engine/core/Random.hpp"

namespace {

constexpr const char* usage =
    "play-stages [stages] [--count N] [--seed S] [--manner Dodges|Lags|Learns|Sweeps|Rests] [--kill-at random] [--clumsy] [--trace]\n"
    "  stages            their ids; without any all are played in turn\n"
    "  --kill-at random  the program ends in the middle of each battle, and the next start goes on with it\n"
    "  --clumsy          a player who taps twice and late, pauses at any time, and falls between two waves\n"
    "  --fair            with the strength of the player's own record, and mortal\n"
    "  --player FILE     one whom simulate-player has kept, in place of a new one\n"
    "  --trace           a line for each state of a stage\n"
    "play-stages --screens [--count N] [...]  the real game, from its first picture on: taps lead from battle to battle\n"
    "  --film FOLDER     with a picture every two seconds\n"
    "play-stages --beginner MINUTES [--film FOLDER] [--manner ...]  a new player who taps only what glows: where that leads him\n"
    "play-stages --measure FOLDER [stages] [--count N]  what they are like for the players that simulate-player has kept there: one or more\n"
    "play-stages --check FOLDER [stages]                fails if one is won without moving or by nobody, takes too long, or kills with one hit\n"
    "  --share 2/4       only every fourth of these stages, from the second on: four processes share the work\n";

bool Read(PlayStages::Options& options, int count, char** arguments) {
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--trace") options.isTracing = true;
        else if (name == "--clumsy") options.isClumsy = true;
        else if (name == "--screens") options.hasScreens = true;
        else if (name == "--fair") options.isFair = true;
        else if (name[0] != '-') options.stages.push_back(std::atoi(arguments[i]));
        else if (++i == count) return false;
        else if (name == "--count") options.count = std::atoi(arguments[i]);
        else if (name == "--beginner") options.minutes = std::atoi(arguments[i]);
        else if (name == "--film") options.film = arguments[i];
        else if (name == "--player") options.player = arguments[i];
        else if (name == "--share" && std::sscanf(arguments[i], "%d/%d", &options.share, &options.shares) == 2) continue;
        else if (name == "--measure" || name == "--check") {
            options.players = arguments[i];
            options.isChecking = name == "--check";
        } else if (name == "--seed") Engine::Random::Seed(uint64_t(std::atoll(arguments[i])));
        else if (name == "--kill-at" && std::strcmp(arguments[i], "random") == 0) options.isKilled = true;
        else if (const int64_t* manner = Engine::NamesOf<Kestrune::PilotManner>().Find(arguments[i]); name == "--manner" && manner)
            options.manner = Kestrune::PilotManner(*manner);
        else return false;
    }
    return options.share >= 1 && options.share <= options.shares;
}

int Run(const PlayStages::Options& options) {
    if (options.minutes > 0) return PlayStages::PlayFirstHour(options) ? 0 : 1;
    if (options.hasScreens) return PlayStages::PlayGame(options) ? 0 : 1;
    if (options.players.empty()) return PlayStages::Play(options) ? 0 : 1;
    if (options.isChecking) return PlayStages::CheckBalance(options) ? 0 : 1;
    PlayStages::Measure(options);
    return 0;
}

}  // namespace

int main(int count, char** arguments) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Engine::Random::Seed(1);
    PlayStages::Options options;
    if (!Read(options, count, arguments)) {
        std::fputs(usage, stderr);
        return 2;
    }
    if (!options.film.empty()) std::filesystem::create_directories(options.film);
    if (!options.players.empty() && !std::filesystem::is_directory(options.players)) {
        std::fprintf(stderr, "There is no folder %s; simulate-player makes one\n", options.players.c_str());
        return 2;
    }
    try {
        return Run(options);
    } catch (const Kestrune::UndefinedException& unknownStage) {
        std::fprintf(stderr, "%s\n", unknownStage.what());
        return 2;
    }
}
