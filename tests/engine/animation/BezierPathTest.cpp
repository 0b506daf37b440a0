/*
 * Checks that a curve through a few points can be followed by distance, giving a place and a
 * rotation at each step. A BezierPath holds the points; a VertexPath is made from it, with a root
 * transform or null, and answers the questions. The Path component offers the same answers in the
 * places of its object, also after that has moved.
 */
#include "engine/animation/BezierPath.hpp"

#include <gtest/gtest.h>

#include "AssetFolder.hpp"
#include "engine/core/Log.hpp"
#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;
using End = EndOfPathInstruction;

TEST(BezierPath, IsMeasuredAlongItsWay) {
    AssetFolder assets;
    // Runs from z = 10 down to 0, so a distance d lies at z = 10 - d and the way ahead has a yaw
    // of 180.
    assets.Write("paths/Straight.jsonc", R"({ "points": [[0, 0, 10], [0, 0, 0]] })");
    const VertexPath path(*BezierPath::Load("Straight"), nullptr);
    EXPECT_NEAR(path.length(), 10, 0.001f);
    struct Case {
        float distance;
        End end;
        float z, yaw;
    };
    // Stop holds at the nearer end. Loop wraps: 12 becomes 2, so z is 8, and -3 becomes 7, so z is
    // 3. Reverse turns back at the ends: 12 is 2 into the way back, so z is 2 and the yaw 0, while
    // 23 is 3 into the third leg and faces forward again.
    for (const auto& [distance, end, z, yaw] : std::initializer_list<Case>{{0, End::Stop, 10, 180},
                                                                           {4, End::Stop, 6, 180},
                                                                           {12, End::Stop, 0, 180},
                                                                           {-3, End::Stop, 10, 180},
                                                                           {12, End::Loop, 8, 180},
                                                                           {-3, End::Loop, 3, 180},
                                                                           {12, End::Reverse, 2, 0},
                                                                           {23, End::Reverse, 7, 180}}) {
        EXPECT_NEAR(path.GetPointAtDistance(distance, end).z, z, 0.001f) << distance;
        EXPECT_NEAR(ToEuler(path.GetRotationAtDistance(distance, end)).y, yaw, 0.1f) << distance;
    }
    EXPECT_EQ(BezierPath::Load("Nowhere"), nullptr);
}

TEST(BezierPath, GoesSmoothlyThroughItsPoints) {
    BezierPath path;
    path.closed = true;
    // Four points at a distance of 5 from the middle. A circle would measure 2 * pi * 5 = 31.4;
    // the curve only comes near it, hence the wide tolerances.
    for (const Vector3 point : {Vector3(5, 0, 0), Vector3(0, 0, 5), Vector3(-5, 0, 0), Vector3(0, 0, -5)}) path.points.push_back({point});
    const VertexPath circle(path, nullptr);
    EXPECT_NEAR(circle.length(), 31.4f, 1.5f);
    // Starts just before the end, so that the seam of the closed path is tested too.
    Quaternion before = circle.GetRotationAtDistance(circle.length() - 0.1f);
    for (float distance = 0; distance < circle.length(); distance += 0.1f) {
        EXPECT_NEAR(glm::length(circle.GetPointAtDistance(distance)), 5, 0.4f);
        const Quaternion now = circle.GetRotationAtDistance(distance);
        // The turn between two neighbouring rotations. On a circle 0.1 / 5 is about 1.15 degrees,
        // so a corner would exceed 4.
        EXPECT_LT(glm::degrees(glm::angle(glm::conjugate(before) * now)), 4) << distance;
        before = now;
    }
}

TEST(BezierPath, TravelsWithItsRoot) {
    Path& path = SceneObject::Create("tile").Add<Path>();
    path.path.points = {{Vector3(0)}, {Vector3(0, 0, 8)}};
    EXPECT_NEAR(path.vertices()->GetPointAtDistance(2).z, 2, 0.001f);
    // A yaw of 90 turns forward from z to x, so a distance of 2 lands at 1 + 2 = 3 on x.
    path.transform().SetPositionAndRotation({1, 0, 0}, FromEuler({0, 90, 0}));
    EXPECT_TRUE(Near(path.vertices()->GetPointAtDistance(2), {3, 0, 0}, 0.001f));
    EXPECT_NEAR(ToEuler(path.vertices()->GetRotationAtDistance(2)).y, 90, 0.1f);
    Scene::UnloadAll();
}

TEST(BezierPath, APathWithoutExtentKeepsTheRotation) {
    const VertexPath point(BezierPath(), nullptr);
    EXPECT_EQ(point.GetPointAtDistance(3), Vector3(0));
    // Without points there is no direction, so the rotation passed in is given back.
    EXPECT_EQ(point.GetRotationAtDistance(3, End::Stop, FromEuler({0, 45, 0})), FromEuler({0, 45, 0}));
}

}  // namespace
