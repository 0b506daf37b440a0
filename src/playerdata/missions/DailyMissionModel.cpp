/*
 * Moves missions forward as the player acts, then gives points for finished missions and chests
 * for enough points. Progress and the marks for what was taken live in the user data, and totals
 * are worked out anew from records and tables. Points count towards a chest only once they have
 * been taken. A chest needs two steps: a request asks the proxy to open it, and the event that
 * reports the opening marks the reward as taken.
 */
#include "playerdata/missions/DailyMissionModel.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

DailyMissionModel::DailyMissionModel(IUserDataProxy& modelProxy, const DailyMissionConfig& config, UserData& localUserData)
    : modelProxy(modelProxy), config(config), userData(localUserData) {
    // GetDailyMissionReward records nothing itself, so without this listener a reward would never
    // be marked as taken.
    modelProxy.onDailyMissionRewardGeted.AddListener(this, &DailyMissionModel::OnChestOpened);
}

// --- What counts

// countFor tells by how much a mission moves on.
template <class CountFor>
void DailyMissionModel::Count(CountFor countFor) {
    for (const auto& [id, mission] : config.dailyMissionDic) {
        // countFor may return a bool, which counts as 0 or 1, or a number of its own.
        const int32_t count = countFor(mission);
        if (count == 0) continue;
        const DailyMissionRecord record = userData.GetDailyMissionRecord(id);
        // Counting goes on past the goal and after the points are taken. isGeted is handed back
        // unchanged, or a taken mission could be taken again.
        userData.SetDailyMissionRecord(id, SaturatingAdd(record.curCount, count), record.isGeted);
    }
}

void DailyMissionModel::CountOne(int32_t missionType) {
    Count([missionType](const DailyMissionDef& mission) { return mission.missionType == missionType; });
    ShowBadge();
}

void DailyMissionModel::ShowBadge() { modelProxy.onViewBadgeStageChanged.Invoke(ViewBadgeFlag::DailyMission); }

void DailyMissionModel::DailyMissionLoginGame() { CountOne(DailyMissionDef::LogIn); }
void DailyMissionModel::DailyMissionUpgradeEquip(int32_t) { CountOne(DailyMissionDef::UpgradeEquipment); }
void DailyMissionModel::DailyMissionWatchAdVideo() { CountOne(DailyMissionDef::WatchVideo); }

void DailyMissionModel::DailyMissionOpenChest(int32_t chestId) {
    // Only missions that name this very chest in missionParameter1 move on.
    Count([chestId](const DailyMissionDef& mission) { return mission.missionType == DailyMissionDef::OpenAChest && mission.missionParameter1 == chestId; });
    ShowBadge();
}

void DailyMissionModel::DailyMissionShootDown(const OrderedMap<int32_t, int32_t>& shootDownDic) {
    Count([&shootDownDic](const DailyMissionDef& mission) {
        // With 12 units of id 5 shot down, a mission for unit 5 moves on by 12, while one for a
        // unit that isn't in the list gets 0 and is skipped.
        const int32_t* count = mission.missionType == DailyMissionDef::ShootDown ? shootDownDic.Find(mission.missionParameter1) : nullptr;
        return count ? *count : 0;
    });
}

// --- Taking

void DailyMissionModel::GetDailyMissionPoint(int32_t missionId) {
    const DailyMissionDef* mission = config.GetDailyMissionDef(missionId);
    if (!mission) return;
    const DailyMissionRecord record = userData.GetDailyMissionRecord(missionId);
    // missionaPrameter2 is the goal: if it is 10, a count of 9 gives nothing, and 10 or more gives
    // the points.
    if (record.isGeted || record.curCount < mission->missionaPrameter2) return;
    // Marked before the event, so a listener that asks for the same points again gets nothing.
    userData.SetDailyMissionRecord(missionId, record.curCount, true);
    modelProxy.onDailyMissionPointGeted.Invoke(missionId);
    ShowBadge();
}

void DailyMissionModel::GetDailyMissionReward(int32_t rewardId) {
    const DailyMissionReward* reward = config.GetDailyMissionReward(rewardId);
    // The tests run from the record to the points to the chest itself, and failing any of them
    // ends the call without a change.
    if (!reward || userData.GetDailyMissionRewardRecord(rewardId).isGeted || !HasEarnedChest(reward->chestID) || !CanOpenChest(reward->chestID)) return;
    modelProxy.OpenChest(reward->chestID, false, 0);
}

// A reward counts as taken only when its chest has opened, so that a player who got nothing may ask again. An answer that comes
// after midnight takes nothing from the new day.
void DailyMissionModel::OnChestOpened(int32_t chestId, const std::vector<ItemBundle>&) {
    // A chest that is no reward matches no row and changes nothing. The loop returns at the first
    // fit, so one opening marks at most one reward.
    for (const auto& [id, reward] : config.dailyRewardDic) {
        if (reward.chestID != chestId || userData.GetDailyMissionRewardRecord(id).isGeted || !HasEarnedChest(chestId)) continue;
        userData.SetDailyMissionRewardRecord(id, true);
        return ShowBadge();
    }
}

bool DailyMissionModel::HasEarnedChest(int32_t chestId) const {
    const int32_t points = GetTotalGetedDailyMissionPoint();
    return std::any_of(config.dailyRewardDic.begin(), config.dailyRewardDic.end(),
                       [&](const auto& row) { return row.second.chestID == chestId && points >= row.second.medalNumber; });
}

bool DailyMissionModel::CanOpenChest(int32_t chestId) {
    const OpenChestDef* chest = DataManager::Instance().openChestConfig->GetOpenChestDef(chestId);
    // An unknown chest gives false before its price is read.
    return chest && userData.IsFreeChestCanOpen(chestId) && userData.CheckHasEnoughCurrency(chest->Price(0));
}

int32_t DailyMissionModel::GetTotalGetedDailyMissionPoint() const {
    int32_t points = 0;
    // With missions worth 10 and 20 taken and one worth 40 finished but not taken, the total is
    // 30. A record whose mission is no longer in the tables adds nothing.
    for (const DailyMissionRecord& record : userData.GetDailyMissionRecords())
        if (const DailyMissionDef* mission = config.GetDailyMissionDef(record.dailyMissionId); mission && record.isGeted) points += mission->medalNumber;
    return points;
}

int32_t DailyMissionModel::GetAllOfDailyMissionRewardPoint() const {
    int32_t points = 0;
    for (const auto& [id, mission] : config.dailyMissionDic) points += mission.medalNumber;
    return points;
}

bool DailyMissionModel::HasCanGetPointOrReward() {
    // Summed once up front, since the total is the same for all rewards.
    const int32_t points = GetTotalGetedDailyMissionPoint();
    const auto& rewards = config.dailyRewardDic;
    const auto& missions = config.dailyMissionDic;
    return std::any_of(rewards.begin(), rewards.end(),
                       [&](const auto& row) {
                           const auto& [id, reward] = row;
                           const bool isGeted = userData.GetDailyMissionRewardRecord(id).isGeted;
                           const bool isChestLeft = userData.GetOpenChestRecord(reward.chestID).remainCount >= 1;
                           return points >= reward.medalNumber && !isGeted && isChestLeft;
                       }) ||
           std::any_of(missions.begin(), missions.end(), [&](const auto& row) {
               const DailyMissionRecord record = userData.GetDailyMissionRecord(row.first);
               // This is the same test as in GetDailyMissionPoint, so a mission that is found here
               // can be taken there.
               return !record.isGeted && record.curCount >= row.second.missionaPrameter2;
           });
}

// Both kinds of record go together. The points are summed from the mission records, so the total
// falls back to 0 and the chests have to be earned again.
void DailyMissionModel::CleanDailyMissionData() {
    userData.ClearAllDailyMissionRecords();
    userData.ClearAllDailyMissionRewardRecord();
}

}  // namespace Kestrune::Data
