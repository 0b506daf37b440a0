// Finds for an item type its row in the item table, the name by which servers and reports know it, and its class (material,
// piece, key).
#pragma once
#include <cstdint>
#include <initializer_list>
#include <span>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/ItemType.hpp"

namespace Kestrune::Data {

class BaseConfig;

class ItemUtil {
public:
    static void Init(const BaseConfig* bsConfig);  // before the item table is read

    static std::string_view TypeToKey(ItemType itemType);  // Star: "item_star"; empty for a type without a name
    static ItemType KeyToType(std::string_view key);       // None for an unknown one
    static ItemType ToItemType(int32_t itemId);            // None for an unknown one
    static int32_t ToItemId(ItemType itemType);            // the first row of the type; -1 without one

    static bool IsEquipModule(ItemType type);
    static bool IsFighterModule(ItemType type);
    static bool IsFighterPiece(ItemType type);
    static bool IsMaterial(ItemType type);

    static std::span<const ItemType> materialItemTypes();
    static std::span<const ItemType> keysItemTypes();
    static std::vector<ItemType> MaterialsAndKeys(std::initializer_list<ItemType> others = {});  // what a row of battle rewards shows

private:
    static inline const BaseConfig* baseConfig = nullptr;
};

}  // namespace Kestrune::Data
