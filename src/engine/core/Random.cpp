#include "engine/core/Random.hpp"

#include <deque>
#include <random>
#include <stdexcept>
#include <string>

namespace Engine {

namespace {

struct Source {
    uint64_t state = std::random_device{}();
    std::deque<double> script;

    uint64_t Next() {  // splitmix64
        uint64_t z = state += 0x9E3779B97F4A7C15ull;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9ull;
        z = (z ^ z >> 27) * 0x94D049BB133111EBull;
        return z ^ z >> 31;
    }

    bool TakeScripted(double low, double high, double& draw) {
        if (script.empty()) return false;
        draw = script.front();
        script.pop_front();
        if (draw < low || draw > high)
            throw std::out_of_range("scripted draw " + std::to_string(draw) + " is outside " + std::to_string(low) + " to " + std::to_string(high));
        return true;
    }
};

Source source;

}  // namespace

int32_t Random::Range(int32_t low, int32_t high) { return high <= low ? low : RangeInclusive(low, high - 1); }

int32_t Random::RangeInclusive(int32_t low, int32_t high) {
    if (high < low) return low;
    double scripted;
    if (source.TakeScripted(low, high, scripted)) return int32_t(scripted);
    const uint64_t count = uint64_t(int64_t(high) - low) + 1;
    return int32_t(low + int64_t(uint64_t((unsigned __int128)source.Next() * count >> 64)));
}

float Random::Range(float low, float high) {
    double scripted;
    if (source.TakeScripted(low, high, scripted)) return float(scripted);
    const double fraction = double(source.Next() >> 11) / double((uint64_t(1) << 53) - 1);
    return float(low + (double(high) - low) * fraction);
}

void Random::Seed(uint64_t seed) {
    source.state = seed;
    source.script.clear();
}

void Random::Script(std::vector<double> draws) { source.script.assign(draws.begin(), draws.end()); }

}  // namespace Engine
