// The missions of a day, and what their points earn.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/Bundles.hpp"

namespace Kestrune::Data {

// Keeps two tables by id: missions that give points, and rewards that need a number of points. The
// tables share no key; they meet only through medalNumber, which is a gain in a mission and a
// threshold in a reward. FromJson fills both and has to run before the lookups, which give null
// for an unknown id. Progress and payout are not tracked here.
struct DailyMissionDef {
    // Counting starts at 1, so a missionType left at its default 0 matches none of these.
    enum MissionType { LogIn = 1, ShootDown, OpenAChest, UpgradeEquipment, WatchVideo };

    int32_t id = 0;
    // Holds a MissionType as a plain number, so a row may carry a value that the enum doesn't
    // know; 2 is ShootDown.
    int32_t missionType = 0;
    int32_t missionParameter1 = 0;  // which unit, which chest
    int32_t missionaPrameter2 = 0;  // how many
    std::string missionName;
    int32_t medalNumber = 0;  // the points it gives
    FIELDS(id, missionType, missionParameter1, missionaPrameter2, missionName, medalNumber)
};

struct DailyMissionReward {
    int32_t id = 0;
    int32_t medalNumber = 0;  // the points it needs
    int32_t chestID = 0;
    std::string descKey;
    std::vector<ItemRewardConf> itemShow;
    FIELDS(id, medalNumber, chestID, descKey, itemShow)
};

class DailyMissionConfig {
public:
    void FromJson(const TableText& defJson, const TableText& rewardJson) {
        ReadRowsById(dailyMissionDic, defJson, &DailyMissionDef::id);
        ReadRowsById(dailyRewardDic, rewardJson, &DailyMissionReward::id);
    }
    const DailyMissionDef* GetDailyMissionDef(int32_t id) const { return dailyMissionDic.Find(id); }
    const DailyMissionReward* GetDailyMissionReward(int32_t id) const { return dailyRewardDic.Find(id); }

    OrderedMap<int32_t, DailyMissionDef> dailyMissionDic;
    OrderedMap<int32_t, DailyMissionReward> dailyRewardDic;
};

}  // namespace Kestrune::Data
