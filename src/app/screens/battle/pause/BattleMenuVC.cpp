/*
 * Holds the battle paused while the menu is open, and shows the settings, the cards taken and, in
 * an endless flight, the equipment. The binder ties the properties to GameController and
 * StageController, and the window reaches both only through them. Opening sets the pause before
 * anything is filled in, and UI_Close lifts it. Leaving the battle goes through UI_Close as well,
 * before the exit callback runs.
 */
#include "app/screens/battle/pause/BattleMenuVC.hpp"

#include "app/hub/GameController.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/LayoutGroup.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune::UI {

COMPONENT(BattleMenuVC, WindowController)

SCREEN_BINDER(BattleMenuProperties& props) {
    GameController* hub = &GameController::Instance();
    StageController* stage = StageController::Instance();
    props.getMusic = {hub, &GameController::GetMusicState};
    props.setMusic = {hub, &GameController::SetMusicState};
    props.getSound = {hub, &GameController::GetSoundState};
    props.setSound = {hub, &GameController::SetSoundState};
    props.getShake = {hub, &GameController::GetShakeState};
    props.setShake = {hub, &GameController::SetShakeState};
    // Asks the battle data at each call, so the list is as fresh as the call. The stage type below
    // is instead copied once, when the properties are bound.
    props.getReward = [stage] { return stage->battleData.GetUsedSkills(); };
    props.setPause = {stage, &StageController::SetPause};
    props.exit = {stage, &StageController::SetStageFailed};
    props.stageType = stage->currStageType();
    props.getEquipData = [stage](EquipData::CompEntities& fitted) { stage->battleData.GetUsedEquipEntities(fitted); };
}

void BattleMenuVC::AddListeners() {
    musicT->button().onClick.AddListener(this, &BattleMenuVC::OnMusicClick);
    soundT->button().onClick.AddListener(this, &BattleMenuVC::OnSoundClick);
    shakeT->button().onClick.AddListener(this, &BattleMenuVC::OnShakeClick);
    exitBtn->onClick.AddListener(this, &BattleMenuVC::AskToLeave);
    cancelTipsBtn->onClick.AddListener(this, &BattleMenuVC::Stay);
    exitTipsBtn->onClick.AddListener(this, &BattleMenuVC::Leave);
}

void BattleMenuVC::OnPropertiesSet() {
    Properties().setPause(true);
    Stay();
    ShowSwitches();
    // The order matters from here on: LayOut reads whether the equipment list is active and how
    // high it has become, and FillCards scrolls to the end of a list that must already have its
    // final height.
    FillEquipment();
    LayOut();
    FillCards();
}

void BattleMenuVC::ShowSwitches() {
    musicT->SetCurState(Properties().getMusic());
    soundT->SetCurState(Properties().getSound());
    shakeT->SetCurState(Properties().getShake());
}

void BattleMenuVC::FillCards() {
    rewardListView->Init();
    // Without this, opening the menu again would add the cards to the rows of the last time.
    rewardListView->RemoveAllItems();
    for (const BattleSkillDef* card : Properties().getReward()) rewardListView->AddItem(rewardListView->ItemCount(), card, false);
    rewardListView->ScrollTo(0, 0);  // to the end, where the newest cards are
    noCards->SetActive(rewardListView->ItemCount() == 0);
}

void BattleMenuVC::FillEquipment() {
    const bool isInfinite = Properties().stageType == StageData::StageType::Infinite;
    equipListView->object().SetActive(isInfinite);
    // The list is already inactive here, which tells LayOut to leave its height out.
    if (!isInfinite) return;
    equipListView->Init();
    equipListView->RemoveAllItems();
    EquipData::CompEntities fitted;
    Properties().getEquipData(fitted);
    for (const auto& entity : fitted) equipListView->AddItem(equipListView->ItemCount(), entity, false);
    constexpr float edges = 12;
    RectTransform& list = *equipListView->transform().asRect();
    // Keeps the width and makes the list as high as its rows: a content of 200 gives 212.
    list.SetSizeDelta({list.sizeDelta().x, equipListView->ContentSize().y + edges});
}

// The cards get the room that the equipment leaves.
void BattleMenuVC::LayOut() {
    const auto& column = *topContTrans->Get<VerticalLayoutGroup>();
    // A column 1000 high with a top padding of 20 and a spacing of 10 leaves 970 for the cards.
    // Equipment 212 high brings that down to 758.
    float height = topContTrans->rect().size().y - float(column.padding.top) - column.spacing;
    if (equipListView->object().activeSelf()) height -= equipListView->transform().asRect()->rect().size().y;
    RectTransform& cards = *rewardListView->transform().asRect();
    cards.SetSizeDelta({cards.sizeDelta().x, height});
}

void BattleMenuVC::UI_Close() {
    // A second call while the menu is already gone must not touch the pause again.
    if (!showing()) return;
    Properties().setPause(false);
    AWindowController::UI_Close();
}

// The question whether to leave fades in and out over the menu.
void BattleMenuVC::ShowTips(bool visible) {
    CanvasGroup& question = *tipsWindow->Get<CanvasGroup>();
    // Switched at once and not at the end of the fade, so that a question fading out no longer
    // catches touches meant for the menu.
    question.SetBlocksRaycasts(visible);
    // A fade still running would work against the new one, and the end of an old fade-out would
    // switch off a question that has just been opened again.
    Tween::KillAll(question);
    // Unscaled, so that the fade does not depend on the game's time scale during the pause.
    Tween fade = Tween::Fade(question, visible ? 1 : 0, 0.15f).SetUnscaled();
    if (visible) tipsWindow->SetActive(true);
    else fade.OnComplete(this, &BattleMenuVC::HideTips);
}

void BattleMenuVC::Leave() {
    // The question is put away and the pause lifted before the exit callback runs, so the stage is
    // failed in a battle that is no longer held by this menu.
    Stay();
    UI_Close();
    Properties().exit();
}

}  // namespace Kestrune::UI
