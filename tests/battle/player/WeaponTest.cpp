// Where the fighter's weapons and strength go: to its own parts, its drones and its armour.
#include "FighterTest.hpp"
#include "battle/player/UAV.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

using enum EmittingPartType;

// The base fixture supplies the stage and the units. Each test gets a new fixture, so buffs,
// drones and armour from one test can't reach the next.
class WeaponTest : public FighterTest {
protected:
    // The flag says which source a block comes from, and GetSubAttribute looks a source up by the
    // same number. Fields other than flag and atk keep their defaults, so the expected sums depend
    // on atk alone.
    BattleAttribute Block(int32_t flag, int32_t atk) const {
        BattleAttribute block;
        block.flag = flag;
        block.atk = atk;
        return block;
    }

    PlayerAircraft& fighter = Bring();
};

// The fighter's own parts have a system from the start, while the two drone parts and the armour
// part have one only once something carries them. The loop goes through both situations for each
// of these three parts.
TEST_F(WeaponTest, EachPartHasItsSystem) {
    const struct {
        EmittingPartType part;
        const char* gun;
    } own[] = {{Main, "Gun0"}, {Sub, "Gun1"}, {Assist, "Gun2"}, {Missile, "Gun3"}, {Unused, "Gun4"}, {UltimateLaser, "Gun8"}, {UltimateBomb, "Gun9"}};
    for (const auto& [part, gun] : own) EXPECT_EQ(fighter.GetEmittingSystem(part)->name(), gun);

    ShooterBuff buff;
    buff.atk = 3;
    for (const EmittingPartType part : {UAV_L, UAV_R, Armor}) {
        const auto preset = std::make_shared<EmittingSystemPreset>();
        // Without a carrier the calls must neither fail nor leave anything to be read back: all
        // three getters return null afterwards.
        fighter.SetEmittingPreset(part, preset);  // nobody carries it yet
        fighter.AddShooterBuff(part, buff);
        EXPECT_EQ(fighter.GetEmittingSystem(part), nullptr);
        EXPECT_EQ(fighter.GetEmittingPreset(part), nullptr);
        EXPECT_EQ(fighter.GetShooterBuff(part), nullptr);

        if (part == Armor) fighter.AddArmorUnit("Armor");
        else fighter.AddUAV("Drone", part == UAV_L ? 1 : 2);
        fighter.SetEmittingPreset(part, preset);
        fighter.AddShooterBuff(part, buff);
        // Buffs for the same part add up instead of replacing each other, 3 + 3 = 6. Clearing
        // leaves a buff with atk 0 rather than null, whereas a cleared preset does become null.
        fighter.AddShooterBuff(part, buff);
        EXPECT_EQ(fighter.GetEmittingPreset(part), preset);
        EXPECT_EQ(fighter.GetShooterBuff(part)->atk, 6);
        fighter.ClearEmittingPreset(part);
        fighter.ClearShooterBuff(part);
        EXPECT_EQ(fighter.GetEmittingPreset(part), nullptr);
        EXPECT_EQ(fighter.GetShooterBuff(part)->atk, 0);
    }
    EXPECT_NE(fighter.GetEmittingSystem(UAV_L), fighter.GetEmittingSystem(UAV_R));
    EXPECT_EQ(fighter.GetShooterBuff(Main)->atk, 0);
}

TEST_F(WeaponTest, AddsUpItsStrengthAndKeepsTheSourcesApart) {
    // The values are powers of ten, so the digits of a sum tell which blocks went into it. Two
    // blocks share flag 2: both count in the total, 1 + 10 + 100 + 1000 = 1111, but
    // GetSubAttribute(2) gives the later one, 100.
    const BattleAttribute level = Block(0, 1), talent = Block(2, 10), laterTalent = Block(2, 100), gem = Block(4, 1000);
    fighter.SetAttributes({&level, &talent, &laterTalent, &gem});
    EXPECT_EQ(fighter.GetAttribute().atk, 1111);
    EXPECT_EQ(fighter.GetSubAttribute(0), nullptr);
    EXPECT_EQ(fighter.GetSubAttribute(2)->atk, 100);
    // A new list replaces the old one instead of adding to it: 1 + 10 = 11, not 1122.
    fighter.SetAttributes({&level, &talent});
    EXPECT_EQ(fighter.GetAttribute().atk, 11);
}

// Flags 2, 3 and 4 reach the drone, 100 + 1000 + 10000 = 11100, and flag 1 adds 10 to that. The 1
// of flag 0 never shows up in the drone's sum.
TEST_F(WeaponTest, DronesHaveWhatTheFighterIsNotWhatItCarries) {
    const BattleAttribute equipment = Block(0, 1), card = Block(1, 10), talent = Block(2, 100), own = Block(3, 1000), gem = Block(4, 10000);
    // Looks the drone up at each call, because RemoveUAV and AddUAV put another one in its place
    // during the test.
    const auto atkOfDrone = [&] { return fighter.uav_Left->GetAttribute().atk; };
    const auto arm = [&] {
        fighter.AddUAV("Drone", 1);
        fighter.SetEmittingPreset(UAV_L, std::make_shared<EmittingSystemPreset>());
    };
    // Told before there is a drone, so arm() has to hand over what the fighter already knows. The
    // second call comes while the drone is there and must reach it directly.
    fighter.SetAttributes({&equipment, &talent, &own, &gem});
    arm();
    EXPECT_EQ(atkOfDrone(), 11100);
    fighter.SetAttributes({&equipment, &talent, &own, &gem, &card});
    EXPECT_EQ(atkOfDrone(), 11110);
    fighter.RemoveUAV(1);  // as after each card: the drone comes anew, its strength was told before
    arm();
    EXPECT_EQ(atkOfDrone(), 11110);
}

TEST_F(WeaponTest, DronesFollowAsFastAsTheFighterAtItsHeight) {
    fighter.AddUAV("Drone", 2);
    fighter.SetEmittingPreset(UAV_R, std::make_shared<EmittingSystemPreset>());
    Transform& drone = fighter.uav_Right->transform();
    EXPECT_EQ(drone.position(), Vector3(1, 0, 0));
    // The mount is raised by 2, yet the drone is expected at y = 1, the fighter's own height: it
    // takes over x and z from the mount, but not y.
    fighter.UAV_Right->SetLocalPosition({1, 2, 0});
    fighter.transform().SetPosition({0, 1, 40});
    PassSeconds(fighter, 0.5f);
    for (int i = 0; i < 64; ++i) {
        const float before = drone.position().z;
        PassFrames(fighter, 1);
        // The drone may cover at most 11 units per second. At that speed the 40 units take about
        // 3.6 seconds, so the five seconds after the loop are enough to arrive.
        EXPECT_LE(drone.position().z - before, 11 * frame);
        EXPECT_EQ(drone.position().y, 1);
    }
    PassSeconds(fighter, 5);
    EXPECT_TRUE(Near(drone.position(), {1, 1, 40}, 0.01f));
}

TEST_F(WeaponTest, AllShootAndCeaseTogether) {
    fighter.AddUAV("Drone", 1);
    fighter.AddArmorUnit("Armor");
    EXPECT_EQ(fighter.GetArmorUnit(0)->transform().parent(), fighter.armorRoot.get());
    // Begins with false, so that the second round also shows the change from ceasing to shooting.
    // The entities have to run in both rounds, as a unit that holds its fire can still be hit.
    for (const bool shoots : {false, true}) {
        fighter.SetShooting(shoots);
        PassFrames(fighter, 1);
        // The casts give all three elements the same pointer type, without which the braced list
        // can't be deduced.
        for (const BattleUnit* unit : {static_cast<BattleUnit*>(&fighter), static_cast<BattleUnit*>(fighter.uav_Left.get()), fighter.GetArmorUnit(0)}) {
            EXPECT_EQ(unit->GetShooting(), shoots);
            EXPECT_TRUE(unit->curEntity()->GetRun());
        }
        fighter.RemoveArmorUnit(0);  // as a card does, also while nobody shoots
        fighter.AddUAV("Drone", 1);
        fighter.AddArmorUnit("Armor");
        // SetShooting isn't called again after the exchange, so newcomers must take over the
        // fighter's present state by themselves.
        EXPECT_EQ(fighter.uav_Left->GetShooting(), shoots);
        EXPECT_EQ(fighter.GetArmorUnit(0)->GetShooting(), shoots);
    }
    // One armour unit is left, at index 0. An index with nothing behind it must leave that one
    // alone.
    fighter.RemoveArmorUnit(1);
    EXPECT_NE(fighter.GetArmorUnit(0), nullptr);
    fighter.RemoveArmorUnit(0);
    EXPECT_EQ(fighter.GetArmorUnit(0), nullptr);
}

TEST_F(WeaponTest, WhatItCarriesSurvivesItsDeathIfItLivesAgain) {
    fighter.AddUAV("Drone", 1);
    fighter.AddArmorUnit("Armor");
    int asked = 0;
    fighter.onUnitRevival.AddListener([&](BattleUnit*) { ++asked; });
    fighter.ForceDestroy();
    PassSeconds(fighter, 1);
    EXPECT_EQ(fighter.GetCurState(), UnitState::PrepareDestroy);
    // A second has 64 frames, and one of them passes without a call.
    EXPECT_EQ(asked, 63) << "in each frame, until the stage decides";
    int64_t lost = 0;
    // Added after the death, so that the sum holds nothing but the revival. A loss counts as
    // positive, hence the refill of 1000 arrives as -1000.
    fighter.onHPChanged.AddListener([&](BattleUnit*, BattleEntity*, int64_t amount, bool) { lost += amount; });
    fighter.Revival();
    EXPECT_EQ(lost, -1000) << "a new life doesn't feel like a hit";
    // Revival restores the hit points, and the state is set back separately, before the next
    // update.
    fighter.SetState(UnitState::Normal);
    PassFrames(fighter, 1);
    EXPECT_EQ(fighter.hp(), 1000);
    EXPECT_EQ(fighter.revivalCount, 1);
    ASSERT_TRUE(fighter.uav_Left && fighter.GetArmorUnit(0));
    EXPECT_TRUE(fighter.uav_Left->curEntity()->GetRun());
    EXPECT_TRUE(fighter.GetArmorUnit(0)->curEntity()->GetRun());

    // Goes straight to Destroying, past PrepareDestroy, in which a revival is still possible. This
    // time the drone and the armour must go as well.
    fighter.SetState(UnitState::Destroying);  // defeated: all go
    PassSeconds(fighter, 0.25f);
    EXPECT_TRUE(fighter.IsDied());
    EXPECT_FALSE(fighter.uav_Left);
    EXPECT_EQ(fighter.GetArmorUnit(0), nullptr);
}

TEST_F(WeaponTest, LeavesNothingBehind) {
    fighter.AddUAV("Drone", 1);
    fighter.AddUAV("Drone", 2);
    fighter.AddArmorUnit("Armor");
    // Collected before the removal, so that the check afterwards doesn't have to find the
    // companions through the fighter.
    const std::vector<Ref<BattleUnit>> companions = {fighter.uav_Left.get(), fighter.uav_Right.get(), fighter.GetArmorUnit(0)};
    stage->RemoveUnit(&fighter);
    for (const Ref<BattleUnit>& companion : companions) EXPECT_TRUE(companion->isReleased());
    EXPECT_EQ(fighter.GetSubAttribute(2), nullptr);
}

}  // namespace
