// The small screens that everybody opens.
#include <gmock/gmock.h>

#include "ScreenTest.hpp"
#include "ui/framework/popups/DialogViewProperties.hpp"

using namespace Kestrune;

namespace {

class PopupTest : public ScreenTest {
protected:
    std::shared_ptr<DialogViewProperties> Question(std::string content) {
        auto question = std::make_shared<DialogViewProperties>();
        question->content = std::move(content);
        question->needCancel = true;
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
    Run(0.3f);
    EXPECT_EQ(answers, "yes ");
    EXPECT_FALSE(IsShown("DialogView(Clone)"));

    auto first = Question("Sure?");
    first->cancelCallback = [&] { Open("DialogView", Question("Really?")); };
    Open("DialogView", first);
    Tap("CloseBtn");
    EXPECT_EQ(TextOf("Content"), "Really?");
    Tap("CancelBtn");
    Run(0.3f);
    EXPECT_EQ(answers, "yes no ");
    EXPECT_FALSE(IsShown("DialogView(Clone)"));
}

}  // namespace
