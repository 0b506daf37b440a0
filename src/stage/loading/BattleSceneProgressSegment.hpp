// The parts of loading a segment of an endless stage: the numbers under which the stage reports the progress of each.
#pragma once
#include <cstdint>

namespace Kestrune {

struct BattleSceneProgressSegment {
    static constexpr int32_t MapPath = 1, UnitPoolUnload = 2, UnitPoolLoad = 3, BulletPoolUnload = 4, BulletPoolLoad = 5, EffectPoolUnload = 6, EffectPoolLoad = 7,
                             MapScene = 8;
};

}  // namespace Kestrune
