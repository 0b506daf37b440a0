// The developers' console.
#include "GameTest.hpp"
#include "app/console/Console.hpp"
#include "config/GameConst.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Platform.hpp"
#include "services/AppData.hpp"
#include "stage/controller/StageController.hpp"

namespace {

// Runs console commands against the whole game and looks for their effect in the player's record,
// the battle's debug values, the clock and the stored preferences. Every test starts from a game
// that has already begun; those that need a restart call End() and Begin() themselves.
class ConsoleTest : public GameTest {
protected:
    ConsoleTest() { Begin(); }
    static size_t PieceCount() {
        EquipData::CompEntities owned;
        Player().GetOwnedEquipEntities(owned);
        return owned.size();
    }
};

TEST_F(ConsoleTest, OpensOnlyWhereItMay) {
    GameController::Instance().ShowBackdoorView();
    EXPECT_FALSE(Shows(ViewConst::VIEW_BACKDOOR));
    Settings::Override(R"({"developerConsole": true})");
    GameController::Instance().ShowBackdoorView();
    EXPECT_TRUE(Shows(ViewConst::VIEW_BACKDOOR));
    // Drops the override, so that the chosen server alone can allow the console below.
    Settings::Reload();
    EXPECT_FALSE(Console::IsAllowed());
    ServiceSetting::SwitchServiceInfo(ServiceSetting::CustomServerId, "http://mistyped.example");
    EXPECT_TRUE(Console::IsAllowed()) << "the way back for who can't reach the server that he chose";
}

TEST_F(ConsoleTest, CommandsDoWhatTheySay) {
    const int32_t stars = Player().StarCount();
    const size_t pieces = PieceCount();
    const auto now = [] { return AppData::LocalNow().ToText(); };
    EXPECT_FALSE(Console::Execute(""));
    // One letter more than a real command: a word must match whole, not by its beginning.
    EXPECT_FALSE(Console::Execute("itemstars 5"));
    // True means that the word is known, not that the arguments were of use: "itemstar abc" passes
    // too. Capitals don't matter.
    for (const char* line :
         {"ITEMSTAR 1000", "itemstar abc", "itemstar", "giveequipcomp 101 5 2", "unlockstage 3", "godmode on", "atk 77", "changetime 2030-01-02 08:00:00"})
        EXPECT_TRUE(Console::Execute(line)) << line;
    // Exactly 1000 more, so the two itemstar lines without a number added nothing.
    EXPECT_EQ(Player().StarCount(), stars + 1000);
    EXPECT_EQ(PieceCount(), pieces + 2);
    EXPECT_EQ(Player().GetStageRecordCount(), 2);
    EXPECT_TRUE(BattleData::prstDebugAttr.godMode);
    EXPECT_EQ(BattleData::prstDebugAttr.atk, 77);
    EXPECT_EQ(now(), "2030-01-02 08:00:00");
}

// With and without arguments. Nobody may fall over what a tester types.
TEST_F(ConsoleTest, NoCommandFails) {
    log.Clear();
    for (const std::string& word : Console::Commands())
        for (const char* arguments : {"", " x", " 1 2 3"}) Console::Execute(word + arguments);
    // Other errors may be logged here; only those that speak of a console command count.
    EXPECT_THAT(log.errors(), testing::Not(testing::HasSubstr("console command")));
}

TEST_F(ConsoleTest, AnotherServerIsAnotherPlayer) {
    // Anything but -1, so that the -1 after the restart shows a new record and not an untouched
    // one.
    Player().SetGuideId(GameConst::GUIDE_9);
    Console::Execute("switchserver 1");
    EXPECT_TRUE(Platform::wantsToQuit);
    PassSeconds(2);  // what still happens until the window closes
    End();
    EXPECT_THAT(Preferences::Keys(), testing::ElementsAre("service_setting"));
    Begin();
    EXPECT_EQ(Player().GuideId(), -1);
    EXPECT_EQ(Player().OpenGameCount(), 1);
    EXPECT_EQ(ServiceSetting::selectServerInfoId(), 1);
}

TEST_F(ConsoleTest, TheGamePlaysByItselfUntilThreeFingersStopIt) {
    Player().SetGuideId(GameConst::GUIDE_1);
    Console::Execute("autoplay 1 9999");
    const auto wins = [] { return PassUntil([] { return Shows(ViewConst::BATTLE_VICTORY); }, 400); };
    EXPECT_TRUE(wins());
    // The old victory has to go and a new battle's player has to be there, or the next wins()
    // would be content with the same screen.
    EXPECT_TRUE(PassUntil([] { return !Shows(ViewConst::BATTLE_VICTORY) && GameController::battleData().GetPlayerTransform(); }, 60));
    EXPECT_TRUE(wins());

    for (const char* command : {"unlockstage 13", "itemexp 9000"}) Console::Execute(command);
    PassUntil([] { return !Shows(ViewConst::BATTLE_VICTORY); });
    Player().SetSelectedStageID(20001);
    EXPECT_TRUE(PassUntil([] { return Shows(ViewConst::BATTLE_MULTI_REWARD_POP); }, 400));
    EXPECT_TRUE(wins()) << "several cards at once don't hold it up";
    Player().KeepPaidFlight(80001);
    // Flush comes first, because End() keeps nothing that wasn't stored.
    Preferences::Flush(), End(), Begin();
    Console::Execute("autoplay");
    EXPECT_TRUE(PassUntil([] { return StageController::Instance()->IsBattlingState(); }, 60)) << "nor does the equipment of an endless flight";
    // Three different ids, none released, so that all are down at once.
    for (const int64_t finger : {11, 12, 13}) Input::Press(finger, {500, 500});
    // Six frames, in which the touches can be noticed.
    PassSeconds(0.1);
    EXPECT_FALSE(Scene::FindObject("AutoPlay"));
    EXPECT_EQ(log.errors(), "");
}

}  // namespace
