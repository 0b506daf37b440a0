/*
 * Loads the configs, creates the UI frame with its four screens, and then opens dialogs and panels
 * in it. The other methods reach the frame through UIFrame::Main(), so they count on Load having
 * created it. Dialogs all go through Say, while tips travel through the event that Load hands to
 * the tips panel.
 */
#include "toolkit/gallery/WindowsPage.hpp"

#include "config/DataManager.hpp"
#include "ui/framework/UISettings.hpp"
#include "ui/popups/DialogViewProperties.hpp"
#include "ui/popups/LoadingProperties.hpp"
#include "ui/popups/TipsTextProperties.hpp"

namespace Kestrune {

COMPONENT(WindowsPage, Component)

Routine WindowsPage::Load() {
    DataManager& data = DataManager::Instance();
    // Awaited first, so that language and screens are set up only after the configs.
    co_await data.InitConfigs(nullptr, 0);
    data.SetCurrLanguage(DataManager::GetLanguageBySystemLanguage());
    UIFrame& frame = UISettings::CreateUIInstance();
    for (const char* id : {"DialogView", "TipsTextView", "LoadingView", "WaitNetRespons"}) UISettings::InstantiateScreen(frame, id);
    auto record = std::make_shared<TipsTextProperties>();
    // The record points to this page's own event, which is how UI_Tip reaches the panel; the
    // pointer holds only while the page lives.
    record->ShowTipsAction = &tips;
    frame.ShowPanel("TipsTextView", record);
}

void WindowsPage::Say(std::string content, bool isQuestion, Callback<> confirmed, Callback<> cancelled) {
    auto dialog = std::make_shared<DialogViewProperties>();
    dialog->content = std::move(content);
    dialog->needCancel = isQuestion;
    dialog->confirmCallback = std::move(confirmed);
    dialog->cancelCallback = std::move(cancelled);
    UIFrame::Main()->OpenWindow("DialogView", dialog);
}

void WindowsPage::UI_Ask() {
    // Confirming opens a last dialog without a cancel button; cancelling asks the same question
    // again, for as long as the player cancels.
    Say(
        "Is one question enough?", true, [] { Say("Then this is the last one.", false); }, [this] { UI_Ask(); });
}

void WindowsPage::UI_Load() {
    auto record = std::make_shared<LoadingProperties>();
    record->m_CloseType = LoadingCloseType::WaitTimeClose;
    record->m_CloseLoadingPage = [] { UIFrame::Main()->HidePanel("LoadingView"); };
    UIFrame::Main()->ShowPanel("LoadingView", record);
}

Routine WindowsPage::WaitForServer() {
    UIFrame::Main()->ShowPanel("WaitNetRespons");
    // Unscaled time, so the wait ends even while the game's time is stopped.
    co_await UnscaledSeconds(2);
    UIFrame::Main()->HidePanel("WaitNetRespons");
}

}  // namespace Kestrune
