/*
 * Runs particle systems, a band and a trail through game time and looks at particle counts, at
 * what still lives and at the quads they put in a DrawList. The fixture hangs a smoke system below
 * a fire system, and Play, Stop, Clear and IsAlive reach from the fire to the smoke unless
 * Below::No is given. The tests that draw make a View by hand and call Draw themselves.
 */
#include <gtest/gtest.h>

#include "PassTime.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/graphics/TrailRenderer.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

// An explosion: ten sparks for half a second, and below it smoke that goes on for a second.
class ParticleTest : public testing::Test {
protected:
    ParticleTest() {
        Time::Reset();
        auto sparks = std::make_shared<ParticlePreset>();
        sparks->duration = 0.1f;
        sparks->life = 0.5f;
        sparks->bursts.emplace_back();
        sparks->AfterRead();
        fire->preset = sparks;
        // A copy, so that the fire keeps its burst. 30 a second with a life of 0.5 gives about 15
        // clouds at once, and the last one dies about 1.5 seconds after the start.
        auto clouds = std::make_shared<ParticlePreset>(*sparks);
        clouds->bursts.clear();
        clouds->duration = 1;
        clouds->rate = 30;
        smoke->preset = clouds;
    }
    ~ParticleTest() override {
        Scene::UnloadAll();
        FreeDestroyed();
    }

    // Must stand before smoke, whose initialiser uses its transform.
    Ref<ParticleSystem> fire = &SceneObject::Create("Fire").Add<ParticleSystem>();
    Ref<ParticleSystem> smoke = &SceneObject::Create("Smoke", &fire->transform()).Add<ParticleSystem>();
};

TEST_F(ParticleTest, LivesUntilTheLastParticleBelowIsGone) {
    fire->Play();
    PassSeconds(0.2f);
    EXPECT_EQ(fire->particleCount(), 10u);
    EXPECT_FALSE(fire->isPlaying()) << "its round is over";
    EXPECT_NEAR(int(smoke->particleCount()), 6, 1);
    // At 0.7 the sparks, born at the start with a life of 0.5, are gone; at 1.2 the smoke has
    // stopped emitting but its last clouds live until about 1.5; at 1.6 nothing is left.
    PassSeconds(0.5f);
    EXPECT_FALSE(fire->IsAlive(Below::No));
    EXPECT_TRUE(fire->IsAlive());
    PassSeconds(0.5f);
    EXPECT_TRUE(fire->IsAlive()) << "the last clouds still fly";
    PassSeconds(0.4f);
    EXPECT_FALSE(fire->IsAlive());

    fire->Play();
    PassSeconds(0.1f);
    EXPECT_EQ(fire->particleCount(), 10u) << "an ended one starts anew";
}

TEST_F(ParticleTest, StoppedParticlesFlyOnAndClearedOnesDoNot) {
    smoke->looping = true;
    fire->Play();
    PassSeconds(2);
    const size_t count = smoke->particleCount();
    EXPECT_NEAR(int(count), 15, 1);
    fire->Stop();
    PassSeconds(0.1f);
    EXPECT_LT(smoke->particleCount(), count);
    EXPECT_TRUE(fire->IsAlive());
    fire->Clear();
    EXPECT_FALSE(fire->IsAlive());

    smoke->emitting = false;
    fire->Play();
    PassSeconds(0.1f);
    EXPECT_EQ(smoke->particleCount(), 0u);
    EXPECT_EQ(fire->particleCount(), 10u);
}

TEST_F(ParticleTest, TimeStandsStillWithTheGameAndGoesOnWhileHidden) {
    fire->Play();
    PassSeconds(0.1f);
    Time::SetTimeScale(0);
    PassSeconds(3);
    EXPECT_EQ(fire->particleCount(), 10u);
    Time::SetTimeScale(1);
    fire->SetEnabled(false);
    PassSeconds(0.7f);
    EXPECT_FALSE(fire->IsAlive(Below::No)) << "who waits for its end must not wait for ever";

    fire->SetEnabled(true);
    PassSeconds(0.1f);
    // Switching off the object ends its systems, unlike SetEnabled: the smoke has used only 0.9 of
    // its 1.5 seconds and yet counts as dead.
    fire->object().SetActive(false);
    EXPECT_FALSE(fire->IsAlive());
    fire->SetTime(0.3f);
    EXPECT_EQ(fire->particleCount(), 0u) << "it doesn't play";
}

TEST_F(ParticleTest, DrawsAQuadForEachParticleWhereItsObjectWas) {
    auto preset = std::make_shared<ParticlePreset>(*fire->preset);
    preset->size = 2;
    preset->glow = 1;
    fire->preset = preset;
    fire->transform().SetPosition({5, 0, 0});
    fire->transform().SetLocalScale(Vector3(3));
    fire->Play(Below::No);
    PassSeconds(0.1f);
    fire->transform().SetPosition({50, 0, 0});
    DrawList list;
    View view;
    view.Combine();
    fire->Draw(list, view);
    ASSERT_EQ(list.quadCount(), 10u);
    EXPECT_EQ(list.vertices()[0].color.a, 0) << "light is added";
    // Size 2 times the scale of 3. The corners 0 and 2 lie across from each other, so their mean
    // is the middle, still at x = 5 where the system stood when it emitted.
    EXPECT_NEAR(glm::distance(list.vertices()[0].position, list.vertices()[1].position), 6, 0.01f);
    EXPECT_NEAR((list.vertices()[0].position.x + list.vertices()[2].position.x) / 2, 5, 0.01f);
}

TEST_F(ParticleTest, APictureMayRunAlongABandForHours) {
    BandLook look;
    const std::vector<Vector3> points{{0, 0, 0}, {0, 0, 3}, {0, 0, 9}};
    const auto quads = [&](float tileLength, float offset) {
        look.tileLength = tileLength;
        look.tileOffset = offset;
        DrawList list;
        View view;
        view.position = {0, 30, 0};
        look.Draw(list, view, points, 1, Color::white);
        return list.quadCount();
    };
    EXPECT_EQ(quads(3, 0), 3u);
    // Pictures now end at three places along the 9 units, none of them at the corner z = 3, which
    // cuts once more: five pieces.
    EXPECT_EQ(quads(3, 0.5f), 5u) << "cut where a picture ends, and at the corner";
    for (int i = 0; i < 100; ++i) EXPECT_LE(quads(0.3f, 20000 + float(i) * 0.37f), 33u);
    // Nine thousand million pictures would fit here, so the number of pieces must have a bound.
    EXPECT_LE(quads(1e-9f, 0), 1002u);
}

TEST_F(ParticleTest, ATrailFollowsItsObjectUntilItIsCleared) {
    TrailRenderer& trail = SceneObject::Create("Missile").Add<TrailRenderer>();
    trail.time = 0.5f;
    const auto length = [&] {
        DrawList list;
        View view;
        view.position = {0, 30, 0};
        trail.Draw(list, view);
        float low = 1e9f, high = -1e9f;
        for (const DrawVertex& vertex : list.vertices()) {
            low = std::min(low, vertex.position.z);
            high = std::max(high, vertex.position.z);
        }
        // Without a quad low and high keep their starting values, and their difference would mean
        // nothing.
        return list.quadCount() ? high - low : 0;
    };
    for (int i = 0; i < 120; ++i) {
        trail.transform().Translate({0, 0, 0.1f});
        FrameLoop::Step();
    }
    EXPECT_NEAR(length(), 3, 0.15f);  // half a second at 6 units a second
    trail.transform().SetPosition({0, 0, 100});
    trail.Clear();
    FrameLoop::Step();
    EXPECT_EQ(length(), 0);
}

}  // namespace
