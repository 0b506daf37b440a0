// What time brings back or takes away: chests, gifts, the shop, activities, the first seven days, what was shown today;
// and what waits for a server to confirm it.
#include "config/DataManager.hpp"
#include "config/app/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/StoreConfig.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "playerdata/UserData.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

namespace {

// Decides from stored UTC seconds and counts what the player may open, claim or enter now, and
// keeps those records. Reads fall back to a default record if none is stored, and changes go back
// as whole records into runningPrstData through PutRunning and its siblings. Limits and waiting
// times come from the config tables, so a record means little without its definition. Battles and
// item sums that await a server are kept apart, in offlinePrstData. The test for a wait adds in 64
// bits, since a late moment plus a long wait could overflow 32, and the wait is over at the exact
// second it ends.
bool HasPassed(int32_t since, int32_t seconds) { return int64_t(since) + seconds <= AppData::nowUtcSec(); }

// endless: whether a chest that opens as often and as fast as one likes can be opened for nothing.
bool CanOpen(const OpenChestRecord& record, bool endless) {
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(record.chestId);
    if (!def) return false;
    if (def->IsInfiniteOpenCD() && def->IsInfiniteOpenCount()) return endless;
    // The wait and the count must both allow it. With openTime 1000 and openCD 3600 the chest
    // opens from 4600 on, if remainCount is above 0 or the count has no limit.
    return (def->openCD <= 0 || HasPassed(record.openTime, def->openCD)) && (def->IsInfiniteOpenCount() || record.remainCount > 0);
}

void AddTo(std::vector<ItemBundle>& bundles, ItemType itemType, int32_t count) {
    // Keeps one bundle for each type: 5 added to a stored 20 gives 25, not a second entry. CountIn
    // relies on this, as it reads a single entry.
    const int32_t index = UserData::ItemBundleListIndexOf(bundles, itemType);
    if (index < 0) bundles.emplace_back(itemType, count);
    else bundles[size_t(index)].itemCount = SaturatingAdd(bundles[size_t(index)].itemCount, count);
}

int32_t CountIn(const std::vector<ItemBundle>& bundles, ItemType itemType) {
    const int32_t index = UserData::ItemBundleListIndexOf(bundles, itemType);
    return index < 0 ? 0 : bundles[size_t(index)].itemCount;
}

}  // namespace

void UserData::ConsumeHiddenLevelEnterCount() {
    // At 0 nothing happens and the caller isn't told, so whoever needs to know must look at the
    // count before.
    if (RemainHiddenLevelEnterCount() > 0) SetRemainHiddenLevelEnterCount(RemainHiddenLevelEnterCount() - 1);
}

int32_t UserData::GetOfflineRewardByCustomTime(int32_t offlineTime) const {
    const UserLevelTemplate* level = GetCurrUserLevelTemplate();
    const AttributeLevel* talent = GetTalentSkillLevel(TalentSkillType::OfflineReward);
    // A missing level or talent row adds 0. The rate is for a minute and offlineTime is in
    // seconds: 30 a minute for 91 seconds is 0.5 * 91 = 45.5, rounded down to 45.
    const float starsAMinute = (level ? level->offlinestars : 0) + (talent ? talent->pointOffLineReward : 0);
    return FloorToInt(starsAMinute / 60 * float(offlineTime));
}

// --- Chests and the lucky lottery

OpenChestRecord UserData::ChestRecord(std::vector<OpenChestRecord>& list, int32_t id) {
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(id);
    // A chest that is no longer in the table has no daily count to start from, so its stored
    // record, or a bare one with the id, is handed out.
    if (!def) return GetRecord(list, id).value_or(OpenChestRecord{id});
    // The open time of 0 in this starting record lies so far back that an ordinary wait counted
    // from it is over.
    return RunningRecord(list, {id, def->dailyCount, 0});
}

// Builds the record from these three values alone. To change only the count, pass the stored
// openTime again, or the wait is lost.
void UserData::SetOpenChestRecord(int32_t id, int32_t remainCount, int32_t openTime) { PutRunning(runningPrstData.openChestRecords, {id, remainCount, openTime}); }
void UserData::SetLuckyLotteryRecord(int32_t id, int32_t remainCount, int32_t openTime) {
    PutRunning(runningPrstData.getLuckyLotteryRecords, {id, remainCount, openTime});
}

// Chests and the lottery differ in one case: a definition with no limit on wait and count is
// refused here but allowed for the lottery.
bool UserData::IsFreeChestCanOpen(int32_t id) { return CanOpen(GetOpenChestRecord(id), false); }
bool UserData::IsLuckyLotteryCanGet(int32_t id) { return CanOpen(GetLuckyLotteryRecord(id), true); }

ItemBundle UserData::GetLotteryPrize(const OpenChestChanceDef& row) {
    using enum ItemType;
    constexpr ItemType materials[] = {MainModule, AssistModule, MissileModule, ArmorModule, UVAModule};
    const ItemType type = ItemUtil::ToItemType(row.itemID);
    // EquipmentModules stands for any one of the five materials, drawn anew at each call, so one
    // row can give different prizes. The upper bound must be exclusive, as the last index is 4.
    return {type == EquipmentModules ? materials[Random::Range(0, int32_t(std::size(materials)))] : type, row.count};
}

// Draws without granting anything. Rows that never came up are absent from the result, and empty
// draws are skipped, so the counts can add up to less than count.
OrderedMap<int32_t, int32_t> UserData::TestOpenChestProbability(int32_t chestId, int32_t count) const {
    std::vector<const OpenChestChanceDef*> draws;
    DataManager::Instance().openChestChanceConfig->OpenRandomChestMultiple(OpenChestType(chestId), count, draws);
    OrderedMap<int32_t, int32_t> counts;
    for (const OpenChestChanceDef* row : draws)
        if (row) ++counts[row->id];
    return counts;
}

std::vector<ItemDropBundle> UserData::TestOpenChestProbability1(int32_t chestId, int32_t count) const {
    std::vector<const OpenChestChanceDef*> draws;
    DataManager::Instance().openChestChanceConfig->OpenRandomChestMultiple(OpenChestType(chestId), count, draws);
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(chestId);
    // One drop for each draw, at the same index. An empty draw, an unknown chest or a chestType
    // other than 1 to 3 leaves the default drop there instead of shortening the list.
    std::vector<ItemDropBundle> drops(draws.size());
    for (size_t i = 0; def && i < draws.size(); ++i) {
        if (!draws[i]) continue;
        if (def->chestType == 1) drops[i] = {.itemCount = 1, .equipId = draws[i]->equipID};
        if (def->chestType == 2) drops[i] = {.itemId = draws[i]->itemID, .itemCount = draws[i]->count};
        if (def->chestType == 3) drops[i] = GetLotteryPrize(*draws[i]).ToItemDropBundle();
    }
    return drops;
}

// --- Daily gifts

int32_t UserData::GetDailyGiftOpenCount(int32_t id) const { return GetDailyGiftRecord(id).value_or(DailyGiftRecord()).openCount; }

void UserData::SetDailyGiftOpenCount(int32_t id, int32_t count) { PutRunning(runningPrstData.dailyGiftRecord, {id, count}); }

bool UserData::HaveCanGetDailyGift() const {
    for (const auto& [id, gift] : DataManager::Instance().dailyGiftConfig->dailyGiftDic)
        if (gift.openCount > GetDailyGiftOpenCount(id)) return HasPassed(LastDailyGiftTime(), GameConst::DAILY_GIFT_INTERVAL_TIME);
    return false;
}

// --- The shop

StoreItemRecord UserData::GetStoreItemRecord(int32_t id) const { return GetRecord(runningPrstData.storeItemRecords, id).value_or(StoreItemRecord{id}); }

void UserData::SetStoreItemRecord(int32_t id, bool hasBought, int32_t lastBoughtTime, int32_t endTime) {
    PutRunning(runningPrstData.storeItemRecords, {id, hasBought, lastBoughtTime, endTime});
}

// With an end time of 0, IsNoAdsItemAvaliable accepts the purchase only if the item has an endless
// duration.
void UserData::RecordBoughtAStoreItem(int32_t storeItemId) { SetStoreItemRecord(storeItemId, true, AppData::nowUtcSec(), 0); }

bool UserData::IsNoAdsItemAvaliable() const {
    for (const StoreItemDef* item : DataManager::Instance().storeConfig->GetStoreItems(StoreItemType::SubscriptItem)) {
        const StoreItemRecord record = GetStoreItemRecord(item->id);
        // One running item is enough. The end is exclusive: with endTime 5000 the item counts at
        // 4999 but no longer at 5000.
        if (record.hasBought && (item->IsEndLessDuration() || AppData::nowUtcSec() < record.endTime)) return true;
    }
    return false;
}

// --- Activities

ActivityRecord UserData::ActivityRecordOrNew(int32_t id) const { return GetActivityRecord(id).value_or(ActivityRecord{id}); }

void UserData::SetActivityRecord(int32_t id, int32_t enterCount, int32_t enterTime) {
    // Starts from the stored record, so the fields not set here, such as purchasedCount, survive
    // the write.
    ActivityRecord record = ActivityRecordOrNew(id);
    record.enterCount = enterCount;
    record.lastEnterTime = enterTime;
    PutRunning(runningPrstData.activityRecords, record);
}

void UserData::SetActivityEnterCount(int32_t id, int32_t enterCount) { SetActivity(id, &ActivityRecord::enterCount, enterCount); }
void UserData::SetActivityLastOpenTime(int32_t id, int32_t openTime) { SetActivity(id, &ActivityRecord::lastOpenTime, openTime); }
void UserData::SetActivityPurchasedCount(int32_t id, int32_t purchasedCount) { SetActivity(id, &ActivityRecord::purchasedCount, purchasedCount); }
void UserData::SetActivitySelectedLevel(int32_t id, int32_t selLevelId) { SetActivity(id, &ActivityRecord::selLevelId, selLevelId); }
// Unlike its neighbours this takes no value but counts one up from the stored one.
void UserData::SetActivityCompleteCount(int32_t id) { SetActivity(id, &ActivityRecord::completeCount, SaturatingAdd(ActivityRecordOrNew(id).completeCount, 1)); }

// The shared way to change one field: copy the record or begin a new one, set the field, put the
// whole back. The copy must be put back, as changing it alone stores nothing.
void UserData::SetActivity(int32_t id, int32_t ActivityRecord::*member, int32_t value) {
    ActivityRecord record = ActivityRecordOrNew(id);
    record.*member = value;
    PutRunning(runningPrstData.activityRecords, record);
}

int32_t UserData::GetActivitySelectedLevel(int32_t activityGroupId) const {
    const ActivityData::GroupDef* group = DataManager::Instance().activityConfig->GetGroupDef(activityGroupId);
    if (!group) return 0;
    const int32_t first = (*group)[0]->id;
    // The choice for a whole group is kept in the record of its first activity, so it must be
    // stored under that id. In a group of 11, 12 and 13, a stored 14 or 0 gives 11.
    const int32_t selected = ActivityRecordOrNew(first).selLevelId;
    return selected > 0 && group->ContainsActivity(selected) ? selected : first;
}

void UserData::UpdateActivitiesState(int32_t id, DateTime openTime, DateTime closeTime, bool inOpenTime, bool newActivityOpen) {
    // Only a new opening resets the two counts; repeated calls during the same opening must pass
    // newActivityOpen as false, or the player's entries would be forgotten.
    if (inOpenTime && newActivityOpen) {
        ActivityRecord record = ActivityRecordOrNew(id);
        // openTime is local, but the stored time has to be UTC, because MendStoredTimes compares
        // it with the UTC clock.
        record.lastOpenTime = Tillgrove::Common::TimeUtil::DateTimeToSec(Clock::Current().LocalToUtc(openTime));
        record.enterCount = record.purchasedCount = 0;
        PutRunning(runningPrstData.activityRecords, record);
    }
    activityStateDic[id] = {openTime, closeTime, inOpenTime};
}

ActivityData::State UserData::GetActivityState(int32_t id) const {
    const ActivityData::State* state = activityStateDic.Find(id);
    return state ? *state : ActivityData::State();
}

// --- The first seven days

bool UserData::GetSevenDaysLoginRecord(SevenDaysLoginRecord& record) {
    SevenDaysLoginRecord& stored = runningPrstData.sevenDaysLoginRecord;
    // An empty claimedRewards marks a record that hasn't begun, so storing one with an empty list
    // makes the next call start again at the first day. The caller gets a copy and must hand
    // changes to SetSevenDaysLoginRecord.
    const bool isNew = stored.claimedRewards.empty();
    if (isNew) stored = {{}, 1, std::vector<int32_t>(7)};
    record = stored;
    return isNew;
}

void UserData::SetSevenDaysLoginRecord(SevenDaysLoginRecord record) {
    // A day below 1 is logged and becomes 1, while the rest of the record is kept; there is no
    // upper limit here.
    if (record.currentDay <= 0) {
        Log::Error(Format("7days record error:　record.currentDay = {0}", record.currentDay));
        record.currentDay = 1;
    }
    SetRunning(runningPrstData.sevenDaysLoginRecord, std::move(record));
}

// --- What was shown already

bool UserData::IsTheLevelButtonPlayedAnim(int32_t stageId) const {
    return GetRecord(runningPrstData.hiddenLevelBtnAnimPlayerRecords, stageId).value_or(HiddenLevelBtnAnimPlayerRecord()).isPlayedAnim;
}

void UserData::SetHiddenLevelBtnAnimRecord(int32_t stageId) {
    // An existing record is left as it is, so a second call for the same stage adds no duplicate.
    if (RecordIndexOf(runningPrstData.hiddenLevelBtnAnimPlayerRecords, stageId) < 0) AddHiddenLevelBtnAnimRecord({stageId, true});
}

void UserData::RecordTodayPoppedView(std::string_view viewName) {
    if (!IsPoppedViewToday(viewName)) AddRunning(runningPrstData.todayPoppedViews, std::string(viewName));
}

bool UserData::IsPoppedViewToday(std::string_view viewName) const {
    const std::vector<std::string>& views = runningPrstData.todayPoppedViews;
    // An empty name never counts as shown.
    return !viewName.empty() && std::find(views.begin(), views.end(), viewName) != views.end();
}

// --- What a server hasn't confirmed yet

void UserData::AddOfflineBattleStageInfo(const RmtUserData::BattleSettleStageInfo& stageInfo) {
    // Battles are kept one by one in the order they were added, while items are summed by type.
    offlinePrstData.battleStages.push_back(stageInfo);
    SaveOfflineInfo();
}

int32_t UserData::GetOfflineUnclearedConsume(ItemType itemType) const { return CountIn(offlinePrstData.unclearedConsumeItems, itemType); }
int32_t UserData::GetOfflineUnclearedPlayerUpdReward(ItemType itemType) const { return CountIn(offlinePrstData.unclearedPlayerUpdReward, itemType); }

void UserData::AddOfflineUnclearedConsume(ItemType itemType, int32_t count) {
    AddTo(offlinePrstData.unclearedConsumeItems, itemType, count);
    SaveOfflineInfo();
}

void UserData::AddOfflineUnclearedPlayerUpdReward(ItemType itemType, int32_t count) {
    // Rewards and consumed items have separate lists: 100 gained and 30 spent stay as two entries,
    // not as 70.
    AddTo(offlinePrstData.unclearedPlayerUpdReward, itemType, count);
    SaveOfflineInfo();
}

}  // namespace Kestrune::Data
