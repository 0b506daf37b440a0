// The arithmetic of equipment: levels, the ratings (stars) that they are grouped into, and what a piece gives.
// A piece whose component has left the tables has no rows, rating 0, and gives nothing.
#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/EquipData.hpp"

namespace Kestrune::Data {

class EquipConfig;

struct EquipExtension {
    using CompEntity = EquipData::CompEntity;
    using CompDef = EquipData::CompDef;

    static void SetCompDef(CompEntity& entity, const EquipConfig& config);
    static int32_t GetEquipId(const CompEntity& entity) { return entity.ownerDef ? entity.ownerDef->id : 0; }
    static EquipData::CompType GetEquipType(const CompEntity& entity) { return entity.ownerDef ? entity.ownerDef->compType : EquipData::CompType::Unknown; }
    static std::string GetName(const CompEntity& entity) { return entity.ownerDef ? entity.ownerDef->name : std::string(); }
    static std::string GetDesc(const CompEntity& entity) { return entity.ownerDef ? entity.ownerDef->desc : std::string(); }
    static std::string GetIconRes(const CompEntity& entity) { return entity.ownerDef ? entity.ownerDef->iconRes : std::string(); }
    static std::string GetTypeRes(const CompEntity& entity) { return entity.ownerDef ? entity.ownerDef->typeRes : std::string(); }

    // --- Levels and ratings. Rows are null where there is no such level.
    static const AttributeLevel* GetAttrLevel(const CompEntity& entity);
    static const AttributeLevel* GetNextAttrLevel(const CompEntity& entity);
    // The same position one rating higher: what three pieces at this level are merged into.
    static const AttributeLevel* GetNextStageAttrLevel(const CompEntity& entity, int32_t levelInRating);
    // What the next step leads to: the next level, or after a rating's last level that of the merged piece.
    static const AttributeLevel* GetNextStep(const CompEntity& entity);
    static int32_t GetRating(const CompEntity& entity);
    static int32_t GetRating(const CompDef& def, int32_t lv);
    static int32_t GetTopRating(const CompEntity& entity);
    static bool IsFullLevel(const CompEntity& entity);
    // The first and the last level of a rating; throws if the component has no such rating.
    static std::pair<int32_t, int32_t> GetLevelRange(const CompDef& def, int32_t rating);
    // The level counted within its rating, and how many levels that has.
    static void GetLevelInRating(const CompEntity& entity, int32_t& levelInRating, int32_t& levelMaxInRating);
    static bool HasNextLevel(const CompEntity& entity);                     // within its rating: from the last level the piece has to be merged
    static bool CanUpgrade(const CompEntity& entity, int32_t playerLevel);  // the player's level allows it too; what it costs is another matter

    // --- What a piece gives. enhance: 1 and what the talent for equipment adds
    static void AddToAttribute(const CompEntity& entity, float enhance, BattleAttribute& attr);
    static void AddToShooterBuff(const CompEntity& entity, float enhance, ShooterBuff& buff);
    static void AddToAttributeWithNextLevel(const CompEntity& entity, float enhance, BattleAttribute& attr);
    static void AddToShooterBuffWithNextLevel(const CompEntity& entity, float enhance, ShooterBuff& buff);

    // What was spent to raise the piece within its rating, one bundle an item.
    static std::vector<ItemBundle> GetLevelCostItems(const CompEntity& entity);

    // --- Levels inside an infinite battle
    static const EquipData::BattleAttrLevel* GetBattleAttrLevel(const CompEntity& entity);
    static int32_t RawLevelToBattleLevel(const CompEntity& entity);
    static bool IsMaxBattleLevel(const CompDef& def, int32_t compareLevel);
    static int32_t GetMaxBattleLevel(const CompDef& def) { return int32_t(def.battleAttrLevels.size()); }
    static int32_t GetBattleShopCostItemsCount(const CompEntity& entity);
    static int32_t GetBattleShopUpgCostItemCount(const CompEntity& entity, ItemType itemType);  // -1: it can't be bought
};

}  // namespace Kestrune::Data
