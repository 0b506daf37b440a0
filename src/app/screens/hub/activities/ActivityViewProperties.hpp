// What the events' screen and its panels need.
#pragma once
#include "config/Events.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

namespace Data {
class StageConfig;
}

struct ActivityViewProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const ActivityConfig* activityConfig = nullptr;
    const StageConfig* stageConfig = nullptr;
    ActivityCDEvent* onActivityCDUpdate = nullptr;
    Callback<int32_t /*activity*/, bool /*sweep*/> enterButtonClickAction;
    Callback<int32_t /*activity*/> rewardPreviewButtonClickAction;
    Question<bool, bool /*top strip*/, bool /*tabs*/> changeNavigationBarState;
};

}  // namespace Kestrune
