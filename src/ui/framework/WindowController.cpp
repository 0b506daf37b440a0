/*
 * Hands the template's window settings to the next record and puts a shown window on top.
 */
#include "ui/framework/WindowController.hpp"

namespace Quillmere::UIFramework {

COMPONENT(WindowController, ScreenController)

void WindowController::TakeOver(WindowProperties& next) const {
    if (next.SuppressPrefabProperties) return;
    next.hideOnForegroundLost = record().hideOnForegroundLost;
    next.windowQueuePriority = record().windowQueuePriority;
    next.isPopup = record().isPopup;
}

// The last sibling is drawn over the others.
void WindowController::HierarchyFixOnShow() { transform().SetAsLastSibling(); }

}  // namespace Quillmere::UIFramework
