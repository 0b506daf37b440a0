// The stars that were collected while the player was away.
#pragma once
#include <cstdint>

#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct OfflineViewProperties : WindowProperties {
    Callback<bool /*twice, for a video*/> getOfflineReward;
    int32_t offlineTime = 0;  // seconds
    int32_t offlineStars = 0;
    int32_t starsPerHour = 0;  // by the player's level and talent
};

}  // namespace Kestrune
