// Opens and closes all screens, by their ids: the names of their templates in prefabs/screens.
//   UIFrame::Main()->OpenWindow("DialogView", properties);
// While a window comes or goes, nothing can be touched. The phone's back key presses the close button of what lies on top.
#pragma once
#include <memory>
#include <string>

#include "config/Events.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/ui/Canvas.hpp"
#include "ui/framework/PanelUILayer.hpp"
#include "ui/framework/WindowUILayer.hpp"

namespace Quillmere::UIFramework {

class UIFrame : public Component {
public:
    static constexpr bool needsRect = true;

    static Ref<UIFrame> Main() { return main; }  // null before the start has made it

    // Raised with the screen's id after each request below, also when the window has to wait in the queue or the request
    // was refused; not for windows that come back by themselves or were closed by UI_Close.
    Kestrune::StringEvent viewShow;
    Kestrune::StringEvent viewClose;

    // --- Windows: one is current ---------------------------------------------------------------------
    // Without a record the window shows the one that it holds.
    void OpenWindow(const std::string& screenId, std::shared_ptr<WindowProperties> properties = nullptr);
    void CloseWindow(const std::string& screenId);  // works for the current window only
    void CloseCurrentWindow();
    WindowController* CurrentWindows() const { return windowLayer->CurrentWindow(); }  // null: none
    bool GetWindowIsPopup(const std::string& screenId) const;
    void CloseAllWindows(bool animate = true) { windowLayer->HideAll(animate); }
    void CloseAllVisibleWindows(bool animate = true) { windowLayer->HideAllVisible(animate); }  // the next window that closes brings them back

    // --- Panels: any number beside each other -----------------------------------------------------------
    void ShowPanel(const std::string& screenId, std::shared_ptr<PanelProperties> properties = nullptr);
    void HidePanel(const std::string& screenId);
    bool IsPanelOpen(const std::string& screenId) const;  // true once the panel has appeared
    void HideAllPanels(bool animate = true) { panelLayer->HideAll(animate); }

    // --- Both ----------------------------------------------------------------------------------------
    void ShowScreen(const std::string& screenId);
    void HideAll(bool animate = true);
    bool IsScreenRegistered(const std::string& screenId) const { return Find(screenId) != nullptr; }
    void RegisterScreen(const std::string& screenId, ScreenController& screen);
    ScreenController* Find(const std::string& screenId) const;  // null: no such screen

    // For a list of choices or a hint that opens under the finger: the second of two quick taps then neither chooses nor closes.
    void IgnoreDoubleTap() { lastChange = Time::unscaledTime(); }

    Canvas& MainCanvas() const { return *Get<Canvas>(); }
    Camera* UICamera() const { return MainCanvas().camera.get(); }

    void Awake() override;
    void Update() override;
    void LateUpdate() override;

private:
    void PressBack();

    static inline Ref<UIFrame> main;
    Ref<WindowController> lastWindow;
    double lastChange = -1;  // when another window became the current one, or a list opened
    Ref<WindowUILayer> windowLayer;
    Ref<PanelUILayer> panelLayer;
    FIELDS(viewShow, viewClose, windowLayer, panelLayer)
};

}  // namespace Quillmere::UIFramework
