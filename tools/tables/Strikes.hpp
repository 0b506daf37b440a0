// How hard the enemies of each stage hit, so that it costs a slow player who is just strong enough what it should: from half his HP
// to twice as much, of which repairs and cards give back the larger part. Measured, not felt: play-stages --harm says what a stage
// does; after a change of enemies, patterns or equipment these follow. None is above 2: who
// begins is slower than any pilot. 10006 and 10008 hit harder than that, or they could be won without moving.
#pragma once
#include <cstdint>
#include <map>

namespace Tables {

inline float StrikeOf(int32_t stage) {
    static const std::map<int32_t, float> strikes{
        {10001, 2.00f}, {10002, 2.00f}, {10003, 2.00f}, {10004, 0.85f}, {10005, 1.35f}, {10006, 1.50f},
        {10007, 1.05f}, {10008, 1.35f}, {10009, 0.64f}, {10010, 0.82f}, {10011, 0.96f}, {10012, 1.52f},
        {10013, 1.48f}, {10014, 0.53f}, {10015, 0.79f}, {10016, 0.43f}, {10017, 0.23f}, {10018, 0.43f},
        {10019, 0.84f}, {10020, 0.65f}, {20001, 1.35f}, {20002, 1.53f}, {20003, 0.72f}, {20004, 0.96f},
        {20005, 1.10f}, {20006, 1.42f}, {80001, 0.60f}, {90001, 1.40f}, {90002, 0.25f}, {90003, 2.00f},
        {90004, 1.26f},
    };
    const auto found = strikes.find(stage);
    return found == strikes.end() ? 1 : found->second;
}

}  // namespace Tables
