#include "app/screens/battle/cards/BattleMultiRewardView.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::UI {

COMPONENT(BattleMultiRewardView, BattleRewardRefreshPop)

void BattleMultiRewardView::ChooseSkill::Fill(int32_t card, const BattleSkillDef* skill) {
    cardId = card;
    skillDef = skill;
    unknownBg->object().SetActive(!skill);
    button->object().SetActive(skill != nullptr);
    if (!skill) return;
    icon->overrideSprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLE_REWARD, skill->iconRes);
    icon->SetNativeSize();
    name->SetKey(skill->name, true);
}

void BattleMultiRewardView::AddListeners() {
    BattleRewardRefreshPop::AddListeners();
    sureBtn->onClick.AddListener(this, &BattleMultiRewardView::OnSureBtnClick);
    for (ChooseSkill& place : chooseSkills) place.button->onClick.AddListener([this, &place] { Unchoose(place.cardId); });
}

void BattleMultiRewardView::OnPropertiesSet() {
    BattleRewardRefreshPop::OnPropertiesSet();
    curChooseSkillDic.Clear();
    cardSkillBinders.clear();
    selectedSkills.Clear();
    Properties().selectBattleSkills(totalSkillCount, 0, selectedSkills);
    for (const auto& [card, skill] : selectedSkills) cardSkillBinders.push_back({card, skill});
    tileText->SetKeyAndParams("ui_battle_multi_reward_select", true, int32_t(Wanted()));
    for (ChooseSkill& place : chooseSkills) place.Empty();
    ShowChoice();
    DealCards(withThePanel);
}

void BattleMultiRewardView::RefreshReward(bool, bool) {
    for (size_t i = 0; i < cardSkillBinders.size(); ++i) {
        ShowCard(i, cardSkillBinders[i].cardId, cardSkillBinders[i].skillDef);
        rewardSL[i]->SetRecommendSymbolVisible(false);
        rewardSL[i]->SetHighlight(curChooseSkillDic.Contains(cardSkillBinders[i].cardId));
    }
    HideCardsFrom(cardSkillBinders.size());
}

void BattleMultiRewardView::SelectedReward(BattleRewardPart*, int32_t cardId, const BattleSkillDef* skill) {
    if (!showing()) return;
    if (curChooseSkillDic.Contains(cardId)) Unchoose(cardId);
    else Choose(cardId, skill);
}

void BattleMultiRewardView::Choose(int32_t cardId, const BattleSkillDef* skill) {
    const auto place = std::ranges::find(chooseSkills, 0, &ChooseSkill::cardId);
    if (place == chooseSkills.end()) return;
    place->Fill(cardId, skill);
    curChooseSkillDic[cardId] = skill;
    ShowChoice();
}

void BattleMultiRewardView::Unchoose(int32_t cardId) {
    const auto place = std::ranges::find(chooseSkills, cardId, &ChooseSkill::cardId);
    if (place == chooseSkills.end()) return;
    place->Empty();
    curChooseSkillDic.Erase(cardId);
    ShowChoice();
}

void BattleMultiRewardView::ShowChoice() {
    RefreshReward(false, false);
    const bool isComplete = curChooseSkillDic.size() == Wanted();
    sureBtn->interactable = isComplete;
    sureBtn->Get<Image>()->material = isComplete ? nullptr : grayMat;
}

void BattleMultiRewardView::DrawOthers() {
    std::vector<int32_t> chosen;
    for (const auto& [card, skill] : curChooseSkillDic) chosen.push_back(card);
    Data::BattleSkills others;
    Properties().selectBattleSkillsByExcludes(totalSkillCount - int32_t(chosen.size()), 1, chosen, others);
    auto other = others.begin();
    for (CardSkillBinder& place : cardSkillBinders) {
        if (curChooseSkillDic.Contains(place.cardId) || other == others.end()) continue;
        place = {(*other).first, (*other).second};
        ++other;
    }
    selectedSkills = std::move(others);
    ShowChoice();
    DealCards(0);
}

void BattleMultiRewardView::OnSureBtnClick() {
    if (showing()) Properties().selectedMultiReward(curChooseSkillDic, ScreenId());
}

}  // namespace Kestrune::UI
