// The gallery page, touched as a player would.
#include <gmock/gmock.h>

#include "Fingers.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Time.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/audio/AudioManager.hpp"

using namespace Kestrune;

namespace {

TEST(GalleryTest, ExplosionsAreHeardAndFeltAndTextsSwitchTheirLanguage) {
    FrameLoop::SetDrawing(false);
    LogCapture log;
    LoadScene("Gallery");
    PassSeconds(2.5f);
    const std::string& advice = Scene::FindObject("Advice")->Get<Text>()->text;
    DataManager::Instance().SetCurrLanguage("cn");
    Tap("LanguageBtn");
    EXPECT_EQ(advice, "<color=#8df0a0>Supplies ahead</color>");
    EXPECT_EQ(Scene::FindObject("Wave")->Get<Text>()->text, "Wave 1/10");
    Tap("LanguageBtn");
    EXPECT_EQ(advice, "<color=#8df0a0>前方有补给</color>");
    EXPECT_EQ(Scene::FindObject("Wave")->Get<Text>()->text, "第1/10波");

    const Camera& camera = *Camera::Main();
    const Matrix4 calm = camera.viewMatrix();
    PassSeconds(0.6f);
    EXPECT_NE(camera.viewMatrix(), calm);
    const auto isPlaying = [](std::string_view clip) {
        for (const AudioSource* source : AudioManager::Instance()->object().AllBelow<AudioSource>())
            if (source->clip && source->clip->name() == clip && source->isPlaying()) return true;
        return false;
    };
    EXPECT_TRUE(isPlaying("explosion_big"));
    PassSeconds(2);
    EXPECT_EQ(camera.viewMatrix(), calm);
    EXPECT_TRUE(isPlaying("music_coast"));
    EXPECT_EQ(log.errors(), "");
    Scene::UnloadAll();
}

TEST(GalleryTest, EachTabOfItsPageShowsAList) {
    FrameLoop::SetDrawing(false);
    LogCapture log;
    LoadScene("Gallery");
    FrameLoop::Step();
    const auto isShown = [](const char* row) { return Scene::FindObject(row) != nullptr; };
    EXPECT_FALSE(isShown("PulseCannon"));
    Tap("PageBtn");
    EXPECT_TRUE(isShown("PulseCannon"));
    Tap("Tabs/Drones");
    EXPECT_TRUE(isShown("Wingman"));
    EXPECT_FALSE(isShown("PulseCannon"));
    Tap("Page/Safe/Page/Buttons/Back");
    EXPECT_FALSE(isShown("Wingman"));
    EXPECT_EQ(log.errors(), "");
    Scene::UnloadAll();
}

}  // namespace
