// What lies on the screen, and who gets a touch, after each step that code or the player takes.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "ScreenTest.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Pointer.hpp"
#include "ui/framework/APanelController.hpp"
#include "ui/framework/AWindowController.hpp"

using namespace Kestrune;

namespace {

struct LayerWindowProperties : WindowProperties {
    using WindowProperties::WindowProperties;
    Callback<> whileFilled, whileHiding;
};

class LayerWindow : public AWindowController<LayerWindowProperties> {
    void OnPropertiesSet() override { Properties().whileFilled(); }
    void WhileHiding() override { SharedProperties()->whileHiding(); }
};
COMPONENT(LayerWindow, WindowController)

class ForgetfulWindow : public AWindowController<> {
    int32_t number = 0;
    FIELDS_OF(WindowController, number)
};
COMPONENT(ForgetfulWindow, WindowController)

class LayerPanel : public APanelController<> {};
COMPONENT(LayerPanel, PanelController)

class WindowLayerTest : public ScreenTest {
protected:
    // Each fills the screen; all crosses lie on the same place.
    WindowLayerTest() {
        Write("Home", "{}", "");
        Write("Map", "{}", R"("/CloseBtn": { "size": 100, "Graphic": {}, "Button": { "onClick": "LayerWindow.UI_Close" } })");
        const char* cross = R"("/AnimOut": { "size": 1, "SimpleFadeTransition": { "fadeDuration": 0.2, "fadeOut": true } },
            "/CloseBtn": { "size": 100, "Graphic": {}, "Button": { "onClick": "LayerWindow.UI_Close" } })";
        Write("Ask", R"({ "isPopup": true })", cross);
        Write("Tell", R"({ "isPopup": true })", cross);
        Write("News", R"({ "isPopup": true, "windowQueuePriority": "Enqueue" })", cross);
        Write("Slow", R"({ "isPopup": true })", R"("/AnimIn": { "size": 1, "SimpleFadeTransition": { "fadeDuration": 0.3 } },
            "/AnimOut": { "size": 1, "SimpleFadeTransition": { "fadeOut": true } })");
        assets.Write("prefabs/screens/Veil.jsonc", R"({ "at": "fill", "Graphic": {}, "LayerPanel": { "properties": { "priority": "Top" } } })");
        assets.Write("prefabs/screens/Mist.jsonc", R"({ "at": "fill", "Graphic": {}, "CanvasGroup": {}, "LayerPanel": {},
            "/AnimIn": { "size": 1, "SimpleFadeTransition": { "fadeDuration": 0.3 } } })");
        for (const char* id : {"Home", "Map", "Ask", "Tell", "News", "Slow", "Veil", "Mist"}) Make(id);
    }
    ~WindowLayerTest() override { Template::Forget(); }

    void Write(const std::string& id, const std::string& record, const std::string& parts) {
        assets.Write("prefabs/screens/" + id + ".jsonc",
                     R"({ "at": "fill", "Graphic": {}, "CanvasGroup": {}, "LayerWindow": { "properties": )" + record + " }" + (parts.empty() ? "" : ", " + parts) + " }");
    }

    // "open Home", "close Home", "show Veil", "hide Veil", "back"; "tap" touches the place where all crosses lie; with "+" the step
    // doesn't wait for the end of a transition.
    void Do(std::string step) {
        const bool isQuick = step.back() == '+';
        if (isQuick) step.pop_back();
        const size_t space = step.find(' ');
        const std::string what = step.substr(0, space), id = space == step.npos ? "" : step.substr(space + 1);
        if (what == "open") frame->OpenWindow(id);
        else if (what == "close") frame->CloseWindow(id);
        else if (what == "show") frame->ShowPanel(id);
        else if (what == "hide") frame->HidePanel(id);
        else if (what == "tap") TapAt({0, 0});
        else if (what == "back") PressBack();
        else if (what != "wait") FAIL() << step;
        PassSeconds(isQuick ? 0.02f : 0.7f);
    }

    // The screens from the bottom up, the darkening as "#"; after ">" who would be touched beside the cross.
    std::string Seen() {
        std::string seen;
        frame->object().Visit(false, [&](const SceneObject& object) {
            if (object.name() == "DarkenBgObject") seen += "# ";
            if (const auto* screen = object.Get<ScreenController>()) seen += screen->ScreenId() + " ";
            return false;
        });
        const Graphic* hit = Pointer::Hit(Canvas::CanvasToScreen({0, 300}));
        const auto* touched = hit ? hit->FindAbove<ScreenController>() : nullptr;
        return seen + "> " + (touched ? touched->ScreenId() : hit ? hit->name() : "nobody");
    }

    AssetFolder assets;
};

struct Step {
    const char* step;
    const char* seen;
};

TEST_F(WindowLayerTest, EachStepShowsWhatAPlayerExpects) {
    const std::vector<Step> stories[] = {
        // A window covers another and gives it back; popups lie over each other, and it is dark below the newest.
        {{"open Home", "Home > Home"},
         {"open Map", "Map > Map"},
         {"open Ask", "Map # Ask > Ask"},
         {"open Tell", "Map Ask # Tell > Tell"},
         {"close Tell", "Map # Ask > Ask"},
         {"close Ask", "Map > Map"},
         {"close Map", "Home > Home"}},
        // A window over a popup takes it away, and brings it back.
        {{"open Home", "Home > Home"}, {"open Ask", "Home # Ask > Ask"}, {"open Map", "Home Map > Map"}, {"close Map", "Home # Ask > Ask"}},
        // Over several popups just the same: they come back one by one.
        {{"open Home", "Home > Home"},
         {"open Ask", "Home # Ask > Ask"},
         {"open Tell", "Home Ask # Tell > Tell"},
         {"open Map", "Home Map > Map"},
         {"back", "Home # Tell > Tell"},
         {"back", "Home # Ask > Ask"},
         {"back", "Home > Home"}},
        // What waits in the queue comes when the screen is free, before what was covered.
        {{"open Home", "Home > Home"},
         {"open Ask", "Home # Ask > Ask"},
         {"open News", "Home # Ask > Ask"},
         {"close Ask", "Home # News > News"},
         {"close News", "Home > Home"}},
        // The back key presses the cross of what lies on top, and nothing below what has none.
        {{"open Home", "Home > Home"},
         {"open Map", "Map > Map"},
         {"open Ask", "Map # Ask > Ask"},
         {"show Veil", "Map # Ask Veil > Veil"},
         {"back", "Map # Ask Veil > Veil"},
         {"hide Veil", "Map # Ask > Ask"},
         {"back+", "Map # Ask > nobody"},
         {"back", "Map > Map"},
         {"back", "Home > Home"},
         {"back", "Home > Home"}},
        // While a window comes or goes nothing can be touched: the second tap doesn't reach what comes to light.
        {{"open Home", "Home > Home"},
         {"open Map", "Map > Map"},
         {"open Ask", "Map # Ask > Ask"},
         {"tap+", "Map # Ask > nobody"},
         {"tap", "Map > Map"},
         {"tap", "Home > Home"}},
        // Nor where nothing moves: a double tap presses nothing on the window that has just come.
        {{"open Home", "Home > Home"},
         {"open Map+", "Map > nobody"},
         {"tap+", "Map > nobody"},
         {"wait", "Map > Map"},
         {"tap+", "Home > nobody"},
         {"wait", "Home > Home"}},
        // Closed while it still appears, and opened while it still goes.
        {{"open Home", "Home > Home"},
         {"open Slow+", "Home # Slow > nobody"},
         {"close Slow", "Home > Home"},
         {"open Ask", "Home # Ask > Ask"},
         {"close Ask+", "Home # Ask > nobody"},
         {"open Ask", "Home # Ask > Ask"},
         {"close Ask", "Home > Home"}},
    };
    for (const std::vector<Step>& story : stories) {
        std::string told;
        for (const Step& step : story) {
            told += std::string(step.step) + "; ";
            Do(step.step);
            EXPECT_EQ(Seen(), step.seen) << told;
        }
        frame->HideAll(false);
        PassSeconds(0.2f);
        EXPECT_EQ(Seen(), "> nobody") << told;
    }
}

TEST_F(WindowLayerTest, RefusesTheRecordOfAnotherScreenAndWhatIsNotOnTop) {
    frame->OpenWindow("Home");
    frame->OpenWindow("Map", std::make_shared<WindowProperties>());
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("Properties passed have wrong type!"));
    EXPECT_EQ(Seen(), "Home > Home");

    Do("open Ask");
    Do("close Home");
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("Hide requested on WindowId Home but that's not the currently open one (Ask)"));
    EXPECT_EQ(Seen(), "Home # Ask > Ask");
}

TEST_F(WindowLayerTest, ARecordMayInsistOnItsOwnValues) {
    frame->OpenWindow("Home", std::make_shared<LayerWindowProperties>(true));
    Do("open Map");
    EXPECT_EQ(Seen(), "Home Map > Map") << "it stays below";
    frame->OpenWindow("News", std::make_shared<LayerWindowProperties>(true));
    EXPECT_EQ(frame->CurrentWindows()->ScreenId(), "News") << "it doesn't wait for its turn";
    EXPECT_FALSE(frame->GetWindowIsPopup("News"));
}

TEST_F(WindowLayerTest, TellsTheProgrammerWhoForgotTheFieldsOfTheBase) {
    assets.Write("prefabs/screens/Forgetful.jsonc", R"({ "at": "fill", "ForgetfulWindow": {} })");
    Make("Forgetful");
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("write FIELDS_OF(AWindowController, ...)"));
}

TEST_F(WindowLayerTest, AMisspeltClipCostsNothingButTheTransition) {
    Write("Bare", "{}", R"("/AnimIn": { "size": 1, "LegacyAnimationScreenTransition": { "clip": "ui/Nowhere" } })");
    Make("Bare");
    Do("open Bare");
    EXPECT_EQ(Seen(), "Bare > Bare");
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("AnimIn has no clip to play"));
}

// A window that opens another at its end isn't forgotten for what it covered.
TEST_F(WindowLayerTest, AWindowMayOpenOthersWhileItIsFilledOrGoes) {
    auto record = std::make_shared<LayerWindowProperties>();
    record->whileHiding = [&] { frame->OpenWindow("Tell"); };
    frame->OpenWindow("Home");
    frame->OpenWindow("Ask", record);
    Do("close Ask");
    EXPECT_EQ(Seen(), "Home # Tell > Tell");
    Do("close Tell");
    EXPECT_EQ(Seen(), "Home > Home");

    frame->OpenWindow("Ask", record);
    frame->CloseAllWindows();
    Do("wait");
    EXPECT_EQ(Seen(), "# Tell > Tell") << "also while all are closed";
    Do("close Tell");

    record->whileHiding = {};
    record->whileFilled = [&] { frame->CloseWindow("Ask"); };
    frame->OpenWindow("Home");
    frame->OpenWindow("Ask", record);
    Do("wait");
    EXPECT_EQ(Seen(), "Home > Home");
}

TEST_F(WindowLayerTest, AWindowComesAboveTheOneThatFadesOut) {
    Write("Result", "{}", R"("/AnimOut": { "size": 1, "SimpleFadeTransition": { "fadeDuration": 0.2, "fadeOut": true } })");
    Make("Result");
    Do("open Result");
    frame->CloseAllWindows();
    Do("open Home+");
    EXPECT_EQ(Seen(), "Result Home > nobody");
    Do("wait");
    EXPECT_EQ(Seen(), "Home > Home");
}

// The pause menu stops the game's time before it appears.
TEST_F(WindowLayerTest, ScreensComeAndGoWhileTheGamesTimeStandsStill) {
    Time::SetTimeScale(0);
    frame->OpenWindow("Home");
    Do("open Slow");
    EXPECT_EQ(Seen(), "Home # Slow > Slow");
    Do("close Slow");
    EXPECT_EQ(Seen(), "Home > Home");
    Time::SetTimeScale(1);
}

// Leaving for a battle hides everything, then the current window once more; the next time they must come and stay.
TEST_F(WindowLayerTest, HidingWhatIsHiddenLeavesNothingBehind) {
    Do("open Slow");
    frame->HideAll();
    frame->HideAll();
    PassSeconds(1);
    Do("open Slow");
    PassSeconds(1);
    EXPECT_EQ(Seen(), "# Slow > Slow");
}

TEST_F(WindowLayerTest, AHiddenPopupTakesItsDarkeningAlong) {
    Do("open Home");
    Do("open Ask");
    frame->CloseAllVisibleWindows();
    Do("wait");
    EXPECT_EQ(Seen(), "> nobody");
    Do("close Ask");
    EXPECT_EQ(Seen(), "Home > Home");
}

TEST_F(WindowLayerTest, APanelCountsAsOpenOnceItHasAppeared) {
    frame->ShowPanel("Mist");
    EXPECT_FALSE(frame->IsPanelOpen("Mist"));
    PassSeconds(0.5f);
    EXPECT_TRUE(frame->IsPanelOpen("Mist"));
    frame->HidePanel("Mist");
    EXPECT_FALSE(frame->IsPanelOpen("Mist"));
}

TEST_F(WindowLayerTest, TellsWhoFollowsWhatIsOpenedAndClosed) {
    std::string heard;
    frame->viewShow.AddListener([&](const std::string& id) { heard += "+" + id + " "; });
    frame->viewClose.AddListener([&](const std::string& id) { heard += "-" + id + " "; });
    for (const char* step : {"open Home", "open Map", "tap", "open News", "close Home", "show Veil", "hide Veil"}) Do(step);
    EXPECT_EQ(heard, "+Home -Home +Map +News -Home +Veil -Veil ");
}

}  // namespace
