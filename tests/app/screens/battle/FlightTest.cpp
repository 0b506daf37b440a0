// What a player does on the way through a battle besides flying: he chooses, stops, falls and flies on, or leaves.
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "app/screens/hub/SeenVideos.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/GameConst.hpp"
#include "engine/input/Input.hpp"
#include "stage/controller/StageController.hpp"

using namespace Kestrune;

namespace {

// Plays through the interruptions of a battle with real touches: pause, back key, card choices, a
// fall and leaving. Begin throws away the running stage and its stored record, so a test starts
// from a new battle, and Fall takes the fighter down to the revival screen. SeenVideos stands in
// for the video player, and its areSeen flag decides whether a video counts as watched to the end.
// Touch positions and Place are both in canvas units, so finger and fighter can be compared
// directly. The destructor expects that no errors were logged since the last Begin.
class FlightTest : public SampleGame<> {
protected:
    FlightTest() {
        while (Player().HaveGetAchieveReward()) Player().CollectStageReward(Player().StageRewardId(), false);
        Begin();
    }
    ~FlightTest() override {
        SeenVideos::End();
        EXPECT_EQ(log.errors(), "");
    }

    // A new battle, four seconds old.
    void Begin() {
        SeenVideos::Begin();
        Stage().ClearStage();
        // With the stored battle still there, opening the battle screen would carry it on instead
        // of starting a new one.
        Player().ClearBattlingStage(true);
        Open(ViewConst::BATTLE_MAIN);
        log.Clear();
    }
    static StageController& Stage() { return *StageController::Instance(); }
    static PlayerAircraft& Fighter() { return *Stage().GetPlayerAircraft(); }
    static bool CanTouch(const char* name) { return TapScript::TouchPoint(name).has_value(); }

    // Goes from the world through the stage camera to the screen and then to the canvas, where the
    // finger's positions are given too.
    static Vector2 Place() { return Canvas::ScreenToCanvas(Stage().stageCamera->WorldToScreen(Fighter().transform().position())); }

    // Whether the fighter follows a finger that comes down now.
    static bool CanSteer() {
        const float before = Fighter().transform().position().x;
        const Vector2 place = Place();
        // The finger moves towards the middle, so that the edge of the field can't stop the
        // fighter. From x = 100 it goes to -150.
        const float side = place.x > 0 ? -250 : 250;
        PressAt(place);
        MoveTo(place + Vector2(side, 0));
        PassSeconds(0.4f);
        Release();
        // The product is positive only if the fighter moved to the same side as the finger,
        // whichever side that was.
        return (Fighter().transform().position().x - before) * side > 0.1f;
    }
    static void Fall() {
        // Twice the full health is enough however much the fighter has at the moment.
        Fighter().curEntity()->DamageDmmediate(Fighter().hpMAX() * 2, false, true);
        Play("wait BattleRevivalView");
    }

    LogCapture log;
};

TEST_F(FlightTest, NothingMovesInThePauseAndTheFingerSteersRightAfterIt) {
    Play("BattleView/MenuBtn");
    const float time = Stage().battleData.waveElapsedTime;
    PassSeconds(2);
    // Exactly equal, not just near: the wave's clock must stand still in the pause.
    EXPECT_EQ(Stage().battleData.waveElapsedTime, time);
    Tap("ResumeBtn");
    EXPECT_TRUE(CanSteer());
    EXPECT_GT(Stage().battleData.waveElapsedTime, time);
}

TEST_F(FlightTest, AFingerThatWaitsElsewhereForTheEndOfThePauseDoesntPullTheFighter) {
    const Vector2 place = Place();
    PressAt(place);
    PassSeconds(0.5f);
    Play("BattleView/MenuBtn");
    Release();
    // A new finger comes down 300 to the left while the menu is open. After the pause the fighter
    // must stay where it was and not jump to it.
    PressAt(place + Vector2(-300, -200));
    Play("BattleMenuView/ResumeBtn");
    EXPECT_LT(glm::distance(Place(), place), 20);
    MoveTo(place + Vector2(-100, -200));
    PassSeconds(0.5f);
    // Steering goes by how far the finger moves, not by where it is: from -300 to -100 makes 200
    // to the right.
    EXPECT_NEAR(Place().x, place.x + 200, 40);
    Release();
}

TEST_F(FlightTest, TheThumbThatOpenedTheMenuSteersOnceTheOtherHandHasClosedIt) {
    TapAt(MiddleOf("MenuBtn"));
    PassSeconds(0.5f);
    // This finger stays down while the menu is closed by a second touch. Its later way from 200 to
    // 0 must then move the fighter 200 to the left.
    PressAt({200, -800});
    Play("BattleMenuView/ResumeBtn");
    const float before = Place().x;
    MoveTo({0, -800});
    PassSeconds(0.5f);
    EXPECT_NEAR(Place().x, before - 200, 40);
    Release();
}

TEST_F(FlightTest, TheBackKeyAnswersNoWindowThatATapHasJustUncovered) {
    Play("BattleView/MenuBtn");
    PressAt(MiddleOf("ResumeBtn"));
    Input::Release(1);
    // The key comes right after the finger is lifted, with no waiting in between. If it reached
    // the battle screen it would open the menu again, and the stage would be paused.
    PressBack();
    PassSeconds(0.5f);
    EXPECT_FALSE(Stage().IsPaused());
}

TEST_F(FlightTest, TheBackKeyStopsTheFightAndNeverEndsIt) {
    // The first back opens the menu and the second takes back just the question about leaving. One
    // more below closes the menu and lets the fight go on.
    Play("back; BattleMenuView/ExitBtn; back; wait 0.5");
    EXPECT_TRUE(IsOpen("BattleMenuView"));
    EXPECT_TRUE(CanTouch("BattleMenuView/ExitBtn")) << "the question is gone";
    Play("back; wait 0.5");
    EXPECT_FALSE(Stage().IsPaused());
    Fall();
    // After a fall the key has no effect, so nobody gives up a revival by accident.
    Play("back; wait 0.5");
    EXPECT_TRUE(IsOpen("BattleRevivalView"));
}

TEST_F(FlightTest, WhoLeavesIsAskedFirst) {
    Play("BattleView/MenuBtn; BattleMenuView/ExitBtn; BattleMenuView/CancelTipsBtn; BattleMenuView/CloseBtn");
    EXPECT_TRUE(Stage().IsBattlingState());
    Console::Execute("itemexp 20000");  // a new level
    // Whoever leaves first sees his new level, then the reward, then the result, and only then the
    // map.
    Play("BattleView/MenuBtn; BattleMenuView/ExitBtn; BattleMenuView/ExitTipsBtn; PlayerLvUpView/GetBtn; GetRewardView; BattleFailedView/ReturnBtn");
    EXPECT_TRUE(CanTouch("LevelView/SureBtn"));
}

TEST_F(FlightTest, WhoFliesOnAlmostFallenIsWarned) {
    Fighter().SetHP(Fighter().hpMAX() / 10);
    // Health has to be stored before the stage is cleared, because the reopened battle takes it
    // from the record.
    Stage().battleData.SaveBattlingData(false);
    Stage().ClearStage();
    Open(ViewConst::BATTLE_MAIN);
    EXPECT_LT(Fighter().RemainHpPcnt(), 0.2f);

    const Transform& view = UIFrame::Main()->Find("BattleView")->object().transform();
    EXPECT_EQ(view.FindDescendant("SimpleHpRoot")->object().Get<CanvasGroup>()->alpha, 1);
    const auto edges = view.FindDescendant("WorringImg")->object().Get<Graphic>();
    float brightest = 0;
    // The red edges pulse, so a single look might meet them when they are dark. Ten looks over one
    // second keep the brightest.
    for (int i = 0; i < 10; ++i, PassSeconds(0.1f)) brightest = std::max(brightest, edges->color.a);
    EXPECT_GT(brightest, 0.2f);
}

// In some stages the first enemy alone is worth a level.
TEST_F(FlightTest, ANewLevelIsShownOnceTheBarHasBeenFull) {
    Stage().battleData.AcquireItem(ItemType::Exp, 60);
    PassSeconds(0.1f);
    // The experience is already enough for level 2, but the label waits for the bar to fill up
    // first.
    EXPECT_EQ(Read("BattleView", "BattleLvText"), "1");
    PassSeconds(2);
    EXPECT_EQ(Read("BattleView", "BattleLvText"), "2");
}

TEST_F(FlightTest, ACardIsTakenOnceAndTheFingerSteersAtOnce) {
    Stage().AcquireSkillRewardItem();
    Play("BattleRewardView/BattleRewardPrefab#2");
    EXPECT_FALSE(CanTouch("BattleRewardView/SureBtn")) << "it still lay face down";
    // After a second the cards have turned over, and the same tap now selects one.
    Play("wait 1; BattleRewardView/BattleRewardPrefab#2");
    EXPECT_FALSE(CanTouch("BattleView/MenuBtn")) << "nobody leaves over an open choice";
    const size_t cards = Stage().battleData.GetUsedSkills().size();
    // Noted beforehand, because the button is gone after the first tap and the second has to land
    // on the same spot.
    const Vector2 button = MiddleOf("SureBtn");
    TapAt(button);
    EXPECT_TRUE(CanSteer());
    TapAt(button);
    PassSeconds(0.5f);
    // The second tap on the spot must not take another card, so there is one more and not two.
    EXPECT_EQ(Stage().battleData.GetUsedSkills().size(), cards + 1);
    EXPECT_FALSE(IsOpen("BattleRewardView"));
}

TEST_F(FlightTest, OtherCardsAndASecondOneForAVideo) {
    // Sets the counter to the value at which the refresh button is offered, so the test needn't
    // play that many panels.
    Stage().battleData.showRefreshBtnCount = GameConst::SHOW_REFRESH_BTN_COUNT;
    Stage().AcquireSkillRewardItem();
    Play("BattleRewardView/RefreshBtn; BattleRewardView/BattleRewardPrefab");
    EXPECT_FALSE(CanTouch("BattleRewardView/RefreshBtn")) << "once a panel";
    Play("BattleRewardView/SureBtn");

    Stage().battleData.showDoubleBtnCount = GameConst::SHOW_DOUBLE_REWARD_BTN_COUNT;
    // Tries up to ten panels, as a card that can't be taken twice brings no offer to double it.
    for (int i = 0; i < 10 && !IsOpen("BattleRewardDoubleView"); ++i) {  // some cards are there only once
        Stage().AcquireSkillRewardItem();
        Play("wait 1; BattleRewardView/BattleRewardPrefab; BattleRewardView/SureBtn");
    }
    // A copy made while the offer is open, so its last entry is the card just taken. The doubled
    // one must be of the same kind.
    const std::vector<const BattleSkillDef*> cards = Stage().battleData.GetUsedSkills();
    Play("BattleRewardDoubleView/DoubleBtn");
    ASSERT_EQ(Stage().battleData.GetUsedSkills().size(), cards.size() + 1);
    EXPECT_EQ(Stage().battleData.GetUsedSkills().back()->kindId, cards.back()->kindId);
    EXPECT_TRUE(Stage().IsBattlingState());
}

TEST_F(FlightTest, BothCardsOfASurpriseForAVideoSeenToItsEnd) {
    Stage().AcquireSkillRewardItem();
    Play("wait BattleRewardView");
    // Replaces the ordinary choice, which is already open, with the surprise panel.
    GameController::Instance().HideChoiceView("");
    GameController::Instance().ShowBattleSkillView(RewardSource::Surprise);
    const size_t cards = Stage().battleData.GetUsedSkills().size();
    Play("wait 1; BattleRewardSurpView/BattleRewardPrefab");
    // A video broken off gives no cards and leaves the panel open, so the same button can be tried
    // again.
    SeenVideos::areSeen = false;
    Play("BattleRewardSurpView/WantAllBtn");
    EXPECT_EQ(Stage().battleData.GetUsedSkills().size(), cards);
    SeenVideos::areSeen = true;
    Play("BattleRewardSurpView/WantAllBtn");
    EXPECT_EQ(Stage().battleData.GetUsedSkills().size(), cards + 2);
    EXPECT_FALSE(IsOpen("BattleRewardSurpView"));
}

TEST_F(FlightTest, AFallenFighterFliesOnForAVideoOrForDiamondsOrNot) {
    // What he taps after the fall, what it must cost, whether a video counts as seen, and whether
    // he is flying afterwards. In the last case the video is broken off, and diamonds still help
    // him.
    const struct {
        const char* taps;
        int32_t diamonds;
        bool isVideoSeen, flies;
    } cases[] = {
        {"BattleRevivalView/WatchVideoBtn", 0, true, true},
        {"BattleRevivalView/DiamondBtn", GameConst::REVIVAL_COST_DIAMOND, true, true},
        {"BattleRevivalView/CloseBtn; wait BattleFailedView", 0, true, false},
        {"wait BattleFailedView", 0, true, false},  // five seconds pass
        {"BattleRevivalView/WatchVideoBtn; wait 1; BattleRevivalView/DiamondBtn", GameConst::REVIVAL_COST_DIAMOND, false, true},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.taps);
        // Each case needs a battle of its own, since the one before may have ended.
        Begin();
        SeenVideos::areSeen = c.isVideoSeen;
        Fall();
        const int32_t diamonds = Player().DiamondCount();
        Play(c.taps);
        EXPECT_EQ(diamonds - Player().DiamondCount(), c.diamonds);
        EXPECT_EQ(Stage().IsBattlingState(), c.flies);
        EXPECT_FALSE(IsOpen("BattleRevivalView"));
    }
    // The flag is shared by all tests that use videos, and the last case has set it to false.
    SeenVideos::areSeen = true;
}

TEST_F(FlightTest, AThumbThatWasOnItsWayToTheFallenFighterDoesntGiveUp) {
    // Doesn't use Fall, which would wait for the revival screen and miss the early moment that
    // matters here.
    Fighter().curEntity()->DamageDmmediate(Fighter().hpMAX() * 2, false, true);
    PassSeconds(0.4f);
    TapAt(Screen("BattleRevivalView").transform().FindDescendant("CloseBtn")->position());
    EXPECT_TRUE(IsOpen("BattleRevivalView"));
}

TEST_F(FlightTest, WithoutDiamondsTheCountdownGoesOn) {
    // One diamond is left, too little for a revival. The tap must neither take it nor close the
    // screen.
    Player().ConsumeDiamondInBattle(Player().DiamondCount() - 1);
    Fall();
    Play("BattleRevivalView/DiamondBtn");
    EXPECT_EQ(Player().DiamondCount(), 1);
    EXPECT_TRUE(IsOpen("BattleRevivalView"));
    Play("wait BattleFailedView");
    // Fills the purse again that this test has emptied.
    Console::Execute("itemdiamond 1000");
}

}  // namespace
