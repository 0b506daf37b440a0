/*
 * Lets callers open and close windows and panels by screen id, and decides in each frame what the
 * back key and touches may do. Requests go to windowLayer or panelLayer, then viewShow or
 * viewClose passes the id on. Update and LateUpdate share lastWindow, the current window as the
 * last LateUpdate saw it; if it differs, a window has come or gone since.
 */
#include "ui/framework/UIFrame.hpp"

#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Button.hpp"

namespace Quillmere::UIFramework {

COMPONENT(UIFrame, Component)

void UIFrame::Awake() {
    main = this;
    // Listeners of viewClose thus also hear of windows for which nobody called CloseWindow.
    windowLayer->onCovered.AddListener([this](const std::string& screenId) { viewClose.Invoke(screenId); });
}

static void LogUnknown(const std::string& screenId, bool hasRecord) {
    Log::Error("[AUILayerController] Screen ID " + screenId + " not registered" + (hasRecord ? "!" : " to this layer!"));
}

static void LogUnknownToHide(const std::string& screenId) {
    Log::Error("[AUILayerController] Could not hide Screen ID " + screenId + " as it is not registered to this layer!");
}

void UIFrame::OpenWindow(const std::string& screenId, std::shared_ptr<WindowProperties> properties) {
    if (WindowController* window = windowLayer->GetScreen(screenId)) windowLayer->ShowScreen(*window, std::move(properties));
    else LogUnknown(screenId, properties != nullptr);
    // Fires whether or not the id was found, and the window need not be visible yet: its animation
    // may still run.
    viewShow.Invoke(screenId);
}

void UIFrame::CloseWindow(const std::string& screenId) {
    if (WindowController* window = windowLayer->GetScreen(screenId)) windowLayer->HideScreen(*window);
    else LogUnknownToHide(screenId);
    viewClose.Invoke(screenId);
}

void UIFrame::CloseCurrentWindow() {
    // The id is copied, so the one that viewClose passes on doesn't depend on the window any more.
    if (const WindowController* current = CurrentWindows()) CloseWindow(std::string(current->ScreenId()));
}

bool UIFrame::GetWindowIsPopup(const std::string& screenId) const {
    const WindowController* window = windowLayer->GetScreen(screenId);
    return window && window->IsPopup();
}

void UIFrame::ShowPanel(const std::string& screenId, std::shared_ptr<PanelProperties> properties) {
    // Panels don't take turns as windows do, so the panel is shown directly and not through its
    // layer.
    if (PanelController* panel = panelLayer->GetScreen(screenId)) panel->Show(properties);
    else LogUnknown(screenId, properties != nullptr);
    viewShow.Invoke(screenId);
}

void UIFrame::HidePanel(const std::string& screenId) {
    if (PanelController* panel = panelLayer->GetScreen(screenId)) panel->Hide();
    else LogUnknownToHide(screenId);
    viewClose.Invoke(screenId);
}

bool UIFrame::IsPanelOpen(const std::string& screenId) const {
    const PanelController* panel = panelLayer->GetScreen(screenId);
    // This follows the animations: false while the panel still appears, true until it has finished
    // leaving.
    return panel && panel->IsVisible();
}

void UIFrame::ShowScreen(const std::string& screenId) {
    // Windows are looked up first, so an id known to both layers opens the window.
    if (windowLayer->GetScreen(screenId)) OpenWindow(screenId);
    else if (panelLayer->GetScreen(screenId)) ShowPanel(screenId);
    else Log::Error("Tried to open Screen id " + screenId + " but it's not registered as Window or Panel!");
}

void UIFrame::HideAll(bool animate) {
    CloseAllWindows(animate);
    HideAllPanels(animate);
}

ScreenController* UIFrame::Find(const std::string& screenId) const {
    // The same order as in ShowScreen; the result is null if neither layer knows the id.
    if (WindowController* window = windowLayer->GetScreen(screenId)) return window;
    return panelLayer->GetScreen(screenId);
}

void UIFrame::RegisterScreen(const std::string& screenId, ScreenController& screen) {
    // The controller's class picks the layer, so the caller needn't know which kind of screen it
    // has.
    if (auto* window = dynamic_cast<WindowController*>(&screen)) windowLayer->RegisterScreen(screenId, *window);
    else if (auto* panel = dynamic_cast<PanelController*>(&screen)) panelLayer->RegisterScreen(screenId, *panel);
}

// If a tap has opened or closed a window in this frame, the key was meant for what showed before.
void UIFrame::Update() {
    if (Input::WasBackPressed() && CurrentWindows() == lastWindow && !windowLayer->IsScreenTransitionInProgress()) PressBack();
}

// Covered buttons can't be touched, so at most the topmost screen answers. Panels that can be closed lie over the windows.
void UIFrame::PressBack() {
    const auto canBePressed = [](const Button* button) {
        if (!button) return false;
        const Vector2 middle = button->transform().asRect()->rect().center();
        // Tests the middle of the button: what is hit there must be the button itself or something
        // below it, such as its label. Anything else covers the button, and the key must not reach
        // it.
        const Graphic* hit = Pointer::Hit(Canvas::CanvasToScreen(button->transform().PointToWorld(Vector3(middle, 0))));
        return hit && hit->transform().IsAtOrBelow(button->transform());
    };
    Button* pressed = nullptr;
    const auto look = [&](const ScreenController& screen) {
        // A screen on its way out no longer counts as showing, so its button can't be pressed a
        // second time.
        Button* button = screen.showing() ? screen.BackButton() : nullptr;
        if (canBePressed(button)) pressed = button;
    };
    // The window is looked at first, then the panels in the order of their registration. Each
    // button that passes replaces the one before, so a panel's button wins over the window's.
    if (CurrentWindows()) look(*CurrentWindows());
    panelLayer->ForEach(look);
    if (pressed) pressed->Press();
}

// Looks at the windows when all of this frame have opened or closed, before the next touch can come. The second of two quick taps
// was meant for the window that has just gone, and must not buy anything below it.
void UIFrame::LateUpdate() {
    constexpr double doubleTap = 0.2;
    if (CurrentWindows() != lastWindow) IgnoreDoubleTap();
    // Kept for the next Update, which drops the back key if the current window is a different one
    // by then.
    lastWindow = CurrentWindows();
    // With lastChange at 10.0, touches count again from 10.2 on, or later if a transition is still
    // in progress. Unscaled time lets the wait end in a paused game too.
    MainCanvas().touchable = !windowLayer->IsScreenTransitionInProgress() && Time::unscaledTime() - lastChange >= doubleTap;
}

}  // namespace Quillmere::UIFramework
