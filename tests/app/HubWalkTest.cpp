// A player who taps at random through the whole game, for thousands of taps: twice, too early, with the back key, over midnight,
// away and back, while his record comes late, and with the game started anew, on another continent or with a wrong clock too. What
// is taken must be what a button said, what is given must be shown, and nothing may hold him. It is a short walk here; long ones,
// each another:
//   ./test app --gtest_filter='HubWalk*' --gtest_shuffle --gtest_repeat=50
#include <set>

#include "GameTest.hpp"
#include "Ledger.hpp"
#include "app/console/Console.hpp"
#include "app/selfplay/Touchables.hpp"
#include "engine/core/Random.hpp"
#include "engine/ui/Canvas.hpp"
#include "playerdata/LocalUserDataProxy.hpp"

namespace {

class HubWalkTest : public GameTest, public testing::WithParamInterface<int> {
protected:
    static constexpr int framesPerSecond = 30;

    // The player has a bit of everything, and either knows his way or still follows the tutorial's hand.
    HubWalkTest() {
        Clock::Replace(clock);
        const int walk = GTEST_FLAG_GET(shuffle) && GTEST_FLAG_GET(repeat) != 1 ? testing::UnitTest::GetInstance()->random_seed() : 0;
        Random::Seed(uint64_t(GetParam() + 1000 * walk));
        length = walk > 0 ? 10000 : 1500;
        Begin();
        for (const char* command :
             {"unlockstage 13", "itemexp 9000", "itemstar 30000", "itemdiamond 6000", "giveequipcomps", "givegems", "item 19 48", "item 20 31", "item 22 3"})
            Console::Execute(command);
        Player().SetGuideId(GetParam() % 2 ? GameConst::GUIDE_9 : GameConst::GUIDE_1);
        StartAnew();
    }
    ~HubWalkTest() override { Clock::Replace(nullptr); }

    static int Roll(int sides) { return Random::Range(0, sides); }
    static const WindowController* Window() { return UIFrame::Main() ? UIFrame::Main()->CurrentWindows() : nullptr; }
    static bool IsInBattle() {
        const StageState state = StageController::Instance()->GetCurrState();
        return state != StageState::None && state != StageState::Clear;
    }

    void PassFrames(int frames) {
        for (; frames > 0; --frames) {
            clock->Advance(1.0 / framesPerSecond);
            FrameLoop::Step(1.0 / framesPerSecond);
            ledger.Frame();
            const bool areTwoChests = log.errors().find("(GetRewardView) is already open") != std::string::npos;  // of missions, opened within a second
            if (!log.errors().empty() && !areTwoChests) ledger.faults += "logged: " + log.errors();
            log.Clear();
        }
    }
    void Note(const std::string& what) {
        constexpr size_t kept = 15;
        trail.push_back(what);
        if (trail.size() > kept) trail.erase(trail.begin());
    }
    std::string Report() const {
        const Graphic* hit = Pointer::Hit(Canvas::CanvasToScreen({0, 0}));
        std::string text = Format("{0}\nat tap {1}; {2} is open, {3} covers the middle. Before:", ledger.faults, ledger.presses,
                                  Window() ? Window()->ScreenId() : "nothing", hit ? hit->name() : "nothing");
        for (const std::string& step : trail) text += " " + step + ";";
        return text;
    }

    // --- Fingers ------------------------------------------------------------------------------------------------------
    // Whatever a finger could press now.
    static std::vector<Touchable> Targets() {
        std::vector<Touchable> targets = FindTouchables();
        if (const auto fighter = TapScript::TouchPoint("BattleView/EnterCollider")) targets.push_back({nullptr, *fighter, "BattleView/EnterCollider"});
        return targets;
    }
    void Tap(const Touchable& target) {
        Note(target.name);
        ++tapped[target.name];
        ledger.Press(target.point);
        Input::Press(1, target.point);
        PassFrames(1);
        Input::Release(1);
        PassFrames(1);
    }
    // They come down together. The second may let go of a button that the first one has covered, or changed.
    void TapWithBothThumbs(const Touchable& first, const Touchable& second) {
        Note(first.name + " and " + second.name);
        for (const Touchable& target : {first, second}) ledger.Press(target.point);
        Input::Press(1, first.point);
        Input::Press(2, second.point);
        PassFrames(1);
        Input::Release(1);
        PassFrames(Roll(4));
        Input::Release(2);
        PassFrames(1);
    }
    void PressBack() {
        Note("back");
        Input::PressKey(Key::Back);
        PassFrames(1);
        Input::ReleaseKey(Key::Back);
        PassFrames(1);
    }

    // --- What he does ---------------------------------------------------------------------------------------------------
    // Taps the least touched of three targets, so that he comes around; sometimes twice, whatever lies there by then.
    void TapSomething() {
        std::vector<Touchable> targets = Targets();
        for (int frames = 0; targets.empty(); targets = Targets(), ++frames) {
            PassFrames(1);
            if (frames == 60 * framesPerSecond) {
                ledger.faults += "nothing can be touched";
                return;
            }
        }
        const Touchable* target = &targets[size_t(Roll(int(targets.size())))];
        for (int i = 0; i < 2; ++i)
            if (const Touchable& other = targets[size_t(Roll(int(targets.size())))]; tapped[other.name] < tapped[target->name]) target = &other;
        if (!Roll(10)) return TapWithBothThumbs(*target, targets[size_t(Roll(int(targets.size())))]);
        const WindowController* window = Window();
        Tap(*target);
        if (Roll(10)) return;
        const bool isElsewhere = Window() != window;
        Tap(*target);
        if (isElsewhere && ledger.paidPress == ledger.presses) ledger.faults += "a double tap has bought what wasn't there at the first";
    }
    // The phone's own key leads out of everything, at least to the tabs.
    void GoHome() {
        for (int i = 0; i < 40 && !(Window() && Window()->ScreenId() == ViewConst::VIEW_LEVEL); ++i) {
            PressBack();
            PassFrames(2 * framesPerSecond);
            for (const Touchable& target : Targets())
                if (target.name == "NavigationBar/Level") return Tap(target);
        }
        if (!Shows(ViewConst::VIEW_LEVEL)) ledger.faults += "there is no way home";
    }
    void StayUntilMidnight() {
        Note("midnight");
        clock->Advance(double(86400 - 2 - clock->LocalNow().ToSeconds() % 86400));
        PassFrames(4 * framesPerSecond);
    }
    void PutAway(int seconds) {
        Note(Format("away for {0} s", seconds));
        FrameLoop::NotifyPause(true);
        clock->Advance(seconds);
        FrameLoop::NotifyPause(false);
    }
    void Travel() {
        const int32_t hours = Roll(73) - 36;
        Note(Format("a clock {0} h ahead, in another zone", hours));
        clock->utc = clock->utc.AddSeconds(hours * 3600);
        clock->utcOffset = (Roll(25) - 12) * 3600;
        StartAnew();
    }
    // Starts the game anew. What was stored must be all that the player had.
    void StartAnew() {
        Note("a new start");
        Preferences::Flush();
        LocalUserDataProxy stored;
        stored.Preinit();
        stored.Init({}, {});
        const Accounts::Amounts lost = Accounts::Difference(Accounts::Owned(Player()), Accounts::Owned(stored));
        if (!lost.empty() || Accounts::Growth(Player()) != Accounts::Growth(stored)) ledger.faults += "the store has lost" + Accounts::ToText(lost);
        End();
        Begin();
        ledger.Open();
    }

    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>(DateTime(2026, 5, 18, 12));
    Ledger ledger;
    int length = 0;                     // in taps
    std::map<std::string, int> tapped;  // how often
    std::vector<std::string> trail;     // the last steps
};

TEST_P(HubWalkTest, WhatIsSaidIsTakenAndWhatIsGivenIsShown) {
    while (ledger.presses < length && ledger.faults.empty()) {
        const int dice = Roll(1000);
        if (dice == 0) StartAnew();
        else if (dice == 1) StayUntilMidnight();
        else if (dice == 2) PutAway(Roll(2) ? 20 : 4000 * Roll(800));
        else if (dice == 4) Travel();
        else if (dice == 3 && !IsInBattle()) GoHome();
        else if (dice == 5) {
            Note("a late record");
            Player().onUserDataVerifyNotCorrect.Invoke();
        } else if (dice < 40) PressBack();
        else TapSomething();
        PassFrames(Roll(framesPerSecond * 2 / 3));
    }
    EXPECT_EQ(ledger.faults, "") << Report();
    std::set<std::string> screens;
    for (const auto& [name, count] : tapped) screens.insert(name.substr(0, name.find('/')));
    EXPECT_GE(screens.size(), 20u) << "he has been nearly everywhere";
}

INSTANTIATE_TEST_SUITE_P(, HubWalkTest, testing::Range(1, 3));

}  // namespace
