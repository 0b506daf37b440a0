// How hard the enemies of each stage hit, so that it costs a slow player who is just strong enough what it should: from half his HP
// to twice as much, of which repairs and cards give back the larger part. Measured, not felt: play-stages --harm says what a stage
// does; after a change of enemies, patterns or equipment these follow.
#pragma once
#include <cstdint>
#include <map>

namespace Tables {

inline float StrikeOf(int32_t stage) {
    static const std::map<int32_t, float> strikes{
        {10001, 1.86f}, {10002, 1.75f}, {10003, 2.04f}, {10004, 0.74f}, {10005, 1.06f}, {10006, 0.56f},
        {10007, 0.83f}, {10008, 0.46f}, {10009, 0.45f}, {10010, 0.86f}, {10011, 1.06f}, {10012, 1.18f},
        {10013, 1.35f}, {10014, 0.49f}, {10015, 1.09f}, {10016, 0.47f}, {10017, 0.30f}, {10018, 0.37f},
        {10019, 0.98f}, {10020, 0.51f}, {20001, 1.61f}, {20002, 2.09f}, {20003, 1.02f}, {20004, 0.60f},
        {20005, 1.35f}, {20006, 1.52f}, {90001, 1.22f}, {90002, 0.24f}, {90003, 0.71f}, {90004, 0.59f},
    };
    const auto found = strikes.find(stage);
    return found == strikes.end() ? 1 : found->second;
}

}  // namespace Tables
