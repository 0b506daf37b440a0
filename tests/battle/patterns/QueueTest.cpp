// In which order and at which times the entries of a pattern play, and what stops or changes them.
#include "../ShotTest.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Plays whole patterns on a gun and writes down in which frame each shot or warning appears, so
// that a schedule can be compared as a list of short texts. One and Entries build the pattern's
// text, Play starts it, and Fired or Seen passes the frames. Both count frames from 1 at each call
// and remove the bullets they report, so a test can go on from call to call while the gun keeps
// its place in the pattern.
class QueueTest : public ShotTest {
protected:
    // An entry that fires one bullet at an angle.
    static std::string One(int angle, float afterDelay, const std::string& more = "") {
        // What is passed as more lands inside emitParam and has to begin with a comma.
        // std::to_string writes six decimals, just enough for one frame, 0.015625, without
        // rounding.
        return R"({ "afterDelay": )" + std::to_string(afterDelay) + R"(, "emitParam": { "bulletPrefab": "Shot", "bulletNum": 1, "angle": )" + std::to_string(angle) +
               more + " } }";
    }
    static std::string Entries(const std::vector<std::string>& entries) {
        std::string list;
        for (const std::string& entry : entries) list += (list.empty() ? "" : ", ") + entry;
        return R"("emitterQueues": [)" + list + "]";
    }
    // What is fired in the next frames: "5: 90" is a bullet at 90 degrees in the fifth.
    std::vector<std::string> Fired(int frames) {
        std::vector<std::string> fired;
        for (int i = 1; i <= frames; ++i) {
            PassFrames(1);
            // Removing a bullet at once keeps it from being reported again in the next frame. One
            // that was in flight before the call is reported in frame 1.
            for (BattleBullet* bullet : InFlight()) {
                fired.push_back(Format("{0}: {1}", i, int(std::lround(AngleOf(bullet)))));
                bullet->RemoveThis();
            }
        }
        return fired;
    }
};

// A frame is 1/64 s: an after-delay of 4/64 lets the next entry begin four frames later.
TEST_F(QueueTest, EntriesPlayInOrderAtTheirTimes) {
    const std::string left = One(90, 0.0625f), right = One(270, 0.03125f), together = One(10, 0);
    // Left waits 4 frames and right 2, so a round lasts 6: 90 in frame 1, 270 in frame 5, 90 again
    // in frame 7. With no delay after it, an entry shares its frame with the next one.
    const struct {
        const char* what;
        std::string pattern;
        std::vector<std::string> fired;
        bool playsOn;
    } cases[] = {
        {"again and again", Entries({left, right}), {"1: 90", "5: 270", "7: 90", "11: 270"}, true},
        {"once", R"("loop": false, )" + Entries({left, right}), {"1: 90", "5: 270"}, false},
        {"after a while", R"("startDelay": 0.0625, "loop": false, )" + Entries({left}), {"5: 90"}, false},
        {"without a pause between", Entries({together, left}), {"1: 10", "1: 90", "5: 10", "5: 90", "9: 10", "9: 90"}, true},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.what);
        int ends = 0;
        const ListenerToken listener = GunOf(enemy).m_shotRoutineFinishedCallbackEvents.AddListener([&ends] { ++ends; });
        Play(enemy, Pattern(row.pattern));
        EXPECT_EQ(Fired(12), row.fired);
        EXPECT_EQ(GunOf(enemy).shooting(), row.playsOn);
        EXPECT_EQ(ends, row.playsOn ? 0 : 1);
        // The listener holds a reference to this row's counter and must be gone before the counter
        // is.
        GunOf(enemy).m_shotRoutineFinishedCallbackEvents.RemoveListener(listener);
    }
}

TEST_F(QueueTest, AtRandomEachEntryComesOnceARound) {
    Random::Seed(3);
    std::vector<std::string> entries;
    // With one frame after each entry, a round of five fills exactly the five frames of one call
    // to Fired.
    for (int i = 1; i <= 5; ++i) entries.push_back(One(i * 10, 0.015625f));
    Play(enemy, Pattern(R"("atRandom": true, )" + Entries(entries)));
    std::set<std::vector<std::string>> rounds;
    for (int round = 0; round < 4; ++round) {
        std::vector<std::string> angles;
        // Cuts off the frame, as in "1: ", so that rounds are compared by their angles alone.
        for (const std::string& fired : Fired(5)) angles.push_back(fired.substr(3));
        rounds.insert(angles);
        EXPECT_THAT(angles, testing::UnorderedElementsAre("10", "20", "30", "40", "50"));
    }
    EXPECT_GT(rounds.size(), 1u);
}

TEST_F(QueueTest, APatternThatWouldNeverPauseIsRefused) {
    GunOf(enemy).SetPreset(Pattern(Entries({One(90, 0), One(80, 0)})));
    for (int i = 0; i < 3; ++i) GunOf(enemy).StartShotRoutine();  // as its owner does in each frame
    const std::string refusal = "Cannot shot because loop is true and all AfterDelay of ShotList is zero.\n";
    EXPECT_EQ(log.errors(), refusal);
    GunOf(enemy).SetPreset(Pattern(Entries({One(70, 0)})));
    GunOf(enemy).StartShotRoutine();
    EXPECT_EQ(log.errors(), refusal + refusal) << "once for each pattern";
    log.Clear();
    EXPECT_FALSE(GunOf(enemy).shooting());
}

TEST_F(QueueTest, ABuffThatTakesThePausesAwayLeavesOneRoundAFrame) {
    Play(enemy, Pattern(Entries({One(10, 1), One(20, 1)})));
    ShooterBuff hasty;
    // Takes a whole second off pauses of one second. With no pause left, a looping pattern could
    // run on forever within a frame, so it is held to one round.
    hasty.loopDelay = -1;
    GunOf(enemy).AddBuff(hasty);
    EXPECT_THAT(Fired(2), ElementsAre("1: 10", "1: 20", "2: 10", "2: 20"));
    GunOf(enemy).ClearBuff();
    hasty = {};
    // A rate of 7 comes on top of the usual 1: a second divided by 8 is 8 frames, hence frames 1
    // and 9.
    hasty.loopRate = 7;
    GunOf(enemy).AddBuff(hasty);
    Play(enemy, Pattern(Entries({One(10, 1)})));
    EXPECT_THAT(Fired(10), ElementsAre("1: 10", "9: 10")) << "eight times as often";
}

TEST_F(QueueTest, ItStandsStillWhileItMayNotShoot) {
    Play(enemy, Pattern(Entries({One(90, 0.0625f)})));
    EXPECT_THAT(Fired(2), ElementsAre("1: 90"));
    GunOf(enemy).shootingEnabled = false;  // out of view
    EXPECT_THAT(Fired(9), IsEmpty());
    GunOf(enemy).shootingEnabled = true;
    GameTimer::instance()->Pause();
    EXPECT_THAT(Fired(9), IsEmpty());
    GameTimer::instance()->Resume();
    EmittingUpdater::instance()->SetPause(true);
    EXPECT_THAT(Fired(9), IsEmpty());
    EmittingUpdater::instance()->SetPause(false);
    // The second shot is due in frame 5 and two frames had passed before the first halt. The 27
    // frames of standing still do not count, so it comes in the third from here.
    EXPECT_THAT(Fired(4), ElementsAre("3: 90")) << "where it was";
    GunOf(enemy).StopShotRoutine();
    EXPECT_THAT(Fired(9), IsEmpty());
}

TEST_F(QueueTest, AnotherPatternGoesOnAtOnce) {
    Play(enemy, Pattern(Entries({One(90, 0.0625f)})));
    PassFrames(1);
    GunOf(enemy).SetPreset(Pattern(Entries({One(80, 0.0625f)})));
    // The bullet at 90 is still in flight and would otherwise be reported as the first shot of the
    // new pattern.
    InFlight()[0]->RemoveThis();
    EXPECT_THAT(Fired(5), ElementsAre("1: 80", "5: 80"));
    GunOf(enemy).SetPreset(nullptr);
    EXPECT_THAT(Fired(5), IsEmpty());
    GunOf(enemy).StartShotRoutine(1);
    EXPECT_FALSE(GunOf(enemy).shooting());
}

TEST_F(QueueTest, AClipStartsAPattern) {
    GunOf(enemy).SetPreset(Pattern(Entries({One(90, 1)})));
    const auto play = [this] {
        // Only the change from off to on starts the pattern: the first and the last of these four
        // do, the repeated one does not.
        for (const bool trigger : {true, true, false, true}) {
            GunOf(enemy).shotTrigger = trigger;
            GunOf(enemy).OnAnimated();
            PassFrames(1);
        }
        // Left switched on, the trigger would give the next call no change to begin with.
        GunOf(enemy).shotTrigger = false;
        GunOf(enemy).OnAnimated();
        return InFlight().size();
    };
    EXPECT_EQ(play(), 2u) << "each time it is switched on";
    enemy->SetHP(0);
    // These are the two bullets of the first call, still in flight; a gun that could still fire
    // would have made them four.
    EXPECT_EQ(play(), 2u) << "it was shot off, though its unit fights on";
}

TEST_F(QueueTest, GunsThatAreDestroyedLeaveTheirPlaceToOthers) {
    Play(enemy, Pattern(Entries({One(90, 0.0625f)})));
    const size_t count = EmittingUpdater::instance()->activeEmittingSysCount();
    for (int i = 0; i < 20; ++i) {  // some of them at the address of an earlier one
        EmittingSystem& gun = SceneObject::Create("Gun").Add<EmittingSystem>();
        gun.SetPreset(Pattern(Entries({One(10, 0.0625f)})));
        gun.StartShotRoutine();
        EXPECT_EQ(EmittingUpdater::instance()->activeEmittingSysCount(), count + 1);
        // The enemy's gun goes on firing meanwhile, so its bullets may appear in the same frame.
        EXPECT_THAT(Fired(1), testing::Contains("1: 10"));
        Destroy(&gun.object());
        PassFrames(1);
    }
    EXPECT_EQ(EmittingUpdater::instance()->activeEmittingSysCount(), count);
}

// --- Warnings --------------------------------------------------------------------------------------------

class WarningTest : public QueueTest {
protected:
    WarningTest() { Prefab("Warning", R"("BattleEffect": { "m_Duration": 10 })"); }

    // The warning is due 4 frames before the shot. The text begins with a comma because One puts
    // it behind the angle.
    static constexpr const char* warned = R"(, "warningParam": { "timePoint": 0.0625, "duration": 0.03125, "effectPrefab": "Warning" })";

    // "warning" and "shot" with their frames, and when the unit holds still for the shot.
    std::vector<std::string> Seen(int frames) {
        std::vector<std::string> seen;
        for (int i = 1; i <= frames; ++i) {
            // Taken before the frame passes, so that only the moment the unit begins to hold still
            // is noted, not each frame it does so.
            const bool wasPreparing = enemy->isFirePreparing();
            PassFrames(1);
            // Empties the list while looking at it, so an effect is noted only in the frame it
            // appears.
            if (!std::exchange(stage->effects, {}).empty()) seen.push_back(Format("{0}: warning", i));
            if (enemy->isFirePreparing() && !wasPreparing) seen.push_back(Format("{0}: aimed", i));
            for (BattleBullet* bullet : InFlight()) {
                seen.push_back(Format("{0}: shot", i));
                bullet->RemoveThis();
            }
        }
        return seen;
    }
};

TEST_F(WarningTest, ItComesBeforeEachShotOfItsEntry) {
    Play(enemy, Pattern(R"("startDelay": 0.125, )" + Entries({One(90, 0.125f, warned)})));
    // The start delay of 8 frames puts the first shot in frame 9 and its warning in frame 5; the
    // next shot follows 8 frames later, with a warning of its own.
    EXPECT_THAT(Seen(17), ElementsAre("5: warning", "6: aimed", "9: shot", "13: warning", "14: aimed", "17: shot"));
    Play(enemy, Pattern(Entries({One(90, 0.125f), One(80, 0.125f, warned)})));
    // The shot in frame 17 belongs to the entry without a warning. The next warned one would be
    // due in frame 25, after the test stops looking.
    EXPECT_THAT(Seen(24), ElementsAre("1: shot", "5: warning", "6: aimed", "9: shot", "17: shot", "21: warning", "22: aimed")) << "not before the other entry";
}

TEST_F(WarningTest, ItComesBeforeEachVolleyIfItAlwaysDoes) {
    const std::string always =
        R"("bulletNum": 2, "betweenDelay": 0.125, "warningParam": { "warningAlways": true, "timePoint": 0.0625, "duration": 1, "effectPrefab": "Warning" })";
    Play(enemy, Entry(always, R"("startDelay": 0.0625, )"));
    // The start delay is as long as the time of warning, so the first warning comes at once. The
    // volleys are 9 frames apart, and the second is warned of 4 frames ahead like the first.
    EXPECT_THAT(Seen(20), ElementsAre("1: warning", "5: shot", "10: warning", "14: shot"));
}

TEST_F(WarningTest, AShotThatWasStoppedWarnsAgain) {
    const auto pattern = Pattern(R"("startDelay": 0.0625, )" + Entries({One(90, 1, warned)}));
    Play(enemy, pattern);
    EXPECT_THAT(Seen(1), ElementsAre("1: warning"));
    GunOf(enemy).StopShotRoutine();
    EXPECT_THAT(Seen(5), IsEmpty());
    GunOf(enemy).StartShotRoutine();
    // The start delay counts anew after a stop, and the warning with it; had the gun remembered
    // the first warning, this shot would come without one.
    EXPECT_THAT(Seen(5), ElementsAre("1: warning", "2: aimed", "5: shot"));
}

}  // namespace
