// What all windows have in common. One window is current; a popup lies over it, any other takes its place.
#pragma once
#include "ui/framework/ScreenController.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Quillmere::UIFramework {

class WindowController : public ScreenController {
public:
    using BaseProperties = WindowProperties;

    bool HideOnForegroundLost() const { return record().hideOnForegroundLost; }
    bool IsPopup() const { return record().isPopup; }
    bool Enqueues() const { return record().windowQueuePriority == WindowPriority::Enqueue; }

    // Takes the record before the layer decides anything else; false if the record is another screen's.
    bool OnBeforeShow(const std::shared_ptr<WindowProperties>& props) { return !props || SetProperties(props); }

protected:
    virtual const WindowProperties& record() const = 0;
    void TakeOver(WindowProperties& next) const;  // gives the next record the template's values, unless it insists on its own
    void HierarchyFixOnShow() final;
};

}  // namespace Quillmere::UIFramework
