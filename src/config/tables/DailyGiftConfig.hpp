// The boxes that a player opens a few times a day.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "config/language/TableText.hpp"

namespace KRConfig {

ENUM(DailyGiftType, star = 1, resource, diamond)

struct DailyGiftTemplate {
    int32_t id = 0;
    DailyGiftType type = DailyGiftType(0);
    std::string name_key;
    std::string iconRes;
    int32_t openCount = 0;             // a day
    std::vector<int32_t> dropgroupid;  // drawn when a resource or diamond box opens
    int32_t Outputcoefficient = 0;     // a star box gives the offline stars of so many minutes
    FIELDS(id, type, name_key, iconRes, openCount, dropgroupid, Outputcoefficient)
};

}  // namespace KRConfig

namespace Kestrune::Data {

class DailyGiftConfig {
public:
    void FromJson(const TableText& json) { ReadRowsById(dailyGiftDic, json, &DailyGiftTemplate::id); }
    const DailyGiftTemplate* GetGiftTemplate(int32_t boxId) const { return dailyGiftDic.Find(boxId); }

    OrderedMap<int32_t, DailyGiftTemplate> dailyGiftDic;
};

}  // namespace Kestrune::Data
