/*
 * Builds the cards of one battle, works out which skill a card stands for and records what was
 * taken. BuildDeck fills stageSkillCards; IsSelectable, SelectSkill and UsedCount then read the
 * state of these cards, and UseSkill changes it. A card names only its kind, so its skill is found
 * when it is offered, from the number of used cards of that kind. What the taken skills do is read
 * from usedSkills and not from the cards.
 */
#include "stage/selectors/BattleSkillSelectorBase.hpp"

#include <cmath>

#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Log.hpp"

namespace Kestrune::Data {

using BattleSkillData::ConfItem;

namespace {

// A row's weight is shared by all its cards.
int32_t WeightOfCard(const ConfItem& row) { return row.quantity > 0 ? int32_t(std::nearbyint(float(row.weight) / float(row.quantity))) : 0; }

}  // namespace

BattleSkillSelectorBase::BattleSkillSelectorBase(const BattleData& owner, int32_t usedFighterId, std::vector<int32_t> usedEquipCompIds,
                                                 std::vector<int32_t> usedSkillSetIds)
    : owner(owner), usedFighterId(usedFighterId), usedEquipCompIds(std::move(usedEquipCompIds)), usedSkillSetIds(std::move(usedSkillSetIds)) {}

const BattleConfig& BattleSkillSelectorBase::battleConfig() { return *DataManager::Instance().battleConfig; }

bool BattleSkillSelectorBase::Has(const std::vector<int32_t>& list, int32_t wanted) { return std::find(list.begin(), list.end(), wanted) != list.end(); }

// True as soon as one id of wanted is in the list; an empty wanted gives false.
bool BattleSkillSelectorBase::HasOneOf(const std::vector<int32_t>& list, const std::vector<int32_t>& wanted) {
    return std::any_of(wanted.begin(), wanted.end(), [&list](int32_t id) { return Has(list, id); });
}

// --- The deck ------------------------------------------------------------------------------------------

// Cards of one kind stand together. An exchanged offer has the same cards as a first one, and new ones only if it needs more.
void BattleSkillSelectorBase::BuildDeck(const ConfItems& first, const ConfItems& afterAd) {
    // Ids start at 1 in each call and the cards are appended to the deck, so this is to run once
    // per selector. Ids follow creation: a card added for afterAd has a higher id than all cards
    // of first, even if its kind stands earlier in the deck.
    int32_t currCardId = 0;
    OrderedMap<int32_t, std::vector<Card>> kinds;
    const auto newCard = [&](const ConfItem& row, int32_t flag) {
        return Card{
            .id = ++currCardId, .kindId = row.kindId, .waveMaxQuantity = row.waveMaxQuantity, .first = battleConfig().GetFirstSkillDefByKind(row.kindId), .flag = flag};
    };
    for (const ConfItem& row : first)
        for (int32_t i = 0; i < row.quantity; ++i) {
            kinds[row.kindId].push_back(newCard(row, CardFlag::Normal));
            // Set here and not in newCard, so that a card made only for exchanged offers keeps
            // weight 0 for a first one. A row of weight 100 and quantity 3 gives each card 33; a
            // row of weight 1 and quantity 3 gives 0.
            kinds[row.kindId].back().weight = WeightOfCard(row);
        }
    for (const ConfItem& row : afterAd) {
        // Cards are matched by position within their kind. With 2 cards from first and a quantity
        // of 3 here, the two get flag 1 | 2 = 3, and a third is made with flag 2 alone. A kind
        // that first lacks starts with an empty list, so all its cards are new.
        std::vector<Card>& cards = kinds[row.kindId];
        for (size_t i = 0; i < size_t(std::max(0, row.quantity)); ++i) {
            if (i == cards.size()) cards.push_back(newCard(row, 0));
            cards[i].flag |= CardFlag::AfterAd;
            cards[i].weight2 = WeightOfCard(row);
            // A card has one limit for both sorts of offer, so the larger one holds.
            cards[i].waveMaxQuantity = std::max(cards[i].waveMaxQuantity, row.waveMaxQuantity);
        }
    }
    for (const auto& [kind, cards] : kinds) stageSkillCards.insert(stageSkillCards.end(), cards.begin(), cards.end());
}

BattleSkillSelectorBase::Card* BattleSkillSelectorBase::FindCard(int32_t id) { return FindBy(stageSkillCards, &Card::id, id); }

int32_t BattleSkillSelectorBase::UsedCount(int32_t kindId) const {
    return int32_t(
        std::count_if(stageSkillCards.begin(), stageSkillCards.end(), [kindId](const Card& card) { return card.kindId == kindId && card.state == CardState::USED; }));
}

// --- Offers --------------------------------------------------------------------------------------------

bool BattleSkillSelectorBase::IsSelectable(const Card& card, int32_t reselectCount, const std::vector<int32_t>& excludes,
                                           const std::vector<int32_t>& waveCardRestraint) const {
    // A first offer (reselectCount 0) needs the Normal flag, a later one AfterAd; a card with both
    // can come in either. An empty waveCardRestraint admits every kind.
    return card.state == CardState::UNUSED && !Has(excludes, card.id) && (card.flag & (reselectCount >= 1 ? CardFlag::AfterAd : CardFlag::Normal)) &&
           (waveCardRestraint.empty() || Has(waveCardRestraint, card.kindId));
}

// Adds to coll and leaves out cards whose kind has no skill left, so fewer may arrive than were
// chosen. Two cards of one kind in the same offer stand for the same skill, because the used count
// moves only in UseSkill.
void BattleSkillSelectorBase::Offer(const std::vector<const Card*>& cards, BattleSkills& coll) {
    for (const Card* card : cards)
        if (const BattleSkillDef* skill = GetUnusedSkill(card->kindId)) coll[card->id] = Priced(skill);
}

// A kind with one skill can be taken again and again.
const BattleSkillDef* BattleSkillSelectorBase::GetUnusedSkill(int32_t kindId) {
    std::vector<const BattleSkillDef*> skills;
    if (usedSkillSetIds.empty()) battleConfig().GetSkillDefByKind(kindId, skills);
    else battleConfig().GetSkillDefByKind(kindId, usedSkillSetIds, skills);
    // The used count serves as index into the kind's skills. With three skills and two used cards
    // the third is next; after three used cards the index is past the end, which is logged and
    // gives null. An empty list ends the same way.
    const size_t next = skills.size() == 1 ? 0 : size_t(UsedCount(kindId));
    if (next < skills.size()) return skills[next];
    Log::Error(Format("<color=red>Battle skill config exception, kindId={0}.</color>", kindId));
    return nullptr;
}

// Finds the first unused card of the kind but doesn't mark it; that is left to UseSkill. The card
// id can be valid while the skill is null, when cards remain but the kind's skills are used up, so
// callers need to check both.
void BattleSkillSelectorBase::SelectSkill(int32_t kindId, int32_t& cardId, const BattleSkillDef*& skillDef) {
    const auto found =
        std::find_if(stageSkillCards.begin(), stageSkillCards.end(), [kindId](const Card& card) { return card.kindId == kindId && card.state == CardState::UNUSED; });
    cardId = found == stageSkillCards.end() ? -1 : found->id;
    skillDef = cardId < 0 ? nullptr : GetUnusedSkill(kindId);
    // GetUnusedSkill gives the plain row, so the price hook is applied here, as Offer does for its
    // cards.
    if (skillDef) skillDef = Priced(skillDef);
}

// --- What was taken --------------------------------------------------------------------------------------

void BattleSkillSelectorBase::UseSkill(int32_t skillCardId, const BattleSkillDef* skill) {
    // The skill is recorded even if no card has this id, and its effects count all the same. It
    // must not be null: the methods below read it without a check. Marking the card USED is what
    // moves its kind on to the next skill.
    usedSkills.push_back({skillCardId, skill});
    if (Card* card = FindCard(skillCardId)) card->state = CardState::USED;
}

// An id that isn't in the deck is reported as UNUSED. The cast is there only because FindCard
// isn't const; nothing is changed.
BattleSkillSelectorBase::CardState BattleSkillSelectorBase::GetCardState(int32_t skillCardId) const {
    const Card* card = const_cast<BattleSkillSelectorBase*>(this)->FindCard(skillCardId);
    return card ? card->state : CardState::UNUSED;
}

std::vector<const BattleSkillDef*> BattleSkillSelectorBase::GetUsedSkills() const {
    std::vector<const BattleSkillDef*> skills;
    for (const SkillRecord& record : usedSkills) skills.push_back(record.skill);
    return skills;
}

// Records are read in the order taken, so for one emitting part the weapon taken last decides. A
// weapon without a preset leaves the earlier choice in place.
void BattleSkillSelectorBase::OverrideUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const {
    for (const auto& [cardId, skill] : usedSkills)
        if (skill->type == BattleSkillType::Weapon && !skill->emittingPreset.empty())
            for (const EmittingPartType part : skill->emittingPart) coll[part] = skill->emittingPreset;
}

// Here each record adds to the totals, so a skill taken twice is added twice. Assist skills are
// passed over; GetAssistConfIds gathers them.
void BattleSkillSelectorBase::AddToAttributeAndBuff(BattleAttribute& attr, SpecialBuff& specialBuff, OrderedMap<EmittingPartType, ShooterBuff>& shooterBuffDic) const {
    for (const auto& [cardId, skill] : usedSkills) {
        if (skill->type == BattleSkillType::Attribute) attr.Add(skill->attribute);
        else if (skill->type == BattleSkillType::Special) specialBuff.Add(skill->specialBuff);
        else if (skill->type == BattleSkillType::Weapon)
            for (const EmittingPartType part : skill->emittingPart) shooterBuffDic[part].Add(skill->shooterBuff);
    }
}

void BattleSkillSelectorBase::GetAssistConfIds(std::vector<int32_t>& coll) const {
    for (const auto& [cardId, skill] : usedSkills)
        if (skill->type == BattleSkillType::Assist) coll.push_back(skill->assistConfigId);
}

}  // namespace Kestrune::Data
