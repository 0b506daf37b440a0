// How units live: their steps, their states, their glow, and that they leave nothing behind.
#include "../BattleTest.hpp"
#include "battle/pickups/BattleItem.hpp"
#include "battle/units/LandObject.hpp"
#include "engine/core/Time.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using State = BattleUnit::BattleUnitState;

// An enemy that fights with two parts, then with one, then with none.
constexpr const char* enemy = R"({ "BattleUnit": {
        "rootAnimation": "/", "phySync": ["/Jet"], "m_BoundsCollider": "/Bounds",
        "m_DestroyAction": { "playAnimation": true, "animationParam": { "animationClipName": "Burst" }, "soundClip": "boom" },
        "m_UnitSteps": [ { "m_Entities": ["/Left", "/Right"], "m_EnterAction": { "soundClip": "open", "activeObjects": ["/Gate"] },
                           "m_IdleAction": { "animationParam": { "animationClipName": "Hover" } }, "m_MoveAction": { "animationParam": { "animationClipName": "Fly" } } },
                         { "m_Entities": ["/Core"], "m_EnterAction": { "soundClip": "shut", "deactiveObjects": ["/Gate"] } }, {} ] },
    "Animation": { "clips": ["Hover", "Fly", "Burst", "Shoot"] },
    "/Jet": { "Light": {} }, "/Gate": { "active": false },
    "/Bounds": { "pos": [1, 0, 0], "BoxCollider": { "size": [2, 1, 4] } },
    "/Left": { "BattleEntity": { "m_BeAttackedEffect": { "flashRenderers": ["/Left", "/Hull"], "flashDuration": 0.125, "flashHighlightColor": "#ffffff" } },
               "SphereCollider": {}, "SpriteRenderer": {} },
    "/Right": { "BattleEntity": { "m_BeAttackedEffect": { "flashRenderers": ["/Hull"], "flashDuration": 0.125 } }, "SphereCollider": {} },
    "/Core": { "BattleEntity": {}, "SphereCollider": {} },
    "/Hull": { "SpriteRenderer": {} } })";

struct ScriptedAI : IBattleUnitAI {
    std::function<void()> onStartup = [] {}, onUpdate = [] {};
    int disposals = 0;
    BattleUnit* targetUnit() const override { return nullptr; }
    float rotationSpeed() const override { return 1; }
    void Update(float) override { onUpdate(); }
    void Startup() override { onStartup(); }
    void Dispose() override { ++disposals; }
};

class UnitTest : public BattleTest {
protected:
    UnitTest() {
        for (const char* clip : {"Hover", "Fly"})
            assets.Write("clips/" + std::string(clip) + ".jsonc", R"({ "length": 1, "loop": true, "tracks": { "/Hull.scale": [[0, 1]] } })");
        for (const char* clip : {"Burst", "Shoot"})
            assets.Write("clips/" + std::string(clip) + ".jsonc", R"({ "length": 0.0625, "tracks": { "/Hull.scale": [[0, 1], [0.0625, 2]] } })");
        assets.Write("prefabs/Enemy.jsonc", enemy);
        assets.Write("prefabs/Tank.jsonc", R"({ "use": "Enemy", "LandObject": {} })");
        unit = stage->Bring(Template::Find("Enemy"));
        unit->AI = ai;
    }

    void PassFrames(int frames) {
        for (; frames > 0; --frames) {
            unit->UpdateState(frame);
            FrameLoop::Step(frame);
        }
    }
    void Fight() {  // in its first step, with all parts running
        unit->SetState(State::Pose);
        PassFrames(2);
    }
    void Kill(BattleEntity* part) { part->DamageDmmediate(part->hp(), false, false); }
    BattleEntity* Part(size_t index) { return unit->curEntities.at(index).get(); }

    BattleUnit* unit;
    std::shared_ptr<ScriptedAI> ai = std::make_shared<ScriptedAI>();
};

TEST_F(UnitTest, LivesStepByStepAndDiesAfterTheLast) {
    std::vector<std::string> events;
    unit->onEntityDestroy.AddListener([&](BattleEntity* part) { events.push_back("lost " + part->name()); });
    unit->onHPChanged.AddListener([&](BattleUnit*, BattleEntity*, int64_t amount, bool) { events.push_back(Format("hp {0}", -amount)); });
    unit->onUnitBeginToDied.AddListener([&](BattleUnit*) { events.emplace_back("dies"); });
    ai->onStartup = [&] { events.emplace_back("wakes"); };

    unit->SetState(State::Pose);
    PassFrames(1);
    EXPECT_EQ(unit->GetCurState(), State::Steping);
    EXPECT_FALSE(Part(0)->GetRun());
    PassFrames(1);
    EXPECT_EQ(unit->GetCurState(), State::Normal);
    EXPECT_TRUE(Part(0)->GetRun()) << "from the same frame on";
    EXPECT_EQ(Part(1)->id(), (BattleObjectId{0, 1, 0, 1}));
    EXPECT_EQ(Part(0)->hp(), 100);

    Kill(Part(0));
    PassFrames(1);
    EXPECT_EQ(unit->GetCurState(), State::Normal) << "one part still lives";
    Kill(Part(1));
    EXPECT_THAT(std::exchange(events, {}), ElementsAre("wakes", "lost Left", "hp -100", "lost Right", "hp -100"));
    PassFrames(2);
    EXPECT_EQ(unit->GetCurState(), State::Normal);
    EXPECT_EQ(unit->curEntity()->name(), "Core");
    EXPECT_THAT(events, IsEmpty()) << "its behaviour started once";

    Kill(Part(0));
    PassFrames(1);
    EXPECT_EQ(unit->GetCurState(), State::PrepareDestroy) << "the third step is empty";
    PassFrames(1);
    EXPECT_EQ(unit->GetCurState(), State::Destroying);
    EXPECT_THAT(events, ElementsAre("lost Core", "hp -100", "dies"));
    EXPECT_THAT(stage->told, ElementsAre("sound open", "sound shut", "sound boom"));
    PassFrames(2);
    EXPECT_EQ(unit->GetCurState(), State::Destroying) << "while it bursts";
    PassFrames(3);
    EXPECT_EQ(unit->GetCurState(), State::Died);
}

TEST_F(UnitTest, ForcedToDieItLosesEachPartOnce) {
    int lost = 0;
    unit->onEntityDestroy.AddListener([&](BattleEntity*) { ++lost; });
    Fight();
    Kill(Part(0));
    unit->ForceDestroy();
    EXPECT_EQ(lost, 2);
    PassFrames(1);
    EXPECT_TRUE(unit->IsStepDied());
    EXPECT_EQ(lost, 3) << "the next step dies as it is entered";
    PassFrames(3);
    EXPECT_EQ(unit->GetCurState(), State::Destroying);
    unit->ForceDestroy();
    EXPECT_EQ(lost, 3);
}

TEST_F(UnitTest, APuppetDiesOutsideTheViewInItsLastStep) {
    BattleUnit* tank = stage->Bring(Template::Find("Tank"));
    stage->isInView = [](Vector3) { return false; };
    for (BattleUnit* puppet : {unit, tank}) {
        puppet->m_IsPuppet = true;
        puppet->SetState(State::Normal);
        puppet->UpdateState(frame);
        EXPECT_FALSE(puppet->IsStepDied()) << "another step follows";
        puppet->NextStep();
        puppet->UpdateState(frame);
    }
    EXPECT_EQ(unit->GetCurState(), State::PrepareDestroy);
    EXPECT_EQ(tank->GetCurState(), State::Normal) << "on the ground it waits to be scrolled away";
}

TEST_F(UnitTest, PausedOnlyItsBehaviourAndItsGlowGoOn) {
    Fight();
    Renderer& hull = *unit->transform().Find("Hull")->Get<Renderer>();
    int thoughts = 0;
    ai->onUpdate = [&] { ++thoughts; };
    unit->PlayBeAttackedEffect(Part(0), Part(0)->m_BeAttackedEffect);
    unit->SetPause(true);
    unit->ToMove(Vector3(9, 0, 9));
    PassFrames(1);
    EXPECT_EQ(thoughts, 1);
    EXPECT_FALSE(Part(0)->GetRun());
    EXPECT_EQ(unit->transform().position(), Vector3(0));
    EXPECT_GT(hull.Emission().r, 0);
    unit->SetPause(false);
    PassFrames(1);
    EXPECT_TRUE(Part(0)->GetRun());
    EXPECT_GT(unit->transform().position().x, 0);
}

TEST_F(UnitTest, PlaysWhatItDoes) {
    const auto playing = [&] {
        std::string names;
        for (const Animation::State& clip : unit->rootAnimation->states())
            if (clip.enabled) names += clip.name();
        return names;
    };
    Fight();
    PassFrames(1);
    EXPECT_EQ(playing(), "Hover");
    unit->ToMove(Vector3(9, 0, 9));
    PassFrames(2);
    EXPECT_EQ(playing(), "Fly");

    FireEffect shot;
    shot.playAnimation = true;
    shot.animationParam.animationClipName = "Shoot";
    unit->OnFire(Part(0), shot);
    const Vector3 place = unit->transform().position();
    PassFrames(2);
    EXPECT_EQ(playing(), "Shoot");
    EXPECT_EQ(unit->transform().position(), place) << "it stands while it shoots";
    PassFrames(5);
    EXPECT_EQ(playing(), "Fly");
    EXPECT_NE(unit->transform().position(), place);

    unit->SetHolding(true);
    const Vector3 held = unit->transform().position();
    PassFrames(2);
    EXPECT_EQ(unit->rootAnimation->Find("Fly")->speed, 0);
    EXPECT_EQ(unit->transform().position(), held);
    EXPECT_FALSE(unit->transform().Find("Jet")->object().activeSelf());
    unit->SetHolding(false);
    EXPECT_TRUE(unit->transform().Find("Jet")->object().activeSelf());
}

TEST_F(UnitTest, IsAsNewInItsNextLife) {
    Fight();
    unit->AddAttribute([] {
        BattleAttribute more;
        more.hpMAX = 50;
        return more;
    }());
    unit->revivalCount = 1;
    const SceneObject& gate = unit->transform().Find("Gate")->object();
    EXPECT_TRUE(gate.activeSelf());
    unit->ForceDestroy();
    PassFrames(1);
    const int32_t life = unit->uniqueId;
    stage->RemoveUnit(unit);
    EXPECT_FALSE(gate.activeSelf());
    EXPECT_EQ(unit->GetCurState(), State::Ready);
    EXPECT_EQ(unit->unitProperty, BattleUnitProperty::Null);
    EXPECT_EQ(unit->AI, nullptr);
    EXPECT_EQ(ai->disposals, 1);

    ASSERT_EQ(stage->Bring(Template::Find("Enemy")), unit);
    EXPECT_GT(unit->uniqueId, life);
    EXPECT_EQ(unit->revivalCount, 0);
    Fight();
    EXPECT_EQ(unit->curEntity()->name(), "Left");
    EXPECT_EQ(Part(0)->hp(), 100);
    Kill(Part(0));
    Kill(Part(1));
    PassFrames(2);
    EXPECT_EQ(Part(0)->hp(), 100) << "nobody forces it any more";
}

// Pools stop whatever they park.
TEST_F(UnitTest, WhatMovesByItselfBeginsAnewEachTimeItIsSeen) {
    assets.Write("clips/Turn.jsonc", R"({ "length": 1, "loop": true, "tracks": { "scale": [[0, 1]] } })");
    assets.Write("clips/Unfold.jsonc", R"({ "length": 0.0625, "tracks": { "scale": [[0, 0.5], [0.0625, 1]] } })");
    Prefab("Tower", R"("BattleUnit": { "m_UnitSteps": [ { "m_Entities": ["/Left", "/Right"] } ] },
        "/Left": { "BattleEntity": {}, "Animation": { "clip": "Turn", "playAutomatically": true } },
        "/Right": { "BattleEntity": {}, "Animation": { "clip": "Unfold", "playAutomatically": true } })");
    Prefab("Coin", R"("BattleItem": {}, "Animation": { "clip": "Turn", "playAutomatically": true })");
    BattleUnit* tower = stage->Bring(Template::Find("Tower"));
    const auto isMoving = [](const Component& whole) {
        const std::vector<Animation*> parts = whole.object().AllBelow<Animation>();
        return !parts.empty() && std::ranges::all_of(parts, [](const Animation* part) { return part->isPlaying(); });
    };
    PassFrames(10);
    EXPECT_FALSE(isMoving(*tower)) << "one of them has ended";
    stage->RemoveUnit(tower);
    ASSERT_EQ(stage->Bring(Template::Find("Tower")), tower);
    EXPECT_TRUE(isMoving(*tower));
    PassFrames(10);
    tower->SetActive(false);
    tower->SetActive(true);
    EXPECT_TRUE(isMoving(*tower));

    BattleItem& coin = *Clone(*Template::Find("Coin")).Get<BattleItem>();
    coin.OnRelease();
    coin.OnRetrieve();
    EXPECT_TRUE(isMoving(coin));
}

TEST_F(UnitTest, MayBeRemovedInAnyOfItsCalls) {
    const struct {
        const char* when;
        std::function<void(const std::function<void()>&)> arrange;
    } cases[] = {
        {"starting", [&](const auto& remove) { ai->onStartup = remove; }},
        {"thinking", [&](const auto& remove) { ai->onUpdate = remove; }},
        {"losing a part", [&](const auto& remove) { unit->onEntityDestroy.AddListener([remove](BattleEntity*) { remove(); }); }},
        {"losing a part of the next step",
         [&](const auto& remove) {
             unit->onEntityDestroy.AddListener([remove](BattleEntity* part) {
                 if (part->name() == "Core") remove();
             });
         }},
        {"dying", [&](const auto& remove) { unit->onUnitBeginToDied.AddListener([remove](BattleUnit*) { remove(); }); }},
    };
    for (const auto& [when, arrange] : cases) {
        SCOPED_TRACE(when);
        arrange([&] { stage->RemoveUnit(unit); });
        unit->SetState(State::Pose);
        for (int i = 0; i < 8 && !unit->isReleased(); ++i) {
            PassFrames(1);
            if (i == 3 && !unit->isReleased()) unit->ForceDestroy();
        }
        EXPECT_TRUE(unit->isReleased());
        EXPECT_EQ(unit->GetCurState(), State::Ready);
        EXPECT_FALSE(unit->IsMoving());
        EXPECT_FALSE(unit->transform().Find("Gate")->object().activeSelf()) << "its next life would begin with an open gate";
        unit->onEntityDestroy.RemoveAllListeners();
        unit->onUnitBeginToDied.RemoveAllListeners();
        ASSERT_EQ(stage->Bring(Template::Find("Enemy")), unit);
        EXPECT_EQ(Part(0)->hp(), 100);
        unit->AI = ai = std::make_shared<ScriptedAI>();
    }
}

TEST_F(UnitTest, MeasuresItsBounds) {
    const BattleUnitBounds bounds = unit->GetBounds();
    EXPECT_EQ(bounds.p1, Vector3(0, 0, -2));
    EXPECT_EQ(bounds.p2, Vector3(0, 0, 2));
    EXPECT_EQ(bounds.p3, Vector3(2, 0, -2));
    EXPECT_EQ(bounds.p4, Vector3(2, 0, 2));
    EXPECT_FALSE(unit->m_BoundsCollider->isActiveAndEnabled()) << "it never touches anything";
}

// --- Its glow ----------------------------------------------------------------------------------------

class FlashTest : public UnitTest {
protected:
    FlashTest() : hull(*unit->transform().Find("Hull")->Get<Renderer>()), own(*unit->transform().Find("Left")->Get<Renderer>()) { hull.material = look; }
    void Hit(size_t part) { unit->PlayBeAttackedEffect(Part(part), Part(part)->m_BeAttackedEffect); }
    float GlowAfter(float seconds) {
        unit->UpdateState(seconds);
        return hull.Emission().g;
    }

    std::shared_ptr<Material> look = std::make_shared<Material>(nullptr);
    Renderer &hull, &own;
};

TEST_F(FlashTest, ShinesAlongItsCurveAndPutsTheMaterialsBack) {
    Hit(0);
    EXPECT_NE(hull.material, look);
    EXPECT_FLOAT_EQ(GlowAfter(0.03125f), 0.25f);
    EXPECT_FLOAT_EQ(own.Emission().g, 0.25f) << "also what has the usual material";
    Hit(0);
    EXPECT_FLOAT_EQ(GlowAfter(0.0625f), 0.75f) << "in its first half it just goes on";
    Hit(0);
    EXPECT_FLOAT_EQ(GlowAfter(0.03125f), 0.5f) << "past its middle it turns back";
    unit->UpdateState(0.125f);
    EXPECT_EQ(hull.material, look);
    EXPECT_EQ(own.material, nullptr);
    EXPECT_FALSE(look->HasKeyword("_EMISSION"));
    Hit(0);
    EXPECT_FLOAT_EQ(GlowAfter(0.03125f), 0.25f) << "one that has ended begins anew";
}

TEST_F(FlashTest, PartsThatShareARendererLeaveItAsItWas) {
    Hit(0);
    unit->UpdateState(0.0625f);
    Hit(1);
    unit->UpdateState(0.0625f);
    unit->UpdateState(0.0625f);
    EXPECT_EQ(hull.material, look);
}

TEST_F(FlashTest, WithoutADurationNothingChanges) {
    BeAttackedEffect none = Part(0)->m_BeAttackedEffect;
    none.flashDuration = 0;
    unit->PlayBeAttackedEffect(Part(0), none);
    EXPECT_EQ(hull.material, look);
}

TEST_F(FlashTest, EndsWithThePart) {
    Fight();
    Hit(0);
    EXPECT_GT(GlowAfter(0.0625f), 0);
    Kill(Part(0));
    EXPECT_EQ(hull.Emission().g, 0);
    EXPECT_EQ(GlowAfter(0.0625f), 0);
}

}  // namespace
