// Chance that comes out the same in every run: dice for where things stand, noise for hills and patches.
#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <string_view>

namespace Art {

constexpr float tileLength = 24;

uint32_t SeedOf(std::string_view name);
float Hash(int x, int y, uint32_t seed);  // 0 to 1

class Dice {
public:
    explicit Dice(uint32_t seed) : state_(seed) {}

    float Between(float low, float high);
    int Below(int count) { return int(Between(0, float(count) - .001f)); }
    bool Chance(float probability) { return Between(0, 1) < probability; }

private:
    uint32_t state_;
};

// Smooth noise from 0 to 1. At the near and the far end of a tile it is the same for all tiles of a world,
// so that any tile can follow any other.
class Noise {
public:
    Noise(uint32_t worldSeed, uint32_t tileSeed) : worldSeed_(worldSeed), tileSeed_(tileSeed) {}

    // `cell` is how wide a bump is, in units.
    float operator()(glm::vec2 at, float cell) const;

private:
    uint32_t worldSeed_, tileSeed_;
};

}  // namespace Art
