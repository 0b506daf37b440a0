// The way of a stage through its states.
//
//   Load > Start > Ready > Entering > WaveEntering > Normal > WaveClearing > WaveFinishing > the next wave, or Victory
//                                          ^   PrepareSkillSelect > WaitSkillSelect: a choice, between two waves or in one
//          LoadSegment > StartSegment ------+   WaitRevival, Failed: the fighter's end
//
// One frame can pass several states: they are checked in a fixed order, each against the state in which the stage is by then.
#include "stage/controller/StageController.hpp"

#include <limits>

#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune {

using FlyingState = PlayerAircraft::FlyingState;
using UnitState = BattleUnit::BattleUnitState;

void StageController::UpdateState() {
    struct Step {
        StageState state;
        void (StageController::*leave)();
    };
    static constexpr Step steps[] = {
        {StageState::Load, &StageController::LeaveLoad},
        {StageState::LoadSegment, &StageController::LeaveLoadSegment},
        {StageState::StartSegment, &StageController::ApplyWaveEnteringState},
        {StageState::Start, &StageController::LeaveStart},
        {StageState::Ready, &StageController::LeaveReady},
        {StageState::Entering, &StageController::LeaveEntering},
        {StageState::PrepareSkillSelect, &StageController::LeavePrepareSkillSelect},
        {StageState::WaitSkillSelect, &StageController::LeaveWaitSkillSelect},
        {StageState::WaveFinishing, &StageController::LeaveWaveFinishing},
        {StageState::WaveEntering, &StageController::LeaveWaveEntering},
        {StageState::WaitRevival, &StageController::LeaveWaitRevival},
        {StageState::Normal, &StageController::LeaveNormal},
        {StageState::WaveClearing, &StageController::LeaveWaveClearing},
    };
    if (battleData.waitingRewards > 0 && (currState == StageState::Normal || currState == StageState::WaveClearing)) OfferReward();
    for (const Step& step : steps)
        if (currState == step.state) (this->*step.leave)();
    if (currState == StageState::PrepareSkillSelect) LeavePrepareSkillSelect();  // a choice between two waves opens as soon as one within a wave
}

void StageController::Enter(StageState state) {
    currState = state;
    stateFlag.reset(size_t(state));
}

Callback<> StageController::Finishes(StageState state) {
    return [stage = Ref<StageController>(this), state] {
        if (stage) stage->MarkStateFinished(state);
    };
}

// --- Into the battle ---------------------------------------------------------------------------------------

void StageController::LeaveLoad() {
    if (!IsStateFinished(StageState::Load)) return;
    StageResourceLoadFinished();
    Enter(StageState::Start);
    loading = StartRoutine(LoadAsync(StartStageAsync(), StageState::Start));
}

void StageController::LeaveLoadSegment() {
    if (!IsStateFinished(StageState::LoadSegment)) return;
    Enter(StageState::StartSegment);
    weatherHandler->Init(battleData.currMapSettings.weather);
    weatherHandler->SetDisplayWeather(true);
}

// Once the fighter is in its place, there may be a choice before the first wave, or the one at which the battle was interrupted.
bool StageController::HasReadyChoice() const {
    if (IsNormalStage() && battleData.IsWaveLevelUp) return true;
    const bool isNew = battleData.currWaveIndex == 0 && !battleData.battlingData->IsValid();  // a player who resumes his first wave has already chosen
    return isNew && (IsInfiniteStage() || player().GetAttribute().readyReward);
}

void StageController::LeaveStart() {
    if (!IsStateFinished(StageState::Start) || !player().IsReadyFlyFinished()) return;
    isFirstWave = true;
    if (!currWaveTmpl()) FinishStage();  // interrupted after its last wave
    else if (HasReadyChoice()) ApplyPrepareSkillSelectState(RewardSource::BattleReady);
    else ApplyReadyState();
}

void StageController::ApplyReadyState() {
    Enter(StageState::Ready);
    battleEvent.Invoke(2);
}

void StageController::LeaveReady() {
    if (!IsStateFinished(StageState::Ready)) return;
    Enter(StageState::Entering);
    bgM->EntranceEvnExit();
    RunField(true);
    player().SetState(UnitState::Normal);
    battleEvent.Invoke(0);
    weatherHandler->SetDisplayWeather(true);
    vpController->initEnterBattleFlag = true;
    player().SetFlyingState(FlyingState::Enter);
}

void StageController::LeaveEntering() {
    if (!player().IsEnterFlyFinished()) return;
    vpController->playerTargetPos = player().enterTargetPos;
    ApplyWaveEnteringState();
}

// --- A wave --------------------------------------------------------------------------------------------------

void StageController::LeaveWaveEntering() {
    if (!IsStateFinished(StageState::WaveEntering)) return;
    ChangeMapSpeed(-1, 0);
    if (!isFirstWave) {
        battleData.SaveBattlingData(true);  // with what was picked up on the way
        battleData.NextWave();
    }
    isFirstWave = false;
    CommitWave();
    switch (currWaveTmpl() ? currWaveTmpl()->waveType : StageData::WaveType::Normal) {
        case StageData::WaveType::Surprise: ApplyPrepareSkillSelectState(RewardSource::Surprise); break;
        case StageData::WaveType::Store: ApplyPrepareSkillSelectState(RewardSource::Store); break;
        case StageData::WaveType::SurprisePlus: ApplyPrepareSkillSelectState(RewardSource::MultiChoose); break;
        default: bgM->EntranceEvnExit(); ApplyNormalState();
    }
    battleData.DelayShowEffect();
}

void StageController::ApplyNormalState() {
    Enter(StageState::Normal);
    player().SetState(UnitState::Normal);
    player().SetShooting(true);
    RunField(true);
}

void StageController::LeaveNormal() {
    if (!IsWaveFinished()) return;
    ClearField();
    Enter(StageState::WaveClearing);
}

void StageController::LeaveWaveClearing() {
    if (!IsWaveUnitsCleared()) return;
    HandleWaveCleared();
    Enter(StageState::WaveFinishing);
    FinishNonsurpriseWave();
}

void StageController::LeaveWaveFinishing() {
    UpdateSurpriseExit();
    if (!IsStateFinished(StageState::WaveFinishing)) return;
    if (IsInfiniteStage() && battleData.IsLastWaveOfSegment()) NextSegment();
    else if (battleData.IsLastWave()) FinishStage();
    else if (IsNormalStage() && battleData.IsWaveLevelUp) ApplyPrepareSkillSelectState(RewardSource::Normal);
    else ApplyWaveEnteringState();
}

// --- Choices ---------------------------------------------------------------------------------------------------

// A reward that was picked up between two waves waits for the next wave, and a fighter that falls chooses nothing. The choice
// clears all bullets, so it waits until the ultimate skill has ended, whose victims drop most rewards.
void StageController::OfferReward() {
    if (player().GetCurState() != UnitState::Normal || player().isUltimateSkillReleasing) return;
    --battleData.waitingRewards;
    ApplyPrepareSkillSelectState(RewardSource::Drop);
}

void StageController::ApplyPrepareSkillSelectState(RewardSource source) {
    Enter(StageState::PrepareSkillSelect);
    ClearBullets();
    RunField(false);
    unitM->SetPause(false);
    rewardSource = source;
}

// A panel without anything to choose from could never be left.
bool StageController::HasOffer() {
    if (rewardSource == RewardSource::Store) return true;
    if (IsInfiniteStage()) {
        EquipData::CompEntities entities;
        battleData.SelectEntryEquipEntities(entities);
        return !entities.empty();
    }
    BattleSkills skills;
    battleData.SelectBattleSkills(std::numeric_limits<int32_t>::max(), 0, skills);  // all cards, as a single one may be of a kind that has no skill left
    return !skills.empty();
}

void StageController::LeavePrepareSkillSelect() {
    Enter(StageState::WaitSkillSelect);
    isDoubleOffered = false;
    if (!HasOffer()) return MarkStateFinished(StageState::WaitSkillSelect);
    if (IsNormalStage()) return screens->ShowBattleSkillView(rewardSource);
    if (rewardSource != RewardSource::Store) return screens->ShowBattleEquipView();
    battleData.SaveBattlingData(true);
    screens->ShowBattleShopView();
}

void StageController::LeaveWaitSkillSelect() {
    if (!IsStateFinished(StageState::WaitSkillSelect)) return;
    switch (rewardSource) {
        case RewardSource::Normal:
            battleData.IsWaveLevelUp = false;
            battleData.SaveBattlingData(true);
            return ApplyWaveEnteringState();
        case RewardSource::Drop: return ApplyNormalState();
        case RewardSource::BattleReady: return ApplyReadyState();
        default: battleData.SaveBattlingData(true); FinishSurpriseWave();
    }
}

// --- The fighter's end -------------------------------------------------------------------------------------------

void StageController::ApplyWaitRevivalState() {
    interruptedState = currState;
    Enter(StageState::WaitRevival);
    ClearBullets();
    RunField(false);
    IUserDataProxy& user = DataManager::Instance().userDataProxy();
    user.ClearBattlingStage(true);
    user.KeepFallenFlight(ResultOf(battleData, false));
    ReportShootDowns();  // the missions count what was shot down so far
    battleData.destroyBattleUnitIdList.clear();
    screens->ShowBattleRevivalView();
}

// Returns to the interrupted state: a boss on its way still arrives, and a choice is still to be made.
void StageController::LeaveWaitRevival() {
    if (!IsStateFinished(StageState::WaitRevival)) return;
    const bool isChoice = interruptedState == StageState::PrepareSkillSelect || interruptedState == StageState::WaitSkillSelect;
    player().SetState(UnitState::Normal);
    player().SetShooting(true);
    RunField(!isChoice);
    currState = interruptedState;  // it isn't entered anew: what it waits for may have happened already
}

void StageController::ApplyFailedState() {
    Enter(StageState::Failed);
    ClearBullets();
    bulletM->SetPause(true);
    SettleBattle(false);
    battleData.FinishBattle(false);
    bgM->SetRun(false);
    DataManager::Instance().userDataProxy().ClearBattlingStage(true);
    screens->ShowBattleFailedView();
}

void StageController::ApplyVictoryState() {
    Enter(StageState::Victory);
    ClearBullets();
    bulletM->SetPause(true);
    IUserDataProxy& user = DataManager::Instance().userDataProxy();
    const int32_t topFinishedStageId = user.GetTopFinishedStageId(LevelMode::Normal);
    SettleBattle(true);
    battleData.FinishBattle(true);
    OfferNextStage(topFinishedStageId);
    user.ClearBattlingStage(true);
    screens->ShowBattleVictoryView();
}

}  // namespace Kestrune
