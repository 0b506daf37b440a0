// One player who plays stage after stage.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "stage/trials/Pilot.hpp"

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
    bool isChecking = false;
    int32_t minutes = 0;  // how long a beginner plays; 0: none does
    std::string film;     // a folder for a picture every two seconds of the real game
    std::string player;   // a file that simulate-player has kept; none: a new player
    std::string players;  // a folder of such files: stages are measured with them
    int32_t share = 1, shares = 1;  // so many processes divide these stages among them, and this is which of them
};

bool Play(const Options& options);  // false: something was wrong

// The real game, from its first picture on, with all its screens: taps lead from battle to battle.
bool PlayGame(const Options& options);

// The same game with a new player who taps only what glows, for so many minutes: prints each of his taps in the hub, and when he
// came to each screen.
bool PlayFirstHour(const Options& options);

// Prints what each stage is like for the players that simulate-player has kept for it: what a slow pilot loses, in percent of his
// HP (above 100 he needs repairs), what he brings home, and how many battles in a hundred are won with one life.
void Measure(const Options& options);

// Looks with the same players for stages that are won without moving, by nobody, or take too long. False: there are some.
bool CheckBalance(const Options& options);

}  // namespace PlayStages
