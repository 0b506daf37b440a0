// A talent that has just risen by a level.
#pragma once
#include "config/tables/TalentConfig.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

struct TalentUpgradeProperties : PanelProperties {
    const TalentSkillTemplate* skillTmpl = nullptr;
    const AttributeLevel* prevLevel = nullptr;  // null: it is new
    const AttributeLevel* currLevel = nullptr;
};

}  // namespace Kestrune
