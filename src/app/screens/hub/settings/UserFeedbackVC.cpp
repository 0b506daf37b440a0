/*
 * Checks the player's address and letter, hands them to the user data proxy and locks the button
 * for a five second countdown. Sending and counting run side by side: the routine unlocks the
 * button by the clock alone, while the result arrives separately through onSubmitFeedbackFinish.
 */
#include "app/screens/hub/settings/UserFeedbackVC.hpp"

#include <regex>

#include "app/hub/GameController.hpp"
#include "engine/core/Format.hpp"
#include "engine/ui/Image.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(UserFeedbackVC, WindowController)

SCREEN_BINDER(UserFeedbackViewProperties& props) { props.userDataProxy = &GameController::userDataProxy(); }

void UserFeedbackVC::AddListeners() { m_SubmitBtn->onClick.AddListener(this, &UserFeedbackVC::OnSubmitBtnClick); }

void UserFeedbackVC::OnPropertiesSet() {
    Listen(&Properties().userDataProxy->onSubmitFeedbackFinish, &UserFeedbackVC::OnSubmitFinish);
    SetLocked(false);  // the countdown ended with the window
}

void UserFeedbackVC::OnSubmitBtnClick() {
    // The text is searched, not matched whole, so an address anywhere in it is enough. After the @
    // there must be a name, then a dot with at least two word characters.
    static const std::regex address(R"(\w+@[\w-]+(\.\w{2,3})*\.\w{2,3})");
    GameController& hub = GameController::Instance();
    const std::string& email = m_EmailInputField->text();
    const std::string& letter = m_FeedbackInputField->text();
    if (email.empty()) return hub.ShowTipsText("tips_email");
    if (!std::regex_search(email, address)) return hub.ShowTipsText("tips_formaterror");
    if (letter.empty()) return hub.ShowTipsText("tips_content");
    // A form that fails a check has returned by now, so it neither locks the button nor sends
    // anything.
    StartRoutine(HandleSubmitBtn());
    Properties().userDataProxy->SubmitUserFeedback(email, letter);
}

Routine UserFeedbackVC::HandleSubmitBtn() {
    SetLocked(true);
    for (int seconds = 5; seconds > 0; --seconds) {
        m_CountTimeText->text = Format("({0})", seconds);
        co_await Seconds(1);
    }
    SetLocked(false);
}

void UserFeedbackVC::SetLocked(bool isLocked) {
    m_SubmitBtn->interactable = !isLocked;
    m_SubmitBtn->Get<Image>()->material = isLocked ? m_UiGrayMat : nullptr;
    m_CountTimeText->object().SetActive(isLocked);
    m_SubmitBtnText->object().SetActive(!isLocked);
}

// A failed letter stays in its field for another try. The address is kept either way.
void UserFeedbackVC::OnSubmitFinish(bool success) {
    if (!success) return;
    m_FeedbackInputField->SetText("");
    GameController::Instance().ShowTipsText("tips_sent");
}

}  // namespace Kestrune
