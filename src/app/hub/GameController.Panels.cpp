// The panels that lie above all screens, and the notices that may come at any time.
#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "ui/popups/DialogViewProperties.hpp"
#include "ui/popups/LoadingProperties.hpp"
#include "ui/popups/TipsTextProperties.hpp"

namespace Kestrune {

void GameController::OpenNavigate() { Open(ViewConst::VIEW_NAVIGATION); }
void GameController::PrepareCombatPowerView() { Open(ViewConst::VIEW_COMBAT_POWER_CHANGE_VIEW); }
void GameController::ShowGuideView() { Open(ViewConst::VIEW_GUIDE); }
void GameController::ShowSyncTimeView() { OpenScreen(ViewConst::VIEW_SYNC_TIME_VIEW, nullptr); }

void GameController::PreperTipsTextView() {
    auto record = std::make_shared<TipsTextProperties>();
    // The record points to the two events instead of copying them, so the view can hear what both
    // forms of ShowTipsText send later. StartGame opens this view before all else, ahead of any
    // tip from the home screen.
    record->ShowTipsAction = &ShowTipsEvent;
    record->ShowTipsActionByArgs = &ShowTipsByArgsEvent;
    OpenScreen(ViewConst::VIEW_TIPSTEXT, record);
}

void GameController::ShowLoading(LoadingCloseType closeType, Callback<> closeAction) {
    auto record = std::make_shared<LoadingProperties>();
    record->m_CloseType = closeType;
    // Gives the page a way to hide itself. The caller's closeAction is a separate callback and may
    // be empty, as it is when a stage is loaded.
    record->m_CloseLoadingPage = {this, &GameController::HideLoading};
    record->m_CloseAction = std::move(closeAction);
    OpenScreen(ViewConst::VIEW_LOADING, record);
}

void GameController::HideLoading() { HidePanel(ViewConst::VIEW_LOADING); }

// The record may wait for a server before there are any screens.
void GameController::SetWaitNetResponView(bool visible) {
    if (visible) OpenScreen(ViewConst::VIEW_WAITNETRESPONS, nullptr);
    else HidePanel(ViewConst::VIEW_WAITNETRESPONS);
}

void GameController::ShowDialogView(const std::string& content, const std::string& title, Callback<> confirmCallback, Callback<> cancelCallback, bool needCancel) {
    // Both forms end in the same OpenScreen call. Callbacks may be empty: StageLoadFailed gives
    // only the one for confirming, though it sets needCancel, and TellSyncError gives neither.
    auto record = std::make_shared<DialogViewProperties>();
    record->title = title;
    record->content = content;
    record->confirmCallback = std::move(confirmCallback);
    record->cancelCallback = std::move(cancelCallback);
    record->needCancel = needCancel;
    ShowDialogView(record);
}

void GameController::ShowDialogView(const std::shared_ptr<DialogViewProperties>& dep) { OpenScreen(ViewConst::VIEW_DIALOG, dep); }

}  // namespace Kestrune
