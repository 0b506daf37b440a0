// The rewards of a player's first seven days.
#pragma once
#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/Bundles.hpp"

namespace KRConfig {

// Holds each day's normal and extra rewards and finds them by day or by zero-based index. The rows
// are keyed by day, not by id, and both lookups rely on that.
struct SevenDaysDef {
    int32_t id = 0;
    int32_t day = 0;  // 1 to 7
    std::string nameKey;
    ItemRewardConf rewards;
    ItemRewardConf extraRewards;  // for a rewarded video
    std::string icon;
    std::string extraicon;

    // Day 1 gives 0 and day 7 gives 6; later days stay at 6.
    int32_t dayIndex() const { return std::min(day - 1, 6); }
    std::vector<ItemDropBundle> totleRewardBundles() const { return {rewards.ToItemDropBundle(), extraRewards.ToItemDropBundle()}; }
    FIELDS(id, day, nameKey, rewards, extraRewards, icon, extraicon)
};

}  // namespace KRConfig

namespace Kestrune::Data {

class SevenDaysLoginConfig {
public:
    void FromJson(const TableText& defJson) { ReadRowsById(sevenDaysDefDic, defJson, &SevenDaysDef::day); }
    // Days after the seventh get the row of day 7.
    const SevenDaysDef* GetSevenDaysDef(int32_t day) const { return sevenDaysDefDic.Find(std::min(day, 7)); }
    // Index 0 is day 1; unlike the lookup by day, this one has no upper limit.
    const SevenDaysDef* GetSevenDaysDefByIndex(int32_t index) const { return sevenDaysDefDic.Find(index + 1); }

    OrderedMap<int32_t, SevenDaysDef> sevenDaysDefDic;
};

}  // namespace Kestrune::Data
