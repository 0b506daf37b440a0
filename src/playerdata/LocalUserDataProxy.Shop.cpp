// Chests, the lucky lottery, the shop, daily gifts and activities.
#include <algorithm>

#include "config/DataManager.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

namespace {

// Settles chests, the lottery, the shop, daily gifts and activities on the device. An operation
// looks up its row in the config tables, returns early if a condition or the price isn't met, then
// writes its record, grants the goods and raises the events. Chest draws travel as a list of table
// rows in which null stands for nothing drawn, and the methods that grant them keep that list's
// order and length. The counts used up here are the ones that RefillChests and GetInfosForNewDay
// restore when a day begins.
const DataManager& Config() { return DataManager::Instance(); }

// Openings a day are counted down; a chest without such a limit keeps 0.
int32_t RemainAfter(const OpenChestDef& chest, const OpenChestRecord& record) { return chest.IsInfiniteOpenCount() ? 0 : record.remainCount - 1; }

}  // namespace

// --- Chests

void LocalUserDataProxy::RefillChests() {
    for (const auto& [id, chest] : Config().openChestConfig->openChestDic) {
        if (chest.IsInfiniteOpenCount()) continue;
        // The opening time is written back as it was: a new day restores the count but leaves the
        // moment of the last opening alone.
        if (chest.chestType == OpenChestDef::LuckyLottery) SetLuckyLotteryRecord(id, chest.dailyCount, GetLuckyLotteryRecord(id).openTime);
        else SetOpenChestRecord(id, chest.dailyCount, GetOpenChestRecord(id).openTime);
    }
}

LocalUserDataProxy::Draws LocalUserDataProxy::DrawFrom(const OpenChestDef& chest) {
    const OpenChestType type{chest.id};
    // These two types draw ten rows in one opening, the others a single row.
    const bool isTenfold = type == OpenChestType::DiamondHighEquip10 || type == OpenChestType::DiamondFighterMat10;
    Draws draws;
    Config().openChestChanceConfig->OpenRandomChestMultiple(type, isTenfold ? 10 : 1, draws);
    return draws;
}

void LocalUserDataProxy::OpenChest(int32_t chestId, bool byRv, int32_t continuousOpenCount) {
    const OpenChestDef* chest = Config().openChestConfig->GetOpenChestDef(chestId);
    if (!chest || (chest->consumeType == OpenChestDef::ByVideo && !byRv)) return;
    if (chest->chestType == OpenChestDef::MissionReward && !dailyMissionModel->HasEarnedChest(chestId)) return;
    // Only a chest with neither a daily count nor a waiting time skips the check below. One with
    // either limit has to pass it, also when it is paid for.
    const bool isEndless = chest->IsInfiniteOpenCount() && chest->IsInfiniteOpenCD();
    if (!isEndless && !IsFreeChestCanOpen(chestId)) return;
    // Drawn before anything is paid or recorded, so a draw that yields no row at all costs neither
    // the price nor an opening.
    const Draws draws = DrawFrom(*chest);
    if (std::none_of(draws.begin(), draws.end(), [](const OpenChestChanceDef* row) { return row; })) return;
    // The last condition that can refuse: once Pay has taken the price, nothing below returns
    // early.
    if (chest->consumeType == OpenChestDef::Paid && !Pay({chest->Price(continuousOpenCount)})) return;
    // With 3 openings left the record now says 2; a chest without a daily limit stores 0 again.
    SetOpenChestRecord(chestId, RemainAfter(*chest, GetOpenChestRecord(chestId)), AppData::nowUtcSec());

    onChestInfosChanged.Invoke();
    if (chest->consumeType == OpenChestDef::Paid) onItemDataChanged.Invoke(ItemChangeFlag::Diamond | ItemChangeFlag::ChestKey);
    ChestContents contents;
    if (chest->chestType == OpenChestDef::Equipment) contents.pieceIds = GiveEquipment(draws);
    if (chest->chestType == OpenChestDef::Items || chest->chestType == OpenChestDef::MissionReward) contents.items = GiveItems(draws);
    if (chest->chestType == OpenChestDef::Gems) contents.gems = GiveGems(draws);
    TellChestContents(*chest, contents);
    dailyMissionModel->DailyMissionOpenChest(chestId);
}

// Returns one id for each draw, in the same order. A null row, or a piece that could not be
// generated, gives the id 0, so that ten draws still make ten ids.
std::vector<int32_t> LocalUserDataProxy::GiveEquipment(const Draws& draws) {
    std::vector<int32_t> ids;
    for (const OpenChestChanceDef* row : draws) {
        const auto piece = row ? GenerateEquipEntity(row->equipID, row->equipLv) : nullptr;
        if (piece) UserData::AcquireEquipEntity(piece);
        ids.push_back(piece ? piece->id : 0);
    }
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
    return ids;
}

LocalUserDataProxy::ItemBundles LocalUserDataProxy::GiveItems(const Draws& draws) {
    // Sized in advance, so that items[i] belongs to draws[i]; where nothing was drawn the bundle
    // keeps its default value.
    ItemBundles items(draws.size());
    for (size_t i = 0; i < draws.size(); ++i) {
        if (!draws[i]) continue;
        items[i] = {ItemUtil::ToItemType(draws[i]->itemID), draws[i]->count};
        Give(items[i]);
    }
    return items;
}

std::vector<ItemDropBundle> LocalUserDataProxy::GiveGems(const Draws& draws) {
    std::vector<ItemDropBundle> drops(draws.size());
    for (size_t i = 0; i < draws.size(); ++i) {
        // A gem id that the table doesn't know is handled like a null row: the drop at that place
        // stays at its default.
        const GemData::GemDef* def = draws[i] ? Config().gemConfig->GetGemDefById(draws[i]->gemID) : nullptr;
        if (!def) continue;
        drops[i] = {.itemId = draws[i]->itemID, .gemId = def->id, .gemCount = draws[i]->count};
        gemModel->AquireGems({gemModel->GenerateGemEntity(def->type, def->level)});
    }
    return drops;
}

void LocalUserDataProxy::StartLuckyLottery(int32_t chestId) {
    const OpenChestDef* chest = Config().openChestConfig->GetOpenChestDef(chestId);
    if (!chest || chest->chestType != OpenChestDef::LuckyLottery || !IsLuckyLotteryCanGet(chestId)) return;
    const OpenChestChanceDef* row = Config().openChestChanceConfig->OpenRandomChest(OpenChestType(chestId));
    if (!row) return;
    // Comes after the draw, so a missing row leaves the count and the time untouched.
    SetLuckyLotteryRecord(chestId, RemainAfter(*chest, GetLuckyLotteryRecord(chestId)), AppData::nowUtcSec());
    const ItemBundle prize = GetLotteryPrize(*row);
    Give(prize);

    onLuckyLotteryInfosChanged.Invoke();
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    onLuckyLotteryRewardEvent.Invoke(chestId, row->id, {prize});
}

// --- The shop

void LocalUserDataProxy::ExchangeStoreItems(int32_t storeId) {
    const StoreItemDef* item = Config().storeConfig->GetStoreItemDef(storeId);
    // The item may still be null here, hence the test in front; null itself is refused on the next
    // line.
    const bool isOwnedForEver = item && item->IsEndLessDuration() && HasBoughtStoreItem(storeId);
    if (!item || isOwnedForEver || !CheckHasEnoughCurrency(item->price)) return;
    // The price is taken by giving a negative count, which unlike Pay looks at no balance, so the
    // currency check must stay ahead of it.
    Give({item->price.itemType, -item->price.itemCount});
    const ItemBundle goods = GiveGoods(*item);
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    onStorePurchaseFinish.Invoke(storeId, {goods}, true);
}

// Grants what was bought and returns what listeners are to show. A subscription only moves its end
// time and puts nothing into the inventory; the other kinds go through Give, with the count
// adjusted first.
ItemBundle LocalUserDataProxy::GiveGoods(const StoreItemDef& item) {
    ItemBundle goods = item.number;
    if (item.typeid_ == StoreItemType::SubscriptItem) {
        const int32_t now = std::max(AppData::nowUtcSec(), LatestSeenTime());  // a clock that is slow must not shorten the subscription
        // A running subscription is prolonged from its end, a lapsed one from now. With now at
        // 1000 and a duration of 600, an old end of 1500 becomes 2100, and an old end of 400
        // becomes 1600.
        SetStoreItemRecord(item.id, true, now, SaturatingAdd(std::max(now, GetStoreItemRecord(item.id).endTime), item.duration));
        return goods;
    }
    if (item.typeid_ == StoreItemType::StarItem) {
        goods.itemCount = GetOfflineRewardByCustomTime(item.number.itemCount);  // the stars of so many seconds' absence
    } else if (item.IsBonusNumberAvailable() && !HasBoughtStoreItem(item.id)) {
        // The bonus comes with the first purchase only: 100 with a bonus of 50 gives 150, and 100
        // from then on, because the purchase is recorded here.
        goods.itemCount = SaturatingAdd(goods.itemCount, item.bonusnumber.itemCount);
        RecordBoughtAStoreItem(item.id);
    }
    Give(goods);
    return goods;
}

// --- Daily gifts: a box opens for a rewarded video

void LocalUserDataProxy::OpenDailyGiftBox(int32_t boxId, bool byRv) {
    const DailyGiftTemplate* gift = Config().dailyGiftConfig->GetGiftTemplate(boxId);
    if (!gift || !byRv || GetDailyGiftOpenCount(boxId) >= gift->openCount || !HaveCanGetDailyGift()) return;
    // This time is shared by all the boxes, while the count below is kept for each box. Both are
    // stored before the draw, so a box that turns out empty has still been opened.
    SetLastDailyGiftTime(AppData::nowUtcSec());
    SetDailyGiftOpenCount(boxId, GetDailyGiftOpenCount(boxId) + 1);
    const ItemBundles contents = DrawGift(*gift);
    AddItemsCount(contents);

    onDailyGiftInfosChanged.Invoke();
    onItemDataChanged.Invoke(ItemChangeFlag::Star | ItemChangeFlag::Diamond | ItemChangeFlag::EquipModules);
    onDailyGiftOpened.Invoke(boxId, contents);
}

// Only works out the contents; the caller adds them to the inventory.
LocalUserDataProxy::ItemBundles LocalUserDataProxy::DrawGift(const DailyGiftTemplate& gift) const {
    if (gift.type == DailyGiftType::star) {
        const UserLevelTemplate* level = GetCurrUserLevelTemplate();
        return {{ItemType::Star, level ? RoundToInt(level->offlinestars * float(gift.Outputcoefficient)) : 0}};
    }
    ItemBundles contents;
    for (const int32_t groupId : gift.dropgroupid) {
        const ItemDropConfGroup* group = Config().baseConfig->GetItemDropGroup(groupId);
        // A probability of 1 or more passes without a roll and one of 0 or less never passes. In
        // between, 0.3 passes when the random value is at most 0.3.
        if (!group || group->dropProb <= 0 || (group->dropProb < 1 && Random::Value() > group->dropProb)) continue;
        const ItemDropConf* drop = Config().baseConfig->GetItemDropConf(groupId);
        const ItemType type = drop ? ItemUtil::ToItemType(drop->itemId) : ItemType::None;
        // A group can pass its roll and still add nothing, if its drop is missing, of no known
        // type, or equipment.
        if (type != ItemType::None && type != ItemType::Equipment) contents.emplace_back(type, Random::Range(drop->countMin, drop->countMax));
    }
    return contents;
}

// --- Activities

void LocalUserDataProxy::PurchaseActivityCount(int32_t activityId) {
    const ActivityData::Def* activity = Config().activityConfig->GetActivityDef(activityId);
    const int32_t purchased = ActivityRecordOrNew(activityId).purchasedCount;
    // Pay stands last, so the price is taken only when all else is in order. With a limit of 3,
    // the purchase made at a count of 2 is the last.
    if (!activity || purchased >= activity->countPurchaseLimit || !Pay(activity->countPurchaseConsume)) return;
    SetActivityPurchasedCount(activityId, purchased + 1);
    if (!activity->countPurchaseConsume.empty()) onItemDataChanged.Invoke(ItemChangeFlag::All);
    onActivityInfosChanged.Invoke();
    onActivityCountPurchased.Invoke(activityId);
}

void LocalUserDataProxy::EnterActivity(int32_t activityId, bool isSweep) {
    const ActivityData::Def* activity = Config().activityConfig->GetActivityDef(activityId);
    if (!activity || EntriesLeft(*activity) <= 0) return;
    const std::vector<ItemBundle>& price = activity->enterConsume;
    if (price.empty()) Log::Error("ActivityData.Def dont have enterConsume");
    // Without a price the entry goes on for 0 energy, after the error above; otherwise the first
    // bundle's count is what it costs.
    const int32_t energy = price.empty() ? 0 : price[0].itemCount;
    // ConsumeEnergyForStage doesn't look whether there is enough, so that has to be settled here.
    if (!CheckItem(ItemType::Energy, energy)) return;
    ConsumeEnergyForStage(energy);
    SetActivityRecord(activityId, ActivityRecordOrNew(activityId).enterCount + 1, AppData::nowUtcSec());
    onActivityInfosChanged.Invoke();
    onActivityEntered.Invoke(activityId, isSweep);
}

}  // namespace Kestrune::Data
