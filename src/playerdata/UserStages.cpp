/*
 * Records how far the player has come and derives from it what is finished, what comes next and
 * which features are locked. Battle results enter through SetStageRecord, which keeps the best of
 * old and new; the queries then search these records together with the stage table. Progress,
 * fighters, counters and battle snapshots lie in different parts, so each setter must mark the
 * part that it wrote. An unfinished battle has two snapshots, one for infinite stages and one for
 * the rest, and the infinite one takes precedence when read.
 */
#include "playerdata/UserStages.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/UserDataParts.hpp"

namespace Kestrune::Data {

namespace {

const StageConfig& Stages() { return *DataManager::Instance().stageConfig; }

// Main and hidden stages count only while the stage table has them: none of an activity, and none that was removed.
int32_t TopStageId(const std::vector<StageRecord>& records, LevelMode levelMode, bool finishedOnly) {
    // Infinite stages skip the table check, so their records count whether or not stageDic has the
    // id.
    const auto counts = [levelMode](int32_t id) { return levelMode == LevelMode::Infinite || Stages().stageDic.Contains(id); };
    int32_t top = 0;
    // The highest id wins, not the latest played. With stage 3 finished and stage 4 only tried,
    // finishedOnly gives 3 and otherwise 4. Without a match the result is 0.
    for (const StageRecord& record : records)
        if (record.levelMode() == levelMode && counts(record.stageID) && (record.isFinished || !finishedOnly)) top = std::max(top, record.stageID);
    return top;
}

// The battle goes on changing its pieces, so the snapshot keeps copies.
void KeepCopies(EquipData::CompEntities& pieces) {
    // Copying a snapshot copies only the shared pointers, so each filled slot gets a piece of its
    // own here. Empty slots stay empty.
    for (auto& piece : pieces)
        if (piece) piece = std::make_shared<EquipData::CompEntity>(*piece);
}

}  // namespace

// --- Stages

std::optional<StageRecord> UserStages::GetStageRecord(int32_t stageID) const { return GetRecord(stagePrstData.records, stageID); }
int32_t UserStages::GetStageRecordCount() const { return int32_t(stagePrstData.records.size()); }
void UserStages::ClearAllStageRecords() {
    stagePrstData.records.clear();
    SaveStageData();
}
int32_t UserStages::SelectedStageID() const { return stagePrstData.selectedStageID; }
void UserStages::SetSelectedStageID(int32_t id) {
    stagePrstData.selectedStageID = id;
    SaveStageData();
}
int32_t UserStages::StageRewardId() const { return std::max(1, corePrstData.stageRewardId); }  // rewards count from 1, even if an old record lacks this number
void UserStages::SetStageRewardId(int32_t id) {
    corePrstData.stageRewardId = id;
    SaveCoreData();
}
int32_t UserStages::GuideId() const { return corePrstData.guideId; }
int32_t UserStages::FaceID() const { return corePrstData.faceID; }
void UserStages::SetFaceID(int32_t id) { corePrstData.faceID = id; }  // stored with the next change
int32_t UserStages::EnterNormalStageCount() const { return runningPrstData.enterNormalStageCount; }
void UserStages::SetEnterNormalStageCount(int32_t count) { SetRunning(runningPrstData.enterNormalStageCount, count); }
int32_t UserStages::RemainHiddenLevelEnterCount() const { return runningPrstData.remainHiddenLevelEnterCount; }
void UserStages::SetRemainHiddenLevelEnterCount(int32_t count) { SetRunning(runningPrstData.remainHiddenLevelEnterCount, count); }
LevelMode UserStages::levelMode() const { return runningPrstData.levelMode; }
void UserStages::SetLevelMode(LevelMode mode) { SetRunning(runningPrstData.levelMode, mode); }

void UserStages::ConsumeHiddenLevelEnterCount() {
    // At 0 nothing is changed or marked for saving, so the count can't become negative.
    if (RemainHiddenLevelEnterCount() > 0) SetRemainHiddenLevelEnterCount(RemainHiddenLevelEnterCount() - 1);
}

int32_t UserStages::SetStageRecord(const StageRecord& record) {
    // Must be read before SetRecord below replaces it: both the merge and the answer about the
    // first finish depend on the old state.
    const std::optional<StageRecord> old = GetStageRecord(record.stageID);
    const bool isFirstFinish = record.isFinished && !(old && old->isFinished);
    // Starts from the new record, so whatever isn't merged below takes the new value. If the old
    // record is finished with 2 stars and damage 0.3, a lost replay with 1 star and damage 0.6
    // leaves it finished with 2 stars and 0.3, and the method returns 0.
    StageRecord merged = record;
    if (old) {
        merged.isFinished |= old->isFinished;
        merged.enemyDestroyedHighest = std::max(merged.enemyDestroyedHighest, old->enemyDestroyedHighest);
        merged.damagedLowest = std::min(merged.damagedLowest, old->damagedLowest);
        merged.waveHighest = std::max(merged.waveHighest, old->waveHighest);
        merged.allPeopleRescued |= old->allPeopleRescued;
        merged.topStarRating = std::max(merged.topStarRating, old->topStarRating);
        merged.isSettled |= old->isSettled;
    }
    SetRecord(stagePrstData.records, merged);
    SaveStageData();
    return isFirstFinish ? record.stageID : 0;
}

bool UserStages::IsStageFinished(int32_t stageID) const {
    // A stage without a record counts as not finished. Looking up the index avoids copying the
    // whole record for one flag.
    const int32_t index = RecordIndexOf(stagePrstData.records, stageID);
    return index >= 0 && stagePrstData.records[size_t(index)].isFinished;
}

bool UserStages::IsStageSettled(int32_t stageID) const {
    const int32_t index = RecordIndexOf(stagePrstData.records, stageID);
    return index >= 0 && stagePrstData.records[size_t(index)].isSettled;
}

bool UserStages::IsStageFinishedByIndex(int32_t index) const { return IsStageFinished(Stages().GetStageIdByIndex(index)); }

int32_t UserStages::GetTopFinishedStageId(LevelMode levelMode) const { return TopStageId(stagePrstData.records, levelMode, true); }
int32_t UserStages::GetTopStageRecordId(LevelMode levelMode) const { return TopStageId(stagePrstData.records, levelMode, false); }

int32_t UserStages::GetLastUnlockStageId(LevelMode levelMode) const {
    constexpr int32_t lastNormalStage = 19999;
    const int32_t top = GetTopFinishedStageId(levelMode);
    // A hidden stage that follows another hidden one has a prevID above the limit. With none
    // finished yet, the search is for the start of the chain, which follows a main stage and so
    // wouldn't be found by comparing prevID with 0.
    if (levelMode == LevelMode::Hidden && top == 0)
        for (const auto& [id, stage] : Stages().stageDic)
            if (stage.IsHiddenStage() && stage.prevID <= lastNormalStage) return id;
    // The next stage is the one of this mode whose predecessor is the top finished one. If there
    // is none, as after the last stage, the top itself is returned.
    for (const auto& [id, stage] : Stages().stageDic)
        if (stage.levelMode() == levelMode && stage.prevID == top) return id;
    return top;
}

// Each condition that holds adds one star. Destroying everything with damage 0.3 gives 3;
// destroying 0.7 with damage 0.5 gives 1, since exactly half is too much. Destroying 0.99 counts
// no more than 0.7.
int32_t UserStages::CalcStarRating(float enemyDestroyed, float damaged) { return (enemyDestroyed >= 0.7f) + (enemyDestroyed >= 1.0f) + (damaged < 0.5f); }

bool UserStages::HaveGetAchieveReward() const {
    const StageData::StageRewardsTemplate* reward = Stages().GetStageRewardTemplate(StageRewardId());
    // Once the id has passed the number of rewards in the table, nothing is left to claim.
    if (!reward || StageRewardId() > int32_t(Stages().stageRewardDic.size())) return false;
    if (IsStageFinished(reward->stageId)) return true;
    const std::optional<StageRecord> record = GetStageRecord(reward->stageId);
    // Gives -1 without a record, so the test below stops before it uses the empty optional.
    const int32_t wave = record ? Stages().GetWaveIndexById(reward->stageId, reward->waveId) : -1;
    // The wave must be passed, not just reached by its index: for index 2, waveHighest has to be
    // at least 3. A finished stage has already returned above, whatever its wave.
    return wave >= 0 && record->waveHighest > wave;
}

void UserStages::SetGuideId(int32_t id) {
    corePrstData.guideId = id;
    SaveCoreData();
    // Runs at each call, even if the id is the same as before, so call this once for each step of
    // the tutorial.
    AnalyticsProxy::TrackGuide(id);
}

// --- Fighters

int32_t UserStages::UsedFighterId() const { return corePrstData.fighterId; }
void UserStages::SetUsedFighterId(int32_t id) {
    corePrstData.fighterId = id;
    SaveCoreData();
}
std::optional<FighterRecord> UserStages::GetFighterRecord(int32_t id) const { return GetRecord(corePrstData.fighterRecords, id); }
void UserStages::SetFighterRecord(const FighterRecord& record) {
    SetRecord(corePrstData.fighterRecords, record);
    SaveCoreData();
}
void UserStages::ClearAllFighterRecords() {
    corePrstData.fighterRecords.clear();
    SaveCoreData();
}

void UserStages::GetOwnedFighterIds(std::vector<int32_t>& coll) const {
    // Having a record means owning the fighter. The ids are appended, so the caller passes an
    // empty list if it wants just these.
    for (const FighterRecord& record : corePrstData.fighterRecords) coll.push_back(record.id);
}

// --- The snapshot of an unfinished battle

bool UserStages::HasBattlingStage() const { return infBattlingPrstData.IsValid() || battlingPrstData.IsValid(); }

const BattlingPrstData& UserStages::GetBattlingData() const {
    // If neither snapshot is valid, the ordinary one is returned as it is, so ask HasBattlingStage
    // first. The result refers to the stored data and changes with the next SetBattlingData or
    // ClearBattlingStage.
    if (infBattlingPrstData.IsValid()) return infBattlingPrstData;
    return battlingPrstData;
}

void UserStages::SetBattlingData(const BattlingPrstData& newData) {
    // The object's real type chooses the snapshot. Assigning an infinite one through the base type
    // would cut off the members that only it has, such as its equipment pools.
    if (const auto* infinite = dynamic_cast<const InfBattlingPrstData*>(&newData)) {
        infBattlingPrstData = *infinite;
        KeepCopies(infBattlingPrstData.equipPool);
        KeepCopies(infBattlingPrstData.entryEquipPool);
        SaveInfBattlingData();
    } else {
        battlingPrstData = newData;
        SaveBattlingData();
    }
}

void UserStages::ClearBattlingStage(bool isAutoSave) {
    battlingPrstData.Clear();
    infBattlingPrstData.Clear();
    // Without isAutoSave the snapshots are gone from memory but not marked, so this call alone
    // doesn't overwrite what is stored.
    if (!isAutoSave) return;
    SaveBattlingData();
    SaveInfBattlingData();
}

// --- What is still locked

bool UserStages::IsLockedByStage(int32_t unlockStage) const { return unlockStage > 0 && !IsStageFinishedByIndex(unlockStage); }

bool UserStages::ShopNavToggleLocked() const { return IsLockedByStage(GameConst::SHOP_UNLOCK_STAGE); }
bool UserStages::DailyGiftLocked() const { return IsLockedByStage(GameConst::DAILY_GIFT_UNLOCK_STAGE); }
bool UserStages::LuckyLotteryLocked() const { return IsLockedByStage(GameConst::LUCKY_LOTTERY_UNLOCK_STAGE); }
bool UserStages::ActivityNavToggleLocked() const { return IsLockedByStage(GameConst::ACTIVITY_UNLOCK_STAGE); }
bool UserStages::FighterNavToggleLocked() const { return IsLockedByStage(GameConst::FIGHTER_UPGRADE_UNLOCK_STAGE); }
bool UserStages::GemSystemLocked() const { return IsLockedByStage(GameConst::GEM_UNLOCK_STAGE); }

}  // namespace Kestrune::Data
