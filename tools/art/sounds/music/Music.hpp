// The game's music. All pieces share one motif: up a fourth, up a fifth, and down again by steps.
// The hangar plays it slowly in D major, the first world fast in B minor, the boss bends it into E minor.
#pragma once
#include <string>
#include <vector>

#include "synth/Space.hpp"

namespace Art {

struct Piece {
    std::string name;
    Ends ends;  // a loop goes on from its end to its beginning without a gap
    float loudness;
    Sound (*play)();
};

Sound HangarMusic();
Sound CoastMusic();
Sound BossMusic();
Sound VictoryMusic();
Sound DefeatMusic();

std::vector<Piece> Music();
Sound Render(const Piece& piece);

}  // namespace Art
