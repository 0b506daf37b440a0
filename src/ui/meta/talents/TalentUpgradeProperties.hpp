// A talent that has just risen by a level.
#pragma once
#include "config/tables/TalentConfig.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/screens/PanelProperties.hpp"

namespace Kestrune {

struct TalentUpgradeProperties : PanelProperties {
    const TalentSkillTemplate* skillTmpl = nullptr;
    const AttributeLevel* prevLevel = nullptr;  // null: it is new
    const AttributeLevel* currLevel = nullptr;
    int32_t nextPrice = 0;  // in stars, of one more; 0: he can't learn any now
    Callback<> learnNext;
};

}  // namespace Kestrune
