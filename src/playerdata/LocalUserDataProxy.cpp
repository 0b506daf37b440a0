// The day, energy, rewards, battles, and growing. Chests, the shop, gifts and activities: LocalUserDataProxy.Shop.cpp
#include "playerdata/LocalUserDataProxy.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/SevenDaysLoginConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/StageRecord.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "playerdata/missions/SevenDaysLoginModel.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

namespace {

// Settles logins, the change of day, energy, offline rewards and the growth of equipment, talents,
// fighters and gems. Operations with a price mostly follow one path: check that the step exists,
// read its cost from the tables, let Pay take it, then apply the step and raise the events. Login
// first settles what the absence brought, then the new day, and only then tells its listeners. The
// offline reward is split over two calls: CalcOfflineReward stores it and remembers in
// offlineRewardUntil where the counted time ends, and CollectOfflineReward hands it out and lets
// the next absence begin there.
constexpr int32_t sendId = 1;  // there is nothing to send, but listeners get a number
// In seconds, and not yet enough: 300 earns nothing, 301 does.
constexpr int32_t shortestAbsence = 300;

}  // namespace

// The count may be negative; the shop takes its price that way.
void LocalUserDataProxy::Give(const ItemBundle& item) { UserData::AddItemCount(item.itemType, item.itemCount, true); }

// Looks at the whole list before it takes the first item, so a refusal leaves everything as it
// was. A negative count makes the list no price at all and is refused; a zero is passed over.
bool LocalUserDataProxy::Pay(const ItemBundles& cost) {
    const bool isPrice = std::none_of(cost.begin(), cost.end(), [](const ItemBundle& item) { return item.itemCount < 0; });
    if (!isPrice || !CheckItems(cost)) return false;
    for (const ItemBundle& item : cost)
        if (item.itemCount > 0) ConsumeItem(item.itemType, item.itemCount);
    return true;
}

// --- A new start, a new day

void LocalUserDataProxy::UserLogin() {
    // Energy and the offline reward are worked out from stored times, before NoteTime and the
    // change of day.
    CalcOfflineEnergy();
    CalcOfflineReward();
    NoteTime();
    GetInfosForNewDay();
    // The recovered energy, the offline reward and the new day's counts are in place when
    // listeners hear this. The login mission and the gem slots come after it.
    onLoginResponsed.Invoke(sendId, true);
    dailyMissionModel->DailyMissionLoginGame();
    gemModel->InitGemGroupAndGemSlot();
}

void LocalUserDataProxy::GetInfosForNewDay() {
    // If this says that no new day has begun, nothing is refilled and no event is raised.
    if (!UpdateLocalInfosForNewDay()) return;
    SetRemainFreeEnergyCount(GameConst::ENERGY_FREE_LIMIT);
    for (const auto& [id, gift] : DataManager::Instance().dailyGiftConfig->dailyGiftDic) SetDailyGiftOpenCount(id, 0);
    RefillChests();
    sevenDaysLoginModel->UpdateSevenDaysLoginRecord();

    // The events wait until all the counts are stored, so a listener to one of them can also read
    // the others.
    onRunningDataChanged.Invoke(RunningDataChangeFlag::RemainFreeEnergyCount);
    onDailyGiftInfosChanged.Invoke();
    onChestInfosChanged.Invoke();
    onLuckyLotteryInfosChanged.Invoke();
}

// --- Energy

// The time that an unfinished interval has run counts for the next point.
bool LocalUserDataProxy::RecoverEnergy() {
    const int32_t now = AppData::nowUtcSec();
    // At least 1, because it is divided by below.
    const int32_t interval = std::max(1, GameConst::ENERGY_RECOVER_INTERVAL);
    const int32_t missing = ClampToInt(int64_t(GameConst::ENERGY_LIMIT) - EnergyCount());
    // Subtracted in 64 bits, so that two times far apart can't overflow. It is negative if the
    // clock was set back, and then nothing is gained.
    const int32_t gained = ClampToInt((int64_t(now) - LastPowerRcvrSec()) / interval);
    // At the limit, after a clock set back, or with more gained than fits, the interval starts
    // anew, so time spent at full energy isn't saved up. Otherwise only whole intervals are used:
    // with an interval of 300, a last time of 1000 and now at 1700, 2 points come back and 1600 is
    // stored, which leaves 100 seconds towards the next.
    if (missing <= 0 || now < LastPowerRcvrSec() || gained > missing) SetLastPowerRcvrSec(now);
    else SetLastPowerRcvrSec(ClampToInt(LastPowerRcvrSec() + int64_t(gained) * interval));
    if (missing <= 0 || gained <= 0) return false;
    SetEnergyCount(EnergyCount() + std::min(gained, missing));
    return true;
}

void LocalUserDataProxy::CalcOfflineEnergy() { RecoverEnergy(); }

// A way that yields nothing returns at once; those that leave the switch by break share the two
// events at the end.
void LocalUserDataProxy::GetEnergy(EnergyAcquireWay way) {
    switch (way) {
        case EnergyAcquireWay::AutoRecover:
            if (!RecoverEnergy()) return;
            break;
        case EnergyAcquireWay::Diamond:
            if (!Pay({{ItemType::Diamond, GameConst::ENERGY_DIAMOND_COST}})) return;
            Give({ItemType::Energy, GameConst::ENERGY_DIAMOND_COUNT});
            onItemDataChanged.Invoke(ItemChangeFlag::Diamond);
            break;
        case EnergyAcquireWay::RewardedVideo:
            // This count is filled up again by GetInfosForNewDay.
            if (RemainFreeEnergyCount() <= 0) return;
            SetRemainFreeEnergyCount(RemainFreeEnergyCount() - 1);
            Give({ItemType::Energy, GameConst::ENERGY_FREE_COUNT});
            onRunningDataChanged.Invoke(RunningDataChangeFlag::RemainFreeEnergyCount);
            break;
        case EnergyAcquireWay::None: return;
    }
    onItemDataChanged.Invoke(ItemChangeFlag::Energy);
    onEnergyGot.Invoke(way);
}

// Whoever flies already pays, also if it is more than he has: his screens have looked before.
void LocalUserDataProxy::ConsumeEnergyForStage(int32_t count) {
    // A negative count is turned away, since consuming it could add energy instead.
    if (count < 0) return;
    BeginRecovery();
    ConsumeItem(ItemType::Energy, count);
    onItemDataChanged.Invoke(ItemChangeFlag::Energy);
}

void LocalUserDataProxy::ConsumeDiamondInBattle(int32_t count) {
    if (count < 0) return;
    ConsumeItem(ItemType::Diamond, count);
    onItemDataChanged.Invoke(ItemChangeFlag::Diamond);
}

// --- The reward for absence

// The stored moment stays at the beginning of the absence until the reward is collected: if the game ends before that, the
// next start counts it again.
void LocalUserDataProxy::CalcOfflineReward() {
    // Time played since the stored moment is no absence. With 10000 stored, 600 seconds played and
    // now at 12000, the absence begins at 10600 and lasts 1400 seconds.
    const int64_t begin = int64_t(LastRefreshOfflineRewardTime()) + PlayingTimeForOfflineReward();
    const int64_t absence = AppData::nowUtcSec() - begin;
    if (absence <= shortestAbsence) return;
    // The playing time moves into the stored moment and is then cleared. The two lines belong
    // together: with only one of them done, the next calculation would begin at the wrong moment.
    SetLastRefreshOfflineRewardTime(ClampToInt(begin));
    SetPlayingTimeForOfflineReward(0);
    // What goes beyond the limit is not made up for later, because collecting moves the stored
    // moment to the end of the whole absence.
    const int32_t counted = std::min(ClampToInt(absence), GameConst::OFFLINE_REWARD_TIME_LIMIT);
    SetOfflineReward(counted, GetOfflineRewardByCustomTime(counted));
    // Time that passes between here and the collecting belongs to the next absence.
    offlineRewardUntil = AppData::nowUtcSec();
}

void LocalUserDataProxy::RefreshOfflineReward() {
    CalcOfflineReward();
    onRefreshOfflineRewardResponded.Invoke(sendId, true);
}

void LocalUserDataProxy::CollectOfflineReward(bool byRv) {
    // Read before ClearOfflineReward wipes it.
    const int32_t stars = OfflineRewardStars();
    // Without a waiting reward offlineRewardUntil may still be 0 or belong to an earlier absence,
    // and would set the stored moment back.
    if (OfflineTime() > 0) SetLastRefreshOfflineRewardTime(offlineRewardUntil);
    ClearOfflineReward();
    // A video pays the stars a second time, with an item event for each round.
    for (int32_t i = 0; i < (byRv ? 2 : 1); ++i) {
        Give({ItemType::Star, stars});
        onItemDataChanged.Invoke(ItemChangeFlag::Star);
    }
    onOfflineRewardCollected.Invoke(byRv);
}

// --- Rewards

void LocalUserDataProxy::CollectReward(RewardType rewardType, bool byRv, ItemBundles& items, const CompEntities& equipComps) {
    if (rewardType == RewardType::PlayerUpgrade && !IsLevelRewardDue()) return;
    if (rewardType == RewardType::ForRate && IsRated()) return;
    // The list is the caller's own, so he sees the dropped entries and the doubled counts too, and
    // the listeners get the same list.
    std::erase_if(items, [](const ItemBundle& item) { return item.itemCount < 0; });
    if (byRv) DoubleReward(rewardType, items);
    AddItemsCount(items);
    if (rewardType == RewardType::PlayerUpgrade) SetLevelsRewarded();
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    for (const auto& piece : equipComps) UserData::AcquireEquipEntity(piece);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
    onRewardCollected.Invoke(rewardType, items, {});
}

void LocalUserDataProxy::CollectStageReward(int32_t stageRewardId, bool collectByRv) {
    // Only the stage reward whose turn it is can be collected. The id moves on below, so a second
    // call with the same id ends here.
    if (stageRewardId != StageRewardId() || !HaveGetAchieveReward()) return;
    for (const ItemRewardConf& reward : DataManager::Instance().stageConfig->GetStageRewardTemplate(stageRewardId)->rewards) {
        if (int32_t(reward.itemType) <= 0) continue;
        for (int32_t i = 0; i < (collectByRv ? 2 : 1); ++i) Give({reward.itemType, reward.itemCount});
    }
    SetStageRewardId(stageRewardId + 1);
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::StageReward);
    onStageRewardCollected.Invoke(stageRewardId, collectByRv);
}

void LocalUserDataProxy::ClaimSevenDaysLoginReward(int32_t day, bool byRv) {
    SevenDaysLoginRecord record;
    GetSevenDaysLoginRecord(record);
    // Days count from 1 and the claims from 0: day 3 looks at claimedRewards[2], where 0 means not
    // yet claimed. The range is tested first, so the index is valid when it is used.
    const bool isDue = day >= 1 && day <= record.currentDay && size_t(day) <= record.claimedRewards.size() && record.claimedRewards[size_t(day) - 1] == 0;
    const SevenDaysDef* def = DataManager::Instance().sevenDaysLoginConfig->GetSevenDaysDef(day);
    if (!isDue || !def) return;
    // Recorded ahead of the event, so that a listener who claims the same day again doesn't start
    // a second grant.
    sevenDaysLoginModel->RecordClaimedReward(day);
    // Listeners show the reward and look whether a fighter is new, so they are called before the reward is granted.
    onReceiveSevenDaysRewardEvent.Invoke(day, byRv, true);
    // A list of its own, so that exchanging fighters for pieces changes this copy and not the
    // table.
    std::vector<ItemDropBundle> rewards = byRv ? def->totleRewardBundles() : def->rewards.ToItemDropBundle().ToArray();
    CheckAndTransferFighterToPieces(rewards);
    GainItemDropBundlesAndNotifyChanged(rewards);
}

// --- Battles

void LocalUserDataProxy::SettleBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo) { ApplyBattleStage(stageInfo); }

// --- Growing: a step that doesn't exist costs nothing. Prices come from the tables, whatever the caller says

void LocalUserDataProxy::UpgradeEquipComp(int32_t entityId, const ItemBundles&) {
    const auto piece = GetOwnedEquipEntity(entityId);
    if (!piece || !EquipExtension::CanUpgrade(*piece, CurrLevel())) return;
    // GUIDE_7 is included, GUIDE_9 no longer is.
    const bool isLesson = GuideId() >= GameConst::GUIDE_7 && GuideId() < GameConst::GUIDE_9;  // the upgrade that the tutorial teaches is free
    const ItemBundles cost = isLesson ? ItemBundles() : EquipExtension::GetAttrLevel(*piece)->updConsumeItems;
    // The cost goes along to the upgrade, so it learns what was really paid: an empty list during
    // the lesson.
    if (Pay(cost)) ApplyEquipUpgrade(entityId, cost);
}

void LocalUserDataProxy::ComposeEquipComp(const CompEntities& entities) {
    if (CanCompose(entities)) ApplyCompose(CalcEquipCompCompose(entities));
}

void LocalUserDataProxy::DecomposeEquipComp(const CompEntities& entities) {
    if (AreOwned(entities)) ApplyDecompose(CalcEquipCompDecompose(entities));
}

// Whether the player still owns all of these pieces, and none is listed twice.
bool LocalUserDataProxy::AreOwned(const CompEntities& entities) const {
    // The pointers are compared, not just the ids, so a copy of an owned piece is refused. The
    // count keeps one piece from being entered three times for a composition. An empty list
    // passes.
    return std::all_of(entities.begin(), entities.end(),
                       [&](const auto& piece) { return piece && GetOwnedEquipEntity(piece->id) == piece && std::count(entities.begin(), entities.end(), piece) == 1; });
}

bool LocalUserDataProxy::CanCompose(const CompEntities& entities) const {
    // A rating of 0 stands for refused. Since && stops at the first failure, entities[0] is
    // touched only when there are three owned pieces.
    const int32_t rating = entities.size() == 3 && AreOwned(entities) ? EquipExtension::GetRating(*entities[0]) : 0;
    // Three pieces with the same compId and a rating of 2 pass if the top rating is higher;
    // ratings of 2, 2 and 3 don't, nor do pieces already at the top.
    return rating > 0 && rating < EquipExtension::GetTopRating(*entities[0]) && std::all_of(entities.begin(), entities.end(), [&](const auto& piece) {
               return piece->compId == entities[0]->compId && EquipExtension::GetRating(*piece) == rating;
           });
}

void LocalUserDataProxy::UpgradeTalentSkill(int32_t skillId, int32_t) {
    const TalentSkillTemplate* skill = DataManager::Instance().talentConfig->GetTalentSkillTemplate(skillId);
    const bool canRise = skill && GetTalentSkillLevelValue(skillId) < skill->levelMax() && HaveUpgradeableTalent();
    // The price hangs on the current talent step, not on the skill that was chosen, and is looked
    // up only if the skill can rise.
    if (canRise && Pay({{ItemType::Star, DataManager::Instance().talentConfig->GetTalentDefTemplate(GetCurrTalentSkillId())->costStars}})) ApplyTalentUpgrade(skillId);
}

void LocalUserDataProxy::UpgradeFighterLevel(int32_t fighterId, const ItemBundles&) {
    if (!fighterModel->CanRaiseLevel(fighterId)) return;
    // Read while the fighter still has his old level; the same list is paid here and reported to
    // the analytics at the end.
    const ItemBundles& cost = fighterModel->GetAttrLevel(fighterId)->updConsumeItems;
    if (!Pay(cost)) return;
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    fighterModel->UpgradeFighter(fighterId);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::FighterLevel);
    onFighterLevelUpgraded.Invoke(fighterId);
    AnalyticsProxy::TrackItemCost(GameConst::ItemCostPoint::FighterLvUpgrade, cost);
}

void LocalUserDataProxy::UpgradeFighterStar(int32_t fighterId, const ItemBundles&) {
    if (!fighterModel->CanRaiseStar(fighterId)) return;
    const ItemBundles& cost = fighterModel->GetStarAttrLevel(fighterId)->updConsumeItems;
    if (Pay(cost)) ApplyFighterStar(fighterId, cost);
}

// A fighter that the phone's store sells has been paid for there.
void LocalUserDataProxy::ExchangeFighter(int32_t fighterId, const ItemBundles&) {
    const UnitData::FighterEntity* fighter = fighterModel->GetFighterEntity(fighterId);
    // A fighter with a record is already the player's, and is not sold to him twice.
    if (!fighter || GetFighterRecord(fighterId)) return;
    const ItemBundles cost = fighter->def->productId > 0 ? ItemBundles{} : ItemBundles{fighter->def->getRequiredItems};
    if (!Pay(cost)) return;
    AnalyticsProxy::TrackFighterGet(fighterId, cost);
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    GainFighter(fighterId);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::NewFighter);
}

void LocalUserDataProxy::ResetFighter(const UnitData::FighterEntity& fighterEntity) {
    // Worked out before the reset, while the levels that the returned items are reckoned from are
    // still there.
    const UnitData::ResetFighterData data = fighterModel->CalcFighterReset(fighterEntity);
    // With nothing to return, the reset is refused before its price is taken.
    if (!fighterEntity.owned || data.returnItems.empty() || !Pay({fighterEntity.def->FighterReset})) return;
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    fighterModel->ResetFighterData(fighterEntity.def->id);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::FighterLevel | CoreDataChangeFlag::FighterStar);
    AddItemsCount(data.returnItems);
    // The second item event: the first told of the price, this one tells of the items that came
    // back.
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    onResetFighterEvent.Invoke(data);
}

void LocalUserDataProxy::MergeGems(const GemEntities& gems) {
    const std::shared_ptr<GemEntity> merged = gemModel->MergeGems(gems);
    // No merged gem means that the model refused, and listeners hear nothing.
    if (!merged) return;
    onGemDataChanged.Invoke(GemDataChangedFlag::All);
    onGemMergeEnd.Invoke(merged);
}

// --- For the developer's console

void LocalUserDataProxy::AddItemCount(ItemType type, int32_t count) {
    // The qualified call reaches the base class; unqualified, this method would call itself
    // without end.
    UserData::AddItemCount(type, count, true);
    onItemDataChanged.Invoke(ItemChangeFlag::All);
}

void LocalUserDataProxy::IncreaseExp(int64_t expValue) {
    UserData::IncreaseExp(expValue);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::PlayerExp | CoreDataChangeFlag::PlayerLevel);
}

void LocalUserDataProxy::SetStageRecord(const StageRecord& record) {
    UserData::SetStageRecord(record);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::StageProcess);
}

void LocalUserDataProxy::AcquireEquipEntity(std::shared_ptr<CompEntity> entity) {
    // Raises the event for a single piece. GiveEquipment and CollectReward call the base version
    // instead and raise one event for the whole lot.
    UserData::AcquireEquipEntity(std::move(entity));
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
}

// Both texts are dropped; the player only sees the hint.
void LocalUserDataProxy::SubmitUserFeedback(const std::string&, const std::string&) { showHintMessage("No internet connect"); }

}  // namespace Kestrune::Data
