#include "engine/scene/Scene.hpp"

#include <algorithm>

#include "engine/core/Log.hpp"
#include "engine/templates/Template.hpp"

namespace Engine {

Event<Scene&> Scene::onLoaded;

namespace {

std::vector<Scene*> loadedScenes;
Ref<Scene> currentScene;

}  // namespace

Scene& Scene::Current() {
    if (!currentScene) currentScene = loadedScenes.empty() ? &Create("Main") : loadedScenes.front();
    return *currentScene;
}

void Scene::SetCurrent(Scene& scene) { currentScene = &scene; }

Scene& Scene::Survivors() {
    static Scene& scene = *new Scene("Survivors");
    return scene;
}

Scene& Scene::Templates() {
    static Scene& scene = *new Scene("Templates", false);
    return scene;
}

const std::vector<Scene*>& Scene::Loaded() { return loadedScenes; }

Scene* Scene::Find(std::string_view name) {
    for (Scene* scene : loadedScenes)
        if (scene->name_ == name) return scene;
    return nullptr;
}

Scene& Scene::Create(std::string name) {
    loadedScenes.push_back(new Scene(std::move(name)));
    return *loadedScenes.back();
}

SceneObject* Scene::FindRoot(std::string_view name) const {
    for (const Transform* root : roots_)
        if (root->name() == name) return &root->object();
    return nullptr;
}

std::vector<Scene*> Scene::Searched() {
    std::vector<Scene*> all = loadedScenes;
    all.push_back(&Survivors());
    return all;
}

SceneObject* Scene::FindObject(std::string_view name, bool alsoInactive) {
    SceneObject* found = nullptr;
    for (const Scene* scene : Searched())
        for (const Transform* root : scene->roots_) {
            const bool stopped = root->object().Visit(alsoInactive, [&](const SceneObject& object) {
                if (object.name() != name) return false;
                found = const_cast<SceneObject*>(&object);
                return true;
            });
            if (stopped) return found;
        }
    return nullptr;
}

std::shared_ptr<Scene::Load> Scene::LoadBeside(std::string name) {
    auto load = std::make_shared<Load>();
    Scheduler::Start(LoadInSteps(std::move(name), load));
    return load;
}

// The loading screen moves between the steps.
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
    Guard("scene \"" + name + '"', [&] { scene.FillFrom(*file); });
    load->progress = 1;
    load->done = true;
    if (load->scene) onLoaded.Invoke(scene);
}

// All objects are there before the first one wakes, and refer to each other.
void Scene::FillFrom(const SceneObject& file) {
    isLive_ = false;
    const Ref<Scene> before = &Current();
    SetCurrent(*this);
    SceneObject& copy = Clone(file);
    while (copy.childCount()) copy.child(0).transform().SetParent(nullptr, Transform::Keep::Local);
    Destroy(&copy);
    isLive_ = true;
    SceneObject::WakeAll(roots_);
    if (before) SetCurrent(*before);
}

namespace {

std::vector<std::unique_ptr<Scene>> unloadedScenes;  // freed with their last objects

}  // namespace

void Scene::Unload(Scene& scene) {
    SceneObject::DestroyAll(scene.roots_);
    if (!std::erase(loadedScenes, &scene)) return;
    scene.Untrack();
    unloadedScenes.emplace_back(&scene);
}

void Scene::FreeUnloaded() { unloadedScenes.clear(); }

void Scene::Merge(Scene& from, Scene& into) {
    if (&from == &into) return;
    for (Transform* root : from.roots_) {
        root->object().SetSceneBelow(into);
        into.roots_.push_back(root);
    }
    from.roots_.clear();
    Unload(from);
}

void Scene::UnloadAll() {
    while (!loadedScenes.empty()) Unload(*loadedScenes.back());
    Unload(Survivors());
    FreeDestroyed();
}

}  // namespace Engine
