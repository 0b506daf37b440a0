// Asks the player, or tells him something, and closes itself before it answers.
#pragma once
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/popups/DialogViewProperties.hpp"

namespace Kestrune::UI {

class DialogVC : public AWindowController<DialogViewProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;

    void OnOkBtnClick() { CloseAnd(Properties().confirmCallback); }
    void CloseWindow() { CloseAnd(Properties().cancelCallback); }
    void CloseAnd(const Callback<> next);

    Ref<Button> m_ConfirmBtn, m_CancelBtn;
    Ref<Text> m_Title, m_Content;
    FIELDS_OF(AWindowController, m_ConfirmBtn, m_CancelBtn, m_Title, m_Content)
    MESSAGES(CloseWindow)
};

}  // namespace Kestrune::UI
