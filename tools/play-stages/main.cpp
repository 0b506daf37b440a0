// Plays whole stages without a window, as fast as it goes, and prints a line about each.
//   play-stages [stages] [--count N] [--seed S] [--manner Dodges|Sweeps|Rests] [--trace]      from the project's folder
// Exits with 1 if a stage hangs, logs an error or leaves something behind.
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <string>
#include <vector>

#include "Campaign.hpp"
#include "engine/core/Random.hpp"

namespace {

constexpr const char* usage = "play-stages [stages] [--count N] [--seed S] [--manner Dodges|Sweeps|Rests] [--trace]\n";

bool Read(PlayStages::Options& options, int count, char** arguments) {
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--trace") options.isTracing = true;
        else if (name[0] != '-') options.stages.push_back(std::atoi(arguments[i]));
        else if (++i == count) return false;
        else if (name == "--count") options.count = std::atoi(arguments[i]);
        else if (name == "--seed") Engine::Random::Seed(uint64_t(std::atoll(arguments[i])));
        else if (const int64_t* manner = Engine::NamesOf<Kestrune::PilotManner>().Find(arguments[i]); name == "--manner" && manner)
            options.manner = Kestrune::PilotManner(*manner);
        else return false;
    }
    return true;
}

}  // namespace

int main(int count, char** arguments) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Engine::Random::Seed(1);
    PlayStages::Options options;
    if (Read(options, count, arguments)) return PlayStages::Play(options) ? 0 : 1;
    std::fputs(usage, stderr);
    return 2;
}
