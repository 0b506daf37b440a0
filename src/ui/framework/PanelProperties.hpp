// The base of every panel's record. The priority in the panel's template says between which layers the panel lies for good.
#pragma once
#include "engine/core/Enum.hpp"
#include "engine/core/Record.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Quillmere::UIFramework {

ENUM(PanelPriority, None, Prioritary, Tutorial, Top)  // None: over the windows, below the popups; the others: over the popups, in this order

struct PanelProperties : IScreenProperties {
    PanelPriority priority = PanelPriority::None;
    FIELDS(priority)
};

}  // namespace Quillmere::UIFramework
