// The sea's surface: what it shows follows from its material, and its waves pass with the ground.
#include "PassTime.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/MeshRenderer.hpp"
#include "engine/graphics/RenderPass.hpp"
#include "engine/graphics/Shader.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "stage/map/BVDayWater.hpp"

using namespace Kestrune;

namespace {

class WaterTest : public testing::Test {
protected:
    // A power of two, so 64 frames add up to exactly one second without rounding.
    static constexpr float frame = 1 / 64.0f;

    WaterTest() {
        FrameLoop::SetDrawing(false);
        camera.transform().SetPositionAndRotation({0, 10, 0}, FromEuler({68, 0, 0}));
    }
    ~WaterTest() override {
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
    }
    BVDayWater& Pour(const std::string& material) {
        SceneObject& object = SceneObject::Create("Water");
        object.layer = 4;
        object.transform().SetPosition({0, -10, 0});
        MeshRenderer& renderer = object.Add<MeshRenderer>();
        renderer.mesh = Mesh::Load("ground/Sea");
        // A copy of its own, since textures and wave offsets of this water end up in its material,
        // and the loaded one may be shared with the next water poured.
        renderer.material = Material::Load(material)->Copy();
        BVDayWater& water = object.Add<BVDayWater>();
        FrameLoop::Step(frame);
        return water;
    }
    // Collecting is enough to let the water prepare itself for this camera; nothing needs to be
    // drawn.
    void Look() { RenderPass().Collect(camera); }

    LogCapture log;
    Camera& camera = SceneObject::Create("Camera").Add<Camera>();
};

TEST_F(WaterTest, ItsMaterialSaysWhatIsSeenInIt) {
    for (const auto& [material, mode] : {std::pair("sea", "WATER_REFRACTIVE"), {"river", "WATER_REFLECTIVE"}, {"ground", "WATER_SIMPLE"}}) {
        SCOPED_TRACE(material);
        BVDayWater& water = Pour(material);
        Look();
        for (const char* keyword : {"WATER_REFRACTIVE", "WATER_REFLECTIVE", "WATER_SIMPLE"}) EXPECT_EQ(Shader::HasGlobalKeyword(keyword), keyword == std::string(mode));
        const Material& shown = *water.Get<Renderer>()->material;
        EXPECT_EQ(shown.Has("_RefractionTex"), mode == std::string("WATER_REFRACTIVE"));
        EXPECT_EQ(shown.Has("_ReflectionTex"), mode == std::string("WATER_REFLECTIVE"));
        if (const Camera* view = water.FindBelow<Camera>()) EXPECT_EQ(view->transform().forward().y > 0, mode == std::string("WATER_REFLECTIVE")) << "a mirror looks up";
        Look();
        EXPECT_EQ(water.object().childCount(), mode == std::string("WATER_SIMPLE") ? 0 : 1) << "a view for each camera, not for each frame";
        // The water goes before the next one is poured, because the keywords are global and must
        // tell of one water only.
        Destroy(&water.object());
    }
}

TEST_F(WaterTest, AMirrorTurnsTheWorldUpsideDown) {
    // The plane is given as normal and distance, y + 10 = 0. A point at height y lands at -20 - y:
    // 2 goes to -22, and -10, on the surface, stays.
    const Matrix4 mirror = BVDayWater::CalculateReflectionMatrix({up, 10});  // at height -10
    EXPECT_TRUE(Near(Vector3(mirror * Vector4(1, 2, 3, 1)), {1, -22, 3}));
    EXPECT_TRUE(Near(Vector3(mirror * Vector4(4, -10, 5, 1)), {4, -10, 5}));
}

TEST_F(WaterTest, WavesKeepToTheGround) {
    BVDayWater& water = Pour("sea");
    const Material& material = *water.Get<Renderer>()->material;
    const auto wayAfter = [&](float speed) {
        const float before = material.GetVector("_WaveOffset").y;
        water.waterRelativeSpeedY = speed;
        PassFrames(64, frame);
        // Dividing by the wave scale turns the offset back into units of the ground. Over one
        // second the way then equals the speed, 1.6 for 1.6, whatever the scale of the waves.
        return (material.GetVector("_WaveOffset").y - before) / material.GetVector("_WaveScale4").y;
    };
    EXPECT_NEAR(wayAfter(1.6f), 1.6f, 0.001f);
    EXPECT_NEAR(wayAfter(8), 8, 0.001f);
    EXPECT_NEAR(wayAfter(0), 0, 0.001f);
}

}  // namespace
