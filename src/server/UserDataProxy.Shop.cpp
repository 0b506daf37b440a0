// Chests, the wheel, the shop, daily gifts, activities, the first seven days. The server decides what they hold.
#include "server/UserDataProxy.hpp"
#include "config/DataManager.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StoreConfig.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "playerdata/missions/SevenDaysLoginModel.hpp"

namespace Kestrune::Data {

using namespace RmtUserData;

namespace {

// The callers check for null: an answer is still synced when the table has no such chest.
const OpenChestDef* ChestOf(int32_t id) { return DataManager::Instance().openChestConfig->GetOpenChestDef(id); }

const ActivityData::Def* ActivityOf(int32_t id) { return DataManager::Instance().activityConfig->GetActivityDef(id); }

std::vector<ItemBundle> BundlesOf(const std::optional<ItemData>& items) { return items ? items->ToItemBundles() : std::vector<ItemBundle>(); }

// The same gem several times is one drop.
std::vector<ItemDropBundle> DropsOf(const std::vector<GemComp>& comps) {
    // Drops keep the order in which each gem first appears: gems A, B, A become A twice, then B
    // once. Type and level together make the gem, so the same type at two levels gives two drops.
    std::vector<ItemDropBundle> drops;
    for (const GemComp& comp : comps) {
        const GemData::GemDef* def = DataManager::Instance().gemConfig->GetGemDef(comp.type, comp.level);
        // A gem that the table doesn't know is left out of what is shown.
        if (!def) continue;
        const auto same = std::find_if(drops.begin(), drops.end(), [def](const ItemDropBundle& drop) { return drop.gemId == def->id; });
        if (same == drops.end()) drops.push_back({.gemId = def->id, .gemCount = 1});
        else ++same->gemCount;
    }
    return drops;
}

}  // namespace

// --- Chests and the wheel

void UserDataProxy::GetChestInfo() {
    Ask<GetChestInfoResult>(Wait::Background, OnFail::LogIn, PostData::GetChestInfo(), [this](const PostData::GetChestInfo&, const GetChestInfoResult& result) {
        // An answer without a list leaves the stored chests alone and raises no event, rather than
        // emptying them.
        if (!result.chest_infos) return;
        SyncChestInfos(*result.chest_infos);
        onChestInfosChanged.Invoke();
        refreshDailyMissionInfo.Invoke();
    });
}

// Nothing is spent or counted before the answer. OnChestOpened gets the question back with it,
// because the number of openings, and with it the price, is known only from there.
void UserDataProxy::OpenChest(int32_t chestId, bool byRv, int32_t continuousOpenCount) {
    PostData::OpenChest question;
    question.chest_id = chestId;
    question.open_by_rv = byRv;
    question.cont_open_count = continuousOpenCount;
    Ask<OpenChestResult>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::OpenChest& asked, const OpenChestResult& result) {
        if (IsGranted(result.collected_result)) OnChestOpened(asked, result);
    });
}

void UserDataProxy::OnChestOpened(const PostData::OpenChest& asked, const OpenChestResult& result) {
    const int32_t chestId = asked.chest_id;
    // May be null. Then no price is passed on and no contents are told, but everything that the
    // server sent is still synced.
    const OpenChestDef* chest = ChestOf(chestId);
    if (const auto& info = result.collected_info) SetOpenChestRecord(chestId, OpeningsLeft(chestId, info->open_count), info->last_open_time);
    onChestInfosChanged.Invoke();
    SyncEquipData(result.current_equip_comps);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
    // The price belongs to all openings asked for at once, so it is computed from the question.
    // Only a paid chest has one; for the others the list is empty.
    SyncItemData(result.current_items, chest && chest->consumeType == OpenChestDef::Paid ? ItemBundles{chest->Price(asked.cont_open_count)} : ItemBundles());
    onItemDataChanged.Invoke(ItemChangeFlag::Diamond | ItemChangeFlag::ChestKey);
    SyncGemData(result.current_gem_comps);
    onGemDataChanged.Invoke(GemDataChangedFlag::All);

    std::vector<ItemBundle> items = BundlesOf(result.collected_items);
    // For this chest the array is preferred, and its entries are not merged: two entries with 5 of
    // an item are told as two bundles of 5, not as one of 10. The summary is cleared first, or the
    // items would be told twice.
    if (OpenChestType(chestId) == OpenChestType::DiamondFighterMat10 && !result.collected_items_array.empty()) {
        items.clear();
        for (const ItemData& each : result.collected_items_array)
            for (const ItemBundle& item : each.ToItemBundles()) items.push_back(item);
    }
    std::vector<int32_t> pieceIds;
    for (const EquipComp& comp : result.collected_equip_comps) pieceIds.push_back(comp.id);
    // Comes after all syncs, so that the listeners find the new pieces, items and gems in the
    // record.
    if (chest) TellChestContents(*chest, {pieceIds, items, DropsOf(result.collected_gem_comps)});
    dailyMissionModel->DailyMissionOpenChest(chestId);
}

void UserDataProxy::StartLuckyLottery(int32_t chestId) {
    PostData::GetLuckyLottery question;
    question.chest_id = chestId;
    Ask<GetLuckyLotteryResult>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::GetLuckyLottery& asked, const GetLuckyLotteryResult& result) {
        if (!IsGranted(result.collected_result)) return;
        if (const auto& info = result.collected_info) SetLuckyLotteryRecord(asked.chest_id, OpeningsLeft(asked.chest_id, info->open_count), info->last_open_time);
        onLuckyLotteryInfosChanged.Invoke();
        SyncItemData(result.current_items);
        onItemDataChanged.Invoke(ItemChangeFlag::Diamond);
        const OpenChestDef* chest = ChestOf(asked.chest_id);
        // The record and the items are already synced here. Only the announcement of the prize is
        // left out if the chest is unknown or of another type.
        if (!chest || chest->chestType != OpenChestDef::LuckyLottery) return;
        onItemDataChanged.Invoke(ItemChangeFlag::All);
        onLuckyLotteryRewardEvent.Invoke(asked.chest_id, result.chest_chance_id, BundlesOf(result.collected_items));
    });
}

// --- The shop

// Goods that are counted in seconds of absence are turned into the stars of that time.
void UserDataProxy::ExchangeStoreItems(int32_t storeId) {
    const StoreItemDef* item = DataManager::Instance().storeConfig->GetStoreItemDef(storeId);
    // An unknown id ends here without a question and without an event.
    if (!item) return;
    const bool isTime = item->typeid_ == StoreItemType::StarItem;
    PostData::ExchangeItems question;
    question.storeID = storeId;
    question.cost_item.FromItemBundlesOverwrite({{item->price}});
    // The stars are computed once, when the question is made. The event after the purchase repeats
    // the amount from the question, so a rate that has changed meanwhile doesn't alter what is
    // shown.
    question.buy_item.FromItemBundlesOverwrite(
        {{ItemBundle(item->number.itemType, isTime ? GetOfflineRewardByCustomTime(item->number.itemCount) : item->number.itemCount)}});
    Ask<ExchangeItemsResult>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::ExchangeItems& asked, const ExchangeItemsResult& result) {
        if (!IsGranted(result.exchange_result)) return;
        SyncItemData(result.current_items, asked.cost_item.ToItemBundles());
        onItemDataChanged.Invoke(ItemChangeFlag::All);
        onStorePurchaseFinish.Invoke(asked.storeID, asked.buy_item.ToItemBundles(), true);
        FetchUserData(TypeFlag::RUNNING, false);  // which cards are in force
    });
}

// --- Daily gifts

void UserDataProxy::GetDailyBoxInfo() {
    Ask<GetDailyBoxInfoResult>(Wait::Background, OnFail::LogIn, PostData::GetDailyBoxInfo(),
                               [this](const PostData::GetDailyBoxInfo&, const GetDailyBoxInfoResult& result) {
                                   // Without a list the known gifts stay as they are.
                                   if (!result.box_infos) return;
                                   SyncDailyGiftInfos(*result.box_infos);
                                   onDailyGiftInfosChanged.Invoke();
                               });
}

void UserDataProxy::OpenDailyGiftBox(int32_t boxId, bool byRv) {
    PostData::OpenDailyBox question;
    question.box_id = boxId;
    question.open_by_rv = byRv;
    Ask<OpenDailyBoxResult>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::OpenDailyBox& asked, const OpenDailyBoxResult& result) {
        if (!IsGranted(result.collected_result)) return;
        // If the answer has no details, time and number stay as they were, but the items are
        // synced and the gift is shown as opened.
        if (const auto& info = result.collected_info) {
            SetLastDailyGiftTime(info->last_open_time);
            SetDailyGiftOpenCount(asked.box_id, info->open_count);
        }
        onDailyGiftInfosChanged.Invoke();
        SyncItemData(result.current_items);
        onItemDataChanged.Invoke(ItemChangeFlag::Star | ItemChangeFlag::Diamond | ItemChangeFlag::EquipModules);
        onDailyGiftOpened.Invoke(asked.box_id, BundlesOf(result.collected_items));
    });
}

// --- Activities

void UserDataProxy::PurchaseActivityCount(int32_t activityId) {
    PostData::GetActivityCount question;
    question.activity_id = activityId;
    Ask<GetActivityCountResult>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::GetActivityCount& asked, const GetActivityCountResult& result) {
        if (!IsGranted(result.acquired_result)) return;
        const ActivityData::Def* activity = ActivityOf(asked.activity_id);
        // The configured cost goes along with the counts from the server. An activity that is
        // missing from the table gives an empty cost.
        SyncItemData(result.current_items, activity ? activity->countPurchaseConsume : ItemBundles());
        onItemDataChanged.Invoke(ItemChangeFlag::All);
        // Without a number from the server one purchase is added to the local one: 2 becomes 3.
        SetActivityPurchasedCount(asked.activity_id, result.purchased_count.value_or(ActivityRecordOrNew(asked.activity_id).purchasedCount + 1));
        onActivityInfosChanged.Invoke();
        onActivityCountPurchased.Invoke(asked.activity_id);
    });
}

void UserDataProxy::GetAllActivitiesInfo() {
    Ask<GetActivityInfoResult>(Wait::Background, OnFail::LogIn, PostData::GetActivityInfo(),
                               [this](const PostData::GetActivityInfo&, const GetActivityInfoResult& result) {
                                   if (!result.activity_infos) return;
                                   SyncActivityInfos(*result.activity_infos);
                                   onActivityInfosChanged.Invoke();
                               });
}

// An entry that the server granted, but whose answer was lost, is used before a new one is asked for. Sweeps are entries too.
void UserDataProxy::EnterActivity(int32_t activityId, bool isSweep) {
    // askedCount holds entries that were asked for and have no answer yet, paidCount those that
    // turned out to be granted although their answer was lost. A paid one is used up here and
    // leads straight to LetIn, with no request and no cost.
    ActivityRecord record = ActivityRecordOrNew(activityId);
    const bool isPaid = record.paidCount > 0;
    if (isPaid) --record.paidCount;
    else ++record.askedCount;
    // Stored before the question leaves: if the answer is lost, the raised askedCount is the only
    // trace of this entry.
    SetActivityRecord(record);
    if (isPaid) return LetIn(activityId, isSweep);

    PostData::EnterActivity question;
    question.activity_id = activityId;
    question.is_sweep = isSweep;
    Ask<EnterActivityResult>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::EnterActivity& asked, const EnterActivityResult& result) {
        // Neither granted nor refused, so askedCount keeps this entry. The flag makes OnUpdate log
        // in again.
        if (!result.entered_result) return void(needsNewLogin = true);  // the login tells whether it counted
        // The record is read anew, because it may have changed since the question was sent.
        ActivityRecord answered = ActivityRecordOrNew(asked.activity_id);
        answered.askedCount = std::max(0, answered.askedCount - 1);  // what is left had no answer
        // A refusal is an answer too, so the lowered askedCount is stored. Otherwise this entry
        // could later be taken for a lost one.
        if (!IsGranted(*result.entered_result)) return SetActivityRecord(answered);
        const int32_t entries = result.enter_count.value_or(answered.enterCount + 1);
        // Finds the lost entries that the server did grant. With 2 known entries, 2 unanswered
        // ones and a server count of 5, 5 - 2 - 1 = 2 are paid; with a count of 3 it is 0. No more
        // than the unanswered ones are credited, so entries made elsewhere beyond that give
        // nothing, and a count that has started anew gives 0, not a negative number. askedCount is
        // then 0, as all are settled.
        answered.paidCount += std::clamp(entries - answered.enterCount - 1, 0, std::exchange(answered.askedCount, 0));
        // Must follow the line above, which needs the old count.
        answered.enterCount = entries;
        answered.lastEnterTime = result.enter_time.value_or(answered.lastEnterTime);
        SetActivityRecord(answered);
        BeginRecovery();
        const ActivityData::Def* activity = ActivityOf(asked.activity_id);
        SyncItemData(result.current_items, activity ? activity->enterConsume : ItemBundles());
        onItemDataChanged.Invoke(ItemChangeFlag::Energy);
        // Last, because it raises the events that start the activity: record and items have to be
        // up to date by then.
        LetIn(asked.activity_id, asked.is_sweep);
    });
}

// If the game ends before the stage has loaded, the next start offers it.
void UserDataProxy::LetIn(int32_t activityId, bool isSweep) {
    // A sweep has no battle to load, so it keeps no flight and leaves an unfinished battle alone.
    // The same holds if no level is found.
    if (const ActivityData::Def* level = isSweep ? nullptr : ChosenLevelOf(activityId)) {
        ClearBattlingStage(true);  // any other unfinished battle is given up
        // After the clearing, which would otherwise remove this flight too, and before the events,
        // so that it is already kept when a listener starts loading.
        KeepPaidFlight(level->stageId);
    }
    onActivityInfosChanged.Invoke();
    onActivityEntered.Invoke(activityId, isSweep);
}

// --- The rest

void UserDataProxy::SubmitUserFeedback(const std::string& emailAddr, const std::string& content) {
    PostData::UserFeedbackData question;
    question.emailAddr = emailAddr;
    question.content = content;
    // Any answer raises the event, with true only for a result above 0.
    Ask<UserFeedbackResult>(Wait::Blocking, OnFail::Verify, question,
                            [this](const PostData::UserFeedbackData&, const UserFeedbackResult& result) { onSubmitFeedbackFinish.Invoke(result.feedback_result > 0); });
}

void UserDataProxy::ClaimSevenDaysLoginReward(int32_t day, bool byRv) {
    PostData::SevenDaysLoginData question;
    question.rewardDay = day;
    question.claimByRv = byRv;
    Ask<ClaimSevenDaysRewardResult>(Wait::Blocking, OnFail::Verify, question,
                                    [this](const PostData::SevenDaysLoginData& asked, const ClaimSevenDaysRewardResult& result) {
                                        if (!IsGranted(result.result)) return;
                                        // Raised before items, pieces and fighter are synced, so a
                                        // listener must not rely on the new counts yet; the events
                                        // below announce them.
                                        onReceiveSevenDaysRewardEvent.Invoke(asked.rewardDay, asked.claimByRv != 0, true);
                                        SyncItemData(result.current_items);
                                        onItemDataChanged.Invoke(ItemChangeFlag::All);
                                        SyncEquipData(result.current_equip_comps);
                                        onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
                                        // An id of 0 means that this day brought no fighter.
                                        if (result.fighter_record.id != 0) {
                                            SyncFighter(result.fighter_record.id, result.fighter_record);
                                            onCoreDataChanged.Invoke(CoreDataChangeFlag::NewFighter);
                                        }
                                        // If the server sends no list of claimed days, the day
                                        // from the question is noted locally. If it sends one,
                                        // that list is taken, with no current day, because this
                                        // answer has none.
                                        if (result.claimed_rewards.empty()) sevenDaysLoginModel->RecordClaimedReward(asked.rewardDay);
                                        else SyncSevenDaysLoginInfo({result.claimed_rewards, std::nullopt});
                                    });
}

void UserDataProxy::GetSevenDaysLoginInfo() {
    using Result = GetUpdateSevenDaysLoginInfoResult;
    // Unlike the answer to a claim, this one also brings the current day. It changes nothing but
    // the login model and raises no event here.
    Ask<Result>(Wait::Background, OnFail::Verify, PostData::SevenDaysLoginInfo(), [this](const PostData::SevenDaysLoginInfo&, const Result& result) {
        SyncSevenDaysLoginInfo({result.claimed_rewards, result.current_day});
    });
}

}  // namespace Kestrune::Data
