// The player's record: all that a player has earned, owns and chose, and the rules that change it. Only the proxy holds one;
// everybody else reaches it through IUserDataProxy, which also raises the events.
// A change counts at once. The parts that a frame changed are stored together at its end (see UserData.Store.cpp), so a
// killed process never leaves half an operation behind. "Saves" below means: is stored then; the few operations that don't
// save say so.
#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "config/tables/ActivityConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/core/OrderedMap.hpp"
#include "playerdata/UserDataParts.hpp"
#include "playerdata/growth/EquipCompSort.hpp"
#include "playerdata/growth/GemPrstData.hpp"

namespace Kestrune::Data {

class ActivityConfig;
class BaseConfig;
class EquipConfig;
class FighterConfig;
class StageConfig;

class UserData {
public:
    using CompEntity = EquipData::CompEntity;
    using CompEntities = EquipData::CompEntities;
    using PlaceId = EquipData::PlaceId;
    using BattlingPrstData = Data::BattlingPrstData;
    using InfBattlingPrstData = Data::InfBattlingPrstData;
    using UserSettingPrstData = Data::UserSettingPrstData;

    struct PrefsKey {
        static constexpr const char* CORE = "core";
        static constexpr const char* STAGE = "stage";
        static constexpr const char* EQUIP = "equip";
        static constexpr const char* TALENT = "talent";
        static constexpr const char* RUNNING = "running";
        static constexpr const char* BATTLING = "battling";
        static constexpr const char* INFBATTLING = "infbattling";
        static constexpr const char* USERPROPERTY = "userproperty";
        static constexpr const char* USERSETTING = "usersetting";
        static constexpr const char* OFFLINE = "offline";
        static constexpr const char* GEM = "gem";
    };

    UserData();
    ~UserData();
    UserData(const UserData&) = delete;
    UserData& operator=(const UserData&) = delete;

    // --- Loading and storing
    void Preinit();  // the running part alone: language, and whether the age check was passed
    void Init();     // everything, once the tables are read
    // Stored moments that keep the player waiting for more than a day become now: the device's clock was wrong when they
    // were stored. Called at every start and return; without it a chest could stay shut for a year. Grants nothing.
    void MendStoredTimes();

    void SaveCoreData() { corePrstData.isChanged = true; }
    void SaveStageData() { stagePrstData.isChanged = true; }
    void SaveEquipData() { equipPrstData.isChanged = true; }
    void SaveTalentData() { talentPrstData.isChanged = true; }
    void SaveUserPropertyData() { userPropPrstData.isChanged = true; }
    void SaveRunningData() { runningPrstData.isChanged = true; }
    void SaveBattlingData() { battlingPrstData.isChanged = true; }
    void SaveInfBattlingData() { infBattlingPrstData.isChanged = true; }
    void SaveUsersettingData() { usersettingPrstData.isChanged = true; }
    void SaveOfflineInfo() { offlinePrstData.isChanged = true; }
    void SaveAll();

    bool IsLocalNewUser() const { return isLocalNewUser; }  // the record began in this run
    GemPrstData& gemPrstData() { return gemData; }
    void ReplaceSavedGemData(const GemData::GemEntities& entities);

    // --- What the device alone decides and a server is told later: RmtUserData::TypeFlag
    int32_t MinorDataChangedFlag() const { return runningPrstData.minorDataChangedFlag; }
    void MarkMinorDataChange(int32_t typeFlag) { SetRunning(runningPrstData.minorDataChangedFlag, runningPrstData.minorDataChangedFlag | typeFlag); }
    void ClearMinorDataChangedFlag() { SetRunning(runningPrstData.minorDataChangedFlag, 0); }

    // --- The snapshot of an unfinished battle
    bool HasBattlingStage() const { return infBattlingPrstData.IsValid() || battlingPrstData.IsValid(); }
    const BattlingPrstData& GetBattlingData() const;  // the infinite stage's if there is one
    void SetBattlingData(const BattlingPrstData& newData);
    void ClearBattlingStage(bool isAutoSave);

    // --- Settings
    bool MusicOn() const { return usersettingPrstData.musicOn; }
    bool SoundOn() const { return usersettingPrstData.soundOn; }
    bool ShakeOn() const { return usersettingPrstData.shakeOn; }
    void SetMusicOn(bool on) { usersettingPrstData.musicOn = on, SaveUsersettingData(); }
    void SetSoundOn(bool on) { usersettingPrstData.soundOn = on, SaveUsersettingData(); }
    void SetShakeOn(bool on) { usersettingPrstData.shakeOn = on, SaveUsersettingData(); }
    const UserSettingPrstData& GetUserSettingData() const { return usersettingPrstData; }

    // --- Items. Counts never pass what 32 bits hold.
    int32_t GetItemCount(ItemType type) const;  // 0 for what the player never had
    void SetItemCount(ItemType type, int32_t count);
    void AddItemCount(ItemType type, int32_t count, bool nowSave);  // money isn't counted
    void AddItemsCount(std::span<const ItemBundle> itemBundles);
    void ConsumeItem(ItemType type, int32_t count);
    void ConsumeItem(std::span<const ItemBundle> itemBundles);
    void ReplaceAllItems(std::span<const ItemBundle> itemBundles);
    bool CheckItem(ItemType type, int32_t count) const { return GetItemCount(type) >= count; }
    bool CheckItems(std::span<const ItemBundle> itemBundles) const;   // all of them together
    bool CheckHasEnoughCurrency(const ItemBundle& itemBundle) const;  // money is always enough: the phone's store asks for it
    void GetOwnedTrainingMaterial(std::vector<ItemBundle>& coll) const;
    static int32_t ItemBundleListIndexOf(std::span<const ItemBundle> itemBundles, ItemType itemType);
    bool VerifyItems(std::span<const ItemBundle> itemBundles) const;  // the player has exactly these counts
    bool VerifyItem(const ItemBundle& itemBundle) const;
    ItemViewInfo GetItemViewInfo(const ItemDropBundle& itemDropBundle) const;

    int32_t StarCount() const { return GetItemCount(ItemType::Star); }
    int32_t DiamondCount() const { return GetItemCount(ItemType::Diamond); }
    int32_t EnergyCount() const { return GetItemCount(ItemType::Energy); }
    void SetStarCount(int32_t count) { SetItemCount(ItemType::Star, count); }
    void SetDiamondCount(int32_t count) { SetItemCount(ItemType::Diamond, count); }
    void SetEnergyCount(int32_t count) { SetItemCount(ItemType::Energy, count); }

    // --- Level and experience. "Prev": before the last gain of this run
    int32_t CurrLevel() const { return corePrstData.currLevel; }
    int64_t ExpInLevel() const { return corePrstData.expInLevel; }
    int64_t ExpTotal() const { return corePrstData.expTotal; }
    int32_t PrevLevel() const { return prevLevel; }
    int64_t PrevExpInLevel() const { return prevExpInLevel; }
    void ClearPlayerLevelHistroy() { prevLevel = corePrstData.currLevel; }
    // The reward for rising is collected some time after the gain. If the game ended in between, "Prev" goes back to the last
    // level that was rewarded, so that the next gain brings what is missing.
    bool IsLevelRewardDue() const { return corePrstData.rewardedLevel < corePrstData.currLevel; }
    void SetLevelsRewarded() { corePrstData.rewardedLevel = corePrstData.currLevel, SaveCoreData(); }
    void GoBackToRewardedLevel();
    const UserLevelTemplate* GetCurrUserLevelTemplate() const;
    void IncreaseExp(int64_t expValue);
    void SetCurrLevelAndExp(int32_t lv, int64_t expInLevel, int64_t expTotal);  // doesn't save

    // --- Stages
    std::optional<StageRecord> GetStageRecord(int32_t stageID) const { return GetRecord(stagePrstData.records, stageID); }
    int32_t GetStageRecordCount() const { return int32_t(stagePrstData.records.size()); }
    int32_t SetStageRecord(const StageRecord& record);  // merges; the stage's id if this finished it for the first time, else 0
    void ClearAllStageRecords() { stagePrstData.records.clear(), SaveStageData(); }
    bool IsStageFinished(int32_t stageID) const;
    bool IsStageFinishedByIndex(int32_t index) const;  // by the number of a main stage, from 1
    bool IsStageSettled(int32_t stageID) const;
    bool IsGuideBattle() const { return stagePrstData.records.empty(); }  // the first battle teaches
    int32_t GetTopFinishedStageId(LevelMode levelMode) const;
    int32_t GetTopStageRecordId(LevelMode levelMode) const;
    int32_t GetLastUnlockStageId(LevelMode levelMode) const;  // the newest that the player may enter
    static int32_t CalcStarRating(float enemyDestroyed, float damaged);
    int32_t SelectedStageID() const { return stagePrstData.selectedStageID; }
    void SetSelectedStageID(int32_t id) { stagePrstData.selectedStageID = id, SaveStageData(); }
    int32_t StageRewardId() const { return corePrstData.stageRewardId; }
    void SetStageRewardId(int32_t id) { corePrstData.stageRewardId = id, SaveCoreData(); }
    bool HaveGetAchieveReward() const;  // the next reward for progress can be claimed
    int32_t GuideId() const { return corePrstData.guideId; }
    void SetGuideId(int32_t id);
    int32_t FaceID() const { return corePrstData.faceID; }
    void SetFaceID(int32_t id) { corePrstData.faceID = id, SaveCoreData(); }

    // --- Fighters
    int32_t UsedFighterId() const { return corePrstData.fighterId; }
    void SetUsedFighterId(int32_t id) { corePrstData.fighterId = id, SaveCoreData(); }
    void GetOwnedFighterIds(std::vector<int32_t>& coll) const;
    std::optional<FighterRecord> GetFighterRecord(int32_t id) const { return GetRecord(corePrstData.fighterRecords, id); }
    void SetFighterRecord(const FighterRecord& record) { SetRecord(corePrstData.fighterRecords, record), SaveCoreData(); }
    void ClearAllFighterRecords() { corePrstData.fighterRecords.clear(), SaveCoreData(); }

    // --- Equipment: owning
    void AcquireEquipEntity(std::shared_ptr<CompEntity> entity);
    std::shared_ptr<CompEntity> GenerateEquipEntity(int32_t equipCompId, int32_t level);  // not owned yet
    int32_t GetMaxiEquipEntityId() const;
    std::shared_ptr<CompEntity> GetOwnedEquipEntity(int32_t id) const;
    static std::shared_ptr<CompEntity> MakePiece(int32_t id, int32_t compId, int32_t level);
    void GetOwnedEquipEntities(CompEntities& coll) const;
    void GetUnusedEquipEntities(CompEntities& coll) const;
    void GetUnderTopRatingEquipEntities(CompEntities& coll) const;
    void ReplaceAllOwnedEquipEntities(const CompEntities& entities);
    bool VerifyEquips(const RmtUserData::UserEquipData& userEquipData) const;

    // --- Equipment: growing
    void UpgradeEquipEntityLevel(int32_t compEntityId);
    // Three pieces of one component and rating become one of the next. Throws, and changes nothing, if there is none.
    EquipData::ComposeData CalcEquipCompCompose(const CompEntities& compEntities);
    bool ApplyComposeEquipComp(const EquipData::ComposeData& composeData);  // whether one of the three was in a place
    EquipData::DecomposeData CalcEquipCompDecompose(const CompEntities& compEntities) const;
    void ApplyDecomposeEquipComp(const EquipData::DecomposeData& decomposeData);
    // What was spent on the pieces within their ratings; of a merge without the first, whose levels live on.
    std::vector<ItemBundle> GetDecomposeItemBundle(bool isComposeReturn, const CompEntities& compEntities) const;

    // --- Equipment: places
    void UseEquipEntity(PlaceId placeId, const CompEntity& entity);
    void UseEquipEntity(const CompEntity& entity);  // in the place it fits
    void UseEquipEntity(PlaceId placeId, int32_t compEntityId);
    void UnuseEquipEntity(const CompEntity& entity);
    bool IsUsedEquipEntity(const CompEntity& entity) const { return GetPlaceIdByEntityId(entity) >= 0; }
    int32_t GetPlaceIdByEntityId(const CompEntity& entity) const;  // -1: in none
    std::shared_ptr<CompEntity> GetUsedEquipEntity(PlaceId placeId) const;
    int32_t GetUsedEquipEntityId(PlaceId placeId) const;  // -1: the place is empty
    void GetUsedEquipEntities(CompEntities& coll) const;
    const std::vector<EquipUsedRecord>& GetUsedEquipRecord() const { return equipPrstData.usedComps; }
    bool NeedChosePlaceForChangeEquip(const CompEntity& entity) const;  // drones fit on either side
    void ReplaceAllUsedEquipEntities(const OrderedMap<PlaceId, int32_t>& placeDic);
    void CheckUsedEquipEntities();  // empties the places whose piece is gone

    // --- Equipment: what screens point at
    void RefreshCanMergeComp();  // before HaveCanMergeEquipComp
    bool HaveCanMergeEquipComp() const;
    bool HaveUpgradeableEquipComp() const;
    bool IsEquipLocked() const { return runningPrstData.isEquipLocked; }
    void SetIsEquipLocked(bool locked);  // once open, the equipment stays open
    bool EquipNavToggleLocked();

    // --- Talents
    int32_t GetTalentSkillLevelValue(int32_t skillID) const;
    const AttributeLevel* GetTalentSkillLevel(int32_t skillID) const;  // null before the first level
    const AttributeLevel* GetTalentSkillLevel(TalentSkillType type) const { return GetTalentSkillLevel(int32_t(type)); }
    int32_t TalentSkillLevelRecordIndexOf(int32_t skillID) const { return RecordIndexOf(talentPrstData.skillAttrLevels, skillID); }
    void UpgradeTalentSkill(int32_t skillID);
    void UpgradeTalentSkill(int32_t skillID, int32_t levelValue, const TalentDefTemplate& def);
    void ReplaceAllTalentSkills(std::vector<AttrLevelRecord> records);
    void SetTalentSkillUpgradeCount(int32_t count) { talentPrstData.upgradeCount = count, SaveTalentData(); }
    int32_t GetUpgradeSkillCount() const { return talentPrstData.upgradeCount; }
    int32_t GetCurrTalentSkillId() const { return talentPrstData.upgradeCount + 1; }  // the next step
    bool HaveUpgradeableTalent() const;
    void GetUpgradeableTalentSkillIds(std::vector<int32_t>& coll) const;  // in random order
    int32_t GetNextUpgradeableTalentSkillId() const;                      // drawn by weight; 0: the next step can raise none

    // --- Timers and counters
    int32_t LastQuitGameTime() const { return runningPrstData.lastQuitGameTime; }
    void SetLastQuitGameTime(int32_t sec) { SetRunning(runningPrstData.lastQuitGameTime, sec); }
    int32_t LastPowerRcvrSec() const { return runningPrstData.lastPowerRcvrSec; }
    void SetLastPowerRcvrSec(int32_t sec) { SetRunning(runningPrstData.lastPowerRcvrSec, sec); }
    int32_t RemainFreeEnergyCount() const { return runningPrstData.remainFreeEnergyCount; }
    void SetRemainFreeEnergyCount(int32_t count) { SetRunning(runningPrstData.remainFreeEnergyCount, count); }
    int32_t LatestDayTime() const { return runningPrstData.latestDayTime; }  // local
    void SetLatestDayTime(int32_t sec) { SetRunning(runningPrstData.latestDayTime, sec); }
    int32_t LastRefreshOfflineRewardTime() const { return runningPrstData.lastRefreshOfflineRewardTime; }
    void SetLastRefreshOfflineRewardTime(int32_t sec) { SetRunning(runningPrstData.lastRefreshOfflineRewardTime, sec); }
    int32_t PlayingTimeForOfflineReward() const { return runningPrstData.playingTimeForOfflineReward; }
    void SetPlayingTimeForOfflineReward(int32_t sec) { SetRunning(runningPrstData.playingTimeForOfflineReward, sec); }
    int32_t UserRegistTime() const { return runningPrstData.userRegistTime; }
    void SetUserRegistTime(int32_t sec) { SetRunning(runningPrstData.userRegistTime, sec); }
    int32_t OpenGameCount() const { return runningPrstData.openGameCount; }
    void SetOpenGameCount(int32_t count) { SetRunning(runningPrstData.openGameCount, count); }
    int32_t RVCompleteCount() const { return runningPrstData.rvCompleteCount; }
    void SetRVCompleteCount(int32_t count) { SetRunning(runningPrstData.rvCompleteCount, count); }
    int32_t EnterNormalStageCount() const { return runningPrstData.enterNormalStageCount; }
    void SetEnterNormalStageCount(int32_t count) { SetRunning(runningPrstData.enterNormalStageCount, count); }
    int32_t UpgradeEquipCount() const { return runningPrstData.upgradeEquipCount; }
    void SetUpgradeEquipCount(int32_t count) { SetRunning(runningPrstData.upgradeEquipCount, count); }
    int32_t RemainHiddenLevelEnterCount() const { return runningPrstData.remainHiddenLevelEnterCount; }
    void SetRemainHiddenLevelEnterCount(int32_t count) { SetRunning(runningPrstData.remainHiddenLevelEnterCount, count); }
    void ConsumeHiddenLevelEnterCount();

    // --- Flags and choices
    bool IsRated() const { return runningPrstData.isRated; }
    void SetIsRated(bool is) { SetRunning(runningPrstData.isRated, is); }
    bool IsGMVersionInited() const { return runningPrstData.isGMVersionInited; }
    void SetIsGMVersionInited(bool is) { SetRunning(runningPrstData.isGMVersionInited, is); }
    bool IsCustomRegistEventSended() const { return runningPrstData.isCustomRegistEventSended; }
    void SetIsCustomRegistEventSended(bool is) { SetRunning(runningPrstData.isCustomRegistEventSended, is); }
    bool IsAntiIndulgencePassed() const { return runningPrstData.isAntiIndulgencePassed; }
    void SetIsAntiIndulgencePassed(bool is) { SetRunning(runningPrstData.isAntiIndulgencePassed, is); }
    bool IsComposeBtnShow() const { return runningPrstData.isComposeBtnShow; }
    void SetIsComposeBtnShow(bool is) { SetRunning(runningPrstData.isComposeBtnShow, is); }
    EquipSortType LastChooseSortType() const { return EquipSortType(runningPrstData.lastChooseSortType); }
    void SetLastChooseSortType(EquipSortType type) { SetRunning(runningPrstData.lastChooseSortType, int32_t(type)); }
    LevelMode levelMode() const { return runningPrstData.levelMode; }
    void SetLevelMode(LevelMode mode) { SetRunning(runningPrstData.levelMode, mode); }
    const std::string& CurrLanguage() const { return runningPrstData.curLanguage; }
    void SetCurrLanguage(std::string id) { SetRunning(runningPrstData.curLanguage, std::move(id)); }
    const std::string& LoginUserId() const { return userPropPrstData.loginUserId; }
    void SetLoginUserId(std::string id) { userPropPrstData.loginUserId = std::move(id), SaveUserPropertyData(); }

    // --- The reward for absence, until it is collected; not stored
    int32_t OfflineTime() const { return offlineTime; }  // seconds
    int32_t OfflineRewardStars() const { return offlineRewardStars; }
    void SetOfflineReward(int32_t time, int32_t stars) { offlineTime = time, offlineRewardStars = stars; }
    void ClearOfflineReward() { SetOfflineReward(0, 0); }
    int32_t GetOfflineRewardByCustomTime(int32_t offlineTime) const;  // the stars of so many seconds

    // --- Chests and the lucky lottery. Asking for a record that is missing makes it, with a full day's openings.
    const std::vector<OpenChestRecord>& GetOpenChestRecords() const { return runningPrstData.openChestRecords; }
    const std::vector<OpenChestRecord>& GetLuckyLotteryRecords() const { return runningPrstData.getLuckyLotteryRecords; }
    OpenChestRecord GetOpenChestRecord(int32_t id) { return ChestRecord(runningPrstData.openChestRecords, id); }
    OpenChestRecord GetLuckyLotteryRecord(int32_t id) { return ChestRecord(runningPrstData.getLuckyLotteryRecords, id); }
    void SetOpenChestRecord(int32_t id, int32_t remainCount, int32_t openTime);
    void SetLuckyLotteryRecord(int32_t id, int32_t remainCount, int32_t openTime);
    void ClearAllChestRecords() { ClearRunning(runningPrstData.openChestRecords); }
    void ClearAllLuckyLottery() { ClearRunning(runningPrstData.getLuckyLotteryRecords); }
    void AddChestRecord(const OpenChestRecord& record) { AddRunning(runningPrstData.openChestRecords, record); }
    void AddLuckyLotteryRecord(const OpenChestRecord& record) { AddRunning(runningPrstData.getLuckyLotteryRecords, record); }
    bool IsFreeChestCanOpen(int32_t id);
    bool IsLuckyLotteryCanGet(int32_t id);

    // --- Daily gifts
    const std::vector<DailyGiftRecord>& GetDailyGiftRecords() const { return runningPrstData.dailyGiftRecord; }
    std::optional<DailyGiftRecord> GetDailyGiftRecord(int32_t giftId) const { return GetRecord(runningPrstData.dailyGiftRecord, giftId); }
    int32_t GetDailyGiftOpenCount(int32_t id) const;
    void SetDailyGiftOpenCount(int32_t id, int32_t count);
    int32_t LastDailyGiftTime() const { return runningPrstData.lastDailyGiftTime; }
    void SetLastDailyGiftTime(int32_t sec) { SetRunning(runningPrstData.lastDailyGiftTime, sec); }
    void ClearAllDailyGiftRecords() { ClearRunning(runningPrstData.dailyGiftRecord); }
    void AddDailyGiftRecord(const DailyGiftRecord& record) { AddRunning(runningPrstData.dailyGiftRecord, record); }
    bool HaveCanGetDailyGift() const;

    // --- The shop
    StoreItemRecord GetStoreItemRecord(int32_t id) const;
    void SetStoreItemRecord(int32_t id, bool hasBought, int32_t lastBoughtTime, int32_t endTime);
    bool HasBoughtStoreItem(int32_t storeItemId) const { return GetStoreItemRecord(storeItemId).hasBought; }
    void RecordBoughtAStoreItem(int32_t storeItemId);
    void AddStoreItemRecord(const StoreItemRecord& record) { AddRunning(runningPrstData.storeItemRecords, record); }
    void SyncStoreItemRecord(std::vector<StoreItemRecord> records) { SetRunning(runningPrstData.storeItemRecords, std::move(records)); }
    bool IsNoAdsItemAvaliable() const;  // a card that grants rewards without their videos is in force

    // --- Activities
    std::optional<ActivityRecord> GetActivityRecord(int32_t id) const { return GetRecord(runningPrstData.activityRecords, id); }
    void SetActivityRecord(int32_t id, int32_t enterCount, int32_t enterTime);
    void SetActivityEnterCount(int32_t id, int32_t enterCount);
    void SetActivityLastOpenTime(int32_t id, int32_t openTime);
    void SetActivityPurchasedCount(int32_t id, int32_t purchasedCount);
    void SetActivitySelectedLevel(int32_t id, int32_t selLevelId);
    void SetActivityCompleteCount(int32_t id);  // one more
    void ClearAllActivityRecords() { ClearRunning(runningPrstData.activityRecords); }
    void AddActivityRecord(const ActivityRecord& record) { AddRunning(runningPrstData.activityRecords, record); }
    int32_t GetActivitySelectedLevel(int32_t activityGroupId) const;
    void UpdateActivitiesState(int32_t id, DateTime openTime, DateTime closeTime, bool inOpenTime, bool newActivityOpen);  // local times
    ActivityData::State GetActivityState(int32_t id) const;

    // --- The first seven days. True if the record was only just begun.
    bool GetSevenDaysLoginRecord(SevenDaysLoginRecord& record);
    void SetSevenDaysLoginRecord(SevenDaysLoginRecord record);

    // --- Daily missions, and the reports of special events. Asking for a record that is missing makes it.
    const std::vector<DailyMissionRecord>& GetDailyMissionRecords() const { return runningPrstData.dailyMissionRecords; }
    const std::vector<DailyMissionRewardRecord>& GetDailyMissionRewardRecords() const { return runningPrstData.dailyMissionRewardRecords; }
    const std::vector<FirebaseCustomEventRecord>& GetFirebaseCustomEventRecords() const { return runningPrstData.firebaseCustomEventRecords; }
    DailyMissionRecord GetDailyMissionRecord(int32_t id) { return RunningRecord(runningPrstData.dailyMissionRecords, {id}); }
    DailyMissionRewardRecord GetDailyMissionRewardRecord(int32_t id) { return RunningRecord(runningPrstData.dailyMissionRewardRecords, {id}); }
    FirebaseCustomEventRecord GetFirebaseCustomEventRecord(int32_t id) { return RunningRecord(runningPrstData.firebaseCustomEventRecords, {id}); }
    void SetDailyMissionRecord(int32_t id, int32_t count, bool isGeted) { PutRunning(runningPrstData.dailyMissionRecords, {id, count, isGeted}); }
    void SetDailyMissionRewardRecord(int32_t id, bool isGeted) { PutRunning(runningPrstData.dailyMissionRewardRecords, {id, isGeted}); }
    void SetFirebaseCustomEventRecord(int32_t id, bool sended) { PutRunning(runningPrstData.firebaseCustomEventRecords, {id, sended}); }
    void ClearAllDailyMissionRecords() { ClearRunning(runningPrstData.dailyMissionRecords); }
    void ClearAllDailyMissionRewardRecord() { ClearRunning(runningPrstData.dailyMissionRewardRecords); }
    void AddDailyMissionRecord(const DailyMissionRecord& record) { AddRunning(runningPrstData.dailyMissionRecords, record); }
    void AddDailyMissionRewardRecord(const DailyMissionRewardRecord& record) { AddRunning(runningPrstData.dailyMissionRewardRecords, record); }

    // --- What was shown already
    bool IsTheLevelButtonPlayedAnim(int32_t stageId) const;
    void SetHiddenLevelBtnAnimRecord(int32_t stageId);
    void AddHiddenLevelBtnAnimRecord(const HiddenLevelBtnAnimPlayerRecord& record) { AddRunning(runningPrstData.hiddenLevelBtnAnimPlayerRecords, record); }
    void RecordTodayPoppedView(std::string_view viewName);
    bool IsPoppedViewToday(std::string_view viewName) const;
    void ResetTodayPoppedViewRecord() { ClearRunning(runningPrstData.todayPoppedViews); }

    // --- What a server hasn't confirmed yet
    bool IsOfflineDataCleared() const { return offlinePrstData.IsCleared(); }
    const std::vector<RmtUserData::BattleSettleStageInfo>& GetOfflineBattleStageInfos() const { return offlinePrstData.battleStages; }
    void AddOfflineBattleStageInfo(const RmtUserData::BattleSettleStageInfo& stageInfo);
    int32_t GetOfflineUnclearedConsume(ItemType itemType) const;
    void AddOfflineUnclearedConsume(ItemType itemType, int32_t count);
    const std::vector<ItemBundle>& OfflineUnclearedPlayerUpdReward() const { return offlinePrstData.unclearedPlayerUpdReward; }
    int32_t GetOfflineUnclearedPlayerUpdReward(ItemType itemType) const;
    void AddOfflineUnclearedPlayerUpdReward(ItemType itemType, int32_t count);
    void ClearOfflineBattleInfo() { offlinePrstData.Clear(), SaveOfflineInfo(); }

    // --- What is still locked: a feature opens when the main stage of its number is finished
    bool ShopNavToggleLocked() const;
    bool DailyGiftLocked() const;
    bool LuckyLotteryLocked() const;
    bool ActivityNavToggleLocked() const;
    bool FighterNavToggleLocked() const;
    bool GemSystemLocked() const;

    // --- Trial draws for the developer's console; nothing is granted
    OrderedMap<int32_t, int32_t> TestOpenChestProbability(int32_t chestId, int32_t count) const;  // how often each row came
    std::vector<ItemDropBundle> TestOpenChestProbability1(int32_t chestId, int32_t count) const;
    // What a row of the lucky lottery wins: of "some equipment material" one kind is drawn.
    static ItemBundle GetLotteryPrize(const OpenChestChanceDef& row);

private:
    void InternalIncreaseExp(int64_t expValue);
    bool IsLockedByStage(int32_t unlockStage) const;

    // Loading, step by step
    void LoadParts();
    void GiveFirstThings();  // to a new player; never twice
    void GiveFirstEquipment();
    void Repair();
    void MigrateOldChests();
    void StoreChangedParts();
    void OnValuesDeleted();

    // Members and lists of the running part: each change saves it.
    template <class T>
    void SetRunning(T& member, T value) {
        member = std::move(value);
        SaveRunningData();
    }
    template <class T>
    void ClearRunning(std::vector<T>& list) {
        list.clear();
        SaveRunningData();
    }
    template <class T>
    void AddRunning(std::vector<T>& list, const T& record) {
        list.push_back(record);
        SaveRunningData();
    }
    template <class T>
    void PutRunning(std::vector<T>& list, std::type_identity_t<T> record) {
        SetRecord(list, std::move(record));
        SaveRunningData();
    }
    // The record with this one's id; this one itself, appended, if there is none.
    template <class T>
    T RunningRecord(std::vector<T>& list, std::type_identity_t<T> fresh) {
        const int32_t index = RecordIndexOf(list, fresh.GetId());
        if (index >= 0) return list[size_t(index)];
        AddRunning(list, fresh);
        return fresh;
    }
    OpenChestRecord ChestRecord(std::vector<OpenChestRecord>& list, int32_t id);
    ActivityRecord ActivityRecordOrNew(int32_t id) const;
    void SetActivity(int32_t id, int32_t ActivityRecord::*member, int32_t value);

    CorePrstData corePrstData;
    EquipPrstData equipPrstData;
    TalentPrstData talentPrstData;
    StagePrstData stagePrstData;
    UserPropertyPrstData userPropPrstData;
    RunningPrstData runningPrstData;
    BattlingPrstData battlingPrstData;
    InfBattlingPrstData infBattlingPrstData;
    UserSettingPrstData usersettingPrstData;
    OfflinePrstData offlinePrstData;
    GemPrstData gemData;

    // Not stored
    bool isLoaded = false;
    bool isLocalNewUser = false;
    bool isForgotten = false;  // the stored values were deleted under it
    int32_t lastGenEquipEntityId = 0;
    int32_t offlineTime = 0;
    int32_t offlineRewardStars = 0;
    int32_t prevLevel = 0;
    int64_t prevExpInLevel = 0;
    OrderedMap<int32_t, ActivityData::State> activityStateDic;
    OrderedMap<int32_t, OrderedMap<int32_t, CompEntities>> mergeListDic;  // component, rating
    ListenerToken storeListener = 0;
    ListenerToken deleteListener = 0;
};

}  // namespace Kestrune::Data
