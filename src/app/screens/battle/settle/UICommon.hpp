// Lines that the settlement after a battle shows; its screen gets them with its record.
#pragma once
#include <cstdint>

#include "config/Names.hpp"

namespace Kestrune::UI::UICommon {

// One requirement of the stage's rating.
struct BattleSettleItem {
    int32_t fmt = 0;  // 0: pctValue as a share; 1: completedCount of goalCount
    float pctValue = 0;
    int32_t goalCount = 0;
    int32_t completedCount = 0;
};

// The stretch of one level that the experience bar fills.
struct ExpSettleItem {
    int32_t level = 0;
    float weight = 0;  // its share of the bar's whole way
    int64_t expFrom = 0, expTo = 0, fullExp = 0;
};

}  // namespace Kestrune::UI::UICommon
