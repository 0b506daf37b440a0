#include "app/screens/battle/cards/BattleRewardPart.hpp"

#include "config/GameConst.hpp"
#include "engine/animation/Tween.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRewardPart, Component)

void BattleRewardPart::Awake() {
    defNameColor = rewardName->color;
    rewardBtn->onClick.AddListener(this, &BattleRewardPart::OnSelected);
}

void BattleRewardPart::Set(int32_t card, const BattleSkillDef* skill, Selected selected) {
    cardId = card;
    reward = skill;
    selectedCallback = std::move(selected);
    rewardName->SetKey(skill->name, true);
    rewardDec->SetKey(skill->describe, true);
    rewardIcon->overrideSprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLE_REWARD, skill->iconRes);
    rewardIcon->SetNativeSize();
    object().SetActive(true);
}

// The finger may still be steering when the cards come, so a card that lies face down can't be chosen.
void BattleRewardPart::OnSelected() {
    if (!isFaceDown) selectedCallback(this, cardId, reward);
}

void BattleRewardPart::LieFaceDown() {
    isFaceDown = true;
    Tween::KillAll(Card());
    Card().SetLocalPosition(Vector3(0));
    Card().SetLocalScale(Vector3(1));
    turn->ResetPose();
}

void BattleRewardPart::TurnOver() {
    isFaceDown = false;
    turn->Play();
}

void BattleRewardPart::FlyTo(Vector3 canvasPoint) {
    constexpr float seconds = 0.3f;
    Tween::KillAll(Card());
    Tween::Move(Card(), canvasPoint, seconds).SetEase(Ease::InBack).SetUnscaled();
    Tween::Scale(Card(), 0.1f, seconds).SetEase(Ease::InCubic).SetUnscaled();
}

void BattleRewardPart::SetHighlight(bool highlight) {
    if (std::exchange(isHighlighted, highlight) == highlight) return;
    for (const Ref<SceneObject>& part : highlightObj) part->SetActive(highlight);
    rewardName->color = highlight ? highlightNameColor : defNameColor;
    Tween::KillAll(Card());
    Tween::Scale(Card(), highlight ? highlightScale : Vector3(1), 0.18f).SetEase(Ease::OutBack).SetUnscaled();
}

void BattleRewardPart::SetRecommendSymbolVisible(bool visible) {
    if (recommendSymbol) recommendSymbol->object().SetActive(visible);
}

}  // namespace Kestrune::UI
