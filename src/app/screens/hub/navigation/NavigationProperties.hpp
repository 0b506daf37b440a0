// What the navigation bar hears and asks for.
#pragma once
#include "config/Events.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

struct NavigationProperties : PanelProperties {
    IUserDataProxy* usrData = nullptr;
    Callback<> energyPlusBtnAction;
    Callback<> settingBtnAction;
    Callback<int32_t> tabValueChangedAction;  // a NavigationToggleType

    Event<int32_t>* onEnergyRcvrTimeUpdate = nullptr;  // seconds to the next point
    Event<bool, bool>* onViewStateChanged = nullptr;   // which of the two strips show: the upper one, the tabs
    ViewBadgeStateEvent* onViewBadgeStateChanged = nullptr;
    CheckGuide* checkGuide = nullptr;
    ChangeNavigationByEvent* changeNavigationByEvent = nullptr;
};

}  // namespace Kestrune
