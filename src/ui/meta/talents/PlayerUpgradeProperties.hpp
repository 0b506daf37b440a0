// The player has reached a new level, or several at once.
#pragma once
#include <cstdint>

#include "ui/framework/screens/WindowProperties.hpp"

namespace Kestrune {

struct PlayerUpgradeProperties : WindowProperties {
    int32_t oldPlayerLv = 0;
    int32_t newPlayerLv = 0;
};

}  // namespace Kestrune
