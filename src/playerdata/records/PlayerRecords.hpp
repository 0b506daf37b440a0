// The small values that the parts of the player's record keep in lists, each found by its id.
#pragma once
#include <algorithm>
#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/DateTime.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune::Data {

template <class T>
concept IRecord = requires(const T& record) {
    { record.GetId() } -> std::convertible_to<int32_t>;
};

struct FighterRecord {
    int32_t id = 0;
    int32_t level = 0;
    int32_t star = 0;
    float starProgress = 0;

    int32_t GetId() const { return id; }
    bool CompairValues(int32_t otherLevel, int32_t otherStar, float otherProgress) const {
        return level == otherLevel && star == otherStar && starProgress == otherProgress;
    }
    bool operator==(const FighterRecord&) const = default;
    FIELDS(id, level, star, starProgress)
};

// The level of a talent.
struct AttrLevelRecord {
    int32_t attrID = 0;
    int32_t level = 0;

    int32_t GetId() const { return attrID; }
    bool operator==(const AttrLevelRecord&) const = default;
    FIELDS(attrID, level)
};

// Which piece of equipment is in a place.
struct EquipUsedRecord {
    int32_t placeID = 0;
    int32_t compEntityID = 0;

    int32_t GetId() const { return placeID; }
    bool operator==(const EquipUsedRecord&) const = default;
    FIELDS(placeID, compEntityID)
};

struct DailyGiftRecord {
    int32_t dailyGiftId = 0;
    int32_t openCount = 0;  // today

    int32_t GetId() const { return dailyGiftId; }
    bool operator==(const DailyGiftRecord&) const = default;
    FIELDS(dailyGiftId, openCount)
};

struct OpenChestRecord {
    int32_t chestId = 0;
    int32_t remainCount = 0;  // openings left today
    int32_t openTime = 0;     // UTC seconds; 0: never opened

    int32_t GetId() const { return chestId; }
    bool operator==(const OpenChestRecord&) const = default;
    FIELDS(chestId, remainCount, openTime)
};

struct StoreItemRecord {
    int32_t shopItemId = 0;
    bool hasBought = false;
    int32_t lastBoughtTime = 0;  // UTC seconds
    int32_t endTime = 0;         // of a subscription, UTC seconds

    int32_t GetId() const { return shopItemId; }
    bool operator==(const StoreItemRecord&) const = default;
    FIELDS(shopItemId, hasBought, lastBoughtTime, endTime)
};

struct ActivityRecord {
    int32_t activityId = 0;
    int32_t enterCount = 0;  // since it last opened
    int32_t lastEnterTime = 0;
    int32_t lastOpenTime = 0;
    int32_t purchasedCount = 0;  // entries bought since then
    int32_t selLevelId = 0;
    int32_t completeCount = 0;
    int32_t askedCount = 0;  // entries that a server was asked for, without an answer
    int32_t paidCount = 0;   // asked entries that the server counted all the same: the player may still use them

    int32_t GetId() const { return activityId; }
    int32_t FreeEntriesUsed() const { return enterCount - purchasedCount - paidCount; }
    bool operator==(const ActivityRecord&) const = default;
    FIELDS(activityId, enterCount, lastEnterTime, lastOpenTime, purchasedCount, selLevelId, completeCount, askedCount, paidCount)
};

// Whether the button of a hidden stage has played the animation of its appearance.
struct HiddenLevelBtnAnimPlayerRecord {
    int32_t stageId = 0;
    bool isPlayedAnim = false;

    int32_t GetId() const { return stageId; }
    bool operator==(const HiddenLevelBtnAnimPlayerRecord&) const = default;
    FIELDS(stageId, isPlayedAnim)
};

struct SevenDaysLoginRecord {
    DateTime beginTime;  // not stored
    int32_t currentDay = 0;
    std::vector<int32_t> claimedRewards;  // one a day; not 0 once claimed

    int32_t GetId() const { return 0; }
    bool IsClaimedAll() const {
        return std::all_of(claimedRewards.begin(), claimedRewards.end(), [](int32_t mark) { return mark != 0; });
    }
    bool operator==(const SevenDaysLoginRecord&) const = default;
    FIELDS(currentDay, claimedRewards)
};

struct DailyMissionRecord {
    int32_t dailyMissionId = 0;
    int32_t curCount = 0;  // may pass the mission's target
    bool isGeted = false;  // its points were taken

    int32_t GetId() const { return dailyMissionId; }
    bool operator==(const DailyMissionRecord&) const = default;
    FIELDS(dailyMissionId, curCount, isGeted)
};

struct DailyMissionRewardRecord {
    int32_t dailyMissionRewardId = 0;
    bool isGeted = false;

    int32_t GetId() const { return dailyMissionRewardId; }
    bool operator==(const DailyMissionRewardRecord&) const = default;
    FIELDS(dailyMissionRewardId, isGeted)
};

struct FirebaseCustomEventRecord {
    int32_t id = 0;
    bool sended = false;

    int32_t GetId() const { return id; }
    bool operator==(const FirebaseCustomEventRecord&) const = default;
    FIELDS(id, sended)
};

// Which gem is in a slot.
struct GemUsedRecord {
    std::string uniqueId;
    int32_t slotId = 0;

    int32_t GetId() const { return 0; }
    bool operator==(const GemUsedRecord&) const = default;
    FIELDS(uniqueId, slotId)
};

// --- Lists of records: the first with an id counts, and a new value takes its place -------------

template <IRecord Record>
int32_t RecordIndexOf(const std::vector<Record>& list, int32_t id) {
    const auto found = std::find_if(list.begin(), list.end(), [id](const Record& record) { return record.GetId() == id; });
    return found == list.end() ? -1 : int32_t(found - list.begin());
}

template <IRecord Record>
std::optional<Record> GetRecord(const std::vector<Record>& list, int32_t id) {
    const int32_t index = RecordIndexOf(list, id);
    if (index < 0) return std::nullopt;
    return list[size_t(index)];
}

template <IRecord Record>
void SetRecord(std::vector<Record>& list, Record record) {
    const int32_t index = RecordIndexOf(list, record.GetId());
    if (index < 0) list.push_back(std::move(record));
    else list[size_t(index)] = std::move(record);
}

}  // namespace Kestrune::Data
