// Once round the game, as a new player goes it: his first battle, what it brings, an upgrade, and the next battle.
#include "GameTest.hpp"
#include "SampleGame.hpp"
#include "app/console/Console.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/GameConst.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Screen.hpp"
#include "stage/controller/StageController.hpp"
#include "stage/trials/Pilot.hpp"
#include "ui/items/BattleItemInfo.hpp"

namespace {

class RoundTest : public GameTest {
protected:
    RoundTest() { Engine::Random::Seed(1); }
    // Hides the Begin of GameTest, so that each start in these tests, also after End, sets the
    // debug attributes before the game comes up.
    void Begin() {
        BattleData::prstDebugAttr.godMode = true;
        BattleData::prstDebugAttr.atkP = 50;
        GameTest::Begin();
    }

    static StageController& Stage() { return *StageController::Instance(); }

    // Taps the first of these that a finger can reach, twice a second, until the condition holds.
    template <class Condition>
    static bool TapUntil(const std::vector<const char*>& buttons, Condition&& isReached) {
        constexpr int64_t finger = 2;
        constexpr int pause = 30;
        Pilot pilot(Stage());
        int frame = 0;
        return PassUntil(
            [&] {
                if (isReached()) return true;
                pilot.Update();
                // Pressed at frame 30, released at 31, pressed again at 60: a tap is one frame
                // long. The release at frame 1 lifts a finger that an earlier call left down,
                // since the condition may hold right after a press and end the loop first.
                if (++frame % pause == 1) Input::Release(finger);
                if (frame % pause != 0) return false;
                for (const char* button : buttons)
                    if (const auto point = TapScript::TouchPoint(button)) {
                        Input::Press(finger, *point);
                        break;
                    }
                return false;
            },
            400);
    }
    template <class Condition>
    static bool FlyUntil(Condition&& isReached) {
        // The order is a ranking. SureBtn stands before the BattleRewardPrefab of its view, so a
        // card is tapped only while SureBtn can't be reached; the other way round the card could
        // be tapped again and again and the choice stay unconfirmed. EnterCollider comes last, for
        // when no reward screen takes the finger.
        return TapUntil({"BattleRewardDoubleView/ContinueBtn", "BattleRewardView/SureBtn", "BattleRewardView/BattleRewardPrefab", "BattleRewardSurpView/SureBtn",
                         "BattleRewardSurpView/BattleRewardPrefab", "BattleView/EnterCollider"},
                        isReached);
    }
    static bool WinBattle() {
        return FlyUntil([] { return Shows("BattleVictoryView"); });
    }
    // Home is reached only when LevelView is the current window and its SureBtn can be touched;
    // one alone could hold while something still lies over the screen.
    static bool GoHome() {
        return TapUntil({"PlayerLvUpView/OneGetBtn", "GetRewardView", "BattleStageRewardView/BackBtn", "StageUnlockView", "FighterPosterView/CloseBtn",
                         "BattleVictoryView/ReturnBtn"},
                        [] { return UIFrame::Main()->CurrentWindows() == UIFrame::Main()->Find("LevelView") && TapScript::TouchPoint("LevelView/SureBtn"); });
    }

    // A sum over the missions of this kind, so one kill may be in it several times. Use it to
    // compare two moments, not as a number of kills.
    static int32_t ShotDownForMissions() {
        int32_t count = 0;
        for (const auto& [id, mission] : DataManager::Instance().dailyMissionConfig->dailyMissionDic)
            if (mission.missionType == DailyMissionDef::ShootDown) count += Player().GetDailyMissionRecord(id).curCount;
        return count;
    }

    // The numbers on the things won.
    static std::vector<int32_t> ShownGains() {
        // Call it only once BattleVictoryView holds its things: each must have a number in its
        // CountTex, or at(0) throws.
        std::vector<int32_t> gains;
        for (const UI::BattleItemInfo* item :
             UIFrame::Main()->Find("BattleVictoryView")->object().transform().FindDescendant("ItemRoot")->object().AllBelow<UI::BattleItemInfo>())
            gains.push_back(NumbersIn(item->transform().FindDescendant("CountTex")->object().Get<Text>()->text).at(0));
        return gains;
    }
};

TEST_F(RoundTest, ABattleItsRewardAnUpgradeAndTheNextBattle) {
    Begin();
    ASSERT_TRUE(PassUntil([] { return Shows("BattleView"); }));  // a new player flies at once
    // Read before the battle is won, since the gains are differences: with 100 stars before and
    // 130 after, the screen must show a 30, and exactly one more number, for the experience.
    const int32_t stars = Player().StarCount();
    const int64_t experience = Player().ExpTotal();

    ASSERT_TRUE(WinBattle());
    PassSeconds(3);
    EXPECT_THAT(ShownGains(), testing::UnorderedElementsAre(Player().StarCount() - stars, Player().ExpTotal() - experience));
    EXPECT_EQ(Player().GetStageRecord(10001)->isFinished, true);
    ASSERT_TRUE(GoHome());

    Console::Execute("item 8 10");  // parts, which chests would give
    // gun is kept as a pointer while level is a copy: the check after the upgrade relies on the
    // piece being changed in place.
    const auto gun = Player().GetUsedEquipEntity(EquipData::PlaceId::Main);
    const int32_t level = gun->level, before = Player().StarCount();
    GameController::Instance().HandleNavigateTabValueChanged(int32_t(NavigationToggleType::Equip));
    PassSeconds(1);
    Play("EquipCompView/Main; wait 0.5; EquipDetailView/UpdBtn; wait 0.5; EquipDetailView/CloseBtn; wait 0.5");
    EXPECT_EQ(gun->level, level + 1);
    EXPECT_LT(Player().StarCount(), before);

    GameController::Instance().HandleNavigateTabValueChanged(int32_t(NavigationToggleType::Level));
    const int32_t energy = Player().EnergyCount();
    Play("LevelView/SureBtn; wait BattleView");
    EXPECT_LT(Player().EnergyCount(), energy);
    EXPECT_TRUE(WinBattle());
    EXPECT_EQ(log.errors(), "");
}

TEST_F(RoundTest, AThumbBelowTheFighterStartsTheFlightOnceThatWaits) {
    Begin();
    ASSERT_TRUE(PassUntil([] { return Stage().GetPlayerAircraft() != nullptr; }));
    PassSeconds(0.5);
    // 0.7 of the width is well beside the middle: a fighter that jumped to the thumb would be seen
    // near 0.7, not at 0.5.
    const auto press = [] { Input::Press(2, {0.7f * Screen::width(), 0.05f * Screen::height()}); };
    press();
    PassSeconds(1);
    EXPECT_EQ(Stage().GetCurrState(), StageState::Ready) << "it still came in";
    Input::Release(2);
    press();
    EXPECT_TRUE(PassUntil([] { return Stage().GetCurrState() == StageState::Normal; }, 5));
    PassSeconds(0.5);
    const float seenAt = Stage().stageCamera->WorldToScreen(Stage().GetPlayerAircraft()->transform().position()).x;
    EXPECT_NEAR(seenAt / Screen::width(), 0.5, 0.01) << "a thumb that rests moves nothing";
    Input::Release(2);
}

TEST_F(RoundTest, AnInterruptedBattleGoesOnOrIsLetGo) {
    Begin();
    Player().SetGuideId(GameConst::GUIDE_1);
    ASSERT_TRUE(FlyUntil([] { return Stage().battleData.currWaveIndex == 2 && Stage().GetCurrState() == StageState::Normal; }));
    const size_t cards = Stage().battleData.GetUsedSkills().size();
    const int32_t energy = Player().EnergyCount();
    End();

    Begin();
    Play("ContinueBattleView/ConfirmBtn; wait BattleView");
    ASSERT_TRUE(FlyUntil([] { return Stage().IsBattlingState(); }));
    // At least, not exactly: the flight goes on after it is resumed, and FlyUntil may pick a card
    // before this line.
    EXPECT_GE(Stage().battleData.currWaveIndex, 2);
    EXPECT_GE(Stage().battleData.GetUsedSkills().size(), cards);
    EXPECT_EQ(Player().EnergyCount(), energy) << "it was paid for";
    End();

    // End broke off the resumed battle as well, so the question comes again; the start after this
    // one checks that CancelBtn settled it.
    Begin();
    Play("ContinueBattleView/CancelBtn; wait 1");
    EXPECT_FALSE(Player().HasBattlingStage());
    End();

    Begin();
    PassSeconds(2);
    EXPECT_FALSE(Shows("ContinueBattleView"));
    EXPECT_EQ(log.errors(), "");
}

TEST_F(RoundTest, WhoFallsGetsWhatHisFlightBroughtOnceAlsoIfTheGameEndsThere) {
    // The flag tells whether the flight counts as over at the next start. Ending the game at the
    // open revival question counts as giving up; only a revived fighter leaves a battle to resume.
    const std::tuple<const char*, bool, std::function<void()>> choices[] = {
        {"none", true, [] {}},
        {"to give up", true, [] { Play("BattleRevivalView/CloseBtn; wait BattleFailedView"); }},
        {"to fly on", false, [] { EXPECT_TRUE(Stage().RevivalPlayer()); }},
    };
    for (const auto& [choice, isOver, choose] : choices) {
        SCOPED_TRACE(choice);
        // Each choice needs a new player, whose first battle begins without a tap on LevelView;
        // with the record of a flight that is over, the game would open there instead.
        Preferences::Open({});
        Begin();
        ASSERT_TRUE(FlyUntil([] { return Stage().battleData.currWaveIndex == 2 && Stage().GetCurrState() == StageState::Normal; }));
        const int32_t stars = Player().StarCount();
        Stage().GetPlayerAircraft()->SetState(BattleUnit::BattleUnitState::PrepareDestroy);
        ASSERT_TRUE(PassUntil([] { return Shows("BattleRevivalView"); }));
        const int32_t found = Stage().battleData.ItemCount(ItemType::Star);
        // With nothing found, stars + found would equal stars, and the check below couldn't tell
        // paid from unpaid.
        ASSERT_GT(found, 0);
        const int32_t shotDown = ShotDownForMissions();
        EXPECT_GT(shotDown, 0);
        choose();
        End();

        // The second start catches a payment made at each start: 5 stars and 12 found must give 17
        // both times, not 29.
        for (int start = 0; start < 2; ++start) {
            Begin();
            EXPECT_TRUE(Shows("LevelView")) << "a first battle that is over doesn't begin again by itself";
            EXPECT_EQ(Player().StarCount(), isOver ? stars + found : stars);
            EXPECT_EQ(Player().HasBattlingStage(), !isOver);
            EXPECT_EQ(ShotDownForMissions(), shotDown) << "once";
            EXPECT_EQ(Player().GetStageRecord(10001).has_value(), isOver);
            End();
        }
    }
    EXPECT_EQ(log.errors(), "");
}

}  // namespace
