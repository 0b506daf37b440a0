// The three sheets that make-effects writes, one function and source file each.
#pragma once
#include "Sheet.hpp"

namespace Art {

void DrawParticles(Sheet& sheet);  // white and grey: particle systems give them their colour
void DrawBullets(Sheet& sheet);    // all fly upwards
void DrawPickups(Sheet& sheet);

// All sprites on the game's grounds, particles tinted: to be looked at.
void SaveContactSheet(const std::filesystem::path& file, const Sheet& particles, const Sheet& bullets, const Sheet& pickups);

}  // namespace Art
