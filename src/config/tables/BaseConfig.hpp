// Items, what can drop and how often, the custom events of the reports, and preview pictures.
#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/Bundles.hpp"

namespace KRConfig {

// A kind of item; pickups in a battle are made from these rows.
struct ItemDef {
    int32_t id = 0;
    ItemType type = ItemType::None;
    std::string nameKey;
    std::string desc;
    int32_t value = 0;    // what one pickup is worth: stars, or HP
    std::string res;      // the pickup's template
    std::string resName;  // its name without the folders
    std::string iconRes;
    float during = 0;
    bool isLand = false;
    bool isSuction = false;
    bool isAutoSuction = false;
    std::string collectEffect;
    std::string usedEffect;
    std::vector<int32_t> soundID;
    int32_t poolCount = 0;

    void AfterRead() { resName = res.substr(res.rfind('/') + 1); }
    FIELDS(id, type, nameKey, desc, value, res, iconRes, during, isLand, isSuction, isAutoSuction, collectEffect, usedEffect, soundID, poolCount)
};

struct ItemDropConf {
    int32_t id = 0;
    int32_t dropWeight = 0;
    int32_t itemId = 0;  // one of these three ids is above 0
    int32_t equipId = 0;
    int32_t gemId = 0;
    int32_t countMin = 0;
    int32_t countMax = 0;

    int32_t GetWeight() const { return dropWeight; }
    FIELDS(id, dropWeight, itemId, equipId, gemId, countMin, countMax)
};

struct ItemDropConfGroup {
    int32_t id = 0;
    float dropProb = 0;  // the chance that anything drops at all
    std::vector<int32_t> DropID;
    FIELDS(id, dropProb, DropID)
};

struct FirebaseCustomEventDefs {
    int32_t id = 0;
    std::string name;
    int32_t event_type = 0;
    int32_t param1 = 0;
    int32_t param2 = 0;
    FIELDS(id, name, event_type, param1, param2)
};

struct ObjPreviewDef {
    int32_t id = 0;
    std::string atlas_path;
    std::string file_name;
    FIELDS(id, atlas_path, file_name)
};

}  // namespace KRConfig

namespace Kestrune::Data {

class BaseConfig {
public:
    void FromJson(const TableText& itemJson, const TableText& itemDropJson, const TableText& itemDropGroupJson, const TableText& firebaseEventJson,
                  const TableText& objPreviewJson);

    // Throw UndefinedException without such an item.
    const ItemDef* GetItemDef(int32_t id) const;
    const ItemDef* GetItemDef(ItemType type) const;
    static bool IsItemTypeFighterPuzzle(ItemType itemType);

    const ItemDropConfGroup* GetItemDropGroup(int32_t id) const;
    const ItemDropConf* GetItemDropConf(int32_t groupId) const;  // draws one drop of the group by weight; null if nothing drops

    // Turns prices and gifts into rewards.
    std::vector<ItemDropBundle> GetItemDropDefFromItemBundle(std::span<const ItemBundle> bundles) const;
    std::vector<ItemDropBundle> GetItemDropDefFromItemBundle(const ItemBundle& bundle) const;

    const ObjPreviewDef* GetObjPreviewDef(int32_t id) const { return objPreviewDic.Find(id); }
    const FirebaseCustomEventDefs* GetFirebaseCustomEventDef(int32_t id) const;

    OrderedMap<int32_t, ItemDef> itemDic;
    OrderedMap<int32_t, ItemDropConf> itemDropDic;
    OrderedMap<int32_t, ItemDropConfGroup> itemDropGroupDic;
    OrderedMap<int32_t, FirebaseCustomEventDefs> firebaseCustomEventDic;
    OrderedMap<int32_t, ObjPreviewDef> objPreviewDic;
};

}  // namespace Kestrune::Data
