/*
 * Moves between three states: idle, counting and ending. A gain that arrives in Idle pops the
 * group in and starts the count, one during the count redirects it, and one during the ending
 * waits in the queue. OnGone closes the circle by returning to Idle and replaying what has waited.
 */
#include "app/screens/hub/settings/CombatPowerChangeView.hpp"

#include "app/hub/GameController.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/ui/Button.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(CombatPowerChangeView, PanelController)

SCREEN_BINDER(CombatPowerChangeProperties& props) { props.OnCombatPowerChange = &GameController::Instance().onCombatPowerChange; }

void CombatPowerChangeView::AddListeners() { combatPowerGroup->SetLocalScale(Vector3(0)); }

void CombatPowerChangeView::OnCombatPowerChange(int32_t startNum, int32_t increaseNum) {
    if (changingState == PowerChangingState::ProcessEnding) return powerChangeDataQueue.push_back({startNum, increaseNum});
    if (changingState == PowerChangingState::Idle) {
        // AddListeners left the scale at 0 on all axes, and the tween opens only x, so y and z
        // have to be restored here.
        combatPowerGroup->SetLocalScale(Vector3(1));
        Tween::ScaleX(*combatPowerGroup, 1, startupAnimDur).SetEase(Ease::Linear).From(0).OnComplete(this, &CombatPowerChangeView::ShowIncreasment);
    }
    StartChangeAnim(startNum, increaseNum);
}

void CombatPowerChangeView::StartChangeAnim(int32_t startNum, int32_t increaseNum) {
    changingState = PowerChangingState::ProcessChanging;
    const bool goesOn = increasmentText->IsCounting();
    // Goes on from the number on view instead of jumping: if a count from 100 to 150 has reached
    // 120 when (150, 30) arrives, it now runs from 120 to 180.
    combatText->ResetStartNum(combatText->IsCounting() ? combatText->currTime() : startNum);
    increasmentText->ResetStartNum(goesOn ? increasmentText->currTime() : 0);
    combatText->ChangeTo(SaturatingAdd(startNum, increaseNum), countingDuration, false, {this, &CombatPowerChangeView::OnCountingEnd});
    increasmentText->ChangeTo(increaseNum, countingDuration, goesOn);
}

void CombatPowerChangeView::OnCountingEnd() {
    constexpr float holdSeconds = 0.75f;
    changingState = PowerChangingState::ProcessEnding;
    Sequence()
        .AppendInterval(holdSeconds)
        .AppendCallback({this, &CombatPowerChangeView::HideIncreasment})
        .Append(Tween::ScaleX(*combatPowerGroup, 0, startupAnimDur).SetEase(Ease::Linear))
        .SetOwner(*this)
        .OnComplete(this, &CombatPowerChangeView::OnGone);
}

void CombatPowerChangeView::OnGone() {
    // Has to come first, or the replayed gains would be queued again. The first of them starts a
    // new count and the others join it.
    changingState = PowerChangingState::Idle;
    for (const PowerChangeData& change : std::exchange(powerChangeDataQueue, {})) OnCombatPowerChange(change.startNum, change.increaseNum);
}

}  // namespace Kestrune
