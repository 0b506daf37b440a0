// The rewards for how far the player has come.
#pragma once
#include <cstdint>

#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct StageRewardProperties : WindowProperties {
    int32_t displayScene = 0;  // 1: over the end of a battle
};

}  // namespace Kestrune
