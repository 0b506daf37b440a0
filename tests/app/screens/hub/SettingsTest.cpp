// The player's settings hold, the developers' way in stays shut for players, and a stronger fighter is celebrated.
#include <regex>

#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "app/screens/hub/settings/SettingVC.hpp"
#include "config/GameConst.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/ui/InputField.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "foundation/helpers/AesCrypt.hpp"
#include "foundation/helpers/GameUtil.hpp"
#include "services/ServiceSetting.hpp"
#include "ui/framework/UISettings.hpp"

using namespace Kestrune;

namespace {

// Drives the settings and the screens near them by taps, and by direct calls where a tap can't do
// it, then reads the player's record and the texts shown. The destructor demands a log without
// errors. What a test changes for the whole program, such as the key, the language or the test
// device, is put back within the test itself.
class SettingsTest : public SampleGame<> {
protected:
    ~SettingsTest() override { EXPECT_EQ(log.errors(), ""); }
    static Button& ButtonOf(const char* screen, const char* name) { return *Screen(screen).transform().FindDescendant(name)->Get<Button>(); }

    LogCapture log;
};

TEST_F(SettingsTest, SwitchesAndLanguageHold) {
    Open("SettingView");
    Play("SettingView/MusicT/Btn; SettingView/ShakeT/Btn");
    EXPECT_FALSE(Player().MusicOn());
    EXPECT_TRUE(Player().SoundOn());
    EXPECT_FALSE(Player().ShakeOn());

    // Picks by place in the opened list: 0 is English and 1 Chinese, as the titles below show.
    const auto choose = [](size_t language) {
        Play("twice SettingView/LanguageDropDown");
        Scene::FindObject("List(Clone)")->AllBelow<Button>()[language]->Press();
        PassSeconds(0.1f);
    };
    choose(1);
    EXPECT_EQ(Player().CurrLanguage(), "cn");
    EXPECT_EQ(Read("SettingView", "Title"), "设置");
    // Lays another window over the settings and closes it, since the list must still work after
    // the screen has been covered and shown again.
    GameController::Instance().ShowSyncTimeView();
    PassSeconds(0.5f);
    UIFrame::Main()->CloseCurrentWindow();  // so the settings show again
    PassSeconds(0.5f);
    choose(0);
    EXPECT_EQ(Read("SettingView", "Title"), "Settings");
}

TEST_F(SettingsTest, TheScreenBehindFollowsTheLanguage) {
    const auto change = [](const char* language) {
        GameController::Instance().SetLanguage(language);
        EventCenter::OnChangeLanguage.Invoke();
        PassSeconds(1.1f);  // clocks are written once a second
    };
    const auto englishWords = [](const SceneObject& screen) {
        // Tags are cut out first, as the letters of <color=red> would count as a word. Three
        // letters in a row make one, so "HP" may stay in a Chinese text while "Max" is found.
        const std::regex tag("<[^>]*>"), word("[A-Za-z]{3}");
        std::string found;
        for (const Text* text : screen.AllBelow<Text>())
            if (std::regex_search(std::regex_replace(text->text, tag, ""), word)) found += text->name() + ": " + text->text + "\n";
        return found;
    };
    int screens = 0;
    for (const std::string& id : UISettings::ScreenIds()) {
        Open(id);
        // Screens on which the settings button can't be touched are passed over.
        if (!TapScript::TouchPoint("NavigationBar/SettingBtn")) continue;
        ++screens;
        Play("NavigationBar/SettingBtn");
        ASSERT_TRUE(IsOpen("SettingView")) << "over " << id;
        // The settings still lie on top here, so the screen behind them has to change while it is
        // covered.
        change("cn");
        EXPECT_EQ(englishWords(Screen(id)), "") << "on " << id;
        change("en");
    }
    // If the button could be touched nowhere, the loop would check nothing and still pass. This
    // sets the least number of screens it must have reached.
    EXPECT_GE(screens, 10);
}

TEST_F(SettingsTest, TheConsoleOpensForDevelopersWhoTapQuickly) {
    // The presses of one call follow each other without a frame between them. The 0.6 seconds
    // after them are long enough to break the row, so 9 and then 1 don't count as 10.
    const auto tap = [](int times) {
        for (; times > 0; --times) ButtonOf("SettingView", "DebugBtn").Press();
        PassSeconds(0.6f);
    };
    Console::isTestDevice = false;
    Open("SettingView");
    tap(10);
    EXPECT_FALSE(IsOpen("BackdoorView"));
    Console::isTestDevice = true;
    Open("SettingView");
    tap(9);
    tap(1);
    EXPECT_FALSE(IsOpen("BackdoorView")) << "that was a pause";
    tap(10);
    EXPECT_TRUE(IsOpen("BackdoorView"));
    // The flag is static and would stay on for the tests that follow.
    Console::isTestDevice = false;
}

TEST_F(SettingsTest, OnlySupportCanReadThePlayersId) {
    ServiceSetting::ForceChangePlayerId("--");
    EXPECT_EQ(SettingVC::GetPlayerId(), "") << "no key";
    Open("SettingView");
    EXPECT_FALSE(ButtonOf("SettingView", "CopyPlayerIdBtn").object().activeSelf());
    GameBaseConfig config;
    // Sixteen characters are a 128-bit AES key, and also the length AES needs for the starting
    // block.
    config.AESKEY = config.AESIV = "0123456789abcdef";
    GameConst::SetBaseConfig(config);
    // The expected text is built with the game's own helpers. So this checks which id is
    // encrypted, with which key, and that it is written as Base64, but not the cipher itself.
    EXPECT_EQ(SettingVC::GetPlayerId(), GameUtil::Base64Encode(AesCrypt::EncryptStringToBytes(UserAttribute::GetDeviceId(), config.AESKEY, config.AESIV)));
    Open("SettingView");
    EXPECT_TRUE(Read("SettingView", "PlayerIdText").ends_with("..."));
    Play("SettingView/CopyPlayerIdBtn");
    EXPECT_EQ(Read("TipsTextView", "TipsText"), "Copied");
    // Takes the key away again, so that later tests begin without one.
    GameConst::SetBaseConfig({});
}

TEST_F(SettingsTest, ALetterNeedsAnAddress) {
    struct Case {
        const char *address, *letter, *tip;
    };
    // Each case gets one step further than the one before: no address, one without a dot after the
    // @, a good one without a letter, and last a complete message that fails only for want of a
    // connection.
    const Case cases[] = {{"", "Hello", "Please enter your e-mail address."},
                          {"ada@home", "Hello", "That isn't an e-mail address."},
                          {"ada@home.org", "", "Please write something first."},
                          {"ada@my-home.org", "Hello", "No internet connection."}};
    Open("UserFeedbackView");
    const auto write = [](const char* field, const char* text) { Screen("UserFeedbackView").transform().FindDescendant(field)->Get<InputField>()->SetText(text); };
    for (const Case& c : cases) {
        write("EmailInputField", c.address);
        write("FeedbackInputField", c.letter);
        Play("UserFeedbackView/SubmitBtn");
        EXPECT_EQ(Read("TipsTextView", "TipsText"), c.tip);
    }
    // Only the complete letter switches the button off. Had an earlier case done so, the next tap
    // couldn't have brought its own tip. Opening the screen again switches it on.
    EXPECT_FALSE(ButtonOf("UserFeedbackView", "SubmitBtn").interactable);
    Open("UserFeedbackView");
    EXPECT_TRUE(ButtonOf("UserFeedbackView", "SubmitBtn").interactable);
}

TEST_F(SettingsTest, PowerThatGrowsIsCountedUp) {
    // Starts a gain, lets the given time pass and returns the counted power and the gain as one
    // text, such as "1050 +50".
    const auto grow = [](int32_t from, int32_t by, float seconds) {
        GameController::Instance().ShowCombatPowerView(from, by);
        PassSeconds(seconds);
        return Read("CombatPowerChangeView", "CombatText") + " " + Read("CombatPowerChangeView", "IncreasmentText");
    };
    // Makes the view ready before the first gain, so that its group can be looked up here.
    GameController::Instance().PrepareCombatPowerView();
    const Transform& group = *Screen("CombatPowerChangeView").transform().FindDescendant("CombatPowerGroup");
    grow(1000, 20, 0.5f);
    // Half a second into the first gain of 20 another 30 arrive, so the view must end at 1050 and
    // show the sum of both.
    EXPECT_EQ(grow(1020, 30, 1.2f), "1050 +50") << "the second gain is added while the first is counted";
    grow(1050, 5, 0.1f);  // while it waits to go
    EXPECT_EQ(Read("CombatPowerChangeView", "CombatText"), "1050");
    PassSeconds(1.9f);
    // The gain of 5 wasn't shown after 0.1 seconds, but must be after 2 seconds in all.
    EXPECT_EQ(Read("CombatPowerChangeView", "CombatText"), "1055") << "it comes again";
    PassSeconds(1.5f);
    // Hidden means shrunk to no width here, 3.5 seconds after the last gain.
    EXPECT_EQ(group.localScale().x, 0);
}

}  // namespace
