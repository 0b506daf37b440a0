// The pause of a battle.
#pragma once
#include <memory>
#include <vector>

#include "config/tables/BattleSkillData.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/StageData.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct BattleMenuProperties : WindowProperties {
    Question<bool> getMusic, getSound, getShake;
    Callback<bool> setMusic, setSound, setShake;
    Question<std::vector<const BattleSkillDef*>> getReward;  // the cards taken
    Callback<bool> setPause;
    Question<bool> exit;  // gives the battle up
    StageData::StageType stageType = StageData::StageType::Normal;
    Callback<EquipData::CompEntities&> getEquipData;  // the equipment that the fighter carries in an endless flight
};

}  // namespace Kestrune
