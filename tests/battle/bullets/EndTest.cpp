// How bullets end, blast and jump on, and that they come back from the pool as new.
#include "../ShotTest.hpp"
#include "battle/bullets/BlastBullet.hpp"
#include "battle/bullets/RefractBullet.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/physics/Collider.hpp"

using namespace Kestrune;
using testing::IsEmpty;

namespace {

constexpr const char* slow = R"("bulletNum": 1, "angle": 0, "bulletSpeed": 1)";

class EndTest : public ShotTest {
protected:
    static bool CanHit(const BattleBullet* bullet) { return bullet->Get<Collider>()->enabled(); }
    static size_t EffectsInUse(std::string_view name) { return EffectPool::instance()->GetActiveObjectList(Template::Find(name)).size(); }
};

// --- Fading ----------------------------------------------------------------------------------------------

class FadeTest : public EndTest {
protected:
    FadeTest() {
        Prefab("Puff", R"("BattleEffect": { "m_Duration": 0.125 })");
        Prefab("Shot", R"("BattleBullet": { "m_CloseEffectPrefab": "Puff" }, "SphereCollider": { "radius": 0.1 })");
        Template::Forget();
    }
};

TEST_F(FadeTest, ABulletIsHarmlessWhileItFades) {
    BattleBullet* bullet = Fire(fighter, slow);
    bullet->RemoveThis();
    bullet->RemoveThis();
    EXPECT_EQ(EffectsInUse("Puff"), 1u);
    EXPECT_FALSE(CanHit(bullet));
    PassFrames(7);
    EXPECT_FALSE(bullet->isReleased());
    PassFrames(1);
    EXPECT_TRUE(bullet->isReleased());
    EXPECT_EQ(EffectsInUse("Puff"), 0u);
    ASSERT_EQ(Fire(fighter, slow), bullet);
    EXPECT_TRUE(CanHit(bullet));
}

TEST_F(FadeTest, WhoeverClearsItMeanwhileTakesTheEffectToo) {
    BattleBullet* bullet = Fire(fighter, slow);
    bullet->RemoveThis();
    fighter->ownerUnit()->transform().SetPosition({100, 0, 0});
    bullet->RemoveThisImmediate();  // as at the edge of the view
    EXPECT_EQ(EffectsInUse("Puff"), 0u);
    EXPECT_THAT(bullet->transform().children(), IsEmpty()) << "it would fly along on the next shot";
}

TEST_F(FadeTest, WhatHasNobodyToLockOnToNeverShows) {
    Play(fighter, Entry(R"("bulletNum": 1, "aimingParam": { "lockTarget": true })"));
    PassFrames(1);
    EXPECT_THAT(InFlight(), IsEmpty());
    EXPECT_EQ(EffectsInUse("Puff"), 0u);
}

// --- Sweeping --------------------------------------------------------------------------------------------

TEST_F(EndTest, SomeSweepAwayTheBulletsOfTheOtherSide) {
    Prefab("Broom", R"("BattleBullet": { "m_AttackOtherBullet": true }, "SphereCollider": { "radius": 1 })");
    fighter->ownerUnit()->transform().SetPosition({0, 0, 0});
    enemy->ownerUnit()->transform().SetPosition({0.5f, 0, 0});
    enemy->SetCollidersEnabled(false);
    fighter->SetCollidersEnabled(false);
    Play(enemy, Entry(slow));
    Play(fighter, Entry(slow));
    PassFrames(1);
    EXPECT_EQ(InFlight().size(), 2u) << "bullets don't meet otherwise";
    Play(fighter, Entry(R"("bulletPrefab": "Broom", "bulletNum": 1, "bulletSpeed": 0)"));
    PassFrames(1);
    ASSERT_EQ(InFlight().size(), 2u);
    for (const BattleBullet* bullet : InFlight()) EXPECT_TRUE(bullet->isPlayerBullet);
}

// --- Looks -----------------------------------------------------------------------------------------------

TEST_F(EndTest, LooksFollowItsLifeAndComeBackAsNew) {
    Prefab("Shot", R"("BattleBullet": { "m_LifeEffectGroup": { "renderers": ["/Glow"], "transforms": ["/Glow"] } }, "SphereCollider": {},
        "/Glow": { "scale": 2, "SpriteRenderer": {} })");
    Template::Forget();
    const auto tint = [](const BattleBullet* bullet) { return bullet->m_LifeEffectGroup.renderers[0]->GetColor(ValueName::tint); };
    const auto size = [](const BattleBullet* bullet) { return bullet->m_LifeEffectGroup.transforms[0]->localScale(); };
    BattleBullet* bullet =
        Fire(fighter, R"("bulletNum": 1, "lifetime": 0.25, "sizeCurveOverLT": [[0, 1], [1, 3]], "colorGradientOverLT": [[0, "#ffffff"], [1, "#000000"]],
        "damageCurveOverLT": [[0, 1], [1, 0]])");
    EXPECT_EQ(size(bullet), Vector3(1));
    PassFrames(8);
    EXPECT_EQ(size(bullet), Vector3(2));
    EXPECT_NEAR(tint(bullet).r, 0.5f, 0.01f);
    EXPECT_NEAR(bullet->damageMultipleByLife(), 0.5f, 0.001f);
    PassFrames(8);
    ASSERT_TRUE(bullet->isReleased());
    ASSERT_EQ(Fire(fighter, slow), bullet);
    EXPECT_EQ(size(bullet), Vector3(2));
    EXPECT_EQ(tint(bullet), Color::white);
    EXPECT_EQ(bullet->damageMultipleByLife(), 1);
}

TEST_F(EndTest, NothingOfAnEarlierFlightIsLeft) {
    ShooterBuff strong;
    strong.bulletPierceCount = 3;
    strong.atk = 100;
    strong.crit = 1;
    GunOf(fighter).AddBuff(strong);
    BattleBullet* bullet = Fire(fighter, R"("bulletNum": 1, "turnParam": { "homingAngleSpeed": 90, "homingTime": 1 })");
    bullet->lastCollidedEntity = enemy;
    const int32_t flight = bullet->uniqueId();
    bullet->Shot({});
    EXPECT_EQ(bullet->uniqueId(), flight) << "it is in flight already";
    bullet->RemoveThis();

    ASSERT_EQ(BulletPool::instance()->Get(Template::Find("Shot")), bullet);
    EXPECT_EQ(bullet->atk, 1);
    EXPECT_EQ(bullet->crit, 0);
    EXPECT_EQ(bullet->pierceCount, 0);
    EXPECT_FALSE(bullet->isPlayerBullet);
    EXPECT_EQ(bullet->lastCollidedObjectId(), 0);
    EXPECT_EQ(bullet->shotIndex, -1);
    EXPECT_EQ(bullet->parentEmitter(), nullptr);
    BulletPool::instance()->Release(bullet);
    ASSERT_EQ(Fire(enemy, slow), bullet);
    EXPECT_GT(bullet->uniqueId(), flight);
    PassFrames(8);
    EXPECT_NEAR(AngleOf(bullet), 0, 0.01f);
}

TEST_F(EndTest, AMissileThatGaveUpHomesAgainOnItsNextFlight) {
    fighter->ownerUnit()->transform().SetPosition({-8, 0, 5});
    const auto fly = [this] {
        BattleBullet* missile = Fire(enemy, R"("angle": 0, "bulletNum": 1, "bulletSpeed": 0, "turnParam": { "homingAngleSpeed": 64, "homingTime": 0.25 })");
        PassFrames(30);
        const float angle = AngleOf(missile);
        missile->RemoveThis();
        return std::pair(missile, angle);
    };
    const auto [missile, angle] = fly();
    EXPECT_GT(angle, 15);
    EXPECT_EQ(fly(), std::pair(missile, angle));
}

// --- Blasts ----------------------------------------------------------------------------------------------

class BlastTest : public EndTest {
protected:
    BlastTest() {
        Prefab("Boom", R"("BattleEffect": { "m_Duration": 1 })");
        assets.Write("patterns/Ring.jsonc", R"({ "loop": false, "fireEffect": { "effectPrefab": "Boom" }, "emitterQueues": [{ "afterDelay": 0.0625,
            "emitParam": { "bulletPrefab": "Shot", "angle": 45, "bulletNum": 4, "bulletSpeed": 8, "wayNum": 4, "distParam": { "betweenAngle": 90, "betweenPos": 0 } } }] })");
        Prefab("Bomb",
               R"("BlastBullet": { "m_HitEmittingSystem": "/" }, "EmittingSystem": { "m_manualShot": true, "m_preset": "Ring" }, "SphereCollider": { "radius": 0.1 })");
        BattleAttribute strong;
        strong.atk = 10;
        fighter->ownerUnit()->AddAttribute(strong);
    }
    BlastBullet* Throw() { return dynamic_cast<BlastBullet*>(Fire(fighter, R"("bulletPrefab": "Bomb", "bulletNum": 1, "angle": 0, "bulletSpeed": 32)")); }
};

TEST_F(BlastTest, ItFiresItsPatternFromWhereItHitAndSparesWhomItHit) {
    BattleEntity* beside = Bring("Unit", {3, 0, 4.4f});
    const BlastBullet* bomb = Throw();
    PassFrames(19);
    EXPECT_EQ(enemy->hp(), 80);
    EXPECT_FALSE(CanHit(bomb));
    const Vector3 place = bomb->position();
    PassFrames(2);
    ASSERT_EQ(InFlight().size(), 5u);
    EXPECT_EQ(InFlight().back()->atk, 20) << "with the strength of who threw it";
    EXPECT_EQ(bomb->position(), place);
    PassFrames(4);
    EXPECT_TRUE(bomb->isReleased());
    PassFrames(30);
    EXPECT_EQ(enemy->hp(), 80) << "though one flew through it";
    EXPECT_EQ(beside->hp(), 80);
}

TEST_F(BlastTest, ItsExplosionStaysBehindWhenItIsThrownAgain) {
    BlastBullet* bomb = Throw();
    bomb->Blast();
    PassFrames(8);
    ASSERT_TRUE(bomb->isReleased());
    EXPECT_EQ(EffectsInUse("Boom"), 1u);
    EXPECT_THAT(bomb->transform().children(), IsEmpty());
}

TEST_F(BlastTest, ItBlastsInTheFrameInWhichItWasThrown) {
    enemy->ownerUnit()->transform().SetPosition(fighter->ownerUnit()->transform().position());
    Throw();
    EXPECT_EQ(enemy->hp(), 80);
    PassFrames(1);
    EXPECT_EQ(InFlight().size(), 5u);
}

TEST_F(BlastTest, WhatCannotBlastIsGoneAtOnce) {
    BlastBullet* bomb = Throw();
    bomb->hitEmittingSystem()->SetPreset(nullptr);
    bomb->Blast();
    EXPECT_TRUE(bomb->isReleased());
}

TEST_F(BlastTest, ClearedMeanwhileItFliesAgainAsNew) {
    BlastBullet* bomb = Throw();
    bomb->Blast();
    bomb->RemoveThisImmediate();
    ASSERT_EQ(Throw(), bomb);
    PassFrames(8);
    EXPECT_FALSE(bomb->isReleased()) << "the end of the first blast isn't its end";
    EXPECT_TRUE(CanHit(bomb));
    EXPECT_EQ(InFlight().size(), 1u) << "nor does it fire on";
}

TEST_F(BlastTest, ABeamOfThemEndsAsAWholeInTheMiddleOfItsBlasts) {
    Play(fighter, Entry(R"("bulletPrefab": "Bomb", "bulletNum": 5, "betweenDelay": 0, "bulletSpeed": 1, "restrictionParam": { "allInLine": true })"));
    PassFrames(10);
    const std::vector<BattleBullet*> bombs = InFlight();
    ASSERT_EQ(bombs.size(), 5u);
    for (BattleBullet* bomb : bombs) static_cast<BlastBullet*>(bomb)->Blast();
    GunOf(fighter).StopShotRoutine();
    EXPECT_THAT(InFlight(), IsEmpty());
}

TEST_F(BlastTest, ItMayFadeAfterwards) {
    Prefab("Puff", R"("BattleEffect": { "m_Duration": 0.0625 })");
    Prefab("Fading", R"("use": "Bomb", "BlastBullet": { "m_CloseEffectPrefab": "Puff" })");
    auto* bomb = dynamic_cast<BlastBullet*>(Fire(fighter, R"("bulletPrefab": "Fading", "bulletNum": 1, "angle": 0)"));
    bomb->Blast();
    PassFrames(6);
    EXPECT_TRUE(bomb->removing());
    PassFrames(4);
    EXPECT_TRUE(bomb->isReleased());
}

// --- Jumps -----------------------------------------------------------------------------------------------

class JumpTest : public EndTest {
protected:
    JumpTest() {
        Prefab("Lightning", R"("RefractBullet": {}, "SphereCollider": { "radius": 0.1 })");
        next = Bring("Unit", {4, 0, 5});
        bullet = dynamic_cast<RefractBullet*>(Fire(fighter, R"("bulletPrefab": "Lightning", "bulletNum": 1, "angle": 0, "bulletSpeed": 64, "lifetime": 0.0625)"));
        bullet->AddRefract(enemy, next, true);
    }

    BattleEntity* next;
    RefractBullet* bullet;
};

TEST_F(JumpTest, ItRunsFromOneToTheOtherWithoutAgeing) {
    MoveBullets(2);
    EXPECT_TRUE(Near(bullet->position(), {2, 0, 5}, 0.001f));
    next->ownerUnit()->transform().SetPosition({0, 0, 9});
    next->UpdateState(0);
    MoveBullets(1);
    EXPECT_TRUE(Near(bullet->position(), {0, 0, 8}, 0.001f));
    MoveBullets(20);
    EXPECT_TRUE(Near(bullet->position(), {0, 0, 9}, 0.001f));
}

TEST_F(JumpTest, ItNeedsOnlyItsTarget) {
    MoveBullets(1);
    enemy->DamageDmmediate(enemy->hp(), false, true);
    enemy->ownerUnit()->transform().SetPosition({9, 0, -9});
    enemy->UpdateState(0);
    MoveBullets(1);
    EXPECT_TRUE(Near(bullet->position(), {2, 0, 5}, 0.001f)) << "from where its source was seen last";
    next->DamageDmmediate(next->hp(), false, true);
    MoveBullets(1);
    EXPECT_TRUE(bullet->isReleased());
    EXPECT_EQ(bullet->refractCount(), 0);
    EXPECT_THAT(bullet->refractedEntities(), IsEmpty());
}

}  // namespace
