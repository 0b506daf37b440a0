// Presses what a player would press next on whatever screen shows: it takes what pops up, chooses cards, takes off. For games
// that play by themselves.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Kestrune {

class Thumb {
public:
    explicit Thumb(int64_t finger);  // the touch that it makes

    std::string PressNext();              // the name of the button; empty if it knows none of those that show
    bool Press(const std::string& name);  // this one, if it can be touched
    void LetGo();                         // a frame or more later

private:
    int64_t finger;
    std::vector<size_t> next;  // of the buttons of each screen that it presses in turn
};

}  // namespace Kestrune
