// The game's clock: what the device's calendar does mustn't matter, and a new day comes once.
#include "services/AppData.hpp"

#include <gmock/gmock.h>

#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"

using namespace Kestrune;

namespace {

class AppDataTest : public testing::Test, public Tracked {
protected:
    AppDataTest() {
        // The scripted clock has to be in place before Init, or the game's time would start from
        // the real device.
        Clock::Replace(clock);
        AppData::Init();
        AppData::onDayChanged.AddListener(this, &AppDataTest::OnDayChanged);
        AppData::ShowSyncTimeView.AddListener(this, &AppDataTest::OnShowSyncTimeView);
    }
    ~AppDataTest() override {
        // Some tests put in a function that refers to their own local variables, so it must be
        // gone before the next test calls Init.
        AppData::requestServerTime = nullptr;
        Clock::Replace(nullptr);
        Tillgrove::Common::GlobalEventDetector::Reset();
    }

    void OnDayChanged(int32_t count) { days.push_back(count); }
    void OnShowSyncTimeView() { ++notices; }

    // Time passes, and the frames go on.
    void PassSeconds(double seconds) {
        // The clock jumps the whole way at once, then 25 frames of 0.05 make 1.25 seconds of frame
        // time, however long the jump was. Work that AppData does about once a second therefore
        // gets its turn after each call.
        clock->Advance(seconds);
        for (int frame = 0; frame < 25; ++frame) {
            Time::Advance(0.05);
            AppData::OnUpdate();
        }
    }

    // 22:59:50 UTC with an offset of 3600 seconds is 23:59:50 local time, so midnight is ten
    // seconds away.
    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>(DateTime(2026, 1, 5, 22, 59, 50), 3600);
    std::vector<int32_t> days;
    int notices = 0;
};

TEST_F(AppDataTest, ANewDayComesAtLocalMidnight) {
    PassSeconds(5);
    EXPECT_THAT(days, testing::IsEmpty());
    PassSeconds(5);
    EXPECT_THAT(days, testing::ElementsAre(1));
    EXPECT_EQ(AppData::LocalNow(), DateTime(2026, 1, 6));
    // Two midnights go by between frames, yet there is one event, and it carries the count 2.
    PassSeconds(2 * 86400);
    EXPECT_THAT(days, testing::ElementsAre(1, 2)) << "after a long sleep";
}

TEST_F(AppDataTest, TheDevicesCalendarIsReadOnce) {
    const int32_t before = AppData::nowUtcSec();
    // Moves the calendar alone, without letting time pass. Had the game read it again, `nowUtcSec`
    // would be 400 days ahead and the day count far above 1.
    clock->utc = clock->utc.AddDays(400);
    PassSeconds(10);
    EXPECT_EQ(AppData::nowUtcSec(), before + 10);
    EXPECT_THAT(days, testing::ElementsAre(1));
}

TEST_F(AppDataTest, TheServerHasTheLastWord) {
    std::function<void(int32_t)> answer;
    // Keeps the callback instead of answering, so the test can look at the time before the answer
    // and then answer twice, first with 0 and then with a real time.
    AppData::requestServerTime = [&answer](std::function<void(int32_t)> onAnswer) { answer = std::move(onAnswer); };
    // The constructor's Init ran with no one to ask, so it has to run again now that there is.
    AppData::Init();
    EXPECT_FALSE(AppData::CheckTimeValid());
    EXPECT_EQ(notices, 1);
    answer(0);
    EXPECT_FALSE(AppData::IsTimeReliable()) << "it doesn't know";

    const int32_t serverTime = int32_t(DateTime(2026, 3, 1).ToSeconds());
    answer(serverTime);
    EXPECT_TRUE(AppData::CheckTimeValid());
    EXPECT_EQ(notices, 1);
    PassSeconds(7);
    EXPECT_EQ(AppData::nowUtcSec(), serverTime + 7);
    EXPECT_THAT(days, testing::IsEmpty()) << "no day passed when the clock was set right";
}

// The game was opened without a network.
TEST_F(AppDataTest, TheServerIsAskedUntilItAnswers) {
    int questions = 0, serverTime = 0;
    AppData::requestServerTime = [&](const std::function<void(int32_t)>& answer) {
        ++questions;
        answer(serverTime);
    };
    AppData::Init();
    // Each round is one second on the clock but 1.25 seconds of frames. The question from Init
    // counts too, so the bounds of 2 to 5 demand a repeat but forbid asking every second.
    for (int second = 0; second < 70; ++second) PassSeconds(1);
    EXPECT_GE(questions, 2);
    EXPECT_LE(questions, 5);
    FrameLoop::NotifyPause(true);
    serverTime = int32_t(DateTime(2026, 3, 1).ToSeconds());
    // Coming back from a pause asks at once: no frame runs before the check below, and the
    // function answers within the call.
    FrameLoop::NotifyPause(false);
    EXPECT_TRUE(AppData::IsTimeReliable());
    questions = 0;
    for (int second = 0; second < 70; ++second) PassSeconds(1);
    EXPECT_EQ(questions, 0);
}

TEST_F(AppDataTest, TheDeveloperTravels) {
    // From the evening of 5 January to 8 January is three days, told in one event and without
    // waiting for a frame. Going back to 1 January raises none, and a text that is no date leaves
    // the time where it was.
    AppData::DebugChangeTime("2026-01-08 12:00:00");
    EXPECT_THAT(days, testing::ElementsAre(3));
    AppData::DebugChangeTime("2026-01-01");
    AppData::DebugChangeTime("tomorrow");
    EXPECT_THAT(days, testing::ElementsAre(3));
    EXPECT_EQ(AppData::LocalNow(), DateTime(2026, 1, 1));
}

}  // namespace
