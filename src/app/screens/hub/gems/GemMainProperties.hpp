// All gem groups of the player.
#pragma once
#include "config/Events.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct GemMainProperties : WindowProperties {
    IUserDataProxy* userDataProxy = nullptr;
    GemModel* gemModel = nullptr;
    ViewBadgeStateEvent* onViewBadgeStateChanged = nullptr;
};

}  // namespace Kestrune
