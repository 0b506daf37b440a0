// Stages, the tutorial, fighters, the snapshot of an unfinished battle, and what progress unlocks.
#include "config/DataManager.hpp"
#include "config/app/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/UserData.hpp"

namespace Kestrune::Data {

namespace {

// Merges each battle's result into the best values so far in stagePrstData, then answers from
// those records, with the stage table for order and rewards, which stages are finished, which
// comes next and which features are still locked. An unfinished battle has two possible snapshots,
// one for infinite battles and one for the others, and GetBattlingData chooses between them.
// Setters change the memory first and then call the matching Save method.
const StageConfig& Stages() { return *DataManager::Instance().stageConfig; }

int32_t TopStageId(const std::vector<StageRecord>& records, LevelMode levelMode, bool finishedOnly) {
    int32_t top = 0;
    for (const StageRecord& record : records)
        if (record.levelMode() == levelMode && (record.isFinished || !finishedOnly)) top = std::max(top, record.stageID);
    return top;
}

// The battle goes on with its pieces; the snapshot keeps them as they are now.
void KeepCopies(EquipData::CompEntities& pieces) {
    for (auto& piece : pieces)
        if (piece) piece = std::make_shared<EquipData::CompEntity>(*piece);
}

}  // namespace

// --- Stages

int32_t UserData::SetStageRecord(const StageRecord& record) {
    // Has to be read before SetRecord puts the merged record in place, or a first finish couldn't
    // be told from a repeat.
    const std::optional<StageRecord> old = GetStageRecord(record.stageID);
    const bool isFirstFinish = record.isFinished && !(old && old->isFinished);
    StageRecord merged = record;
    if (old) {
        merged.isFinished |= old->isFinished;
        merged.enemyDestroyedHighest = std::max(merged.enemyDestroyedHighest, old->enemyDestroyedHighest);
        // Lower is better here. Old 0.8 destroyed and 0.4 damaged with new 1.0 and 0.6 gives 1.0
        // and 0.4, so the values may come from different battles.
        merged.damagedLowest = std::min(merged.damagedLowest, old->damagedLowest);
        merged.waveHighest = std::max(merged.waveHighest, old->waveHighest);
        merged.allPeopleRescued |= old->allPeopleRescued;
        merged.topStarRating = std::max(merged.topStarRating, old->topStarRating);
        merged.isSettled |= old->isSettled;
    }
    SetRecord(stagePrstData.records, merged);
    SaveStageData();
    // The id comes back only for the first finish; a repeat gives 0.
    return isFirstFinish ? record.stageID : 0;
}

bool UserData::IsStageFinished(int32_t stageID) const {
    const int32_t index = RecordIndexOf(stagePrstData.records, stageID);
    return index >= 0 && stagePrstData.records[size_t(index)].isFinished;
}

bool UserData::IsStageSettled(int32_t stageID) const {
    const int32_t index = RecordIndexOf(stagePrstData.records, stageID);
    return index >= 0 && stagePrstData.records[size_t(index)].isSettled;
}

bool UserData::IsStageFinishedByIndex(int32_t index) const { return IsStageFinished(Stages().GetStageIdByIndex(index)); }

int32_t UserData::GetTopFinishedStageId(LevelMode levelMode) const { return TopStageId(stagePrstData.records, levelMode, true); }
int32_t UserData::GetTopStageRecordId(LevelMode levelMode) const { return TopStageId(stagePrstData.records, levelMode, false); }

// Looks for the stage whose prevID is the top finished one. If there is none, the top itself comes
// back, a stage that is already finished.
int32_t UserData::GetLastUnlockStageId(LevelMode levelMode) const {
    constexpr int32_t lastNormalStage = 19999;
    const int32_t top = GetTopFinishedStageId(levelMode);
    // With no hidden stage finished, top is 0. The way in is then a hidden stage that follows an
    // id of at most 19999.
    if (levelMode == LevelMode::Hidden && top == 0)
        for (const auto& [id, stage] : Stages().stageDic)
            if (stage.IsHiddenStage() && stage.prevID <= lastNormalStage) return id;
    for (const auto& [id, stage] : Stages().stageDic)
        if (stage.prevID == top) return id;
    return top;
}

// Adds three tests, so the result is 0 to 3. 0.8 destroyed and 0.3 damaged gives 1 + 0 + 1 = 2; at
// exactly 0.5 damaged the last star is lost.
int32_t UserData::CalcStarRating(float enemyDestroyed, float damaged) { return (enemyDestroyed >= 0.7f) + (enemyDestroyed >= 1.0f) + (damaged < 0.5f); }

bool UserData::HaveGetAchieveReward() const {
    const StageData::StageRewardsTemplate* reward = Stages().GetStageRewardTemplate(StageRewardId());
    if (!reward) return false;
    if (IsStageFinished(reward->stageId)) return true;
    const std::optional<StageRecord> record = GetStageRecord(reward->stageId);
    const int32_t wave = record ? Stages().GetWaveIndexById(reward->stageId, reward->waveId) : -1;
    // Index 2 needs a waveHighest of at least 3. Without a record wave is -1, so testing it first
    // keeps an empty record from being read.
    return wave >= 0 && record->waveHighest > wave;
}

void UserData::SetGuideId(int32_t id) {
    corePrstData.guideId = id;
    SaveCoreData();
    AnalyticsProxy::TrackGuide(id);
}

// --- Fighters

void UserData::GetOwnedFighterIds(std::vector<int32_t>& coll) const {
    for (const FighterRecord& record : corePrstData.fighterRecords) coll.push_back(record.id);
}

// --- The snapshot of an unfinished battle

const BattlingPrstData& UserData::GetBattlingData() const {
    // A valid infinite snapshot goes before the other. The fallback isn't checked, so it may be an
    // empty one.
    if (infBattlingPrstData.IsValid()) return infBattlingPrstData;
    return battlingPrstData;
}

void UserData::SetBattlingData(const BattlingPrstData& newData) {
    if (const auto* infinite = dynamic_cast<const InfBattlingPrstData*>(&newData)) {
        infBattlingPrstData = *infinite;
        // The assignment copied only the shared pointers; without this the running battle would go
        // on changing the pieces in the snapshot.
        KeepCopies(infBattlingPrstData.equipPool);
        KeepCopies(infBattlingPrstData.entryEquipPool);
        SaveInfBattlingData();
    } else {
        battlingPrstData = newData;
        SaveBattlingData();
    }
}

void UserData::ClearBattlingStage(bool isAutoSave) {
    battlingPrstData.Clear();
    infBattlingPrstData.Clear();
    // With false, both are emptied in memory and saving is left to the caller.
    if (!isAutoSave) return;
    SaveBattlingData();
    SaveInfBattlingData();
}

// --- What is still locked

bool UserData::IsLockedByStage(int32_t unlockStage) const { return unlockStage > 0 && !IsStageFinishedByIndex(unlockStage); }

// These limits are places in the stage table, not ids; 0 or less means open from the start.
bool UserData::ShopNavToggleLocked() const { return IsLockedByStage(GameConst::SHOP_UNLOCK_STAGE); }
bool UserData::DailyGiftLocked() const { return IsLockedByStage(GameConst::DAILY_GIFT_UNLOCK_STAGE); }
bool UserData::LuckyLotteryLocked() const { return IsLockedByStage(GameConst::LUCKY_LOTTERY_UNLOCK_STAGE); }
bool UserData::ActivityNavToggleLocked() const { return IsLockedByStage(GameConst::ACTIVITY_UNLOCK_STAGE); }
bool UserData::FighterNavToggleLocked() const { return IsLockedByStage(GameConst::FIGHTER_UPGRADE_UNLOCK_STAGE); }
bool UserData::GemSystemLocked() const { return IsLockedByStage(GameConst::GEM_UNLOCK_STAGE); }

}  // namespace Kestrune::Data
