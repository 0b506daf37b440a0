// What both decks share: the cards of one battle, those that were taken, and what these do.
#pragma once
#include "stage/selectors/IBattleSkillSelector.hpp"

namespace Kestrune::Data {

class BattleConfig;
class BattleData;

namespace BattleSkillData {

struct CardFlag {
    static constexpr int32_t Normal = 1;   // comes in a first offer
    static constexpr int32_t AfterAd = 2;  // comes in an offer that replaces the first, after a video or a payment
};

struct Card {
    int32_t id = 0;  // from 1, in the order of the deck
    int32_t kindId = 0;
    CardState state = CardState::UNUSED;
    int32_t waveMaxQuantity = 0;            // how many of its kind one offer shows
    const BattleSkillDef* first = nullptr;  // the kind's first skill: says who can use the kind
    int32_t flag = 0;
    int32_t weight = 0;   // in a first offer
    int32_t weight2 = 0;  // in an offer that replaces the first
};

}  // namespace BattleSkillData

class BattleSkillSelectorBase : public IBattleSkillSelector {
public:
    using Card = BattleSkillData::Card;
    using CardFlag = BattleSkillData::CardFlag;
    using CardState = BattleSkillData::CardState;
    using IBattleSkillSelector::SelectSkills;

    BattleSkillSelectorBase(const BattleData& owner, int32_t usedFighterId, std::vector<int32_t> usedEquipCompIds, std::vector<int32_t> usedSkillSetIds);

    void SelectSkill(int32_t kindId, int32_t& cardId, const BattleSkillDef*& skillDef) override;
    void UseSkill(int32_t skillCardId, const BattleSkillDef* skill) override;
    CardState GetCardState(int32_t skillCardId) const override;
    std::vector<const BattleSkillDef*> GetUsedSkills() const override;

    void OverrideUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const override;
    void AddToAttributeAndBuff(BattleAttribute& attr, SpecialBuff& specialBuff, OrderedMap<EmittingPartType, ShooterBuff>& shooterBuffDic) const override;
    void GetAssistConfIds(std::vector<int32_t>& coll) const override;

    void OnUsedEquipChanged(const std::vector<int32_t>& newEquipCompIds) override { usedEquipCompIds = newEquipCompIds; }
    void ReplaceToEquivalentSkills(BattleSkills&) override {}

protected:
    using ConfItems = std::vector<BattleSkillData::ConfItem>;

    struct SkillRecord {
        int32_t cardId = 0;
        const BattleSkillDef* skill = nullptr;
    };

    static const BattleConfig& battleConfig();
    static bool Has(const std::vector<int32_t>& list, int32_t wanted);
    static bool HasOneOf(const std::vector<int32_t>& list, const std::vector<int32_t>& wanted);
    void BuildDeck(const ConfItems& first, const ConfItems& afterAd);
    // Whether an offer may show the card, by the rules that both decks share.
    bool IsSelectable(const Card& card, int32_t reselectCount, const std::vector<int32_t>& excludes, const std::vector<int32_t>& waveCardRestraint) const;
    void Offer(const std::vector<const Card*>& cards, BattleSkills& coll);
    const BattleSkillDef* GetUnusedSkill(int32_t kindId);  // the next of its kind; null, and logged, once all were taken
    virtual const BattleSkillDef* Priced(const BattleSkillDef* skill) { return skill; }
    int32_t UsedCount(int32_t kindId) const;
    Card* FindCard(int32_t id);

    const BattleData& owner;
    int32_t usedFighterId;
    std::vector<int32_t> usedEquipCompIds;
    std::vector<int32_t> usedSkillSetIds;
    std::vector<Card> stageSkillCards;
    std::vector<SkillRecord> usedSkills;  // in the order taken
};

}  // namespace Kestrune::Data
