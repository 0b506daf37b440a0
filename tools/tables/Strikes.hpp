// How hard the enemies of each stage hit, so that it costs a slow player who is just strong enough what it should: from half his HP
// to one and a half times as much, of which repairs and cards give back the larger part. Measured, not felt: play-stages --measure
// says what a stage does; after a change of enemies, patterns or equipment these follow. Harm is in proportion to them.
#pragma once
#include <cstdint>
#include <map>

namespace Tables {

inline float StrikeOf(int32_t stage) {
    static const std::map<int32_t, float> strikes{
        {10001, 2.00f}, {10002, 2.20f}, {10003, 2.00f}, {10004, 3.30f}, {10005, 1.40f}, {10006, 1.20f}, {10007, 2.30f}, {10008, 2.40f},
        {10009, 0.95f}, {10010, 0.90f}, {10011, 1.80f}, {10012, 2.00f}, {10013, 2.10f}, {10014, 0.70f}, {10015, 1.20f}, {10016, 1.95f},
        {10017, 0.43f}, {10018, 2.00f}, {10019, 1.60f}, {10020, 1.10f}, {20001, 1.90f}, {20002, 1.50f}, {20003, 1.10f}, {20004, 1.65f},
        {20005, 2.60f}, {20006, 2.40f}, {80001, 0.60f}, {90001, 0.75f}, {90002, 0.40f}, {90003, 1.10f}, {90004, 0.85f},
    };
    const auto found = strikes.find(stage);
    return found == strikes.end() ? 1 : found->second;
}

}  // namespace Tables
