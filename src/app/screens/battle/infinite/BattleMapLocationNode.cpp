/*
 * Switches a place between target, just completed, completed and hidden; the three visible states
 * go through Show, which clears the marks of the state before.
 */
#include "app/screens/battle/infinite/BattleMapLocationNode.hpp"

#include "engine/animation/Tween.hpp"

namespace Kestrune::UI {

COMPONENT(BattleMapLocationNode, Component)

void BattleMapLocationNode::Show(bool isComplete, bool isStamped) {
    object().SetActive(true);
    // A fade still running would go on changing the image's alpha in the next state.
    Tween::KillAll(*targetLocationImage);
    targetLocationImage->SetEnabled(false);
    completeLocationImage->SetEnabled(isComplete);
    stampEff->SetActive(isStamped);
}

void BattleMapLocationNode::ToTargetState() {
    Show(false, false);
    StartRoutine(ShowTargetImage());
}

void BattleMapLocationNode::ToCurrentCompleteState() { Show(false, true); }

void BattleMapLocationNode::ToAlreadyCompleteState() { Show(true, false); }

Routine BattleMapLocationNode::ShowTargetImage() {
    co_await Seconds(1);
    targetLocationImage->SetEnabled(true);
    targetLocationImage->color.a = 1;
    // Three one-second legs, 0.1 to 1, back, and to 1 again: an odd number ends fully visible.
    Tween::Fade(*targetLocationImage, 1, 1).From(0.1f).SetEase(Ease::Linear).SetLoops(3, LoopType::Yoyo);
}

}  // namespace Kestrune::UI
