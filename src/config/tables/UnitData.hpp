// Fighters and the values of battle units: the rows of their tables, and a fighter's state as screens see it.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/tables/AttributeLevel.hpp"
#include "config/tables/BattleAttribute.hpp"
#include "config/tables/Bundles.hpp"
#include "config/tables/EquipTypes.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "engine/core/OrderedMap.hpp"

namespace KRConfig {

// What a battle skill, or an extra skill of a fighter, changes.
ENUM(BattleSkillType, Weapon, Attribute, Special, Assist, Training)

namespace UnitData {

// How a fighter was got.
ENUM(BuyFighterType, Star, Diamond, Money, Puzzle)

// A kind of entity (a part of a battle unit): its share when a wave's drops are handed out.
struct EntityProperty {
    int32_t id = 0;
    int32_t dropWeight = 0;
    FIELDS(id, dropWeight)
};

// The values of that kind at one level.
struct EntityLevel {
    int32_t id = 0;
    int32_t levelValue = 0;
    int64_t hpMAX = 0;
    int32_t atk = 0;
    int32_t def = 0;

    void AddToAttribute(BattleAttribute& attr) const;
    FIELDS(id, levelValue, hpMAX, atk, def)
};

// A buff that an enemy's emitting system names.
struct ShooterBuffItem {
    int32_t id = 0;
    ShooterBuff buff;
    FIELDS(id, buff)
};

// An extra skill that a fighter has from the start or unlocks.
struct FighterExtraSkill {
    int32_t id = 0;
    std::string name;
    std::string describe;
    std::string iconRes;
    BattleSkillType type = BattleSkillType::Weapon;
    std::vector<EmittingPartType> emittingPart;
    std::vector<int32_t> equipConstrains;     // equipment of which one must be in place; empty, or the first below 0: any
    std::vector<std::string> emittingPreset;  // a pattern in place of the usual one, for each emittingPart
    std::vector<int32_t> battleSkillSet;
    ShooterBuff shooterBuff;
    BattleAttribute attribute;
    SpecialBuff specialBuff;
    TrainingBuff trainingBuff;
    int32_t assistConfigId = 0;
    int32_t extraCombatPower = 0;
    FIELDS(id, name, describe, iconRes, type, emittingPart, equipConstrains, emittingPreset, battleSkillSet, shooterBuff, attribute, specialBuff, trainingBuff,
           assistConfigId, extraCombatPower)
};

ENUM(ExtraSkillUnlockWay, Level = 1, Star)
ENUM(ExtraSkillAffect, All = 1, Own)  // every fighter, or the owner only

struct FighterExtraAttr {
    int32_t ownerId = 0;
    ExtraSkillUnlockWay unlockWay = ExtraSkillUnlockWay(0);
    ExtraSkillAffect affect = ExtraSkillAffect(0);
    int32_t unlockValue = 0;
    int32_t extraSkillId = 0;
    const FighterExtraSkill* extraSkill = nullptr;  // found when the tables are read
    FIELDS(ownerId, unlockWay, affect, unlockValue, extraSkillId)
};

struct FighterDef {
    int32_t id = 0;
    std::string name;
    std::string iconRes;
    std::string unitName;
    std::string previewName;
    BattleAttribute inherentAttribute;
    SpecialBuff inherentSpecialBuff;
    int32_t extraSkillId = 0;
    std::string extraSkillTitle;
    ItemBundle getRequiredItems;  // what the fighter costs
    std::vector<std::string> pointKeys;
    std::vector<std::string> pointNames;
    std::vector<AttributeLevel> attrLevels;  // the row at index i is level i + 1
    std::vector<AttributeLevel> starLevels;  // by star, then progress
    int32_t productId = 0;                   // the store product that grants the fighter; 0: none does
    std::string viewPrice;                   // that product's price as screens show it
    ItemType pieceItemType = ItemType::None;
    ItemBundle piece;                                      // what the player gets instead of a second one
    ItemBundle FighterReset;                               // the price of a reset
    std::vector<const FighterExtraAttr*> levelExtraAttrs;  // filled when the tables are read
    std::vector<const FighterExtraAttr*> starExtraAttrs;
    FIELDS(id, name, iconRes, unitName, previewName, inherentAttribute, inherentSpecialBuff, extraSkillId, extraSkillTitle, getRequiredItems, pointKeys, pointNames,
           attrLevels, starLevels, productId, viewPrice, pieceItemType, piece, FighterReset)
};

// A fighter's state, kept up to date by the fighter model.
struct FighterEntity {
    const FighterDef* def = nullptr;
    bool owned = false;
    bool used = false;
    int32_t level = 1;
    int32_t star = 0;
    float starProgress = 0;
    bool upgradable = false;
    bool starUpgradable = false;
};

struct FighterExtraItem {
    const FighterExtraAttr* attr = nullptr;
    bool upgradeable = false;
    bool unlocked = false;
};

struct ResetFighterData {
    const FighterEntity* fighterEntity = nullptr;
    int32_t newLevel = 0;
    int32_t newStar = 0;
    float newStarProgress = 0;
    std::vector<ItemBundle> returnItems;
};

}  // namespace UnitData

struct UnitDataExtension {
    // Adds a weapon skill's buff if it is for this part and the equipment there suits it.
    static void AddToShooterBuff(const UnitData::FighterExtraSkill& extraSkill, EmittingPartType shooterType, int32_t equippedId, ShooterBuff& buff);
    // Puts a weapon skill's patterns in place of the parts' own. equippedIdDic: the equipment component in each part.
    static void OverrideEmittingPresets(const UnitData::FighterExtraSkill& extraSkill, const OrderedMap<EmittingPartType, int32_t>& equippedIdDic,
                                        OrderedMap<EmittingPartType, std::string>& coll);
};

}  // namespace KRConfig
