/*
 * Reads the shop and purchase tables and builds lookups over their rows. The lookups hold pointers
 * into storeItemDic and purchaseItemDic, so each read of a table rebuilds them, and the rows must
 * stay in place until then.
 */
#include "config/tables/StoreConfig.hpp"

#include "engine/core/Format.hpp"

namespace Kestrune::Data {

void StoreConfig::FromJson(const TableText& json) {
    ReadRowsById(storeItemDic, json, &StoreItemDef::id);
    storeItemDefs.clear();
    storeRowDic.Clear();
    storeItemByPurchaseIdDic.Clear();
    for (const auto& [id, item] : storeItemDic) {
        storeItemDefs.push_back(&item);
        StoreRowGroup& row = storeRowDic[item.rowid];
        row.rowId = item.rowid;
        // One active item is enough to make the whole row active.
        row.active |= item.active;
        row.itemList.push_back(&item);
        // The first item to name a purchase keeps it; 0 or less means none.
        if (item.purchaseid > 0 && !storeItemByPurchaseIdDic.Contains(item.purchaseid)) storeItemByPurchaseIdDic.Add(item.purchaseid, &item);
    }
}

const StoreItemDef* StoreConfig::GetStoreItemDefByPurchaseId(int32_t purchaseId) const {
    const auto* item = storeItemByPurchaseIdDic.Find(purchaseId);
    return item ? *item : nullptr;
}

std::vector<const StoreItemDef*> StoreConfig::GetStoreItems(StoreItemType type) const {
    std::vector<const StoreItemDef*> items = storeItemDefs;
    // Filters a copy, so storeItemDefs keeps its full list.
    std::erase_if(items, [type](const StoreItemDef* item) { return item->typeid_ != type; });
    return items;
}

void PurchaseConfig::FromJson(const TableText& defJson) {
    ReadRowsById(purchaseItemDic, defJson, &PurchaseItemDef::id);
    purchaseItemKeyDic.Clear();
    for (const auto& [id, item] : purchaseItemDic) {
        // The first row keeps a repeated key; later ones are logged and found only by id.
        if (!purchaseItemKeyDic.Contains(item.product_key)) purchaseItemKeyDic.Add(item.product_key, &item);
        else Log::Error(Format("There is have same product_key in the purchase table, the key is :{0}, The id is: {1}", item.product_key, id));
    }
}

const PurchaseItemDef* PurchaseConfig::GetPurchaseItemDef(std::string_view productKey) const {
    const auto* item = purchaseItemKeyDic.Find(productKey);
    return item ? *item : nullptr;
}

}  // namespace Kestrune::Data
