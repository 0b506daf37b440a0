/*
 * Reads the fighter's HP, draws the full display and has the short bar refresh itself. ToState
 * picks which of the two shows; while steering, each HP change then either keeps the short bar up
 * or flashes it, depending on the threshold. OnUpdate places the displays and hides them while the
 * manager reports no battle.
 */
#include "app/screens/battle/hud/PlayerUnitInfo.hpp"

#include "battle/player/PlayerAircraft.hpp"

namespace Kestrune::UI {

COMPONENT(PlayerUnitInfo, BattleUnitInfoBase)

static void Show(CanvasGroup& group, bool visible) {
    group.alpha = visible ? 1.0f : 0.0f;
    group.SetInteractable(visible);
}

void PlayerUnitInfo::Init(const Ref<IBattleManager>& manager, Camera& world, Canvas& canvas) {
    BattleUnitInfoBase::Init(manager, world, canvas);
    simpleHpBar->Init(manager, world, canvas);
    // Stored before KeepOnScreen first moves the display, as later positions are worked out from
    // this resting place.
    hpPlace = hpRoot->transform().asRect()->anchoredPosition();
    hpPercent = 1;
    ToState(false);
}

void PlayerUnitInfo::SetUnit(BattleUnit* unit) {
    BattleUnitInfoBase::SetUnit(unit);
    simpleHpBar->SetUnit(unit);
    FetchAndDisplay();
    ShowSimpleHpIfLow();
}

void PlayerUnitInfo::SetData(Question<int32_t> level) {
    levelFunc = std::move(level);
    FetchAndDisplay();
}

void PlayerUnitInfo::OnUpdate(float deltaTime) {
    isBattlingState = battleManager->IsBattlingState();
    Show(*canvasGroup, isBattlingState);
    simpleHpBar->SetLineVisible(isBattlingState && simpleHpVisible);
    runawayRoot->asRect()->SetAnchoredPosition(UnitPoint());
    KeepOnScreen(UnitPoint());
    simpleHpBar->OnUpdate(deltaTime);
}

// The full display hangs below the fighter. Near the lower edge, where the hint stands, it hangs above both.
void PlayerUnitInfo::KeepOnScreen(Vector2 fighter) {
    constexpr float margin = 20, hint = 370;
    RectTransform& display = *hpRoot->transform().asRect();
    const Vector2 screen = uiCanvas->rect().size() / 2.0f;
    const float reach = screen.x - display.rect().size().x / 2 - margin;
    const float lowest = hint - screen.y - fighter.y;
    // Both values are offsets from the fighter. With a half height of 640, a fighter at y = -500
    // and a resting place of -150, lowest is 230, so the display moves up to 230; at y = 0 lowest
    // is -270 and it stays at -150. The display must fit between the side margins, since
    // std::clamp needs a reach of at least 0.
    display.SetAnchoredPosition({std::clamp(fighter.x, -reach, reach) - fighter.x, hpPlace.y < lowest ? std::max(-hpPlace.y, lowest) : hpPlace.y});
}

void PlayerUnitInfo::ToState(bool runaway) {
    displayState = runaway ? DisplayState::Runaway : DisplayState::Battling;
    StopFlash();
    Show(*hpRoot, runaway);
    // StopFlash has just hidden the short bar, so low HP has to bring it back.
    if (!runaway) ShowSimpleHpIfLow();
    FetchAndDisplay();
}

void PlayerUnitInfo::UpdateHpDisplay(BattleEntity*) {
    // Comes before the state check, so the figures stay current in slow motion too.
    FetchAndDisplay();
    if (displayState == DisplayState::Runaway) return;
    // Ends a flash still running, whose completion would otherwise hide the bar shown below.
    StopFlash();
    // With the threshold at 0.5, 49 of 100 HP keeps the bar up, while exactly 50 only flashes it.
    if (hpPercent < simpleHpThreshold) SetSimpleHpVisible(true);
    else Flash();
}

void PlayerUnitInfo::FetchAndDisplay() {
    if (const auto* fighter = dynamic_cast<PlayerAircraft*>(unit.get())) Read(fighter->hp(), fighter->hpMAX());
    Display();
    if (lvText) lvText->SetDynamic(levelFunc ? levelFunc() : 1);
    simpleHpBar->UpdateHpDisplay(nullptr);
}

void PlayerUnitInfo::SetSimpleHpVisible(bool visible) {
    simpleHpVisible = visible;
    Show(*simpleHpRoot, visible);
}

void PlayerUnitInfo::StopFlash() {
    simpleHpBar->StopFadeIn();
    HideSimpleHp();
}

void PlayerUnitInfo::Flash() {
    SetSimpleHpVisible(true);
    simpleHpBar->FadeIn(simpleHpFlashDur, {this, &PlayerUnitInfo::HideSimpleHp});
}

}  // namespace Kestrune::UI
