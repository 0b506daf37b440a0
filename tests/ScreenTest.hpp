// For tests of screens: the interface with nothing open. A screen is made when the test first names it.
//   class ShopTest : public ScreenTest {};
//   TEST_F(ShopTest, SellsStars) {
//       Open("ShopView", std::make_shared<ShopProperties>());
//       Tap("BuyBtn");                         // Fingers.hpp: whatever covers it takes the touch
//       EXPECT_EQ(TextOf("Price"), "20");
//   }
// Errors and warnings in the log fail the test, unless it asks for them: EXPECT_EQ(TakeErrors(), "...").
#pragma once
#include <gtest/gtest.h>

#include <memory>
#include <string>

#include "Fingers.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Time.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/UISettings.hpp"

class ScreenTest : public testing::Test {
protected:
    using UIFrame = Quillmere::UIFramework::UIFrame;

    ScreenTest() {
        Engine::FrameLoop::SetDrawing(false);
        LoadTexts();
        frame = &Quillmere::UIFramework::UISettings::CreateUIInstance();
    }
    ~ScreenTest() override {
        Engine::Scene::UnloadAll();
        Engine::Input::Reset();
        EXPECT_EQ(log.errors(), "");
    }

    // Opens a window or a panel, and lets it appear.
    template <class Properties = Quillmere::UIFramework::WindowProperties>
    void Open(const std::string& screenId, std::shared_ptr<Properties> properties = nullptr) {
        Make(screenId);
        if constexpr (std::is_base_of_v<Quillmere::UIFramework::WindowProperties, Properties>) frame->OpenWindow(screenId, properties);
        else frame->ShowPanel(screenId, properties);
        PassSeconds(0.4f);
    }
    Quillmere::UIFramework::ScreenController& Make(const std::string& screenId) {
        Quillmere::UIFramework::ScreenController* screen = frame->Find(screenId);
        if (!screen) screen = Quillmere::UIFramework::UISettings::InstantiateScreen(*frame, screenId);
        if (!screen) throw std::runtime_error("there is no screen " + screenId);
        return *screen;
    }

    static const std::string& TextOf(std::string_view object) { return Engine::Scene::FindObject(object)->Get<Engine::Text>()->text; }
    static bool IsShown(std::string_view object) { return Engine::Scene::FindObject(object) != nullptr; }

    std::string TakeErrors() {
        std::string errors = log.errors();
        log.Clear();
        return errors;
    }

    Engine::LogCapture log;
    Engine::Ref<UIFrame> frame;

private:
    static void LoadTexts() {  // once for all tests
        static const bool areLoaded = [] {
            const auto loading = Engine::Scheduler::Start(Kestrune::DataManager::Instance().InitConfigs(nullptr, 0));
            while (loading) Engine::FrameLoop::Step();
            return true;
        }();
        (void)areLoaded;
        Kestrune::DataManager::Instance().SetCurrLanguage("en");
    }
};
