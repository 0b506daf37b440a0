// Decides which pictures are in memory: those of the home screens make room for a battle, and are read again when it ends.
#pragma once

namespace Kestrune {

class Pictures {
public:
    static void ForHome();
    static void ForBattle(bool isEndless);
};

}  // namespace Kestrune
