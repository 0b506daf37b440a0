// Draws the textures of particles, bullets and pickups: assets/art/Effects, Bullets and Pickups.
//     make-effects assets             writes the sheets
//     make-effects assets LOOK.png    and a picture of all of them on the game's grounds
#include <cstdio>
#include <stdexcept>

#include "Sheets.hpp"

int main(int count, char** arguments) try {
    using namespace Art;
    if (count < 2) throw std::runtime_error("usage: make-effects ASSETS [LOOK.png]");
    std::filesystem::path folder = std::filesystem::path(arguments[1]) / "art";
    std::filesystem::create_directories(folder);
    Sheet particles, bullets, pickups;
    DrawParticles(particles);
    DrawBullets(bullets);
    DrawPickups(pickups);
    particles.Save(folder, "Effects");
    bullets.Save(folder, "Bullets");
    pickups.Save(folder, "Pickups");
    if (count > 2) SaveContactSheet(arguments[2], particles, bullets, pickups);
} catch (const std::exception& error) {
    std::fprintf(stderr, "make-effects: %s\n", error.what());
    return 1;
}
