// Battle objects in and out of their pools, and singletons.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "PassTime.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/graphics/TrailRenderer.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/templates/Template.hpp"
#include "foundation/helpers/ProgressCollection.hpp"
#include "foundation/pools/BattleObjectPool.hpp"
#include "foundation/pools/BattleUnitAssetSet.hpp"
#include "foundation/pools/BulletAssetSet.hpp"
#include "foundation/pools/Leased.hpp"
#include "foundation/pools/ScenePool.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace PoolTesting {

// Drives a scene pool and a pool by name with a small reusable component. The fixture writes
// templates to an asset folder and looks up the one for Shot. Tests then take objects with Get,
// use them and give them back with Release, which parks them under the pool until the next Get.
// Others fill and empty pools over several frames, with Reports noting the progress. The pools are
// singletons reached through instance(), so the fixture forgets them, the scenes and the templates
// after each test.
class Shot : public ReusableMono {
public:
    // Set by a test that wants to know when OnDisable ran. While it is null, OnDisable does
    // nothing.
    bool* isLost = nullptr;
    bool isStuck = false;
    void OnDisable() override;
    void OnRelease() override {
        // Throws before the base class is called, so the object never counts as properly released.
        if (isStuck) throw std::runtime_error("stuck");
        ReusableMono::OnRelease();
    }

    Routine Wait(bool* done) {
        // done is written one frame later at the earliest. A routine stopped before that leaves it
        // false.
        co_await NextFrame();
        *done = true;
    }
};
class ShotPool : public ScenePool<Shot, ShotPool> {};
class NamedPool : public BattleObjectPool<Shot, NamedPool, BulletAssetSet> {
    // Names in the asset set are bare, so "Shot" is looked up as "Prefabs/Shot".
    std::string CombinePrefabPath(std::string_view resName) const override { return "Prefabs/" + std::string(resName); }
};

// Defined down here because it calls ShotPool, which itself needs the whole of Shot.
void Shot::OnDisable() {
    if (isLost) {
        *isLost = true;
        ShotPool::instance()->Release(this);
    }
}

COMPONENT(Shot, ReusableMono)
COMPONENT(ShotPool, ScenePoolBase)
COMPONENT(NamedPool, BattleObjectPoolBase)

class PoolTest : public testing::Test {
protected:
    // The files have to be there before Find reads them. Forget comes first, so that no template
    // from an earlier test is found instead.
    PoolTest() {
        FrameLoop::SetDrawing(false);
        assets.Write("particles/spark.jsonc", R"({ "rate": 100, "duration": 1, "looping": true })");
        assets.Write("clips/turn.jsonc", R"({ "length": 1, "tracks": { "rotate": [[0, [0, 0, 0]], [1, [0, 90, 0]]] } })");
        // The scale of 2 differs from the default, which shows whether a reused object gets its
        // template's scale back. Smoke lies below Fire to show that nested particle systems are
        // handled too.
        assets.Write("prefabs/Shot.jsonc", R"({ "Shot": {}, "SphereCollider": {}, "Animation": { "clip": "turn", "playAutomatically": true }, "scale": 2,
            "/Body": { "SpriteRenderer": {}, "/Trail": { "TrailRenderer": {} } },
            "/Fire": { "ParticleSystem": { "preset": "spark" }, "/Smoke": { "ParticleSystem": { "preset": "spark" } } } })");
        // Has no Shot component, so the pool must add one.
        assets.Write("prefabs/Bare.jsonc", R"({ "SphereCollider": {} })");
        Template::Forget();
        prefab = Template::Find("Shot");
    }
    ~PoolTest() override {
        // Routines end before the pools and scenes they work on go away.
        Scheduler::StopAll();
        ForgetSingletons();
        Scene::UnloadAll();
        Template::Forget();
    }

    // instance() creates the pool if there is none yet. After the pool was destroyed it returns
    // null, so this must not be called then.
    ShotPool& Pool() { return *ShotPool::instance(); }

    AssetFolder assets;
    LogCapture log;
    SceneObject* prefab;
};

TEST_F(PoolTest, WhatWasReleasedIsUsedAgain) {
    Shot* first = Pool().Get(prefab, {1, 2, 3});
    Shot* second = Pool().Get(prefab);
    ASSERT_NE(first, second);
    EXPECT_EQ(first->transform().position(), Vector3(1, 2, 3));
    Pool().Release(first);
    Pool().Release(second);
    // A second release has no effect. Otherwise the object would be parked twice and handed to two
    // users.
    Pool().Release(second);
    EXPECT_EQ(second->transform().position(), Vector3(999, 0, 0));

    // The third argument asks for a new object even though two are parked.
    EXPECT_NE(Pool().Get(prefab, {}, true), second) << "a new one was wanted";
    const std::vector<Shot*> again{Pool().Get(prefab), Pool().Get(prefab)};
    EXPECT_THAT(again, testing::UnorderedElementsAre(first, second));
    // The count takes in parked objects as well, the list just those in use. Here all three are in
    // use, so both say 3.
    EXPECT_EQ(Pool().GetActiveObjectCount(prefab), 3);
    EXPECT_EQ(Pool().GetActiveObjectList(prefab).size(), 3u);

    Pool().ReleaseAll(false);
    EXPECT_TRUE(Pool().GetActiveObjectList(prefab).empty());
    EXPECT_EQ(Pool().Get(static_cast<SceneObject*>(nullptr)), nullptr);
    EXPECT_NE(Pool().Get(Template::Find("Bare")), nullptr) << "the component is added where a template lacks it";
    EXPECT_EQ(log.errors(), "");
}

TEST_F(PoolTest, NothingIsLostOnAWrongWayBack) {
    Shot *stuck = Pool().Get(prefab), *after = Pool().Get(prefab);
    stuck->isStuck = true;
    // Turns false once the object is destroyed, which the bare pointer couldn't tell.
    const Ref<Shot> lost = stuck;
    // The first object throws on its way back and is destroyed. The pool goes on with the next one
    // and logs the error.
    Pool().ReleaseAll(false);
    EXPECT_FALSE(lost) << "it would fly on and hit";
    EXPECT_TRUE(after->isReleased());
    EXPECT_THAT(log.errors(), testing::HasSubstr("stuck"));

    Shot* shot = Pool().Get(prefab);
    // Handed to the wrong pool, the object still ends up with the one it came from.
    NamedPool::instance()->Release(shot);
    EXPECT_EQ(Pool().Get(prefab), shot) << "another pool hands it on";
    // This goes past the pool, which still lists the object as in use. The next Get finds it
    // released and takes it, but the Get after that must not hand it out again.
    shot->OnRelease();
    EXPECT_EQ(Pool().Get(prefab), shot) << "nobody told the pool";
    EXPECT_NE(Pool().Get(prefab), shot);
}

TEST_F(PoolTest, AParkedObjectStaysActiveWithAllItsPartsOff) {
    Shot* shot = Pool().Get(prefab);
    auto* fire = shot->FindBelow<ParticleSystem>();
    // Reads the switches anew at each call, so the same check serves before, during and after
    // parking.
    const auto parts = [&] {
        return std::vector<bool>{shot->enabled(),
                                 shot->Get<Collider>()->enabled(),
                                 shot->Get<Animation>()->enabled(),
                                 shot->FindBelow<SpriteRenderer>()->enabled(),
                                 shot->FindBelow<TrailRenderer>()->enabled(),
                                 fire->enabled()};
    };
    shot->PlayParticle(true);
    // At a rate of 100 a second, 0.05 seconds are enough for some particles.
    FrameLoop::Step(0.05);
    EXPECT_GT(fire->particleCount(), 0u);
    EXPECT_TRUE(shot->Get<Animation>()->isPlaying());
    EXPECT_THAT(parts(), testing::Each(true));

    Pool().Release(shot);
    // The object itself isn't deactivated. Its parts are switched off one by one, those on
    // children included.
    EXPECT_TRUE(shot->object().activeInHierarchy());
    EXPECT_THAT(parts(), testing::Each(false));
    EXPECT_EQ(fire->particleCount(), 0u);

    EXPECT_EQ(Pool().Get(prefab), shot);
    EXPECT_THAT(parts(), testing::Each(true));
    FrameLoop::Step(0.05);
    // Adds the particles of Fire and of Smoke below it. Get switches the parts on but starts
    // neither particles nor the clip, although the template says playAutomatically.
    EXPECT_EQ(fire->particleCount() + fire->transform().child(0).Get<ParticleSystem>()->particleCount(), 0u) << "only told to, particles fly again";
    EXPECT_FALSE(shot->Get<Animation>()->isPlaying());
    shot->PlayParticle(true);
    shot->PlayLegacyAnimation();
    FrameLoop::Step(0.05);
    EXPECT_GT(fire->particleCount(), 0u);
    EXPECT_TRUE(shot->Get<Animation>()->isPlaying("turn"));
}

TEST_F(PoolTest, AUseEndsWithItsRoutinesItsScaleAndTheReferencesToIt) {
    Shot* shot = Pool().Get(prefab);
    // Bound to this one use. It stays empty when the same object is handed out again, which a
    // check for destruction alone would miss.
    const Leased<Shot> flight = shot;
    bool done = false;
    shot->StartRoutine(shot->Wait(&done));
    SceneObject& shrunk = SceneObject::Create("Shrunk");
    // From a parent scaled to 0 the object's own scale can't be worked out again, so the 2
    // expected below has to come from the template.
    shrunk.transform().SetLocalScale(Vector3(0));
    shot->transform().SetParent(&shrunk.transform());

    Pool().Release(shot);
    EXPECT_FALSE(flight);
    EXPECT_EQ(Pool().Get(prefab), shot);
    EXPECT_FALSE(flight);
    EXPECT_EQ(shot->transform().scale(), Vector3(2));
    // Wait needs one frame. After two, done would be true if Release had left the routine running.
    FrameLoop::Step();
    FrameLoop::Step();
    EXPECT_FALSE(done);
    EXPECT_EQ(log.errors(), "");
}

TEST_F(PoolTest, DestroyedOnesAreNeverHandedOut) {
    Shot* parked = Pool().Get(prefab);
    Shot* flying = Pool().Get(prefab);
    bool isLost = false;
    flying->isLost = &isLost;
    Pool().Release(parked);
    Destroy(&parked->object());
    SceneObject& unit = SceneObject::Create("Unit");
    flying->transform().SetParent(&unit.transform());
    // The shot goes with its parent, and its OnDisable calls Release in the middle of that. The
    // pool must not take it back as a child or go on counting it.
    Destroy(&unit);
    EXPECT_TRUE(isLost) << "it tried to go back to its pool while it was destroyed";
    EXPECT_EQ(Pool().transform().childCount(), 0u);
    EXPECT_EQ(Pool().GetActiveObjectCount(prefab), 0);
    Shot* fresh = Pool().Get(prefab);
    EXPECT_TRUE(fresh != parked && fresh != flying);
    // With true the object is destroyed instead of parked, so the count falls to 0.
    Pool().Release(fresh, true);
    Pool().Release(fresh);
    EXPECT_EQ(Pool().GetActiveObjectCount(prefab), 0);
}

// Keeps the reported values in their order instead of weighing them. The segment number is
// ignored.
class Reports : public ProgressCollection {
public:
    void SetProgress(int32_t, float value) override { values.push_back(value); }
    std::vector<float> values;
};

TEST_F(PoolTest, ManyAreMadeAndRemovedTemplateByTemplate) {
    Reports reports;
    // One entry a frame, the first of them at once: three shots exist before any frame has passed,
    // all parked, and none of Bare. The entry without a template makes nothing but counts as a
    // step, hence thirds.
    Scheduler::Start(Pool().CreatePoolsAsync({{prefab, 3}, {nullptr, 5}, {Template::Find("Bare"), 2}}, 1, &reports, 0));
    EXPECT_EQ(Pool().GetActiveObjectCount(prefab), 3);
    EXPECT_TRUE(Pool().GetActiveObjectList(prefab).empty());
    EXPECT_EQ(Pool().GetActiveObjectCount(Template::Find("Bare")), 0);
    PassFrames(3);
    EXPECT_EQ(Pool().GetActiveObjectCount(Template::Find("Bare")), 2);
    EXPECT_THAT(reports.values, ElementsAre(1 / 3.0f, 2 / 3.0f, 1));

    reports.values.clear();
    Pool().Get(prefab);
    // Four entries, two a frame, make two steps. The empty entries count here too.
    Scheduler::Start(Pool().RemovePoolsAsync({prefab, Template::Find("Bare"), nullptr, nullptr}, 2, &reports, 0));
    PassFrames(3);
    EXPECT_THAT(reports.values, ElementsAre(0.5f, 1));
    EXPECT_EQ(Pool().transform().childCount(), 0u) << "those in use go too";

    reports.values.clear();
    // Creating nothing reports nothing, while removing nothing reports 1 straight away.
    Scheduler::Start(Pool().CreatePoolsAsync({}, 1, &reports, 0));
    EXPECT_TRUE(reports.values.empty());
    Scheduler::Start(Pool().RemovePoolsAsync({}, 1, &reports, 0));
    EXPECT_THAT(reports.values, ElementsAre(1));

    Pool().AddToInitializePool(prefab, 4);
    // The second entry for a template is refused with an error, so InitAsync makes 4 and not 7 or
    // 11.
    Pool().AddToInitializePool(prefab, 7);
    EXPECT_THAT(log.errors(), testing::HasSubstr("Shot is Already exist, skip add!"));
    Scheduler::Start(Pool().InitAsync(1, nullptr, 0));
    EXPECT_EQ(Pool().GetActiveObjectCount(prefab), 4);
    Pool().PrintPoolDataCount();
    EXPECT_THAT(log.text(), testing::HasSubstr("Prefab name:Shot, count:4"));
}

TEST_F(PoolTest, ByNameWithNumbersFromTheAssetSet) {
    // Gone is listed here but has no template, and Unlisted, used below, is missing here. Both
    // must be passed over without holding up the rest.
    assets.Write("config/BulletAssetSet.json",
                 R"({ "array": [{ "name": "Shot", "initialPoolNum": 10, "usedEffects": ["Spark"] }, { "name": "Gone", "initialPoolNum": 3 }] })");
    const auto set = BulletAssetSet::Load("BattleAssetSet/BulletAssetSet");
    ASSERT_NE(set, nullptr);
    EXPECT_EQ(set->AssetIndexOf("Gone"), 1);
    EXPECT_EQ(set->GetPoolableAsset("Shot")->usedEffects.size(), 1u);
    EXPECT_EQ(BattleUnitAssetSet::Load("BattleAssetSet/UnitAssetSet"), nullptr);

    NamedPool& pool = *NamedPool::instance();
    EXPECT_EQ(pool.GetByName("Shot"), nullptr);
    EXPECT_THAT(log.errors(), testing::HasSubstr("<color=red>Prefab not register, resName=Shot</color>"));
    pool.InitAssetSet(set);
    const std::vector<std::string> names{"Shot", "Gone", "Unlisted"};
    pool.RegisterPrefabs(names);
    EXPECT_THAT(log.errors(), testing::HasSubstr("there is no template \"Prefabs/Gone\""));

    // Nobody waits for ever for a name that is wrong.
    Reports reports;
    // Steps frames until the routine has ended. One that waited for ever would hang the test here.
    const auto run = [&](Routine routine) {
        reports.values.clear();
        for (const RoutineRef running = Scheduler::Start(std::move(routine)); running;) FrameLoop::Step();
    };
    // Names that make nothing still report their step, so the progress reaches 1.
    run(pool.CreateObjectsPool(names, &reports, 0));
    EXPECT_THAT(reports.values, ElementsAre(1 / 3.0f, 2 / 3.0f, 1));
    EXPECT_THAT(log.errors(), testing::HasSubstr("<color=red>Bullet Unlisted not register.</color>"));
    EXPECT_EQ(pool.GetActiveObjectCount("Shot"), 10);
    // Each run adds the initialPoolNum of 10 until there are enough: 10, then 20, and the third
    // run adds none.
    run(pool.CreateObjectsPool({"Shot"}, nullptr, 0));
    EXPECT_EQ(pool.GetActiveObjectCount("Shot"), 20);
    run(pool.CreateObjectsPool({"Shot"}, nullptr, 0));
    EXPECT_EQ(pool.GetActiveObjectCount("Shot"), 20) << "there are enough";
    EXPECT_EQ(pool.GetByName("Shot")->transform().position(), Vector3(0));

    run(pool.RemoveObjectsPool({"Shot", "Gone", "Never"}, &reports, 0));
    EXPECT_THAT(reports.values, ElementsAre(1 / 3.0f, 2 / 3.0f, 1));
    EXPECT_EQ(pool.GetActiveObjectCount("Shot"), 0);
    // Removing the objects keeps the template registered. That ends with UnregisterPrefabs.
    EXPECT_TRUE(pool.HasRegisteredPrefab("Shot"));
    pool.UnregisterPrefabs(names);
    EXPECT_FALSE(pool.HasRegisteredPrefab("Shot"));
}

TEST_F(PoolTest, APoolMayGoWhileItIsBeingFilled) {
    // The first entry is done at once, so two are still to come when the pool is destroyed. The
    // routine has to end without touching it.
    const RoutineRef filling = Scheduler::Start(Pool().CreatePoolsAsync({{prefab, 1}, {prefab, 1}, {prefab, 1}}, 1, nullptr, 0));
    Destroy(&Pool().object());
    PassFrames(3);
    EXPECT_FALSE(filling);
    EXPECT_EQ(ShotPool::instance(), nullptr) << "nothing comes to life again while a scene goes";
}

TEST_F(PoolTest, OfASingletonThereIsOne) {
    ShotPool* pool = ShotPool::instance();
    EXPECT_EQ(pool->name(), "ShotPool");
    EXPECT_THAT(log.text(), testing::HasSubstr("Created ShotPool"));
    SceneObject& second = SceneObject::Create("Second");
    const Ref<SceneObject> alive = &second;
    // The newcomer's whole object is destroyed, and the first pool stays the one in use.
    second.Add<ShotPool>();
    EXPECT_FALSE(alive);
    EXPECT_EQ(ShotPool::instance(), pool);
    FrameLoop::Step();

    // Forgetting drops the reference but not the object, so instance() finds the old pool instead
    // of creating a second.
    ForgetSingletons();
    EXPECT_EQ(ShotPool::instance(), pool) << "found in the scene";
    Destroy(&pool->object());
    EXPECT_EQ(ShotPool::instance(), nullptr);
    // After a destroyed pool instance() makes none by itself, but one that is added on purpose
    // takes over.
    pool = &SceneObject::Create("OfTheNextScene").Add<ShotPool>();
    EXPECT_EQ(ShotPool::instance(), pool);

    // From here on instance() stays null, even with a new pool added.
    pool->OnAppQuit();
    SceneObject::Create("TooLate").Add<ShotPool>();
    EXPECT_EQ(ShotPool::instance(), nullptr);
}

}  // namespace PoolTesting
