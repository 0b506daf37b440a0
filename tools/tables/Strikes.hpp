// How hard the enemies of each stage hit, so that it costs a slow player who is just strong enough what it should: from half his HP
// to twice as much, of which repairs and cards give back the larger part. Measured, not felt: play-stages --harm says what a stage
// does; after a change of enemies, patterns or equipment these follow. None is above 2: who begins is slower than any pilot.
#pragma once
#include <cstdint>
#include <map>

namespace Tables {

inline float StrikeOf(int32_t stage) {
    static const std::map<int32_t, float> strikes{
        {10001, 2.00f}, {10002, 2.00f}, {10003, 2.00f}, {10004, 1.71f}, {10005, 1.94f}, {10006, 0.81f},
        {10007, 1.38f}, {10008, 0.32f}, {10009, 0.33f}, {10010, 0.95f}, {10011, 1.48f}, {10012, 2.00f},
        {10013, 1.78f}, {10014, 0.63f}, {10015, 0.75f}, {10016, 0.37f}, {10017, 0.30f}, {10018, 0.49f},
        {10019, 0.83f}, {10020, 0.74f}, {20001, 1.67f}, {20002, 1.63f}, {20003, 0.77f}, {20004, 0.83f},
        {20005, 1.26f}, {20006, 2.00f}, {80001, 0.60f}, {90001, 2.00f}, {90002, 0.33f}, {90003, 1.61f},
        {90004, 0.67f},
    };
    const auto found = strikes.find(stage);
    return found == strikes.end() ? 1 : found->second;
}

}  // namespace Tables
