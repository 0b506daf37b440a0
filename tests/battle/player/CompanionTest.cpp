// Shields, satellites and the phantom.
#include "FighterTest.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/player/PhantomAircraft.hpp"
#include "battle/player/Satellite.hpp"
#include "battle/player/Shield.hpp"

using namespace Kestrune;
using testing::Pointwise;

namespace {

// Collects the units in use that came from one template. A unit of another type stays in the list
// as a null pointer, because dynamic_cast doesn't drop it.
template <class T>
std::vector<T*> InUse(std::string_view name) {
    std::vector<T*> found;
    for (BattleUnit* unit : BattleUnitPool::instance()->GetActiveObjectList(Template::Find("Unit/" + std::string(name)))) found.push_back(dynamic_cast<T*>(unit));
    return found;
}

// --- Shields -----------------------------------------------------------------------------------------------

class ShieldTest : public FighterTest {
protected:
    // The fighter is already on the stage here, since member initializers run before the
    // constructor's body. With 5 seconds in all and 2 of warning, the look has to change after 3.
    ShieldTest() {
        SpecialBuff buff;
        buff.revivalShieldDur = 5;
        buff.revivalShieldWarningDur = 2;
        fighter.AddSpecialBuff(buff);
    }
    // Finds out by trying: it deals one point of damage and looks whether the hit points fell.
    // Each call that returns true therefore costs the fighter a point.
    bool IsVulnerable() {
        const int64_t before = fighter.hp();
        fighter.curEntity()->DamageDmmediate(1, false, false);
        return fighter.hp() < before;
    }
    static bool Shows(const Shield& shield, const char* look) { return shield.transform().Find(look)->Get<Renderer>()->enabled(); }

    PlayerAircraft& fighter = Bring();
};

TEST_F(ShieldTest, ARevivalShieldWarnsBeforeItEnds) {
    EXPECT_TRUE(IsVulnerable());
    fighter.Revival();
    Shield& shield = *InUse<Shield>("shield").at(0);
    // One frame short of the 3 seconds without a warning, so that the next single frame has to
    // bring the change.
    PassSeconds(fighter, 3 - frame);
    EXPECT_FALSE(IsVulnerable());
    EXPECT_TRUE(Shows(shield, "Effect") && !Shows(shield, "WarningEffect"));
    PassFrames(fighter, 1);
    EXPECT_TRUE(!Shows(shield, "Effect") && Shows(shield, "WarningEffect"));
    PassSeconds(fighter, 2 - frame);
    EXPECT_GT(shield.curEntity()->hp(), 0);
    // The fifth second is full with this frame. The shield's hit points are gone at once, but it
    // protects until its burst is over and it has been released.
    PassFrames(fighter, 1);
    EXPECT_EQ(shield.curEntity()->hp(), 0);
    EXPECT_FALSE(IsVulnerable()) << "until it has burst";
    PassFrames(fighter, 4);
    EXPECT_TRUE(shield.isReleased());
    EXPECT_TRUE(IsVulnerable());

    // A second revival gets the same object back from the pool, so the warning look of its first
    // life must have been undone.
    fighter.Revival();
    EXPECT_EQ(InUse<Shield>("shield").at(0), &shield);
    EXPECT_TRUE(Shows(shield, "Effect") && !Shows(shield, "WarningEffect")) << "as new";
}

TEST_F(ShieldTest, ComesOnlyWithItsTime) {
    // Without the buff the revival shield has no duration, and then none may appear at all.
    fighter.ClearSpecialBuff();
    fighter.Revival();
    EXPECT_TRUE(InUse<Shield>("shield").empty());
    EXPECT_TRUE(IsVulnerable());
    fighter.AddExtension(7);
    EXPECT_TRUE(IsVulnerable());
}

TEST_F(ShieldTest, OneThatIsShotDownLeavesTheOtherUp) {
    fighter.AddExtension(int32_t(BattleExtensionType::Shield));
    fighter.AddExtension(int32_t(BattleExtensionType::Shield));
    PassFrames(fighter, 1);
    for (const bool isLast : {false, true}) {
        // A burst shield leaves the list of active units within the five frames below, so the
        // first entry in the second round is the shield that is left.
        BattleEntity* bubble = InUse<Shield>("shield").at(0)->curEntity();
        bubble->DamageDmmediate(bubble->hp(), false, false);
        PassFrames(fighter, 5);
        EXPECT_EQ(IsVulnerable(), isLast);
    }
}

// --- Satellites ----------------------------------------------------------------------------------------------

class SatelliteTest : public FighterTest {
protected:
    SatelliteTest() {
        assets.Write("prefabs/Bullets/Orb.jsonc", R"({ "BattleBullet": {}, "SphereCollider": { "radius": 0.1 } })");
        config.bulletCount = 4;
        config.rotSpeed = 0.5f;
        config.size = 2;
        config.bulletRes = "Orb";
        config.bulletAtk = 30;
    }
    void Add() { fighter.AddExtension(int32_t(BattleExtensionType::Satellite), &config); }
    std::vector<BattleBullet*> Bullets() const { return BulletPool::instance()->GetActiveObjectList(Template::Find("Bullets/Orb")); }

    PlayerAircraft& fighter = Bring();
    SatelliteConfig config;
};

TEST_F(SatelliteTest, ItsBulletsCircleRoundTheFighter) {
    // Adding it again must not add bullets: three calls still leave four, and Pointwise fails if
    // the number differs.
    for (int i = 0; i < 3; ++i) Add();  // as after each card
    std::vector<float> angles;
    for (const BattleBullet* bullet : Bullets()) {
        angles.push_back(bullet->transform().localEuler().y);
        EXPECT_EQ(bullet->atk, 30);
        EXPECT_TRUE(bullet->m_IsPersistent);
        EXPECT_EQ(bullet->object().layer, LayerUtil::playerBulletLayer());
        EXPECT_TRUE(Near(bullet->transform().scale(), Vector3(2)));
    }
    // Only the even spacing matters, 360 / 4 = 90 degrees, and not the order in which the pool
    // lists the bullets.
    std::sort(angles.begin(), angles.end());
    EXPECT_THAT(angles, Pointwise(testing::FloatNear(0.01f), {0.0f, 90.0f, 180.0f, 270.0f}));

    const Satellite& satellite = *fighter.FetchSatellite();
    // The fighter is tilted on purpose: its satellite has to stay level. The turn is 300 * 0.5 *
    // 0.5 s = 75 degrees.
    fighter.transform().SetRotation(FromEuler({10, 0, 20}));
    PassSeconds(fighter, 0.5f);
    EXPECT_TRUE(Near(satellite.transform().euler(), {0, 75, 0}, 0.01f)) << "level, at 300 degrees a second times its speed";
}

TEST_F(SatelliteTest, GoesUnlessItIsWantedAgain) {
    Add();
    const Satellite* satellite = fighter.FetchSatellite();
    fighter.DestroyExtension(int32_t(BattleExtensionType::Satellite));
    // Wanted again before a frame has passed, the satellite stays the same object with the same
    // number of bullets. Further down a frame does follow the call, and it goes together with its
    // bullets.
    Add();
    PassFrames(fighter, 1);
    EXPECT_EQ(InUse<Satellite>("satellite"), std::vector{const_cast<Satellite*>(satellite)});
    EXPECT_EQ(Bullets().size(), 4u);
    fighter.DestroyExtension(int32_t(BattleExtensionType::Satellite));
    PassFrames(fighter, 1);
    EXPECT_TRUE(InUse<Satellite>("satellite").empty());
    EXPECT_TRUE(Bullets().empty());
    // A bullet taken from the pool afterwards must not still count as the player's, or the next
    // one to fire it would inherit that.
    EXPECT_FALSE(BulletPool::instance()->Get(Template::Find("Bullets/Orb"))->isPlayerBullet) << "as new";
}

TEST_F(SatelliteTest, ReadsItsTemplateFromAText) {
    Satellite& satellite = *fighter.FetchSatellite();
    satellite.SetSatelliteTemplate(R"({ "bulletCount": 2, "rotSpeed": 1, "size": 1, "bulletRes": "Orb", "bulletAtk": 5 })");
    // The text takes effect on the bullets when the satellite is run. After a text that can't be
    // read, the same call leaves no bullets, not even the two from before.
    satellite.ToRun();
    EXPECT_EQ(Bullets().size(), 2u);
    satellite.SetSatelliteTemplate("{ nonsense");
    log.Clear();
    satellite.ToRun();
    EXPECT_TRUE(Bullets().empty());
}

// --- The phantom ---------------------------------------------------------------------------------------------

class PhantomTest : public FighterTest {
protected:
    // The weapons, the buff and the strength are set before the skill is released, so a new
    // phantom has to take over what the fighter already has. It is then found in the first
    // extension slot.
    PhantomTest() {
        fighter.InitInherentAssistSkill(&config);
        fighter.SetEmittingPreset(EmittingPartType::Main, preset);
        ShooterBuff buff;
        buff.atk = 4;
        fighter.AddShooterBuff(EmittingPartType::Main, buff);
        strength.atk = 50;
        fighter.SetAttributes({&strength});
        fighter.ReleaseActiveSkill(nullptr);
        phantom = dynamic_cast<PhantomAircraft*>(fighter.GetExtensionAircraft(0));
    }

    PhantomSkillConfig config;
    std::shared_ptr<EmittingSystemPreset> preset = std::make_shared<EmittingSystemPreset>();
    BattleAttribute strength;
    PlayerAircraft& fighter = Bring();
    PhantomAircraft* phantom = nullptr;
};

TEST_F(PhantomTest, MirrorsTheFighter) {
    fighter.transform().SetPosition({3, 0, 2});
    fighter.modelRoot->transform().SetLocalEuler({0, 0, 5});
    PassFrames(fighter, 1);
    // The mirror is the plane x = 0: x changes its sign while y and z stay. The roll turns round
    // as well, so 5 degrees become -5, read as 355.
    EXPECT_TRUE(Near(phantom->transform().position(), {-3, 0, 2}, 0.0001f));
    EXPECT_NEAR(phantom->modelRoot->transform().euler().z, 355, 0.001f);
    // It follows from the first frame on but doesn't fight yet; two frames later it does.
    EXPECT_FALSE(phantom->curEntity()->GetRun());
    PassFrames(fighter, 2);
    EXPECT_TRUE(phantom->curEntity()->GetRun()) << "it fights";
}

TEST_F(PhantomTest, HasItsWeaponsAndKeepsUpWithThem) {
    const auto has = [&](const std::shared_ptr<EmittingSystemPreset>& pattern, int32_t buff, int32_t atk) {
        EXPECT_EQ(phantom->GetEmittingPreset(EmittingPartType::Main), pattern);
        EXPECT_EQ(phantom->GetShooterBuff(EmittingPartType::Main)->atk, buff);
        EXPECT_EQ(phantom->GetAttribute().atk, atk);
        EXPECT_EQ(phantom->GetAttribute().atkDmgRatio, 0.5f);
    };
    has(preset, 4, 50);
    const auto other = std::make_shared<EmittingSystemPreset>();
    fighter.SetEmittingPreset(EmittingPartType::Main, other);
    ShooterBuff more;
    more.atk = 6;
    fighter.AddShooterBuff(EmittingPartType::Main, more);
    strength.atk = 70;
    fighter.SetAttributes({&strength});
    // Buffs add up, 4 + 6 = 10, while the attributes replace the earlier ones, so it is 70 and not
    // 120. The damage ratio of one half belongs to the phantom and stays.
    has(other, 10, 70);
}

TEST_F(PhantomTest, LivesForItsTimeOfBattle) {
    // The fighter's slot is empty at the end, so the phantom is kept here to be asked whether it
    // was released.
    const Ref<PhantomAircraft> seen = phantom;
    phantom->curEntity()->DamageDmmediate(9999, false, false);
    EXPECT_GT(phantom->hp(), 0) << "nothing hurts it";
    PassSeconds(fighter, 10);
    // Only the time in the normal state counts: 10 seconds before the victory and 5 after it make
    // 15, and the 10 in between are left out.
    stage->state = StageState::Victory;
    PassSeconds(fighter, 10);
    stage->state = StageState::Normal;
    PassSeconds(fighter, 5 - frame);
    EXPECT_GT(phantom->hp(), 0);
    PassFrames(fighter, 1);
    EXPECT_EQ(phantom->hp(), 0);
    PassFrames(fighter, 5);
    EXPECT_TRUE(seen->isReleased());
    EXPECT_EQ(fighter.GetExtensionAircraft(0), nullptr);
}

TEST_F(PhantomTest, NobodyStaysWhenTheFighterLeaves) {
    fighter.AddExtension(int32_t(BattleExtensionType::Satellite));
    fighter.AddExtension(int32_t(BattleExtensionType::Shield));
    fighter.AddExtension(int32_t(BattleExtensionType::RevivalShield));
    PassSeconds(fighter, 0.25f);
    // No frame passes after this call, so the companions have to leave together with the fighter
    // and not in a later update.
    stage->RemoveUnit(&fighter);
    for (const char* companion : {"player07_1", "satellite", "shield"}) EXPECT_TRUE(InUse<BattleUnit>(companion).empty()) << companion;
}

TEST_F(PhantomTest, DiesWithTheFighter) {
    fighter.ForceDestroy();
    PassFrames(fighter, 8);
    EXPECT_EQ(fighter.GetExtensionAircraft(0), nullptr);
    EXPECT_EQ(fighter.GetCurState(), UnitState::PrepareDestroy);
}

}  // namespace
