// Which pictures lie in memory: those of the home screens make room for a battle, and are back before it is over.
#pragma once

namespace Kestrune {

class Pictures {
public:
    static void ForHome();
    static void ForBattle(bool isEndless);
};

}  // namespace Kestrune
