// Models lean like aircraft: into the curve, and to the side to which they slide.
#include <gtest/gtest.h>

#include "battle/units/Leaning.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/scene/SceneObject.hpp"

using namespace Kestrune;

namespace {

TEST(LeaningTest, FollowsCurvesAndSlides) {
    FrameLoop::SetDrawing(false);
    SceneObject& unit = SceneObject::Create("Unit");
    SceneObject& model = SceneObject::Create("Model", &unit.transform());
    model.Add<Obj::Leaning>();
    const auto rightWing = [&] { return (model.transform().rotation() * Engine::right).y; };
    const auto fly = [&](Vector3 way, float turn) {
        for (int i = 0; i < 60; ++i) {
            unit.transform().SetPosition(unit.transform().position() + way / 60.0f);
            unit.transform().Rotate(Engine::up, turn / 60);
            FrameLoop::Step(1 / 60.0f);
        }
        return rightWing();
    };
    EXPECT_NEAR(fly({0, 0, 3}, 0), 0, 0.01f);
    EXPECT_LT(fly({0, 0, 0}, 90), -0.3f) << "to the right: its right wing sinks";
    EXPECT_GT(fly({0, 0, 0}, -90), 0.3f);
    EXPECT_LT(fly({2, 0, 0}, 0), -0.3f) << "sideways";
    unit.transform().SetPosition({9, 0, 0});
    EXPECT_NEAR(fly({0, 0, 0}, 0), 0, 0.01f) << "who is put elsewhere doesn't lean";
    Scene::UnloadAll();
}

}  // namespace
