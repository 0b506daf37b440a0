// The one way to the player's data for screens, controllers, the battle and the rule models:
//   DataManager::Instance().userDataProxy().UpgradeEquipComp(id, cost)
// The class inherits the record (UserData) and opens what others may see and do, adds the rule models, and has events for every
// change. Two classes complete it: LocalUserDataProxy settles every operation at once on the device, UserDataProxy asks a
// server. Neither returns a result: callers listen to the events (PlayerEvents.hpp), and read the record afterwards.
// This header includes the values that nearly every caller reads, but not how they are stored and sent, so that a new stored
// or sent field rebuilds no screen.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

#include "config/tables/ActivityConfig.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/StageRecord.hpp"
#include "config/tables/TalentConfig.hpp"
#include "config/tables/UnitData.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/PlayerEvents.hpp"
#include "playerdata/UserData.hpp"
#include "playerdata/growth/EquipCompSort.hpp"
#include "playerdata/growth/GemGroup.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

class CombatPowerModel;
class DailyMissionModel;
class EquipModel;
class FighterModel;
class GemModel;
class SevenDaysLoginModel;
class TalentModel;
namespace RmtUserData {
class ItemData;
}

class IUserDataProxy : public Tracked, public PlayerEvents, protected UserData {
public:
    using ItemBundles = std::vector<ItemBundle>;
    using CompEntity = EquipData::CompEntity;
    using CompEntities = std::vector<std::shared_ptr<CompEntity>>;
    using GemEntity = GemData::GemEntity;
    using GemEntities = std::vector<std::shared_ptr<GemEntity>>;
    using BattlingPrstData = Data::BattlingPrstData;
    using InfBattlingPrstData = Data::InfBattlingPrstData;

    IUserDataProxy();
    ~IUserDataProxy() override;

    using UserData::Preinit;
    void Init(Callback<bool> setNetWaitingView, Callback<std::string_view> showHintMessage);

    // FighterModel, TalentModel, EquipModel, DailyMissionModel, SevenDaysLoginModel, GemModel or CombatPowerModel;
    // null before Init.
    template <class Model>
    Model* RetrieveModel() const {
        return std::get<const std::unique_ptr<Model>&>(
                   std::tie(fighterModel, talentModel, equipModel, dailyMissionModel, sevenDaysLoginModel, gemModel, combatPowerModel))
            .get();
    }
    DailyMissionModel& GetDailyMissionModel() const { return *dailyMissionModel; }
    GemModel& GetGemModel() const { return *gemModel; }

    // --- Operations that a server settles, if there is one
    virtual void UserLogin() = 0;
    virtual void GetInfosForNewDay() = 0;
    virtual void FetchUserData(int32_t typeFlag, bool needVerify) = 0;
    virtual void CollectStageReward(int32_t stageRewardId, bool collectByRv) = 0;
    virtual void CollectOfflineReward(bool byRv) = 0;
    virtual void RefreshOfflineReward() = 0;
    virtual void SettleBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo) = 0;
    virtual void ConsumeEnergyForStage(int32_t count) = 0;
    virtual void ConsumeDiamondInBattle(int32_t count) = 0;
    virtual void GetEnergy(EnergyAcquireWay way) = 0;
    // byRv doubles the counts in the caller's own list, so that it can show them.
    virtual void CollectReward(RewardType rewardType, bool byRv, ItemBundles& items, const CompEntities& equipComps) = 0;
    virtual void UpgradeEquipComp(int32_t entityId, const ItemBundles& cost) = 0;
    virtual void ComposeEquipComp(const CompEntities& entities) = 0;
    virtual void DecomposeEquipComp(const CompEntities& entities) = 0;
    virtual void UpgradeTalentSkill(int32_t skillId, int32_t costStars) = 0;
    virtual void GetChestInfo() = 0;
    virtual void OpenChest(int32_t chestId, bool byRv, int32_t continuousOpenCount) = 0;
    virtual void StartLuckyLottery(int32_t chestId) = 0;
    virtual void ExchangeStoreItems(int32_t storeId) = 0;
    virtual void ExchangeFighter(int32_t fighterId, const ItemBundles& cost) = 0;
    virtual void GetDailyBoxInfo() = 0;
    virtual void OpenDailyGiftBox(int32_t boxId, bool byRv) = 0;
    virtual void PurchaseActivityCount(int32_t activityId) = 0;
    virtual void GetAllActivitiesInfo() = 0;
    virtual void EnterActivity(int32_t activityId, bool isSweep) = 0;
    virtual void SaveMinorData(int32_t dataTypeFlag) = 0;
    virtual void SubmitUserFeedback(const std::string& emailAddr, const std::string& content) = 0;
    virtual void ClaimSevenDaysLoginReward(int32_t day, bool byRv) = 0;
    virtual void GetSevenDaysLoginInfo() = 0;
    virtual void UpgradeFighterLevel(int32_t fighterId, const ItemBundles& cost) = 0;
    virtual void UpgradeFighterStar(int32_t fighterId, const ItemBundles& cost) = 0;
    virtual void MergeGems(const GemEntities& gems) = 0;
    virtual void ResetFighter(const UnitData::FighterEntity& fighterEntity) = 0;
    using UserData::GetDecomposeItemBundle;

    // --- Items, level and experience
    using UserData::CheckHasEnoughCurrency, UserData::CheckItem, UserData::CheckItems, UserData::GetItemCount, UserData::GetItemViewInfo,
        UserData::GetOwnedTrainingMaterial;
    using UserData::ClearPlayerLevelHistroy, UserData::CurrLevel, UserData::ExpInLevel, UserData::ExpTotal, UserData::GetCurrUserLevelTemplate, UserData::IsLocalNewUser,
        UserData::PrevExpInLevel, UserData::PrevLevel;
    using UserData::DiamondCount, UserData::EnergyCount, UserData::StarCount;

    // --- Stages and the tutorial
    using UserData::ConsumeHiddenLevelEnterCount, UserData::IsTheLevelButtonPlayedAnim, UserData::SetHiddenLevelBtnAnimRecord;
    using UserData::EnterNormalStageCount, UserData::levelMode, UserData::SetEnterNormalStageCount, UserData::SetLevelMode;
    using UserData::GetLastUnlockStageId, UserData::GetStageRecord, UserData::GetStageRecordCount, UserData::GetTopFinishedStageId, UserData::GetTopStageRecordId,
        UserData::HaveGetAchieveReward, UserData::IsGuideBattle, UserData::IsStageFinished, UserData::IsStageFinishedByIndex, UserData::IsStageSettled,
        UserData::StageRewardId;
    using UserData::GuideId, UserData::SelectedStageID;
    virtual void SetSelectedStageID(int32_t id);
    virtual void SetGuideId(int32_t id) { UserData::SetGuideId(id); }
    int32_t RemainHiddenLevelCount() const { return RemainHiddenLevelEnterCount(); }

    // --- The snapshot of an unfinished battle
    using UserData::GetBattlingData, UserData::HasBattlingStage;
    virtual void SetBattlingData(const BattlingPrstData& newData) { UserData::SetBattlingData(newData); }
    virtual void ClearBattlingStage(bool isAutoSave) { UserData::ClearBattlingStage(isAutoSave); }
    void KeepPaidFlight(int32_t stageId);  // if the game ends during the first wave, the next start offers the paid battle again
    // A player who was shot down may choose to fly on. If the game ends before that choice, the next start settles a defeat.
    using UserData::ForgetFallenFlight, UserData::KeepFallenFlight;
    void SettleFallenFlight();

    // --- Equipment
    using UserData::EquipNavToggleLocked, UserData::HaveCanMergeEquipComp, UserData::HaveUpgradeableEquipComp, UserData::FitsEmptyPlace, UserData::IsEquipLocked,
        UserData::IsUpgradeable, UserData::RefreshCanMergeComp, UserData::SetIsEquipLocked, UserData::SetUpgradeEquipCount, UserData::UpgradeEquipCount;
    using UserData::GenerateEquipEntity, UserData::GetOwnedEquipEntities, UserData::GetOwnedEquipEntity, UserData::GetUnderTopRatingEquipEntities,
        UserData::GetUnusedEquipEntities, UserData::GetUsedEquipEntities, UserData::GetUsedEquipEntity, UserData::GetUsedEquipRecord, UserData::IsUsedEquipEntity,
        UserData::NeedChosePlaceForChangeEquip;
    using UserData::IsComposeBtnShow, UserData::LastChooseSortType;
    virtual void SetLastChooseSortType(EquipSortType type) { UserData::SetLastChooseSortType(type); }
    virtual void SetIsComposeBtnShow(bool isShown) { UserData::SetIsComposeBtnShow(isShown); }
    virtual void UseEquipEntity(PlaceId placeId, const CompEntity& entity);
    virtual void UseEquipEntity(const CompEntity& entity);
    virtual void UnuseEquipEntity(const CompEntity& entity);
    void GetUsedEquipCompIds(std::vector<int32_t>& coll, OrderedMap<EmittingPartType, int32_t>* collDic) const;
    void GetUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const;
    void GetEquipAttackValue(const CompEntity* entity, int32_t emittingSysIndex, float& atkFreq, float& atkAddition) const;
    float GetEquipEntityAPS(const CompEntity* entity, int32_t emittingSysIndex, const AttributeLevel* level) const;
    float GetUsedEquipEntityAPS(EmittingPartType part) const;
    void AddToAttributeWithEquip(PlaceId placeId, BattleAttribute& attr) const;
    void AddToShooterBuffWithEquip(EmittingPartType part, ShooterBuff& buff) const;

    // --- Talents
    using UserData::GetCurrTalentSkillId, UserData::GetNextUpgradeableTalentSkillId, UserData::GetTalentSkillLevel, UserData::GetTalentSkillLevelValue,
        UserData::GetUpgradeableTalentSkillIds, UserData::GetUpgradeSkillCount, UserData::HaveUpgradeableTalent;
    void AddToAttributesWithTalent(BattleAttribute& attr) const;
    float GetEquipEnhancedValueWithTalent() const;
    float GetOffLineRewardValueWithTalent() const;
    void GetAllTalentSkillLevel(OrderedMap<TalentSkillType, const AttributeLevel*>& coll) const;

    // --- Fighters
    using UserData::GetFighterRecord, UserData::GetOwnedFighterIds, UserData::UsedFighterId;
    virtual void SetUsedFighterId(int32_t id);
    std::string GetFighterUnitName(int32_t fighterId) const;
    std::string GetFighterPreviewName(int32_t fighterId) const;
    const AttributeLevel* GetFighterAttrLevel(int32_t fighterId) const;
    const AttributeLevel* GetFighterNextAttrLevel(int32_t fighterId) const;
    const AttributeLevel* GetFighterMaxAttrLevel(int32_t fighterId) const;
    const AttributeLevel* GetFighterStarAttrLevel(int32_t fighterId) const;
    const AttributeLevel* GetFighterNextStarAttrLevel(int32_t fighterId) const;
    const AttributeLevel* GetFighterMaxStarAttrlevel(int32_t fighterId) const;
    void GetFighterExtraItems(int32_t fighterId, std::vector<const UnitData::FighterExtraItem*>& coll) const;
    void GetFighterStarExtraItems(int32_t fighterId, std::vector<const UnitData::FighterExtraItem*>& coll) const;
    const UnitData::FighterEntity* GetFighterEntity(int32_t fighterId) const;
    void GetFighterEntities(std::vector<const UnitData::FighterEntity*>& coll) const;
    const UnitData::FighterExtraSkill* GetFighterInherentSkill(int32_t fighterId) const;
    bool HaveUpgradableFighterEntity() const;
    void GetUnlockedExtraSkillWithFighter(int32_t fighterId, std::vector<const UnitData::FighterExtraSkill*>& coll) const;
    void AddToAttributeWithFighter(int32_t fighterId, BattleAttribute& attribute) const;
    void AddToSpecialBuffWithFighter(int32_t fighterId, SpecialBuff& buff) const;
    void AddToShooterBuffWithFighter(int32_t fighterId, EmittingPartType part, int32_t equippedId, ShooterBuff& buff) const;
    void OverrideEmittingPresetsWithFighter(int32_t fighterId, const OrderedMap<EmittingPartType, int32_t>& equippedIdDic,
                                            OrderedMap<EmittingPartType, std::string>& coll) const;
    void GetUsedSkillSetIdsWithFighter(int32_t fighterId, std::vector<int32_t>& coll) const;
    bool CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles, ItemDropBundle& fighterBundle, ItemDropBundle& pieceBundle) const;
    bool CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles) const;
    void SetFighterRecord(const FighterRecord& record);

    // --- Gems
    std::shared_ptr<GemEntity> GenerateGemEntity(int32_t gemType, int32_t level) const;
    void AquireGems(const GemEntities& gemEntities);
    void GetOwnedGems(GemEntities& gemEntities, bool withUsed) const;
    std::shared_ptr<GemEntity> GetOwnedGem(std::string_view uniqueId) const;
    void GetUnusedGemsByType(GemEntities& gemEntities, int32_t gemType) const;
    void GetUsedGemEntities(GemEntities& gemEntities) const;
    void GetGemGroupEntities(std::vector<const GemData::GemGroupEntity*>& gemGroupEntities) const;
    void UseGemEntity(int32_t slotId, const std::shared_ptr<GemEntity>& gemEntity);
    void UnuseGemEntity(const std::shared_ptr<GemEntity>& gemEntity);
    void AddGemSystemBattleAttr(BattleAttribute& attr) const;
    void AddGemSystemShootBuff(EmittingPartType part, ShooterBuff& buff) const;
    void AddAllGemsBattleAttr(BattleAttribute& attr) const;
    void AddAllGemsShootBuff(EmittingPartType part, ShooterBuff& buff) const;
    void AddAllGemsShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const;
    void AddAllGemGroupAttr(BattleAttribute& attr) const;
    void AddAllGemGroupShootBuff(EmittingPartType part, ShooterBuff& buff) const;
    void AddAllGemGroupShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const;
    void AddGemGroupAttr(int32_t groupId, BattleAttribute& attr) const;
    void AddGemGroupShootBuff(int32_t groupId, EmittingPartType part, ShooterBuff& buff) const;
    void GetMergedCombineAttr(std::vector<CombineAttr>& combineAttrs) const;
    int32_t GetAllGemGroupsExtraCombatPower() const;

    // --- Timed and daily things
    using UserData::ActivityRecordOrNew, UserData::GetActivityRecord, UserData::GetActivitySelectedLevel, UserData::GetActivityState;
    using UserData::ClearOfflineReward, UserData::GetOfflineRewardByCustomTime, UserData::OfflineRewardStars, UserData::OfflineTime,
        UserData::PlayingTimeForOfflineReward, UserData::SetPlayingTimeForOfflineReward;
    using UserData::GetDailyGiftOpenCount, UserData::GetDailyGiftRecord, UserData::GetDailyGiftRecords, UserData::HaveCanGetDailyGift, UserData::LastDailyGiftTime;
    using UserData::GetDailyMissionRecord, UserData::GetDailyMissionRecords, UserData::GetDailyMissionRewardRecord, UserData::SetDailyMissionRecord,
        UserData::SetDailyMissionRewardRecord;
    using UserData::GetLuckyLotteryRecord, UserData::GetLuckyLotteryRecords;
    using UserData::GetOpenChestRecord, UserData::GetOpenChestRecords, UserData::IsFreeChestCanOpen;
    using UserData::GetSevenDaysLoginRecord, UserData::SetSevenDaysLoginRecord;
    using UserData::GetStoreItemRecord, UserData::IsNoAdsItemAvaliable;
    using UserData::IsPoppedViewToday, UserData::MendStoredTimes, UserData::RecordTodayPoppedView;
    using UserData::LastPowerRcvrSec, UserData::RemainFreeEnergyCount, UserData::UserRegistTime;
    bool HaveCanGetLuckyLottery(int32_t chestId) { return IsLuckyLotteryCanGet(chestId); }
    bool HasAvaliableSevenDaysReward() const;
    int32_t GetLastDayTime() const { return LatestDayTime(); }
    bool IsActivityUnlocked(const ActivityData::Def& activity) const;
    int32_t EntriesLeft(const ActivityData::Def& activity) const;      // today
    bool CanPayEntry(const ActivityData::Def& activity) const;         // or has paid one that he couldn't use
    const ActivityData::Def* ChosenLevelOf(int32_t activityId) const;  // activityId: the first of its group; null if there is no such activity
    void SelectActivityLevel(int32_t activityId, int32_t selLevelId) { SetActivitySelectedLevel(activityId, selLevelId); }
    void UpdateActivityState(int32_t id, DateTime openTime, DateTime closeTime, bool inOpenTime, bool newActivityOpen);

    // --- Settings, flags, locks
    using UserData::CurrLanguage, UserData::SetCurrLanguage;
    using UserData::MusicOn, UserData::ShakeOn, UserData::SoundOn;
    virtual void SetMusicOn(bool on) { UserData::SetMusicOn(on); }
    virtual void SetSoundOn(bool on) { UserData::SetSoundOn(on); }
    virtual void SetShakeOn(bool on) { UserData::SetShakeOn(on); }
    using UserData::IsRated, UserData::OpenGameCount;
    virtual void SetOpenGameCount(int32_t count) { UserData::SetOpenGameCount(count); }
    virtual void SetIsRated(bool isRated) { UserData::SetIsRated(isRated); }
    int32_t FaceId() const { return FaceID(); }
    virtual void SetFaceId(int32_t id) { SetFaceID(id); }
    using UserData::ActivityNavToggleLocked, UserData::DailyGiftLocked, UserData::FighterNavToggleLocked, UserData::GemSystemLocked, UserData::LuckyLotteryLocked,
        UserData::ShopNavToggleLocked;
    using UserData::GetFirebaseCustomEventRecord, UserData::GetFirebaseCustomEventRecords, UserData::SetFirebaseCustomEventRecord;
    using UserData::IsAntiIndulgencePassed, UserData::SetIsAntiIndulgencePassed;
    using UserData::IsCustomRegistEventSended, UserData::SetIsCustomRegistEventSended;
    using UserData::IsGMVersionInited, UserData::SetIsGMVersionInited;
    using UserData::LastQuitGameTime, UserData::SetLastQuitGameTime;
    using UserData::RVCompleteCount, UserData::SetRVCompleteCount;
    using UserData::TestOpenChestProbability, UserData::TestOpenChestProbability1;

protected:
    UserData& localUserData() { return *this; }

    // How an operation ends, with a server and without: what it changes, and all that is told of it. It has been paid for.
    void ApplyBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo);  // grants all that a battle has won
    void ApplyEquipUpgrade(int32_t entityId, const ItemBundles& cost);
    bool ApplyCompose(const EquipData::ComposeData& data);  // whether one of the three was in a place
    void ApplyDecompose(const EquipData::DecomposeData& data);
    void ApplyTalentUpgrade(int32_t skillId);
    void ApplyFighterStar(int32_t fighterId, const ItemBundles& cost);
    struct ChestContents {  // only one of these: each chest holds things of one kind
        std::vector<int32_t> pieceIds;
        ItemBundles items;
        std::vector<ItemDropBundle> gems;
    };
    void TellChestContents(const OpenChestDef& chest, const ChestContents& contents);  // they are granted already

    bool CountActivity(const RmtUserData::BattleSettleStageInfo& stageInfo);  // false if the stage belongs to no activity
    void AddItemDataToLocal(const RmtUserData::ItemData& itemData);
    static void DoubleReward(RewardType rewardType, ItemBundles& items);  // after a video; the energy for a new level stays single
    // Grants a reward and returns its kind; gems aren't granted here and give None. Raises no events. A fighter that the player
    // has already becomes its pieces.
    SuperiorItemType GainItemDropBundle(const ItemDropBundle& itemDropBundle);
    void GainFighter(int32_t fighterId);  // at the level and star that a new one has
    void GainItemDropBundlesAndNotifyChanged(const std::vector<ItemDropBundle>& itemDropBundles);

    void BeginRecovery();  // to be called before energy is spent: if it was full, it comes back from now on

    void OnDayChanged(int32_t days);   // fetches what a new day brings, so screens needn't do so
    bool UpdateLocalInfosForNewDay();  // false: the day is known already

    Callback<bool> setNetWaitingView;
    Callback<std::string_view> showHintMessage;  // by a text's key

    std::unique_ptr<FighterModel> fighterModel;
    std::unique_ptr<TalentModel> talentModel;
    std::unique_ptr<EquipModel> equipModel;
    std::unique_ptr<DailyMissionModel> dailyMissionModel;
    std::unique_ptr<SevenDaysLoginModel> sevenDaysLoginModel;
    std::unique_ptr<GemModel> gemModel;
    std::unique_ptr<CombatPowerModel> combatPowerModel;
};

using AbstractUserDataProxy = IUserDataProxy;  // for the two classes that complete it

}  // namespace Kestrune::Data
