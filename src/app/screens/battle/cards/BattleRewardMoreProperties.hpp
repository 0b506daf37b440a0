// The offer of a second card of the kind that was just taken.
#pragma once
#include <cstdint>

#include "config/tables/BattleSkillData.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

struct BattleRewardMoreProperties : PanelProperties {
    int32_t doubleCardId = -1;  // below 0: none
    const BattleSkillDef* doubleSkillDef = nullptr;

    Callback<int32_t, const BattleSkillDef*> doubleReward;
    Callback<> SkipDoubleReward;
};

}  // namespace Kestrune
