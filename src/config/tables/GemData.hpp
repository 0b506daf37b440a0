// Gems: the rows of their tables, and the gems that a player owns.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "config/Names.hpp"
#include "config/tables/CombineAttr.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "engine/core/OrderedMap.hpp"

namespace KRConfig {
class GemConfig;
}

namespace Kestrune::Data::GemData {

// One kind of gem at one level.
struct GemDef {
    int32_t id = 0;
    std::string nameKey;
    std::string desc;
    int32_t type = 0;
    int32_t level = 0;
    int32_t groupType = 0;  // the groups that it fits
    std::string dropRes;
    std::string iconRes;
    std::string effectRes;
    std::vector<CombineAttr::CombineAttrDef> cmbAttrDefs;
    FIELDS(id, nameKey, desc, type, level, groupType, dropRes, iconRes, effectRes, cmbAttrDefs)
};

// Two slots whose gems earn a reward line for every threshold that the sum of their levels reaches.
struct GemGroupDef {
    int32_t id = 0;
    int32_t groupType = 0;
    std::vector<int32_t> rewardLevels;
    std::vector<int32_t> slotIds;
    std::string nameKey;
    std::vector<CombineAttr::CombineAttrDef> groupCmbAttrDefs;  // one for each threshold
    FIELDS(id, groupType, rewardLevels, slotIds, nameKey, groupCmbAttrDefs)
};

// One gem that a player owns. The record stores its first four members.
class GemEntity {
public:
    int32_t slotId = 0;  // 0: in no slot
    std::string uniqueId;
    int32_t type = 0;
    int32_t level = 0;
    const GemDef* ownDef = nullptr;  // null if the kind has left the tables
    int32_t weight = 0;

    GemEntity() = default;
    GemEntity(std::string uniqueId, int32_t slotId, int32_t type, int32_t level) : slotId(slotId), uniqueId(std::move(uniqueId)), type(type), level(level) {}

    void SetDef(const GemConfig& gemConfig);
    std::shared_ptr<GemEntity> Clone() const;

    bool IsUsed() const { return slotId != 0; }
    bool IsMaxLevel() const;
    std::string GetIconRes() const { return ownDef ? ownDef->iconRes : std::string(); }
    int32_t GetRating() const { return ownDef ? ownDef->level : 0; }
    int32_t GetGemType() const { return ownDef ? ownDef->type : 0; }
    int32_t GetGroupType() const { return ownDef ? ownDef->groupType : 0; }
    int32_t GetWeight() const { return weight; }

    // What the gem gives to the fighter, and to the bullets of its weapon parts.
    void AddBattleAttr(BattleAttribute& attr) const;
    void AddShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const;
    void AddShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const;
    int32_t GetExtraCombatPower() const;

    void ExtractAttrDefToAttrs(std::vector<CombineAttr>& combineAttrs) const;
    std::string GetAttrDescString() const;

    FIELDS(slotId, uniqueId, type, level)
};

using GemEntities = std::vector<std::shared_ptr<GemEntity>>;

}  // namespace Kestrune::Data::GemData
