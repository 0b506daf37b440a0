// The game's music. All pieces share one motif: up a fourth, up a fifth, and down again by steps.
// The hangar plays it slowly in D major, the coast fast in B minor; the desert has another scale on the same D,
// the ice plays it in F sharp minor with much air, the city in E minor and neon, the bosses bend it into E and B minor,
// surprises make it dance, and in the endless stage it climbs. All keys bear the notes of D major, because
// what the player collects rings in them. All but victory and defeat go on from their end to their beginning without a gap.
#pragma once
#include <string>
#include <vector>

#include "Score.hpp"

namespace Art {

struct Piece {
    std::string name;
    float loudness;
    float clear;  // how much of the music is left at the frequencies of shots and hits, 0 to 1
    Score (*write)();
};

Score HangarMusic();
Score CoastMusic();
Score DesertMusic();
Score IceMusic();
Score CityMusic();
Score BossMusic();
Score LateBossMusic();
Score SurpriseMusic();
Score EndlessMusic();
Score VictoryMusic();
Score DefeatMusic();

std::vector<Piece> Music();
Sound Render(const Piece& piece);

}  // namespace Art
