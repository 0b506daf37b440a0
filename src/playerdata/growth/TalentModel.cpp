/*
 * Turns talent levels into battle attributes and into factors used elsewhere. Each question
 * fetches the row of the skill's present level from the user data, so nothing is kept here that
 * could go stale. A missing row gives the neutral result.
 */
#include "playerdata/growth/TalentModel.hpp"

#include "engine/core/Numbers.hpp"
#include "playerdata/UserData.hpp"

namespace Kestrune::Data {

// Adds to what attr already holds, so a second call on the same attr counts the talent again.
void TalentModel::AddToAttributeWithTalent(TalentSkillType skillType, BattleAttribute& attr) const {
    const AttributeLevel* row = userData.GetTalentSkillLevel(skillType);
    if (!row) return;
    switch (skillType) {
        case TalentSkillType::HpMAX: attr.hpMAX = SaturatingAdd(attr.hpMAX, int64_t(row->pointHpMAX)); return;
        case TalentSkillType::Atk: attr.atk = SaturatingAdd(attr.atk, row->pointAtk); return;
        case TalentSkillType::HpRecovery: attr.recoverReward += row->pointHpRecovery; return;
        case TalentSkillType::EmitSpeed: attr.atkRate += row->pointEmitSpeed; return;
        // This can only switch the flag on; a value of 0 leaves an earlier true in place.
        case TalentSkillType::BattleRwdOffer: attr.readyReward |= row->pointBattleRwdOffer > 0; return;
        case TalentSkillType::HpRecoveryAddition: attr.itemRecoveryAdd = SaturatingAdd(attr.itemRecoveryAdd, row->pointHpRecoveryAddition); return;
        case TalentSkillType::OfflineReward:
        case TalentSkillType::EquipEnhance: return;  // these count outside battles
    }
}

void TalentModel::AddToAttributesWithTalent(BattleAttribute& attr) const {
    // Runs through the named enum values, so a new talent is reached without a change here but
    // needs its own case above.
    for (const auto& [name, type] : NamesOf<TalentSkillType>().all()) AddToAttributeWithTalent(TalentSkillType(type), attr);
}

float TalentModel::GetEquipEnhancedValue() const {
    const AttributeLevel* row = userData.GetTalentSkillLevel(TalentSkillType::EquipEnhance);
    // The row holds only the extra share: 0.25 becomes a factor of 1.25.
    return row ? 1 + row->pointEquipEnhance : 1;
}

float TalentModel::GetOffLineRewardValue() const {
    const AttributeLevel* row = userData.GetTalentSkillLevel(TalentSkillType::OfflineReward);
    return row ? row->pointOffLineReward : 0;
}

void TalentModel::GetAllTalentSkillLevel(OrderedMap<TalentSkillType, const AttributeLevel*>& coll) const {
    for (const auto& [name, type] : NamesOf<TalentSkillType>().all()) coll.Add(TalentSkillType(type), userData.GetTalentSkillLevel(TalentSkillType(type)));
}

}  // namespace Kestrune::Data
