/*
 * Deals out skill cards by weight: a deck is built once from two groups of rows, offers are drawn
 * from it without putting cards back, and a skill's price follows from how many of its kind are in
 * use. Card ids and card states tie the offers and the used skills to the deck. After a change of
 * equipment, OnUsedEquipChanged has to run before ReplaceToEquivalentSkills, which judges the
 * offer by usedEquipCompIds and by the cards still free.
 */
#include "stage/selectors/BattleSkillSelector.hpp"

#include "config/tables/BattleConfig.hpp"
#include "foundation/helpers/MathUtil.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune::Data {

namespace {

constexpr int32_t any = -1;

// A card that can be drawn, with the weight that counts in this offer.
struct Draw {
    const BattleSkillData::Card* card;
    int32_t weight;
    int32_t GetWeight() const { return weight; }
};

}  // namespace

BattleSkillSelector::BattleSkillSelector(const BattleData& owner, int32_t fighterId, std::vector<int32_t> equipCompIds, std::vector<int32_t> skillSetIds)
    : BattleSkillSelectorBase(owner, fighterId, std::move(equipCompIds), std::move(skillSetIds)), stagePool(*battleConfig().GetSkillPool(owner.currSkillPoolId)) {
    ConfItems first, afterAd;
    battleConfig().GetSkillConfItems(stagePool.id, stagePool.normalGroup, first);
    battleConfig().GetSkillConfItems(stagePool.id, stagePool.afterAdsGroup, afterAd);
    BuildDeck(first, afterAd);
}

// --- Offers --------------------------------------------------------------------------------------------

bool BattleSkillSelector::CanBeUsed(const Card& card) const {
    // An empty list, or one holding -1, sets no limit. Fighter and equipment must both fit, but
    // one matching piece of equipment is enough.
    const std::vector<int32_t>&fighters = card.first->canUseFighterIds, &equipment = card.first->canUseEquipIds;
    const bool fitsFighter = fighters.empty() || Has(fighters, any) || Has(fighters, usedFighterId);
    return fitsFighter && (equipment.empty() || Has(equipment, any) || HasOneOf(equipment, usedEquipCompIds));
}

void BattleSkillSelector::SelectSkills(int32_t count, int32_t reselectCount, const std::vector<int32_t>& excludes, BattleSkills& coll) {
    std::vector<int32_t> waveCardRestraint;
    battleConfig().GetWaveSkillRestraint(stagePool.id, owner.currLevel(), usedEquipCompIds, waveCardRestraint);
    std::vector<Draw> selectable;
    for (const Card& card : stageSkillCards) {
        // The first offer goes by weight, reselections by weight2. A card with 0 in one of them
        // can thus appear in the other case only.
        const int32_t weight = reselectCount < 1 ? card.weight : card.weight2;
        if (weight >= 1 && CanBeUsed(card) && IsSelectable(card, reselectCount, excludes, waveCardRestraint)) selectable.push_back({&card, weight});
    }
    std::vector<const Card*> selected;
    OrderedMap<int32_t, int32_t> countOfKind;
    while (int32_t(selected.size()) < count) {
        const int32_t drawn = MathUtil::RandomWithWeight(selectable);
        if (drawn < 0) break;
        const Card* card = selectable[size_t(drawn)].card;
        selected.push_back(card);
        selectable.erase(selectable.begin() + drawn);
        // A kind that has reached its quota leaves the draw: with waveMaxQuantity 2, the second
        // card drawn removes the rest of its kind. card points into the deck, so the erase above
        // doesn't touch it.
        if (++countOfKind[card->kindId] >= card->waveMaxQuantity) std::erase_if(selectable, [card](const Draw& draw) { return draw.card->kindId == card->kindId; });
    }
    Offer(selected, coll);
}

const BattleSkillDef* BattleSkillSelector::Priced(const BattleSkillDef* skill) {
    BattleSkillDef* priced = pricedSkills.Find(skill->id);
    if (!priced) priced = &pricedSkills.Add(skill->id, *skill);
    // The price is that of the next card: with two of the kind used, the cost of the third is
    // looked up. It is set at each call, as the stored copy may carry an older price. Without a
    // cost row the list is empty.
    const std::vector<ItemBundle>* cost = battleConfig().GetSkillCost(skill->kindId, UsedCount(skill->kindId) + 1);
    priced->battleCostItems = cost ? *cost : std::vector<ItemBundle>();
    return priced;
}

const std::vector<ItemBundle>* BattleSkillSelector::GetReselectCost(int32_t reselectCount) const {
    // Count 1 is the first row; 0 wraps round to a huge number and gives null, like a count beyond
    // the table.
    const size_t row = size_t(reselectCount) - 1;
    return row < stagePool.reselectConf.size() ? &stagePool.reselectConf[row].costItems : nullptr;
}

// --- When the equipment changes --------------------------------------------------------------------------

bool BattleSkillSelector::CanUseBattleSkill(const BattleSkillDef& skill) const {
    return Has(skill.canUseEquipIds, any) || HasOneOf(skill.canUseEquipIds, usedEquipCompIds);
}

// If several pieces of equipment have a skill in the group, the last one decides.
BattleSkillSelector::SkillRecord BattleSkillSelector::GetEquivalentCard(int32_t skillGroup, const std::vector<int32_t>& excludes) const {
    std::vector<const BattleSkillDef*> candidates;
    battleConfig().GetSkillDefsByGroup(skillGroup, candidates);
    SkillRecord found;
    for (const int32_t equipId : usedEquipCompIds) {
        const auto fitting = std::find_if(candidates.begin(), candidates.end(), [equipId](const BattleSkillDef* skill) { return Has(skill->canUseEquipIds, equipId); });
        if (fitting == candidates.end()) continue;
        const auto isFree = [&](const Card& card) { return card.kindId == (*fitting)->kindId && card.state == CardState::UNUSED && !Has(excludes, card.id); };
        const auto card = std::find_if(stageSkillCards.begin(), stageSkillCards.end(), isFree);
        // Replaces an earlier find even when no card is free. The skill is then set but the card
        // id is 0, so callers test the id.
        found = {card == stageSkillCards.end() ? 0 : card->id, *fitting};
    }
    return found;
}

void BattleSkillSelector::OnUsedEquipChanged(const std::vector<int32_t>& newEquipCompIds) {
    BattleSkillSelectorBase::OnUsedEquipChanged(newEquipCompIds);
    std::vector<int32_t> taken;
    for (SkillRecord& record : usedSkills) {
        if (CanUseBattleSkill(*record.skill)) continue;
        const SkillRecord other = GetEquivalentCard(record.skill->skillGroup, taken);
        if (!other.cardId) continue;
        if (Card* card = FindCard(record.cardId)) card->state = CardState::UNUSED;
        // This id was just found in the deck, so the lookup can't fail, whereas the record's own
        // card above may not be there.
        FindCard(other.cardId)->state = CardState::USED;
        taken.push_back(other.cardId);
        record = other;
    }
}

void BattleSkillSelector::ReplaceToEquivalentSkills(BattleSkills& skills) {
    const BattleSkills offered = std::exchange(skills, {});
    std::vector<int32_t> excludes;
    // Cards on show are excluded from the start, so none of them can serve as a replacement.
    // Replacements join the list below, or two lost cards could turn into the same one.
    for (const auto& [cardId, skill] : offered) excludes.push_back(cardId);
    for (const auto& [cardId, skill] : offered) {
        if (CanUseBattleSkill(*skill)) {
            skills[cardId] = skill;
            continue;
        }
        const SkillRecord other = GetEquivalentCard(skill->skillGroup, excludes);
        if (!other.cardId) continue;
        skills[other.cardId] = Priced(other.skill);
        excludes.push_back(other.cardId);
    }
}

}  // namespace Kestrune::Data
