// The fighter has fallen, and may come back.
#pragma once
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct BattleRevivalProperties : WindowProperties {
    Question<bool> FreeRevivalPlayer;
    Question<bool> DiamondRevivalPlayer;  // false: too few diamonds, and the player has been told
    Question<bool> ShowGameOverView;
};

}  // namespace Kestrune
