// How a scene is filled from its file. It lies here because scenes know nothing of templates.
#include "engine/scene/Scene.hpp"
#include "engine/core/Log.hpp"
#include "engine/templates/Template.hpp"

namespace Engine {

std::shared_ptr<Scene::Load> Scene::LoadBeside(std::string name) {
    auto load = std::make_shared<Load>();
    Scheduler::Start(LoadInSteps(std::move(name), load));
    return load;
}

// In steps, so that the loading screen can move between them.
Routine Scene::LoadInSteps(std::string name, std::shared_ptr<Load> load) {
    co_await NextFrame();
    const SceneObject* file = Template::Find("scenes/" + name);
    if (!file) {
        Log::Error("no scene \"" + name + '"');
        load->done = true;
        co_return;
    }
    load->progress = 0.5f;
    co_await NextFrame();
    Scene& scene = Create(name);
    load->scene = &scene;
    if (!Guard("scene \"" + name + '"', [&] { scene.FillFrom(*file); })) Unload(scene);
    load->progress = 1;
    load->done = true;
    if (load->scene) onLoaded.Invoke(scene);
}

// All objects exist and refer to each other before the first Awake runs.
void Scene::FillFrom(const SceneObject& file) {
    const struct KeepCurrent {
        Ref<Scene> scene = &Current();
        ~KeepCurrent() {
            if (scene) SetCurrent(*scene);
        }
    } keep;
    isLive_ = false;
    SetCurrent(*this);
    SceneObject& copy = Clone(file);
    while (copy.childCount()) copy.child(0).transform().SetParent(nullptr, Transform::Keep::Local);
    Destroy(&copy);
    isLive_ = true;
    SceneObject::WakeAll(roots_);
}

}  // namespace Engine
