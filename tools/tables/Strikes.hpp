// How hard the enemies of each stage hit, so that it costs a slow player who is just strong enough what it should: from half his HP
// to one and a half times as much, of which repairs and cards give back the larger part. Measured, not felt: play-stages --measure
// says what a stage does; after a change of enemies, patterns or equipment these follow. Harm is in proportion to them.
#pragma once
#include <cstdint>
#include <map>

namespace Tables {

inline float StrikeOf(int32_t stage) {
    static const std::map<int32_t, float> strikes{
        {10001, 2.00f}, {10002, 1.25f}, {10003, 1.90f}, {10004, 2.17f}, {10005, 1.70f}, {10006, 1.58f},
        {10007, 1.26f}, {10008, 1.80f}, {10009, 1.34f}, {10010, 0.99f}, {10011, 1.71f}, {10012, 1.59f},
        {10013, 1.62f}, {10014, 0.85f}, {10015, 0.79f}, {10016, 1.83f}, {10017, 0.39f}, {10018, 0.77f},
        {10019, 1.38f}, {10020, 1.49f}, {20001, 1.04f}, {20002, 1.00f}, {20003, 0.83f}, {20004, 1.28f},
        {20005, 1.45f}, {20006, 2.25f}, {80001, 0.60f}, {90001, 1.65f}, {90002, 0.59f}, {90003, 2.34f},
        {90004, 0.95f},
    };
    const auto found = strikes.find(stage);
    return found == strikes.end() ? 1 : found->second;
}

}  // namespace Tables
