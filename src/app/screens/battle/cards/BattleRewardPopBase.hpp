// What the panels with skill cards share: the cards, the one that is touched, and the button that takes it.
#pragma once
#include <vector>

#include "app/screens/battle/cards/BattleRewardPart.hpp"
#include "app/screens/battle/cards/BattleRewardProperties.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune::UI {

class BattleRewardPopBase : public APanelController<BattleRewardProperties> {
public:
    virtual void OnWindowAnimationComplete() {}  // sent by the clip of the panel's opening when it ends

protected:
    void OnPropertiesSet() override;
    void WhileHiding() override;
    virtual void RefreshReward(bool onlyRefreshSelect, bool isReset);
    virtual void SelectedReward(BattleRewardPart* part, int32_t cardId, const BattleSkillDef* skill);

    void Offer(int32_t count, int32_t reselectCount);  // draws new cards; the old ones stay if the deck has none left
    void SetUnselected();
    void ShowCard(size_t position, int32_t cardId, const BattleSkillDef* skill);
    void HideCardsFrom(size_t position);
    static constexpr float withThePanel = 0.28f;  // seconds: the delay for cards that come together with the panel
    void DealCards(float delay);  // cards that aren't chosen lie face down for the delay, then turn over one by one
    void EndWithoutCards();

    Ref<BattleRewardPart> rewardPartTemplate;
    Ref<Transform> rewardPartsCont;
    Ref<TextLocalization> tileText;
    std::vector<std::string> tileKey;  // the title's key for each RewardSource
    Ref<Transform> unseletHintRoot, sureRoot;
    Ref<TextLocalization> rewardDescText;  // what the chosen card does
    Ref<Button> sureBtn;

    std::vector<Ref<BattleRewardPart>> rewardSL;
    Ref<BattleRewardPart> highlightRewardPart;
    Data::BattleSkills selectedSkills;  // the cards on offer

private:
    Routine TurnOverCards(float delay);
    int32_t RecommendedCard() const;
    void ShowTitle();

    FIELDS_OF(APanelController, rewardPartTemplate, rewardPartsCont, tileText, tileKey, unseletHintRoot, sureRoot, rewardDescText, sureBtn)
    MESSAGES(OnWindowAnimationComplete)

    RoutineRef dealing;
};

}  // namespace Kestrune::UI
