// The phone rings, a night passes, somebody sets the clock back, the process is killed: whenever it happens, the game goes on.
#include "GameTest.hpp"
#include "app/console/Console.hpp"
#include "engine/core/Random.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Text.hpp"
#include "stage/controller/StageController.hpp"

namespace {

// Plays the game by autoplay on a scripted clock and disturbs it: once with absences, a clock set
// back and new starts at several moments, once with a dead network. After each interruption
// another victory has to be reached, and a refused request must leave a message and no waiting
// window. The tests wait through this class's own PassUntil, which keeps the clock in step with
// the frames.
class InterruptionTest : public GameTest {
protected:
    InterruptionTest() {
        // A fixed seed lets chance fall the same way in each run, so that a failure can be
        // repeated.
        Engine::Random::Seed(1);
        Clock::Replace(clock);
    }
    ~InterruptionTest() override { Clock::Replace(nullptr); }

    static StageState State() { return StageController::Instance()->GetCurrState(); }
    // The device's clocks go on too. The first battle begins before there is any help, and may be lost.
    template <class Condition>
    bool PassUntil(Condition&& isReached, double seconds = 900) {
        // The base class is named because this method hides the one it calls; without the name it
        // would call itself. The clock moves inside the condition, by a sixtieth of a second at
        // each check.
        return GameTest::PassUntil(
            [&] {
                clock->Advance(1.0 / 60);
                return isReached();
            },
            seconds);
    }
    void Away(const std::function<void()>& meanwhile) {
        FrameLoop::NotifyPause(true);
        meanwhile();
        FrameLoop::NotifyPause(false);
    }

    // At ten in the evening, a night of ten hours leads over midnight into the next day.
    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>(DateTime(2026, 5, 18, 22));
};

TEST_F(InterruptionTest, TheGameGoesOn) {
    const std::pair<const char*, std::function<bool()>> moments[] = {
        {"at home", [] { return Shows(ViewConst::VIEW_LEVEL); }},
        {"while a stage loads", [] { return State() == StageState::Load; }},
        {"before the take-off", [] { return State() == StageState::Ready; }},
        {"in a fight", [] { return StageController::Instance()->IsBattlingState(); }},
        {"before the cards", [] { return Shows(ViewConst::BATTLE_REWARD_POP) || Shows(ViewConst::BATTLE_REWARD_SURP_POP); }},
        {"after the victory", [] { return Shows(ViewConst::BATTLE_VICTORY); }},
    };
    const std::pair<const char*, std::function<void()>> interruptions[] = {
        {"a night", [&] { Away([&] { clock->Advance(10 * 3600); }); }},
        {"a clock set back", [&] { Away([&] { clock->utc = clock->utc.AddDays(-3); }); }},
        {"the end of the process",
         [&] {
             End();
             Begin();
         }},
    };
    Begin();
    Console::Execute("autoplay 1 9999");
    // Six moments with three interruptions each make 18 rounds in one continuous game, so a later
    // round also meets what the earlier ones have left behind.
    for (const auto& [moment, isThere] : moments)
        for (const auto& [interruption, happen] : interruptions) {
            SCOPED_TRACE(Format("{0}, {1}", std::string(moment), std::string(interruption)));
            ASSERT_TRUE(PassUntil(isThere));
            const int32_t stars = Player().StarCount();
            happen();
            EXPECT_GE(Player().StarCount(), stars);
            // The command is given again because after End and Begin a new game is running, which
            // doesn't know the earlier one.
            Console::Execute("autoplay 1 9999");
            // A victory that is already on show must go first, or it would pass for the one that
            // the next line waits for.
            PassUntil([] { return !Shows(ViewConst::BATTLE_VICTORY); });
            EXPECT_TRUE(PassUntil([] { return Shows(ViewConst::BATTLE_VICTORY); }));
        }
    EXPECT_EQ(log.errors(), "");
}

TEST_F(InterruptionTest, WithoutNetworkOnePlaysOn) {
    HttpClient::Replace(std::make_shared<DeadNetwork>());
    // With an address set there is a server to ask, so the requests run into the dead network.
    Settings::Override(R"({"server": {"address": "game.example"}})");
    Begin();
    Console::Execute("autoplay 1 9999");
    for (int battle = 0; battle < 3; ++battle) {
        EXPECT_TRUE(PassUntil([] { return Shows(ViewConst::BATTLE_VICTORY); }));
        EXPECT_TRUE(PassUntil([] { return Shows(ViewConst::VIEW_LEVEL); }));
    }
    // Autoplay must stop here, or it would go on playing while the questions below are asked.
    Scene::FindObject("AutoPlay")->SetActive(false);
    PassUntil([] { return !Shows(ViewConst::BATTLE_VICTORY) && UIFrame::Main()->CurrentWindows(); });

    // What needs the server is refused, and nobody waits for ever.
    const std::pair<const char*, std::function<void()>> questions[] = {
        {"a chest", [] { Player().OpenChest(1, false, 0); }},
        {"energy", [] { Player().GetEnergy(EnergyAcquireWay::Diamond); }},
        {"a talent", [] { Player().UpgradeTalentSkill(Player().GetNextUpgradeableTalentSkillId(), 0); }},
        {"a gift", [] { Player().OpenDailyGiftBox(1, true); }},
    };
    for (const auto& [what, ask] : questions) {
        ask();
        // 720 frames of a sixtieth are 12 seconds, by the end of which the waiting window must
        // have given up.
        for (int frame = 0; frame < 12 * 60; ++frame) clock->Advance(1.0 / 60), FrameLoop::Step();
        EXPECT_FALSE(Shows(ViewConst::VIEW_WAITNETRESPONS)) << what;
        EXPECT_NE(Scene::FindObject("TipsText")->Get<Text>()->text, "") << what;
        // The text is emptied so that the next question has to bring a message of its own.
        Scene::FindObject("TipsText")->Get<Text>()->text.clear();
    }
    HttpClient::Replace(nullptr);
}

}  // namespace
