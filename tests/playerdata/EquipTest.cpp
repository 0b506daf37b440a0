// Equipment: levels and ratings, merging, setting back, places. The components have levels 1 to 7 in ratings 1 1 1, 2 2 2, 3.
#include "PlayerTest.hpp"
#include "config/Exceptions.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace {

using EquipData::CompEntity;
using EquipData::PlaceId;

// Checks the equipment rules on a player's record. A test owns pieces through Own, asks for a
// result with a Calc method and then hands that result to the matching Apply method, which changes
// the record. Since places refer to pieces by id, the tests look at both after a change: a piece
// that is gone must also leave its place.
class EquipTest : public PlayerTest {
protected:
    EquipTest() { Start(); }

    // Fetches the piece by the highest id, so it relies on new ids growing. What comes back is the
    // owned object itself: SettingBack sees its level change through this pointer.
    std::shared_ptr<CompEntity> Own(int32_t compId, int32_t level) {
        user->AcquireEquipEntity(user->GenerateEquipEntity(compId, level));
        return user->GetOwnedEquipEntity(user->GetMaxiEquipEntityId());
    }
};

TEST_F(EquipTest, LevelsAndRatings) {
    const EquipData::CompDef& def = *DataManager::Instance().equipConfig->GetCompDef(101);
    EXPECT_EQ(EquipExtension::GetLevelRange(def, 1), std::pair(1, 3));
    EXPECT_EQ(EquipExtension::GetLevelRange(def, 2), std::pair(4, 7)) << "the table's last row counts here too";
    EXPECT_EQ(EquipExtension::GetLevelRange(def, 3), std::pair(7, 7));
    EXPECT_THROW(EquipExtension::GetLevelRange(def, 4), UndefinedException);

    struct Case {
        int32_t level, rating, inRating, sizeOfRating, nextStep;
    };
    // Level 5 lies in the range 4 to 7, so it is number 5 - 4 + 1 = 2 of 7 - 4 + 1 = 4. nextStep
    // is the level whose HP is expected, at 100 HP a level: 3 is the last of its rating and goes
    // on to 6, the same place one rating higher, and 7 has no next level, hence 0.
    for (const Case& c : {Case{1, 1, 1, 3, 2}, Case{3, 1, 3, 3, 6}, Case{5, 2, 2, 4, 6}, Case{7, 3, 1, 1, 0}}) {
        const auto piece = user->GenerateEquipEntity(101, c.level);
        int32_t inRating = 0, sizeOfRating = 0;
        EquipExtension::GetLevelInRating(*piece, inRating, sizeOfRating);
        EXPECT_EQ(EquipExtension::GetRating(*piece), c.rating);
        EXPECT_EQ(inRating, c.inRating);
        EXPECT_EQ(sizeOfRating, c.sizeOfRating);
        BattleAttribute next;
        EquipExtension::AddToAttributeWithNextLevel(*piece, 1, next);
        EXPECT_EQ(next.hpMAX, c.nextStep * 100) << "from level " << c.level;
    }

    ShooterBuff buff;
    // 1.15f is a little less than 1.15, so 100 times it is just under 115 before rounding; cutting
    // off the fraction would give 114.
    EquipExtension::AddToShooterBuff(*user->GenerateEquipEntity(101, 1), 1.15f, buff);
    EXPECT_EQ(buff.atk, 115);
}

TEST_F(EquipTest, LevelsInsideAnInfiniteBattle) {
    for (const auto& [level, battleLevel] : {std::pair(1, 0), std::pair(2, 1), std::pair(3, 1), std::pair(5, 2), std::pair(7, 3)})
        EXPECT_EQ(EquipExtension::RawLevelToBattleLevel(*user->GenerateEquipEntity(101, level)), battleLevel) << level;
    CompEntity piece = *user->GenerateEquipEntity(101, 1);
    // -1 means there is no price: at 0, and again at 3 and beyond.
    for (const auto& [battleLevel, price] : {std::pair(0, -1), std::pair(1, 50), std::pair(2, 80), std::pair(3, -1), std::pair(9, -1)}) {
        piece.battleLevel = battleLevel;
        EXPECT_EQ(EquipExtension::GetBattleShopUpgCostItemCount(piece, ItemType::BattleStar), price) << battleLevel;
    }
}

TEST_F(EquipTest, ThreeBecomeOne) {
    const auto first = Own(101, 2), second = Own(101, 3), third = Own(101, 1);
    user->RefreshCanMergeComp();
    EXPECT_TRUE(user->HaveCanMergeEquipComp());
    user->UseEquipEntity(PlaceId::Main, *second);

    // The first piece is number 2 in rating 1, so the result is number 2 in rating 2, level 5. The
    // third piece is at level 1 and cost nothing, so the whole refund comes from the second.
    const EquipData::ComposeData data = user->CalcEquipCompCompose({first, second, third});
    EXPECT_EQ(data.newCompEntity->level, 5) << "the first one's place in its rating, one rating higher";
    EXPECT_THAT(data.returnItems, testing::ElementsAre(ItemBundle(ItemType::Star, 20), ItemBundle(ItemType::MainModule, 3))) << "what the others had cost";
    EXPECT_TRUE(user->ApplyComposeEquipComp(data));
    // The second piece held the place, and the new one inherits it although the first set its
    // level.
    EXPECT_EQ(user->GetUsedEquipEntity(PlaceId::Main), data.newCompEntity);
    EXPECT_FALSE(user->GetOwnedEquipEntity(first->id));
    user->UseEquipEntity(*first);
    EXPECT_EQ(user->GetUsedEquipEntity(PlaceId::Main), data.newCompEntity) << "what is gone takes nobody's place";

    const auto top = Own(101, 7);
    EXPECT_THROW(user->CalcEquipCompCompose({top, Own(101, 7), Own(101, 7)}), UndefinedException);
    user->RefreshCanMergeComp();
    EXPECT_FALSE(user->HaveCanMergeEquipComp()) << "three at the top can't be merged";
}

TEST_F(EquipTest, SettingBack) {
    const auto piece = Own(101, 6), fresh = Own(101, 4);
    // Setting back leads to the first level of the same rating: 6 falls to 4, while 4 stays and
    // returns nothing.
    const EquipData::DecomposeData data = user->CalcEquipCompDecompose({piece, fresh});
    EXPECT_THAT(data.newLevels, testing::ElementsAre(4, 4));
    EXPECT_THAT(data.returnItems, testing::ElementsAre(ItemBundle(ItemType::Star, 20), ItemBundle(ItemType::MainModule, 9)));
    user->ApplyDecomposeEquipComp(data);
    EXPECT_EQ(piece->level, 4);
    EXPECT_TRUE(user->GetDecomposeItemBundle(false, {piece}).empty());
}

TEST_F(EquipTest, Places) {
    const auto drone = Own(401, 1), gun = Own(101, 1);
    EXPECT_TRUE(user->NeedChosePlaceForChangeEquip(*drone));
    EXPECT_FALSE(user->NeedChosePlaceForChangeEquip(*gun));
    user->UseEquipEntity(PlaceId::UAV_R, *drone);
    user->UseEquipEntity(*gun);
    EXPECT_THAT(user->GetUsedEquipRecord(), testing::ElementsAre(EquipUsedRecord{1, gun->id}, EquipUsedRecord{3, 2}, EquipUsedRecord{6, drone->id}));
    EXPECT_EQ(reports->lines.back(), R"(user {"Place_1":"101_1_1"})");
    user->UseEquipEntity(PlaceId::UAV_L, *drone);
    EXPECT_EQ(user->GetUsedEquipEntityId(PlaceId::UAV_R), -1) << "it can't be on both sides";
    user->UnuseEquipEntity(*gun);
    user->UnuseEquipEntity(*gun);
    EXPECT_EQ(user->GetUsedEquipEntityId(PlaceId::Main), -1);
    EXPECT_EQ(reports->lines.back(), R"(user {"Place_1":"0_0_0"})");
}

TEST_F(EquipTest, TheBadgeWaitsForThePrice) {
    // Empties the places first, so that the badge depends on this one piece.
    user->ReplaceAllUsedEquipEntities({});
    user->UseEquipEntity(*Own(101, 6));
    EXPECT_FALSE(user->HaveUpgradeableEquipComp());
    user->AddItemCount(ItemType::MainModule, 6, true);
    EXPECT_TRUE(user->HaveUpgradeableEquipComp());
}

// A piece whose component has left the tables stays owned, should it come back, and nothing that reads the rows minds it. But it no
// longer keeps a place from a gun that fires, and no list shows it.
TEST_F(EquipTest, APieceWithoutAComponent) {
    const auto piece = Own(999, 3);
    EXPECT_FALSE(piece->ownerDef);
    user->UseEquipEntity(*piece);
    user->RefreshCanMergeComp();
    EXPECT_FALSE(user->HaveCanMergeEquipComp());
    EXPECT_FALSE(user->HaveUpgradeableEquipComp());
    // Without a component there is no rating to fall back to, so the level stays 3.
    EXPECT_EQ(user->CalcEquipCompDecompose({piece}).newLevels, std::vector{3});
    BattleAttribute attribute;
    EquipExtension::AddToAttributeWithNextLevel(*piece, 1, attribute);
    EXPECT_EQ(attribute.hpMAX, 0);

    // Puts the piece into its place directly, so that the next start has to clear it.
    user->ReplaceAllUsedEquipEntities({{PlaceId::Main, piece->id}});
    EXPECT_TRUE(Start().GetOwnedEquipEntity(piece->id));
    EXPECT_EQ(user->GetUsedEquipEntityId(PlaceId::Main), -1);
    EquipData::CompEntities unused;
    user->GetUnusedEquipEntities(unused);
    EXPECT_FALSE(std::ranges::count(unused, piece->id, &CompEntity::id));
}

TEST_F(EquipTest, TheScreenOpensOnce) {
    EXPECT_TRUE(user->EquipNavToggleLocked());
    Own(101, 1);
    EXPECT_FALSE(user->EquipNavToggleLocked()) << "more than the first two pieces";
    // With this set to true the screen stays open even when no piece is owned.
    user->SetIsEquipLocked(true);
    user->ReplaceAllOwnedEquipEntities({});
    EXPECT_FALSE(user->EquipNavToggleLocked());
}

}  // namespace
