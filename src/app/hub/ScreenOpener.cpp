#include "app/hub/ScreenOpener.hpp"

#include "engine/core/Log.hpp"

namespace Kestrune {

std::shared_ptr<IScreenProperties> NewRecord(const std::string& screenId) {
    const Ref<UIFrame> frame = UIFrame::Main();
    const ScreenController* screen = frame ? frame->Find(screenId) : nullptr;
    if (!screen) {
        Log::Error("There is no screen " + screenId);
        return nullptr;
    }
    std::shared_ptr<IScreenProperties> record = screen->NewProperties();
    ScreenBinders::Demand(*record);
    return record;
}

void OpenScreen(const std::string& screenId, const std::shared_ptr<IScreenProperties>& record) {
    const Ref<UIFrame> frame = UIFrame::Main();
    if (!frame) return;
    if (auto window = std::dynamic_pointer_cast<WindowProperties>(record)) frame->OpenWindow(screenId, std::move(window));
    else if (auto panel = std::dynamic_pointer_cast<PanelProperties>(record)) frame->ShowPanel(screenId, std::move(panel));
    else frame->ShowScreen(screenId);
}

void HidePanel(const std::string& screenId) {
    const Ref<UIFrame> frame = UIFrame::Main();
    const ScreenController* panel = frame ? frame->Find(screenId) : nullptr;
    if (panel && panel->showing()) frame->HidePanel(screenId);
}

void CloseIfOnTop(const std::string& screenId) {
    const WindowController* top = UIFrame::Main()->CurrentWindows();
    if (top && top->ScreenId() == screenId) UIFrame::Main()->CloseCurrentWindow();
}

}  // namespace Kestrune
