// Equipment: the rows of its tables, and the pieces that a player owns.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "config/tables/AttributeLevel.hpp"
#include "config/tables/BattleAttribute.hpp"
#include "config/tables/Bundles.hpp"
#include "config/tables/EquipTypes.hpp"
#include "config/tables/ShooterBuff.hpp"

namespace KRConfig::EquipData {

// The units that a piece brings along with one fighter: drones, an armour unit.
struct CompUnit {
    int32_t fighterId = 0;
    std::vector<std::string> unitNames;
    FIELDS(fighterId, unitNames)
};

// A level inside an infinite battle, and the level of the piece that it stands for.
struct BattleAttrLevel {
    CompType equipType = CompType::Unknown;
    int32_t levelValue = 0;
    int32_t rawLevelValue = 0;
    std::vector<ItemBundle> costItems;  // the price of the step to the next
    FIELDS(equipType, levelValue, rawLevelValue, costItems)
};

// A component: one particular gun, missile, armour...
struct CompDef {
    int32_t id = 0;
    CompType compType = CompType::Unknown;
    std::string name;
    std::string desc;
    std::vector<std::string> defaultEmittingPresets;  // one pattern for each weapon part of the place it goes to
    std::vector<CompUnit> unitRes;
    std::vector<std::string> pointKeys;
    std::vector<std::string> pointNames;
    std::vector<AttributeLevel> attrLevels;  // from level 1 without a gap; `stage` is the star rating
    std::string iconRes;
    std::string typeRes;
    std::string dropRes;
    std::string effectRes;
    BattleAttribute defaultAttribute;
    ShooterBuff defaultBuff;
    UltimateSkillId ultimateSkillId = UltimateSkillId::None;
    std::vector<BattleAttrLevel> battleAttrLevels;  // the rows of its type; filled when the tables are read
    FIELDS(id, compType, name, desc, defaultEmittingPresets, unitRes, pointKeys, pointNames, attrLevels, iconRes, typeRes, dropRes, effectRes, defaultAttribute,
           defaultBuff, ultimateSkillId, battleAttrLevels)
};

struct PlaceDef {
    int32_t id = 0;  // a PlaceId
    CompType canEquipped = CompType::Unknown;
    std::vector<EmittingPartType> affectedShooters;
    FIELDS(id, canEquipped, affectedShooters)
};

// One piece. The record stores its first three members.
struct CompEntity {
    static constexpr int32_t hasSameEquip = 2, isBought = 4;

    int32_t id = 0;  // unique among a player's pieces; below 0 inside an infinite battle
    int32_t compId = 0;
    int32_t level = 0;

    const CompDef* ownerDef = nullptr;  // null if the component has left the tables
    bool upgradeable = false;
    bool locked = false;
    bool selected = false;
    bool composed = false;
    int32_t battleLevel = 0;
    std::vector<ItemBundle> battleCostItems;
    int32_t weight = 0;
    int32_t flag = 0;

    bool isArmorComp() const { return ownerDef && ownerDef->compType == CompType::Armor; }
    bool isWeaponComp() const { return ownerDef && ownerDef->compType != CompType::Armor; }
    int32_t GetWeight() const { return weight; }
    bool IsBought() const { return flag & isBought; }
    bool HasSameEquip() const { return flag & hasSameEquip; }
    FIELDS(id, compId, level)
};

using CompEntities = std::vector<std::shared_ptr<CompEntity>>;

// Three pieces made into one of the next rating.
struct ComposeData {
    CompEntities compEntities;
    std::shared_ptr<CompEntity> newCompEntity;
    std::vector<ItemBundle> returnItems;
};

// Pieces set back to the first level of their rating.
struct DecomposeData {
    CompEntities compEntities;
    std::vector<int32_t> newLevels;
    std::vector<ItemBundle> returnItems;
};

}  // namespace KRConfig::EquipData
