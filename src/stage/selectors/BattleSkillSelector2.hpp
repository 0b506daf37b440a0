// The deck of a normal stage: cards are free, each as likely as the other, and an offer can be exchanged once, for a video.
#pragma once
#include "stage/selectors/BattleSkillSelectorBase.hpp"

namespace Kestrune::Data {

class BattleSkillSelector2 : public BattleSkillSelectorBase {
public:
    BattleSkillSelector2(const BattleData& owner, int32_t usedFighterId, std::vector<int32_t> usedEquipCompIds, std::vector<int32_t> usedSkillSetIds);

    using BattleSkillSelectorBase::SelectSkills;
    void SelectSkills(int32_t count, int32_t reselectCount, const std::vector<int32_t>& excludes, BattleSkills& coll) override;
    const std::vector<ItemBundle>* GetReselectCost(int32_t) const override { return nullptr; }
    int32_t GetReselectMaxCount() const override { return 1; }
};

}  // namespace Kestrune::Data
