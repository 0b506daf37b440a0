// The equipment that an endless run finds on its way.
#include "BattleModelTest.hpp"

using namespace Kestrune;
using testing::Each;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

using EquipData::CompType;

class BattleEquipTest : public BattleModelTest {
protected:
    BattleEquipTest() {
        Load(endlessStage());
        BringFighter();
    }
    // Offers are drawn until one holds a piece of that type.
    std::shared_ptr<EquipData::CompEntity> Find(CompType type) {
        for (int i = 0; i < 1000; ++i) {
            EquipData::CompEntities offer;
            battle.SelectEquipEntities(0, offer);
            for (const auto& piece : offer)
                if (EquipExtension::GetEquipType(*piece) == type) return piece;
        }
        throw std::runtime_error("no offer has it");
    }
};

TEST_F(BattleEquipTest, AnOfferHasNothingThatIsInUse) {
    const auto gun = Find(CompType::MainGun);
    EXPECT_FALSE(gun->HasSameEquip());
    battle.UseEquipEntity(gun, false);
    EXPECT_TRUE(gun->IsBought());
    for (int i = 0; i < 50; ++i) {
        EquipData::CompEntities offer;
        battle.SelectEquipEntities(i, offer);
        EXPECT_THAT(offer, SizeIs(endlessStage().equipMaxCount));
        for (const auto& piece : offer) {
            EXPECT_NE(piece->compId, gun->compId);
            EXPECT_EQ(piece->HasSameEquip(), EquipExtension::GetEquipType(*piece) == CompType::MainGun) << "it would take the gun's place";
        }
    }
}

TEST_F(BattleEquipTest, APaidUpgradeCountsAtOnce) {
    const auto gun = Find(CompType::MainGun), armor = Find(CompType::Armor);
    PlayerAircraft& fighter = *battle.currPlayer;
    const int64_t hpBefore = fighter.hpMAX();
    battle.UseEquipEntity(gun, false);
    battle.UseEquipEntity(armor, false);
    EXPECT_GT(fighter.hpMAX(), hpBefore);
    EXPECT_EQ(fighter.hp(), fighter.hpMAX());
    const int32_t atk = fighter.GetShooterBuff(EmittingPartType::Main)->atk;
    const int64_t hpMAX = fighter.hpMAX();
    battle.UpgradeEquipEntity(gun, false);
    battle.UpgradeEquipEntity(armor, false);
    EXPECT_GT(fighter.GetShooterBuff(EmittingPartType::Main)->atk, atk);
    EXPECT_GT(fighter.hpMAX(), hpMAX);
    EXPECT_EQ(Find(CompType::MainGun)->battleLevel, gun->battleLevel) << "later guns are as good";

    for (int i = 0; i < 100; ++i) battle.UpgradeEquipEntity(gun, false);
    EXPECT_TRUE(EquipExtension::IsMaxBattleLevel(*gun->ownerDef, gun->battleLevel)) << "the last level holds";
}

TEST_F(BattleEquipTest, ShockArmourTakesItsStrengthWithIt) {
    const auto shock = Find(CompType::Armor);
    for (auto& [id, def] : data.equipConfig->compDefDic) {
        def.defaultAttribute.armor = {};
        if (id != shock->compId) continue;
        def.defaultAttribute.armor.shock = true;
        def.defaultAttribute.armor.shockAtkRate = 10;
    }
    battle.UseEquipEntity(shock, false);
    const PlayerAircraft& fighter = *battle.currPlayer;
    EXPECT_GE(fighter.GetShooterBuff(EmittingPartType::Armor)->atk, 10 * fighter.hpMAX());
    battle.UseEquipEntity(Find(CompType::Armor), false);  // another: what is in use isn't offered
    EXPECT_LT(fighter.GetShooterBuff(EmittingPartType::Armor)->atk, fighter.hpMAX());
}

TEST_F(BattleEquipTest, WeakerArmourKillsNobody) {
    const auto strong = Find(CompType::Armor);
    for (auto& [id, def] : data.equipConfig->compDefDic)
        if (id != strong->compId)
            for (AttributeLevel& level : def.attrLevels) level.pointHpMAX = 1;
    battle.UseEquipEntity(strong, false);
    PlayerAircraft& fighter = *battle.currPlayer;
    const int64_t hpMAX = fighter.hpMAX();
    fighter.SetHP(10);
    battle.UseEquipEntity(Find(CompType::Armor), false);  // another: what is in use isn't offered
    EXPECT_LT(fighter.hpMAX(), hpMAX - 10);
    EXPECT_EQ(fighter.hp(), 1);
}

TEST_F(BattleEquipTest, AnInterruptedRunHasTheSameEquipment) {
    const auto gun = Find(CompType::MainGun);
    battle.UseEquipEntity(gun, false);
    battle.UpgradeEquipEntity(gun, true);
    battle.UpgradeEquipEntity(gun, false);  // after the last checkpoint
    Load(endlessStage(), &data.userDataProxy().GetBattlingData());
    BringFighter();
    EquipData::CompEntities used;
    battle.GetUsedEquipEntities(used);
    ASSERT_THAT(used, SizeIs(1));
    EXPECT_EQ(used[0]->id, gun->id);
    EXPECT_EQ(used[0]->compId, gun->compId);
    EXPECT_EQ(used[0]->battleLevel, 2);
    EXPECT_TRUE(battle.currPlayer->GetEmittingPreset(EmittingPartType::Main));
}

TEST_F(BattleEquipTest, ADeveloperWhoBeginsLateGetsAGun) {
    battle.debugInfWave = 20;
    battle.debugBattleStar = 50;
    Load(endlessStage());
    BringFighter();
    EXPECT_EQ(battle.currWaveIndex, 19);
    EXPECT_EQ(battle.ItemCount(ItemType::BattleStar), 50);
    EXPECT_TRUE(battle.currPlayer->GetEmittingPreset(EmittingPartType::Main));
}

}  // namespace
