// A day's reward, and one more for a video.
#pragma once
#include "config/tables/Bundles.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct ExtraRewardVCProperties : WindowProperties {
    ItemViewInfo oriItemVI, extraItemVI;
    Callback<> onClickClaimAll;  // shows the video first
    Callback<> onClickClaimSingle;
};

}  // namespace Kestrune
