/*
 * Keeps item counts by name in dic and converts them from and to item bundles and two forms of
 * JSON. The free functions FromJson and ToJson work through the fixed list of members, while the
 * class's own ToJson and FromJsonOverwrite take the names as they come. Every reader clears dic
 * before it fills it, so old and new counts are never merged.
 */
#include "playerdata/records/ItemData.hpp"

#include <array>

#include "config/tables/ItemUtil.hpp"

namespace Kestrune::Data::RmtUserData {

namespace {

// The order here is the order on the wire. The size is written out: a name too many doesn't
// compile, but one too few does, and leaves an empty name at the end that ToJson would write as a
// member.
constexpr std::array<std::string_view, 30> members{"item_UVA_module",
                                                   "item_armor_module",
                                                   "item_assist_module",
                                                   "item_diamond",
                                                   "item_main_module",
                                                   "item_missile_module",
                                                   "item_us_module",
                                                   "item_energy",
                                                   "item_star",
                                                   "item_fighter_module",
                                                   "item_fighter_star_module",
                                                   "item_fighter_piece1",
                                                   "item_fighter_piece2",
                                                   "item_fighter_piece3",
                                                   "item_fighter_piece4",
                                                   "item_fighter_piece5",
                                                   "item_fighter_piece6",
                                                   "item_fighter_piece7",
                                                   "item_fighter_piece8",
                                                   "item_fighter_piece9",
                                                   "item_fighter_piece10",
                                                   "item_fighter_piece11",
                                                   "item_fighter_piece12",
                                                   "item_fighter_piece13",
                                                   "item_fighter_piece14",
                                                   "item_chest_key_1",
                                                   "item_chest_key_2",
                                                   "item_chest_key_3",
                                                   "item_chest_key_4",
                                                   "item_chest_key_5"};

// A null pointer counts as 0, and a number outside int32_t stops at its limit: 3000000000 becomes
// 2147483647.
int32_t CountOf(const JsonValue* value) { return value ? int32_t(std::clamp<int64_t>(value->AsInt(), INT32_MIN, INT32_MAX)) : 0; }

}  // namespace

std::span<const std::string_view> ItemData::Names() { return members; }

int32_t ItemData::Get(std::string_view key) const {
    const int32_t* count = dic.Find(key);
    return count ? *count : 0;
}

// Asks for presence, not for a count above 0: an item stored with count 0 is still had.
bool ItemData::Has(ItemType type) const { return dic.Contains(ItemUtil::TypeToKey(type)); }

void ItemData::FromItemBundlesOverwrite(std::span<const ItemBundle> bundles) {
    dic.Clear();
    for (const ItemBundle& bundle : bundles) {
        const std::string_view key = ItemUtil::TypeToKey(bundle.itemType);
        // A skipped bundle doesn't erase an earlier one of its type: counts 5 and then 0 leave 5.
        if (bundle.itemCount >= 1 && !key.empty()) dic[key] = bundle.itemCount;
    }
}

std::vector<ItemBundle> ItemData::ToItemBundles() const {
    std::vector<ItemBundle> bundles;
    for (const auto& [key, count] : dic)
        if (const ItemType type = ItemUtil::KeyToType(key); count > 0 && type != ItemType::None) bundles.emplace_back(type, count);
    return bundles;
}

std::string ItemData::ToJson() const {
    JsonValue json = JsonValue::Object();
    for (const auto& [key, count] : dic) json.Set(key, count);
    return WriteJson(json);
}

// Accepts names outside the fixed list too. Parsed text without members leaves dic empty.
void ItemData::FromJsonOverwrite(std::string_view json) {
    const JsonValue parsed = ParseJson(json);
    dic.Clear();
    for (const JsonValue::Member& member : parsed.members) dic[member.name] = CountOf(&member.value);
}

bool FromJson(ItemData& to, const JsonValue& from) {
    // Returns before the clearing, so a value that isn't an object leaves the old counts in place.
    if (!from.IsObject()) return false;
    to.dic.Clear();
    bool areCounts = true;
    for (const std::string_view member : members) {
        const JsonValue* count = from.Find(member);
        // A missing or null member stays out of dic, so Get gives 0 for it and Has gives false.
        if (!count || count->IsNull()) continue;
        // A count that isn't a number makes the result false but doesn't stop the loop: the
        // members after it are still read, so false doesn't mean that nothing changed.
        areCounts &= count->IsNumber();
        to.dic[member] = CountOf(count);
    }
    return areCounts;
}

// Names in dic that the fixed list lacks are dropped. Absent ones are written as 0, so after a
// round trip through FromJson they are present, and Has finds them.
JsonValue ToJson(const ItemData& from) {
    JsonValue json = JsonValue::Object();
    json.members.reserve(members.size());
    for (const std::string_view member : members) json.members.push_back({std::string(member), 0, from.Get(member)});
    return json;
}

}  // namespace Kestrune::Data::RmtUserData
