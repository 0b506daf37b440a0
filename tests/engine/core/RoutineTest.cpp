#include "engine/core/Routine.hpp"

#include <gtest/gtest.h>

#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

using namespace Engine;

namespace {

struct Owner : Tracked {
    std::string log;
    RoutineRef self;

    Routine Child(std::string name) {
        log += "(" + name;
        co_await NextFrame();
        log += ")";
    }
    Routine Waits() {
        log += "1";
        co_await NextFrame();
        log += "2";
        co_await Seconds(0.09f);
        log += "3";
        co_await EndOfFrame();
        log += "4";
    }
    Routine Fails() {
        co_await NextFrame();
        throw std::runtime_error("boom");
    }
    Routine EndsAtOnce() { co_return; }
    Routine FailsAtOnce() {
        throw std::runtime_error("at once");
        co_return;
    }
    Routine Forever() {
        for (;;) co_await NextFrame();
    }
    Routine StopsItself() {
        co_await NextFrame();
        self->Stop();
        log += "s";
        co_await NextFrame();
        log += "never";
    }
    Routine Parent(int kind) {
        RoutineEnd end = RoutineEnd::Done;
        if (kind == 0) end = co_await Child("x");
        if (kind == 1) end = co_await Fails();
        if (kind == 2) end = co_await self;
        if (kind == 3) end = co_await EndsAtOnce();
        if (kind == 4) end = co_await FailsAtOnce();
        log += std::to_string(int(end));
    }
};

class RoutineTest : public testing::Test {
protected:
    RoutineTest() { Time::Reset(); }
    ~RoutineTest() { Scheduler::StopAll(); }

    void Frame(double seconds = 0.05) {
        Time::Advance(seconds);
        Scheduler::StepFrame();
        owner.log += "|";
        Scheduler::StepEndOfFrame();
    }

    Owner owner;
    LogCapture log;
};

TEST_F(RoutineTest, RunsToItsFirstWaitAtOnceAndThenFrameByFrame) {
    const RoutineRef routine = Scheduler::Start(owner.Waits(), &owner);
    EXPECT_EQ(owner.log, "1");
    for (int i = 0; i < 3; ++i) Frame();
    EXPECT_EQ(owner.log, "12||3|4");
    EXPECT_FALSE(routine);
}

TEST_F(RoutineTest, ScaledSecondsStandStillWhileTheGameIsPaused) {
    Scheduler::Start(owner.Waits(), &owner);
    Frame();
    Time::SetTimeScale(0);
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_EQ(owner.log, "12||||||");
}

TEST_F(RoutineTest, WhoWaitsGoesOnInTheFrameAfterAndLearnsTheEnd) {
    Scheduler::Start(owner.Parent(0), &owner);
    Frame();
    EXPECT_EQ(owner.log, "(x)|");
    Frame();
    EXPECT_EQ(owner.log, "(x)|0|");

    const struct {
        int kind, frames;
        const char* log;
    } cases[] = {{1, 2, "|1|"}, {3, 1, "0|"}, {4, 1, "1|"}};
    for (const auto& [kind, frames, expected] : cases) {
        owner.log.clear();
        Scheduler::Start(owner.Parent(kind), &owner);
        for (int i = 0; i < frames; ++i) Frame();
        EXPECT_EQ(owner.log, expected) << kind;
    }
    EXPECT_EQ(log.errors(), "routine: boom\nroutine: at once\n");

    owner.log.clear();
    owner.self = Scheduler::Start(owner.Forever(), &owner);
    Scheduler::Start(owner.Parent(2), &owner);
    owner.self->Stop();
    Frame();
    EXPECT_EQ(owner.log, "2|");
}

TEST_F(RoutineTest, EndsWithItsOwnerOrByItsOwnHand) {
    {
        Owner shortLived;
        Scheduler::Start(shortLived.Forever(), &shortLived);
        owner.self = Scheduler::Start(owner.StopsItself(), &owner);
        Scheduler::Start(owner.Forever());
        EXPECT_EQ(Scheduler::Count(), 3u);
    }
    Frame();
    EXPECT_EQ(owner.log, "s|");
    EXPECT_EQ(Scheduler::Count(), 1u) << "only the one without an owner lives on";
}

TEST_F(RoutineTest, AStoppedOneEndsWhatItAwaitsButNotWhatWasStartedApart) {
    struct Local {
        static Routine Await(Owner* owner, int depth) {
            if (depth == 0) co_await owner->Forever();
            else co_await Await(owner, depth - 1);
            owner->log += "never";
        }
        static Routine AwaitOther(RoutineRef other) { co_await other; }
    };
    const RoutineRef parent = Scheduler::Start(Local::Await(&owner, 2), &owner);
    EXPECT_EQ(Scheduler::Count(), 4u);
    parent->Stop();
    EXPECT_EQ(Scheduler::Count(), 0u);

    const RoutineRef apart = Scheduler::Start(owner.Forever(), &owner);
    Scheduler::Start(Local::AwaitOther(apart), &owner)->Stop();
    Frame();
    EXPECT_TRUE(apart);
    EXPECT_EQ(owner.log, "|");
}

struct Answer : Operation {
    bool done = false;
    bool IsDone() const override { return done; }
};

TEST_F(RoutineTest, WaitsForAnOperation) {
    const auto answer = std::make_shared<Answer>();
    struct Local {
        static Routine Run(std::shared_ptr<Answer> answer, std::string* log) {
            co_await answer;
            *log += "done";
        }
    };
    Scheduler::Start(Local::Run(answer, &owner.log));
    Frame();
    answer->done = true;
    Frame();
    EXPECT_EQ(owner.log, "|done|");
}

}  // namespace
