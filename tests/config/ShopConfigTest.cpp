// Shop, products and activities: what is put together while the tables are read.
#include <gmock/gmock.h>

#include "config/tables/ActivityConfig.hpp"
#include "config/tables/StoreConfig.hpp"

using namespace Kestrune;

namespace {

TEST(ShopConfigTest, RowsAndProducts) {
    StoreConfig store;
    // Row 1 of the shop holds one inactive and one active item, and both belong to product 5; item
    // 3 leaves out active and the product.
    store.FromJson(R"({"array": [
        {"id": 1, "typeid": 1, "rowid": 1, "active": false, "purchaseid": 5, "bonusnumber": {"itemType": 1, "itemCount": 0}},
        {"id": 2, "typeid": 3, "rowid": 1, "active": true, "purchaseid": 5, "bonusnumber": {"itemType": 0, "itemCount": 0}},
        {"id": 3, "typeid": 3, "rowid": 2}]})");
    // One active item is enough to make the whole row active, whatever the order.
    EXPECT_TRUE(store.storeRowDic.At(1).active);
    EXPECT_FALSE(store.storeRowDic.At(2).active);
    EXPECT_EQ(store.GetStoreItemDefByPurchaseId(5)->id, 1) << "the first of a product counts";
    EXPECT_EQ(store.GetStoreItems(StoreItemType::DiamondItem).size(), 2u);
    // Both items have a count of 0, so it is the item type that makes the difference here.
    EXPECT_TRUE(store.GetStoreItemDef(1)->IsBonusNumberAvailable());
    EXPECT_FALSE(store.GetStoreItemDef(2)->IsBonusNumberAvailable());

    PurchaseConfig purchase;
    LogCapture log;
    // The second row with the same key is logged but not dropped: the key leads to the first row,
    // while the id 2 still finds its own.
    purchase.FromJson(R"({"array": [{"id": 1, "product_key": "a"}, {"id": 2, "product_key": "a"}]})");
    EXPECT_THAT(log.errors(), testing::HasSubstr("There is have same product_key in the purchase table, the key is :a, The id is: 2"));
    EXPECT_EQ(purchase.GetPurchaseItemDef("a")->id, 1);
    EXPECT_EQ(purchase.GetPurchaseItemDef(2)->id, 2);
}

TEST(ShopConfigTest, ActivitiesByGroup) {
    ActivityConfig activities;
    activities.FromJson(R"({"array": [{"id": 1, "group": 0, "stageId": 90001}, {"id": 2, "group": 8, "stageId": 90001}, {"id": 3, "group": 7}, {"id": 4, "group": 8}]})");
    // Group 0 means no group, so activity 1 isn't listed. Group 8 begins with activity 2 and group
    // 7 with 3; the result isn't sorted by group number.
    EXPECT_THAT(activities.firstActivityIds, testing::ElementsAre(2, 3));
    EXPECT_EQ(activities.GetGroupDefByFirstActivity(2)->ActivityIndexOf(4), 1);
    int32_t id = 0;
    EXPECT_TRUE(activities.GetActivityIdFromStageId(90001, id));
    // Activities 1 and 2 share the stage, and the first counts even though it has no group.
    EXPECT_EQ(id, 1);
    EXPECT_FALSE(activities.GetActivityIdFromStageId(5, id));
    // A failed look-up overwrites the caller's variable with -1 instead of leaving the earlier 1
    // in it.
    EXPECT_EQ(id, -1);
}

}  // namespace
