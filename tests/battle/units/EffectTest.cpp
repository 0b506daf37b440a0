// Effects that last, link and warn; and what units do at a moment of their life.
#include "../player/FighterTest.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/StandardEmitter.hpp"
#include "battle/units/FireWarningEffect.hpp"
#include "battle/units/LinkEffect.hpp"
#include "foundation/audio/AudioManager.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

class EffectTest : public FighterTest {
protected:
    EffectTest() {
        Unit("Enemy", R"("BattleUnit": { "m_UnitSteps": [ { "m_Entities": ["/Body"] } ] },
            "/Body": { "BattleEntity": { "m_EmittingSysList": ["/Gun"] }, "SphereCollider": {}, "/Gun": { "EmittingSystem": {} } }, "/On": {}, "/Off": {})");
        assets.Write("prefabs/Effect/Spark.jsonc", R"({ "BattleEffect": { "m_Duration": 2 } })");
        assets.Write("prefabs/Effect/Beam.jsonc", R"({ "LinkEffect": { "m_Duration": 2 } })");
        assets.Write("prefabs/Effect/Warning.jsonc",
                     R"({ "FireWarningEffect": { "m_Duration": 2, "m_EffectWay": "LineRenderer", "m_LineRenderer": "/" }, "LineRenderer": {} })");
        assets.Write("prefabs/Bullets/Shot.jsonc", R"({ "BattleBullet": {}, "SphereCollider": { "radius": 0.1 } })");
        BulletUpdater::instance()->SetBulletCamera(stage->camera.get());
    }

    BattleUnit& BringEnemy(Vector3 place) {
        BattleUnit* enemy = stage->Bring(Template::Find("Unit/Enemy"));
        enemy->transform().SetPosition(place);
        enemy->SetState(UnitState::Normal);
        return *enemy;
    }
    template <class T>
    T& Show(std::string_view name) {
        auto* effect = dynamic_cast<T*>(EffectPool::instance()->Get(Template::Find("Effect/" + std::string(name))));
        stage->AddEffect(effect);
        return *effect;
    }
    static std::shared_ptr<Emitter> EmitterOf(const BattleUnit& unit) {
        return std::make_shared<StandardEmitter>(1, std::make_shared<EmitterParams::Param>(), unit.curEntity()->m_EmittingSysList[0].get());
    }
};

// --- Effects -----------------------------------------------------------------------------------------------

TEST_F(EffectTest, LastsAsLongAsItIsTold) {
    const struct { float ownDuration, givenDuration, lasts; } cases[] = {{2, 0, 2}, {2, 0.5f, 0.5f}, {0, 0, 0}, {0, 1, 1}, {-1, 0, 99}};
    for (const auto& [ownDuration, givenDuration, lasts] : cases) {
        auto& effect = Show<BattleEffect>("Spark");
        effect.m_Duration = ownDuration;
        effect.Play(givenDuration);
        float seconds = 0;
        for (; effect.IsAlive() && seconds < 99; seconds += 0.25f) effect.UpdateState(0.25f);
        EXPECT_EQ(seconds, lasts);
        EXPECT_EQ(effect.isFinished, lasts > 0 && lasts < 99);
        stage->RemoveEffect(&effect);
    }
}

TEST_F(EffectTest, IsHeardEachTimeItAppears) {
    for (const char* file : {"sound/tap.ogg", "clips/fx/Heard.jsonc"}) assets.Take(file);
    assets.Write("prefabs/Effect/Loud.jsonc",
                 R"({ "BattleEffect": {}, "Animation": { "clip": "fx/Heard" }, "/Sound": { "active": false, "PlaySoundOnEnable": { "soundClip": "tap" } } })");
    auto& sounds = SceneObject::Create("AudioManager").Add<AudioManager>();
    for (const RoutineRef running = Scheduler::Start(sounds.InitAsync(nullptr, nullptr, 0)); running;) FrameLoop::Step(frame);
    const auto isHeard = [&sounds] {
        const std::vector<AudioSource*> channels = sounds.object().AllBelow<AudioSource>();
        return std::ranges::any_of(channels, [](const AudioSource* channel) { return channel->isPlaying(); });
    };
    for (int time = 1; time <= 3; ++time) {
        auto& effect = Show<BattleEffect>("Loud");
        effect.Play(0);
        int frames = 0;
        while (!isHeard() && ++frames < 30) FrameLoop::Step(frame);
        EXPECT_LT(frames, 10) << "time " << time;
        stage->RemoveEffect(&effect);
        while (isHeard()) FrameLoop::Step(frame);
    }
}

TEST_F(EffectTest, ALinkKeepsTheLastPlaceOfALostEnd) {
    BattleUnit &left = BringEnemy({-1, 0, 0}), &right = BringEnemy({3, 0, 0});
    auto& beam = Show<LinkEffect>("Beam");
    const auto expect = [&](float from, float to) {
        beam.UpdateState(frame);
        EXPECT_TRUE(Near(beam.transform().position(), {from, 0, 0}, 0.0001f));
        EXPECT_TRUE(Near(beam.transform().forward(), {1, 0, 0}, 0.0001f));
        EXPECT_NEAR(beam.transform().localScale().z, to - from, 0.0001f);
    };
    beam.SetTargets(left.curEntity(), right.curEntity());
    expect(-1, 3);
    right.transform().SetPosition({5, 0, 0});
    left.UpdateState(frame);
    right.UpdateState(frame);
    expect(-1, 5);
    right.ForceDestroy();
    stage->RemoveUnit(&right);
    ASSERT_EQ(&BringEnemy({9, 0, 0}), &right);
    expect(-1, 5);
}

TEST_F(EffectTest, ALinkToABulletOutlivesBothEnds) {
    PlayerAircraft& fighter = Bring();
    BattleBullet* bullet = BulletPool::instance()->Get(Template::Find("Bullets/Shot"));
    BulletUpdater::instance()->AddBullet(bullet);
    bullet->Shot({.parentEmitter = EmitterOf(fighter)});
    auto& beam = Show<LinkEffect>("Beam");
    beam.Init(&fighter);
    beam.SetTarget(bullet);
    fighter.transform().SetPosition({0, 0, -3});
    beam.UpdateState(frame);
    EXPECT_NEAR(beam.transform().localScale().z, 3, 0.0001f);
    BattleUnit& enemy = BringEnemy({0, 0, 2});
    bullet->lastCollidedEntity = enemy.curEntity();
    beam.UpdateState(frame);
    EXPECT_NEAR(beam.transform().localScale().z, 5, 0.0001f) << "it ends at whom the bullet has hit";
    bullet->RemoveThisImmediate();
    stage->RemoveUnit(&fighter);  // all are parked far away
    stage->RemoveUnit(&enemy);
    BringEnemy({9, 0, 9});
    beam.UpdateState(frame);
    EXPECT_TRUE(Near(beam.transform().position(), {0, 0, -3}, 0.0001f));
    EXPECT_NEAR(beam.transform().localScale().z, 5, 0.0001f);
}

TEST_F(EffectTest, AWarningPointsBeyondThePlayerAndEndsWithTheGun) {
    PlayerAircraft& fighter = Bring();
    BattleUnit& enemy = BringEnemy({0, 0, 5});
    EmittingSystem& gun = *enemy.curEntity()->m_EmittingSysList[0];
    const auto preset = std::make_shared<EmittingSystemPreset>();
    preset->m_emitterQueues.resize(1);
    preset->m_emitterQueues[0].m_afterDelay = 9;
    gun.SetPreset(preset);
    enemy.UpdateState(frame);
    ASSERT_TRUE(gun.shooting());

    auto& warning = Show<FireWarningEffect>("Warning");
    const std::vector<Vector3>& line = warning.Get<LineRenderer>()->points;
    warning.SetTargets(EmitterOf(enemy), &fighter);
    ASSERT_EQ(line.size(), 2u) << "from the first frame";
    EXPECT_TRUE(Near(line[0], {0, 0, 5}, 0.0001f));
    EXPECT_TRUE(Near(line[1], {0, 0, -10}, 0.0001f));
    enemy.transform().SetPosition({1, 0, 5});
    warning.UpdateState(frame);
    EXPECT_NEAR(line[0].x, 1, 0.0001f);
    EXPECT_TRUE(warning.IsAlive());
    gun.shootingEnabled = false;
    warning.UpdateState(100);
    EXPECT_TRUE(warning.IsAlive()) << "out of view it waits as its shot does";
    EXPECT_TRUE(line.empty()) << "and warns of nothing";
    gun.shootingEnabled = true;
    warning.UpdateState(frame);
    EXPECT_EQ(line.size(), 2u) << "back again";
    enemy.ForceDestroy();
    warning.UpdateState(frame);
    EXPECT_FALSE(warning.IsAlive()) << "no shot will come";
}

// --- Actions -----------------------------------------------------------------------------------------------

TEST_F(EffectTest, AnActionDoesAllThatItSays) {
    BattleUnit& enemy = BringEnemy({0, 0, 5});
    SceneObject &on = enemy.transform().Find("On")->object(), &off = enemy.transform().Find("Off")->object();
    on.SetActive(false);
    BattleAction action;
    action.activeObjects = {&on.transform()};
    action.deactiveObjects = {&off.transform()};
    enemy.ExecuteAction(action, 1);
    EXPECT_FALSE(on.activeSelf()) << "this alone is no action";

    action.useCameraShake = true;
    action.cameraShakeDuration = 0.25f;
    action.useEffect = true;
    action.effectPrefab = Template::Find("Effect/Spark")->Get<BattleEffect>();
    action.soundClip = "boom";
    action.useTapticEngine = true;
    enemy.ExecuteAction(action, 1);
    EXPECT_TRUE(on.activeSelf());
    EXPECT_FALSE(off.activeSelf());
    EXPECT_THAT(stage->told, ElementsAre("shake 0.25", "sound boom", "impact"));
    ASSERT_EQ(stage->effects.size(), 1u);
    EXPECT_EQ(stage->effects[0]->transform().position(), Vector3(0, 0, 5));
}

TEST_F(EffectTest, WaitsForTheStateOfAStateMachine) {
    assets.Write("clips/Hit.jsonc", R"({ "length": 0.5, "tracks": { "scale": [[0, 1], [0.5, 2]] } })");
    assets.Write("statemachines/Boss.jsonc",
                 R"({ "parameters": { "Hit": "trigger", "Away": false }, "states": { "Rest": {}, "Draw": { "clip": "Hit" }, "Strike": { "clip": "Hit" } },
        "transitions": [ { "from": "Rest", "to": "Draw", "when": "Hit" }, { "from": "Draw", "to": "Strike", "after": 1 }, { "to": "Rest", "when": "Away" } ] })");
    Assets::OnForget().Invoke();
    assets.Write("prefabs/Boss.jsonc", R"({ "StateMachine": { "graph": "Boss" } })");
    StateMachine& machine = *Clone(*Template::Find("Boss")).Get<StateMachine>();

    CombinedAnimator animator;
    animator.Init(nullptr, nullptr, &machine, nullptr);
    AnimationParam strike;
    strike.animationSystem = AnimationSystem::StateMachine;
    strike.animatorStateName = "Strike";
    strike.animatorSetParams.m_Parameters = {{.name = "Hit"}};
    const auto secondsOf = [&](const AnimationParam& animation, float awayAfter) {
        machine.SetBool("Away", false);
        animator.Play(animation, 7);
        float seconds = 0;
        for (; !animator.IsFinished() && seconds < 3; seconds += frame) {
            if (seconds >= awayAfter) machine.SetBool("Away", true);
            FrameLoop::Step(frame);
            animator.Update(frame);
        }
        EXPECT_EQ(animator.playingState(), 7);
        animator.StopAndClear(true);
        EXPECT_EQ(animator.playingState(), CombinedAnimator::none);
        machine.SetBool("Away", true);
        PassFrames(2);
        return seconds;
    };
    EXPECT_NEAR(secondsOf(strike, 9), 1, 3 * frame) << "after it has drawn";
    EXPECT_NEAR(secondsOf(strike, 0.75f), 0.75f, 3 * frame) << "left early";
    EXPECT_EQ(secondsOf(strike, 0.25f), 3) << "never reached";
    strike.animatorSetParams = {};
    EXPECT_EQ(secondsOf(strike, 9), 0) << "nothing leads there";
}

}  // namespace
