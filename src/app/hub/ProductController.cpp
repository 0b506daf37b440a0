#include "app/hub/ProductController.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/StoreConfig.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "services/AppData.hpp"

namespace Kestrune {

COMPONENT(ProductController, Component)

namespace {

IUserDataProxy& Customer() { return GameController::userDataProxy(); }
DataManager& Tables() { return DataManager::Instance(); }
void Tell(std::string_view key) { GameController::Instance().ShowTipsText(key); }
void RaiseBadge(ViewBadgeFlag flag) { GameController::Instance().onViewBadgeStageChanged.Invoke(flag); }

void ReportDiamonds(const ItemBundles& bundles, GameConst::DiamondOutputPoint point) {
    for (const ItemBundle& bundle : bundles)
        if (bundle.itemType == ItemType::Diamond) AnalyticsProxy::TrackDiamondOutput(point, bundle.itemCount);
}

}  // namespace

void ProductController::Init() {
    IUserDataProxy& player = Customer();
    player.onChestInfosChanged.AddListener(this, &ProductController::OnChestInfosChanged);
    player.onChestOpened.AddListener(this, &ProductController::OnChestOpened);
    player.onItemChestOpened.AddListener(this, &ProductController::OnItemChestOpened);
    player.onGemChestOpened.AddListener(this, &ProductController::OnGemChestOpened);
    player.onDailyGiftInfosChanged.AddListener(this, &ProductController::OnDailyGiftInfosChanged);
    player.onDailyGiftOpened.AddListener(this, &ProductController::OnDailyGiftOpened);
    player.onStorePurchaseFinish.AddListener(this, &ProductController::OnStorePuchaseFinish);
    player.onLuckyLotteryInfosChanged.AddListener(this, &ProductController::OnLuckyLotteryInfoChanged);
    player.onDailyMissionPointGeted.AddListener(this, &ProductController::PassOnMissionPoint);
}

void ProductController::OnTick(int32_t nowUtcSec) {
    onDailyGiftCDUpdate.Invoke(nowUtcSec);
    RaiseBadge(ViewBadgeFlag::DailyGift);
    onChestCDUpdate.Invoke(nowUtcSec);
    RaiseBadge(ViewBadgeFlag::ShopFreeChest);
    onAdsCardDurationUpdate.Invoke(nowUtcSec);
    onLuckyLotteryCDUpdate.Invoke(nowUtcSec);
    onDailyMissionRemainTimeUpdate.Invoke();
}

// --- What screens ask for -------------------------------------------------------------------------------

void ProductController::OpenChest(OpenChestType openChestType, bool byRv, int32_t continuousCount) { OpenChest(int32_t(openChestType), byRv, continuousCount); }

void ProductController::OpenChest(int32_t chestId, bool byRv, int32_t continuousCount) {
    const OpenChestDef* chest = Tables().openChestConfig->GetOpenChestDef(chestId);
    if (!chest) return;
    if (Customer().CheckItem(chest->itemConsumed.itemType, chest->Price(continuousCount).itemCount)) Customer().OpenChest(chestId, byRv, continuousCount);
    else GameController::Instance().ShowNotEnoughTipsByItemType(chest->itemConsumed.itemType);
}

void ProductController::StartLuckyLottery(OpenChestType openChestType) {
    const OpenChestDef* chest = Tables().openChestConfig->GetOpenChestDef(openChestType);
    if (!chest) return;
    if (Customer().GetLuckyLotteryRecord(chest->id).remainCount >= 1) Customer().StartLuckyLottery(chest->id);
    else Tell("Hidden_Level_On_Limit");
}

void ProductController::OpenDailyGiftBox(const DailyGiftTemplate* tmpl) { Customer().OpenDailyGiftBox(tmpl->id, true); }

void ProductController::PurchaseItem(int32_t itemId) {
    const StoreItemDef* item = Tables().storeConfig->GetStoreItemDef(itemId);
    if (!item) return;
    if (item->price.itemType == ItemType::Money || Customer().CheckHasEnoughCurrency(item->price)) Customer().ExchangeStoreItems(itemId);
    else if (item->price.itemType == ItemType::Diamond) Tell("diamond_not_enough");
}

// There are no payments, so a fighter that would cost money is free.
void ProductController::PurchaseFighter(int32_t fighterId) {
    const UnitData::FighterDef* fighter = Tables().fighterConfig->GetFighterDef(fighterId);
    if (!fighter) return;
    const ItemBundles price = fighter->productId > 0 ? ItemBundles{} : ItemBundles{fighter->getRequiredItems};
    if (Customer().CheckItems(price)) Customer().ExchangeFighter(fighterId, price);
    else GameController::Instance().ShowNotEnoughTipsByItemType(fighter->getRequiredItems.itemType);
}

// --- What has come back with time -------------------------------------------------------------------------

void ProductController::OnChestInfosChanged() {
    if (!Customer().IsFreeChestCanOpen(int32_t(OpenChestType::FreeLowEquip)) || !Customer().IsFreeChestCanOpen(int32_t(OpenChestType::FreeHighEquip)))
        onChestCDUpdate.Invoke(AppData::nowUtcSec());
    RaiseBadge(ViewBadgeFlag::ShopFreeChest);
}

void ProductController::OnDailyGiftInfosChanged() {
    onDailyGiftCDUpdate.Invoke(AppData::nowUtcSec());
    RaiseBadge(ViewBadgeFlag::DailyGift);
}

void ProductController::OnLuckyLotteryInfoChanged() {
    onLuckyLotteryCDUpdate.Invoke(AppData::nowUtcSec());
    RaiseBadge(ViewBadgeFlag::LuckyLottery);
}

void ProductController::PassOnMissionPoint(int32_t missionId) { onDailyMissionPointGeted.Invoke(missionId); }

// --- What the player got ------------------------------------------------------------------------------------

void ProductController::OnDailyGiftOpened(int32_t, const ItemBundles& bundles) {
    ReportDiamonds(bundles, GameConst::DiamondOutputPoint::WatchVideoAdReward);
    GameController::Instance().ShowRewardWindow(Tables().baseConfig->GetItemDropDefFromItemBundle(bundles));
}

void ProductController::OnStorePuchaseFinish(int32_t itemId, const ItemBundles& bundles, bool isSuccess) {
    const StoreItemDef* item = Tables().storeConfig->GetStoreItemDef(itemId);
    if (!item || !isSuccess) return;
    if (item->typeid_ != StoreItemType::SubscriptItem) GameController::Instance().ShowRewardWindow(Tables().baseConfig->GetItemDropDefFromItemBundle(bundles));
    if (item->price.itemType == ItemType::Money && item->number.itemType == ItemType::Diamond) ReportDiamonds(bundles, GameConst::DiamondOutputPoint::BuyDiamond);
    if (item->price.itemType != ItemType::Diamond || item->number.itemType != ItemType::Star) return;
    for (const ItemBundle& bundle : bundles)
        if (bundle.itemType == ItemType::Star) AnalyticsProxy::TrackDiamondCost(GameConst::DiamondCostPoint::BuyStar, item->price.itemCount);
}

}  // namespace Kestrune
