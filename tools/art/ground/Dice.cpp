#include "Dice.hpp"

#include <algorithm>
#include <cmath>

namespace Art {

uint32_t SeedOf(std::string_view name) {
    uint32_t seed = 2166136261u;
    for (char letter : name) seed = (seed ^ uint8_t(letter)) * 16777619u;
    return seed;
}

float Hash(int x, int y, uint32_t seed) {
    uint32_t n = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + seed * 2246822519u;
    n = (n ^ n >> 13) * 1274126177u;
    n = (n ^ n >> 15) * 2654435761u;
    return float((n ^ n >> 16) & 0xffff) / 65535.0f;
}

float Dice::Between(float low, float high) {
    state_ = state_ * 1664525u + 1013904223u;
    return low + (high - low) * float(state_ >> 8) / 16777216.0f;
}

float Noise::operator()(glm::vec2 at, float cell) const {
    const int rows = std::max(1, int(std::lround(tileLength / cell)));
    const glm::vec2 scaled(at.x / cell, at.y * float(rows) / tileLength);
    const glm::vec2 corner = glm::floor(scaled);
    const glm::vec2 within = scaled - corner, weight = within * within * (3.0f - 2.0f * within);
    const auto value = [&](int x, int row) {
        const int wrapped = (int(corner.y) + row + rows) % rows;
        return Hash(int(corner.x) + x, wrapped, (wrapped == 0 ? worldSeed_ : tileSeed_) + uint32_t(rows));
    };
    return std::lerp(std::lerp(value(0, 0), value(1, 0), weight.x), std::lerp(value(0, 1), value(1, 1), weight.x), weight.y);
}

}  // namespace Art
