// The home screen: which stages there are, and the way into them.
#pragma once
#include "config/Events.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

namespace Data {
class StageConfig;
}

struct LevelSelectProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const StageConfig* stageConfig = nullptr;
    const OpenChestConfig* openChestConfig = nullptr;

    Callback<const StageData::Template*> SelectedStage;
    Callback<> EnterBattle;
    Callback<> EnergyNotEnough;

    ViewBadgeStateEvent* onViewBadgeStateChaged = nullptr;
    LuckyLotteryCDEvent* onLuckyLotteryCDUpdate = nullptr;
};

}  // namespace Kestrune
