// One more entry to an activity, for diamonds.
#pragma once
#include "config/tables/ActivityConfig.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct BuyActivityCountProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const ActivityData::Def* activityDef = nullptr;
    Callback<int32_t /*activity*/> buyActivityFunc;  // the window closes when the entry is bought
};

}  // namespace Kestrune
