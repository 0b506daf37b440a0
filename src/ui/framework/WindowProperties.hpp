// The base of every window's record. The three listed values are set in the window's template and hold for each record
// that is shown, unless the record insists on its own.
#pragma once
#include "engine/core/Enum.hpp"
#include "engine/core/Record.hpp"
#include "ui/framework/IScreenProperties.hpp"

namespace Quillmere::UIFramework {

ENUM(WindowPriority, ForceForeground, Enqueue)  // at once, or when no other window is open any more

struct WindowProperties : IScreenProperties {
    WindowProperties() = default;
    // true: insists on its own three values, with which the window stays when another one opens over it.
    explicit WindowProperties(bool suppressPrefabProperties) : hideOnForegroundLost(false), SuppressPrefabProperties(suppressPrefabProperties) {}

    bool hideOnForegroundLost = true;  // the window goes when another one opens over it, but stays below a popup
    WindowPriority windowQueuePriority = WindowPriority::ForceForeground;
    bool isPopup = false;  // lies over the window below, which is darkened and stays
    FIELDS(hideOnForegroundLost, windowQueuePriority, isPopup)

    bool SuppressPrefabProperties = false;  // its own three values count, not those of the template
};

}  // namespace Quillmere::UIFramework
