// The missions of the day, and the chests that their points open.
#pragma once
#include "config/Events.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct DailyMissionProperties : WindowProperties {
    const DailyMissionConfig* dailyMissionConfig = nullptr;
    IUserDataProxy* userData = nullptr;
    DailyMissionRemainTimeEvent* onDailyMissionRemainTimeUpdate = nullptr;
    DailyMissionPointGeted* onDailyMissionPointGeted = nullptr;
    DailyMissionRewardGeted* onDailyMissionRewardGeted = nullptr;
    Question<bool, bool /*top strip*/, bool /*tabs*/> changeNavigationBarState;
    Callback<const ItemBundles&> ShowRewardWindow;
};

}  // namespace Kestrune
