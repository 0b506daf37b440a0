// The gallery's page of what lies in the toolkit, touched as a player would.
#include <gmock/gmock.h>

#include "Fingers.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListView.hpp"

using namespace Engine;

namespace {

TEST(ToolkitPageTest, EverythingOnItIsAlive) {
    FrameLoop::SetDrawing(false);
    LogCapture log;
    LoadScene("GalleryToolkit");
    PassSeconds(1);
    Tap("ItemTemplate_Row 3");
    Tap("ItemTemplate_Row 2");
    EXPECT_EQ(Scene::FindFirst<Tillgrove::UI::UIListView>()->SelectedIndex(), 2) << "the second row is switched off";
    Tap("Buttons/Button");
    EXPECT_EQ(Scene::FindObject("Second")->Get<Text>()->text, "Pressed");
    EXPECT_NE(Scene::FindObject("Poster")->Get<Image>()->sprite, nullptr);
    EXPECT_EQ(log.errors(), "");
    Scene::UnloadAll();
}

}  // namespace
