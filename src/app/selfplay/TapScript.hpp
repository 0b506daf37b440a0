// Plays the game by itself, for pictures and tests: taps the named objects, each as soon as a finger could.
//   "LevelView/SureBtn; wait 20; BattleMenuView/ExitBtn; back; wait LevelView; shot home.png"
//   "until LevelView/SureBtn" plays on, through battles too, until that button can be touched.
//   "twice LevelView/SureBtn" taps twice in a fifth of a second, wherever the first tap leads.
// A name may leave out the objects between, and the "(Clone)" of a screen; "BattleRewardPrefab#2" is the second of that name.
// A step that isn't possible within a minute ends the script; "until" has ten.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Math.hpp"
#include "engine/core/Routine.hpp"

namespace Kestrune {

class TapScript {
public:
    explicit TapScript(std::string steps);
    bool isRunning() const { return bool(routine_); }
    static bool hasFailed();  // the log says why
    // Where a finger can touch something of that name now; nothing if there is none, or it is covered.
    static std::optional<Engine::Vector2> TouchPoint(std::string_view name);

private:
    Engine::RoutineRef routine_;
};

}  // namespace Kestrune
