// The hub between the battles: what comes by itself, and what the phone does to the game.
#include <unistd.h>

#include <fstream>

#include "GameTest.hpp"
#include "app/console/Console.hpp"
#include "app/hub/ActivityController.hpp"
#include "app/hub/PopScreenController.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "services/AppData.hpp"
#include "services/notifications/LocalNotificationService.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/popups/DialogViewProperties.hpp"

namespace {

// At home, with the first battle behind.
class HubTest : public GameTest {
protected:
    // Begin comes after the clock is replaced, so the first start runs on scripted time. The guide
    // is set on the player whom that start has made, and the second start then meets someone who
    // is past the tutorial.
    HubTest() {
        Clock::Replace(clock);
        Begin();
        Player().SetGuideId(GameConst::GUIDE_9);
        StartAgain();
    }
    ~HubTest() override { Clock::Replace(nullptr); }

    // The device's clocks go on too.
    void PassSeconds(double seconds) {
        // The clock moves before the frame, so that a frame sees the time it stands for. Half a
        // second is ten steps of 0.05, or eleven when the rounded sum stays just below the limit.
        for (double passed = 0; passed < seconds; passed += 0.05) {
            clock->Advance(0.05);
            FrameLoop::Step(0.05);
        }
    }
    static std::shared_ptr<DialogViewProperties> Notice(const std::string& content) {
        auto notice = std::make_shared<DialogViewProperties>();
        notice->content = content;
        return notice;
    }
    // A text on a screen; empty if the screen doesn't show.
    static std::string Read(const char* screen, const char* text) {
        // The screen is the one thing checked here. The named text must exist somewhere below it
        // and carry a Text component, because both results are used directly.
        return Shows(screen) ? UIFrame::Main()->Find(screen)->object().transform().FindDescendant(text)->object().Get<Engine::Text>()->text : "";
    }
    static std::string ShownNotice() { return Read(ViewConst::VIEW_DIALOG, "Content"); }

    // It starts at noon, so a test gets to midnight with 12 hours and to one o'clock the next day
    // with 13.
    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>(DateTime(2026, 5, 18, 12));
};

TEST_F(HubTest, PopupsWaitForTheirScreenAndForEachOther) {
    PopScreenController& queue = PopScreenController::Instance();
    // The same window is queued under different contents, so the text on show tells which entry
    // has come.
    const auto wait = [&](const char* content, const char* trigger) { queue.ShowPopScreenFromQueue(ViewConst::VIEW_DIALOG, Notice(content), trigger); };
    wait("one", ViewConst::VIEW_LEVEL);
    wait("two", ViewConst::VIEW_LEVEL);
    // This one is bound to the shop, which the test doesn't open. It must neither follow "two" nor
    // count as waiting for the level screen at the end.
    wait("elsewhere", ViewConst::VIEW_SHOP);
    PassSeconds(0.5);
    EXPECT_EQ(ShownNotice(), "one");
    UIFrame::Main()->CloseWindow(ViewConst::VIEW_DIALOG);
    PassSeconds(0.5);
    EXPECT_EQ(ShownNotice(), "two");
    // Nothing further is queued for the level screen by now: the window on show still counts until
    // it is closed.
    EXPECT_TRUE(queue.CurScreenHasWindowToShow());

    // The window is closed without telling anybody, as when the record was replaced.
    wait("three", ViewConst::VIEW_LEVEL);
    UIFrame::Main()->CloseAllWindows();
    PassSeconds(0.5);
    // Going to the level tab makes the queue look again. Without that step it would still take
    // "two" for open, since nobody reported its end, and "three" would have to wait.
    GameController::Instance().HandleNavigateTabValueChanged(int32_t(NavigationToggleType::Level));
    PassSeconds(0.5);
    EXPECT_EQ(ShownNotice(), "three");
    UIFrame::Main()->CloseWindow(ViewConst::VIEW_DIALOG);
    PassSeconds(0.5);
    EXPECT_EQ(ShownNotice(), "");
    EXPECT_FALSE(queue.CurScreenHasWindowToShow());
}

TEST_F(HubTest, TheHangarLeadsBackToTheMapUntilThereIsGear) {
    // The same taps are played before and after the gear is given, so the gear alone accounts for
    // the other screen behind the back button.
    const auto goBack = [] { Play("NavigationBar/Fighter; FighterSelectView/BackBtn; wait 1"); };
    Console::Execute("unlockstage 2");
    ASSERT_TRUE(Player().EquipNavToggleLocked());
    goBack();
    EXPECT_TRUE(Shows(ViewConst::VIEW_LEVEL));
    Console::Execute("giveequipcomp 120 1 1");
    goBack();
    EXPECT_TRUE(Shows(ViewConst::VIEW_EQUIP_COMP));
}

// In his first battle a new player is told in passing; at home so that he can't miss it.
TEST_F(HubTest, WhoseProgressIsntStoredIsToldOnceHeCanSeeIt) {
    // A plain file stands where the path below needs a folder, so nothing can be created under it,
    // whatever rights the user has. The process id keeps test runs that go on side by side apart.
    const std::filesystem::path inTheWay = std::filesystem::temp_directory_path() / ("no-folder-" + std::to_string(getpid()));
    std::ofstream(inTheWay) << "x";
    End();
    Preferences::Open(inTheWay / "values.db");
    // The text is looked up at the call and not here, because the game has just been ended and
    // starts again below.
    const auto warning = [] { return TextLocalization::GetLocalization("storage_full"); };
    Begin();
    // The guide step set in the constructor isn't in this store, so the player counts as new and
    // isn't at home. He gets the warning as a passing tip, not as a dialog.
    EXPECT_FALSE(Shows(ViewConst::VIEW_LEVEL));
    EXPECT_EQ(UIFrame::Main()->Find(ViewConst::VIEW_TIPSTEXT)->transform().FindDescendant("TipsText")->Get<Engine::Text>()->text, warning());
    // Ending the tutorial and dropping the running battle by hand makes the next start lead home,
    // where the same warning has to come as a dialog.
    Player().SetGuideId(GameConst::GUIDE_9);
    Player().ClearBattlingStage(true);
    End();
    Begin();
    PassSeconds(0.5);
    EXPECT_EQ(ShownNotice(), warning());
    EXPECT_NE(log.errors(), "");
    log.Clear();
    std::filesystem::remove(inTheWay);
}

TEST_F(HubTest, WhoWasAwayForFiveMinutesIsRewarded) {
    // The clock jumps between pause and return without a frame, so the time counts as absence and
    // not as play. The half second afterwards lets the window open.
    const auto leaveFor = [this](int32_t seconds) {
        FrameLoop::NotifyPause(true);
        clock->Advance(seconds);
        FrameLoop::NotifyPause(false);
        PassSeconds(0.5);
    };
    // The border is 300 s. 290 stays ten below it and 310 goes ten beyond, which leaves room for
    // the half seconds played in between.
    leaveFor(290);
    EXPECT_FALSE(Shows(ViewConst::VIEW_OFFLINE));
    leaveFor(310);
    EXPECT_TRUE(Shows(ViewConst::VIEW_OFFLINE));
    Play("OfflineView/CloseBtn; wait 1");
    leaveFor(60);
    EXPECT_FALSE(Shows(ViewConst::VIEW_OFFLINE)) << "nobody is asked again at once";
    // Two long absences follow each other with the window left open. If the second had queued
    // another window, that one would show after the single tap on GetBtn.
    leaveFor(7200);
    leaveFor(7200);
    Play("OfflineView/GetBtn; wait 1");
    EXPECT_FALSE(Shows(ViewConst::VIEW_OFFLINE)) << "it waits once, not twice";
}

TEST_F(HubTest, TheSignForAMergeComesWithTheThirdPiece) {
    // The flag is the expected answer after the first, second and third piece of the same kind.
    // The check for a possible merge and the one for the button must change together.
    for (const bool isThird : {false, false, true}) {
        Console::Execute("giveequipcomp 106 1 1");
        EXPECT_EQ(Player().HaveCanMergeEquipComp(), isThird);
        EXPECT_EQ(Player().IsComposeBtnShow(), isThird);
    }
}

// It is stored once a minute, because a phone may kill the game without notice.
TEST_F(HubTest, TheTimePlayedIsNoAbsence) {
    // No time passes between the two calls, so this adds no absence: it just makes the game store
    // what has been played so far.
    const auto leave = [] {
        FrameLoop::NotifyPause(true);
        FrameLoop::NotifyPause(false);
    };
    leave();
    // The earlier value is captured when the lambda is made, right after a store, so stored()
    // gives the growth since then and not the total.
    const auto stored = [before = Player().PlayingTimeForOfflineReward()] { return Player().PlayingTimeForOfflineReward() - before; };
    PassSeconds(62);
    // Nobody has left during these 62 s, so the value comes from the store at the full minute:
    // about 60, and not 62. After 30 s more, leaving brings the rest: 62 + 30 = 92.
    EXPECT_NEAR(stored(), 60, 2);
    PassSeconds(30);
    leave();
    EXPECT_NEAR(stored(), 92, 2);
    PassFrames(300, 0.1);
    leave();
    EXPECT_NEAR(stored(), 122, 4) << "a phone that manages ten frames a second played as long";
}

TEST_F(HubTest, ThePosterComesAtEachStart) {
    // StartAgain hands back the screens that the start has brought. Counting them also catches a
    // poster that comes twice.
    const auto comes = [this] { return std::ranges::count(StartAgain(), ViewConst::VIEW_FIGHTER_POSTER_VIEW); };
    EXPECT_EQ(comes(), 1);
    Console::Execute("unlockfighter 4");
    EXPECT_EQ(comes(), 1) << "also to whoever has that fighter";
}

TEST_F(HubTest, TheButtonOfTheSevenDaysGoesWithTheLastGift) {
    for (int day = 1; day <= 7; ++day) {
        SCOPED_TRACE(day);
        Play("LevelView/SevenDaysBtn; 7DaysLoginView/ReceiveButton; ExtraRewardView/GetSingleBtn; GetRewardView; 7DaysLoginView/CloseBtn; wait 1");
        // After the gifts of days 1 to 6 the button stays, and after the seventh it goes at once,
        // without a new start.
        EXPECT_EQ(TapScript::TouchPoint("LevelView/SevenDaysBtn").has_value(), day < 7);
        clock->Advance(86400);
        StartAgain();
    }
    // The loop has ended with a start on the eighth day, so the button must also stay away then.
    EXPECT_FALSE(TapScript::TouchPoint("LevelView/SevenDaysBtn"));
}

// Energy and an event's entry are the price of a flight: not of one that never began, nor twice for one that was cut off.
TEST_F(HubTest, AFlightIsPaidOnceAndOnlyIfItBegins) {
    Console::Execute("unlockstage 9");  // each event has one difficulty yet
    Player().SetGuideId(GameConst::GUIDE_9);
    CloseWhatTheStartBrings();
    const auto stages = []() -> StageConfig& { return *DataManager::Instance().stageConfig; };  // each start reads the tables anew
    constexpr int32_t gems = 11, endless = 31;
    const auto enter = [](int32_t activity) { ActivityController::Instance().HandleActivityEnterButtonClick(activity, false); };
    const auto enteredOf = [](int32_t activity) { return Player().ActivityRecordOrNew(activity).enterCount; };
    // One way into a battle: where its map's name stands in the tables, how the player enters, the
    // energy it costs, and the event whose entries are counted, with 0 for a plain stage.
    struct Way {
        const char* name;
        std::function<std::string&()> map;
        std::function<void()> enter;
        int32_t price;
        int32_t activity;
    };
    const Way ways[] = {
        {"a stage", [&]() -> std::string& { return stages().stageDic[Player().SelectedStageID()].mapSceneName; }, [] { Play("LevelView/SureBtn"); }, 5, 0},
        {"an event", [&]() -> std::string& { return stages().dailyStageDic[90001].mapSceneName; }, [&] { enter(gems); }, 8, gems},
        {"endless sky", [&]() -> std::string& { return stages().infiniteStageDic[80001].segments[0].mapSceneName; }, [&] { enter(endless); }, 8, endless},
    };
    for (const Way& way : ways) {
        SCOPED_TRACE(way.name);
        const int32_t energy = Player().EnergyCount();
        // The flight can't begin with a map that doesn't exist. exchange puts the wrong name into
        // the table and returns the right one, which is needed again below.
        const std::string map = std::exchange(way.map(), "Nowhere");
        way.enter();
        const bool isTold = PassUntil([] { return Shows(ViewConst::VIEW_DIALOG); });
        // The name is put back before the assertion, so that a failure leaves the table whole, and
        // before the dialog is confirmed, because that tries the same flight again.
        way.map() = map;
        ASSERT_TRUE(isTold);
        EXPECT_EQ(Player().EnergyCount(), energy);
        EXPECT_EQ(enteredOf(way.activity), 0);
        EXPECT_FALSE(Player().HasBattlingStage());

        Play("DialogView/ConfirmBtn; wait BattleView");
        // The failed attempt took nothing and this one takes the price once: for an event 8 energy
        // and one entry, not 16 and two.
        EXPECT_EQ(Player().EnergyCount(), energy - way.price);
        EXPECT_EQ(enteredOf(way.activity), way.activity ? 1 : 0);
        const int32_t stage = StageController::Instance()->currStageId();

        // The game ends in the middle of the flight. Going on must lead to the same stage with
        // full hit points, as he had only just taken off.
        End();
        Begin();
        Play("ContinueBattleView/ConfirmBtn; wait BattleView");
        EXPECT_EQ(StageController::Instance()->currStageId(), stage);
        EXPECT_EQ(StageController::Instance()->GetPlayerAircraft()->hp(), StageController::Instance()->GetPlayerAircraft()->hpMAX());

        End();
        Begin();
        UIFrame::Main()->CloseAllWindows();  // the offer to go on, as when the record was replaced
        PassSeconds(0.5);
        GameController::Instance().HandleNavigateTabValueChanged(int32_t(NavigationToggleType::Level));
        PassSeconds(0.5);
        // He enters the same way again instead of accepting the offer. The flight on record is
        // already paid for, so energy and entries must stand where they stood after the first
        // take-off.
        way.enter();
        EXPECT_TRUE(PassUntil([] { return Shows("BattleView"); }));
        EXPECT_EQ(Player().EnergyCount(), energy - way.price);
        EXPECT_EQ(enteredOf(way.activity), way.activity ? 1 : 0);
        // The next way in expects that no battle is on record, so this one is dropped before the
        // new start.
        Player().ClearBattlingStage(true);
        StartAgain();
    }
}

TEST_F(HubTest, WhoGivesAnInterruptedBattleUpForAnotherStageBeginsThatOneAnew) {
    Console::Execute("unlockstage 9");
    CloseWhatTheStartBrings();
    Data::BattlingPrstData flight;
    flight.stageId = 10002;
    flight.waveIndex = 2;
    flight.playerHP = flight.playerHPMax = 100;
    Player().SetBattlingData(flight);
    // The test needs two different stages: the button starts the selected one, while the record
    // belongs to 10002. The new battle must begin at wave 0, not at 2, and cost its own 5 energy.
    ASSERT_NE(Player().SelectedStageID(), flight.stageId);
    const int32_t energy = Player().EnergyCount();
    Play("LevelView/SureBtn; wait BattleView");
    EXPECT_EQ(StageController::Instance()->battleData.currWaveIndex, 0);
    EXPECT_EQ(Player().EnergyCount(), energy - 5);
}

TEST_F(HubTest, AnInterruptedBattleIsForgottenWhenItsStageIsGone) {
    // The record is taken by value and as auto, so one lambda serves both kinds of battle. An
    // ASSERT that fails leaves just the lambda, and the other stages are still tried.
    const auto goOn = [](auto flight, int32_t goneStage) {
        SCOPED_TRACE(goneStage);
        flight.stageId = goneStage;
        Player().SetBattlingData(flight);
        ASSERT_TRUE(Player().HasBattlingStage());
        GameController::Instance().ContinueUnfinishedBattle();
        EXPECT_FALSE(Player().HasBattlingStage());
    };
    goOn(Data::BattlingPrstData(), 29000);
    goOn(Data::BattlingPrstData(), 99000);
    goOn(Data::InfBattlingPrstData(), 89000);
}

// An update has made the stage shorter than the player had come already.
TEST_F(HubTest, AnInterruptedBattleThatHasNoWaveLeftIsWon) {
    Console::Execute("unlockstage 3");  // the first battles cost nothing
    Data::BattlingPrstData flight;
    // The last unlocked stage hasn't been won yet, so that it is finished at the end can only come
    // from this record.
    flight.stageId = Player().GetLastUnlockStageId(LevelMode::Normal);
    flight.waveIndex = 30;
    flight.playerHP = flight.playerHPMax = 100;
    // The stars collected before the interruption must be paid out with the victory: 700 on top of
    // what he had.
    flight.items = {{ItemType::Star, 700}};
    Player().SetBattlingData(flight);
    const int32_t stars = Player().StarCount(), energy = Player().EnergyCount();
    GameController::Instance().ContinueUnfinishedBattle();
    EXPECT_TRUE(PassUntil([] { return Shows(ViewConst::BATTLE_VICTORY); }));
    EXPECT_EQ(Player().StarCount(), stars + 700);
    EXPECT_EQ(Player().EnergyCount(), energy) << "it was paid for";
    EXPECT_TRUE(Player().IsStageFinished(flight.stageId));
}

// At the start there was no network. The login that comes later brings another record, and closes all windows.
TEST_F(HubTest, WhatALateRecordClosesIsOfferedOnceMore) {
    Data::BattlingPrstData flight;
    flight.stageId = 10001;
    flight.waveIndex = 2;
    flight.playerHP = flight.playerHPMax = 100;
    Player().SetBattlingData(flight);
    Preferences::Flush();
    End();
    // The two hours pass while no game is running, far more than the five minutes from which an
    // absence is rewarded.
    clock->Advance(7200);
    Begin();
    PassSeconds(0.5);
    EXPECT_TRUE(Shows(ViewConst::VIEW_OFFLINE));
    Player().onUserDataVerifyNotCorrect.Invoke();
    // ElementsAre also checks the order, and that no window comes twice: the offline reward, open
    // before the record came, must return after the other two.
    EXPECT_THAT(CloseWhatTheStartBrings(), testing::ElementsAre(ViewConst::VIEW_DIALOG, ViewConst::VIEW_CONTINUEBATTLE, ViewConst::VIEW_OFFLINE));
}

TEST_F(HubTest, EnergyComesBackOnceAnInterval) {
    // The clock and the countdown move once a second each, here not together: energy is spent when only the clock has moved.
    FrameLoop::NotifyPause(true);
    PassSeconds(0.5);
    FrameLoop::NotifyPause(false);
    // This stops at the frame in which the clock's second changes, so the energy below is spent
    // right after that change.
    for (const int32_t now = AppData::nowUtcSec(); AppData::nowUtcSec() == now;) PassSeconds(0.05);
    // Whatever he has, ENERGY_LIMIT - 2 is left: with 10 above the limit, 12 are spent. So energy
    // is recovering, and one point more doesn't fill it up.
    Player().ConsumeEnergyForStage(Player().EnergyCount() - GameConst::ENERGY_LIMIT + 2);
    const int32_t before = Player().EnergyCount();
    // Two seconds before the interval ends nothing may have come; four seconds later exactly one
    // point must be there. The slack covers the clock and the countdown being out of step.
    PassSeconds(GameConst::ENERGY_RECOVER_INTERVAL - 2);
    EXPECT_EQ(Player().EnergyCount(), before);
    EXPECT_LE(GameController::Instance().GetEnergyRcvrRemaining(), 4);
    PassSeconds(4);
    EXPECT_EQ(Player().EnergyCount(), before + 1);

    // Away and back: the tick runs once a second, not twice.
    for (int i = 0; i < 3; ++i) FrameLoop::NotifyPause(i % 2 == 0), FrameLoop::NotifyPause(i % 2 == 1);
    int ticks = 0;
    GameController::Instance().onEnergyRcvrTimeUpdate.AddListener([&ticks](int32_t) { ++ticks; });
    PassSeconds(10);
    // A tick that had been started twice would give about 20 in these ten seconds. The lower bound
    // allows for where in a second the counting begins.
    EXPECT_LE(ticks, 10);
    EXPECT_GE(ticks, 8);

    // The game's time jumps back two hours. The countdown must still go on: after 100 s at least
    // 90 must be gone from the interval.
    AppData::SetTimeStartingPoint(AppData::nowUtcSec() - 7200);
    PassSeconds(100);
    EXPECT_LE(GameController::Instance().GetEnergyRcvrRemaining(), GameConst::ENERGY_RECOVER_INTERVAL - 90) << "a server has put the phone's clock right";
}

TEST_F(HubTest, EnergyMayArriveUnderAnotherWindow) {
    Console::Execute("itemdiamond 1000");
    GameController& hub = GameController::Instance();
    hub.HandleEnergyPlusBtnClick();
    // The dialog now lies over the energy window. The purchase must be credited all the same,
    // leave the dialog open and log no error.
    hub.ShowDialogView("", "", {}, {}, false);
    PassSeconds(0.5);
    const int32_t energy = Player().EnergyCount();
    Player().GetEnergy(EnergyAcquireWay::Diamond);
    EXPECT_GT(Player().EnergyCount(), energy);
    EXPECT_TRUE(Shows(ViewConst::VIEW_DIALOG));
    EXPECT_EQ(log.errors(), "");
}

TEST_F(HubTest, ANewDayBringsItsThings) {
    const Transform& home = UIFrame::Main()->Find(ViewConst::VIEW_LEVEL)->object().transform();
    const auto hasMissionDot = [&home] { return home.FindDescendant("DailyMissionRedDot")->object().activeSelf(); };
    while (Player().HaveCanGetDailyGift()) Player().OpenDailyGiftBox(1, true);
    // The gift boxes have just been emptied, so the dot can't come from them.
    EXPECT_TRUE(hasMissionDot());
    // One o'clock the next day, without a new start: the running game has to notice the change of
    // date by itself, and gets two seconds for it.
    clock->Advance(13 * 3600);
    PassSeconds(2);
    EXPECT_TRUE(Player().HaveCanGetDailyGift());
    EXPECT_FALSE(hasMissionDot()) << "for yesterday's login";
}

TEST_F(HubTest, MidnightBringsEntriesThatCanBeBought) {
    constexpr int32_t gems = 11;
    const int32_t limit = DataManager::Instance().activityConfig->GetActivityDef(gems)->countPurchaseLimit;
    const auto offer = [](int32_t left) { return TextLocalization::FormatLocalization("activity_purchase_remain_count", left); };
    Console::Execute("itemdiamond 1000");
    // The whole limit is used up first, so the window must offer 0. It is closed and opened again
    // after midnight, so that its text is made anew.
    for (int32_t i = 0; i < limit; ++i) Player().PurchaseActivityCount(gems);
    GameController::Instance().ShowBuyActivityCountView(gems);
    PassSeconds(0.5);
    EXPECT_EQ(Read(ViewConst::VIEW_BUY_ACTIVITY_COUNT, "RemainCountText"), offer(0));
    UIFrame::Main()->CloseCurrentWindow();
    clock->Advance(12 * 3600);
    PassSeconds(2);
    GameController::Instance().ShowBuyActivityCountView(gems);
    PassSeconds(0.5);
    EXPECT_EQ(Read(ViewConst::VIEW_BUY_ACTIVITY_COUNT, "RemainCountText"), offer(limit));
}

// Keeps what a phone would be told.
class PlannedReminders : public ILocalNotification {
public:
    void ScheduleNotification(const LocalNotificationData& data) override {
        planned.push_back(Format("{0}: {1} d {2} h", data.notificationId, data.planTime.afterDays, data.planTime.hour));
    }
    void RegisterForNotifications() override {}
    void CancelNotification(int32_t id) override {
        // The colon belongs to the comparison: without it, cancelling 1 would also remove a
        // reminder with the id 10.
        std::erase_if(planned, [id](const std::string& reminder) { return reminder.starts_with(std::to_string(id) + ':'); });
    }
    void CancelAllNotification() override { planned.clear(); }
    void ClearAllNotification() override {}
    std::string GetOpenSource() override { return "chest_available_1"; }
    void OpenNotificationSettings() override {}
    std::vector<std::string> planned;
};

TEST_F(HubTest, RemindersAreMadeWhenThePlayerLeaves) {
    const auto phone = std::make_shared<PlannedReminders>();
    LocalNotificationService::Replace(phone);
    FrameLoop::NotifyPause(true);
    EXPECT_THAT(phone->planned, testing::IsEmpty()) << "nobody has been asked yet";
    FrameLoop::NotifyPause(false);
    LocalNotificationService::RegisterForNotifications();
    clock->utc = DateTime(2026, 5, 18, 21, 30);
    FrameLoop::NotifyPause(true);
    // At 21:30 the hour 18 is over for today, so reminder 2 is planned for tomorrow: "2: 1 d 18
    // h".
    EXPECT_THAT(phone->planned, testing::ElementsAre("1: 2 d 8 h", "2: 1 d 18 h", "3: 3 d 12 h", "4: 5 d 12 h", "5: 7 d 12 h", "6: 9 d 12 h"));

    Player().OpenChest(int32_t(OpenChestType::FreeLowEquip), true, 0);
    clock->utc = DateTime(2026, 5, 18, 23, 30);
    // Leaving is what makes the plan, so the game has to return and leave once more before the new
    // time shows in it.
    FrameLoop::NotifyPause(false);
    FrameLoop::NotifyPause(true);
    EXPECT_THAT(phone->planned, testing::Contains("2: 1 d 18 h")) << "it has been ready for an hour, but this evening is over";

    LocalNotificationService::CancelNotification(2);
    EXPECT_THAT(phone->planned, testing::SizeIs(5));
    EXPECT_EQ(LocalNotificationService::GetOpenSource(), "chest_available_1");
    LocalNotificationService::SetEnabled(false);
    // Init must keep to the player's choice and not switch the reminders on again.
    LocalNotificationService::Init();  // as at the next start
    FrameLoop::NotifyPause(false);
    FrameLoop::NotifyPause(true);
    EXPECT_THAT(phone->planned, testing::IsEmpty()) << "the player wants none";
    LocalNotificationService::SetEnabled(true);
    LocalNotificationService::Replace(nullptr);
}

TEST_F(HubTest, NoReminderFromBeforeTheStartPromisesAFreeChestThatIsGone) {
    struct Phone : PlannedReminders {
        // As clearing everything has no effect on this phone, the old reminder can go only if it
        // is cancelled by its id.
        void CancelAllNotification() override {}  // it has forgotten what an earlier process planned
    };
    const auto phone = std::make_shared<Phone>();
    phone->planned = {"2: 0 d 18 h"};
    LocalNotificationService::Replace(phone);
    LocalNotificationService::RegisterForNotifications();
    constexpr int32_t chest = int32_t(OpenChestType::FreeLowEquip);
    // The limit of ten rounds ends the loop even if the count doesn't fall. The checks below need
    // a player with no free chest left.
    for (int i = 0; i < 10 && Player().GetOpenChestRecord(chest).remainCount > 0; ++i) {
        Player().OpenChest(chest, true, 0);
        clock->Advance(900);
        PassSeconds(2);
    }
    FrameLoop::NotifyPause(true);
    EXPECT_THAT(phone->planned, testing::SizeIs(5));
    EXPECT_THAT(phone->planned, testing::Not(testing::Contains(testing::StartsWith("2:"))));
    FrameLoop::NotifyPause(false);
    LocalNotificationService::Replace(nullptr);
}

TEST(NotificationPlanTimeTest, ARepeatedOneThatIsPastComesAtItsNextTime) {
    using RepeatMode = NotificationPlanTime::RepeatMode;
    const DateTime noon(2026, 5, 18, 12);
    struct Case {
        NotificationPlanTime plan;
        int32_t days;
    };
    // At noon, 8 h daily is past and comes tomorrow, while 12 h is right now and stays today. A
    // plan for tomorrow isn't moved. Weekly gives 7 days and monthly 30, and without repetition
    // the past time stays at 0.
    const Case cases[] = {{{0, 8, 0, RepeatMode::Daily}, 1},  {{0, 12, 0, RepeatMode::Daily}, 0},   {{1, 8, 0, RepeatMode::Daily}, 1},
                          {{0, 8, 0, RepeatMode::Weekly}, 7}, {{0, 8, 0, RepeatMode::Monthly}, 30}, {{0, 8, 0, RepeatMode::None}, 0}};
    for (const Case& c : cases) EXPECT_EQ(c.plan.DaysFrom(noon), c.days) << NameOf(c.plan.repeatMode) << ' ' << c.plan.hour;
}

}  // namespace
