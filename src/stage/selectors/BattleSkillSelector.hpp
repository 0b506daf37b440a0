// The deck of an infinite stage's shop: its cards have weights and prices. When the equipment changes, cards that need a piece
// which is gone are exchanged for others.
#pragma once
#include "stage/selectors/BattleSkillSelectorBase.hpp"

namespace Kestrune::Data {

class BattleSkillSelector : public BattleSkillSelectorBase {
public:
    BattleSkillSelector(const BattleData& owner, int32_t usedFighterId, std::vector<int32_t> usedEquipCompIds, std::vector<int32_t> usedSkillSetIds);

    using BattleSkillSelectorBase::SelectSkills;
    void SelectSkills(int32_t count, int32_t reselectCount, const std::vector<int32_t>& excludes, BattleSkills& coll) override;
    const std::vector<ItemBundle>* GetReselectCost(int32_t reselectCount) const override;
    int32_t GetReselectMaxCount() const override { return int32_t(stagePool.reselectConf.size()); }

    // A card that nothing can replace stays if it was taken, and leaves the offer if it was only shown.
    void OnUsedEquipChanged(const std::vector<int32_t>& newEquipCompIds) override;
    void ReplaceToEquivalentSkills(BattleSkills& skills) override;

protected:
    const BattleSkillDef* Priced(const BattleSkillDef* skill) override;

private:
    bool CanBeUsed(const Card& card) const;
    bool CanUseBattleSkill(const BattleSkillDef& skill) const;
    // Another card of the group, for the equipment in use. It must be free, and not among the excluded. Card 0: there is none.
    SkillRecord GetEquivalentCard(int32_t skillGroup, const std::vector<int32_t>& excludes) const;

    const BattleSkillData::StagePool& stagePool;
    OrderedMap<int32_t, BattleSkillDef> pricedSkills;  // copies with the price of their next card
};

}  // namespace Kestrune::Data
