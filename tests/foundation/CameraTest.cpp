// What cameras see from elsewhere, and how they shake.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "foundation/camera/BattleLimitData.hpp"
#include "foundation/camera/CameraExtensions.hpp"
#include "foundation/camera/CameraShake.hpp"

using namespace Kestrune;

namespace {

// Checks the view math, the battle limits, the shared culling and the shake of one camera that
// stands at height 20 and looks steeply down. The fixture builds the camera inside a scene and
// unloads the scenes at the end, so the reference to it is good for one test only. The shake tests
// drive time by hand: they give seconds to the shake, step the frame loop and then read the view
// matrix, which holds the shake while the transform gives the calm place.
class CameraToolsTest : public testing::Test {
protected:
    CameraToolsTest() : camera(SceneObject::Create("Camera").Add<Camera>()) {
        FrameLoop::SetDrawing(false);
        camera.SetAspect(0.5f);
        camera.transform().SetPosition({1, 20, -3});
        camera.transform().SetEuler({70, 0, 0});
    }
    ~CameraToolsTest() override { Scene::UnloadAll(); }

    Camera& camera;
    const Plane ground{up, 0};
};

TEST_F(CameraToolsTest, TheViewFromAnotherPlace) {
    const Vector2 size = CameraExtensions::GetFrustumSize(camera, 10);
    // The height at a distance d is 2 * d * tan(half the field of view). With d = 10 and a half
    // angle of 30 degrees that is 11.547, and the aspect of 0.5 makes the width 5.774.
    EXPECT_NEAR(size.y, 20 * std::tan(glm::radians(30.0f)), 0.0001f);
    EXPECT_NEAR(size.x, size.y / 2, 0.0001f);
    const Vector3 upperLeft = CameraExtensions::GetFOVCorners(camera, 10)[0];
    EXPECT_TRUE(Near(camera.WorldToViewport(upperLeft), {0, 1, 10}, 0.0001f));

    const Vector3 there(4, 20, -3);
    const Vector3 hit = CameraExtensions::ViewportToPlanePoint(camera, {0.2f, 0.7f}, there, ground);
    EXPECT_NEAR(hit.y, 0, 0.0001f);
    const Vector3 seen = CameraExtensions::WorldToViewportPoint(camera, hit, there);
    EXPECT_NEAR(seen.x, 0.2f, 0.0001f);
    EXPECT_NEAR(seen.y, 0.7f, 0.0001f);
    // The camera looks down and this plane is above it, so no ray forward can meet it. The method
    // then gives back the place it started from, which a caller has to tell from a real hit.
    EXPECT_EQ(CameraExtensions::ViewportToPlanePoint(camera, {0.5f, 0.5f}, there, {up, -100}), there) << "that plane lies behind";
}

TEST_F(CameraToolsTest, WhatABattleShowsOnTheCamerasWholeWay) {
    BattleLimitData limits;
    EXPECT_FALSE(limits.IsPointInFrustum(Vector3(0)));
    limits.CalcData(camera, ground, 3);
    const auto& corners = limits.cornersInBattlePlane;
    // The camera stands at x = 1, yet the corners mirror each other about x = 0, which is why the
    // loop below can test both sides with the same numbers.
    EXPECT_EQ(corners[0].x, -corners[1].x);
    EXPECT_GT(corners[1].z, corners[2].z);
    for (const float side : {-1.0f, 1.0f})
        for (const Vector3 corner : {corners[1], corners[2]}) {
            EXPECT_TRUE(limits.IsPointInFrustum({side * (corner.x - 0.01f), 0, corner.z}));
            EXPECT_FALSE(limits.IsPointInFrustum({side * (corner.x + 0.2f), 0, corner.z}));
        }
    EXPECT_EQ(camera.transform().position(), Vector3(1, 20, -3));

    // This turns only the view matrix and leaves the transform alone, as a shake does. Equal
    // corners afterwards show that the limits do not depend on such a change.
    camera.SetViewMatrix(glm::rotate(camera.viewMatrix(), 0.1f, up));
    BattleLimitData shaken;
    shaken.CalcData(camera, ground, 3);
    EXPECT_EQ(shaken.cornersInBattlePlane, corners) << "a shake moves what is seen, not where one may fly";
}

TEST_F(CameraToolsTest, OneCameraDrawsWhatAnotherSees) {
    AssetFolder assets;
    assets.Write("prefabs/Cameras.jsonc", R"({ "CameraCullingFixer": {}, "/MainCamera": { "Camera": {} }, "/CullingCamera": { "Camera": {}, "pos": [0, 5, 0] } })");
    Template::Forget();
    SceneObject& both = Clone(*Template::Find("Cameras"));
    const auto *main = both.child(0).Get<Camera>(), *other = both.child(1).Get<Camera>();
    FrameLoop::Step();
    EXPECT_EQ(main->cullingMatrix(), other->cullingMatrix());
    both.SetActive(false);
    // Switching off the object with the fixer must give the main camera its own culling matrix
    // back.
    EXPECT_NE(main->cullingMatrix(), other->cullingMatrix());
    Template::Forget();
}

TEST_F(CameraToolsTest, AShakeEndsWithTheCameraInItsPlace) {
    const Matrix4 calm = camera.viewMatrix();
    auto& shake = camera.object().Add<CameraShake>();
    const auto step = [&](float seconds) {
        // The shake gets its time before the frame runs, so the view matrix read afterwards
        // belongs to this step.
        shake.UpdateTime(seconds);
        FrameLoop::Step(seconds);
        return camera.viewMatrix() != calm;
    };
    EXPECT_TRUE(shake.IsDone());
    EXPECT_FALSE(step(0.02f));
    shake.Play(0.1f, CameraShakeLevel::VeryHeavy);
    EXPECT_TRUE(step(0.05f));
    EXPECT_FALSE(step(0.05f));
    EXPECT_TRUE(shake.IsDone());
    shake.Play(0, CameraShakeLevel::VeryHeavy);
    EXPECT_FALSE(step(0.02f));

    // A negative duration has no end of its own: after 100 steps of 0.05, five seconds, the view
    // still shakes.
    shake.Play(-1, 0.1f);
    for (int i = 0; i < 100; ++i) EXPECT_TRUE(step(0.05f)) << "it goes on until it is told to end";
    EXPECT_FALSE(shake.IsDone());
    shake.Finish(false);
    EXPECT_TRUE(step(0.05f)) << "it fades";
    // With the step above these make 20 steps of 0.05, so the fade must be over within one second.
    for (int i = 0; i < 19; ++i) step(0.05f);
    EXPECT_TRUE(shake.IsDone());
    shake.Play(-1, 0.1f);
    shake.Finish(true);
    EXPECT_FALSE(step(0.02f));
}

TEST_F(CameraToolsTest, AShakeTurnsAndMovesTheViewAsFarAsItsLevelSays) {
    auto& shake = camera.object().Add<CameraShake>();
    shake.Shake = CameraShake::ShakeType::Constant;
    shake.MoveExtents = {0.2f, 0.1f, 0};
    // In the calm view this point lies on the axis, 10 ahead, so its x and y are zero and their
    // length is the displacement alone.
    const Vector3 ahead = camera.transform().position() + camera.transform().forward() * 10.0f;
    for (const CameraShake::NoiseType noise : {CameraShake::NoiseType::Perlin, CameraShake::NoiseType::Sin}) {
        shake.Noise = noise;
        shake.Play(60, 0.5f);
        float farthest = 0;
        for (int i = 0; i < 600; ++i) {
            shake.UpdateTime(Time::frameStep);
            FrameLoop::Step();
            farthest = std::max(farthest, glm::length(Vector2(camera.viewMatrix() * Vector4(ahead, 1))));
        }
        EXPECT_GT(farthest, 0.2f);
        // The bound adds the largest move, 0.2, to what a turn of 2.5 degrees does at distance 10,
        // about 0.437, which gives 0.637.
        EXPECT_LT(farthest, 0.2f + 10 * std::tan(glm::radians(2.5f)));
    }
}

}  // namespace
