// Lets the player write to the developers. After each letter the button is locked for a few seconds.
#pragma once
#include "engine/core/Routine.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

// The screen binder fills in the proxy. OnPropertiesSet uses the pointer without a check, so it
// must be set before the window gets its properties.
struct UserFeedbackViewProperties : WindowProperties {
    IUserDataProxy* userDataProxy = nullptr;
};

class UserFeedbackVC : public AWindowController<UserFeedbackViewProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnSubmitBtnClick();
    void OnSubmitFinish(bool success);
    // Shows "(5)" down to "(1)", a second each, then unlocks.
    Routine HandleSubmitBtn();
    // Countdown and caption swap places here, so just one of them is visible at a time.
    void SetLocked(bool isLocked);

    Ref<Button> m_SubmitBtn;
    Ref<InputField> m_FeedbackInputField, m_EmailInputField;
    Ref<TextLocalization> m_SubmitBtnText;
    Ref<Text> m_CountTimeText;
    // Worn by the button's picture only while it is locked.
    std::shared_ptr<Material> m_UiGrayMat;
    FIELDS_OF(AWindowController, m_SubmitBtn, m_FeedbackInputField, m_EmailInputField, m_SubmitBtnText, m_CountTimeText, m_UiGrayMat)
};

}  // namespace Kestrune
