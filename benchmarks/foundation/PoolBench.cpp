// What a loading screen and a burst of fire cost the pools.
#include "Bench.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/physics/Collider.hpp"
#include "foundation/pools/ScenePool.hpp"

using namespace Kestrune;

namespace {

class BenchPool : public ScenePool<ReusableMono, BenchPool> {};
COMPONENT(BenchPool, ScenePoolBase)

SceneObject& MakeBullet() {
    SceneObject& bullet = SceneObject::Create("Bullet");
    bullet.SetActive(false);
    bullet.Add<SpriteRenderer>();
    bullet.Add<SphereCollider>();
    bullet.Add<ReusableMono>();
    return bullet;
}

void End() {
    ForgetSingletons();
    Scene::UnloadAll();
}

}  // namespace

FIGURE("make 1,000 bullets for the pool, and remove them", 2) {
    SceneObject& bullet = MakeBullet();
    while (state.KeepRunning()) {
        BenchPool::instance()->CreatePool(&bullet, 1000);
        BenchPool::instance()->RemovePool(&bullet);
        FreeDestroyed();
    }
    End();
}

FIGURE("take 100 bullets from the pool and park them again", 0.05) {
    SceneObject& bullet = MakeBullet();
    std::vector<ReusableMono*> flying;
    while (state.KeepRunning()) {
        for (int i = 0; i < 100; ++i) flying.push_back(BenchPool::instance()->Get(&bullet));
        for (ReusableMono* shot : flying) BenchPool::instance()->Release(shot);
        flying.clear();
    }
    End();
}
