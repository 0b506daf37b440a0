// The missions of a day: counting what the player does, and taking points and rewards.
#pragma once
#include <cstdint>
#include <vector>

#include "config/tables/DailyMissionConfig.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Ref.hpp"

namespace Kestrune::Data {

class IUserDataProxy;
class UserData;

class DailyMissionModel : public Tracked {
public:
    DailyMissionModel(IUserDataProxy& modelProxy, const DailyMissionConfig& config, UserData& localUserData);

    // --- What counts
    void DailyMissionLoginGame();
    void DailyMissionShootDown(const OrderedMap<int32_t, int32_t>& shootDownDic);  // how many of which battle unit
    void DailyMissionOpenChest(int32_t chestId);
    void DailyMissionUpgradeEquip(int32_t equipCompId);
    void DailyMissionWatchAdVideo();

    // --- Taking: once, and only what was earned
    void GetDailyMissionPoint(int32_t missionId);
    void GetDailyMissionReward(int32_t rewardId);  // does nothing while its chest can't be opened

    int32_t GetTotalGetedDailyMissionPoint() const;
    int32_t GetAllOfDailyMissionRewardPoint() const;  // the most that a day can give
    bool HasCanGetPointOrReward();
    bool HasEarnedChest(int32_t chestId) const;  // the day's points are enough for the reward that this chest is

    void CleanDailyMissionData();  // a new day

private:
    template <class CountFor>
    void Count(CountFor countFor);
    void CountOne(int32_t missionType);
    void ShowBadge();
    void OnChestOpened(int32_t chestId, const std::vector<ItemBundle>& items);
    bool CanOpenChest(int32_t chestId);

    IUserDataProxy& modelProxy;
    const DailyMissionConfig& config;
    UserData& userData;
};

}  // namespace Kestrune::Data
