/*
 * Checks a camera's way from the world to the viewport and the screen and back, the planes it
 * culls with, matrices set by hand, oblique clipping and the choice of the main camera. The
 * fixture hangs one camera 10 units above the origin over a 1000 x 2000 screen, so the expected
 * values can be worked out by hand. Scenes and the screen's size outlive a test, so the destructor
 * empties the one and sets the other to 1080 x 1920.
 */
#include "engine/graphics/Camera.hpp"

#include <gtest/gtest.h>

#include <glm/gtc/matrix_transform.hpp>

#include "ExpectNear.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

class CameraTest : public testing::Test {
protected:
    CameraTest() : object(SceneObject::Create("Camera")), camera(object.Add<Camera>()) {
        Screen::Set({1000, 2000});
        object.transform().SetPosition({0, 10, 0});
        object.transform().SetEuler({90, 0, 0});  // looks straight down, z up on the screen
        camera.fieldOfView = 90;
        camera.nearPlane = 1;
        camera.farPlane = 100;
    }
    ~CameraTest() override {
        Scene::UnloadAll();
        FreeDestroyed();
        Screen::Set({1080, 1920});
    }

    // Declared before camera, since members are initialised in this order and the camera is added
    // to this object.
    SceneObject& object;
    Camera& camera;
};

TEST_F(CameraTest, PointsOfTheWorldTheViewportAndTheScreen) {
    struct Row {
        Vector3 world, viewport;
    };
    // Half the height seen at 90 degrees equals the depth, and half the width is half of that on
    // this 1:2 screen. At depth 10 that is 10 and 5, so x = 5 lies on the right edge and z = 10 on
    // the top one.
    for (const Row& row : {Row{{0, 0, 0}, {0.5f, 0.5f, 10}}, Row{{0, 0, 10}, {0.5f, 1, 10}}, Row{{5, 0, 0}, {1, 0.5f, 10}}, Row{{-1, 8, -2}, {0, 0, 2}}}) {
        ExpectNear(camera.WorldToViewport(row.world), row.viewport);
        ExpectNear(camera.ViewportToWorld(row.viewport), row.world);
        ExpectNear(*Plane{{0, 1, 0}, -row.world.y}.Hit(camera.ViewportRay(row.viewport)), row.world);
    }
    ExpectNear(camera.WorldToScreen({5, 0, 0}), {1000, 1000, 10});
    ExpectNear(camera.ViewFrom({3, 10, 0}).ToWorld({0.5f, 0.5f, 10}), {3, 0, 0});
    ExpectNear(camera.ViewportToWorld({0.5f, 0.5f, 10}), {0, 0, 0});

    camera.orthographic = true;
    camera.orthographicSize = 4;
    // Half the height is now 4 and half the width 2, whatever the depth; the depth is 10 - 3 = 7.
    ExpectNear(camera.WorldToViewport({2, 3, 4}), {1, 1, 7});
    ExpectNear(camera.ViewportToWorld({1, 1, 7}), {2, 3, 4});
}

TEST_F(CameraTest, PlanesPointInwardsAndFollowTheCameraAtOnce) {
    const Vector3 outside[6] = {{-6, 0, 0}, {6, 0, 0}, {0, 0, -11}, {0, 0, 11}, {0, 9.5f, 0}, {0, -91, 0}};  // left, right, bottom, top, near, far
    for (const float moved : {0.0f, 50.0f}) {
        object.transform().SetPosition({moved, 10, 0});
        const FrustumPlanes planes = PlanesOf(camera.cullingMatrix());
        for (size_t i = 0; i < 6; ++i)
            for (size_t point = 0; point < 6; ++point) EXPECT_EQ(planes[i].DistanceTo(outside[point] + Vector3(moved, 0, 0)) < 0, i == point) << i << ' ' << point;
    }
    // The camera still stands at x = 50, so its right plane cuts y = 0 at x = 55. The plane leans,
    // and 57 is about 1.8 away from it, between the two radii.
    EXPECT_TRUE(IsSeen(PlanesOf(camera.cullingMatrix()), {{57, 0, 0}, 3}));
    EXPECT_FALSE(IsSeen(PlanesOf(camera.cullingMatrix()), {{57, 0, 0}, 1}));
}

TEST_F(CameraTest, MatricesSetByHandHoldUntilTheyAreReset) {
    const Matrix4 before = camera.viewMatrix();
    ExpectNear(Vector3(before * Vector4(0, 0, 0, 1)), {0, 0, -10});  // view space looks along -z
    camera.SetViewMatrix(glm::translate(Matrix4(1), {1, 0, 0}) * before);
    ExpectNear(camera.WorldToViewport({-1, 0, 0}), {0.5f, 0.5f, 10});
    object.transform().SetPosition({0, 20, 0});
    ExpectNear(camera.WorldToViewport({-1, 0, 0}), {0.5f, 0.5f, 10});
    camera.ResetViewMatrix();
    ExpectNear(camera.WorldToViewport({0, 0, 0}), {0.5f, 0.5f, 20});

    camera.SetCullingMatrix(Matrix4(1));
    EXPECT_EQ(camera.cullingMatrix(), Matrix4(1));
    camera.ResetCullingMatrix();
    EXPECT_EQ(camera.cullingMatrix(), camera.projectionMatrix() * camera.viewMatrix());
}

TEST_F(CameraTest, AnObliqueProjectionCutsAtItsPlane) {
    const Matrix4 usual = camera.projectionMatrix();
    // Everything below y = 3 (7 in front of the camera) is to be seen.
    const Matrix4 oblique = camera.ObliqueMatrix({0, 0, -1, -7});
    for (const float depth : {5.0f, 7.0f, 9.0f, 60.0f}) {
        const Vector4 seen(0.3f * depth, 0.2f * depth, -depth, 1);
        const Vector4 a = usual * seen, b = oblique * seen;
        EXPECT_NEAR(a.x / a.w, b.x / b.w, 1e-4f);
        EXPECT_NEAR(a.y / a.w, b.y / b.w, 1e-4f);
        // A point on the plane lands on -1, the near end of clip space; the small margin keeps
        // rounding at depth 7 from counting as cut.
        EXPECT_EQ(b.z / b.w < -1.0001f, depth < 7) << depth;
    }
}

TEST_F(CameraTest, TheMainCameraIsTaggedOrTheFirstInOrder) {
    Camera& second = SceneObject::Create("Second").Add<Camera>();
    second.order = -1;
    EXPECT_EQ(Camera::Main(), &second);
    // The tag counts for more than the other camera's lower order.
    object.tag = "MainCamera";
    EXPECT_EQ(Camera::Main(), &camera);
    camera.SetEnabled(false);
    EXPECT_EQ(Camera::All(), std::vector<Camera*>{&second});
}

}  // namespace
