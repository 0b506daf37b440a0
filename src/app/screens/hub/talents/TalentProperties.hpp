// The talents: which there are, and the steps in which they are learnt.
#pragma once
#include "config/tables/TalentConfig.hpp"
#include "engine/core/OrderedMap.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct TalentProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const OrderedMap<int32_t, TalentSkillTemplate>* talentSkillDic = nullptr;
    const OrderedMap<int32_t, TalentDefTemplate>* talentDefDic = nullptr;  // by the step's number
};

}  // namespace Kestrune
