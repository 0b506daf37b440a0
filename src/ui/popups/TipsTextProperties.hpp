// What the tips line listens to ("TipsTextView"). Code shows a tip with GameController::ShowTipsText.
#pragma once
#include "config/Events.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune::UI {

struct TipsTextProperties : PanelProperties {
    StringEvent* ShowTipsAction = nullptr;              // a text's key
    StringFormatEvent* ShowTipsActionByArgs = nullptr;  // a text's key, and what fills its gaps
};

}  // namespace Kestrune::UI
