// What makes the fighter strong: layers that don't add up twice, weapons, armour, and the form that lives on its wounds.
#include "BattleModelTest.hpp"
#include "battle/player/BansheeAircraft.hpp"
#include "playerdata/LocalUserDataProxy.hpp"

using namespace Kestrune;

namespace {

using Part = EmittingPartType;

class BattleStatsTest : public BattleModelTest {
protected:
    LocalUserDataProxy& player() { return dynamic_cast<LocalUserDataProxy&>(data.userDataProxy()); }
    // Gives the player a piece and puts it into its place.
    void Equip(int32_t compId, int32_t level = 1) {
        const auto piece = player().GenerateEquipEntity(compId, level);
        player().AcquireEquipEntity(piece);
        player().UseEquipEntity(*piece);
    }
    EquipData::CompDef& Component(EquipData::CompType type) {
        for (auto& [id, def] : data.equipConfig->compDefDic)
            if (def.compType == type) return def;
        throw std::runtime_error("no such component");
    }
};

TEST_F(BattleStatsTest, WhateverHisOwnerHasWonMakesTheFighterStronger) {
    const std::pair<const char*, std::function<void()>> gains[] = {
        {"a level",
         [this] {
             player().SetFighterRecord({1, 2, 0, 0});
         }},
        {"armour", [this] { Equip(141); }},
        {"a gem",
         [this] {
             const auto gem = player().GenerateGemEntity(3, 1);
             player().AquireGems({gem});
             player().UseGemEntity(3, gem);
         }},
    };
    const auto hpMAX = [this] {
        Load(firstStage());
        return BringFighter().hpMAX();
    };
    int64_t before = hpMAX();
    for (const auto& [what, gain] : gains) {
        gain();
        const int64_t now = hpMAX();
        EXPECT_GT(now, std::exchange(before, now)) << what;
    }
}

TEST_F(BattleStatsTest, ACardCountsOnceHoweverOftenAllIsAddedUp) {
    Load(firstStage());
    PlayerAircraft& fighter = BringFighter();
    const float before = fighter.GetShooterBuff(Part::Main)->atkP;
    const BattleSkillDef* card = data.battleConfig->GetFirstSkillDefByKind(101);
    Take(101);
    for (int i = 0; i < 3; ++i) {
        battle.FetchAttributesAndBuffs(BattleData::ChangeFlag::ALL);
        battle.SetAttributesAndBuffs();
        battle.SetupEmittingSystem(true, true);
    }
    EXPECT_FLOAT_EQ(fighter.GetShooterBuff(Part::Main)->atkP, before + card->shooterBuff.atkP);
}

TEST_F(BattleStatsTest, ATractorBeamReachesAsFarAsOneSees) {
    Load(firstStage());
    const PlayerAircraft& fighter = BringFighter();
    const float before = fighter.GetSpecialBuff().suctionRange;
    Take(301);
    EXPECT_GE(fighter.GetSpecialBuff().suctionRange, before + 20);
}

TEST_F(BattleStatsTest, TheLastToSpeakChoosesAPattern) {
    BattleSkillDef& card = *data.battleConfig->skillDefDic.Find(1011);
    card.emittingPreset = "player/RailGun";
    Load(firstStage());
    PlayerAircraft& fighter = BringFighter();
    const auto own = fighter.GetEmittingPreset(Part::Main);
    ASSERT_TRUE(own);
    Take(card.kindId);
    EXPECT_NE(fighter.GetEmittingPreset(Part::Main), own);
    EXPECT_EQ(fighter.GetEmittingPreset(Part::Main), EmittingSystemPreset::Load("player/RailGun"));
}

TEST_F(BattleStatsTest, ElectricArmourShootsAsHardAfterTenCardsAsBefore) {
    EquipData::CompDef& armor = Component(EquipData::CompType::Armor);
    armor.defaultAttribute.armor.elec = true;
    armor.defaultAttribute.armor.elecApsRate = 1;
    Equip(armor.id);
    Load(firstStage());
    PlayerAircraft& fighter = BringFighter();
    ASSERT_TRUE(fighter.GetShooterBuff(Part::Armor));
    const int32_t atk = fighter.GetShooterBuff(Part::Armor)->atk;
    EXPECT_GT(atk, 0);
    for (int i = 0; i < 3; ++i) Take(201);
    EXPECT_EQ(fighter.GetShooterBuff(Part::Armor)->atk, atk);
}

TEST_F(BattleStatsTest, ElectricArmourOfAnEndlessStageLivesOnThePlayersOwnGuns) {
    const auto attack = [this] {
        Load(endlessStage());
        const PlayerAircraft& fighter = BringFighter();
        const auto electric = player().GenerateEquipEntity(143, 1);
        battle.UseEquipEntity(electric, false);
        return fighter.GetShooterBuff(Part::Armor)->atk;
    };
    const int32_t before = attack();
    EXPECT_GT(before, 0);
    Equip(101, 40);
    const int32_t withGun = attack();
    EXPECT_GT(withGun, before);
    Equip(141);
    EXPECT_EQ(attack(), withGun) << "his own armour stays at home";
}

TEST_F(BattleStatsTest, AFormThatLivesOnItsWoundsGrowsWithThem) {
    Load(firstStage());
    auto* banshee = stage->Bring<BansheeAircraft>(Template::Find("Unit/player8"));
    ASSERT_TRUE(banshee);
    stage->player = banshee;
    banshee->SetState(BattleUnit::BattleUnitState::Normal);
    battle.InitPlayer(banshee);
    BansheeSkillConfig skill;
    skill.attBuffPerPct = 0.5f;
    banshee->inherentAssistSkillConfig = &skill;
    const float before = banshee->GetAttribute().atkP;
    banshee->SetHP(banshee->hpMAX() * 2 / 5);
    banshee->ChangeForm();
    const float share = 1 - banshee->RemainHpPcnt();
    EXPECT_FLOAT_EQ(banshee->GetAttribute().atkP, before + share * 50);
    banshee->ChangeForm();
    EXPECT_EQ(banshee->GetAttribute().atkP, before);
}

}  // namespace
