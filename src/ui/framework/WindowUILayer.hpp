// Keeps the windows. One is current; what it covers comes back when it closes, unless others wait in the queue.
#pragma once
#include <deque>
#include <memory>
#include <vector>

#include "ui/framework/AUILayer.hpp"
#include "ui/framework/WindowController.hpp"
#include "ui/framework/WindowParaLayer.hpp"

namespace Quillmere::UIFramework {

class WindowUILayer : public AUILayer<WindowController> {
public:
    WindowController* CurrentWindow() const { return currentWindow.get(); }  // null: none
    bool IsScreenTransitionInProgress() const;

    void ShowScreen(WindowController& window, std::shared_ptr<WindowProperties> properties);
    void HideScreen(WindowController& window) override;
    void HideAll(bool animate) override;  // forgets what was covered; what waits in the queue stays there
    void HideAllVisible(bool animate) override;

    Event<const std::string&> onCovered;  // a window went because another one opened over it

protected:
    void ReparentScreen(WindowController& window) override;

private:
    struct WindowHistoryEntry {
        Ref<WindowController> Screen;
        std::shared_ptr<WindowProperties> Properties;  // null: the record that the window holds
    };

    bool ShouldEnqueue(const WindowController& window, const WindowProperties* properties) const;
    void DoShow(const WindowHistoryEntry& entry, ShowSource source);  // a record of another window is refused
    void LeaveFor(const WindowController& next);
    void Cover(WindowController& window);
    void ShowNextInQueue();
    void ShowPreviousInHistory();

    Ref<WindowParaLayer> priorityParaLayer;
    Ref<WindowController> currentWindow;
    std::deque<WindowHistoryEntry> windowQueue;
    std::vector<WindowHistoryEntry> windowHistory;  // the current window is the last
    FIELDS(priorityParaLayer)
};

}  // namespace Quillmere::UIFramework
