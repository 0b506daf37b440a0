// The crab of the game, on ground that scrolls.
#include "../FakeStage.hpp"
#include "battle/rig/IKTargetJump.hpp"
#include "battle/units/LandObject.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/templates/Template.hpp"

using namespace Kestrune;

namespace {

constexpr float frame = 1 / 60.0f;
// The same four names are used under Body, Walk/Feet and Walk/Rest. Their order here is the index
// into feet, targets and rests.
constexpr const char* legs[] = {"FrontLeft", "FrontRight", "BackLeft", "BackRight"};

// Brings the crab from its real template and keeps three things for each leg: the foot itself, the
// target it should reach and the place where it rests.
class WalkerTest : public testing::Test {
protected:
    WalkerTest() {
        FrameLoop::SetDrawing(false);
        stage = std::make_unique<FakeStage>();
        Bring({0, 0, 0});
        crab->SetPhySync(true);
    }
    ~WalkerTest() override {
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
        ForgetSingletons();
    }

    // Serves for the first crab as well as for one from the pool, so the parts are looked up anew
    // each time. The crab becomes a child of the ground and is carried along when that scrolls.
    void Bring(Vector3 place) {
        crab = stage->Bring(Template::Find("Unit/Crab"));
        crab->SetShooting(false);
        crab->transform().SetParent(&ground);
        crab->transform().SetPositionAndRotation(place, FromEuler({0, 180, 0}));
        crab->SetState(BattleUnit::BattleUnitState::Normal);
        for (size_t i = 0; i < std::size(legs); ++i) {
            Transform& hip = *crab->transform().Find(std::string("Body/") + legs[i]);
            feet[i] = &hip.Find("Thigh/Shin/Foot")->object();
            targets[i] = crab->transform().Find(std::string("Walk/Feet/") + legs[i]);
            rests[i] = crab->transform().Find(std::string("Walk/Rest/") + legs[i]);
        }
    }
    void PassFrames(int frames) {
        for (; frames > 0; --frames) {
            // The ground moves first, 1.6 units per second towards -z, then the unit, then the
            // frame loop. Crab and legs thus work with the ground's place in this frame, not the
            // last one.
            ground.Translate({0, 0, -1.6f * frame});
            crab->UpdateState(frame);
            FrameLoop::Step(frame);
        }
    }
    void WalkInCircles() {
        // Four points, each 3 units from (3, 0, 0). The path gets the ground as its transform and
        // loops, so the walk doesn't end by itself.
        const BezierPath circle{{{{0, 0, 0}}, {{3, 0, -3}}, {{6, 0, 0}}, {{3, 0, 3}}}, true, true};
        crab->ToMove(std::make_shared<VertexPath>(circle, &ground), EndOfPathInstruction::Loop, true);
    }
    // Takes the scrolling out: a foot that stands firmly keeps the same value here, though it
    // moves through the world.
    Vector3 OnGround(size_t foot) const { return ground.PointToLocal(feet[foot]->transform().position()); }
    float WayFromRest(size_t foot) const { return glm::distance(feet[foot]->transform().position(), rests[foot]->position()); }
    bool Reaches(size_t foot) const { return Near(feet[foot]->transform().position(), targets[foot]->position(), 0.02f); }

    LogCapture log;
    std::unique_ptr<FakeStage> stage;
    Transform& ground = SceneObject::Create("Ground").transform();
    BattleUnit* crab = nullptr;
    std::array<SceneObject*, 4> feet{};
    std::array<Transform*, 4> targets{}, rests{};
};

// A foot is either on the ground and doesn't slip, or on its way through the air.
TEST_F(WalkerTest, ItsFeetLiftInTurnAndStandStillInBetween) {
    PassFrames(2);
    WalkInCircles();
    std::array<Vector3, 4> before{};
    std::array<int, 4> steps{};
    std::array<bool, 4> wasInAir{};
    for (size_t i = 0; i < feet.size(); ++i) before[i] = OnGround(i);
    // A world height, comparable with the y of OnGround because the ground moves along z alone.
    const float height = rests[0]->position().y;
    // 1800 frames are 30 seconds.
    for (int time = 0; time < 1800; ++time) {
        PassFrames(1);
        int inAir = 0;
        for (size_t i = 0; i < feet.size(); ++i) {
            const Vector3 now = OnGround(i);
            const bool isInAir = now.y > height + 0.01f;
            EXPECT_GT(now.y, height - 0.01f);
            // A foot counts as standing if it was down in this frame and the one before. The
            // frames of lifting and landing are left out, as it may move in those.
            if (!isInAir && !wasInAir[i]) EXPECT_LT(glm::distance(now, before[i]), 0.02f) << legs[i] << " slips after " << time;
            EXPECT_TRUE(Reaches(i)) << legs[i] << " is too short after " << time;
            // Counts the moments of leaving the ground, not the frames in the air.
            steps[i] += isInAir && !wasInAir[i];
            inAir += isInAir;
            wasInAir[i] = isInAir;
            before[i] = now;
        }
        // Two of the four feet must carry the crab at any time.
        EXPECT_LE(inAir, 2);
    }
    for (const int count : steps) EXPECT_GT(count, 20);
}

// In 180 frames the ground scrolls 4.8 units. A foot that took this for walking would step, and
// its place on the ground would change.
TEST_F(WalkerTest, ItDoesNotWalkWhileOnlyTheGroundMoves) {
    PassFrames(2);
    const Vector3 before = OnGround(0);
    for (int time = 0; time < 180; ++time) {
        PassFrames(1);
        EXPECT_TRUE(Near(OnGround(0), before, 0.01f)) << time;
    }
}

// The crab may leave in the middle of a step, and wait for a while before it walks again.
TEST_F(WalkerTest, ItComesBackFromThePoolOnItsOwnFeet) {
    // Checks each frame, not just the last, so that a foot flying back from its old place is
    // noticed too.
    const auto expectRest = [this](int frames) {
        for (int time = 0; time < frames; ++time) {
            PassFrames(1);
            for (size_t i = 0; i < feet.size(); ++i) EXPECT_LT(WayFromRest(i), 0.01f) << legs[i] << " after " << time;
        }
    };
    const BattleUnit* before = crab;
    // The numbers are three frames apart, so that the crab is taken away at different moments of
    // its step.
    for (const int frames : {121, 124, 127, 130}) {
        WalkInCircles();
        for (int time = 0; time < frames; ++time) {
            PassFrames(1);
            for (size_t i = 0; i < feet.size(); ++i) EXPECT_TRUE(Reaches(i)) << legs[i] << " after " << time;
        }
        stage->RemoveUnit(crab);
        Bring({8, 0, -5});
        // Without the same object from the pool, the rest of the round would say nothing about
        // what is left over from the former life.
        ASSERT_EQ(crab, before);
        expectRest(5);
        // The feet must be at rest both before this is switched on again and after.
        crab->SetPhySync(true);
        expectRest(30);
    }
    stage->RemoveUnit(crab);
    Bring({0, 0, 0});
    stage->RemoveUnit(crab);  // it never walked
    Bring({3, 0, 0});
    expectRest(5);
}

TEST_F(WalkerTest, ItsWreckLiesStill) {
    WalkInCircles();
    PassFrames(100);
    crab->ForceDestroy();
    PassFrames(2);
    // Measured on the ground, so the wreck may scroll away with it but must not go on along its
    // circle.
    const Vector3 place = ground.PointToLocal(crab->transform().position());
    PassFrames(60);
    EXPECT_TRUE(crab->IsDied());
    EXPECT_TRUE(crab->transform().Find("Body/Wreck")->object().activeInHierarchy());
    for (const SceneObject* foot : feet) EXPECT_FALSE(foot->activeInHierarchy());
    EXPECT_TRUE(Near(ground.PointToLocal(crab->transform().position()), place));
}

}  // namespace
