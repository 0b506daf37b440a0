// Chests: what one costs, how often it opens, and what may be inside.
#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/Bundles.hpp"

namespace KRConfig {

ENUM(OpenChestType, FreeLowEquip = 1, DiamondLowEquip = 2, FreeHighEquip = 3, DiamondHighEquip = 4, DiamondHighEquip10 = 5, DiamondEquipModule = 6, DiamondFighterRes = 7,
     LuckyLottery = 8, DailyMissionReward1 = 11, DailyMissionReward2 = 12, DailyMissionReward3 = 13, DailyMissionReward4 = 14, DailyMissionReward5 = 15,
     FreeEquipModule = 16, FreeFighterRes = 17, DiamondFighterMat10 = 18, ChestKey1 = 19, ChestKey2 = 20, ChestKey3 = 21, ChestKey4 = 22, DailyMissionReward6 = 23,
     DiamondGemBox = 24, FreeGemBox = 25, ChestKey5 = 26)

struct OpenChestDef {
    enum ChestType { Equipment = 1, Items, LuckyLottery, MissionReward, Gems };
    enum ConsumeType { ByVideo = 1, Paid };

    int32_t id = 0;           // an OpenChestType
    int32_t chestType = 0;    // a ChestType: what is inside
    int32_t dailyCount = 0;   // openings a day; below 0: no limit
    int32_t openCD = 0;       // seconds between two openings; below 0: no wait
    int32_t consumeType = 0;  // a ConsumeType: how an opening is paid
    ItemBundle itemConsumed;
    ItemBundle itemOriginalconsumption;  // the price before discounts, for show
    ItemBundle contOpenItemDiscount;     // off the price for each opening in a row
    ItemBundle itemConsumedLowest;

    // What the next opening costs, after so many in a row.
    ItemBundle Price(int32_t continuousOpenCount) const;
    bool IsInfiniteOpenCount() const { return dailyCount < 0; }
    bool IsInfiniteOpenCD() const { return openCD < 0; }
    FIELDS(id, chestType, dailyCount, openCD, consumeType, itemConsumed, itemOriginalconsumption, contOpenItemDiscount, itemConsumedLowest)
};

// One possible content of a chest.
struct OpenChestChanceDef {
    int32_t id = 0;
    int32_t chestID = 0;
    int32_t weights = 0;
    int32_t itemID = 0;
    int32_t equipID = 0;
    int32_t equipLv = 0;
    int32_t gemID = 0;
    int32_t count = 0;
    int32_t requirement = 0;  // the stage to finish before this can be drawn; below 1: none

    int32_t GetWeight() const { return weights; }
    FIELDS(id, chestID, weights, itemID, equipID, equipLv, gemID, count, requirement)
};

}  // namespace KRConfig

namespace Kestrune::Data {

class OpenChestConfig {
public:
    void FromJson(const TableText& json) { ReadRowsById(openChestDic, json, &OpenChestDef::id); }
    const OpenChestDef* GetOpenChestDef(int32_t chestId) const { return openChestDic.Find(chestId); }
    const OpenChestDef* GetOpenChestDef(OpenChestType type) const { return GetOpenChestDef(int32_t(type)); }

    OrderedMap<int32_t, OpenChestDef> openChestDic;
};

class OpenChestChanceConfig {
public:
    void FromJson(const TableText& json);

    // Drawn by weight from what the player may get by now; null if there is nothing.
    const OpenChestChanceDef* OpenRandomChest(OpenChestType chestId) const;
    void OpenRandomChestMultiple(OpenChestType chestId, int32_t count, std::vector<const OpenChestChanceDef*>& coll) const;
    // All that a chest may hold, whether the player may get it yet or not.
    void GetOpenChestChangeDefList(OpenChestType chestId, std::vector<const OpenChestChanceDef*>& defList) const;

    OrderedMap<int32_t, OpenChestChanceDef> openChestChanceDic;
    OrderedMap<int32_t, std::vector<const OpenChestChanceDef*>> openChestChanceByChestIDDic;

    std::function<bool(int32_t stageId)> isStageFinished;  // set by DataManager; until then no stage counts as finished
};

}  // namespace Kestrune::Data
