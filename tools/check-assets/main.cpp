// check-assets: reads all data of the game and lists every mistake with its file and line.
#include <cstdio>
#include <cstdlib>
#include <sstream>
#include <vector>

#include "Check.hpp"
#include "engine/core/Log.hpp"

namespace CheckAssets {

namespace {

struct Entry {
    std::string name;
    void (*run)();
};

std::vector<Entry>& Themes() {
    static std::vector<Entry> themes;
    return themes;
}

// Prints the mistakes of one theme and gives their number.
int Run(const Entry& theme) {
    Engine::LogCapture log;
    Engine::Guard(theme.name, theme.run);
    int count = 0;
    std::istringstream lines(log.errors());
    for (std::string line; std::getline(lines, line); ++count) std::printf("%s\n", line.c_str());
    return count;
}

}  // namespace

Theme::Theme(std::string name, void (*run)()) { Themes().push_back({std::move(name), run}); }

}  // namespace CheckAssets

int main() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    int mistakes = 0;
    for (const CheckAssets::Entry& theme : CheckAssets::Themes()) mistakes += CheckAssets::Run(theme);
    if (mistakes) std::printf("%d mistakes in assets/\n", mistakes);
    else std::printf("assets/ is in order\n");
    return mistakes ? 1 : 0;
}
