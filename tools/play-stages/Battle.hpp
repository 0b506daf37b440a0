// One battle of the tool: played to its end, or until it hangs, and checked afterwards.
#pragma once
#include <cstdint>
#include <utility>

#include "Campaign.hpp"
#include "engine/core/Log.hpp"
#include "stage/trials/StageScene.hpp"

namespace PlayStages {

using namespace Kestrune;

inline StageController& Stage() { return *StageController::Instance(); }
inline StageScene& Player() { return static_cast<StageScene&>(*Stage().screens); }

double TimedStep();  // a frame of the game; gives how many milliseconds it took

// Prints the line of a battle that has just ended, or that hangs.
void PrintBattle(const char* result, double seconds, int32_t choices, double longestFrame);
void PrintField();  // prints for whom the stage waits
// A pilot who can't fall would fly there for ever, so he gives up after two worlds.
void GiveUpEndlessStage();

class Battle {
public:
    Battle(const Options& options, int32_t id);
    bool Play();

    static void OpenGame(const Options& options);  // from the start, with what the player has stored

private:
    bool IsOver() const;
    void Step();
    void Note(std::pair<StageState, int32_t> now);
    void Strengthen() const;
    bool GoesOnAfterKill();  // false if the battle isn't as it was stored
    bool IsPaid(int64_t starsBefore) const;
    bool IsCleared() const;
    void Print() const;

    const Options& options;
    int32_t id;
    LogCapture log;
    double begin = 0, lastChange = 0;
    double longestFrame = 0;  // milliseconds
    std::pair<StageState, int32_t> last{StageState::None, 0};
    bool isHanging = false;
};

}  // namespace PlayStages
