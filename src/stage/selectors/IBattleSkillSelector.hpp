// The deck of skill cards of one battle, as the battle model sees it. A card is a copy of a kind of skill; whoever takes one
// gets the kind's next skill.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/tables/BattleSkillData.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::Data {

namespace BattleSkillData {

ENUM(CardState, UNUSED = 1, USED)

}  // namespace BattleSkillData

// What is offered, by card. The skills stay valid until the battle is cleared.
using BattleSkills = OrderedMap<int32_t, const BattleSkillDef*>;

class IBattleSkillSelector {
public:
    virtual ~IBattleSkillSelector() = default;

    // Adds up to `count` cards, none of the excluded. reselectCount: 0 for a first offer, 1 and more for those that replace it.
    virtual void SelectSkills(int32_t count, int32_t reselectCount, const std::vector<int32_t>& excludes, BattleSkills& coll) = 0;
    void SelectSkills(int32_t count, int32_t reselectCount, BattleSkills& coll) { SelectSkills(count, reselectCount, {}, coll); }
    virtual void SelectSkill(int32_t kindId, int32_t& cardId, const BattleSkillDef*& skillDef) = 0;  // -1 and null if there is no such card

    virtual void UseSkill(int32_t skillCardId, const BattleSkillDef* skill) = 0;
    virtual BattleSkillData::CardState GetCardState(int32_t skillCardId) const = 0;
    virtual std::vector<const BattleSkillDef*> GetUsedSkills() const = 0;  // in the order taken

    virtual const std::vector<ItemBundle>* GetReselectCost(int32_t reselectCount) const = 0;  // null: free
    virtual int32_t GetReselectMaxCount() const = 0;

    // --- What the used skills do
    virtual void OverrideUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const = 0;
    virtual void AddToAttributeAndBuff(BattleAttribute& attr, SpecialBuff& specialBuff, OrderedMap<EmittingPartType, ShooterBuff>& shooterBuffDic) const = 0;
    virtual void GetAssistConfIds(std::vector<int32_t>& coll) const = 0;

    // --- When the equipment changes: skills that the new equipment can't use become others of their group
    virtual void OnUsedEquipChanged(const std::vector<int32_t>& newEquipCompIds) = 0;
    virtual void ReplaceToEquivalentSkills(BattleSkills& skills) = 0;  // the same for the skills of an offer
};

}  // namespace Kestrune::Data
