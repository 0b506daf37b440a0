// What the command line asks for: which scene, and whether it is played or pictures are taken of it.
#pragma once
#include <string>
#include <vector>

#include "engine/core/Math.hpp"

namespace Kestrune {

struct Options {
    std::string scene = "Loading";
    std::string screen;  // the only screen to open; empty: the game starts as usual
    std::string shot;    // the picture file to write; empty: a window opens to play in
    std::string taps;
    double seconds = 1;
    double every = 0;
    bool isSteered = false;
    Engine::Vector2 size{0};
    float notch = 0;

    bool isGame() const { return scene == Options().scene; }  // the whole game, with the player's record

    static const char* usage;
    // Options for the record, the server and a single screen take effect at once. If an option is unknown or its value doesn't
    // fit, prints which one, and returns false.
    bool Read(int count, char** arguments);

    // Prints that there is nothing of that name, and what there is. Always false.
    static bool Miss(const char* kind, const std::string& name, const std::vector<std::string>& known);
};

}  // namespace Kestrune
