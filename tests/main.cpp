// Starts every test program. Tests run without a window and without a sound device.
#include <gmock/gmock.h>

#include <cstdlib>

#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"

#if __has_feature(address_sanitizer)
// Graphics drivers keep some memory for good. The sanitizer only sees that it is still in use while they stay loaded.
extern "C" int dlclose(void*) { return 0; }
#endif

// No test notices which one ran before it. A failure comes again with the seed that the program has printed
// (--gtest_shuffle --gtest_random_seed=SEED), also that test alone.
class SameBeginningForEachTest : public testing::EmptyTestEventListener {
    void OnTestSuiteStart(const testing::TestSuite&) override { Engine::Screen::Set({1080, 1920}); }
    void OnTestStart(const testing::TestInfo&) override {
        Engine::Random::Seed(uint64_t(testing::UnitTest::GetInstance()->random_seed()));
        const bool isGameGoingOn = !Engine::Scene::Loaded().empty();  // its motions have begun by the clock as it is
        if (!isGameGoingOn) Engine::Time::Reset();
    }
};

int main(int count, char** arguments) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    testing::InitGoogleMock(&count, arguments);
    testing::UnitTest::GetInstance()->listeners().Append(new SameBeginningForEachTest);
    return RUN_ALL_TESTS();
}
