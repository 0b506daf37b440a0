/*
 * Runs the battle display from a freshly bound record to the running fight. OnPropertiesSet
 * subscribes to the record's events and resets the display the first time that record is shown;
 * Refresh then polls the rest each frame. Battle states 1 and 2 show the prompt at the fighter. A
 * touch on it in state 2 leads through EnterBattle and a fade to FinishPrompt, which calls back to
 * the stage, and state 0 swaps the prompt for the battle canvas.
 */
#include "app/screens/battle/hud/BattleVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Pointer.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleVC, WindowController)

SCREEN_BINDER(BattleVCProperties& props) {
    StageController& stage = *StageController::Instance();
    const IUserDataProxy& record = DataManager::Instance().userDataProxy();
    const std::optional<StageRecord> best = record.GetStageRecord(stage.currStageId());
    // A stage without a record gives 0, which later keeps the best-wave text hidden.
    props.userTopWave = best ? best->waveHighest : 0;
    props.worldCamera = stage.stageCamera;
    props.uiCanvas = &UIFrame::Main()->MainCanvas();
    // The addresses taken here point into the stage, so the record must not be used once the stage
    // is gone.
    props.battleData = &stage.battleData;
    props.battleManager = &stage;
    props.userDataProxy = &record;
    props.menuEvent = [] { Open(ViewConst::BATTLE_MENU_POP); };
    props.shakeCameraAction = {&stage, &StageController::CameraShake};
    props.enterBattleAction = {&stage, &StageController::HandleEnterBattleAction};
    props.releasetUltimateSkillAction = {&stage, &StageController::ReleaseUltimateSkill};
    props.releasetActiveSkillAction = {&stage, &StageController::ReleaseActiveSkill};
    props.battleState = &stage.battleEvent;
    props.runawayState = &stage.playerRunaway;
    props.waveInfo = &stage.waveInfo;
    props.showInfo = &stage.showInfo;
    props.hpInfo = &stage.onBattleEntityHPChanged;
    props.damageDodgedInfo = &stage.onBattleEntityDamageDodged;
}

void BattleVC::AddListeners() {
    menuBtn->onClick.AddListener([this] { Properties().menuEvent(); });
    worringImg->color = Color(1, 1, 1, 0);
}

void BattleVC::OnPropertiesSet() {
    Subscribe();
    // Counted in the record itself: showing the same record again keeps bars and counters, while a
    // new one starts at 0 and clears them.
    if (Properties().setCount++ == 0) Reset();
}

void BattleVC::Subscribe() {
    const BattleVCProperties& record = Properties();
    Listen(record.battleState, &BattleVC::BattleState);
    Listen(record.runawayState, &BattleVC::Runaway);
    Listen(record.waveInfo, &BattleVC::ShowWaveInfo);
    Listen(record.showInfo, &BattleVC::AddBattleUnitInfo);
    Listen(record.hpInfo, &BattleVC::UnitHPInfo);
    Listen(record.damageDodgedInfo, &BattleVC::UnitDamageDodgedInfo);
    Listen(&record.battleData->onBattleExpChanged, &BattleVC::ExpInfo);
    Listen(&record.battleData->onUltimatePowerChanged, &BattleVC::OnUltimatePowerChanged);
    Listen(&record.battleData->onUltimateDataSet, &BattleVC::OnUltimateDataSet);
}

void BattleVC::Reset() {
    for (const Ref<BattleUnitInfoBase>& info : infoL)
        if (info) Destroy(&info->object());
    infoL.clear();
    playerHpPcnt = 1;
    UpdatePlayerHpDisplay(false);
    playerFirstInjure = true;
    expFullEffectPlaying = false;
    battleExpFullEffect->object().SetActive(false);
    ExpInfo(0, 1, 0, false);
    battleRoot->SetEnabled(false);
    runawayInfo->SetEnabled(false);
    runawayOverlay->SetEnabled(false);
    ResetCounters();
}

void BattleVC::ResetCounters() {
    const bool isNormal = battleData().IsNormalStage();
    lvAndExp->object().SetActive(isNormal);
    starImage->sprite = isNormal ? starIcon : battleStarIcon;
    diamondGroup->alpha = 0;
    // -1 differs from any real count, 0 included, so the next refresh writes the texts even if the
    // new battle starts on the value last shown.
    lastStarCount = lastDiamondCount = lastKillCount = lastEnemyCount = lastWaveCount = lastWaveMaxCount = lastWaveTimeLeft = nothing;
    topWaveText->SetEnabled(Properties().userTopWave > 0);
    topWaveText->SetDynamic(Properties().userTopWave);
}

void BattleVC::WhileHiding() {
    const BattleVCProperties& record = Properties();
    record.battleState->RemoveListener(this, &BattleVC::BattleState);
    record.runawayState->RemoveListener(this, &BattleVC::Runaway);
    record.showInfo->RemoveListener(this, &BattleVC::AddBattleUnitInfo);
    record.hpInfo->RemoveListener(this, &BattleVC::UnitHPInfo);
}

void BattleVC::Refresh() {
    // battleData() dereferences this pointer unchecked, so the test has to stay ahead of the
    // updates.
    if (!Properties().battleData) return;
    UpdatePrompt();
    UpdateItems();
    UpdateButtons();
    UpdateFinishWay();
    UpdateKills();
    UpdateWaves();
    UpdateUnitInfo(Time::deltaTime());
    UpdateLevelUp(Time::deltaTime());
}

// --- The prompt on the fighter -----------------------------------------------------------------------------------------------

static constexpr float promptScale = 135, promptScaleAway = 215;

void BattleVC::BattleState(int32_t state) {
    const bool isPrompt = state == 1 || state == 2;
    battleRoot->SetEnabled(state == 0);
    startRoot->SetEnabled(isPrompt);
    enterSprite->SetEnabled(isPrompt);
    enterCollider->object().SetActive(state == 2);  // with the hint, which asks for a touch only when one counts
    if (state == 1) RestartPrompt();
}

void BattleVC::RestartPrompt() {
    // EnterBattle leaves the sprite at scale 215 and alpha 0, so both are set back before it fades
    // in again.
    enterSprite->color = Color(1, 1, 1, 0);
    enterSprite->transform().SetLocalScale(Vector3(promptScale));
    Tween::Fade(*enterSprite, 1, 0.2f).SetEase(Ease::InCirc);
    // Jumps to the fighter; gliding would start from wherever the prompt last stood.
    PositionEnterGroup(true);
}

void BattleVC::UpdatePrompt() {
    if (!startRoot->enabled() || !playerAircraft) return;
    PositionEnterGroup(false);
    if (!enterCollider->isActiveAndEnabled() || !IsPromptTouched()) return;
    // Switched off before the 0.4 s fade, so a second touch during it can't enter the battle
    // twice.
    enterCollider->object().SetActive(false);
    EnterBattle();
}

// The prompt isn't a button: a button would keep the touch, but the player goes on steering with it.
bool BattleVC::IsPromptTouched() const {
    for (const Touch& touch : Input::touches()) {
        // The point takes the collider's own z, because the test below needs ClosestPoint to
        // return its input unchanged, and a difference in depth alone could make a touch miss.
        const Vector3 point(Canvas::ScreenToCanvas(touch.position), enterCollider->transform().position().z);
        // Only a new touch counts, so a finger already down doesn't start the fight, and one that
        // hits the UI is ignored.
        if (touch.phase == TouchPhase::Began && enterCollider->ClosestPoint(point) == point && !Pointer::Hit(touch.position)) return true;
    }
    return false;
}

void BattleVC::PositionEnterGroup(bool now) {
    if (!playerAircraft) return;
    const Vector3 target(PointOf(*playerAircraft), 0);
    // Each frame covers a fifth of what is left: from 100 units away the gap goes to 80, then 64.
    enterGroup->SetLocalPosition(now ? target : glm::mix(enterGroup->localPosition(), target, 0.2f));
}

void BattleVC::EnterBattle() {
    Tween::Scale(enterSprite->transform(), promptScaleAway, 0.4f).SetEase(Ease::OutCirc);
    Tween::Fade(*enterSprite, 0, 0.4f).SetEase(Ease::OutCirc).OnComplete(this, &BattleVC::FinishPrompt);
}

void BattleVC::FinishPrompt() {
    Tween::KillAll(enterSprite->object());
    enterSprite->SetEnabled(false);
    Properties().enterBattleAction();
}

}  // namespace Kestrune::UI
