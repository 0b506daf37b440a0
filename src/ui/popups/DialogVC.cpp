/*
 * Fills a dialog from its properties and turns either button into the matching callback. Both
 * handlers go through CloseAnd, which closes the window by its screen id and only then calls back.
 */
#include "ui/popups/DialogVC.hpp"

#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune::UI {

COMPONENT(DialogVC, WindowController)

SAMPLE_RECORD(DialogViewProperties& record) {
    // The title stays empty, so the sample shows the localized default.
    record.content = "You flew well. Shall the battle end here, and all that you found in it stay behind?";
    record.needCancel = true;
}

void DialogVC::AddListeners() {
    m_CancelBtn->onClick.AddListener(this, &DialogVC::CloseWindow);
    m_ConfirmBtn->onClick.AddListener(this, &DialogVC::OnOkBtnClick);
}

void DialogVC::OnPropertiesSet() {
    const DialogViewProperties& shown = Properties();
    m_Title->text = shown.title.empty() ? TextLocalization::GetLocalization("tips_title") : shown.title;
    m_Content->text = shown.content;
    m_CancelBtn->object().SetActive(shown.needCancel);
}

// The callback is taken by value, so it outlives any change that closing makes to the properties
// it came from.
void DialogVC::CloseAnd(const Callback<> next) {
    UIFrame::Main()->CloseWindow(ScreenId());
    next();
}

}  // namespace Kestrune::UI
