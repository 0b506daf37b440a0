// The small screens that everybody opens.
#include <gmock/gmock.h>

#include "ScreenTest.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Pointer.hpp"
#include "ui/popups/ConfirmationPopupProperties.hpp"
#include "ui/popups/DialogViewProperties.hpp"
#include "ui/popups/LoadingProperties.hpp"
#include "ui/popups/TipsTextProperties.hpp"

using namespace Kestrune;

namespace {

// Opens the dialog, the tip, the loading page and the waiting sign, works them by taps, the back
// key and passing time, and compares the texts and what is still shown. Callbacks append a word to
// one shared string, so a single comparison proves which answers were given and in what order.
// Checks that depend on a delay first let time pass, as a view may still be closing or waiting
// right after the tap.
class PopupTest : public ScreenTest {
protected:
    std::shared_ptr<DialogViewProperties> Question(std::string content) {
        auto question = std::make_shared<DialogViewProperties>();
        question->content = std::move(content);
        question->needCancel = true;
        // Both callbacks hold the fixture itself, so a record made here must not be used after the
        // test has ended.
        question->confirmCallback = [this] { answers += "yes "; };
        question->cancelCallback = [this] { answers += "no "; };
        return question;
    }
    std::string answers;
};

TEST_F(PopupTest, ADialogAnswersOnceItHasClosed) {
    Open("DialogView", Question("Leave?"));
    EXPECT_EQ(TextOf("Title"), "Notice");
    EXPECT_EQ(TextOf("Content"), "Leave?");
    Tap("ConfirmBtn");
    PassSeconds(0.3f);
    EXPECT_EQ(answers, "yes ");
    EXPECT_FALSE(IsShown("DialogView(Clone)"));

    auto first = Question("Sure?");
    // The answer to one question opens the same view again, so the closing of the first must not
    // take the second along. This replaced callback adds no word: of "yes no " the "no " comes
    // from "Really?" alone.
    first->cancelCallback = [&] { Open("DialogView", Question("Really?")); };
    Open("DialogView", first);
    Tap("CloseBtn");
    EXPECT_EQ(TextOf("Content"), "Really?");
    Tap("CancelBtn");
    PassSeconds(0.3f);
    EXPECT_EQ(answers, "yes no ");
    EXPECT_FALSE(IsShown("DialogView(Clone)"));
}

TEST_F(PopupTest, AQuestionMayHaveAnswersOfItsOwn) {
    // The inner lambda keeps its own copy of the word, because the parameter is gone by the time a
    // button calls it.
    const auto say = [this](std::string answer) { return [this, answer] { answers += answer; }; };
    Open("PopupView", std::make_shared<ConfirmationPopupProperties>("Leave?", "Stars stay.", "Fly on", say("on "), "Leave", say("left ")));
    EXPECT_EQ(TextOf("Title") + TextOf("Content"), "Leave?Stars stay.");
    Tap("ConfirmBtn");
    Open("PopupView", std::make_shared<ConfirmationPopupProperties>("", "", "", say("on "), "", say("left ")));
    // The back key has to choose the second answer, so "left " follows the "on " of the first
    // popup.
    PressBack();
    PassSeconds(0.3f);
    EXPECT_EQ(answers, "on left ");
    EXPECT_FALSE(IsShown("PopupView(Clone)"));
}

TEST_F(PopupTest, ATipTakesThePlaceOfTheLastOneAndIsInNobodysWay) {
    StringEvent tips;
    StringFormatEvent formatted;
    auto record = std::make_shared<TipsTextProperties>();
    record->ShowTipsAction = &tips;
    record->ShowTipsActionByArgs = &formatted;
    Open("TipsTextView", record);
    Open("TipsTextView", record);
    const CanvasGroup& toast = *Scene::FindObject("Toast")->Get<CanvasGroup>();
    EXPECT_EQ(toast.alpha, 0);

    tips.Invoke("cancel");
    PassSeconds(1.5f);
    EXPECT_EQ(TextOf("TipsText"), "Cancel");
    formatted.Invoke("battle_wave_count", {int64_t(3), int64_t(10)});
    // Three seconds after the first tip the second is still fully visible, and one second later it
    // is gone. The time to vanish therefore counts from the latest tip.
    PassSeconds(1.5f);
    EXPECT_EQ(TextOf("TipsText"), "Wave 3/10");
    EXPECT_EQ(toast.alpha, 1);
    EXPECT_EQ(Pointer::Hit(Canvas::CanvasToScreen(MiddleOf("TipsText"))), nullptr);
    PassSeconds(1);
    EXPECT_EQ(toast.alpha, 0);

    formatted.Invoke("battle_wave_count", {int64_t(3)});  // too little for its gaps
    EXPECT_EQ(TextOf("TipsText"), "Wave {0}/{1}");
    // A key without a text is shown as it is, while the known key "cancel" above became "Cancel".
    tips.Invoke("no such text");
    EXPECT_EQ(TextOf("TipsText"), "no such text");
}

TEST_F(PopupTest, WhoWaitsForLongMayGiveUp) {
    auto record = std::make_shared<LoadingProperties>();
    record->m_CloseType = LoadingCloseType::WaitTimeClose;
    record->m_CloseLoadingPage = [&] { frame->HidePanel("LoadingView"); };
    record->m_CloseAction = [&] { answers += "gave up"; };
    Open("LoadingView", record);
    PassSeconds(4.4f);
    EXPECT_FALSE(IsShown("CloseBtn"));
    frame->HidePanel("LoadingView");
    Open("LoadingView", record);  // the wait begins anew
    // Both openings together have now lasted 8.8 seconds. A wait carried over from the first would
    // already show the cross, which comes between 4.4 and 4.9 seconds of a single opening.
    PassSeconds(4.4f);
    EXPECT_FALSE(IsShown("CloseBtn"));
    PassSeconds(0.5f);
    Tap("CloseBtn");
    EXPECT_EQ(answers, "gave up");
    PassSeconds(0.3f);
    EXPECT_FALSE(frame->IsPanelOpen("LoadingView"));
}

TEST_F(PopupTest, TheSignOfASlowAnswerComesLate) {
    Open<PanelProperties>("WaitNetRespons");
    EXPECT_FALSE(IsShown("Bg"));
    frame->HidePanel("WaitNetRespons");
    // Opened again at once, the sign must be hidden anew and not keep anything from the opening
    // before.
    Open<PanelProperties>("WaitNetRespons");
    EXPECT_FALSE(IsShown("Bg"));
    PassSeconds(0.2f);
    EXPECT_TRUE(IsShown("Bg"));
}

}  // namespace
