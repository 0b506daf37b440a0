// How the fighter flies: after the finger, and by itself.
#include "FighterTest.hpp"

using namespace Kestrune;
using FlyingState = PlayerAircraft::FlyingState;

namespace {

// The step for the tests that call UpdateFlying directly, without the frame loop.
constexpr float second60 = 1 / 60.0f;

class FlightTest : public FighterTest {
protected:
    PlayerAircraft& fighter = Bring();
    Vector3 At() const { return fighter.transform().position(); }
    // The roll in degrees with its sign: angles above 180 are taken as negative, so 352 becomes
    // -8.
    float Bank() const {
        const float roll = fighter.modelRoot->transform().localEuler().z;
        return roll > 180 ? roll - 360 : roll;
    }
};

TEST_F(FlightTest, FollowsTheFingerFromTheSameFrameAndCatchesUp) {
    Vector3 finger(0);
    for (int i = 0; i < 30; ++i) {
        // The finger moves before the fighter does, 0.1 units a step, so each check compares them
        // within the same frame.
        finger.x += 6 * second60;
        const float before = At().x;
        fighter.UpdateFlying(finger, second60);
        EXPECT_GT(At().x, before);
        EXPECT_LT(At().x, finger.x) << "it never runs ahead";
    }
    EXPECT_NEAR(finger.x - At().x, 6 * 0.051f, 0.06f) << "so far behind is it at a steady pace";
    for (int i = 0; i < 12; ++i) fighter.UpdateFlying(finger, second60);
    EXPECT_NEAR(At().x, finger.x, 0.01f) << "0.2 s after the finger has stopped";
}

TEST_F(FlightTest, FliesNoFasterThanItCan) {
    const auto pace = [&](float step) {
        // A second of flight lets it settle, and only the step after it is measured. The target is
        // so far off that it doesn't begin to brake.
        for (int i = 0; i < 60; ++i) fighter.UpdateFlying({0, 0, 1000}, step);
        const float before = At().z;
        fighter.UpdateFlying({0, 0, 1000}, step);
        return (At().z - before) / step;
    };
    EXPECT_NEAR(pace(second60), 9.47f, 0.01f) << "a little below its 11 units a second";
    fighter.moveSpeedMultiple = 0.5f;
    EXPECT_NEAR(pace(second60), 4.735f, 0.01f);
}

TEST_F(FlightTest, TheStageCanSoftenItsFlight) {
    EXPECT_EQ(fighter.smoothTime(), 0.051f);
    fighter.overridedSmoothTime = 0.5f;
    EXPECT_EQ(fighter.smoothTime(), 0.5f);
    // A negative value stands for no override, and its own smooth time of 0.051 s applies again.
    fighter.overridedSmoothTime = -1;
    EXPECT_EQ(fighter.smoothTime(), 0.051f);
}

TEST_F(FlightTest, BanksIntoTheCurveAndLevelsOut) {
    for (int i = 0; i < 30; ++i) {
        fighter.UpdateFlying({1000, 0, 0}, second60);
        EXPECT_LE(std::abs(Bank()), 8.001f);
    }
    // Flying to the right gives a negative roll, and however far the target is, it stops at 8
    // degrees.
    EXPECT_NEAR(Bank(), -8, 0.001f);
    const Vector3 place = At();
    // Its own place as the target takes the reason for the curve away; four seconds are enough to
    // level out.
    for (int i = 0; i < 240; ++i) fighter.UpdateFlying(place, second60);
    EXPECT_NEAR(Bank(), 0, 0.1f);
}

TEST_F(FlightTest, ComesInAndGoesOverToTheBattle) {
    const Vector3 ready = fighter.readyTargetPos;
    EXPECT_NEAR(ready.y, 3, 0.001f);
    EXPECT_NEAR(fighter.enterTargetPos.y, 0, 0.001f);
    EXPECT_NEAR(stage->camera->WorldToViewport(fighter.enterTargetPos).y, 0.33f, 0.001f);
    fighter.InitPosition();
    // It starts below the lower edge of the screen, where the viewport's height is 0.
    EXPECT_NEAR(stage->camera->WorldToViewport(At()).y, -0.1f, 0.001f);

    fighter.SetFlyingState(FlyingState::Ready);
    // The way to the ready place takes 3 seconds. Then it stays there and goes on reporting that
    // it has finished, until the stage sets another state.
    PassSeconds(fighter, 3 - frame);
    EXPECT_FALSE(fighter.IsReadyFlyFinished());
    PassFrames(fighter, 1);
    EXPECT_TRUE(fighter.IsReadyFlyFinished());
    PassSeconds(fighter, 1);
    EXPECT_TRUE(Near(At(), ready)) << "it waits for the stage";
    EXPECT_TRUE(fighter.IsReadyFlyFinished());

    fighter.SetFlyingState(FlyingState::Enter);
    PassSeconds(fighter, 1);
    fighter.SetFlyingState(FlyingState::Enter);  // from the start again
    // Setting the state again has started the 2 seconds anew, so the second already flown doesn't
    // count. At the end it changes to the battle by itself.
    PassSeconds(fighter, 2 - frame);
    EXPECT_FALSE(fighter.IsEnterFlyFinished());
    PassFrames(fighter, 1);
    EXPECT_TRUE(fighter.IsEnterFlyFinished());
    EXPECT_EQ(fighter.flyingState, FlyingState::Battling);
    EXPECT_LT(glm::distance(At(), fighter.enterTargetPos), 0.5f);
}

TEST_F(FlightTest, FliesIntoTheCabinAndOutAgain) {
    fighter.transform().SetPosition({-4, 0, 2});
    const float height = stage->camera->WorldToViewport(At()).y;
    fighter.SetFlyingState(FlyingState::EnterCabin);
    PassSeconds(fighter, 0.5f);
    EXPECT_NEAR(stage->camera->WorldToViewport({0, At().y, At().z}).y, height, 0.02f) << "as high on the screen";
    // Together with the half second above, this is one frame short of the 4.5 seconds that the way
    // into the cabin takes.
    PassSeconds(fighter, 4 - frame);
    EXPECT_EQ(fighter.flyingState, FlyingState::EnterCabin);
    EXPECT_NEAR(Bank(), 0, 0.1f);
    PassFrames(fighter, 1);
    EXPECT_EQ(fighter.flyingState, FlyingState::None);
    EXPECT_LT(glm::distance(At(), fighter.readyTargetPos), 0.05f);

    fighter.SetFlyingState(FlyingState::ExitCabin);
    const Vector3 cabin = At();
    PassSeconds(fighter, 1.1875f);
    // It must not have moved at all during the first part of the way out, so the places are
    // compared exactly.
    EXPECT_EQ(At(), cabin);
    PassSeconds(fighter, 1);
    EXPECT_FALSE(fighter.IsExitCabinFinished());
    PassFrames(fighter, 2);
    EXPECT_TRUE(fighter.IsExitCabinFinished());
    EXPECT_EQ(fighter.flyingState, FlyingState::Battling);
}

TEST_F(FlightTest, FliesStraightAndSaysOnceThatItHasArrived) {
    int forgotten = 0, arrived = 0;
    fighter.MoveTo({0, 0, 99}, [&] { ++forgotten; });
    // A new goal replaces the old one together with its callback, which is then never called.
    fighter.MoveTo({0, 0, 1}, [&] { ++arrived; });
    PassFrames(fighter, 4);
    // Here it flies at its full 11 units a second from the first frame, without the smoothing that
    // it has when it follows the finger.
    EXPECT_NEAR(At().z, 4 * 11 * frame, 0.001f);
    PassSeconds(fighter, 1);
    EXPECT_EQ(At(), Vector3(0, 0, 1));
    EXPECT_EQ(arrived, 1);
    EXPECT_EQ(forgotten, 0);

    fighter.moveSpeedMultiple = 0.45f;
    fighter.ReturnVoyage();
    PassSeconds(fighter, 1);
    // At 0.45 of its speed it makes 4.95 units a second. After four seconds that would be z =
    // 20.8, but it stops at 16.
    EXPECT_NEAR(At().z, 1 + 0.45f * 11, 0.001f);
    PassSeconds(fighter, 3);
    EXPECT_EQ(At(), Vector3(0, 0, 16));
}

}  // namespace
