// Amounts and rewards: small values that tables, the player's record, events and screens hand round.
#pragma once
#include <concepts>
#include <cstdint>
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/ItemType.hpp"
#include "engine/core/Record.hpp"

namespace KRConfig {

// One granted reward. Exactly one of itemId, equipId, fighterId and gemId is above 0.
struct ItemDropBundle {
    int32_t itemId = 0;  // the row in the item table
    int32_t itemCount = 0;
    int32_t equipId = 0;  // an equipment component
    int32_t equipLv = 0;
    int32_t equipCount = 0;
    int32_t gemId = 0;
    int32_t gemCount = 0;
    int32_t fighterId = 0;
    int32_t fighterStar = 0;
    int32_t fighterLv = 0;

    SuperiorItemType superiorType() const;
    bool isEquip() const { return equipId > 0; }
    bool isItem() const { return itemId > 0; }
    bool isFighter() const { return fighterId > 0; }
    bool isGem() const { return gemId > 0; }
    std::vector<ItemDropBundle> ToArray() const { return {*this}; }
    std::string ToString() const;
    bool operator==(const ItemDropBundle&) const = default;
    FIELDS(itemId, itemCount, equipId, equipLv, equipCount, gemId, gemCount, fighterId, fighterStar, fighterLv)
};

// A price, or an amount of one item type.
struct ItemBundle {
    ItemType itemType = ItemType::Exp;
    int32_t itemCount = 0;

    ItemBundle() = default;
    ItemBundle(ItemType type, int32_t count) : itemType(type), itemCount(count) {}
    ItemBundle(int32_t type, int32_t count) : ItemBundle(ItemType(type), count) {}

    int32_t GetId() const { return int32_t(itemType); }
    int32_t GetCount() const { return itemCount; }
    SuperiorItemType GetBundleType() const { return SuperiorItemType::Item; }
    std::vector<ItemBundle> ToArray() const { return {*this}; }
    ItemDropBundle ToItemDropBundle() const;
    std::string ToString() const;
    bool operator==(const ItemBundle&) const = default;
    FIELDS(itemType, itemCount)
};

// A reward as tables write it: an item may be named by its id or, with itemId 0, by its type.
struct ItemRewardConf {
    int32_t itemId = 0;
    ItemType itemType = ItemType::Exp;
    int32_t itemCount = 0;
    int32_t equipId = 0;
    int32_t equipLv = 0;
    int32_t equipCount = 0;
    int32_t fighterId = 0;
    int32_t fighterStar = 0;
    int32_t fighterLv = 0;

    ItemDropBundle ToItemDropBundle() const;
    FIELDS(itemId, itemType, itemCount, equipId, equipLv, equipCount, fighterId, fighterStar, fighterLv)
};

// What a reward's cell on a screen shows.
struct ItemViewInfo {
    int32_t id = 0;
    std::string nameKey;
    int32_t count = 0;
    int32_t rating = 0;
    std::string spriteName;
    std::string spritePath;
    std::string spriteFullPath;
    SuperiorItemType superiorItemType = SuperiorItemType::None;

    bool isEquip() const { return superiorItemType == SuperiorItemType::Equip; }
    bool isItem() const { return superiorItemType == SuperiorItemType::Item; }
    bool isFighter() const { return superiorItemType == SuperiorItemType::Fighter; }
    bool isGem() const { return superiorItemType == SuperiorItemType::Gem; }
};

}  // namespace KRConfig

namespace Kestrune::Data {

// A counted line of a reward.
template <class T>
concept IBundle = requires(const T& bundle) {
    { bundle.GetId() } -> std::convertible_to<int32_t>;
    { bundle.GetCount() } -> std::convertible_to<int32_t>;
    { bundle.GetBundleType() } -> std::same_as<SuperiorItemType>;
};

// An amount of one equipment component.
struct EquipItemBundle {
    int32_t compId = 0;
    int32_t itemCount = 0;

    int32_t GetId() const { return compId; }
    int32_t GetCount() const { return itemCount; }
    SuperiorItemType GetBundleType() const { return SuperiorItemType::Equip; }
    bool operator==(const EquipItemBundle&) const = default;
    FIELDS(compId, itemCount)
};

// An amount of one gem.
struct GemBundle {
    int32_t compId = 0;
    int32_t itemCount = 0;

    int32_t GetId() const { return compId; }
    int32_t GetCount() const { return itemCount; }
    SuperiorItemType GetBundleType() const { return SuperiorItemType::Gem; }
    bool operator==(const GemBundle&) const = default;
    FIELDS(compId, itemCount)
};

}  // namespace Kestrune::Data
