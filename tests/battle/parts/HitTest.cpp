// How parts of units are hit and healed, and how they aim, fire and show it.
#include "../ShotTest.hpp"
#include "battle/bullets/RefractBullet.hpp"
#include "battle/parts/BattleEntityDestroyer.hpp"
#include "battle/parts/DamageCalculator.hpp"
#include "battle/patterns/StandardEmitter.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// All units stand on one spot.
class HitTest : public ShotTest {
protected:
    HitTest() {
        Prefab("Lightning", R"("RefractBullet": {}, "SphereCollider": { "radius": 0.1 })");
        Prefab("Muzzle", R"("BattleEffect": { "m_Duration": 10 })");
        for (const BattleEntity* part : {fighter, enemy}) part->ownerUnit()->transform().SetPosition(Vector3(0));
        gun = &GunOf(fighter);
        gun->m_preset = std::make_shared<EmittingSystemPreset>();
    }

    // A bullet of the fighter in flight.
    BattleBullet* Shoot(const char* name = "Shot", float atk = 10) {
        BattleBullet* bullet = BulletPool::instance()->Get(Template::Find(name));
        BulletUpdater::instance()->AddBullet(bullet);
        gun->SetBulletProperties(bullet);
        bullet->Shot({.parentEmitter = std::make_shared<StandardEmitter>(1, std::make_shared<EmitterParams::Param>(), gun)});
        bullet->atk = atk;
        return bullet;
    }
    static Collider& ColliderOf(Component* object) { return *object->Get<Collider>(); }
    static void Touch(BattleEntity* part, Component* by) { part->OnTriggerEnter(ColliderOf(by)); }
    static void Leave(BattleEntity* part, Component* by) { part->OnTriggerExit(ColliderOf(by)); }
    void Strengthen(BattleEntity* part, const BattleAttribute& by) { part->ownerUnit()->AddAttribute(by); }

    EmittingSystem* gun;
};

// --- The formulas --------------------------------------------------------------------------------------

TEST_F(HitTest, DamageIsExact) {
    const struct {
        const char* what;
        float atk, airAtk;
        int32_t def;
        float reduction, reductionFromAir, ratio;
        bool isPlayerBullet;
        int32_t damage;
    } cases[] = {
        {"never below 1", 10, 0, 50, 0, 0, 1, true, 1},
        {"against its kind", 100, 20, 30, 0.2f, 0.5f, 1, true, 36},
        {"cut, not rounded", 102.25f, 20, 30, 0.2f, 0.5f, 1, true, 36},
        {"half from the player", 40, 0, 0, 0, 0, 0.5f, true, 20},
        {"twice from enemies", 40, 0, 0, 0, 0, 0.5f, false, 80},
        {"below zero: half", 40, 0, 0, 0, 0, -2, true, 20},
        {"below zero: twice", 40, 0, 0, 0, 0, -2, false, 80},
        {"more than fits", 1e30f, 0, 0, 0, 0, 1, true, INT32_MAX},
    };
    BattleBullet* bullet = Shoot();
    bullet->unitBranch = UnitBranch::Air;
    for (const auto& row : cases) {
        BattleAttribute armour;
        armour.def = row.def;
        armour.dmgReductionP = row.reduction;
        armour.BranchAttr(UnitBranch::Air).dmgReductionP = row.reductionFromAir;
        enemy->ownerUnit()->ClearAttribute();
        Strengthen(enemy, armour);
        bullet->atk = row.atk;
        bullet->branchAtkDic = {{UnitBranch::Land, 1000}, {UnitBranch::Air, row.airAtk}};
        bullet->combatPowerRatio = row.ratio;
        bullet->isPlayerBullet = row.isPlayerBullet;
        bool isCrit = true;
        EXPECT_EQ(DamageCalculator::Damage(*bullet, *enemy, isCrit), row.damage) << row.what;
        EXPECT_FALSE(isCrit);
    }
}

TEST_F(HitTest, ChanceDecidesStrictlyBelow) {
    BattleBullet* bullet = Shoot();
    bullet->crit = 0.3f;
    bullet->critDamage = 2;
    bool isCrit = false;
    Random::Script({0.3f, 0.29f});
    EXPECT_EQ(DamageCalculator::Damage(*bullet, *enemy, isCrit), 10);
    EXPECT_EQ(DamageCalculator::Damage(*bullet, *enemy, isCrit), 20);
    EXPECT_TRUE(isCrit);

    BattleAttribute nimble;
    nimble.dodgeProb = 0.1f;
    nimble.armor.dodgeProb = 0.2f;
    Strengthen(enemy, nimble);
    Random::Script({0.25, 0.25, 0.31});
    EXPECT_FALSE(DamageCalculator::Dodge(*enemy)) << "its armour doesn't help yet";
    BattleAttribute force;
    force.armor.force = true;
    Strengthen(enemy, force);
    EXPECT_TRUE(DamageCalculator::Dodge(*enemy));
    EXPECT_FALSE(DamageCalculator::Dodge(*enemy));
}

TEST_F(HitTest, ABulletCarriesTheStrengthOfWhoFiredIt) {
    BattleAttribute strong;
    strong.atkP = 0.5f;
    strong.crit = 0.1f;
    strong.critDamage = 1.5f;
    strong.BranchAttr(UnitBranch::Boss).atk = 7;
    Strengthen(fighter, strong);
    ShooterBuff buff;
    buff.atk = 5;
    buff.atkP = 0.1f;
    buff.crit = 0.2f;
    buff.critDamage = 0.5f;
    buff.bulletPierceCount = 3;
    gun->AddBuff(buff);
    BattleBullet* bullet = BulletPool::instance()->Get(Template::Find("Shot"));
    gun->SetBulletProperties(bullet);
    EXPECT_EQ(bullet->atk, 24);
    EXPECT_FLOAT_EQ(bullet->crit, 0.3f);
    EXPECT_FLOAT_EQ(bullet->critDamage, 2);
    EXPECT_EQ(bullet->pierceCount, 3);
    EXPECT_EQ(bullet->BranchAtk(UnitBranch::Boss), 7);
    EXPECT_TRUE(bullet->isPlayerBullet);
    EXPECT_EQ(bullet->object().layer, 10);
    gun->m_preset->m_atkAddition = 0.01f;
    gun->SetBulletProperties(bullet);
    EXPECT_EQ(bullet->atk, 1);
}

// --- Hits ------------------------------------------------------------------------------------------------

TEST_F(HitTest, ABulletHitsEachOnceUntilItIsUsedUp) {
    BattleEntity* others[] = {Bring("Unit"), Bring("Unit"), Bring("Unit")};
    ShooterBuff pierce;
    pierce.bulletPierceCount = 2;
    gun->AddBuff(pierce);
    BattleBullet* bullet = Shoot();
    Touch(enemy, bullet);
    Touch(enemy, bullet);
    EXPECT_EQ(enemy->hp(), 90);
    Touch(others[0], bullet);
    EXPECT_FALSE(bullet->isReleased());
    Touch(others[1], bullet);
    EXPECT_EQ(others[1]->hp(), 90);
    EXPECT_TRUE(bullet->isReleased());

    BattleBullet* laser = Shoot();
    laser->m_IsPersistent = true;
    for (BattleEntity* other : others) Touch(other, laser);
    EXPECT_FALSE(laser->isReleased());
}

TEST_F(HitTest, ABulletThatWasNeverFiredHitsAnewEachTimeItComesRound) {
    BattleBullet* ring = BulletPool::instance()->Get(Template::Find("Shot"));
    ring->m_IsPersistent = true;
    ring->atk = 10;
    for (int i = 0; i < 2; ++i) {
        Touch(enemy, ring);
        Leave(enemy, ring);
    }
    EXPECT_EQ(enemy->hp(), 80);
}

TEST_F(HitTest, WhatBurnsHitsAgainWhileItStays) {
    ShooterBuff burning;
    burning.dot = true;
    burning.dotCooldown = 0.5f;
    gun->AddBuff(burning);
    BattleBullet* bullet = Shoot();
    const auto burn = [&](float seconds) {
        enemy->UpdateState(seconds);
        return enemy->hp();
    };
    Touch(enemy, bullet);
    EXPECT_FALSE(bullet->isReleased());
    EXPECT_EQ(burn(0.25f), 90);
    EXPECT_EQ(burn(0.25f), 80);
    Leave(enemy, bullet);
    EXPECT_EQ(burn(1), 80);

    BattleBullet* second = Shoot();
    Touch(enemy, second);
    second->RemoveThisImmediate();
    ASSERT_EQ(Shoot(), second) << "fired again, elsewhere";
    EXPECT_EQ(burn(1), 70);

    Touch(enemy, second);
    enemy->SetRun(false);  // its unit rests, and the bullet flies on
    Leave(enemy, second);
    enemy->SetRun(true);
    EXPECT_EQ(burn(1), 60);

    Touch(enemy, second);
    stage->RemoveUnit(enemy->ownerUnit());
    ASSERT_EQ(Bring("Unit"), enemy);
    EXPECT_EQ(burn(1), 100) << "it was another one that burned";
}

TEST_F(HitTest, ADodgeUsesTheBulletUpToo) {
    BattleAttribute nimble;
    nimble.dodgeProb = 0.5f;
    Strengthen(enemy, nimble);
    int dodges = 0;
    enemy->ownerUnit()->onDamageDodged.AddListener([&](BattleUnit*, BattleEntity* part, bool isPlayer) { dodges += part == enemy && !isPlayer; });
    BattleBullet* bullet = Shoot();
    Random::Script({0.4});
    Touch(enemy, bullet);
    EXPECT_EQ(dodges, 1);
    EXPECT_EQ(enemy->hp(), 100);
    EXPECT_TRUE(bullet->isReleased());
}

// Whoever hears of the last blow may take the unit away, or all bullets.
TEST_F(HitTest, ListenersMayClearTheFieldInTheMiddleOfAHit) {
    BattleUnit* unit = enemy->ownerUnit();
    unit->onEntityDestroy.AddListener([&](BattleEntity*) { stage->RemoveUnit(unit); });
    BattleBullet* bullet = Shoot("Shot", 1000);
    Touch(enemy, bullet);
    EXPECT_EQ(enemy->uniqueId(), 0);
    EXPECT_TRUE(bullet->isReleased());

    enemy = Bring("Unit");
    enemy->ownerUnit()->onHPChanged.AddListener([&](BattleUnit*, BattleEntity*, int64_t, bool) { bullet->RemoveThisImmediate(); });
    bullet = Shoot();
    Touch(enemy, bullet);
    EXPECT_EQ(enemy->hp(), 90);
    EXPECT_TRUE(bullet->isReleased());
}

TEST_F(HitTest, AChainJumpsToWhomItHasNotLeftYet) {
    BattleEntity *near = Bring("Unit", {2, 0, 0}), *far = Bring("Unit", {4, 0, 0}), *farthest = Bring("Unit", {6, 0, 0});
    ShooterBuff chain;
    chain.chainCount = 2;
    chain.chainDis = 3;
    gun->AddBuff(chain);
    auto* bullet = dynamic_cast<RefractBullet*>(Shoot("Lightning"));
    Touch(enemy, bullet);
    EXPECT_EQ(bullet->nextEntity(), near);
    Touch(near, bullet);
    EXPECT_EQ(bullet->nextEntity(), far) << "not back";
    Touch(far, bullet);
    EXPECT_TRUE(bullet->isReleased()) << "after two jumps";
    EXPECT_EQ(farthest->hp(), 100);
}

TEST_F(HitTest, TwoThatCrashHurtEachOtherOnceASecond) {
    fighter->m_Crashable = enemy->m_Crashable = true;
    BattleAttribute tough;
    tough.def = 4;
    Strengthen(fighter, tough);
    const auto crash = [&] {
        Touch(fighter, enemy);
        Touch(enemy, fighter);
        return std::vector{fighter->hp(), enemy->hp()};
    };
    EXPECT_THAT(crash(), ElementsAre(94, 90));
    for (BattleEntity* part : {fighter, enemy}) part->UpdateState(0.5f);
    EXPECT_THAT(crash(), ElementsAre(94, 90));
    for (BattleEntity* part : {fighter, enemy}) part->UpdateState(0.5f);
    EXPECT_THAT(crash(), ElementsAre(88, 80));

    stage->RemoveUnit(enemy->ownerUnit());
    ASSERT_EQ(Bring("Unit"), enemy);
    fighter->UpdateState(1);
    EXPECT_THAT(crash(), ElementsAre(88, 100)) << "one that comes again rests as before";
    enemy->UpdateState(1);
    EXPECT_THAT(crash(), ElementsAre(82, 90));
}

TEST_F(HitTest, SomeDamageDoesNotCount) {
    BattleAttribute god;
    god.godMode = true;
    const auto hit = [this](bool forced = false) {
        const int64_t before = fighter->hp();
        fighter->DamageDmmediate(5, false, forced);
        return before - fighter->hp();
    };
    EXPECT_EQ(hit(), 5);
    stage->state = StageState::WaveFinishing;
    EXPECT_EQ(hit(), 0);
    EXPECT_EQ(hit(true), 5);
    stage->state = StageState::Normal;
    fighter->IgnoreDamage = true;
    EXPECT_EQ(hit(), 0);
    fighter->DamageDmmediate(-5, false, false);
    EXPECT_EQ(fighter->hp(), 95) << "healing passes the shield";
    fighter->IgnoreDamage = false;
    Strengthen(fighter, god);
    EXPECT_EQ(hit(), 0);
}

TEST_F(HitTest, HitsComeFromTouchesInTheBattle) {
    Shoot();
    PassFrames(1);
    EXPECT_EQ(enemy->hp(), 90);
    EXPECT_EQ(fighter->hp(), 100) << "no shot hits its own side";
}

TEST_F(HitTest, OnASlowPhoneTheShotsOfThePlayerHitWhatTheyCross) {
    enemy->ownerUnit()->transform().SetPosition({0, 0, 1.6f});
    Fire(fighter, R"("angle": 0, "bulletNum": 1, "bulletSpeed": 64)");
    FrameLoop::Step(0.05f);  // which takes it twice as far
    EXPECT_EQ(enemy->hp(), 90);
}

// --- HP --------------------------------------------------------------------------------------------------

TEST_F(HitTest, TheMaximumChanges) {
    BattleAttribute more;
    more.hpMAX = 900;
    more.hpMAXP = 0.5f;
    Strengthen(fighter, more);
    fighter->CheckHP(true, false);
    EXPECT_EQ(fighter->hp(), 1500);
    more.hpMAX = 0;
    more.hpMAXP = -0.5f;
    Strengthen(fighter, more);
    int64_t lost = 0;
    fighter->ownerUnit()->onHPChanged.AddListener([&](BattleUnit*, BattleEntity*, int64_t amount, bool isPlayer) { lost = isPlayer ? amount : 0; });
    fighter->CheckHP(false, true);
    EXPECT_EQ(fighter->hp(), 1000);
    EXPECT_EQ(lost, 500);
    fighter->Recover(50);
    EXPECT_EQ(fighter->hp(), 1000);
    fighter->SetHP(5000);
    EXPECT_EQ(fighter->hp(), 1000);
}

TEST_F(HitTest, HealsInWholePoints) {
    BattleAttribute healing;
    healing.recover = 0.4f;
    for (BattleEntity* part : {fighter, enemy}) {
        Strengthen(part, healing);
        part->SetHP(50);
        for (int i = 0; i < 2; ++i) part->UpdateState(1);
        EXPECT_EQ(part->hp(), 50);
        part->UpdateState(1);
    }
    EXPECT_EQ(fighter->hp(), 51);
    EXPECT_EQ(enemy->hp(), 50) << "enemies don't heal";
}

TEST_F(HitTest, SomePartsEndByThemselves) {
    enemy->m_SelfDestruct = true;
    enemy->m_SelfDestructDuration = 1;
    BattleAttribute god;
    god.godMode = true;
    Strengthen(enemy, god);
    enemy->UpdateState(1);
    EXPECT_EQ(enemy->hp(), 100);
    enemy->ownerUnit()->ClearAttribute();
    enemy->UpdateState(0);
    EXPECT_EQ(enemy->hp(), 0) << "it tries again in each frame";

    BattleEntity* core = Bring("Unit");
    assets.Write("prefabs/Guarded.jsonc", R"({ "use": "Unit", "/Body": { "BattleEntityDestroyer": { "m_OtherBattleEntities": ["/Turret"] } },
        "/Turret": { "BattleEntity": {} } })");
    core = Bring("Guarded");
    FrameLoop::Step();
    EXPECT_EQ(core->hp(), 0) << "the turret was never up";
}

// --- Where it is, and where it looks -----------------------------------------------------------------------

TEST_F(HitTest, ABrokenPartIsSilentWhileItsUnitFightsOn) {
    assets.Write("patterns/Burst.jsonc", R"({ "emitterQueues": [ { "afterDelay": 1, "emitParam": { "bulletPrefab": "Shot", "bulletNum": 1 } } ] })");
    assets.Write("prefabs/Twin.jsonc", R"({ "BattleUnit": { "m_UnitSteps": [ { "m_Entities": ["/Left", "/Right"] } ] },
        "/Left": { "BattleEntity": { "m_EmittingSysList": ["/Gun"] }, "SphereCollider": {}, "/Gun": { "EmittingSystem": { "m_preset": "Burst" } } },
        "/Right": { "BattleEntity": { "m_EmittingSysList": ["/Gun"] }, "SphereCollider": {}, "/Gun": { "EmittingSystem": { "m_preset": "Burst" } } } })");
    BattleEntity* left = Bring("Twin");
    BattleUnit* unit = left->ownerUnit();
    const auto isShooting = [&](size_t part) { return unit->curEntities[part]->m_EmittingSysList[0]->shooting(); };
    ASSERT_TRUE(isShooting(0) && isShooting(1));
    left->DamageDmmediate(left->hp(), false, false);
    unit->UpdateState(0);
    unit->UpdateState(0);
    EXPECT_FALSE(isShooting(0));
    EXPECT_TRUE(isShooting(1));
}

TEST_F(HitTest, ItIsSeenWhereItComesBackNotWhereItWas) {
    BattleUnit* unit = enemy->ownerUnit();
    EXPECT_EQ(unit->positionInBattlePlane(), enemy->positionInBattlePlane());
    stage->RemoveUnit(unit);
    ASSERT_EQ(stage->Bring(Template::Find("Unit")), unit);
    unit->transform().SetPosition({5, 0, 5});
    EXPECT_TRUE(Near(unit->positionInBattlePlane(), {5, 0, 5}));
    EXPECT_TRUE(Near(enemy->positionInBattlePlane(), {5, 0, 5}));
}

// A unit that went on waiting for its shot would neither move nor turn any more.
TEST_F(HitTest, AShotThatIsCutOffHoldsNobodyUp) {
    BattleUnit* unit = enemy->ownerUnit();
    GunOf(enemy).m_manualShot = false;
    GunOf(enemy).SetPreset(Entry(R"("bulletNum": 1, "releaseDuration": 1)"));
    unit->UpdateState(0);
    PassFrames(1);
    EXPECT_TRUE(unit->isFireReleasing());
    enemy->OnFireWarningFinish(&GunOf(enemy), nullptr);
    unit->SetPause(true);
    EXPECT_FALSE(unit->isFireReleasing());
    EXPECT_FALSE(unit->isFirePreparing());
}

TEST_F(HitTest, HitBoxesLieWhereTheModelIsSeen) {
    auto& box = static_cast<SphereCollider&>(ColliderOf(enemy));
    enemy->UpdateState(0);
    EXPECT_EQ(box.center, Vector3(0));
    EXPECT_EQ(box.radius, 0.5f);
    enemy->ownerUnit()->transform().SetPosition({3, 10, 4});  // half way up to the camera
    for (int i = 0; i < 2; ++i) enemy->UpdateState(0);
    EXPECT_TRUE(Near(enemy->transform().PointToWorld(box.center), {6, 0, 8}, 0.001f));
    EXPECT_NEAR(box.radius, 1, 0.001f);

    BattleUnit* unit = enemy->ownerUnit();
    stage->RemoveUnit(unit);
    ASSERT_EQ(Bring("Unit"), enemy);
    EXPECT_EQ(box.center, Vector3(0)) << "its next life begins in the plane";
    EXPECT_EQ(box.radius, 0.5f);
}

TEST_F(HitTest, TurnsToThePlayerButNotWhileItFires) {
    enemy->m_LookAtPlayer = true;
    enemy->UpdateState(1);
    EXPECT_EQ(enemy->transform().rotation(), noRotation) << "there is none";
    stage->player = &SceneObject::Create("Player").Add<PlayerAircraft>();
    stage->player->transform().SetPosition({5, 0, 0});
    stage->player->SetBattlePlane(stage->camera.get(), Plane{});
    const auto yaw = [&](float seconds) {
        enemy->UpdateState(seconds);
        return enemy->transform().euler().y;
    };
    EXPECT_NEAR(yaw(0.5f), 30, 0.01f);
    enemy->OnFireWarningFinish(gun, nullptr);
    EXPECT_NEAR(yaw(0.5f), 30, 0.01f);
    enemy->OnFire(gun, nullptr);
    EXPECT_NEAR(yaw(0.5f), 30, 0.01f);
    enemy->OnFireReleaseFinish(gun, nullptr);
    EXPECT_NEAR(yaw(5), 90, 0.01f);
    enemy->resetLookAtTrigger = true;
    enemy->OnAnimated();
    EXPECT_NEAR(enemy->transform().euler().y, 0, 0.01f);
}

// --- What shows when it fires --------------------------------------------------------------------------------

class FireTest : public HitTest {
protected:
    FireTest() : show(gun->m_preset->m_fireEffect) {
        show.useEffect = true;
        show.effectPrefab = PrefabName<BattleEffect>("Muzzle");
        show.soundClip = "shot";
        emitter = std::make_shared<StandardEmitter>(1, std::make_shared<EmitterParams::Param>(), gun);
    }
    size_t Fire() {
        fighter->OnFire(gun, emitter.get());
        return stage->effects.size();
    }

    FireEffect& show;
    std::shared_ptr<Emitter> emitter;
};

TEST_F(FireTest, ManyShotsShowOnlySoManyEffects) {
    fighter->transform().SetLocalScale(Vector3(2));
    show.effectMaxCount = 2;
    EXPECT_EQ(Fire(), 1u);
    EXPECT_EQ(stage->effects[0]->transform().parent(), &gun->transform());
    EXPECT_TRUE(Near(stage->effects[0]->transform().scale(), Vector3(1)));
    EXPECT_TRUE(fighter->ownerUnit()->isFiring);
    EXPECT_EQ(Fire(), 2u);
    fighter->transform().SetLocalScale({0.2f, 2, 2});
    EXPECT_EQ(Fire(), 2u);
    EXPECT_TRUE(Near(stage->effects[0]->transform().scale(), Vector3(1))) << "a fighter may fold itself while it fires";
    EXPECT_THAT(stage->told, ElementsAre("sound shot", "sound shot")) << "one without an effect of its own isn't heard";
    stage->RemoveEffect(stage->effects[0].get());
    fighter->UpdateState(0);
    EXPECT_EQ(Fire(), 2u) << "there is room again";
    fighter->ownerUnit()->Clear();
    EXPECT_THAT(stage->effects, IsEmpty());
}

TEST_F(FireTest, AnotherGunDoesntLetItTurnBeforeTheShotThatItWarnedOf) {
    auto& another = gun->object().Add<EmittingSystem>();
    another.m_preset = gun->m_preset;
    fighter->OnFireWarningFinish(gun, emitter.get());
    fighter->OnFire(&another, emitter.get());
    fighter->OnFireReleaseFinish(&another, emitter.get());
    EXPECT_TRUE(fighter->isFirePreparing());
    Fire();
    fighter->OnFireReleaseFinish(&another, emitter.get());
    EXPECT_TRUE(fighter->isFireReleasing());
    fighter->OnFireReleaseFinish(gun, emitter.get());
    EXPECT_FALSE(fighter->isFirePreparing() || fighter->isFireReleasing());
}

TEST_F(FireTest, WhoLeavesGivesItsSoundChannelBack) {
    stage->channel = &SceneObject::Create("Channel").Add<AudioSource>();
    Fire();
    Fire();
    fighter->ownerUnit()->Clear();
    fighter->ownerUnit()->Clear();
    EXPECT_THAT(stage->told, ElementsAre("sound shot", "sound shot", "channel back"));
}

TEST_F(FireTest, APersistentEffectStaysForItsTime) {
    show.isPersistent = true;
    show.duration = 1.5f;
    Fire();
    fighter->OnFireReleaseFinish(gun, emitter.get());
    EXPECT_EQ(Fire(), 1u);
    EXPECT_FALSE(fighter->isFireReleasing()) << "nobody notices the second volley";
    EXPECT_EQ(stage->told.size(), 1u);
    fighter->UpdateState(1);
    EXPECT_EQ(stage->effects.size(), 1u);
    fighter->UpdateState(0.5f);
    EXPECT_THAT(stage->effects, IsEmpty());
}

}  // namespace
