// What the engine alone must do in a frame.
#include "Bench.hpp"
#include "engine/core/Routine.hpp"
#include "engine/core/Time.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/physics/Layers.hpp"
#include "engine/physics/Physics.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

SceneObject& AddBody(int index, int layer) {
    SceneObject& object = SceneObject::Create("body");
    object.layer = layer;
    object.transform().SetPosition({float(index * 37 % 120) / 10 - 6, 0, float(index * 53 % 220) / 10 - 11});
    return object;
}

}  // namespace

FIGURE("2,000 moving bullets and 200 hit boxes through the trigger test", 0.1) {
    Layers::Clear();
    Layers::Define(1, "Enemy");
    Layers::Define(2, "Bullet");
    Layers::LetMeet(1, 2);
    std::vector<Vector3> places(2000);  // kept apart, as the game's bullets keep theirs
    for (size_t i = 0; i < places.size(); ++i) {
        SphereCollider& bullet = AddBody(int(i), 2).Add<SphereCollider>();
        bullet.SetRadius(0.1f);
        bullet.swept = true;
        places[i] = bullet.transform().position();
        bullet.FollowPlace(&places[i]);
    }
    for (int i = 0; i < 200; ++i) AddBody(i * 7, 1).Add<BoxCollider>().SetSize(Vector3(0.35f));
    while (state.KeepRunning()) {
        state.PauseTiming();
        for (Vector3& place : places) place.z += place.z > 10.88f ? -21.88f : 0.12f;
        Time::Advance(1.0 / 60);
        state.ResumeTiming();
        Physics::DeliverTriggers();
    }
    Scene::UnloadAll();
    Layers::Clear();
}

FIGURE("5,000 waiting routines", 0.05) {
    struct Waits {
        static Routine Run() {
            for (;;) co_await Seconds(1e9f);
        }
    };
    for (int i = 0; i < 5000; ++i) Scheduler::Start(Waits::Run());
    while (state.KeepRunning()) {
        Time::Advance(1.0 / 60);
        Scheduler::StepFrame();
    }
    Scheduler::StopAll();
}

FIGURE("10,000 transforms written and read in world space", 0.3) {
    std::vector<Transform*> transforms;
    for (int i = 0; i < 100; ++i) {
        SceneObject& parent = SceneObject::Create("parent");
        for (int k = 0; k < 100; ++k) transforms.push_back(&SceneObject::Create("child", &parent.transform()).transform());
    }
    float sum = 0, at = 0;
    while (state.KeepRunning()) {
        at += 0.01f;
        for (Transform* transform : transforms) transform->SetPosition({at, 1, 2});
        for (Transform* transform : transforms) sum += transform->position().x;
    }
    benchmark::DoNotOptimize(sum);
    Scene::UnloadAll();
}
