/*
 * Loads five tables into maps by id and answers lookups in them, up to drawing a drop from a
 * group. An unknown item, or a drop that a group names but the table lacks, throws; an unknown
 * group or event is logged and gives null. The returned pointers lead into the maps, so they must
 * not be kept across another FromJson.
 */
#include "config/tables/BaseConfig.hpp"

#include "config/Exceptions.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/WeightedPick.hpp"
#include "engine/core/Format.hpp"

namespace Kestrune::Data {

void BaseConfig::FromJson(const TableText& itemJson, const TableText& itemDropJson, const TableText& itemDropGroupJson, const TableText& firebaseEventJson,
                          const TableText& objPreviewJson) {
    // The tables are read one after another: if one throws, the maps before it hold new rows and
    // those after it still hold the old ones.
    ReadRowsById(itemDic, itemJson, &ItemDef::id);
    ReadRowsById(itemDropDic, itemDropJson, &ItemDropConf::id);
    ReadRowsById(itemDropGroupDic, itemDropGroupJson, &ItemDropConfGroup::id);
    ReadRowsById(firebaseCustomEventDic, firebaseEventJson, &FirebaseCustomEventDefs::id);
    ReadRowsById(objPreviewDic, objPreviewJson, &ObjPreviewDef::id);
}

const ItemDef* BaseConfig::GetItemDef(int32_t id) const {
    if (const ItemDef* def = itemDic.Find(id)) return def;
    throw UndefinedException(Format("Not found Item definition, id={0}.", id));
}

const ItemDef* BaseConfig::GetItemDef(ItemType type) const { return GetItemDef(ItemUtil::ToItemId(type)); }

// Both ends are excluded: 101 to 199 count, 100 and 200 don't.
bool BaseConfig::IsItemTypeFighterPuzzle(ItemType itemType) { return int32_t(itemType) > 100 && int32_t(itemType) < 200; }

const ItemDropConfGroup* BaseConfig::GetItemDropGroup(int32_t id) const {
    const ItemDropConfGroup* group = itemDropGroupDic.Find(id);
    if (!group) Log::Error(Format("<color=red>Not found ItemDropGroup definition, id={0}.</color>", id));
    return group;
}

const ItemDropConf* BaseConfig::GetItemDropConf(int32_t groupId) const {
    const ItemDropConfGroup* group = GetItemDropGroup(groupId);
    if (!group || group->DropID.empty()) return nullptr;
    // A single id of 0 or less stands for no drop. In a longer list such an id is looked up like
    // the others and throws if no row has it.
    if (group->DropID.size() == 1 && group->DropID[0] <= 0) return nullptr;

    std::vector<const ItemDropConf*> drops;
    for (const int32_t id : group->DropID) {
        const ItemDropConf* drop = itemDropDic.Find(id);
        if (!drop) throw UndefinedException(Format("Not found ItemDropBundle definition, id={0}.", groupId));
        drops.push_back(drop);
    }
    // A lone drop is returned without a draw, so its weight plays no part; PickByWeight sees only
    // lists of two or more.
    return drops.size() == 1 ? drops[0] : PickByWeight<ItemDropConf>(drops);
}

std::vector<ItemDropBundle> BaseConfig::GetItemDropDefFromItemBundle(std::span<const ItemBundle> bundles) const {
    std::vector<ItemDropBundle> rewards;
    // Going through GetItemDef turns the type into an id and also proves that the item exists: one
    // unknown type throws, and no partial list is returned.
    for (const ItemBundle& bundle : bundles) rewards.push_back({.itemId = GetItemDef(bundle.itemType)->id, .itemCount = bundle.itemCount});
    return rewards;
}

// Views the bundle as a span of length one, so both overloads share the same conversion.
std::vector<ItemDropBundle> BaseConfig::GetItemDropDefFromItemBundle(const ItemBundle& bundle) const { return GetItemDropDefFromItemBundle(std::span(&bundle, 1)); }

const FirebaseCustomEventDefs* BaseConfig::GetFirebaseCustomEventDef(int32_t id) const {
    const FirebaseCustomEventDefs* def = firebaseCustomEventDic.Find(id);
    if (!def) Log::Error(Format("<color=red>Not found FirebaseCustomEventDefs definition, id={0}.</color>", id));
    return def;
}

}  // namespace Kestrune::Data
