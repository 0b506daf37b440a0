// The shop: what lies in its rows, and the products that are bought with money.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/Bundles.hpp"

namespace KRConfig {

ENUM(StoreItemType, ChestItem = 1, SubscriptItem, DiamondItem, StarItem)

struct StoreItemDef {
    int32_t id = 0;
    StoreItemType typeid_ = StoreItemType(0);
    int32_t rowid = 0;     // where the shop shows it
    ItemBundle price;      // of type Money: a product of the phone's store
    int32_t duration = 0;  // of a subscription, in seconds; -1 endless
    std::string itemname;
    std::string desc;
    ItemBundle number;
    ItemBundle bonusnumber;  // granted on top the first time
    bool active = false;
    int32_t purchaseid = 0;  // its row in PurchaseConfig; 0: none
    float dingjia = 0;       // the list price
    std::string promLabel;
    std::string viewPrice;

    bool IsBonusNumberAvailable() const { return bonusnumber.itemCount != 0 || int32_t(bonusnumber.itemType) != 0; }
    bool IsEndLessDuration() const { return duration == -1; }
    FIELDS(id, typeid_, rowid, price, duration, itemname, desc, number, bonusnumber, active, purchaseid, dingjia, promLabel, viewPrice)
};

// The items that the shop shows side by side.
struct StoreRowGroup {
    int32_t rowId = 0;
    bool active = false;  // any of its items is active
    std::vector<const StoreItemDef*> itemList;
};

// A product of the phone's store. It grants a fighter, or the shop item that names it.
struct PurchaseItemDef {
    int32_t id = 0;
    std::string product_key;
    std::string product_type;
    std::string payout_type;
    std::string payout_subtype;
    std::string ios_product_id;
    std::string android_product_id;
    FIELDS(id, product_key, product_type, payout_type, payout_subtype, ios_product_id, android_product_id)
};

}  // namespace KRConfig

namespace Kestrune::Data {

class StoreConfig {
public:
    void FromJson(const TableText& json);

    const StoreItemDef* GetStoreItemDef(int32_t itemId) const { return storeItemDic.Find(itemId); }
    const StoreItemDef* GetStoreItemDefByPurchaseId(int32_t purchaseId) const;
    std::vector<const StoreItemDef*> GetStoreItems(StoreItemType type) const;

    OrderedMap<int32_t, StoreItemDef> storeItemDic;
    OrderedMap<int32_t, StoreRowGroup> storeRowDic;
    OrderedMap<int32_t, const StoreItemDef*> storeItemByPurchaseIdDic;
    std::vector<const StoreItemDef*> storeItemDefs;
};

class PurchaseConfig {
public:
    void FromJson(const TableText& defJson);

    const PurchaseItemDef* GetPurchaseItemDef(int32_t id) const { return purchaseItemDic.Find(id); }
    const PurchaseItemDef* GetPurchaseItemDef(std::string_view productKey) const;

    OrderedMap<int32_t, PurchaseItemDef> purchaseItemDic;
    OrderedMap<std::string, const PurchaseItemDef*> purchaseItemKeyDic;
};

}  // namespace Kestrune::Data
