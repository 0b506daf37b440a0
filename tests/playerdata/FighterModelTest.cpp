// Fighters: steps, what a reset gives back, and what fighters bring into a battle.
#include "LocalPlayerTest.hpp"

namespace {

// Runs the fighter model on three small tables given as JSON, so that the sums can be followed by
// hand. The model reads and changes the records of the player that Begin creates, and its marks
// and shared skills follow the player's changes. The attack values differ in size, 10, 100, 1000
// and so on, so a sum shows which parts went into it.
class FighterModelTest : public LocalPlayerTest {
protected:
    // Fighter 1 has stars at 0, 0 1/2, 1, and what it unlocks; fighter 2 has nothing but itself.
    FighterModelTest() {
        // The second table ties skills to fighter 1: skill 2 comes at level 2 and works for the
        // other fighter too, skill 3 comes with star 1 and works for its owner alone. In the price
        // lists, item 1 is Star, 19 is FighterModule and 20 is FighterStarModule.
        DataManager::Instance().fighterConfig->FromJson(
            R"({"array": [{"id": 1, "extraSkillId": 1, "inherentAttribute": {"atk": 5}, "attrLevels": [
                    {"levelValue": 1, "pointAtk": 10, "updConsumeItems": [{"itemType": 1, "itemCount": 100}]},
                    {"levelValue": 2, "pointAtk": 20, "updConsumeItems": [{"itemType": 1, "itemCount": 200}, {"itemType": 19, "itemCount": 3}]},
                    {"levelValue": 3, "pointAtk": 30}],
                "starLevels": [
                    {"levelValue": 0, "requiredLv": 2, "updConsumeItems": [{"itemType": 20, "itemCount": 1}]},
                    {"levelValue": 1, "pointAtk": 100, "updConsumeItems": [{"itemType": 19, "itemCount": 4}]},
                    {"levelValue": 1, "progress": 0.5, "pointAtk": 200, "updConsumeItems": [{"itemType": 20, "itemCount": 9}]},
                    {"levelValue": 2, "pointAtk": 300}],
                "piece": {"itemType": 102, "itemCount": 20}},
                {"id": 2, "inherentAttribute": {"atk": 3}, "attrLevels": [{"levelValue": 1, "pointAtk": 7}], "starLevels": [{"levelValue": 0}], "piece": {"itemType": 102, "itemCount": 30}}]})",
            R"({"array": [{"ownerId": 1, "unlockWay": 1, "affect": 1, "unlockValue": 2, "extraSkillId": 2},
                          {"ownerId": 1, "unlockWay": 2, "affect": 2, "unlockValue": 1, "extraSkillId": 3}]})",
            R"({"array": [{"id": 1, "type": 1, "attribute": {"atk": 1000}, "battleSkillSet": [7]}, {"id": 2, "type": 1, "attribute": {"atk": 2000}, "battleSkillSet": [7, 8]},
                          {"id": 3, "type": 0, "emittingPart": [0], "shooterBuff": {"atk": 4000}, "equipConstrains": [101]}]})");
        fighters = Begin().RetrieveModel<FighterModel>();
    }

    int32_t Attack(int32_t fighter) const {
        BattleAttribute attribute;
        fighters->AddToAttribute(fighter, attribute);
        return attribute.atk;
    }

    FighterModel* fighters;
};

TEST_F(FighterModelTest, TheRowOfAStar) {
    // Rows 1 and 2 are star 1 at 0 and 0.5. A progress between them, 0.25, takes the higher row;
    // 0.75 is past both, hence -1. A difference of 0.00005 doesn't count, and a star beyond the
    // table gets the last row, 3.
    for (const auto& [star, progress, row] : {std::tuple{0, 0.0f, 0}, {1, 0.5f, 2}, {1, 0.50005f, 2}, {1, 0.25f, 2}, {1, 0.75f, -1}, {2, 0.0f, 3}, {3, 0.0f, 3}})
        EXPECT_EQ(fighters->StarAttLevelIndexOf(1, star, progress), row) << star << " " << progress;
}

TEST_F(FighterModelTest, StepsAndTheirReset) {
    const FighterModel::Entity& fighter = *fighters->GetFighterEntity(1);
    EXPECT_TRUE(fighter.owned && fighter.used && fighter.upgradable);
    player->SetItemCount(ItemType::FighterStarModule, 1);
    // Adds nothing; it is there for the change event, which SetItemCount doesn't raise.
    player->AddItemCount(ItemType::Star, 0);
    EXPECT_FALSE(fighter.starUpgradable) << "a star needs level 2";
    // There are two steps, from 1 to 3; the remaining three calls must do nothing.
    for (int i = 0; i < 5; ++i) fighters->UpgradeFighter(1);
    EXPECT_TRUE(fighter.starUpgradable);
    for (int i = 0; i < 2; ++i) fighters->UpgradeFighterStar(1);
    EXPECT_EQ(player->GetFighterRecord(1), (FighterRecord{1, 3, 1, 0.5f}));

    // Stars: 100 + 200. FighterModule: 3 from the second level step and 4 from the second star
    // step. FighterStarModule: 1 from the first star step; the 9 belong to a step that wasn't
    // made.
    const UnitData::ResetFighterData reset = fighters->CalcFighterReset(fighter);
    EXPECT_THAT(reset.returnItems,
                testing::ElementsAre(ItemBundle(ItemType::Star, 300), ItemBundle(ItemType::FighterModule, 7), ItemBundle(ItemType::FighterStarModule, 1)));
    fighters->ResetFighterData(1);
    EXPECT_EQ(fighter.level, 1);
    EXPECT_TRUE(fighters->GetResetFighterReturnItemBundle(fighter).empty());
}

TEST_F(FighterModelTest, WhatFightersBringIntoABattle) {
    EXPECT_EQ(Attack(1), 5 + 1000 + 10);
    EXPECT_EQ(Attack(2), 3) << "its own, while it isn't the player's";
    player->SetFighterRecord({1, 2, 1, 0.5f});
    EXPECT_EQ(Attack(1), 5 + 1000 + 20 + 200 + 2000);
    EXPECT_EQ(Attack(2), 3 + 2000) << "unlocked for all, whether the other is owned or not";

    // Skill 3 fits component 101 alone and belongs to fighter 1, so changing either one brings
    // nothing.
    for (const auto& [fighter, component, atk] : {std::tuple{1, 101, 4000}, {1, 301, 0}, {2, 101, 0}}) {
        ShooterBuff buff;
        fighters->AddToShooterBuff(fighter, EmittingPartType::Main, component, buff);
        EXPECT_EQ(buff.atk, atk) << fighter << " with " << component;
    }
    std::vector<int32_t> skillSets;
    fighters->GetUsedSkillSetIdsWithFighter(1, skillSets);
    // Both skills bring 7, which must appear once.
    EXPECT_THAT(skillSets, testing::ElementsAre(7, 8));
}

TEST_F(FighterModelTest, TheFighterInUseIsMarked) {
    fighters->SetFighterRecord({2, 1, 0, 0});
    player->SetUsedFighterId(2);
    EXPECT_FALSE(fighters->GetFighterEntity(1)->used);
    EXPECT_TRUE(fighters->GetFighterEntity(2)->used);
}

TEST_F(FighterModelTest, WhatTheServersRecordLacksIsNoLongerOwned) {
    player->SetFighterRecord({1, 2, 1, 0.5f});
    EXPECT_EQ(Attack(2), 3 + 2000);
    player->ClearAllFighterRecords();
    fighters->SetFighterRecord({2, 1, 0, 0});
    // The event stands for a whole new record, after which the model must drop what fighter 1 had
    // unlocked.
    player->onCoreDataChanged.Invoke(CoreDataChangeFlag::All);
    EXPECT_FALSE(fighters->GetFighterEntity(1)->owned);
    EXPECT_TRUE(fighters->GetFighterEntity(2)->owned);
    EXPECT_EQ(Attack(2), 3 + 7) << "nor is what it had unlocked for all";
}

TEST_F(FighterModelTest, TheFirstFighterThatIsOwnedBecomesPieces) {
    std::vector<ItemDropBundle> rewards{{.fighterId = 1}, {.fighterId = 2}, {.fighterId = 1}};
    ItemDropBundle fighter, pieces;
    // One call turns one fighter into pieces, in its place in the list; the second fighter 1 stays
    // as it was.
    EXPECT_TRUE(fighters->CheckAndTransferFighterToPieces(rewards, fighter, pieces));
    EXPECT_EQ(fighter.fighterId, 1);
    EXPECT_EQ(pieces, (ItemDropBundle{.itemId = 102, .itemCount = 20}));
    EXPECT_THAT(rewards, testing::ElementsAre(pieces, ItemDropBundle{.fighterId = 2}, ItemDropBundle{.fighterId = 1}));
}

}  // namespace
