// How hard the enemies of each stage hit, so that it costs a slow player who is just strong enough what it should: from half his HP
// to one and a half times as much, of which repairs and cards give back the larger part. Measured, not felt: play-stages --measure
// says what a stage does; after a change of enemies, patterns or equipment these follow. Harm is in proportion to them.
#pragma once
#include <cstdint>
#include <map>

namespace Tables {

inline float StrikeOf(int32_t stage) {
    static const std::map<int32_t, float> strikes{
        {10001, 2.00f}, {10002, 0.85f}, {10003, 1.10f}, {10004, 2.00f}, {10005, 2.00f}, {10006, 1.08f}, {10007, 1.79f}, {10008, 1.14f},
        {10009, 1.43f}, {10010, 0.99f}, {10011, 0.92f}, {10012, 1.25f}, {10013, 1.76f}, {10014, 0.87f}, {10015, 1.42f}, {10016, 1.56f},
        {10017, 0.31f}, {10018, 1.12f}, {10019, 1.26f}, {10020, 1.14f}, {20001, 1.27f}, {20002, 1.22f}, {20003, 1.20f}, {20004, 1.51f},
        {20005, 2.00f}, {20006, 2.00f}, {80001, 0.60f}, {90001, 0.84f}, {90002, 0.56f}, {90003, 1.48f}, {90004, 1.05f},
    };
    const auto found = strikes.find(stage);
    return found == strikes.end() ? 1 : found->second;
}

}  // namespace Tables
