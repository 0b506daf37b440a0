// Bullets alone: moved, culled and hit-tested, with those of both sides in a field of hit boxes. A straight flight is most of it.

#include "../Bench.hpp"
#include "battle/LayerUtil.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/StandardEmitter.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/physics/Physics.hpp"

using namespace Kestrune;
using namespace Kestrune::BattleCore;

namespace {

class Field {
public:
    Field(size_t count, bool inWaves, int enemyParts = 210) : count_(count), inWaves_(inWaves) {
        Camera& camera = SceneObject::Create("Camera").Add<Camera>();
        camera.transform().SetPositionAndRotation({0, 30, 0}, FromEuler({90, 0, 0}));
        camera.SetAspect(9 / 16.0f);
        BulletUpdater::instance()->SetBulletCamera(&camera);
        bullet_.SetActive(false);
        bullet_.Add<SpriteRenderer>();
        SphereCollider& collider = bullet_.Add<SphereCollider>();
        collider.radius = 0.1f;
        collider.swept = true;
        bullet_.Add<BattleBullet>();
        for (int i = 0; i < enemyParts; ++i) AddHitBox(LayerUtil::enemyLayer(), {0.5f, 0.5f, 0.5f});
        AddHitBox(LayerUtil::playLayer(), {0.15f, 0.15f, 0.15f});
        Refill();
    }
    ~Field() {
        Scene::UnloadAll();
        ForgetSingletons();
        FreeDestroyed();
    }

    // Replaces the bullets that flew out of the view.
    void Refill() {
        while (BulletUpdater::instance()->activeBulletCount() < count_) {
            BattleBullet& bullet = *BulletPool::instance()->Get(&bullet_, {Random::Range(-8.0f, 8.0f), 0, Random::Range(-15.0f, 15.0f)});
            const bool isPlayers = Random::Value() < 0.4f;
            bullet.SetLayer(isPlayers ? LayerUtil::playerBulletLayer() : LayerUtil::enemyBulletLayer());
            BulletUpdater::instance()->AddBullet(&bullet);
            bullet.Shot({.parentEmitter = emitter_, .speed = isPlayers ? 20.0f : 4.0f, .angle = isPlayers ? 0 : Random::Range(120.0f, 240.0f), .sinWave = inWaves_});
        }
    }

    static void Step() {
        BulletUpdater::instance()->UpdateBullets(Time::deltaTime());
        Physics::DeliverTriggers();
    }

private:
    static void AddHitBox(int layer, Vector3 size) {
        SceneObject& object = SceneObject::Create("part");
        object.layer = layer;
        object.transform().SetPosition({Random::Range(-7.0f, 7.0f), 0, Random::Range(0.0f, 14.0f)});
        object.Add<BoxCollider>().SetSize(size);
    }

    const size_t count_;
    const bool inWaves_;
    SceneObject& bullet_ = SceneObject::Create("Bullet");
    std::shared_ptr<Emitter> emitter_ = std::make_shared<StandardEmitter>(1, std::make_shared<EmitterParams::Param>(), nullptr);
};

void Run(benchmark::State& state, size_t count, bool inWaves = false) {
    Field field(count, inWaves);
    while (state.KeepRunning()) {
        state.PauseTiming();
        field.Refill();
        Time::Advance(1.0 / 60);
        state.ResumeTiming();
        Field::Step();
    }
}

// Empties the processor's caches, as drawing a frame does.
void EmptyCaches() {
    static std::vector<char> memory(64 << 20);
    for (size_t at = 0; at < memory.size(); at += 64) ++memory[at];
}

std::vector<double> MicrosecondsInAGame(size_t count) {
    Field field(count, false, 0);
    std::vector<double> frames;
    for (int i = 0; i < 100; ++i) {
        field.Refill();
        EmptyCaches();
        Time::Advance(1.0 / 60);
        const double start = Bench::Milliseconds();
        Field::Step();
        frames.push_back((Bench::Milliseconds() - start) * 1000);
    }
    return frames;
}

}  // namespace

FIGURE("move, cull and hit-test 2,000 bullets", 0.2) { Run(state, 2'000); }
FIGURE("move, cull and hit-test 2,000 bullets that fly in waves", 0.2) { Run(state, 2'000, true); }
FIGURE("move, cull and hit-test 20,000 bullets", 2) { Run(state, 20'000); }
COUNT("microseconds for 2,000 bullets and a fighter, drawn in between", 90) { return MicrosecondsInAGame(2'000); }
COUNT("microseconds for 20,000 bullets and a fighter, drawn in between", 900) { return MicrosecondsInAGame(20'000); }
