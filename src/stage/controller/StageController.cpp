/*
 * Links the stage's managers when the controller wakes, moves them once a frame and tells battle
 * objects what the present state allows. In a frame the ground moves first, because bullets,
 * effects and units take its new speed or mileage; the viewport follows, then the states, and last
 * the wave. A pause skips all of this, while RunField stops just the ground and the managers.
 * Clear takes the stage down again and needs the links that Awake has made.
 */
#include "stage/controller/StageController.hpp"

#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/GameTimer.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "engine/core/Time.hpp"
#include "stage/managers/EffectPlayer.hpp"
#include "stage/managers/ObjManagerProxy.hpp"
#include "stage/spawning/Supply.hpp"

namespace Kestrune {

COMPONENT(StageController, Component)

// --- Setting up and clearing -----------------------------------------------------------------------------

void StageController::Awake() {
    // The newest controller wins. The older one is cleared before it is destroyed, so that its
    // routines, listeners and units don't outlive it.
    if (StageController* older = ins.get()) {
        older->Clear();
        Destroy(&older->object());
    }
    ins = this;
    auto* shake = stageCamera->FindAbove<::CameraShake>();
    EffectPlayer::Inst().Init(shake);
    ObjManagerProxy::Inst().Init(unitM.get(), bulletM.get(), effectM.get(), stageCamera.get());
    // A plane's distance is the negative of its height along the normal: with the units at height
    // 3 it is {up, -3}.
    battlePlane = {up, -unitM->transform().position().y};
    vpController = Get<BattleViewportController>();
    vpController->Init(this, stageCamera.get(), shake, battlePlane, tileRootPosy);
    vpController->onTimescaleStateChanged.AddListener([this](bool isSlow) { playerRunaway.Invoke(isSlow); });
}

void StageController::Clear() {
    StopAllRoutines();
    mapSpeedChange.Kill();
    // Comes before the battle model is cleared, because SetPause still needs the fighter to resume
    // the skill sounds.
    if (isPause) SetPause(false);
    batchFactory.onUnitGenerated.RemoveListener(this, &StageController::OnBattleUnitGenerated);
    batchFactory.Clear();
    landUnitFactory.Clear();
    stateFlag.reset();
    isDoubleOffered = waveFinishTiming = playerInited = false;
    battleData.Clear();
    vpController->Clear();
    // SetPause leaves the time scale to the viewport's next frame, but with playerInited false
    // Update no longer moves the viewport. Without this call a stage left during a pause could
    // keep the time at 0.
    vpController->ResetTimeScale();
    bgM->SetRun(false);
    bgM->Clear();
    effectM->Clear();
    itemM->Clear();
    bulletM->Clear();
    unitM->Clear();
    stageCurUnit.clear();
    for (auto* event : {&battleEvent, &playerVictory}) event->RemoveAllListeners();
    for (auto* event : {&playerReward, &playerOver}) event->RemoveAllListeners();
    playerRunaway.RemoveAllListeners();
    waveInfo.RemoveAllListeners();
    showInfo.RemoveAllListeners();
}

void StageController::SetManagersPause(bool value) {
    effectM->SetPause(value);
    itemM->SetPause(value);
    bulletM->SetPause(value);
    unitM->SetPause(value);
}

void StageController::RunField(bool value) {
    bgM->SetRun(value);
    SetManagersPause(!value);
}

// Only the clock of the patterns is resumed here: the viewport sets the time scale again in the next frame.
void StageController::SetPause(bool value) {
    isPause = value;
    if (value) {
        Time::SetTimeScale(0);
        GameTimer::instance()->Pause();
    } else GameTimer::instance()->Resume();
    if (PlayerAircraft* fighter = GetPlayerAircraft()) fighter->PauseSkillSound(value);
}

void StageController::ClearBullets() {
    bulletM->ClearAllBullets();
    if (PlayerAircraft* fighter = GetPlayerAircraft()) fighter->EndLaserSound();
}

// Dereferences without a test, so it is for places where a fighter must exist; elsewhere
// GetPlayerAircraft() gives a pointer that can be null.
PlayerAircraft& StageController::player() const { return *battleData.currPlayer; }

// --- Each frame --------------------------------------------------------------------------------------------

void StageController::Update() {
    if (isPause && playerInited) vpController->NoticeLiftedFinger();
    if (isPause) return;
    const float deltaTime = Time::deltaTime();
    bgM->UpdateState(deltaTime, unitM->curPlayer ? unitM->curPlayer->positionInBattlePlane() : Vector3(0));
    BulletUpdater::instance()->battleForwardSpeed = bgM->currSpeed();
    effectM->UpdateState(deltaTime, bgM->currMileage());
    itemM->UpdateState(deltaTime);
    bulletM->UpdateState(deltaTime);
    unitM->UpdateState(deltaTime, bgM->currMileage());
    if (playerInited) vpController->UpdateState(deltaTime);
    UpdateState();
    // Tested after UpdateState, so a wave gets its first update in the very frame that makes the
    // state Normal, and none in the frame that leaves it.
    if (currState == StageState::Normal) UpdateWave(deltaTime);
}

// --- What battle objects ask ---------------------------------------------------------------------------------

bool StageController::IsBattlingState() const {
    switch (currState) {
        case StageState::Normal: return true;
        // While a wave is entered the current one may still be its predecessor, so the question
        // goes to enteringWaveTmpl; the later states ask the current wave.
        case StageState::WaveEntering: return !IsSupply(enteringWaveTmpl);
        case StageState::WaveClearing: return !IsSupply(currWaveTmpl());
        case StageState::WaveFinishing: return !battleData.IsLastWave() && !IsSupply(currWaveTmpl());
        default: return false;
    }
}

bool StageController::CanMoveCamera() const {
    switch (currState) {
        case StageState::Load:
        case StageState::Ready:
        case StageState::Failed:
        case StageState::Victory:
        case StageState::Clear: return false;
        default: return true;
    }
}

bool StageController::CanSwitchTimeScale() const {
    // After the last wave the switch stays barred through clearing and finishing; apart from these
    // two states, only Ready bars it.
    if (currState == StageState::WaveClearing || currState == StageState::WaveFinishing) return !battleData.IsLastWave();
    return currState != StageState::Ready;
}

}  // namespace Kestrune
