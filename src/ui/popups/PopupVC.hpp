// Asks the player a question, and the caller chooses the words of both answers.
#pragma once
#include "engine/ui/Text.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/popups/ConfirmationPopupProperties.hpp"

namespace Kestrune::UI {

class PopupVC : public AWindowController<ConfirmationPopupProperties> {
public:
    void UI_Confirm() { CloseAnd(Properties().ConfirmAction); }
    void UI_Cancel() { CloseAnd(Properties().CancelAction); }

private:
    void OnPropertiesSet() override;
    void CloseAnd(const Callback<> next);

    Ref<Text> m_Title, m_Content, m_ConfirmText, m_CancelText;
    FIELDS_OF(AWindowController, m_Title, m_Content, m_ConfirmText, m_CancelText)
    MESSAGES(UI_Confirm, UI_Cancel)
};

}  // namespace Kestrune::UI
