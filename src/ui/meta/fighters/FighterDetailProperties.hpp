// A fighter to be upgraded.
#pragma once
#include <cstdint>

#include "ui/framework/screens/WindowProperties.hpp"

namespace Kestrune {

struct FighterDetailProperties : WindowProperties {
    int32_t fighterId = 0;
};

}  // namespace Kestrune
