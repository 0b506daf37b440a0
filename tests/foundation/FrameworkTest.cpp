// What code without a component gets of the frame, the application and the calendar.
#include <gmock/gmock.h>

#include "PassTime.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/framework/FrameworkConsole.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"
#include "foundation/framework/RoutineStarter.hpp"

using namespace Engine;
using namespace Tillgrove::Common;

namespace {

// Steps the frame loop by hand and reads back which global actions ran and in what order. Actions
// made by Note append their name to one string, and Calls empties it, so an expectation sees only
// what ran since the one before. The detector keeps actions beyond a test while they point into
// the fixture, so the destructor resets it first. The scripted clock starts at 22:59:55 UTC with
// an offset of one hour, five seconds before local midnight.
class FrameworkTest : public testing::Test {
protected:
    FrameworkTest() {
        FrameLoop::SetDrawing(false);
        Clock::Replace(clock);
    }
    ~FrameworkTest() override {
        GlobalEventDetector::Reset();
        Scene::UnloadAll();
        Clock::Replace(nullptr);
    }

    GlobalEventDetector::Action Note(std::string name) {
        return [this, name] { calls += name + ' '; };
    }
    std::string Calls() { return std::exchange(calls, {}); }

    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>(DateTime(2026, 3, 1, 22, 59, 55), 3600);
    std::string calls;
    LogCapture log;
};

TEST_F(FrameworkTest, ActionsRunByPriority) {
    for (const int32_t priority : {5, 0, 1}) {
        const auto note = [&](const char* notice) { return Note(notice + std::to_string(priority)); };
        GlobalEventDetector::AddOnUpdate(note("update"), priority);
        GlobalEventDetector::AddOnAppPause(note("pause"), priority);
        GlobalEventDetector::AddOnAppResume(note("resume"), priority);
        GlobalEventDetector::AddOnAppQuit(note("quit"), priority);
    }
    // An empty action is ignored; if it were kept, the next frame would log an error or fail.
    GlobalEventDetector::AddOnUpdate(nullptr, 0);
    FrameLoop::Step();
    EXPECT_EQ(Calls(), "update0 update1 update5 ");
    FrameLoop::NotifyPause(false);
    EXPECT_EQ(Calls(), "") << "that was the start of the game";
    FrameLoop::NotifyPause(true);
    FrameLoop::NotifyPause(false);
    // Pausing runs from the highest priority down and resuming from the lowest up, so what pauses
    // last resumes first.
    EXPECT_EQ(Calls(), "pause5 pause1 pause0 resume0 resume1 resume5 ");
    FrameLoop::NotifyQuit();
    EXPECT_EQ(Calls(), "quit0 quit1 quit5 ");
}

TEST_F(FrameworkTest, AFailingActionStopsNobody) {
    GlobalEventDetector::AddOnUpdate([] { throw std::runtime_error("no fuel"); }, 0);
    GlobalEventDetector::AddOnUpdate(Note("next"), 1);
    FrameLoop::Step();
    // The second frame shows that a failing action stays registered: it throws and is logged
    // again, and the next one still runs.
    FrameLoop::Step();
    EXPECT_EQ(Calls(), "next next ");
    EXPECT_EQ(log.errors(), "[globalevt]:OnUpdateError Error:\nno fuel\n[globalevt]:OnUpdateError Error:\nno fuel\n");
}

TEST_F(FrameworkTest, RemovingTakesTheLastOfEqualActionsAndMayHappenMeanwhile) {
    const GlobalEventDetector::Action twice = Note("twice"), once = Note("once");
    GlobalEventDetector::AddOnUpdate(twice, 0);
    GlobalEventDetector::AddOnUpdate(once, 3);
    GlobalEventDetector::AddOnUpdate(twice, 2);
    // By priority the list is twice, once, twice. Taking the last equal entry, the one with
    // priority 2, leaves "twice once"; taking the first would give "once twice".
    GlobalEventDetector::RemoveOnUpdate(twice);
    GlobalEventDetector::RemoveOnUpdate(Note("never added"));
    FrameLoop::Step();
    EXPECT_EQ(Calls(), "twice once ");

    // Both changes count within the running frame: the action with priority 3 is gone before its
    // turn, and the one with priority 9 is still reached. The lambda refers to locals, so no frame
    // may run after the test body.
    GlobalEventDetector::AddOnUpdate(
        [&] {
            GlobalEventDetector::RemoveOnUpdate(once);
            GlobalEventDetector::AddOnUpdate(Note("added"), 9);
        },
        1);
    FrameLoop::Step();
    EXPECT_EQ(Calls(), "twice added ");

    FrameLoop::NotifyPause(false);
    const GlobalEventDetector::Action last = Note("last");
    GlobalEventDetector::AddOnAppPause(last, 0);
    GlobalEventDetector::AddOnAppPause(Note("first"), 2);
    GlobalEventDetector::AddOnAppPause(
        [&] {
            calls += "removes ";
            GlobalEventDetector::RemoveOnAppPause(last);
        },
        1);
    // Pausing goes downwards, so priority 2 runs, then 1 removes the action with priority 0 before
    // its turn comes.
    FrameLoop::NotifyPause(true);
    EXPECT_EQ(Calls(), "first removes ");
}

TEST_F(FrameworkTest, ANewDayIsNoticedWithinTenSeconds) {
    GlobalEventDetector::AddOnDayChanged([this](int32_t days) { calls += "local " + std::to_string(days) + ' '; }, 0);
    GlobalEventDetector::AddOnUtcDayChanged([this](int32_t days) { calls += "utc " + std::to_string(days) + ' '; }, 0);
    // 201 frames of 0.05 seconds make 10.05, just over the ten seconds within which a new day has
    // to be noticed.
    const auto waitTick = [] { PassFrames(201, 0.05); };
    clock->Advance(10);
    waitTick();
    // Ten seconds on it is 00:00:05 local time but only 23:00:05 UTC, so just the local day has
    // changed.
    EXPECT_EQ(Calls(), "local 1 ");
    EXPECT_THAT(log.text(), testing::HasSubstr("[globalevt]:Time to new day 2026-03-01 -> 2026-03-02"));
    clock->Advance(3 * 86400);
    waitTick();
    EXPECT_EQ(Calls(), "utc 3 local 3 ");
    clock->Advance(-86400);
    waitTick();
    // A clock set back is reported too, with a negative number of days.
    EXPECT_EQ(Calls(), "utc -1 local -1 ");
    waitTick();
    EXPECT_EQ(Calls(), "");
}

Routine CountFrames(int* frames) {
    // The count goes up only when the routine resumes after a frame, so starting it leaves 0 and
    // two steps give 2.
    for (;; ++*frames) co_await NextFrame();
}

TEST_F(FrameworkTest, ARoutineWithoutAComponentSurvivesItsScene) {
    Scene& scene = Scene::Create("Battle");
    // The scene is made current before the start, so a routine tied to the current scene would end
    // with the unloading.
    Scene::SetCurrent(scene);
    int frames = 0;
    const RoutineRef counting = RoutineStarter::StartRoutine(CountFrames(&frames));
    Scene::Unload(scene);
    FrameLoop::Step();
    FrameLoop::Step();
    EXPECT_EQ(frames, 2);
    EXPECT_TRUE(counting);
}

TEST_F(FrameworkTest, ConsoleLinesCarryTheirTag) {
    // The plain form must leave braces alone, while the format form below fills them in.
    FrameworkConsole::Log("taptic", "{x}");
    FrameworkConsole::LogErrorFormat("taptic", "{0} of {1}", 1, 2);
    EXPECT_EQ(log.text(), "[taptic]:{x}\n[taptic]:1 of 2\n");
}

}  // namespace
