// Events and energy: entries and points cost what the buttons say.
#include "SeenVideos.hpp"
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "config/GameConst.hpp"

using namespace Kestrune;

namespace {

// Plays the event and energy windows with scripted taps and checks the player's diamonds, energy
// and entries against the numbers on the screens. The fixture starts SeenVideos and grants
// diamonds through the console before a test's body, and looks for logged errors after it. A test
// notes the counts first, taps, and then compares the difference with the price or the gain that
// the window shows. Tests that bend shared state, such as an event's duration or the player's
// energy, put it back themselves.
class EventsTest : public SampleGame<> {
protected:
    EventsTest() {
        SeenVideos::Begin();
        Console::Execute("itemdiamond 1000");
        // What the console logged during the preparation is dropped, so the check in the
        // destructor covers the test itself.
        log.Clear();
    }
    ~EventsTest() override {
        SeenVideos::End();
        EXPECT_EQ(log.errors(), "");
    }
    // The text has to begin with its number: std::stoi throws if it doesn't, and ignores what
    // follows the digits.
    static int32_t Number(const char* screen, const char* text) { return std::stoi(Read(screen, text)); }

    LogCapture log;
};

TEST_F(EventsTest, ADifficultyIsChosenOnceItIsUnlocked) {
    Open("ActivityView");
    Play("ActivityView/Gems/DiffLevelBtn; Blocker");
    EXPECT_FALSE(Scene::FindObject("DiffLevelDropdown")) << "a touch beside the list closes it";
    Play("ActivityView/Gems/DiffLevelBtn; DiffLevelDropdown/2/BgImage");
    EXPECT_EQ(Player().GetActivitySelectedLevel(1), 12);
    EXPECT_EQ(Screen("ActivityView").transform().FindDescendant("Gems")->FindDescendant("DiffTitleText")->Get<Text>()->text, "Hard");

    // The second tap falls on the list that the first has just opened. It must neither pick an
    // entry nor close the list.
    Play("twice ActivityView/Gems/DiffLevelBtn; wait 0.5");
    EXPECT_TRUE(Scene::FindObject("DiffLevelDropdown")) << "a quick second tap chooses nothing";
    EXPECT_EQ(Player().GetActivitySelectedLevel(1), 12);
    // Closes the list and opens it again, so that the window is closed while its list is still
    // showing.
    Play("Blocker; ActivityView/Gems/DiffLevelBtn; wait DiffLevelDropdown");
    UIFrame::Main()->CloseCurrentWindow();
    PassSeconds(0.5f);
    EXPECT_FALSE(Scene::FindObject("Blocker")) << "the list goes with its window";
    EXPECT_TRUE(Scene::FindObject("NavRoot")) << "and the tabs are back";
}

TEST_F(EventsTest, AnEntryCostsWhatItSays) {
    GameController::Instance().ShowBuyActivityCountView(11);
    PassSeconds(0.5f);
    const int32_t diamonds = Player().DiamondCount();
    EXPECT_EQ(Read("BuyActivityCountView", "RemainCountText"), "You can buy 3 more today");
    Play("BuyActivityCountView/DiamondPurchaseBtn");
    const int32_t left = diamonds - Number("BuyActivityCountView", "DiamondCostText");
    EXPECT_EQ(Player().DiamondCount(), left);
    EXPECT_FALSE(IsOpen("BuyActivityCountView"));
    Open("ActivityView");
    EXPECT_EQ(Screen("ActivityView").transform().FindDescendant("Gems")->FindDescendant("RemainCountText")->Get<Text>()->text, "Entries left: 3");

    GameController::Instance().ShowBuyActivityCountView(11);
    int32_t& duration = DataManager::Instance().activityConfig->activityDefDic[11].duration;
    // With no duration the event is over, although its window is still open. The config is shared,
    // so the old value is put back before anything is checked.
    const int32_t day = std::exchange(duration, 0);
    Play("BuyActivityCountView/DiamondPurchaseBtn");
    duration = day;
    EXPECT_EQ(Player().DiamondCount(), left) << "the event has just closed";
    EXPECT_FALSE(IsOpen("BuyActivityCountView"));
}

TEST_F(EventsTest, AFlightThatCantBePaidHasItsPriceInRed) {
    const auto isRed = [](const char* screen, const char* price) {
        const Color color = Screen(screen).transform().FindDescendant(price)->Get<Text>()->color;
        // Red is told by comparing two channels, so white or grey, where both are equal, doesn't
        // count as red.
        return color.r > color.b;
    };
    const int32_t energy = Player().EnergyCount();
    for (const bool isPoor : {true, false}) {
        // The command adds to what is there. With 30 energy the first round adds -29 and leaves 1,
        // the second adds 29 and is back at 30.
        Console::Execute("itemenergy " + std::to_string(isPoor ? 1 - energy : energy - 1));
        Open("ActivityView");
        EXPECT_EQ(isRed("ActivityView", "EnterButton/Cost/Count"), isPoor);
        EXPECT_EQ(isRed("ActivityView", "Gems/Cont/Buttons/SweepButton/Lines/SweepCost/Count"), isPoor);
        Open("LevelView");
        EXPECT_EQ(isRed("LevelView", "ConsumeTex"), isPoor);
    }
    Open("ActivityView");
    // No Open follows this change, so the price has to turn red on the screen that already shows.
    Console::Execute("itemenergy " + std::to_string(1 - energy));
    EXPECT_TRUE(isRed("ActivityView", "EnterButton/Cost/Count")) << "also while it is open";
    Console::Execute("itemenergy " + std::to_string(energy - 1));
}

TEST_F(EventsTest, EnergyForAVideoAndForDiamonds) {
    // Cuts off the leading "x" before the number is read, so "x5" gives 5.
    const auto count = [](const char* text) { return std::stoi(Read("BuyEnergyView", text).substr(1)); };  // "x5"
    Open("BuyEnergyView");
    const int32_t energy = Player().EnergyCount(), diamonds = Player().DiamondCount(), free = Player().RemainFreeEnergyCount();
    Play("BuyEnergyView/WatchAdBtn");
    EXPECT_EQ(Player().EnergyCount(), energy + count("FreeEnergyCountText"));
    EXPECT_EQ(Player().RemainFreeEnergyCount(), free - 1);
    EXPECT_FALSE(IsOpen("BuyEnergyView"));
    Open("BuyEnergyView");
    Play("BuyEnergyView/DiamondBtn");
    // Both gains are counted from the energy at the start: the one for the video and the one for
    // diamonds.
    EXPECT_EQ(Player().EnergyCount(), energy + count("FreeEnergyCountText") + count("DiamondEnergyCountText"));
    EXPECT_EQ(Player().DiamondCount(), diamonds - Number("BuyEnergyView", "DiamondCostText"));
}

}  // namespace
