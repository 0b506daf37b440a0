/*
 * Checks that a point is moved along the camera's line of sight onto the plane, here from (0, 10,
 * 0) through (1, 5, 2) to (2, 0, 4), and that it stays where it is if that line never meets the
 * plane ahead.
 */
#include "battle/BattleUtil.hpp"

#include "engine/scene/Scene.hpp"

using namespace Kestrune;

namespace {

TEST(BattleUtil, BringsAPointToWhereTheCameraSeesItInThePlane) {
    Camera& camera = SceneObject::Create("Camera").Add<Camera>();
    camera.transform().SetPosition({0, 10, 0});
    camera.transform().SetEuler({68, 0, 0});
    const Plane ground{up, 0};

    const Vector3 high(1, 5, 2), seen = BattleUtil::CalcPosInPlane(camera, ground, high);
    EXPECT_TRUE(Near(seen, {2, 0, 4}));
    // The depth is left out, since it does change on the way.
    EXPECT_TRUE(Near(camera.WorldToViewport(seen) * Vector3(1, 1, 0), camera.WorldToViewport(high) * Vector3(1, 1, 0), 1e-4f));

    EXPECT_EQ(BattleUtil::CalcPosInPlane(camera, ground, {3, 10, 7}), Vector3(3, 10, 7)) << "looks along the plane";
    EXPECT_EQ(BattleUtil::CalcPosInPlane(camera, ground, {3, 11, 7}), Vector3(3, 11, 7)) << "looks away from it";
    Scene::UnloadAll();
}

}  // namespace
