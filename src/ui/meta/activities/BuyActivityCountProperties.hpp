// One more entry to an activity, for diamonds.
#pragma once
#include "config/tables/ActivityConfig.hpp"
#include "ui/framework/screens/WindowProperties.hpp"

namespace Kestrune {

struct BuyActivityCountProperties : WindowProperties {
    const ActivityData::Def* activityDef = nullptr;
};

}  // namespace Kestrune
