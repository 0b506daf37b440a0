/*
 * Decides when the loading panel's close button shows: at once, after waitTime seconds or not at
 * all, as the properties say. A press runs CloseSelf, which calls the caller's callback for hiding
 * and then the close action.
 */
#include "ui/popups/LoadingPop.hpp"

#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune::UI {

COMPONENT(LoadingPop, PanelController)

SAMPLE_RECORD(LoadingProperties& record) {
    record.m_CloseType = LoadingCloseType::CloseImmediately;
    record.m_CloseLoadingPage = [] { UIFrame::Main()->HidePanel("LoadingView"); };
}

void LoadingPop::AddListeners() { closeBtn->onClick.AddListener(this, &LoadingPop::CloseSelf); }

// Also runs when the panel is open already: the newest caller says whether the player can close it.
void LoadingPop::OnPropertiesSet() {
    // Without this, a wait begun for an earlier caller would bring the button up though the newest
    // one forbids closing.
    StopAllRoutines();
    closeBtn->object().SetActive(Properties().m_CloseType == LoadingCloseType::CloseImmediately);
    if (Properties().m_CloseType == LoadingCloseType::WaitTimeClose) StartRoutine(OfferClosing());
}

void LoadingPop::WhileHiding() {
    StopAllRoutines();
    closeBtn->object().SetActive(false);
}

Routine LoadingPop::OfferClosing() {
    co_await UnscaledSeconds(waitTime);
    closeBtn->object().SetActive(true);
}

void LoadingPop::CloseSelf() {
    const auto record = SharedProperties();
    if (!record->m_CloseLoadingPage) return;
    record->m_CloseLoadingPage();
    record->m_CloseAction();
}

}  // namespace Kestrune::UI
