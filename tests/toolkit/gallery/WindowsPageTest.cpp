// The gallery's page of windows: what each button opens can be closed again with the back key, or goes by itself.
#include <gmock/gmock.h>

#include "Fingers.hpp"
#include "engine/core/Time.hpp"
#include "engine/ui/Text.hpp"

using namespace Engine;

namespace {

// Opens a window with each button of the page, lets some time pass, and checks by object name
// whether it is there. One dialog goes by the back key, the next after two confirmations, and the
// waiting window by itself.
TEST(WindowsPageTest, WhatItOpensGoesAgain) {
    FrameLoop::SetDrawing(false);
    LogCapture log;
    Scene::LoadBeside("GalleryWindows");
    PassSeconds(1);
    const auto isShown = [](const char* object) { return Scene::FindObject(object) != nullptr; };
    Tap("TellBtn");
    PassSeconds(0.4f);
    EXPECT_TRUE(isShown("DialogView(Clone)"));
    PressBack();
    PassSeconds(0.4f);
    EXPECT_FALSE(isShown("DialogView(Clone)"));

    Tap("AskBtn");
    PassSeconds(0.4f);
    Tap("ConfirmBtn");
    EXPECT_EQ(Scene::FindObject("Content")->Get<Text>()->text, "Then this is the last one.");
    PassSeconds(0.4f);
    Tap("ConfirmBtn");
    PassSeconds(0.4f);
    EXPECT_FALSE(isShown("DialogView(Clone)"));

    Tap("WaitBtn");
    PassSeconds(1);
    EXPECT_TRUE(isShown("WaitNetRespons(Clone)"));
    // The back key must leave the waiting window alone: it is still there right afterwards, and
    // goes within the next second.
    PressBack();
    EXPECT_TRUE(isShown("WaitNetRespons(Clone)"));
    PassSeconds(1);
    EXPECT_FALSE(isShown("WaitNetRespons(Clone)"));
    EXPECT_EQ(log.errors(), "");
    Scene::UnloadAll();
}

}  // namespace
