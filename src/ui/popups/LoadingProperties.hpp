// Something is being fetched ("LoadingView"). Opened by GameController::ShowLoading.
#pragma once
#include "engine/core/Callback.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune::UI {

ENUM(LoadingCloseType, CanNotClose, CloseImmediately, WaitTimeClose)  // whether the player may give up: never, at once, after a while

struct LoadingProperties : PanelProperties {
    LoadingCloseType m_CloseType = LoadingCloseType::CanNotClose;
    Callback<> m_CloseLoadingPage;  // hides the panel; without it the button does nothing
    Callback<> m_CloseAction;       // runs after the panel was hidden
};

}  // namespace Kestrune::UI
