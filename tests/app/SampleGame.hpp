// The whole game with the sample player, who has something of everything: for tests of what happens on the hub's screens.
// One start serves all tests of a suite, so each compares the player's record before and after.
//   class ShopTest : public SampleGame<> {};
//   TEST_F(ShopTest, SellsStars) { Open(ViewConst::VIEW_SHOP); Play("ShopView/BuyBtn"); EXPECT_EQ(Read("ShopView", "Price"), "20"); }
#pragma once
#include <gmock/gmock.h>

#include <string>
#include <string_view>

#include "Fingers.hpp"
#include "app/ScreenShow.hpp"
#include "app/TapScript.hpp"
#include "app/hub/GameController.hpp"
#include "engine/core/Time.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "ui/framework/screens/UIFrame.hpp"
#include "ui/framework/screens/ViewConst.hpp"

template <class Base = testing::Test>
class SampleGame : public Base {
protected:
    static void SetUpTestSuite() {
        Engine::FrameLoop::SetDrawing(false);
        Kestrune::ScreenShow::Prepare("");
        Engine::Scene::LoadBeside("Loading");
        while (Kestrune::ScreenShow::isBusy()) Engine::FrameLoop::Step();
        PassTime(0.5f);
    }
    static void TearDownTestSuite() {
        Kestrune::ScreenShow::End();
        Engine::Scene::UnloadAll();
        Kestrune::ForgetSingletons();
        Engine::Input::Reset();
    }

    // From the home screen, whatever was open before.
    static void Open(const std::string& screenId) {
        Kestrune::ScreenShow::Open(screenId);
        while (Kestrune::ScreenShow::isBusy()) Engine::FrameLoop::Step();
        PassTime(0.5f);
    }
    static void Play(const std::string& taps) {
        const Kestrune::TapScript script(taps);
        while (script.isRunning()) Engine::FrameLoop::Step();
        PassTime(0.5f);
    }

    static const Engine::SceneObject& Screen(const std::string& id) { return Kestrune::UIFrame::Main()->Find(id)->object(); }
    static bool IsOpen(const std::string& id) { return Kestrune::UIFrame::Main()->Find(id)->showing(); }
    static std::string Read(const std::string& screenId, std::string_view object) {
        return Screen(screenId).transform().FindDescendant(object)->object().template Get<Engine::Text>()->text;
    }
    static Kestrune::IUserDataProxy& Player() { return Kestrune::GameController::userDataProxy(); }
};
