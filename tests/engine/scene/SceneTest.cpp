/*
 * Checks how scenes are loaded, merged and unloaded, and how their objects fare meanwhile. Asset
 * files are written by the test itself; a load is then carried on by frame steps and handed over
 * through a shared Load object. Scenes and templates are global state, so the fixture clears them
 * around each test. The component counts its awakenings and notes whom it could find, which shows
 * how much of a scene existed when its first object woke.
 */
#include "engine/scene/Scene.hpp"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AssetFolder.hpp"
#include "engine/core/Log.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/templates/Template.hpp"

namespace {

using namespace Engine;

class Actor : public Component {
public:
    void Awake() override {
        ++woken;
        // Adds one if any actor can be found and one if the partner is linked and active, so 2
        // means that the rest of the scene was ready.
        seenActors = int(Scene::FindFirst<Actor>() != nullptr) + int(partner && partner->object().activeInHierarchy());
    }
    void OnDestroy() override {
        // Unloads the scene from within the destruction of one of its own objects.
        if (unloads) Scene::Unload(object().scene());
    }
    Ref<Actor> partner;
    bool unloads = false;
    FIELDS(partner)
    OPTIONAL(partner)
    int seenActors = 0;
    // Counts over all tests, so whoever compares it has to set it to 0 first.
    static inline int woken = 0;
};
COMPONENT(Actor, Component)

class SceneTest : public testing::Test {
protected:
    // A template remembered from an earlier test could stand in for a file that this one writes.
    SceneTest() { Template::Forget(); }
    ~SceneTest() override {
        Scene::UnloadAll();
        Template::Forget();
    }
    static Scene& LoadNow(const char* name) {
        const std::shared_ptr<Scene::Load> load = Scene::LoadBeside(name);
        EXPECT_FALSE(load->IsDone());
        // Loading goes on inside the frame steps. The limit of 20 makes a load that never ends
        // fail the test instead of hanging it.
        for (int i = 0; i < 20 && !load->IsDone(); ++i) FrameLoop::Step();
        EXPECT_EQ(load->progress, 1);
        return *load->scene;
    }

    AssetFolder assets;
    LogCapture log;
};

TEST_F(SceneTest, LoadsBesideWhatIsThere) {
    // The two refer to each other, so neither link can be resolved before both objects exist.
    assets.Write("scenes/Stage.jsonc",
                 R"({ "/Hero": { "Actor": { "partner": "/Villain" } }, "/Villain": { "Actor": { "partner": "/Hero" } }, "/Curtain": { "active": false } })");
    SceneObject::Create("already there");
    struct Listener : Tracked {
        void OnLoaded(Scene& scene) { name = scene.name(); }
        std::string name;
    } listener;
    Scene::onLoaded.AddListener(&listener, &Listener::OnLoaded);
    Scene& stage = LoadNow("Stage");
    EXPECT_EQ(listener.name, "Stage");
    ASSERT_EQ(stage.roots().size(), 3u);
    Actor& hero = *stage.FindRoot("Hero")->Get<Actor>();
    Actor& villain = *stage.FindRoot("Villain")->Get<Actor>();
    EXPECT_EQ(hero.partner.get(), &villain) << "roots refer to each other, not to the file's objects";
    EXPECT_EQ(villain.partner.get(), &hero);
    EXPECT_EQ(hero.seenActors, 2) << "all are there when the first one wakes";
    EXPECT_FALSE(stage.FindRoot("Curtain")->activeInHierarchy());
    // The new scene and "Main". Loading beside leaves "Main" the current one.
    EXPECT_EQ(Scene::Loaded().size(), 2u);
    EXPECT_TRUE(Scene::FindObject("already there"));
    EXPECT_EQ(&Scene::Current(), Scene::Find("Main"));
}

TEST_F(SceneTest, AMissingSceneIsLoggedAndTheLoadEnds) {
    const std::shared_ptr<Scene::Load> load = Scene::LoadBeside("Nowhere");
    // Failing takes frames too: the load counts as done, without a scene, after these two steps.
    FrameLoop::Step();
    FrameLoop::Step();
    EXPECT_TRUE(load->IsDone());
    EXPECT_FALSE(load->scene);
    EXPECT_EQ(log.errors(), "no scene \"Nowhere\"\n");
}

TEST_F(SceneTest, MovesAndKeepsObjects) {
    Scene &stage = Scene::Create("Stage"), &menu = Scene::Create("Menu");
    // New objects without a parent go to the current scene, here the stage.
    Scene::SetCurrent(stage);
    SceneObject& hero = SceneObject::Create("hero");
    SceneObject& sword = SceneObject::Create("sword", &SceneObject::Create("hand", &hero.transform()).transform());
    // Takes the sword out of the hero's hand into the scene of survivors, so it no longer shares
    // the hero's fate.
    sword.KeepAcrossScenes();
    EXPECT_EQ(&sword.scene(), &Scene::Survivors());
    const Ref<Scene> stageRef = &stage;
    // The stage ends with the merge, and its objects move to the menu with their children.
    Scene::Merge(stage, menu);
    EXPECT_FALSE(stageRef);
    EXPECT_EQ(&hero.child(0).scene(), &menu);
    const Ref<SceneObject> heroRef = &hero, swordRef = &sword;
    Scene::Unload(menu);
    EXPECT_FALSE(heroRef);
    EXPECT_TRUE(swordRef);
    EXPECT_EQ(Scene::FindObject("sword"), &sword);
    FrameLoop::Step();
}

TEST_F(SceneTest, MayBeUnloadedByAnObjectThatDies) {
    Scene& stage = Scene::Create("Stage");
    Scene::SetCurrent(stage);
    Actor& actor = SceneObject::Create("actor").Add<Actor>();
    const Ref<SceneObject> other = &SceneObject::Create("other");
    actor.unloads = true;
    // Destroying the actor runs OnDestroy, which unloads the stage and with it "other". The actor
    // is part of that scene and already dying, so it must not be destroyed a second time.
    Destroy(&actor.object());
    EXPECT_EQ(Scene::Find("Stage"), nullptr);
    EXPECT_FALSE(other);
    FrameLoop::Step();
}

TEST_F(SceneTest, TemplatesNeverLive) {
    assets.Write("prefabs/Extra.jsonc", R"({ "Actor": {} })");
    Actor::woken = 0;
    Actor& extra = *Template::Find<Actor>("Extra");
    // Off and on again would wake an ordinary object. A template must neither wake nor be found by
    // a search; its clone does wake.
    extra.object().SetActive(false);
    extra.object().SetActive(true);
    EXPECT_EQ(Actor::woken, 0);
    EXPECT_EQ(Scene::FindFirst<Actor>(true), nullptr);
    Clone(extra);
    EXPECT_EQ(Actor::woken, 1);
}

}  // namespace
