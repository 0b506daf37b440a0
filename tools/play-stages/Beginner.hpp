// A new player who taps only what glows: where the tutorial's hand points, red dots, golden buttons, green arrows, a shining rim,
// gifts. When nothing glows he leaves the screen, and on the map he launches. So tests and tools see where the game leads such a
// player, and what it shows him in vain.
#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>

#include "app/selfplay/Touchables.hpp"

namespace Kestrune {

class Beginner {
public:
    enum class Reason { Hand, News, Golden, Arrow, Gift, NewsElsewhere, Leaves, GoesHome, Launches };
    struct Wish {
        Touchable target;
        Reason reason;
        bool isInVain;  // he has tapped there before, and nothing has come of it; the next time he won't
    };

    std::optional<Wish> Next();  // what he taps now; nothing while there is nothing to touch
    static const char* NameOf(Reason reason);

private:
    struct Trial {
        int64_t state;  // of the player's record
        int count;
    };
    std::map<std::string, Trial> trials;  // by what was tapped, and where
};

}  // namespace Kestrune
