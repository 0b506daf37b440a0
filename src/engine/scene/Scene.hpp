// Scenes are files in assets/scenes: trees of objects that are loaded beside each other.
// One more scene holds the objects that survive all loading; a hidden one holds the templates, whose objects are never active.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.hpp"
#include "engine/core/Routine.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

class Scene : public Tracked {
public:
    const std::string& name() const { return name_; }
    const std::vector<Transform*>& roots() const { return roots_; }
    SceneObject* FindRoot(std::string_view name) const;

    // --- All scenes ----------------------------------------------------------------------------
    static Scene& Current();  // new objects come here
    static void SetCurrent(Scene& scene);
    static Scene& Survivors();
    static Scene& Templates();                   // its objects count as inactive
    static const std::vector<Scene*>& Loaded();  // without the survivors and the templates
    static Scene* Find(std::string_view name);
    static Scene& Create(std::string name);

    // Builds a scene's objects beside those that are loaded; reading the file takes one frame, waking the objects another.
    // co_await it, or ask for its progress.
    class Load : public Operation {
    public:
        bool IsDone() const override { return done; }
        float progress = 0;  // 0 to 1
        bool done = false;
        Ref<Scene> scene;  // null if there is no such scene; that is logged
    };
    static std::shared_ptr<Load> LoadBeside(std::string name);
    static Event<Scene&> onLoaded;

    static void Unload(Scene& scene);             // destroys its objects
    static void Merge(Scene& from, Scene& into);  // moves the objects; "from" is gone afterwards
    static void UnloadAll();                      // also the survivors; between two tests, and at the end

    // --- Finding objects in all loaded scenes ------------------------------------------------------
    static SceneObject* FindObject(std::string_view name, bool alsoInactive = false);
    template <class T>
    static T* FindFirst(bool alsoInactive = false) {
        for (const Scene* scene : Searched())
            for (const Transform* root : scene->roots_)
                if (T* found = root->object().FindBelow<T>(alsoInactive)) return found;
        return nullptr;
    }

private:
    friend class SceneObject;
    friend class Transform;
    friend class TemplateBuilder;
    friend void Destroy(SceneObject* object);

    friend void FreeDestroyed();

    explicit Scene(std::string name, bool isLive = true) : name_(std::move(name)), isLive_(isLive) {}
    static std::vector<Scene*> Searched();
    static Routine LoadInSteps(std::string name, std::shared_ptr<Load> load);
    void FillFrom(const SceneObject& file);
    static void FreeUnloaded();

    std::string name_;
    std::vector<Transform*> roots_;
    bool isLive_;  // otherwise its objects count as inactive
};

}  // namespace Engine
