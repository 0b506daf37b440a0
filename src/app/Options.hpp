// What the command line asks for: which scene, and whether it is played or pictures are taken of it.
#pragma once
#include <string>

#include "engine/core/Math.hpp"

namespace Kestrune {

struct Options {
    std::string scene = "Loading";
    std::string screen;  // the only one to open; empty: the game goes its way
    std::string shot;  // the picture to write; empty: somebody plays
    std::string taps;
    double seconds = 1;
    double every = 0;
    bool isSteered = false;
    Engine::Vector2 size{0};
    float notch = 0;

    bool isGame() const { return scene == Options().scene; }  // the whole of it, with the player's record

    static const char* usage;
    // What concerns the record, the server and a single screen takes effect at once. False if an option is unknown or its value
    // doesn't fit: that has been said then.
    bool Read(int count, char** arguments);
};

}  // namespace Kestrune
