#include "Bench.hpp"
#include "engine/core/Random.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/MeshRenderer.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/graphics/RenderPass.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Scene.hpp"

using namespace Engine;

namespace {

Camera& AddCamera() {
    SceneObject& object = SceneObject::Create("Camera");
    object.transform().SetPosition({0, 30, 0});
    object.transform().SetEuler({90, 0, 0});
    return object.Add<Camera>();
}

Transform& AddSomewhere(const char* name) {
    Transform& transform = SceneObject::Create(name).transform();
    transform.SetPosition({Random::Range(-6.0f, 6.0f), 0, Random::Range(-10.0f, 10.0f)});
    return transform;
}

}  // namespace

FIGURE("gather 2,000 moving bullets and 60 aircraft for drawing", 0.2) {
    Camera& camera = AddCamera();
    std::vector<Transform*> bullets;
    for (int i = 0; i < 2000; ++i) {
        SpriteRenderer& renderer = AddSomewhere("Bullet").object().Add<SpriteRenderer>();
        renderer.sprite = Sprite::Load("Bullets/enemy_round_red");
        renderer.sortingLayer = SortingLayer::EnemyBullets;
        bullets.push_back(&renderer.transform());
    }
    for (int i = 0; i < 60; ++i) AddSomewhere("Enemy").object().Add<MeshRenderer>().mesh = Mesh::Load(i % 2 ? "Mantis" : "Moth");
    RenderPass pass;
    while (state.KeepRunning()) {
        state.PauseTiming();
        for (Transform* bullet : bullets) bullet->Translate({0, 0, 0.001f});
        state.ResumeTiming();
        pass.Collect(camera);
    }
    Scene::UnloadAll();
    FreeDestroyed();
}

FIGURE("move and gather 1,000 particles", 0.1) {
    Camera& camera = AddCamera();
    for (int i = 0; i < 40; ++i) {
        ParticleSystem& system = AddSomewhere("Smoke").object().Add<ParticleSystem>();
        system.preset = ParticlePreset::Load("smoke_trail");
        system.Play();
        system.SetTime(1);
    }
    RenderPass pass;
    while (state.KeepRunning()) {
        ParticleSystem::StepAll(1.0f / 60);
        pass.Collect(camera);
    }
    Scene::UnloadAll();
    FreeDestroyed();
}
