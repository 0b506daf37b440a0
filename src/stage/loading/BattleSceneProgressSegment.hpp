// What a segment of an endless stage loads, by the numbers under which the stage reports how far that is.
#pragma once
#include <cstdint>

namespace Kestrune {

struct BattleSceneProgressSegment {
    static constexpr int32_t MapPath = 1, UnitPoolUnload = 2, UnitPoolLoad = 3, BulletPoolUnload = 4, BulletPoolLoad = 5, EffectPoolUnload = 6, EffectPoolLoad = 7,
                             MapScene = 8;
};

}  // namespace Kestrune
