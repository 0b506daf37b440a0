/*
 * Checks the leg solver by geometry alone: a leg of two bones is built in an empty scene, solved,
 * and measured. AddLeg creates the joints, keeps pointers to them in the fixture and returns the
 * solver on the foot. The tests then move the target or the pole and call ResolveIK themselves, so
 * no frames have to pass. The scene owns the joints, and the pointers end with UnloadAll.
 */
#include <gtest/gtest.h>

#include "battle/rig/IKResolver.hpp"
#include "battle/rig/IKTargetJump.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;
using Brenvale::CCDIK::IKResolver;

namespace {

class RigTest : public testing::Test {
protected:
    ~RigTest() override { Scene::UnloadAll(); }

    // Hip, knee and foot, each one unit from the next along x and slightly bent, with a solver on the foot.
    IKResolver& AddLeg(Vector3 target) {
        hip = &SceneObject::Create("Hip", &SceneObject::Create("Body").transform()).transform();
        knee = &SceneObject::Create("Knee", hip).transform();
        foot = &SceneObject::Create("Foot", knee).transform();
        // Each bone is sqrt(0.98² + 0.199²) = 1 long. The bend matters: in a straight chain with
        // its target on the same line, turning joints towards the target would never bend the
        // knee.
        knee->SetLocalPosition({0.98f, 0.199f, 0});
        foot->SetLocalPosition({0.98f, -0.199f, 0});
        IKResolver& solver = foot->object().Add<IKResolver>();
        solver.rootRotateType = IKResolver::RootRotateAxis::None;
        solver.Target->SetPosition(target);
        return solver;
    }

    Transform *hip = nullptr, *knee = nullptr, *foot = nullptr;
};

// The first target is sqrt(1.2² + 0.9²) = 1.5 from the hip, within the leg's length of 2. The
// second is 5 away, so the leg has to stretch straight towards it and end at 2.
TEST_F(RigTest, ALegReachesWhatIsNearAndPointsAtWhatIsFar) {
    IKResolver& solver = AddLeg({1.2f, -0.9f, 0});
    solver.ResolveIK();
    EXPECT_TRUE(Near(foot->position(), {1.2f, -0.9f, 0}, 0.01f));
    // Solving may turn joints but not stretch bones.
    EXPECT_NEAR(glm::distance(hip->position(), knee->position()), 1, 0.01f);
    solver.Target->SetPosition({0, -5, 0});
    solver.ResolveIK();
    EXPECT_TRUE(Near(knee->position(), {0, -1, 0}, 0.01f));
    EXPECT_TRUE(Near(foot->position(), {0, -2, 0}, 0.01f));
}

TEST_F(RigTest, TheKneeBendsTowardsThePole) {
    IKResolver& solver = AddLeg({1.4f, 0, 0});
    solver.Pole = &SceneObject::Create("Pole").transform();
    for (const float side : {5.0f, -5.0f}) {
        solver.Pole->SetPosition({0.7f, side, 0});
        solver.ResolveIK();
        // With the foot 1.4 away the knee stands sqrt(1 - 0.7²) = 0.71 off the line. The product
        // is positive only on the pole's side, here about 3.6. The second round starts from the
        // first one's pose, so the knee must swing across.
        EXPECT_GT(knee->position().y * side, 1) << side;
    }
}

TEST_F(RigTest, TooLongAChainIsRefused) {
    IKResolver& solver = AddLeg({1, 0, 0});
    // The foot has three ancestors, Knee, Hip and Body, so nine can't be found.
    solver.ChainLength = 9;
    EXPECT_THROW(solver.ResolveIK(), std::runtime_error);
}

}  // namespace
