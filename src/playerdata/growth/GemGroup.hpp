// The gem groups as a player fills them: two slots each, and rewards for the sum of their gems' levels.
#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "config/tables/GemConfig.hpp"
#include "config/tables/GemData.hpp"

namespace Kestrune::Data::GemData {

struct GemSlotEntity {
    int32_t slotId = 0;
    std::shared_ptr<GemEntity> gemEntity;  // null: empty
    int32_t groupId = 0;

    bool hasGem() const { return gemEntity != nullptr; }
    void EmbedGem(std::shared_ptr<GemEntity> gem);
    void DetachGem();
};

class GemGroupEntity {
public:
    const GemGroupDef* def = nullptr;
    std::array<GemSlotEntity, GemConfig::GROUP_SLOT_COUNT> gemSlotEntities;

    const GemSlotEntity* GetOneEmptySlot() const;
    int32_t GetOneEmptySlotId() const;  // 0: all are full
    bool HasEmptySlot() const { return GetOneEmptySlot() != nullptr; }
    int32_t GetGroupGemsTotalLevel() const;
    int32_t GetActiveRewardAttrCount() const;

    // The reward lines that the gems have earned.
    void AddBattleAttr(BattleAttribute& attr) const;
    void AddShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const;
    void AddShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const;
    int32_t GetActiveExtraCombatPower() const;

    void ExtractAttrDefToAttrs(std::vector<CombineAttr>& combineAttrs, bool needStackAttr) const;
    void ExtarctNotActiveDefToAttrs(std::vector<CombineAttr>& combineAttrs, bool needStackAttr) const;

private:
    std::span<const CombineAttr::CombineAttrDef> ActiveLines() const;
};

}  // namespace Kestrune::Data::GemData
