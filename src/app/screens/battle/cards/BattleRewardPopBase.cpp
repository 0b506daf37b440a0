/*
 * Draws, shows and deals skill cards for the panels built on it, and tracks the one that is
 * touched. Offer fills selectedSkills, RefreshReward lays them in order onto the reused parts of
 * rewardSL, and DealCards turns over those that aren't highlighted. A touch comes back through
 * SelectedReward, which moves highlightRewardPart and refreshes again. WhileHiding reads the same
 * highlights to decide where each card flies.
 */
#include "app/screens/battle/cards/BattleRewardPopBase.hpp"

#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/ui/Canvas.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRewardPopBase, PanelController)

SCREEN_BINDER(BattleRewardProperties& props) {
    StageController& stage = *StageController::Instance();
    Data::BattleData* battle = &stage.battleData;
    props.selectedReward = {&stage, &StageController::FinishSkillReward};
    props.selectedMultiReward = {&stage, &StageController::FinishMultiSkillReward};
    // The lambdas keep a plain pointer into the stage controller, so they may be called only while
    // it lives.
    props.selectBattleSkills = [battle](int32_t count, int32_t reselect, Data::BattleSkills& cards) { battle->SelectBattleSkills(count, reselect, cards); };
    props.selectBattleSkillsByExcludes = [battle](int32_t count, int32_t reselect, const std::vector<int32_t>& excludes, Data::BattleSkills& cards) {
        battle->SelectBattleSkills(count, reselect, excludes, cards);
    };
    props.LEVEL = [battle] { return battle->currLevel(); };
    props.battleData = battle;
    props.source = stage.currRewardSource();
    props.currStageId = battle->currStageId;
    props.currStageIndex = DataManager::Instance().stageConfig->StageTemplateIndexOf(battle->currStageId);
    // With currWaveIndex 0, a Normal source gives 1 and another source gives 0.
    props.currWave = battle->currWaveIndex + (props.source == RewardSource::Normal);  // a level's cards come once the wave is cleared
}

static constexpr int32_t stagesWithAdvice = 3;

void BattleRewardPopBase::OnPropertiesSet() { ShowTitle(); }

void BattleRewardPopBase::ShowTitle() {
    const size_t source = size_t(Properties().source);
    // A source without a key in tileKey leaves the title as it was.
    if (source >= tileKey.size()) return;
    if (Properties().source == RewardSource::Normal) tileText->SetKeyAndParams(tileKey[source], true, Properties().LEVEL());
    else tileText->SetKeyAndParams(tileKey[source], true);
}

void BattleRewardPopBase::SetUnselected() {
    highlightRewardPart = nullptr;
    sureRoot->object().SetActive(false);
    unseletHintRoot->object().SetActive(true);
}

void BattleRewardPopBase::Offer(int32_t count, int32_t reselectCount) {
    Data::BattleSkills cards;
    Properties().selectBattleSkills(count, reselectCount, cards);
    // An empty draw returns before anything is touched, so both the cards on show and the player's
    // choice survive.
    if (cards.empty()) return;
    selectedSkills = std::move(cards);
    SetUnselected();
}

// The deck has run out: the fight goes on.
void BattleRewardPopBase::EndWithoutCards() {
    // An empty choice still answers the stage, which would otherwise go on waiting for one.
    if (selectedSkills.empty()) Properties().selectedMultiReward({}, ScreenId());
}

void BattleRewardPopBase::DealCards(float delay) {
    // A deal that is still running must stop first, or two routines would turn the same parts.
    if (dealing) dealing->Stop();
    dealing = StartRoutine(TurnOverCards(delay));
}

Routine BattleRewardPopBase::TurnOverCards(float delay) {
    constexpr float interval = 0.08f;
    std::vector<Ref<BattleRewardPart>> dealt;
    // The parts are picked before the wait, so a card touched during the delay is still turned
    // over with the rest.
    std::ranges::copy_if(rewardSL, std::back_inserter(dealt), [](const auto& part) { return part->object().activeSelf() && !part->isHighlight(); });
    for (const Ref<BattleRewardPart>& part : dealt) part->LieFaceDown();
    co_await UnscaledSeconds(delay);
    for (const Ref<BattleRewardPart>& part : dealt) {
        part->TurnOver();
        co_await UnscaledSeconds(interval);
    }
}

// The chosen cards fly to the fighter, the others vanish where they lie.
void BattleRewardPopBase::WhileHiding() {
    const StageController* stage = StageController::Instance();
    const Transform* fighter = stage ? stage->battleData.GetPlayerTransform() : nullptr;
    if (!fighter) return;
    const Vector3 place(Canvas::ScreenToCanvas(stage->stageCamera->WorldToScreen(fighter->position())), 0);
    for (const Ref<BattleRewardPart>& part : rewardSL) part->FlyTo(part->isHighlight() ? place : part->transform().position());
}

// One card at most, though two may bring the same skill. 0: none.
int32_t BattleRewardPopBase::RecommendedCard() const {
    // Starting at 0 with a strict comparison, a weight of 0 wins no advice and a tie goes to the
    // earlier card: weights 0, 5, 5 pick the second.
    int32_t best = 0, weight = 0;
    if (Properties().currStageIndex >= stagesWithAdvice) return best;
    for (const auto& [card, skill] : selectedSkills)
        if (skill->recommendedWeight > weight) {
            best = card;
            weight = skill->recommendedWeight;
        }
    return best;
}

void BattleRewardPopBase::ShowCard(size_t position, int32_t cardId, const BattleSkillDef* skill) {
    // Position may be at most rewardSL.size(). RefreshReward counts up from 0, so a missing part
    // is cloned just when it is needed.
    if (position == rewardSL.size()) rewardSL.emplace_back(&Clone(*rewardPartTemplate, rewardPartsCont.get()));
    rewardSL[position]->Set(cardId, skill, {this, &BattleRewardPopBase::SelectedReward});
}

void BattleRewardPopBase::HideCardsFrom(size_t position) {
    for (; position < rewardSL.size(); ++position) rewardSL[position]->object().SetActive(false);
}

void BattleRewardPopBase::RefreshReward(bool onlyRefreshSelect, bool isReset) {
    const int32_t recommended = RecommendedCard();
    size_t position = 0;
    for (const auto& [card, skill] : selectedSkills) {
        ShowCard(position, card, skill);
        // The part is fetched after ShowCard, which may have just made it. After the loop,
        // position equals the number of cards: with three cards and six parts, parts 3 to 5 are
        // hidden.
        BattleRewardPart& part = *rewardSL[position++];
        part.SetRecommendSymbolVisible(card == recommended);
        part.SetHighlight(!isReset && &part == highlightRewardPart.get());
        if (part.isHighlight()) rewardDescText->SetKey(skill->describe, true);
    }
    if (!onlyRefreshSelect) HideCardsFrom(position);
}

void BattleRewardPopBase::SelectedReward(BattleRewardPart* part, int32_t, const BattleSkillDef*) {
    if (!showing() || part->isHighlight()) return;
    // Set before RefreshReward, which finds the highlighted part by comparing addresses with this
    // one.
    highlightRewardPart = part;
    sureRoot->object().SetActive(true);
    unseletHintRoot->object().SetActive(false);
    RefreshReward(true, false);
}

}  // namespace Kestrune::UI
