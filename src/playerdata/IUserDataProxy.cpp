/*
 * Changes the player's record and then tells the listeners, so that a screen hearing an event can
 * read the new values. Init has to run first: it loads the record and builds the rule models,
 * several of which work on that same record through localUserData(). Small choices such as the
 * used fighter go straight to the record, while the Apply methods are the closing steps of
 * operations that the derived classes start and pay for. Rewards take two paths: battle winnings
 * arrive as one settled bundle, other drops are granted one by one and announced together by kind.
 */
#include "playerdata/IUserDataProxy.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Numbers.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/EquipModel.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/growth/TalentModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "playerdata/missions/SevenDaysLoginModel.hpp"
#include "playerdata/records/RmtUserData.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

using Tillgrove::Common::TimeUtil;

// Constructor and destructor are defined here because the header only forward-declares the models,
// and destroying a unique_ptr needs the complete type.
IUserDataProxy::IUserDataProxy() = default;
IUserDataProxy::~IUserDataProxy() = default;

// The record is initialised before the models, which receive it in their constructors. The two
// callbacks have the same names as the members, so "this->" is needed to reach the members.
void IUserDataProxy::Init(Callback<bool> setNetWaitingView, Callback<std::string_view> showHintMessage) {
    const DataManager& data = DataManager::Instance();
    UserData::Init();
    fighterModel = std::make_unique<FighterModel>(*this, *data.fighterConfig, localUserData());
    talentModel = std::make_unique<TalentModel>(localUserData());
    equipModel = std::make_unique<EquipModel>(*this, *data.equipConfig, localUserData());
    dailyMissionModel = std::make_unique<DailyMissionModel>(*this, *data.dailyMissionConfig, localUserData());
    sevenDaysLoginModel = std::make_unique<SevenDaysLoginModel>(localUserData());
    gemModel = std::make_unique<GemModel>(*this, *data.gemConfig, localUserData());
    combatPowerModel = std::make_unique<CombatPowerModel>(*this, *data.equipConfig);
    this->setNetWaitingView = std::move(setNetWaitingView);
    this->showHintMessage = std::move(showHintMessage);
    gemModel->InitGemGroupAndGemSlot();
    // Registered last, so a day change finds all models in place.
    AppData::onDayChanged.AddListener(this, &IUserDataProxy::OnDayChanged);
}

void IUserDataProxy::OnDayChanged(int32_t days) {
    if (days > 0) GetInfosForNewDay();
}

// The stored day is local time, so it is compared with LocalNow and not with UTC. It is written
// before the daily data is reset; a second call on the same day then returns false and leaves the
// new day's progress alone.
bool IUserDataProxy::UpdateLocalInfosForNewDay() {
    if (TimeUtil::DiffDays(AppData::LocalNow(), TimeUtil::SecToDateTime(LatestDayTime())) <= 0) return false;
    SetLatestDayTime(AppData::nowLocalSec());
    SetRemainHiddenLevelEnterCount(GameConst::HIDDEN_LEVEL_LIMIT_COUNT);
    dailyMissionModel->CleanDailyMissionData();
    ResetTodayPoppedViewRecord();
    return true;
}

// Below the limit the start time stays as it is, so a recovery already running doesn't lose its
// progress with each purchase. It has to see the count before spending: a full store that has
// already been reduced would look like a running recovery.
void IUserDataProxy::BeginRecovery() {
    if (EnergyCount() >= GameConst::ENERGY_LIMIT) SetLastPowerRcvrSec(AppData::nowUtcSec());
}

// --- Changes that the device decides alone

void IUserDataProxy::SetSelectedStageID(int32_t id) {
    // The qualifier matters in this and the following setters: without it the method would call
    // itself.
    if (id != SelectedStageID()) UserData::SetSelectedStageID(id);
}

// Choosing the same fighter again raises no event.
void IUserDataProxy::SetUsedFighterId(int32_t id) {
    if (id == UsedFighterId()) return;
    UserData::SetUsedFighterId(id);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::FighterUsed);
}

void IUserDataProxy::UseEquipEntity(PlaceId placeId, const CompEntity& entity) {
    UserData::UseEquipEntity(placeId, entity);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Used);
}

void IUserDataProxy::UseEquipEntity(const CompEntity& entity) {
    UserData::UseEquipEntity(entity);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Used);
}

void IUserDataProxy::UnuseEquipEntity(const CompEntity& entity) {
    UserData::UnuseEquipEntity(entity);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Unused);
}

// The new state is stored in every case, but listeners hear only of a newly opened activity, not
// of a closing or a changed time.
void IUserDataProxy::UpdateActivityState(int32_t id, DateTime openTime, DateTime closeTime, bool inOpenTime, bool newActivityOpen) {
    UpdateActivitiesState(id, openTime, closeTime, inOpenTime, newActivityOpen);
    if (newActivityOpen) onActivityInfosChanged.Invoke();
}

// An unlockStage of 0 or less means that no stage is required.
bool IUserDataProxy::IsActivityUnlocked(const ActivityData::Def& activity) const { return activity.unlockStage <= 0 || IsStageFinishedByIndex(activity.unlockStage); }

// Clamped, because more entries may be recorded than the limit allows: with a limit of 2 and 3
// used, the result is 0 and not -1.
int32_t IUserDataProxy::EntriesLeft(const ActivityData::Def& activity) const {
    return std::max(0, activity.countFreeLimit - ActivityRecordOrNew(activity.id).FreeEntriesUsed());
}

// An entry that is already paid for is enough, even if the items for another are lacking. This
// only checks and takes nothing.
bool IUserDataProxy::CanPayEntry(const ActivityData::Def& activity) const { return ActivityRecordOrNew(activity.id).paidCount > 0 || CheckItems(activity.enterConsume); }

// In a group, the level chosen for the group replaces the given id; an activity without a group
// stands for itself.
const ActivityData::Def* IUserDataProxy::ChosenLevelOf(int32_t activityId) const {
    const ActivityConfig& activities = *DataManager::Instance().activityConfig;
    const ActivityData::GroupDef* group = activities.GetGroupDefByFirstActivity(activityId);
    return activities.GetActivityDef(group ? GetActivitySelectedLevel(group->id) : activityId);
}

// Stores an otherwise fresh snapshot that holds just the stage. The generic lambda serves both
// snapshot types, and the stage decides which one is built.
void IUserDataProxy::KeepPaidFlight(int32_t stageId) {
    const auto keep = [this, stageId](auto flight) {
        flight.stageId = stageId;
        SetBattlingData(flight);
    };
    StageConfig::IsInfiniteStage(stageId) ? keep(InfBattlingPrstData()) : keep(BattlingPrstData());
}

// Works on a copy, since the stored flight is forgotten before it is settled. In this order the
// same defeat can't be settled again at a later start. A stage_id of 0 or less means that nothing
// is waiting.
void IUserDataProxy::SettleFallenFlight() {
    const RmtUserData::BattleSettleStageInfo flight = FallenFlight();
    if (flight.stage_id <= 0) return;
    ForgetFallenFlight();
    SettleBattleStage(flight);
    AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint::StageFinish, flight.acquired_items);
    AnalyticsProxy::TrackGemOutput(GameConst::GemOutputPoint::StageFinish, flight.acquired_gem_comps);
    AnalyticsProxy::TrackStageFinish(flight.stage_id, false);
    if (GuideId() <= GameConst::GUIDE_0) SetGuideId(GameConst::GUIDE_1);  // his first battle is over
}

// --- Growing

void IUserDataProxy::ApplyEquipUpgrade(int32_t entityId, const ItemBundles& cost) {
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    UpgradeEquipEntityLevel(entityId);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::CompLevel);
    onEquipUpgraded.Invoke(entityId);
    AnalyticsProxy::TrackItemCost(GameConst::ItemCostPoint::EquipLvUpgrade, cost);
}

// Pieces and returned items are both in the record before the first event, so no listener sees
// half of the exchange.
bool IUserDataProxy::ApplyCompose(const EquipData::ComposeData& data) {
    const bool wasUsed = ApplyComposeEquipComp(data);
    AddItemsCount(data.returnItems);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::All);
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    onEquipComposed.Invoke(data);
    return wasUsed;
}

void IUserDataProxy::ApplyDecompose(const EquipData::DecomposeData& data) {
    ApplyDecomposeEquipComp(data);
    AddItemsCount(data.returnItems);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::All);
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    onEquipDecomposed.Invoke(data);
}

void IUserDataProxy::ApplyTalentUpgrade(int32_t skillId) {
    // Qualified because this class declares its own UpgradeTalentSkill, with a cost, which hides
    // the one of the record.
    UserData::UpgradeTalentSkill(skillId);
    onTalentDataChanged.Invoke(skillId);
    onItemDataChanged.Invoke(ItemChangeFlag::Star);
    onTalentSkillUpgraded.Invoke(skillId);
}

// As with equipment, the item event precedes the change: the star is raised only afterwards.
void IUserDataProxy::ApplyFighterStar(int32_t fighterId, const ItemBundles& cost) {
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    fighterModel->UpgradeFighterStar(fighterId);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::FighterStar);
    onFighterStarUpgraded.Invoke(fighterId);
    AnalyticsProxy::TrackItemCost(GameConst::ItemCostPoint::FighterRateUpgrade, cost);
}

// --- Rewards

void IUserDataProxy::ApplyBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo) {
    // Raised for any stage that belongs to an activity, even if the defeat wasn't counted.
    if (CountActivity(stageInfo)) onActivityInfosChanged.Invoke();
    AddItemDataToLocal(stageInfo.acquired_items);
    onItemDataChanged.Invoke(ItemChangeFlag::All);

    // The pieces keep the ids that came with the settlement. The event follows once after the
    // loop, not for each piece.
    for (const RmtUserData::EquipComp& comp : stageInfo.acquired_equip_comps) UserData::AcquireEquipEntity(MakePiece(comp.id, comp.comp_id, comp.level));
    if (!stageInfo.acquired_equip_comps.empty()) onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
    // A gem that can't be generated is skipped, and the others are still granted.
    for (const RmtUserData::GemComp& comp : stageInfo.acquired_gem_comps)
        if (const auto gem = gemModel->GenerateGemEntity(comp.type, comp.level, comp.uuid)) gemModel->AquireGems({gem});
    if (!stageInfo.acquired_gem_comps.empty()) onGemDataChanged.Invoke(GemDataChangedFlag::Owned);

    UserData::IncreaseExp(stageInfo.acquired_exp);
    GoBackToRewardedLevel();
    StageRecord record;
    record.stageID = stageInfo.stage_id;
    // Decided by the waves passed, not by is_victory: of 20 waves, 20 passed finish the stage and
    // 19 don't. Without a template it is never finished.
    record.isFinished = stageInfo.stage_tmpl && stageInfo.passed_wave_count >= int32_t(stageInfo.stage_tmpl->waveId.size());
    record.waveHighest = stageInfo.passed_wave_count;
    record.isSettled = true;
    if (record.stageID > 0) UserData::SetStageRecord(record);  // a sweep has no stage
    onCoreDataChanged.Invoke(CoreDataChangeFlag::StageProcess | CoreDataChangeFlag::PlayerExp | CoreDataChangeFlag::PlayerLevel);
}

// An activity completed once can be swept, so a defeat doesn't count. An infinite stage can't be won: there any end counts.
bool IUserDataProxy::CountActivity(const RmtUserData::BattleSettleStageInfo& stageInfo) {
    // Has no value until the lookup succeeds, so it may be read only after the check below.
    int32_t id;
    if (!DataManager::Instance().activityConfig->GetActivityIdFromStageId(stageInfo.stage_id, id)) return false;
    if (stageInfo.is_victory || StageConfig::IsInfiniteStage(stageInfo.stage_id)) SetActivityCompleteCount(id);
    return true;
}

// Raises events and grants nothing. The chest's type selects which field of the contents is read;
// for items, mission rewards and gems the general data event comes before the chest's own.
void IUserDataProxy::TellChestContents(const OpenChestDef& chest, const ChestContents& contents) {
    switch (chest.chestType) {
        case OpenChestDef::Equipment: onChestOpened.Invoke(chest.id, contents.pieceIds); break;
        case OpenChestDef::Items:
            onItemDataChanged.Invoke(ItemChangeFlag::EquipModules | ItemChangeFlag::FighterModules);
            onItemChestOpened.Invoke(chest.id, contents.items);
            break;
        case OpenChestDef::MissionReward:
            onItemDataChanged.Invoke(ItemChangeFlag::All);
            onDailyMissionRewardGeted.Invoke(chest.id, contents.items);
            break;
        case OpenChestDef::Gems:
            onGemDataChanged.Invoke(GemDataChangedFlag::All);
            onGemChestOpened.Invoke(chest.id, contents.gems);
            AnalyticsProxy::TrackGemOutput(GameConst::GemOutputPoint::GemBox, contents.gems);
            break;
    }
}

void IUserDataProxy::AddItemDataToLocal(const RmtUserData::ItemData& itemData) { AddItemsCount(itemData.ToItemBundles()); }

// Changes the caller's list in place. For a PlayerUpgrade reward, 5 energy and 100 of another item
// become 5 and 200; for other reward types the energy doubles too. SaturatingAdd keeps a huge
// count from overflowing.
void IUserDataProxy::DoubleReward(RewardType rewardType, ItemBundles& items) {
    for (ItemBundle& item : items)
        if (rewardType != RewardType::PlayerUpgrade || item.itemType != ItemType::Energy) item.itemCount = SaturatingAdd(item.itemCount, item.itemCount);
}

SuperiorItemType IUserDataProxy::GainItemDropBundle(const ItemDropBundle& itemDropBundle) {
    if (itemDropBundle.isEquip()) {
        AcquireEquipEntity(GenerateEquipEntity(itemDropBundle.equipId, itemDropBundle.equipLv));
        return SuperiorItemType::Equip;
    }
    // Must be asked before isFighter(): GainFighter ignores a fighter already owned, so the player
    // would get nothing for it.
    if (fighterModel->HasSameFighter(itemDropBundle)) {
        ItemDropBundle pieces = itemDropBundle;
        fighterModel->TransferFighterToPieces(pieces);
        // The pieces go through this method again as a drop of their own, so the kind returned is
        // theirs. If the transfer left a fighter, None is returned, as another round could repeat
        // without end.
        return pieces.isFighter() ? SuperiorItemType::None : GainItemDropBundle(pieces);
    }
    if (itemDropBundle.isFighter()) {
        GainFighter(itemDropBundle.fighterId);
        return SuperiorItemType::Fighter;
    }
    if (itemDropBundle.isItem()) {
        AddItemCount(ItemUtil::ToItemType(itemDropBundle.itemId), itemDropBundle.itemCount, true);
        return SuperiorItemType::Item;
    }
    return SuperiorItemType::None;
}

// A fighter already owned keeps its record, so its progress isn't reset.
void IUserDataProxy::GainFighter(int32_t fighterId) {
    if (GetFighterRecord(fighterId)) return;
    std::vector<float> property = GameConst::DEFAULT_FIGHTER_PORPERTY;
    // Three values are read below, so a shorter configured list is replaced as a whole. The first
    // two are cut to whole numbers, the third stays a fraction.
    if (property.size() < 3) property = {1, 0, 0};
    UserData::SetFighterRecord({fighterId, TruncToInt(property[0]), TruncToInt(property[1]), property[2]});
    fighterModel->ReinitFighter(fighterId);
}

// All bundles are granted before the first event. Item, equip, item gives two events: one for
// items, then one for equipment. None may get into the list too, but matches no event.
void IUserDataProxy::GainItemDropBundlesAndNotifyChanged(const std::vector<ItemDropBundle>& itemDropBundles) {
    std::vector<SuperiorItemType> gained;  // each kind once, in the order in which they came
    for (const ItemDropBundle& bundle : itemDropBundles) {
        const SuperiorItemType type = GainItemDropBundle(bundle);
        if (!Contains(gained, type)) gained.push_back(type);
    }
    for (const SuperiorItemType type : gained) {
        if (type == SuperiorItemType::Item) onItemDataChanged.Invoke(ItemChangeFlag::All);
        if (type == SuperiorItemType::Equip) onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
        if (type == SuperiorItemType::Fighter) onCoreDataChanged.Invoke(CoreDataChangeFlag::NewFighter);
    }
}

}  // namespace Kestrune::Data
