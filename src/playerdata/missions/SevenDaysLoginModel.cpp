/*
 * Moves the login day on, marks rewards as claimed and looks for unclaimed ones, working on a
 * local record that is filled from userData and written back after a change.
 */
#include "playerdata/missions/SevenDaysLoginModel.hpp"

#include <algorithm>

#include "playerdata/UserData.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

void SevenDaysLoginModel::UpdateSevenDaysLoginRecord() {
    SevenDaysLoginRecord record;
    const bool isNew = userData.GetSevenDaysLoginRecord(record);
    if (isNew) return;
    // The day stops at the length of the list: with seven marks, day 7 stays 7.
    if (record.currentDay < int32_t(record.claimedRewards.size())) ++record.currentDay;
    userData.SetSevenDaysLoginRecord(record);
}

void SevenDaysLoginModel::RecordClaimedReward(int32_t day) {
    SevenDaysLoginRecord record;
    userData.GetSevenDaysLoginRecord(record);
    if (day < 1 || day > int32_t(record.claimedRewards.size())) return;
    record.claimedRewards[size_t(day - 1)] = 1;
    userData.SetSevenDaysLoginRecord(record);
}

bool SevenDaysLoginModel::HasAvaliableReward() {
    SevenDaysLoginRecord record;
    userData.GetSevenDaysLoginRecord(record);
    const std::vector<int32_t>& claimed = record.claimedRewards;
    // The clamp keeps the end inside the list. With currentDay 3 and marks 1, 0, 1, day 2 is found
    // unclaimed.
    const auto reached = claimed.begin() + std::clamp(record.currentDay, 0, int32_t(claimed.size()));
    return std::find(claimed.begin(), reached, 0) != reached;
}

}  // namespace Kestrune::Data
