// The choice of skill cards: three, two of a surprise, or six of which three are kept.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "battle/StageState.hpp"
#include "engine/core/Callback.hpp"
#include "stage/selectors/IBattleSkillSelector.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
}

struct BattleRewardProperties : PanelProperties {
    Question<bool, int32_t /*card*/, const BattleSkillDef*> selectedReward;  // true: a second one is offered
    Callback<const Data::BattleSkills&, const std::string& /*this screen*/> selectedMultiReward;
    Callback<int32_t /*count*/, int32_t /*0: the first offer*/, Data::BattleSkills&> selectBattleSkills;
    Callback<int32_t, int32_t, const std::vector<int32_t>& /*not these*/, Data::BattleSkills&> selectBattleSkillsByExcludes;
    Question<int32_t> LEVEL;
    Data::BattleData* battleData = nullptr;
    BattleCore::RewardSource source = BattleCore::RewardSource::Normal;
    int32_t currStageId = 0;
    int32_t currStageIndex = 0;  // in the table's order
    int32_t currWave = 0;
};

}  // namespace Kestrune
