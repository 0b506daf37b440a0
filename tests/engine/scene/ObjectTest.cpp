// The life of objects and components: which hooks run when, and what may happen while they run.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;
using testing::HasSubstr;

std::string story;  // what the probes went through: "box.Awake box.Enable "

// Not a component, so that a test can look for a probe by an interface alone.
struct Greeter {
    virtual ~Greeter() = default;
};

// Tells each of its hooks, and lets a test do something in one of them.
class Probe : public Component, public Greeter {
public:
    std::function<void(Probe&, std::string_view hook)> act;

    void Awake() override { Tell("Awake"); }
    void OnEnable() override { Tell("Enable"); }
    void Start() override { Tell("Start"); }
    void PhysicsStep() override { Tell("Physics"); }
    void Update() override { Tell("Update"); }
    void LateUpdate() override { Tell("Late"); }
    void OnDisable() override { Tell("Disable"); }
    void OnDestroy() override { Tell("Destroy"); }
    void OnAppPause(bool paused) override { Tell(paused ? "Pause" : "Resume"); }
    void OnAppQuit() override { Tell("Quit"); }
    void Greet(int number) { Tell("Greet" + std::to_string(number)); }
    FIELDS()
    MESSAGES(Greet)

    Routine Tick() {
        // Never ends by itself, so a routine that stops was ended from outside. It waits before it
        // tells, so the first "Tick" needs a frame.
        for (;;) {
            co_await NextFrame();
            Tell("Tick");
        }
    }

private:
    // Writes first and calls act last. A callback may destroy the probe, so nothing here may touch
    // it after act.
    void Tell(const std::string& hook) {
        story += name() + '.' + hook + ' ';
        if (act) act(*this, hook);
    }
};

class EarlyProbe : public Probe {
public:
    static constexpr int updateOrder = -5;
};

class ObjectTest : public testing::Test {
protected:
    // The story is shared by all tests, so what an earlier one left in it has to go.
    ObjectTest() { story.clear(); }
    ~ObjectTest() override {
        Scene::UnloadAll();
        // HooksRunInOrder leaves time standing still, which would keep PhysicsStep from running in
        // later tests.
        Time::SetTimeScale(1);
    }

    // The object is active, so Awake and Enable are told before this returns. An act set
    // afterwards misses them; tests that need it in Awake begin with AddAsleep.
    static Probe& Add(const char* name, SceneObject* parent = nullptr) { return SceneObject::Create(name, parent ? &parent->transform() : nullptr).Add<Probe>(); }
    // A tree that hasn't woken yet.
    static Probe& AddAsleep(const char* name, SceneObject* parent = nullptr) {
        SceneObject& object = SceneObject::Create(name, parent ? &parent->transform() : nullptr);
        // Only a root is switched off. A child sleeps because its parent does, so a parent given
        // here must be inactive for the child to stay asleep.
        if (!parent) object.SetActive(false);
        return object.Add<Probe>();
    }
    // Reading also empties the story, so each call gives what happened since the one before.
    static std::string Told() { return std::exchange(story, {}); }

    LogCapture log;
};

TEST_F(ObjectTest, HooksRunInOrder) {
    Probe& probe = Add("a");
    EXPECT_EQ(Told(), "a.Awake a.Enable ");
    FrameLoop::Step();
    EXPECT_EQ(Told(), "a.Start a.Physics a.Update a.Late ");
    // With time standing still the physics step is left out, but Update and LateUpdate go on.
    Time::SetTimeScale(0);
    FrameLoop::Step();
    EXPECT_EQ(Told(), "a.Update a.Late ");
    probe.SetEnabled(false);
    FrameLoop::Step();
    EXPECT_EQ(Told(), "a.Disable ");
    EXPECT_TRUE(probe.object().activeInHierarchy());
    probe.SetEnabled(true);
    // Enabling what is enabled does nothing: a single "a.Enable" follows. Start isn't repeated
    // either.
    probe.SetEnabled(true);
    FrameLoop::Step();
    EXPECT_EQ(Told(), "a.Enable a.Update a.Late ");
    FrameLoop::NotifyPause(true);
    FrameLoop::NotifyPause(false);
    EXPECT_EQ(Told(), "a.Pause a.Resume ");
    Destroy(&probe.object());
    // Told without a Step in between, so both hooks run within Destroy.
    EXPECT_EQ(Told(), "a.Disable a.Destroy ");
    FrameLoop::Step();
    EXPECT_EQ(Told(), "");
}

TEST_F(ObjectTest, WakesAtTheFirstActivationParentsFirst) {
    Probe& parent = AddAsleep("a");
    Probe& child = AddAsleep("b", &parent.object());
    // "c" is switched off by itself, so it stays asleep when its parents wake and never appears in
    // the story.
    AddAsleep("c", &child.object()).object().SetActive(false);
    FrameLoop::Step();
    EXPECT_EQ(Told(), "");
    parent.object().SetActive(true);
    EXPECT_EQ(Told(), "a.Awake a.Enable b.Awake b.Enable ");
    parent.object().SetActive(false);
    EXPECT_EQ(Told(), "a.Disable b.Disable ");
    // The objects are off during this frame, so Start is still owed afterwards and comes in the
    // last Step, whereas Awake isn't told again.
    FrameLoop::Step();
    parent.object().SetActive(true);
    EXPECT_EQ(Told(), "a.Enable b.Enable ");
    FrameLoop::Step();
    // Each phase goes through all objects before the next begins, so both have started before
    // either has its physics step.
    EXPECT_EQ(Told(), "a.Start b.Start a.Physics b.Physics a.Update b.Update a.Late b.Late ");
}

TEST_F(ObjectTest, ADisabledComponentWakesButDoesNotStart) {
    Probe& probe = AddAsleep("a");
    // Awake depends on the object being active, Enable and Start also on the component being
    // enabled.
    probe.SetEnabled(false);
    probe.object().SetActive(true);
    FrameLoop::Step();
    EXPECT_EQ(Told(), "a.Awake ");
    probe.SetEnabled(true);
    EXPECT_EQ(Told(), "a.Enable ");
}

TEST_F(ObjectTest, LowerOrdersUpdateFirstAndNewcomersWaitForTheNextFrame) {
    Probe& first = Add("a");
    // Created after "a" and yet updated before it, because of its lower order.
    SceneObject::Create("early").Add<EarlyProbe>();
    first.act = [](Probe& self, std::string_view hook) {
        if (hook != "Update") return;
        self.act = nullptr;
        Add("new");
    };
    FrameLoop::Step();
    // The newcomer wakes within the Update that creates it, but gets neither Update nor LateUpdate
    // in that frame. Its Start opens the next one.
    EXPECT_THAT(Told(), HasSubstr("early.Update a.Update new.Awake new.Enable early.Late a.Late "));
    FrameLoop::Step();
    EXPECT_EQ(Told(), "new.Start early.Physics a.Physics new.Physics early.Update a.Update new.Update early.Late a.Late new.Late ");
}

TEST_F(ObjectTest, IsFoundByItsTypeWhileItWakes) {
    Probe& probe = AddAsleep("a");
    Component* found = nullptr;
    probe.act = [&](Probe&, std::string_view hook) {
        // The search runs inside Awake, so the probe has to be registered before its first hook is
        // called.
        if (hook == "Awake") found = Scene::FindFirst<Probe>();
    };
    probe.object().SetActive(true);
    EXPECT_EQ(found, &probe);
    EXPECT_EQ(Scene::FindFirst<Greeter>(), &probe) << "interfaces and bases are found too";
}

TEST_F(ObjectTest, AFailingHookIsLoggedAndTheOthersGoOn) {
    Probe& probe = Add("a");
    Add("b");
    probe.act = [](Probe&, std::string_view hook) {
        if (hook == "Update") throw std::runtime_error("out of fuel");
    };
    FrameLoop::Step();
    // The message names the component's type, the object and the hook. The failing probe isn't
    // switched off: its LateUpdate follows in the same frame.
    EXPECT_THAT(log.errors(), HasSubstr("Probe of \"a\", Update: out of fuel"));
    EXPECT_THAT(Told(), HasSubstr("a.Update b.Update a.Late b.Late "));
}

// --- Destroying ------------------------------------------------------------------------------------------

TEST_F(ObjectTest, IsGoneAtOnceWhenDestroyed) {
    Probe& parent = Add("a");
    Probe& child = Add("b", &parent.object());
    const Ref<Probe> parentRef = &parent, childRef = &child;
    const Ref<SceneObject> childObject = &child.object();
    child.act = [&](Probe& self, std::string_view hook) {
        // Here the parent's own Destroy hook has already run, yet it can still be reached.
        // References become empty once the hooks of the whole tree are through, but before Destroy
        // returns.
        if (hook == "Destroy") EXPECT_TRUE(childRef && parentRef && self.FindAbove<Probe>()) << "references still work in the hooks";
    };
    Told();
    Destroy(&parent.object());
    EXPECT_EQ(Told(), "a.Disable a.Destroy b.Disable b.Destroy ");
    EXPECT_FALSE(parentRef || childRef || childObject);
    EXPECT_EQ(Scene::FindObject("a", true), nullptr);
    EXPECT_EQ(Scene::FindObject("b", true), nullptr);
}

TEST_F(ObjectTest, AllChildrenCanBeDestroyedAndReplacedInOneCall) {
    SceneObject& list = SceneObject::Create("list");
    // The loop below destroys the first child until none is left, so Destroy must take a child off
    // the list at once or the loop would never end.
    for (const char* name : {"1", "2", "3"}) Add(name, &list);
    while (list.childCount()) Destroy(&list.child(0));
    Add("4", &list);
    EXPECT_EQ(list.childCount(), 1u);
    EXPECT_EQ(list.FindBelow<Probe>()->name(), "4");
}

TEST_F(ObjectTest, MayDestroyItselfAndOthersInAnyHook) {
    for (const std::string wanted : {"Awake", "Enable", "Start", "Update", "Late", "Disable", "Destroy"}) {
        SceneObject& group = SceneObject::Create("group");
        Probe& before = Add("before", &group);
        Probe& actor = AddAsleep("actor", &SceneObject::Create("holder", &group.transform()));
        // Switched off before act is set, so this Disable passes without it, while the Enable at
        // the next activation calls it.
        actor.object().parent()->SetActive(false);
        const Ref<Probe> after = &Add("after", &group);
        // Removes the sibling before the actor and the actor itself while the engine may be
        // walking through the group. "after" stands behind both and must not be skipped.
        // Destroying runs the actor's own Disable and Destroy, so act can be entered again from
        // within.
        actor.act = [&](Probe& self, std::string_view hook) {
            if (hook != wanted) return;
            Destroy(&before.object());
            Destroy(&self.object());
        };
        actor.object().parent()->SetActive(true);
        FrameLoop::Step();
        Told();
        // For "Disable" the actor acts here, in the middle of the group's switching off; for
        // "Destroy" it acts when the whole group goes, unless it is gone already.
        group.SetActive(false);
        EXPECT_THAT(Told(), HasSubstr("after.Disable")) << wanted;
        Destroy(&group);
        EXPECT_THAT(Told(), HasSubstr("after.Destroy")) << wanted;
        // One more frame, in which a call kept for one of the dead would come to light.
        FrameLoop::Step();
    }
    EXPECT_EQ(log.errors(), "");
}

TEST_F(ObjectTest, WhatComesIntoBeingInADyingObjectDiesWithIt) {
    Probe& probe = Add("a");
    probe.act = [](Probe& self, std::string_view hook) {
        // The dying object is still active in its Destroy hook, so the new child wakes at once and
        // then has to get its own Disable and Destroy before the object is gone.
        if (hook == "Destroy") Add("late", &self.object());
    };
    Destroy(&probe.object());
    EXPECT_THAT(Told(), HasSubstr("late.Awake late.Enable late.Disable late.Destroy "));
    FrameLoop::Step();
    EXPECT_EQ(Told(), "");
}

TEST_F(ObjectTest, ComponentsComeAndGoWhileOthersWake) {
    Probe& first = AddAsleep("a");
    SceneObject& object = first.object();
    Probe& second = object.Add<Probe>();
    object.Add<EarlyProbe>();
    // The first probe removes itself and the second, which hasn't woken yet, and adds a new one,
    // all while the object wakes its components.
    first.act = [&](Probe& self, std::string_view hook) {
        if (hook != "Enable") return;
        Destroy(static_cast<Component*>(&self));
        Destroy(static_cast<Component*>(&second));
        self.object().Add<Probe>();
    };
    object.SetActive(true);
    // The first four words are the first probe's. The second never woke, so it tells nothing, not
    // even Destroy. The last four belong to the early probe and the newcomer, each woken exactly
    // once.
    EXPECT_EQ(Told(), "a.Awake a.Enable a.Disable a.Destroy a.Awake a.Enable a.Awake a.Enable ");
    EXPECT_EQ(object.AllBelow<Probe>().size(), 2u);
    FrameLoop::Step();
    EXPECT_EQ(Told(), "a.Start a.Start a.Physics a.Physics a.Update a.Update a.Late a.Late ");
}

TEST_F(ObjectTest, AHookMaySwitchItsObjectOffAgain) {
    Probe& parent = AddAsleep("a");
    AddAsleep("b", &parent.object());
    parent.act = [](Probe& self, std::string_view hook) {
        // The parent is off again before its children's turn, so "b" must not wake at all.
        if (hook == "Enable") self.object().SetActive(false);
    };
    parent.object().SetActive(true);
    EXPECT_EQ(Told(), "a.Awake a.Enable a.Disable ");
    FrameLoop::Step();
    EXPECT_EQ(Told(), "");
}

// --- Routines and messages ---------------------------------------------------------------------------------

TEST_F(ObjectTest, RoutinesEndWithTheObjectNotWithTheComponent) {
    Probe& parent = Add("a");
    Probe& probe = Add("b", &parent.object());
    // A routine belongs to the object: it goes on with its component disabled, but ends when the
    // object or one above it goes inactive.
    const RoutineRef routine = probe.StartRoutine(probe.Tick());
    probe.SetEnabled(false);
    Told();
    FrameLoop::Step();
    EXPECT_THAT(Told(), HasSubstr("b.Tick"));
    parent.object().SetActive(false);
    EXPECT_FALSE(routine);
    // On an inactive object nothing starts: the reference comes back empty and the log names the
    // object.
    EXPECT_FALSE(probe.StartRoutine(probe.Tick()));
    EXPECT_THAT(log.errors(), HasSubstr("\"b\" is inactive"));
    parent.object().SetActive(true);
    // Switching the object on again doesn't revive the ended routine; it takes a new start.
    const RoutineRef another = probe.StartRoutine(probe.Tick());
    EXPECT_TRUE(another);
    Destroy(&parent.object());
    EXPECT_FALSE(another);
    Told();
    FrameLoop::Step();
    EXPECT_EQ(Told(), "");
}

TEST_F(ObjectTest, MessagesReachAllWhoListThem) {
    Probe& probe = Add("a");
    // A second probe on the same object; it inherits the message list, so one Send reaches both.
    probe.object().Add<EarlyProbe>();
    Told();
    EXPECT_TRUE(probe.object().Send("Greet", int64_t(7)));
    EXPECT_EQ(Told(), "a.Greet7 a.Greet7 ");
    // False tells that no component lists the message.
    EXPECT_FALSE(probe.object().Send("Leave"));
    // This act answers every hook, so it also runs in the Disable and Destroy it causes.
    // Destroying an object that is already dying must therefore do no harm. The early probe dies
    // before its turn and never tells "Greet1".
    probe.act = [](Probe& self, std::string_view) { Destroy(&self.object()); };
    probe.object().Send("Greet", int64_t(1));
    EXPECT_EQ(Told(), "a.Greet1 a.Disable a.Destroy a.Disable a.Destroy ") << "the second one is gone by then";
}

}  // namespace
