/*
 * Deals out skill cards with equal chances: the deck's rows are looked up once for the fighter and
 * equipment at construction, and each offer is drawn from the cards that pass the wave's limits.
 */
#include "stage/selectors/BattleSkillSelector2.hpp"

#include "config/tables/BattleConfig.hpp"
#include "engine/core/Random.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune::Data {

BattleSkillSelector2::BattleSkillSelector2(const BattleData& owner, int32_t fighterId, std::vector<int32_t> equipCompIds, std::vector<int32_t> skillSetIds)
    : BattleSkillSelectorBase(owner, fighterId, std::move(equipCompIds), std::move(skillSetIds)) {
    ConfItems first, afterAd;
    // The arguments were moved into the base, so its members are read here.
    battleConfig().GetSkillConfItems2(owner.currSkillPoolId, usedEquipCompIds, usedFighterId, first);
    battleConfig().GetSkillConfItemsAfterAd2(owner.currSkillPoolId, usedEquipCompIds, usedFighterId, afterAd);
    BuildDeck(first, afterAd);
}

void BattleSkillSelector2::SelectSkills(int32_t count, int32_t reselectCount, const std::vector<int32_t>& excludes, BattleSkills& coll) {
    std::vector<int32_t> waveCardRestraint;
    battleConfig().GetWaveSkillRestraint2(owner.currSkillPoolId, owner.currLevel(), usedEquipCompIds, waveCardRestraint);

    std::vector<const Card*> selectable, selected;
    OrderedMap<int32_t, int32_t> countOfKind;
    for (const Card& card : stageSkillCards) {
        // The quota is applied before the draw, in deck order: with waveMaxQuantity 2, only the
        // first two selectable cards of a kind get in.
        if (!IsSelectable(card, reselectCount, excludes, waveCardRestraint) || countOfKind[card.kindId] >= card.waveMaxQuantity) continue;
        ++countOfKind[card.kindId];
        selectable.push_back(&card);
    }
    for (; count > 0 && !selectable.empty(); --count) {
        // Range has to leave out its upper bound, or drawn could be end().
        const auto drawn = selectable.begin() + Random::Range(0, int32_t(selectable.size()));
        selected.push_back(*drawn);
        selectable.erase(drawn);
    }
    Offer(selected, coll);
}

}  // namespace Kestrune::Data
