// A battle that was interrupted still waits.
#pragma once
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct ContinueBattleProperties : WindowProperties {
    Callback<> ContinueBattle;
    Callback<> DropBattle;
};

}  // namespace Kestrune
