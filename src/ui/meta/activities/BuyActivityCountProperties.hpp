// One more entry to an activity, for diamonds.
#pragma once
#include "config/ActivityConfig.hpp"
#include "ui/framework/screens/WindowProperties.hpp"

namespace Kestrune {

struct BuyActivityCountProperties : WindowProperties {
    const ActivityData::Def* activityDef = nullptr;
};

}  // namespace Kestrune
