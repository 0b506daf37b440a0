/*
 * Keeps the loaded scenes in order of creation, and beside them the survivors and the templates,
 * which are made at first use and are not in that list. Searches for objects cover the loaded
 * scenes and the survivors, but not the templates. Unload destroys a scene's objects at once,
 * hooks included, while the scene itself is only set aside until FreeDestroyed calls FreeUnloaded.
 */
#include "engine/scene/Scene.hpp"

#include <algorithm>

namespace Engine {

Event<Scene&> Scene::onLoaded;

namespace {

std::vector<Scene*> loadedScenes;
Ref<Scene> currentScene;

}  // namespace

Scene& Scene::Current() {
    // Without a current scene the first loaded one takes its place, and if none is loaded, a new
    // one is made, so callers always get a scene.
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
    // The survivors come last: if a name occurs twice, the object in a loaded scene is found
    // first.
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

namespace {

std::vector<std::unique_ptr<Scene>> unloadedScenes;  // freed with their last objects

}  // namespace

void Scene::Unload(Scene& scene) {
    SceneObject::DestroyAll(scene.roots_);
    // Nothing is erased for the survivors, which are emptied but stay usable, nor if a hook has
    // already unloaded this scene during DestroyAll: it must not be handed to a second unique_ptr.
    if (!std::erase(loadedScenes, &scene)) return;
    scene.Untrack();
    unloadedScenes.emplace_back(&scene);
}

void Scene::FreeUnloaded() { unloadedScenes.clear(); }

void Scene::Merge(Scene& from, Scene& into) {
    if (&from == &into) return;
    for (Transform* root : from.roots_) {
        // The objects only change their scene; this loop calls no hooks on them.
        root->object().SetSceneBelow(into);
        into.roots_.push_back(root);
    }
    // Must come before Unload, which would otherwise destroy the objects that have just moved.
    from.roots_.clear();
    Unload(from);
}

void Scene::UnloadAll() {
    while (!loadedScenes.empty()) Unload(*loadedScenes.back());
    Unload(Survivors());
    // Deletes what Unload has only set aside: objects and components first, then their scenes.
    FreeDestroyed();
}

}  // namespace Engine
