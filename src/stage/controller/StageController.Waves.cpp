// How waves come, are fought and go.
#include "stage/controller/StageController.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "foundation/camera/CameraExtensions.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/spawning/Supply.hpp"

namespace Kestrune {

using FlyingState = PlayerAircraft::FlyingState;
using WaveType = StageData::WaveType;
using WaveFinishWay = StageData::WaveFinishWay;

namespace {

// How the ground hurries past on the way to a boss or a surprise, and from there on.
constexpr float scrollMaxSpeed = 8;       // then the ground slows down to its usual speed
constexpr float surpriseMinSpeed = 0.8f;  // or to this one, before it stops for a surprise
constexpr float scrollAccelDuration = 1.5f, scrollDecelDuration = 0.8f, surpriseDecelDuration = 3;
constexpr float wayToWave = 15, wayFromSurprise = 18;

constexpr float fromAnywhere = 30;  // a range that reaches everything on the screen

// Null counts as not ordinary, so if nextWaveTmpl() has nothing to give after the last wave,
// HandleWaveCleared treats the land units as it does before a boss.
bool IsOrdinary(const StageData::WaveTemplate* wave) { return wave && wave->waveType == WaveType::Normal; }

bool HoldsUpWave(const Ref<BattleUnit>& unit) { return unit && !unit->isLandUnit() && !unit->notCounted() && !unit->IsDied(); }

}  // namespace

// --- A wave comes ------------------------------------------------------------------------------------------

void StageController::ApplyWaveEnteringState() {
    Enter(StageState::WaveEntering);
    vpController->SetIsSlow(false);
    RunField(true);
    // From the second wave on this looks one ahead while the old wave is still the current one.
    // What concerns the coming wave must therefore read enteringWaveTmpl, not currWaveTmpl().
    enteringWaveTmpl = isFirstWave ? battleData.currWaveTmpl() : battleData.nextWaveTmpl();
    // No scroll is started for these, so the state is marked here; a boss or a surprise ends it
    // through the callback of its scroll.
    if (!enteringWaveTmpl || IsOrdinary(enteringWaveTmpl)) MarkStateFinished(StageState::WaveEntering);
    if (!enteringWaveTmpl) return;
    const StageData::WaveTemplate& wave = *enteringWaveTmpl;
    if (wave.hasEnv()) {
        bgM->ResetBossEvnAnimation(wave.envRes);
        bgM->SetBossEvnActive(wave.envRes, true);
        bgM->SetBossEvnPos(CalcPosByMapTile(0, -5));
        bgM->BossEvnEnter();
    }
    if (IsSupply(&wave)) EnterSurpriseWave(wave);
    else if (!IsOrdinary(&wave)) EnterBossWave(wave);
}

void StageController::EnterBossWave(const StageData::WaveTemplate& wave) {
    waveInfo.Invoke(&wave);
    bgM->OnWaveInfoChange(&wave);
    float distance = wayToWave;
    // The race normally covers 15 units. With special tiles it is measured to end where they
    // begin: the first tile at z 40 and the fighter at z 4 make 36.
    if (wave.waveType == WaveType::FinalBoss && bgM->UseBossSpecialTile()) {
        bgM->SetInBossTile(true);
        distance = bgM->GetFirstBossTilePosZ() - player().transform().position().z;
    }
    bgM->Scroll(scrollMaxSpeed, scrollAccelDuration, bgM->usualSpeed(), scrollDecelDuration, distance, Finishes(StageState::WaveEntering));
}

void StageController::EnterSurpriseWave(const StageData::WaveTemplate& wave) {
    bgM->SetSurpriseEvnActive(true);
    bgM->SetSurpriseEvnPos(CalcPosByMapTile(0, 15));
    weatherHandler->SetDisplayWeather(false);
    waveInfo.Invoke(&wave);
    // FinishSurpriseWave brings back the weather and the way out of the cabin, and
    // UpdateSurpriseExit the shooting; what is switched here needs its counterpart there.
    player().SetShooting(false);
    player().SetFlyingState(FlyingState::EnterCabin);
    bgM->Scroll(scrollMaxSpeed, scrollAccelDuration, surpriseMinSpeed, surpriseDecelDuration, wayToWave, Finishes(StageState::WaveEntering));
}

// The z that lies tileOffsetZ beyond the middle of the view, in the plane that is refPlaneDist below the height 0.
float StageController::CalcPosByMapTile(float refPlaneDist, float tileOffsetZ) const {
    // Shifting the eye has the same effect as shifting the result, as forward lies parallel to the
    // plane: if the middle of the view meets it at z 12, an offset of -5 gives 7.
    const Vector3 eye = stageCamera->transform().position() + forward * tileOffsetZ;
    return CameraExtensions::ViewportToPlanePoint(*stageCamera, {0.5f, 0.5f}, eye, {up, refPlaneDist}).z;
}

void StageController::CommitWave() {
    batchFactory.Clear();
    drops.Clear();
    battleData.waveElapsedTime = 0;
    waveBatchs = triggers.BatchesOf(battleData.currWaveIndexOfSegment);
    // The clearing above comes before this exit, so that a wave without a fight starts at time 0
    // too and inherits no batches or drops.
    if (!triggers.HasFight(battleData.currWaveIndexOfSegment)) return;
    const StageData::WaveTemplate& wave = *currWaveTmpl();
    int32_t enemies = 0;
    for (const StageData::Batch& batch : waveBatchs) {
        batchFactory.AddBatch({batch.unitName,
                               batch.unitCount,
                               batch.attribute,
                               wave.unitsLevel,
                               batch.interval,
                               batch.generateTime,
                               BehaviourOf(batch),
                               {batch.unitType, batch.unitBranch, batch.notCounted}});
        // Units that don't count are sent but left out of the total: batches of 5 and 3 and an
        // uncounted one of 4 give 8 enemies.
        if (!batch.notCounted) enemies += batch.unitCount;
    }
    batchFactory.Launch();
    landUnitFactory.InitWave();
    battleData.enemyTotalsOfWave = enemies;
    battleData.enemykilledOfWave = 0;
    battleData.enemyTotals += enemies;
    drops.Commit(wave, waveBatchs, battleData);
}

StandardUnitAI::Data StageController::BehaviourOf(const StageData::Batch& batch) const {
    StandardUnitAI::Data data;
    data.isLookOnMoving = batch.isLook;
    data.loopAttr = batch.loopAttr;
    data.unitDuring = batch.unitDuring;
    data.unitReentryTime = batch.unitReentryTime;
    data.enterVertexPath = pathM.GetVertexPath(batch.pathRes);
    data.exitVertexPath = pathM.GetVertexPath(batch.pathExitRes);
    const BattleAITemplate* behaviour = DataManager::Instance().stageConfig->GetBattleAITemplate(batch.unitAI);
    // Without such a template the unit keeps the default walk, but still has the paths and times
    // of its batch.
    if (!behaviour) return data;
    data.isLook = behaviour->isLook;
    data.rotationSpeed = behaviour->rotationSpeed;
    data.walkType = EndOfPathInstruction(behaviour->walkType);
    data.walkVertexPath = pathM.GetVertexPath(behaviour->walkPathRes);
    // Copies as many as both sides hold; a template with a single value sets walkCD[0] and leaves
    // the rest at their defaults.
    for (size_t i = 0; i < data.walkCD.size() && i < behaviour->walkCD.size(); ++i) data.walkCD[i] = behaviour->walkCD[i];
    return data;
}

// --- A wave is fought ----------------------------------------------------------------------------------------

void StageController::UpdateWave(float deltaTime) {
    battleData.waveElapsedTime += deltaTime;
    batchFactory.Update(deltaTime);
    landUnitFactory.Update(deltaTime);
    const StageData::WaveTemplate* wave = currWaveTmpl();
    // A landForbidTime of 0 means no limit. With 30, the land units' wave is finished in the first
    // frame at or past 30 seconds, and waveRunning() keeps this from repeating.
    if (wave && wave->landForbidTime > 0 && battleData.waveElapsedTime >= float(wave->landForbidTime) && landUnitFactory.waveRunning()) landUnitFactory.FinishWave(true);
    const bool flies = bool(unitM->curPlayer);
    itemM->SetTarget(flies ? &player().transform() : nullptr, flies ? std::max(0.0f, player().GetSpecialBuff().suctionRange) : 0);
}

// Counts the delay down itself, so it must be asked once a frame at most. With a finishDelay of 1
// and frames of 0.5 seconds, the first call after the units are beaten sets the timer to 1, the
// next leaves 0.5 and the third returns true. With a delay of 0 the first one does. Timer and flag
// are then reset for the next wave.
bool StageController::IsWaveFinished() {
    if (battleData.currWaveFinishWay() == WaveFinishWay::Countdown) return battleData.waveElapsedTime >= battleData.currWaveDuration();
    if (!IsWaveUnitsDestroy()) return false;
    if (!std::exchange(waveFinishTiming, true)) battleData.waveFinishDelayTimer = currWaveTmpl() ? currWaveTmpl()->finishDelay : 0;
    else battleData.waveFinishDelayTimer -= Time::deltaTime();
    if (battleData.waveFinishDelayTimer > 0) return false;
    battleData.waveFinishDelayTimer = 0;
    waveFinishTiming = false;
    return true;
}

// A wave that ends by time sends no more units then, and one without units that count has none to wait for.
bool StageController::AreAllSent() const {
    return batchFactory.IsFinished() || !batchFactory.HasCountedUnits() || battleData.currWaveFinishWay() == WaveFinishWay::Countdown;
}

bool StageController::IsWaveUnitsDestroy() const {
    // A unit that is being destroyed no longer counts as fighting here, while IsWaveUnitsCleared
    // still waits until it has died.
    const auto fights = [](const Ref<BattleUnit>& unit) { return HoldsUpWave(unit) && !unit->IsDestroying(); };
    return AreAllSent() && std::none_of(stageCurUnit.begin(), stageCurUnit.end(), fights);
}

bool StageController::IsWaveUnitsCleared() const { return AreAllSent() && std::none_of(stageCurUnit.begin(), stageCurUnit.end(), HoldsUpWave); }

// --- A wave ends ---------------------------------------------------------------------------------------------

// If an ordinary wave follows, bullets and units stay, unless the wave has ended by time. Otherwise the field is cleared.
void StageController::ClearField() {
    const bool isLast = IsInfiniteStage() ? battleData.IsLastWaveOfSegment() : battleData.IsLastWave();
    const bool isTimeUp = battleData.currWaveFinishWay() == WaveFinishWay::Countdown;
    if (isLast && IsInfiniteStage()) player().SetShooting(false);
    if (!isLast && !isTimeUp && IsOrdinary(battleData.nextWaveTmpl())) return;
    ClearBullets();
    // A countdown can run out with enemies still in the air, because IsWaveFinished then looks at
    // the time alone.
    if (isTimeUp) unitM->ClearCurrFlyingUnits();
    unitM->ClearCurrLandUnits();
    unitM->ClearTrackingTargets();
}

void StageController::HandleWaveCleared() {
    batchFactory.Clear();
    landUnitFactory.FinishWave(!IsOrdinary(battleData.nextWaveTmpl()));
    const StageData::WaveTemplate* wave = currWaveTmpl();
    // The conditional yields a copy of the list, which lives as long as the loop; without a wave
    // it is empty.
    for (const int32_t groupId : wave ? wave->waveRewardIds : std::vector<int32_t>()) {
        const ItemDropConf* drop = WaveDrops::DrawDrop(groupId);
        if (!drop) continue;
        const int32_t count = Random::Range(drop->countMin, drop->countMax);
        if (drop->equipId > 0) battleData.AddEquip(drop->equipId, count);
        else if (drop->gemId > 0) battleData.AddGem(drop->gemId, count);
        else battleData.AcquireItem(DataManager::Instance().GetItemDef(drop->itemId)->type, count);
    }
    // Saved after the rewards have been added, so that they can be part of the record. After the
    // last wave the items still held by the item manager are handed over too.
    battleData.IsLastWave() ? battleData.SaveWonBattle(itemM->items()) : battleData.SaveBattlingData(true);
    AnalyticsProxy::TrackWaveComplete(currStageId(), battleData.currWaveIndex + 1);
    waveFinished.Invoke(currStageId(), wave ? wave->id : 0);
}

// The ground slows down when the fighter flies home, and while a level waits for its card. In an endless flight, where only the field
// shop has cards, that may be after many waves in a row.
void StageController::FinishNonsurpriseWave() {
    const bool isLast = battleData.IsLastWave();
    if (!isLast && bgM->IsBossEvnActive()) bgM->BossEvnExit();
    if (!isLast && !battleData.IsWaveLevelUp) return MarkStateFinished(StageState::WaveFinishing);
    if (isLast) {
        vpController->SetIsSlow(false);
        player().moveSpeedMultiple = 0.45f;
        player().ReturnVoyage();
        // This stays in force because Update calls UpdateWave, which sets the target anew each
        // frame, in the state Normal only.
        itemM->SetTarget(&player().transform(), fromAnywhere);  // the player no longer steers, and the last enemy has just dropped the most
    }
    bgM->DecelScroll(0.01f, isLast ? 1.5f : 0.3f, Finishes(StageState::WaveFinishing));
}

void StageController::FinishSurpriseWave() {
    batchFactory.Clear();
    landUnitFactory.FinishWave(true);
    Enter(StageState::WaveFinishing);
    RunField(true);
    vpController->initEnterBattleFlag = true;
    player().SetFlyingState(FlyingState::ExitCabin);
    // Set before the scroll starts: were it still true from before, UpdateSurpriseExit would not
    // wait for the ground.
    bgScrollFinished = false;
    bgM->Scroll(scrollMaxSpeed, scrollAccelDuration, bgM->usualSpeed(), scrollDecelDuration, wayFromSurprise, [stage = Ref<StageController>(this)] {
        if (!stage) return;
        stage->bgM->SetSurpriseEvnActive(false);
        stage->bgScrollFinished = true;
    });
    weatherHandler->SetDisplayWeather(true);
}

void StageController::UpdateSurpriseExit() {
    // The ground and the way out of the cabin end independently, so this is asked until both are
    // done; the last test makes the rest happen once.
    if (!IsSupply(currWaveTmpl()) || !bgScrollFinished || !player().IsExitCabinFinished() || IsStateFinished(StageState::WaveFinishing)) return;
    player().SetShooting(true);
    vpController->playerTargetPos = player().enterTargetPos;
    MarkStateFinished(StageState::WaveFinishing);
}

}  // namespace Kestrune
