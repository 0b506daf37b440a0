// Pistons, and parts that take over each other's motion.
#include <gtest/gtest.h>

#include "../../AssetFolder.hpp"
#include "PassTime.hpp"
#include "battle/rig/IKTargetJump.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"

using namespace Engine;

namespace {

// Each test writes a small rig as a prefab, clones it and lets frames pass. An error in the log
// fails the test even if all positions are right.
class PartsTest : public testing::Test {
protected:
    PartsTest() { FrameLoop::SetDrawing(false); }
    ~PartsTest() override {
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
        Template::Forget();
    }
    // The templates are forgotten after the file is written, so that Find reads the new text and
    // not a rig cached under the same name. The scene owns the clone, and rig points into it until
    // UnloadAll.
    void Make(const std::string& text) {
        assets.Write("prefabs/Rig.jsonc", text);
        Template::Forget();
        rig = &Clone(*Template::Find("Rig")).transform();
    }
    // Dereferences the result of Find at once, so the path must exist in the rig.
    Transform& Part(std::string_view path) const { return *rig->Find(path); }
    // Steps of 1/64 second, so 64 frames make one second. The leading colons pick the helper from
    // PassTime.hpp; without them the name would mean this method.
    static void PassFrames(int frames) { ::PassFrames(frames, 1 / 64.0); }

    AssetFolder assets;
    LogCapture log;
    Transform* rig = nullptr;
};

// The head lies 2 along the rod. With the foot 6 away the rod is scaled by 6 / 2 = 3. With the
// foot 1 away the ratio would be 0.5, but the scale stays at 1 while the piston still turns to its
// target.
TEST_F(PartsTest, APistonReachesOutButNeverShrinks) {
    Make(R"({ "/Piston": { "SpiderHydraulicController": { "target": "/Foot", "headPos": "/Head", "stretchPart": "/Rod" }, "/Rod": { "/Head": { "pos": [0, 0, 2] } } },
              "/Foot": { "pos": [6, 0, 0] } })");
    PassFrames(1);
    EXPECT_TRUE(Near(Part("Piston").forward(), {1, 0, 0}, 0.001f));
    EXPECT_NEAR(Part("Piston/Rod").localScale().z, 3, 0.001f);
    Part("Foot").SetPosition({0, 0, 1});
    PassFrames(1);
    EXPECT_TRUE(Near(Part("Piston").forward(), {0, 0, 1}, 0.001f));
    EXPECT_EQ(Part("Piston/Rod").localScale().z, 1);
}

TEST_F(PartsTest, FollowsFromWhereBothStood) {
    Make(R"({ "/Source": { "pos": [5, 1, 0], "rotate": [0, 30, 0] },
              "/Follower": { "pos": [1, 7, 1], "TransformSyncFollow": { "source": "/Source", "posY": false, "rotationSync": ["/Other"] } }, "/Other": {} })");
    // Checked before a frame has passed: the parts under rotationSync take over the source's
    // rotation as soon as the rig is there.
    EXPECT_NEAR(Part("Other").localEuler().y, 30, 0.001f);
    Part("Source").SetLocalPosition({7, 9, 3});
    Part("Source").SetLocalEuler({0, 60, 0});
    PassFrames(1);
    // The source goes from x 5 to 7 and from z 0 to 3, and the follower ends at x 2 and z 3. This
    // is the distance itself, without the follower's own start of 1 and 1. Its y stays at 7,
    // because posY is off.
    EXPECT_TRUE(Near(Part("Follower").localPosition(), {2, 7, 3}, 0.001f)) << "as far as the source has gone";
    EXPECT_NEAR(Part("Follower").localEuler().y, 60, 0.001f);
}

TEST_F(PartsTest, WhatIsShotOffFliesApart) {
    Make(R"({ "/Pushed": { "TransformSyncApply": { "enableForce": [4, 0, 8], "mass": 2, "posZ": false, "target": "/Wing" } }, "/Wing": {} })");
    // The push differs from one activation to the next, so several rounds are checked against
    // bounds. Force by mass gives 4 / 2 = 2 for x and 8 / 2 = 4 for z; after one second the part
    // must have gone between half of that and all of it, in either direction.
    for (int i = 0; i < 8; ++i) {
        rig->Find("Pushed")->object().SetActive(false);
        // Put back while it is switched off, so that way is measured from the origin in each
        // round.
        Part("Pushed").SetPosition(Vector3(0));
        Part("Pushed").object().SetActive(true);
        PassFrames(64);
        const Vector3 way = Part("Pushed").position();
        EXPECT_GE(std::abs(way.x), 0.99f);
        EXPECT_LE(std::abs(way.x), 2.01f);
        EXPECT_GE(std::abs(way.z), 1.99f);
        EXPECT_LE(std::abs(way.z), 4.01f);
        // The wing takes over x but not z, as posZ is off.
        EXPECT_TRUE(Near(Part("Wing").localPosition(), {way.x, 0, 0}, 0.001f));
    }
}

TEST_F(PartsTest, WhatWasShotOffComesToRestAndBeginsAnewWithTheNextOne) {
    Make(R"({ "/Pushed": { "pos": [1, 0, 0], "TransformSyncApply": { "enableForce": [4, 0, 4], "mass": 1, "drag": 4, "target": "/Turret" } }, "/Turret": {} })");
    // Four seconds, in which the drag has to use up the push. The frame after that must not move
    // the part noticeably.
    PassFrames(256);
    const Vector3 rest = Part("Pushed").position();
    EXPECT_GT(glm::distance(rest, {1, 0, 0}), 0.4f);
    PassFrames(1);
    EXPECT_TRUE(Near(Part("Pushed").position(), rest, 0.0001f));
    rig->Find("Pushed")->object().SetActive(false);
    rig->Find("Pushed")->object().SetActive(true);
    // No frame passes between switching on and this check, so the activation itself must bring the
    // part back to its first place.
    EXPECT_EQ(Part("Pushed").position(), Vector3(1, 0, 0));
}

TEST_F(PartsTest, FeetThatStompTogetherLeaveTheCameraWhereItWas) {
    const Transform& camera = SceneObject::Create("Camera").Add<Camera>().transform();
    // Written before Make, because the rig names this preset.
    assets.Write("particles/Dust.jsonc", "{}");
    const std::string foot = R"({ "IKTargetJump": { "_OriTarget": "/Rest", "_Speed": 32, "_StompFX": "/Dust", "cameraShake": true } })";
    Make(R"({ "/Left": )" + foot + R"(, "/Right": )" + foot + R"(, "/Rest": { "pos": [1, 0, 0] }, "/Dust": { "ParticleSystem": { "preset": "Dust" } } })");
    bool hasTrembled = false;
    // The second foot sets off four frames after the first. Both shake the same camera, and
    // neither may take the other's displacement for the place to return to.
    for (const char* side : {"Left", "Right"}) {
        Part(side).Get<IKTargetJump>()->TestPosition();
        for (int i = 0; i < 4; ++i) {
            PassFrames(1);
            // Collected over all frames, since the final check alone would also pass with a camera
            // that never moved.
            hasTrembled |= camera.position() != Vector3(0);
        }
    }
    PassFrames(16);
    EXPECT_TRUE(hasTrembled);
    EXPECT_TRUE(Near(camera.position(), Vector3(0), 0.0001f));
}

}  // namespace
