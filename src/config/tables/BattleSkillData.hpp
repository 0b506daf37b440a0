// Skill cards, ultimate skills, and what infinite battles offer: the rows of the battle tables.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/UnitData.hpp"

namespace KRConfig {

// What a skill card does. Cards are offered by kind; a kind may have several definitions that follow each other.
struct BattleSkillDef {
    int32_t id = 0;
    std::vector<int32_t> cmptIds;  // earlier ids that this one stands for in a saved battle
    int32_t kindId = 0;
    int32_t setId = 0;  // above 0: only for fighters that open this set
    int32_t skillGroup = 0;
    std::vector<int32_t> canUseEquipIds;    // one of these must be equipped; an empty list, or -1: no condition
    std::vector<int32_t> canUseFighterIds;  // an empty list, or -1: all fighters
    BattleSkillType type = BattleSkillType::Weapon;
    std::string name;
    std::string describe;
    int32_t recommendedWeight = 0;
    std::string iconRes;
    std::string emittingPreset;
    std::vector<EmittingPartType> emittingPart;
    ShooterBuff shooterBuff;
    BattleAttribute attribute;
    SpecialBuff specialBuff;
    int32_t assistConfigId = 0;
    std::vector<std::string> effectRes;
    std::vector<ItemBundle> battleCostItems;
    FIELDS(id, cmptIds, kindId, setId, skillGroup, canUseEquipIds, canUseFighterIds, type, name, describe, recommendedWeight, iconRes, emittingPreset, emittingPart,
           shooterBuff, attribute, specialBuff, assistConfigId, effectRes, battleCostItems)
};

struct UltimateSkillDef {
    UltimateSkillId id = UltimateSkillId::None;
    std::string iconRes;
    std::string deactiveIconRes;
    std::string name;
    int32_t duration = 0;
    int32_t pointLimit = 0;  // the power that fills its button
    int32_t skillAudioId = 0;
    FIELDS(id, iconRes, deactiveIconRes, name, duration, pointLimit, skillAudioId)
};

}  // namespace KRConfig

namespace Kestrune::Data {

// The price of drawing other cards instead of those offered.
struct ReselectConfItem {
    int32_t group = 0;
    std::vector<ItemBundle> costItems;
    FIELDS(group, costItems)
};

namespace BattleSkillData {

// Cards of one kind in a stage's deck.
struct ConfItem {
    int32_t group = 0;
    int32_t kindId = 0;
    int32_t quantity = 0;
    int32_t waveMaxQuantity = 0;
    int32_t weight = 0;

    bool operator==(const ConfItem&) const = default;
    FIELDS(group, kindId, quantity, waveMaxQuantity, weight)
};

// The only kinds of cards that may be offered at a battle level.
struct WaveRestraint {
    int32_t level = 0;
    std::vector<int32_t> kindIds;
    FIELDS(level, kindIds)
};

// The deck of an infinite stage.
struct StagePool {
    int32_t id = 0;
    int32_t normalGroup = 0;
    int32_t afterAdsGroup = 0;
    std::vector<WaveRestraint> waveRestraints;
    std::vector<ConfItem> cardConf;
    std::vector<ReselectConfItem> reselectConf;
    FIELDS(id, normalGroup, afterAdsGroup, waveRestraints, cardConf, reselectConf)
};

// The deck of any other stage.
struct StagePool2 {
    int32_t id = 0;
    std::vector<ConfItem> cardConf;
    std::vector<ConfItem> cardAfterAdsConf;
    std::vector<WaveRestraint> waveCardConf;
    FIELDS(id, cardConf, cardAfterAdsConf, waveCardConf)
};

// The price of a kind's next card in an infinite battle's shop; the rows of a kind follow each other.
struct SkillCostItem {
    int32_t id = 0;
    int32_t kindId = 0;
    int32_t usedCount = 0;
    std::vector<ItemBundle> costItems;
    FIELDS(id, kindId, usedCount, costItems)
};

}  // namespace BattleSkillData

namespace BattleEquipData {

struct ConfItem {
    int32_t group = 0;
    int32_t equipId = 0;
    int32_t equipLv = 0;
    int32_t weight = 0;
    std::vector<ItemBundle> costItems;
    FIELDS(group, equipId, equipLv, weight, costItems)
};

// The equipment that an infinite stage offers, at its entry and later.
struct EquipPool {
    int32_t id = 0;
    int32_t normalGroup = 0;
    int32_t entryGroup = 0;
    std::vector<ConfItem> equipConf;
    std::vector<ReselectConfItem> reselectConf;
    FIELDS(id, normalGroup, entryGroup, equipConf, reselectConf)
};

}  // namespace BattleEquipData

namespace BattleEquipUpdData {

struct ConfItem {
    int32_t group = 0;
    EquipData::CompType equipType = EquipData::CompType::Unknown;
    int32_t weight = 0;
    FIELDS(group, equipType, weight)
};

struct EquipUpdPool {
    int32_t id = 0;
    int32_t normalGroup = 0;
    std::vector<ConfItem> updConf;
    FIELDS(id, normalGroup, updConf)
};

}  // namespace BattleEquipUpdData

}  // namespace Kestrune::Data
