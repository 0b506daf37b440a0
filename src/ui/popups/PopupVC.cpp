/*
 * Fills the four texts from the properties; either answer closes the window and then runs its
 * callback.
 */
#include "ui/popups/PopupVC.hpp"

#include "ui/framework/SampleRecord.hpp"

namespace Kestrune::UI {

COMPONENT(PopupVC, WindowController)

SAMPLE_RECORD(ConfirmationPopupProperties& record) { record = {"Leave the battle?", "What you have found in it stays behind.", "Fly on", {}, "Leave", {}}; }

void PopupVC::OnPropertiesSet() {
    const ConfirmationPopupProperties& shown = Properties();
    m_Title->text = shown.Title;
    m_Content->text = shown.Message;
    m_ConfirmText->text = shown.ConfirmButtonText;
    m_CancelText->text = shown.CancelButtonText;
}

// next is a copy, so it stays callable whatever UI_Close does to the properties it came from.
void PopupVC::CloseAnd(const Callback<> next) {
    UI_Close();
    next();
}

}  // namespace Kestrune::UI
