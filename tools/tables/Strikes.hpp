// How hard the enemies of each stage hit, so that it costs a slow player who is just strong enough what it should: from half his HP
// to one and a half times as much, of which repairs and cards give back the larger part. Measured, not felt: play-stages --measure
// says what a stage does; after a change of enemies, patterns or equipment these follow. Harm is in proportion to them.
// In the endless flight, 80001, this is only for what stands on the ground: AddInfiniteStage says how hard the others hit.
#pragma once
#include <cstdint>
#include <map>

namespace Tables {

inline float StrikeOf(int32_t stage) {
    static const std::map<int32_t, float> strikes{
        {10001, 2.00f}, {10002, 2.20f}, {10003, 2.00f}, {10004, 3.30f}, {10005, 0.98f}, {10006, 0.70f}, {10007, 3.04f}, {10008, 3.23f}, {10009, 1.10f},
        {10010, 1.05f}, {10011, 1.50f}, {10012, 1.25f}, {10013, 1.85f}, {10014, 0.60f}, {10015, 0.90f}, {10016, 1.73f}, {10017, 0.29f}, {10018, 1.55f},
        {10019, 0.90f}, {10020, 0.95f}, {20001, 1.90f}, {20002, 0.85f}, {20003, 0.70f}, {20004, 0.83f}, {20005, 2.60f}, {20006, 2.11f}, {20007, 0.54f},
        {20008, 0.60f}, {20009, 0.72f}, {20010, 0.64f}, {80001, 0.60f}, {90001, 0.60f}, {90002, 0.55f}, {90003, 0.45f}, {90004, 0.68f}, {90006, 0.90f},
        {90007, 0.90f}, {90008, 0.76f}, {90009, 0.65f}, {90010, 0.95f}, {90011, 0.54f}, {90012, 0.50f},
    };
    const auto found = strikes.find(stage);
    return found == strikes.end() ? 1 : found->second;
}

}  // namespace Tables
