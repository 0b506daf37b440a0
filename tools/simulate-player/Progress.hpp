// How far a player has come, as a line a day.
#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "Habits.hpp"

namespace Simulation {

class Progress {
public:
    explicit Progress(const IUserDataProxy& player) : player(player) {}

    void PrintHead() const;
    void Print(int32_t day, const Habits& habits);
    bool PrintFeltDays() const;  // false: on too many days nothing changed that can be felt
    std::vector<std::string> NewlyComplete();
    void NoteWin(int32_t day, const Win& win);
    bool PrintWins(bool asksForSteps) const;  // false: one of the first stages was followed by nothing that could be paid

private:
    // How much of each thing the player has, and how much there is.
    struct Measure {
        const char* what;
        int32_t reached, all;
    };
    std::vector<Measure> Measures() const;

    const IUserDataProxy& player;
    std::set<std::string> complete;
    int64_t lastPower = 0;
    int32_t days = 0, feltDays = 0;
    std::map<int32_t, std::pair<int32_t, Win>> wins;  // by stage, with the day
};

}  // namespace Simulation
