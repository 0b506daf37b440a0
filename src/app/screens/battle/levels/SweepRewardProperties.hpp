// The rewards of an activity's stage that was swept: won without being played.
#pragma once
#include <cstdint>

#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct SweepRewardProperties : WindowProperties {
    int32_t activityId = 0;
};

}  // namespace Kestrune
