// Chests, the lucky lottery, and what was bought in the shop.
#pragma once
#include <cstdint>
#include <vector>

#include "playerdata/UserTalents.hpp"

namespace KRConfig {
struct OpenChestChanceDef;
}

namespace Kestrune::Data {

struct OpenChestRecord;
struct StoreItemRecord;

class UserShop : public UserTalents {
public:
    // --- Chests and the lucky lottery. Asking for a record that is missing makes it, with a full day's openings.
    const std::vector<OpenChestRecord>& GetOpenChestRecords() const;
    const std::vector<OpenChestRecord>& GetLuckyLotteryRecords() const;
    OpenChestRecord GetOpenChestRecord(int32_t id);
    OpenChestRecord GetLuckyLotteryRecord(int32_t id);
    void SetOpenChestRecord(int32_t id, int32_t remainCount, int32_t openTime);
    void SetLuckyLotteryRecord(int32_t id, int32_t remainCount, int32_t openTime);
    void ClearAllChestRecords();
    void ClearAllLuckyLottery();
    void AddChestRecord(const OpenChestRecord& record);
    void AddLuckyLotteryRecord(const OpenChestRecord& record);
    bool IsFreeChestCanOpen(int32_t id);
    bool IsLuckyLotteryCanGet(int32_t id);

    // --- The shop. Asking for a record that is missing makes an empty one, which is stored with the next change.
    StoreItemRecord GetStoreItemRecord(int32_t id);
    void SetStoreItemRecord(int32_t id, bool hasBought, int32_t lastBoughtTime, int32_t endTime);
    bool HasBoughtStoreItem(int32_t storeItemId);
    void RecordBoughtAStoreItem(int32_t storeItemId);
    void AddStoreItemRecord(const StoreItemRecord& record);
    void SyncStoreItemRecord(std::vector<StoreItemRecord> records);
    bool IsNoAdsItemAvaliable();  // a card that grants rewards without their videos is in force

    // --- Trial draws for the developer's console; nothing is granted
    OrderedMap<int32_t, int32_t> TestOpenChestProbability(int32_t chestId, int32_t count) const;  // how often each row came
    std::vector<ItemDropBundle> TestOpenChestProbability1(int32_t chestId, int32_t count) const;
    // What a row of the lucky lottery wins. For the row "some equipment material" one kind of it is drawn.
    static ItemBundle GetLotteryPrize(const OpenChestChanceDef& row);

private:
    OpenChestRecord ChestRecord(std::vector<OpenChestRecord>& list, int32_t id);
};

}  // namespace Kestrune::Data
