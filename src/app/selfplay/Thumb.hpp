// Presses what a player would press next on whatever screen shows: it takes what pops up, chooses cards, takes off. For games
// that play by themselves.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Kestrune {

class Thumb {
public:
    explicit Thumb(int64_t finger);  // the id of the touches that it makes

    std::string PressNext();              // returns the name of the pressed button; empty if no known button shows
    bool Press(const std::string& name);  // presses this button, if it can be touched
    void LetGo();                         // call this a frame or more after a press

private:
    int64_t finger;
    std::vector<size_t> next;  // for each screen, which of its buttons comes next
};

}  // namespace Kestrune
