/*
 * Fills and empties gem slots and turns the gems of a group into reward lines. The ratings of the
 * embedded gems are summed, the sum is held against the group's thresholds, and the number reached
 * decides how many lines from the front of the definition are active. Attributes, shooter buffs,
 * combat power and display lists all go through that one selection, so they agree with each other.
 * Nothing is stored, and def must be set before any reward is asked for.
 */
#include "playerdata/growth/GemGroup.hpp"

#include <algorithm>

#include "engine/core/Numbers.hpp"

namespace Kestrune::Data::GemData {

void GemSlotEntity::EmbedGem(std::shared_ptr<GemEntity> gem) {
    // The gem must not be null, as it's written to next. Detach a gem already in the slot
    // beforehand, since its own slotId isn't reset here.
    gemEntity = std::move(gem);
    gemEntity->slotId = slotId;
}

void GemSlotEntity::DetachGem() {
    // The gem may live on with other owners, so its slotId is cleared while the slot still points
    // to it; 0 stands for no slot.
    if (gemEntity) gemEntity->slotId = 0;
    gemEntity = nullptr;
}

const GemSlotEntity* GemGroupEntity::GetOneEmptySlot() const {
    const auto slot = std::find_if(gemSlotEntities.begin(), gemSlotEntities.end(), [](const GemSlotEntity& each) { return !each.hasGem(); });
    return slot == gemSlotEntities.end() ? nullptr : &*slot;
}

int32_t GemGroupEntity::GetOneEmptySlotId() const {
    const GemSlotEntity* slot = GetOneEmptySlot();
    return slot ? slot->slotId : 0;
}

int32_t GemGroupEntity::GetGroupGemsTotalLevel() const {
    int32_t total = 0;
    for (const GemSlotEntity& slot : gemSlotEntities)
        if (slot.hasGem()) total += slot.gemEntity->GetRating();
    return total;
}

int32_t GemGroupEntity::GetActiveRewardAttrCount() const {
    const int32_t total = GetGroupGemsTotalLevel();
    const std::vector<int32_t>& levels = def->rewardLevels;
    // Counts thresholds up to the first one above the total, so they have to be in ascending
    // order. With 5, 10 and 20 a total of 12 gives 2, and a total of 20 gives 3.
    return int32_t(std::find_if(levels.begin(), levels.end(), [total](int32_t level) { return level > total; }) - levels.begin());
}

std::span<const CombineAttr::CombineAttrDef> GemGroupEntity::ActiveLines() const {
    const auto& lines = def->groupCmbAttrDefs;
    // Limits the count to the lines that exist, since first() must not go past the end. The span
    // looks into def and copies nothing.
    return std::span(lines).first(std::min(lines.size(), size_t(GetActiveRewardAttrCount())));
}

void GemGroupEntity::AddBattleAttr(BattleAttribute& attr) const {
    for (const auto& line : ActiveLines()) line.AddToBattleAttrOrShooterBufff(&attr, nullptr);
}

void GemGroupEntity::AddShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const {
    const EquipData::CompType compType = CombineAttr::CombineAttrUtil::ConvertEmittingPartTypeToEquipCompType(shooterType);
    for (const auto& line : ActiveLines())
        if (line.compType == compType) line.AddToBattleAttrOrShooterBufff(nullptr, &buff);
}

void GemGroupEntity::AddShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const {
    // Serves the parts already in the map and adds no new ones.
    for (auto& [part, buff] : buffs) AddShootBuff(part, buff);
}

int32_t GemGroupEntity::GetActiveExtraCombatPower() const {
    int32_t power = 0;
    for (const auto& line : ActiveLines()) power = SaturatingAdd(power, line.extraCombatPower);
    return power;
}

void GemGroupEntity::ExtractAttrDefToAttrs(std::vector<CombineAttr>& combineAttrs, bool needStackAttr) const {
    // Active lines pass 0 where the inactive ones below pass their threshold.
    for (const auto& line : ActiveLines()) CombineAttr::CombineAttrUtil::ExtractAttrDefToAttrs(combineAttrs, line, 0, needStackAttr);
}

void GemGroupEntity::ExtarctNotActiveDefToAttrs(std::vector<CombineAttr>& combineAttrs, bool needStackAttr) const {
    // Starts right after the active lines and ends with the shorter list, as i indexes both. With
    // thresholds 5, 10 and 20, three lines and a total of 12, just the third is listed, with 20.
    for (size_t i = ActiveLines().size(); i < std::min(def->groupCmbAttrDefs.size(), def->rewardLevels.size()); ++i)
        CombineAttr::CombineAttrUtil::ExtractAttrDefToAttrs(combineAttrs, def->groupCmbAttrDefs[i], def->rewardLevels[i], needStackAttr);
}

}  // namespace Kestrune::Data::GemData
