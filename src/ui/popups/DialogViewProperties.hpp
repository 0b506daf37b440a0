// A notice or a question ("DialogView"). Most callers use GameController::ShowDialogView.
#pragma once
#include <string>

#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune::UI {

struct DialogViewProperties : WindowProperties {
    std::string title;  // empty: "Tips"
    std::string content;
    bool needCancel = false;
    Callback<> confirmCallback;  // each runs after the dialog has been closed, so it may open the next one
    Callback<> cancelCallback;   // also runs when the player taps the cross
};

}  // namespace Kestrune::UI
