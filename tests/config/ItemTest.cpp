// Item identity, rewards, and the draws of drops and chests.
#include <gmock/gmock.h>

#include "config/Exceptions.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "engine/core/Random.hpp"

using namespace Kestrune;

namespace {

// Rows 32 and 33 share type 14, so a look-up by type has to choose between two rows. Only row 31
// has a path in front of its resource name.
constexpr const char* items = R"({"array": [
    {"id": 31, "type": 1, "res": "Prefabs/Item/Star"},
    {"id": 32, "type": 14, "res": "Diamond"},
    {"id": 33, "type": 14}]})";

constexpr const char* drops = R"({"array": [
    {"id": 1, "dropWeight": 1, "itemId": 31}, {"id": 2, "dropWeight": 1, "itemId": 32}, {"id": 3, "dropWeight": 2, "itemId": 33},
    {"id": 4, "dropWeight": 0, "itemId": 31}]})";

// The groups stand for different cases: several drops, a single one, the id 0, a weightless drop
// in front, a drop 9 that no row defines, and an empty list.
constexpr const char* groups = R"({"array": [
    {"id": 1, "DropID": [1, 2, 3]}, {"id": 2, "DropID": [2]}, {"id": 3, "DropID": [0]}, {"id": 4, "DropID": [4, 2]}, {"id": 5, "DropID": [9]},
    {"id": 6, "DropID": []}]})";

constexpr const char* noRows = R"({"array": []})";

class ItemTest : public testing::Test {
protected:
    ItemTest() {
        // ItemUtil gets the pointer before the rows are read and finds them through it later.
        ItemUtil::Init(&config);
        config.FromJson(items, drops, groups, noRows, noRows);
    }
    ~ItemTest() override {
        // This body runs before the member config is destroyed, so ItemUtil lets go of the pointer
        // while it is still valid.
        ItemUtil::Init(nullptr);
        Random::Script({});
    }

    BaseConfig config;
};

TEST_F(ItemTest, TypesAndTheirIdsAndKeys) {
    EXPECT_EQ(ItemUtil::ToItemId(ItemType::Diamond), 32) << "the first row of a type";
    EXPECT_EQ(ItemUtil::ToItemId(ItemType::Energy), -1);
    EXPECT_EQ(ItemUtil::ToItemType(33), ItemType::Diamond);
    EXPECT_EQ(ItemUtil::TypeToKey(ItemType::UVAModule), "item_UVA_module");
    EXPECT_EQ(ItemUtil::KeyToType("item_gem"), ItemType::Gem);
    EXPECT_EQ(ItemUtil::KeyToType("item_uva_module"), ItemType::None);
    EXPECT_EQ(ItemUtil::KeyToType(""), ItemType::None);

    const auto isMaterial = [](int32_t type) { return ItemUtil::IsMaterial(ItemType(type)); };
    std::vector<int32_t> materials;
    // The range reaches past both ends of the materials and over the gaps between them, so a
    // border that is off by one shows up as an extra or a missing number.
    for (int32_t type = -1; type < 130; ++type)
        if (isMaterial(type)) materials.push_back(type);
    EXPECT_THAT(materials, testing::ElementsAre(8, 9, 10, 11, 12, 15, 19, 20, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112, 113, 114));
    EXPECT_FALSE(ItemUtil::IsFighterPiece(ItemType(115)));
    EXPECT_TRUE(BaseConfig::IsItemTypeFighterPuzzle(ItemType(115)));

    EXPECT_EQ(config.GetItemDef(31)->resName, "Star");
    EXPECT_EQ(config.GetItemDef(ItemType::Diamond)->resName, "Diamond");
    // A type without a row throws here, while ToItemId answers -1.
    EXPECT_THROW(config.GetItemDef(ItemType::Money), UndefinedException);
}

TEST_F(ItemTest, Rewards) {
    EXPECT_EQ(ItemBundle(ItemType::Energy, 5).ToItemDropBundle(), (ItemDropBundle{.itemId = -1, .itemCount = 5}));
    EXPECT_EQ((ItemRewardConf{.itemType = ItemType::Star, .itemCount = 7}.ToItemDropBundle()), (ItemDropBundle{.itemId = 31, .itemCount = 7}));

    // With both ids set, superiorType decides for the equipment, but ToString still speaks of the
    // item.
    const ItemDropBundle both{.itemId = 1, .equipId = 2};
    EXPECT_EQ(both.superiorType(), SuperiorItemType::Equip);
    EXPECT_EQ(both.ToString(), "ItemDropBundle is Item. itemId=1, itemCount=0");
}

TEST_F(ItemTest, DropsAreDrawnByWeight) {
    // Of the weights 1, 1 and 2 the numbers 1 to 4 are drawn.
    const auto idOf = [](const ItemDropConf* drop) { return drop ? drop->id : 0; };
    std::vector<int32_t> drawn;
    // The running sums are 1, 2 and 4, and a number goes to the first drop whose sum is above it:
    // 1 gives drop 2, 2 and 3 give drop 3, and 4, which no sum exceeds, comes back to drop 1.
    Random::Script({1, 2, 3, 4});
    for (int i = 0; i < 4; ++i) drawn.push_back(idOf(config.GetItemDropConf(1)));
    EXPECT_THAT(drawn, testing::ElementsAre(2, 3, 3, 1));

    EXPECT_EQ(idOf(config.GetItemDropConf(2)), 2) << "the only one comes without a draw";
    EXPECT_EQ(config.GetItemDropConf(3), nullptr);
    EXPECT_EQ(config.GetItemDropConf(6), nullptr);
    // A missing drop inside a group throws; a missing group, like 77 below, is logged and gives
    // null.
    EXPECT_THROW(config.GetItemDropConf(5), UndefinedException);

    // The sums are 0 and 1, so the number 1 comes back to the front of the list, where drop 4 has
    // to be passed over.
    Random::Script({1});
    EXPECT_EQ(idOf(config.GetItemDropConf(4)), 2) << "one without a weight never comes, also when it is the first";

    LogCapture log;
    EXPECT_EQ(config.GetItemDropConf(77), nullptr);
    EXPECT_THAT(log.errors(), testing::HasSubstr("Not found ItemDropGroup definition, id=77."));
}

TEST_F(ItemTest, ChestsHoldWhatThePlayerMayGet) {
    OpenChestChanceConfig chances;
    int32_t finished = 0;
    // The lambda holds finished by reference, so the assignments below change which rows are
    // allowed without reading the table again.
    chances.isStageFinished = [&finished](int32_t stage) { return stage <= finished; };
    chances.FromJson(R"({"array": [
        {"id": 1, "chestID": 1, "weights": 10, "requirement": 10003}, {"id": 2, "chestID": 2, "weights": 10},
        {"id": 3, "chestID": 1, "weights": 30, "requirement": 10005}]})");

    EXPECT_EQ(chances.OpenRandomChest(OpenChestType::FreeLowEquip), nullptr);
    finished = 10003;
    EXPECT_EQ(chances.OpenRandomChest(OpenChestType::FreeLowEquip)->id, 1);
    finished = 10005;
    // Both rows of this chest are allowed now, with the sums 10 and 40: the number 40 comes back
    // to row 1, and 10 goes on to row 3.
    Random::Script({40, 10});
    std::vector<const OpenChestChanceDef*> drawn;
    chances.OpenRandomChestMultiple(OpenChestType::FreeLowEquip, 2, drawn);
    EXPECT_EQ(drawn[0]->id, 1);
    EXPECT_EQ(drawn[1]->id, 3);
    EXPECT_EQ(chances.OpenRandomChest(OpenChestType::ChestKey1), nullptr);
}

}  // namespace
