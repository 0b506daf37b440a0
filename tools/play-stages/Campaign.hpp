// One player who plays stage after stage.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "stage/scenes/Pilot.hpp"

namespace PlayStages {

struct Options {
    std::vector<int32_t> stages;  // none: all there are
    int32_t count = 0;            // how many battles, the stages in turn; 0: each once
    Kestrune::PilotManner manner = Kestrune::PilotManner::Dodges;
    bool isClumsy = false;
    bool isKilled = false;
    bool isFair = false;
    bool isTracing = false;
    bool hasScreens = false;
    std::string film;     // a folder for a picture every two seconds of the real game
    std::string player;   // a file that simulate-player has kept; none: a new player
    std::string players;  // a folder of such files: they are to be harmed
};

bool Play(const Options& options);  // false: something was wrong

// The real game, from its first picture on, with all its screens: taps lead from battle to battle.
bool PlayGame(const Options& options);

// Prints what each stage takes from the players that simulate-player has kept, in percent of their HP: without a repair, so that
// above 100 they need some.
void MeasureHarm(const Options& options);

}  // namespace PlayStages
