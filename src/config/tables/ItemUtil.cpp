/*
 * Translates between item types, their string names and their rows in the item table, and sorts
 * types into classes. Names come from a fixed list that is searched in both directions, while rows
 * are looked up in the BaseConfig handed to Init. Until Init has run, the row lookups answer as
 * they do for an unknown item.
 */
#include "config/tables/ItemUtil.hpp"

#include <array>
#include <utility>

#include "config/tables/BaseConfig.hpp"
#include "engine/core/Find.hpp"

namespace Kestrune::Data {

namespace {

using enum ItemType;

// BattleStar and EquipmentModules have no entry, so TypeToKey gives an empty name for them. Keep
// the size equal to the number of rows: a spare element would be zero-filled, and type 0 is Exp.
constexpr std::array<std::pair<ItemType, std::string_view>, 38> typeKeyMap{{
    {Money, "item_money"},
    {Exp, "item_exp"},
    {Star, "item_star"},
    {Energy, "item_energy"},
    {Reward, "item_reward"},
    {PlayerExp, "item_player_exp"},
    {Equipment, "item_equipment"},
    {MainModule, "item_main_module"},
    {AssistModule, "item_assist_module"},
    {MissileModule, "item_missile_module"},
    {ArmorModule, "item_armor_module"},
    {UVAModule, "item_UVA_module"},
    {RecoverHp, "item_recover_hp"},
    {Diamond, "item_diamond"},
    {USModule, "item_us_module"},
    {USPower, "item_us_power"},
    {FighterModule, "item_fighter_module"},
    {FighterStarModule, "item_fighter_star_module"},
    {FighterPiece1, "item_fighter_piece1"},
    {FighterPiece2, "item_fighter_piece2"},
    {FighterPiece3, "item_fighter_piece3"},
    {FighterPiece4, "item_fighter_piece4"},
    {FighterPiece5, "item_fighter_piece5"},
    {FighterPiece6, "item_fighter_piece6"},
    {FighterPiece7, "item_fighter_piece7"},
    {FighterPiece8, "item_fighter_piece8"},
    {FighterPiece9, "item_fighter_piece9"},
    {FighterPiece10, "item_fighter_piece10"},
    {FighterPiece11, "item_fighter_piece11"},
    {FighterPiece12, "item_fighter_piece12"},
    {FighterPiece13, "item_fighter_piece13"},
    {FighterPiece14, "item_fighter_piece14"},
    {ChestKey1, "item_chest_key_1"},
    {ChestKey2, "item_chest_key_2"},
    {ChestKey3, "item_chest_key_3"},
    {ChestKey4, "item_chest_key_4"},
    {ChestKey5, "item_chest_key_5"},
    {Gem, "item_gem"},
}};

// The order matters to callers, since MaterialsAndKeys and materialItemTypes hand it out
// unchanged.
constexpr std::array materials{MainModule,    AssistModule,   MissileModule,  ArmorModule,    UVAModule,      USModule,      FighterModule, FighterStarModule,
                               FighterPiece1, FighterPiece2,  FighterPiece3,  FighterPiece4,  FighterPiece5,  FighterPiece6, FighterPiece7, FighterPiece8,
                               FighterPiece9, FighterPiece10, FighterPiece11, FighterPiece12, FighterPiece13, FighterPiece14};

constexpr std::array keys{ChestKey1, ChestKey2, ChestKey3, ChestKey4, ChestKey5};

}  // namespace

// Keeps only the pointer, so the config has to outlive its use here. Each lookup reads the table
// as it is at that moment.
void ItemUtil::Init(const BaseConfig* bsConfig) { baseConfig = bsConfig; }

std::string_view ItemUtil::TypeToKey(ItemType itemType) {
    for (const auto& [type, key] : typeKeyMap)
        if (type == itemType) return key;
    return {};
}

ItemType ItemUtil::KeyToType(std::string_view key) {
    for (const auto& [type, known] : typeKeyMap)
        if (known == key) return type;
    return None;
}

ItemType ItemUtil::ToItemType(int32_t itemId) {
    const ItemDef* def = baseConfig ? baseConfig->itemDic.Find(itemId) : nullptr;
    return def ? def->type : None;
}

// Walks the rows in map order, so when several rows share a type the first one wins.
int32_t ItemUtil::ToItemId(ItemType itemType) {
    if (baseConfig)
        for (const auto& [id, def] : baseConfig->itemDic)
            if (def.type == itemType) return id;
    return -1;
}

// USModule is 15 and stands apart from the range 8 to 12, because 13 and 14 are RecoverHp and
// Diamond.
bool ItemUtil::IsEquipModule(ItemType type) { return (type >= MainModule && type <= UVAModule) || type == USModule; }
bool ItemUtil::IsFighterModule(ItemType type) { return type == FighterModule || type == FighterStarModule; }
// Relies on the pieces being numbered without a gap, 101 to 114.
bool ItemUtil::IsFighterPiece(ItemType type) { return type >= FighterPiece1 && type <= FighterPiece14; }
bool ItemUtil::IsMaterial(ItemType type) { return Contains(materials, type); }

std::span<const ItemType> ItemUtil::materialItemTypes() { return materials; }
std::span<const ItemType> ItemUtil::keysItemTypes() { return keys; }

// Lists the materials first, then the keys, then others in the given order. Nothing is filtered,
// so passing ChestKey1 would list it twice.
std::vector<ItemType> ItemUtil::MaterialsAndKeys(std::initializer_list<ItemType> others) {
    std::vector<ItemType> types(std::begin(materials), std::end(materials));
    types.insert(types.end(), std::begin(keys), std::end(keys));
    types.insert(types.end(), others);
    return types;
}

}  // namespace Kestrune::Data
