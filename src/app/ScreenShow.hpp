// Opens single screens, each with its sample record, for a sample player who has a bit of everything. A battle's screens open
// in a running battle, all others over the home screen.
//   ./play --screen ShopView --language cn --shot shop.png
// tools/show-screens and the test that taps every button use it too. The game starts as always, but keeps the record in memory.
#pragma once
#include <string>

#include "engine/core/Routine.hpp"

namespace Kestrune {

class ScreenShow {
public:
    static bool Exists(const std::string& screenId);  // if not, prints which screens there are

    // Call this before the game starts. Without a screenId only the home screen shows.
    static void Prepare(std::string screenId, std::string language = "en");
    static bool isOn() { return isOn_; }
    static void End();    // the next start is an ordinary one
    static void Begin();  // called by the start in place of the first battle and the day's pop-ups

    static bool isBusy() { return isOn_ && (!hasBegun_ || opening_); }  // the start and the flight into a battle take a while

    static void Open(const std::string& screenId);  // closes the screen that was open before

private:
    static Engine::Routine OpenLater(std::string screenId);

    static inline Engine::RoutineRef opening_;
    static inline bool isOn_ = false, hasBegun_ = false;
    static inline std::string screenId_, language_;
};

}  // namespace Kestrune
