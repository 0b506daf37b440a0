/*
 * Reads and changes the parts of runningPrstData that depend on the clock or the day. Setters hand
 * their changes to shared helpers such as SetRunning and PutRunning, and records are looked up by
 * id. Activity states are kept apart, in parts->activityStates: UpdateActivitiesState() fills them
 * and GetActivityState() reads them. The daily lists carry no check of the date, so they last
 * until a caller clears them.
 */
#include "playerdata/UserDaily.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "playerdata/UserDataParts.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

// --- Timers and counters

int32_t UserDaily::LastQuitGameTime() const { return runningPrstData.lastQuitGameTime; }
// Notes the present time as well, so that latestSeenTime is brought up to date whenever a quit is
// recorded.
void UserDaily::SetLastQuitGameTime(int32_t sec) {
    NoteTime();
    SetRunning(runningPrstData.lastQuitGameTime, sec);
}
int32_t UserDaily::LatestSeenTime() const { return runningPrstData.latestSeenTime; }
// Moves forward only. If 1000 is stored and the clock has been set back to 900, 1000 stays; at
// 1100 it becomes 1100.
void UserDaily::NoteTime() { SetRunning(runningPrstData.latestSeenTime, std::max(runningPrstData.latestSeenTime, AppData::nowUtcSec())); }
int32_t UserDaily::LastPowerRcvrSec() const { return runningPrstData.lastPowerRcvrSec; }
void UserDaily::SetLastPowerRcvrSec(int32_t sec) { SetRunning(runningPrstData.lastPowerRcvrSec, sec); }
int32_t UserDaily::RemainFreeEnergyCount() const { return runningPrstData.remainFreeEnergyCount; }
void UserDaily::SetRemainFreeEnergyCount(int32_t count) { SetRunning(runningPrstData.remainFreeEnergyCount, count); }
int32_t UserDaily::LatestDayTime() const { return runningPrstData.latestDayTime; }
void UserDaily::SetLatestDayTime(int32_t sec) { SetRunning(runningPrstData.latestDayTime, sec); }
int32_t UserDaily::UserRegistTime() const { return runningPrstData.userRegistTime; }
void UserDaily::SetUserRegistTime(int32_t sec) { SetRunning(runningPrstData.userRegistTime, sec); }

// --- The reward for absence

int32_t UserDaily::LastRefreshOfflineRewardTime() const { return runningPrstData.lastRefreshOfflineRewardTime; }
void UserDaily::SetLastRefreshOfflineRewardTime(int32_t sec) { SetRunning(runningPrstData.lastRefreshOfflineRewardTime, sec); }
int32_t UserDaily::PlayingTimeForOfflineReward() const { return runningPrstData.playingTimeForOfflineReward; }
void UserDaily::SetPlayingTimeForOfflineReward(int32_t sec) { SetRunning(runningPrstData.playingTimeForOfflineReward, sec); }

// Adds the level's and the talent's stars a minute, where a missing template counts as 0, and
// rounds down once, at the end. With 20 from the level and 10 from the talent, 125 seconds give 30
// / 60 * 125 = 62.5, so 62 stars.
int32_t UserDaily::GetOfflineRewardByCustomTime(int32_t offlineTime) const {
    const UserLevelTemplate* level = GetCurrUserLevelTemplate();
    const AttributeLevel* talent = GetTalentSkillLevel(TalentSkillType::OfflineReward);
    const float starsAMinute = (level ? level->offlinestars : 0) + (talent ? talent->pointOffLineReward : 0);
    return FloorToInt(starsAMinute / 60 * float(offlineTime));  // a server calculates in the same order, so that both round alike
}

// --- Daily gifts

const std::vector<DailyGiftRecord>& UserDaily::GetDailyGiftRecords() const { return runningPrstData.dailyGiftRecord; }
std::optional<DailyGiftRecord> UserDaily::GetDailyGiftRecord(int32_t giftId) const { return GetRecord(runningPrstData.dailyGiftRecord, giftId); }
int32_t UserDaily::LastDailyGiftTime() const { return runningPrstData.lastDailyGiftTime; }
void UserDaily::SetLastDailyGiftTime(int32_t sec) { SetRunning(runningPrstData.lastDailyGiftTime, sec); }
void UserDaily::ClearAllDailyGiftRecords() { ClearRunning(runningPrstData.dailyGiftRecord); }
void UserDaily::AddDailyGiftRecord(const DailyGiftRecord& record) { AddRunning(runningPrstData.dailyGiftRecord, record); }

// A gift without a record reads as a default DailyGiftRecord, so callers needn't tell a gift that
// was never opened from the others.
int32_t UserDaily::GetDailyGiftOpenCount(int32_t id) const { return GetDailyGiftRecord(id).value_or(DailyGiftRecord()).openCount; }

void UserDaily::SetDailyGiftOpenCount(int32_t id, int32_t count) { PutRunning(runningPrstData.dailyGiftRecord, {id, count}); }

// The first gift with openings left settles the answer, because the waiting time is shared: there
// is one LastDailyGiftTime() for all gifts. With 3 openings allowed and 2 used, 3 > 2 holds and
// only the interval decides. If every gift is used up, the answer is false however long ago the
// last one was.
bool UserDaily::HaveCanGetDailyGift() const {
    for (const auto& [id, gift] : DataManager::Instance().dailyGiftConfig->dailyGiftDic)
        if (gift.openCount > GetDailyGiftOpenCount(id)) return AppData::HasPassed(LastDailyGiftTime(), GameConst::DAILY_GIFT_INTERVAL_TIME);
    return false;
}

// --- Activities

std::optional<ActivityRecord> UserDaily::GetActivityRecord(int32_t id) const { return GetRecord(runningPrstData.activityRecords, id); }
void UserDaily::ClearAllActivityRecords() { ClearRunning(runningPrstData.activityRecords); }
void UserDaily::AddActivityRecord(const ActivityRecord& record) { AddRunning(runningPrstData.activityRecords, record); }

// Gives a fresh record with the id when none is stored, but doesn't store it. It enters the
// player's record only when a setter puts it there.
ActivityRecord UserDaily::ActivityRecordOrNew(int32_t id) const { return GetActivityRecord(id).value_or(ActivityRecord{id}); }

void UserDaily::SetActivityRecord(const ActivityRecord& record) { PutRunning(runningPrstData.activityRecords, record); }

// Starts from the stored record, so that members not named here, such as selLevelId and
// purchasedCount, keep their values.
void UserDaily::SetActivityRecord(int32_t id, int32_t enterCount, int32_t enterTime) {
    ActivityRecord record = ActivityRecordOrNew(id);
    record.enterCount = enterCount;
    record.lastEnterTime = enterTime;
    SetActivityRecord(record);
}

void UserDaily::SetActivityEnterCount(int32_t id, int32_t enterCount) { SetActivity(id, &ActivityRecord::enterCount, enterCount); }
void UserDaily::SetActivityLastOpenTime(int32_t id, int32_t openTime) { SetActivity(id, &ActivityRecord::lastOpenTime, openTime); }
void UserDaily::SetActivityPurchasedCount(int32_t id, int32_t purchasedCount) { SetActivity(id, &ActivityRecord::purchasedCount, purchasedCount); }
void UserDaily::SetActivitySelectedLevel(int32_t id, int32_t selLevelId) { SetActivity(id, &ActivityRecord::selLevelId, selLevelId); }
// Uses SaturatingAdd instead of a plain +, whose overflow on a signed number would be undefined.
void UserDaily::SetActivityCompleteCount(int32_t id) { SetActivity(id, &ActivityRecord::completeCount, SaturatingAdd(ActivityRecordOrNew(id).completeCount, 1)); }

// Changes a single member, picked by a pointer to member, and puts the whole record back. The
// setters above share it, so an activity without a record gets one at its first change, whichever
// member that is.
void UserDaily::SetActivity(int32_t id, int32_t ActivityRecord::*member, int32_t value) {
    ActivityRecord record = ActivityRecordOrNew(id);
    record.*member = value;
    SetActivityRecord(record);
}

// A group's choice is kept in the record of its first activity, so SetActivitySelectedLevel() must
// be given that activity's id for the choice to be found here. In a group of 11, 12 and 13, a 12
// in the record of 11 gives 12; a 0, or a 25 that isn't in the group, gives 11. An unknown group
// gives 0.
int32_t UserDaily::GetActivitySelectedLevel(int32_t activityGroupId) const {
    const ActivityData::GroupDef* group = DataManager::Instance().activityConfig->GetGroupDef(activityGroupId);
    if (!group) return 0;
    const int32_t first = (*group)[0]->id;
    const int32_t selected = ActivityRecordOrNew(first).selLevelId;
    return selected > 0 && group->ContainsActivity(selected) ? selected : first;
}

// Call it with newActivityOpen only when a new opening begins, since that sets the counters back.
// The state below is replaced at each call, whether the activity is open or not.
void UserDaily::UpdateActivitiesState(int32_t id, DateTime openTime, DateTime closeTime, bool inOpenTime, bool newActivityOpen) {
    if (inOpenTime && newActivityOpen) {
        ActivityRecord record = ActivityRecordOrNew(id);
        // The record keeps UTC seconds, while the state keeps the local times as they came, so the
        // time is converted for the record only.
        record.lastOpenTime = Tillgrove::Common::TimeUtil::DateTimeToSec(Clock::Current().LocalToUtc(openTime));
        // These counters belong to one opening and begin again with the next. selLevelId,
        // completeCount and lastEnterTime aren't touched and carry over.
        record.enterCount = record.purchasedCount = record.askedCount = record.paidCount = 0;
        SetActivityRecord(record);
    }
    parts->activityStates[id] = {openTime, closeTime, inOpenTime};
}

// Returns a copy. Until UpdateActivitiesState() has run for the id, it is a default State.
ActivityData::State UserDaily::GetActivityState(int32_t id) const {
    const ActivityData::State* state = parts->activityStates.Find(id);
    return state ? *state : ActivityData::State();
}

// --- The first seven days

bool UserDaily::GetSevenDaysLoginRecord(SevenDaysLoginRecord& record) {
    // An empty claimedRewards marks a record that hasn't been begun. The reference lets the fresh
    // record take its place in runningPrstData, while the caller gets a copy and must bring
    // changes back through SetSevenDaysLoginRecord().
    SevenDaysLoginRecord& stored = runningPrstData.sevenDaysLoginRecord;
    const bool isNew = stored.claimedRewards.empty();
    if (isNew) stored = {{}, 1, std::vector<int32_t>(7)};
    record = stored;
    return isNew;
}

// Days count from 1. A record with day 0 or -2 is logged and stored with day 1, and the rest of it
// is kept. The record is taken by value, so the caller's own isn't corrected.
void UserDaily::SetSevenDaysLoginRecord(SevenDaysLoginRecord record) {
    if (record.currentDay <= 0) {
        Log::Error(Format("7days record error:　record.currentDay = {0}", record.currentDay));
        record.currentDay = 1;
    }
    SetRunning(runningPrstData.sevenDaysLoginRecord, std::move(record));
}

// --- Daily missions, and the reports of special events

const std::vector<DailyMissionRecord>& UserDaily::GetDailyMissionRecords() const { return runningPrstData.dailyMissionRecords; }
const std::vector<DailyMissionRewardRecord>& UserDaily::GetDailyMissionRewardRecords() const { return runningPrstData.dailyMissionRewardRecords; }
const std::vector<FirebaseCustomEventRecord>& UserDaily::GetFirebaseCustomEventRecords() const { return runningPrstData.firebaseCustomEventRecords; }
// This getter and the two after it can't be const, because asking for a missing record adds it to
// the list.
DailyMissionRecord UserDaily::GetDailyMissionRecord(int32_t id) { return RunningRecord(runningPrstData.dailyMissionRecords, {id}); }
DailyMissionRewardRecord UserDaily::GetDailyMissionRewardRecord(int32_t id) { return RunningRecord(runningPrstData.dailyMissionRewardRecords, {id}); }
FirebaseCustomEventRecord UserDaily::GetFirebaseCustomEventRecord(int32_t id) { return RunningRecord(runningPrstData.firebaseCustomEventRecords, {id}); }
// Takes the whole record: to change only the count, pass the present isGeted along with it, and
// the other way round.
void UserDaily::SetDailyMissionRecord(int32_t id, int32_t count, bool isGeted) { PutRunning(runningPrstData.dailyMissionRecords, {id, count, isGeted}); }
void UserDaily::SetDailyMissionRewardRecord(int32_t id, bool isGeted) { PutRunning(runningPrstData.dailyMissionRewardRecords, {id, isGeted}); }
void UserDaily::SetFirebaseCustomEventRecord(int32_t id, bool sended) { PutRunning(runningPrstData.firebaseCustomEventRecords, {id, sended}); }
void UserDaily::ClearAllDailyMissionRecords() { ClearRunning(runningPrstData.dailyMissionRecords); }
void UserDaily::ClearAllDailyMissionRewardRecord() { ClearRunning(runningPrstData.dailyMissionRewardRecords); }
void UserDaily::AddDailyMissionRecord(const DailyMissionRecord& record) { AddRunning(runningPrstData.dailyMissionRecords, record); }
void UserDaily::AddDailyMissionRewardRecord(const DailyMissionRewardRecord& record) { AddRunning(runningPrstData.dailyMissionRewardRecords, record); }

// --- What was shown already

void UserDaily::AddHiddenLevelBtnAnimRecord(const HiddenLevelBtnAnimPlayerRecord& record) { AddRunning(runningPrstData.hiddenLevelBtnAnimPlayerRecords, record); }
// The list holds names without dates, so "today" lasts from one call of this to the next.
void UserDaily::ResetTodayPoppedViewRecord() { ClearRunning(runningPrstData.todayPoppedViews); }

// A stage without a record reads as a default record, so asking never adds one.
bool UserDaily::IsTheLevelButtonPlayedAnim(int32_t stageId) const {
    return GetRecord(runningPrstData.hiddenLevelBtnAnimPlayerRecords, stageId).value_or(HiddenLevelBtnAnimPlayerRecord()).isPlayedAnim;
}

// Looks for the stage first, so that repeated calls don't pile up records. A record that is
// already there is left as it is.
void UserDaily::SetHiddenLevelBtnAnimRecord(int32_t stageId) {
    if (RecordIndexOf(runningPrstData.hiddenLevelBtnAnimPlayerRecords, stageId) < 0) AddHiddenLevelBtnAnimRecord({stageId, true});
}

// Showing a view again on the same day adds nothing, which keeps each named view in the list once.
void UserDaily::RecordTodayPoppedView(std::string_view viewName) {
    if (!IsPoppedViewToday(viewName)) AddRunning(runningPrstData.todayPoppedViews, std::string(viewName));
}

// An empty name counts as not shown, whatever the list holds.
bool UserDaily::IsPoppedViewToday(std::string_view viewName) const {
    const std::vector<std::string>& views = runningPrstData.todayPoppedViews;
    return !viewName.empty() && Contains(views, viewName);
}

}  // namespace Kestrune::Data
