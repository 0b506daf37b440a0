/*
 * Decides which window is current and what becomes of the others. A request either waits in the
 * queue or goes through DoShow, which covers what must go, records the entry and shows the window.
 * Closing the current window turns to the queue first, then to the history. Hiding a window can
 * lead to another one being opened in the middle of it, so closing changes the state before it
 * calls Hide.
 */
#include "ui/framework/WindowUILayer.hpp"

#include <algorithm>

namespace Quillmere::UIFramework {

COMPONENT(WindowUILayer, Component)

bool WindowUILayer::IsScreenTransitionInProgress() const {
    bool isInProgress = false;
    ForEach([&](const WindowController& window) { isInProgress |= window.isInTransition(); });
    return isInProgress;
}

void WindowUILayer::ReparentScreen(WindowController& window) {
    if (window.IsPopup()) priorityParaLayer->AddScreen(window.transform());
    else window.transform().SetParent(&transform(), Transform::Keep::Local);
}

// The window hasn't taken the record yet, so a record that insists on its own values is asked
// directly; otherwise the window's present one counts. With nothing open and nothing waiting, even
// an Enqueue window opens at once.
bool WindowUILayer::ShouldEnqueue(const WindowController& window, const WindowProperties* properties) const {
    if (!currentWindow && windowQueue.empty()) return false;
    if (properties && properties->SuppressPrefabProperties) return properties->windowQueuePriority == WindowPriority::Enqueue;
    return window.Enqueues();
}

void WindowUILayer::ShowScreen(WindowController& window, std::shared_ptr<WindowProperties> properties) {
    WindowHistoryEntry entry{&window, std::move(properties)};
    if (ShouldEnqueue(window, entry.Properties.get())) windowQueue.push_back(std::move(entry));
    else DoShow(entry, ShowSource::Normal);
}

void WindowUILayer::DoShow(const WindowHistoryEntry& entry, ShowSource source) {
    // A refused record leaves the current window and the history as they were.
    if (!entry.Screen || !entry.Screen->OnBeforeShow(entry.Properties)) return;
    WindowController& window = *entry.Screen;
    // Must run while currentWindow still names the old window.
    LeaveFor(window);
    windowHistory.push_back(entry);
    currentWindow = &window;
    window.SetShowSource(source);
    window.Show(entry.Properties);
    priorityParaLayer->RefreshDarken();
}

// Popups lie above all windows, so they go when an ordinary window opens: they would take all its touches.
void WindowUILayer::LeaveFor(const WindowController& next) {
    if (currentWindow == &next)
        return Log::Warning(
            "[WindowUILayer] The requested WindowId (" + next.ScreenId() +
            ") is already open! This will add a duplicate to the history and might cause inconsistent behaviour. It is recommended that if you need to "
            "open the samescreen multiple times (eg: when implementing a warning message pop-up), it closes itself upon the player inputthat triggers the "
            "continuation of the flow.");
    if (next.IsPopup()) return;
    if (currentWindow && currentWindow->HideOnForegroundLost()) Cover(*currentWindow);
    ForEach([this](WindowController& window) {
        if (window.IsPopup() && window.showing()) Cover(window);
    });
}

void WindowUILayer::Cover(WindowController& window) {
    window.Hide();
    onCovered.Invoke(window.ScreenId());
}

void WindowUILayer::HideScreen(WindowController& window) {
    if (currentWindow != &window) {
        const std::string current = currentWindow ? currentWindow->ScreenId() : "current is null";
        return Log::Error("[WindowUILayer] Hide requested on WindowId " + window.ScreenId() + " but that's not the currently open one (" + current +
                          ")! Ignoring request.");
    }
    // The current window is the last entry, so no search is needed. Both changes come before Hide:
    // a window opened during it then becomes the current one and isn't wiped afterwards.
    windowHistory.pop_back();
    currentWindow = nullptr;
    window.Hide();
    if (currentWindow) return;                                         // the window has opened another one as it went
    while (!currentWindow && !windowQueue.empty()) ShowNextInQueue();  // a window whose record is refused doesn't open
    while (!currentWindow && !windowHistory.empty()) ShowPreviousInHistory();
    if (window.isInTransition()) window.transform().SetAsLastSibling();  // the window fades out above the one that comes back
    priorityParaLayer->RefreshDarken();
}

void WindowUILayer::ShowNextInQueue() {
    const WindowHistoryEntry entry = std::move(windowQueue.front());
    windowQueue.pop_front();
    DoShow(entry, ShowSource::Queue);
}

// DoShow adds the entry again: closing B turns [A, B] into [A], this takes A out and DoShow puts
// it back. The entry is moved out first, as DoShow changes the vector that it came from.
void WindowUILayer::ShowPreviousInHistory() {
    const WindowHistoryEntry entry = std::move(windowHistory.back());
    windowHistory.pop_back();
    DoShow(entry, ShowSource::History);
}

void WindowUILayer::HideAll(bool animate) {
    // Cleared before the loop, so that whatever the history holds during it was opened by a window
    // being hidden.
    currentWindow = nullptr;
    windowHistory.clear();
    const auto isNew = [this](const WindowController& window) { return std::ranges::any_of(windowHistory, [&](const auto& entry) { return entry.Screen == &window; }); };
    ForEach([&](WindowController& window) {
        if (!isNew(window)) window.Hide(animate);  // else a window that was hidden here has just opened it
    });
    priorityParaLayer->RefreshDarken();
}

void WindowUILayer::HideAllVisible(bool animate) {
    AUILayer::HideAllVisible(animate);
    priorityParaLayer->RefreshDarken();
}

}  // namespace Quillmere::UIFramework
