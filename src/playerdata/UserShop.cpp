/*
 * Keeps the records of chests, lottery and shop items in the running part and answers from them,
 * together with the config tables, what may be opened or is in force. Chests and lottery have
 * separate lists but share ChestRecord and CanOpen. Questions about a single record may add it to
 * its list, so those methods aren't const. Opening a chest is up to the caller: ask whether it can
 * open, then write the new count and time with the matching Set method.
 */
#include "playerdata/UserShop.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StoreConfig.hpp"
#include "engine/core/Random.hpp"
#include "playerdata/UserDataParts.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

namespace {

// endless: the answer for a chest without limits to its openings and without waiting times.
bool CanOpen(const OpenChestRecord& record, bool endless) {
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(record.chestId);
    // A chest that the tables don't know can't be opened, even if a record of it is still stored.
    if (!def) return false;
    // With neither limit there is nothing to check, so the caller decides: the free chest gives
    // false, the lottery true.
    if (def->IsInfiniteOpenCD() && def->IsInfiniteOpenCount()) return endless;
    // Both tests must pass. With openCD 0 and remainCount 1 the chest opens whatever openTime is;
    // with remainCount 0 it stays shut however long ago it was opened, unless its count is
    // infinite.
    return (def->openCD <= 0 || AppData::HasPassed(record.openTime, def->openCD)) && (def->IsInfiniteOpenCount() || record.remainCount > 0);
}

}  // namespace

// --- Chests and the lucky lottery

const std::vector<OpenChestRecord>& UserShop::GetOpenChestRecords() const { return runningPrstData.openChestRecords; }
const std::vector<OpenChestRecord>& UserShop::GetLuckyLotteryRecords() const { return runningPrstData.getLuckyLotteryRecords; }
// Returns a copy, so changes to it must be written back with SetOpenChestRecord. A missing record
// is appended, which can move the list: don't ask for one while looping over GetOpenChestRecords.
OpenChestRecord UserShop::GetOpenChestRecord(int32_t id) { return ChestRecord(runningPrstData.openChestRecords, id); }
OpenChestRecord UserShop::GetLuckyLotteryRecord(int32_t id) { return ChestRecord(runningPrstData.getLuckyLotteryRecords, id); }
void UserShop::ClearAllChestRecords() { ClearRunning(runningPrstData.openChestRecords); }
void UserShop::ClearAllLuckyLottery() { ClearRunning(runningPrstData.getLuckyLotteryRecords); }
void UserShop::AddChestRecord(const OpenChestRecord& record) { AddRunning(runningPrstData.openChestRecords, record); }
void UserShop::AddLuckyLotteryRecord(const OpenChestRecord& record) { AddRunning(runningPrstData.getLuckyLotteryRecords, record); }

OpenChestRecord UserShop::ChestRecord(std::vector<OpenChestRecord>& list, int32_t id) {
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(id);
    // Without a table row there is no daily count to start from, so a missing record is answered
    // with a bare one that isn't added to the list.
    if (!def) return GetRecord(list, id).value_or(OpenChestRecord{id});
    OpenChestRecord record = RunningRecord(list, {id, def->dailyCount, 0});
    // Lowers just the returned copy. If 5 openings are stored and dailyCount is now 3, the caller
    // gets 3, while the list keeps 5 until the record is set again.
    if (!def->IsInfiniteOpenCount()) record.remainCount = std::min(record.remainCount, def->dailyCount);  // new tables may allow fewer
    return record;
}

void UserShop::SetOpenChestRecord(int32_t id, int32_t remainCount, int32_t openTime) { PutRunning(runningPrstData.openChestRecords, {id, remainCount, openTime}); }
void UserShop::SetLuckyLotteryRecord(int32_t id, int32_t remainCount, int32_t openTime) {
    PutRunning(runningPrstData.getLuckyLotteryRecords, {id, remainCount, openTime});
}

bool UserShop::IsFreeChestCanOpen(int32_t id) { return CanOpen(GetOpenChestRecord(id), false); }
bool UserShop::IsLuckyLotteryCanGet(int32_t id) { return CanOpen(GetLuckyLotteryRecord(id), true); }

ItemBundle UserShop::GetLotteryPrize(const OpenChestChanceDef& row) {
    using enum ItemType;
    // A row that names EquipmentModules stands for one of these five, each an index from 0 to 4 in
    // the draw below. The row's count then goes wholly to the drawn kind.
    constexpr ItemType materials[] = {MainModule, AssistModule, MissileModule, ArmorModule, UVAModule};
    const ItemType type = ItemUtil::ToItemType(row.itemID);
    return {type == EquipmentModules ? materials[Random::Range(0, int32_t(std::size(materials)))] : type, row.count};
}

OrderedMap<int32_t, int32_t> UserShop::TestOpenChestProbability(int32_t chestId, int32_t count) const {
    std::vector<const OpenChestChanceDef*> draws;
    DataManager::Instance().openChestChanceConfig->OpenRandomChestMultiple(OpenChestType(chestId), count, draws);
    OrderedMap<int32_t, int32_t> counts;
    // Draws that gave no row are left out, so the counts can add up to less than the number of
    // draws.
    for (const OpenChestChanceDef* row : draws)
        if (row) ++counts[row->id];
    return counts;
}

std::vector<ItemDropBundle> UserShop::TestOpenChestProbability1(int32_t chestId, int32_t count) const {
    std::vector<const OpenChestChanceDef*> draws;
    DataManager::Instance().openChestChanceConfig->OpenRandomChestMultiple(OpenChestType(chestId), count, draws);
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(chestId);
    // One entry for each draw, in the order drawn. An entry stays at its defaults if the draw gave
    // no row, the chest is unknown or its type is none of the three below.
    std::vector<ItemDropBundle> drops(draws.size());
    for (size_t i = 0; def && i < draws.size(); ++i) {
        if (!draws[i]) continue;
        if (def->chestType == OpenChestDef::Equipment) drops[i] = {.itemCount = 1, .equipId = draws[i]->equipID};
        if (def->chestType == OpenChestDef::Items) drops[i] = {.itemId = draws[i]->itemID, .itemCount = draws[i]->count};
        if (def->chestType == OpenChestDef::LuckyLottery) drops[i] = GetLotteryPrize(*draws[i]).ToItemDropBundle();
    }
    return drops;
}

// --- The shop

bool UserShop::HasBoughtStoreItem(int32_t storeItemId) { return GetStoreItemRecord(storeItemId).hasBought; }
void UserShop::AddStoreItemRecord(const StoreItemRecord& record) { AddRunning(runningPrstData.storeItemRecords, record); }
void UserShop::SyncStoreItemRecord(std::vector<StoreItemRecord> records) { SetRunning(runningPrstData.storeItemRecords, std::move(records)); }

StoreItemRecord UserShop::GetStoreItemRecord(int32_t id) {
    std::vector<StoreItemRecord>& records = runningPrstData.storeItemRecords;
    // Added without SaveRunningData, so that merely looking at the shop causes no write. The
    // record surely exists afterwards, which the dereference below relies on.
    if (RecordIndexOf(records, id) < 0) records.push_back({id});
    return *GetRecord(records, id);
}

void UserShop::SetStoreItemRecord(int32_t id, bool hasBought, int32_t lastBoughtTime, int32_t endTime) {
    PutRunning(runningPrstData.storeItemRecords, {id, hasBought, lastBoughtTime, endTime});
}

// Sets endTime to 0, which is enough for items without a duration. A card that runs out needs its
// end through SetStoreItemRecord, as IsNoAdsItemAvaliable would take 0 for long past.
void UserShop::RecordBoughtAStoreItem(int32_t storeItemId) { SetStoreItemRecord(storeItemId, true, AppData::nowUtcSec(), 0); }

bool UserShop::IsNoAdsItemAvaliable() {
    for (const StoreItemDef* item : DataManager::Instance().storeConfig->GetStoreItems(StoreItemType::SubscriptItem)) {
        const StoreItemRecord record = GetStoreItemRecord(item->id);
        // One card in force is enough. The end is exclusive: with endTime 1000 the card still
        // counts at 999 but no longer at 1000. Endless cards ignore endTime.
        if (record.hasBought && (item->IsEndLessDuration() || AppData::nowUtcSec() < record.endTime)) return true;
    }
    return false;
}

}  // namespace Kestrune::Data
