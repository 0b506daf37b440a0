// The game's one source of chance. Tests seed it, or say in advance what the next draws give.
#pragma once
#include <cstdint>
#include <vector>

namespace Engine {

class Random {
public:
    static int32_t Range(int32_t low, int32_t high);           // low to high - 1; low if the range is empty
    static int32_t RangeInclusive(int32_t low, int32_t high);  // low to high
    static float Range(float low, float high);                 // both ends can come
    static float Value() { return Range(0.0f, 1.0f); }

    static void Seed(uint64_t seed);

    // The next draws return these values, whatever kind they are; one outside its range throws.
    static void Script(std::vector<double> draws);
};

}  // namespace Engine
