// What time brings back or takes away: the reward for absence, gifts, missions, activities, the first seven days, and what
// was shown today.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/DateTime.hpp"
#include "playerdata/UserShop.hpp"

namespace KRConfig::ActivityData {
struct State;
}

namespace Kestrune::Data {

struct ActivityRecord;
struct DailyGiftRecord;
struct DailyMissionRecord;
struct DailyMissionRewardRecord;
struct FirebaseCustomEventRecord;
struct HiddenLevelBtnAnimPlayerRecord;
struct SevenDaysLoginRecord;

class UserDaily : public UserShop {
public:
    // --- Timers and counters; seconds since 1970, UTC unless they say local
    int32_t LastQuitGameTime() const;
    void SetLastQuitGameTime(int32_t sec);
    int32_t LatestSeenTime() const;  // the latest time that the clock ever showed, even if it is behind now
    void NoteTime();
    int32_t LastPowerRcvrSec() const;
    void SetLastPowerRcvrSec(int32_t sec);
    int32_t RemainFreeEnergyCount() const;
    void SetRemainFreeEnergyCount(int32_t count);
    int32_t LatestDayTime() const;  // local
    void SetLatestDayTime(int32_t sec);
    int32_t UserRegistTime() const;
    void SetUserRegistTime(int32_t sec);

    // --- The reward for absence, until it is collected; not stored
    int32_t OfflineTime() const { return offlineTime; }  // seconds
    int32_t OfflineRewardStars() const { return offlineRewardStars; }
    void SetOfflineReward(int32_t time, int32_t stars) { offlineTime = time, offlineRewardStars = stars; }
    void ClearOfflineReward() { SetOfflineReward(0, 0); }
    int32_t GetOfflineRewardByCustomTime(int32_t offlineTime) const;  // the stars of so many seconds
    int32_t LastRefreshOfflineRewardTime() const;
    void SetLastRefreshOfflineRewardTime(int32_t sec);
    int32_t PlayingTimeForOfflineReward() const;
    void SetPlayingTimeForOfflineReward(int32_t sec);

    // --- Daily gifts
    const std::vector<DailyGiftRecord>& GetDailyGiftRecords() const;
    std::optional<DailyGiftRecord> GetDailyGiftRecord(int32_t giftId) const;
    int32_t GetDailyGiftOpenCount(int32_t id) const;
    void SetDailyGiftOpenCount(int32_t id, int32_t count);
    int32_t LastDailyGiftTime() const;
    void SetLastDailyGiftTime(int32_t sec);
    void ClearAllDailyGiftRecords();
    void AddDailyGiftRecord(const DailyGiftRecord& record);
    bool HaveCanGetDailyGift() const;

    // --- Activities
    std::optional<ActivityRecord> GetActivityRecord(int32_t id) const;
    ActivityRecord ActivityRecordOrNew(int32_t id) const;
    void SetActivityRecord(const ActivityRecord& record);
    void SetActivityRecord(int32_t id, int32_t enterCount, int32_t enterTime);
    void SetActivityEnterCount(int32_t id, int32_t enterCount);
    void SetActivityLastOpenTime(int32_t id, int32_t openTime);
    void SetActivityPurchasedCount(int32_t id, int32_t purchasedCount);
    void SetActivitySelectedLevel(int32_t id, int32_t selLevelId);
    void SetActivityCompleteCount(int32_t id);  // counts one more
    void ClearAllActivityRecords();
    void AddActivityRecord(const ActivityRecord& record);
    int32_t GetActivitySelectedLevel(int32_t activityGroupId) const;
    void UpdateActivitiesState(int32_t id, DateTime openTime, DateTime closeTime, bool inOpenTime, bool newActivityOpen);  // local times
    ActivityData::State GetActivityState(int32_t id) const;

    // --- The first seven days. Getting the record gives true if it has only just been begun.
    bool GetSevenDaysLoginRecord(SevenDaysLoginRecord& record);
    void SetSevenDaysLoginRecord(SevenDaysLoginRecord record);

    // --- Daily missions, and the reports of special events. Asking for a record that is missing makes it.
    const std::vector<DailyMissionRecord>& GetDailyMissionRecords() const;
    const std::vector<DailyMissionRewardRecord>& GetDailyMissionRewardRecords() const;
    const std::vector<FirebaseCustomEventRecord>& GetFirebaseCustomEventRecords() const;
    DailyMissionRecord GetDailyMissionRecord(int32_t id);
    DailyMissionRewardRecord GetDailyMissionRewardRecord(int32_t id);
    FirebaseCustomEventRecord GetFirebaseCustomEventRecord(int32_t id);
    void SetDailyMissionRecord(int32_t id, int32_t count, bool isGeted);
    void SetDailyMissionRewardRecord(int32_t id, bool isGeted);
    void SetFirebaseCustomEventRecord(int32_t id, bool sended);
    void ClearAllDailyMissionRecords();
    void ClearAllDailyMissionRewardRecord();
    void AddDailyMissionRecord(const DailyMissionRecord& record);
    void AddDailyMissionRewardRecord(const DailyMissionRewardRecord& record);

    // --- What was shown already
    bool IsTheLevelButtonPlayedAnim(int32_t stageId) const;
    void SetHiddenLevelBtnAnimRecord(int32_t stageId);
    void AddHiddenLevelBtnAnimRecord(const HiddenLevelBtnAnimPlayerRecord& record);
    void RecordTodayPoppedView(std::string_view viewName);
    bool IsPoppedViewToday(std::string_view viewName) const;
    void ResetTodayPoppedViewRecord();

private:
    void SetActivity(int32_t id, int32_t ActivityRecord::*member, int32_t value);

    int32_t offlineTime = 0;
    int32_t offlineRewardStars = 0;
};

}  // namespace Kestrune::Data
