// How hard the camera shakes.
#pragma once
#include "engine/core/Enum.hpp"

namespace Kestrune::BattleCore {

ENUM(CameraShakeLevel, VeryLight = 1, Light, Medium, Heavy, VeryHeavy)

}  // namespace Kestrune::BattleCore
