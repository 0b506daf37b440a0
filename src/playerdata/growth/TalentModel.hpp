// What the learnt talents give.
#pragma once
#include "config/tables/AttributeLevel.hpp"
#include "config/tables/BattleAttribute.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::Data {

class UserData;

class TalentModel {
public:
    explicit TalentModel(const UserData& localUserData) : userData(localUserData) {}

    void AddToAttributeWithTalent(TalentSkillType skillType, BattleAttribute& attr) const;
    void AddToAttributesWithTalent(BattleAttribute& attr) const;
    float GetEquipEnhancedValue() const;  // what equipment's points are multiplied by: 1 without the talent
    float GetOffLineRewardValue() const;
    void GetAllTalentSkillLevel(OrderedMap<TalentSkillType, const AttributeLevel*>& coll) const;  // null for one that isn't learnt

private:
    const UserData& userData;
};

}  // namespace Kestrune::Data
