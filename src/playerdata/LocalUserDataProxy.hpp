// Plays without a server: settles every operation at once, on the device, by the same tables and with the same events.
// It is as strict as a server would be: an operation with a price does nothing, and raises nothing, unless it can be paid in
// full; nobody gets a reward twice. Only what a battle costs is taken whatever is left: the player is in it by then.
#pragma once
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StoreConfig.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::Data {

class LocalUserDataProxy : public AbstractUserDataProxy {
public:
    void UserLogin() override;
    void GetInfosForNewDay() override;
    void FetchUserData(int32_t, bool) override {}
    void CollectStageReward(int32_t stageRewardId, bool collectByRv) override;
    void CollectOfflineReward(bool byRv) override;
    void RefreshOfflineReward() override;
    void SettleBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo) override;
    void ConsumeEnergyForStage(int32_t count) override;
    void ConsumeDiamondInBattle(int32_t count) override;
    void GetEnergy(EnergyAcquireWay way) override;
    void CollectReward(RewardType rewardType, bool byRv, ItemBundles& items, const CompEntities& equipComps) override;
    void UpgradeEquipComp(int32_t entityId, const ItemBundles& cost) override;
    void ComposeEquipComp(const CompEntities& entities) override;
    void DecomposeEquipComp(const CompEntities& entities) override;
    void UpgradeTalentSkill(int32_t skillId, int32_t costStars) override;
    void GetChestInfo() override {}
    void OpenChest(int32_t chestId, bool byRv, int32_t continuousOpenCount) override;
    void StartLuckyLottery(int32_t chestId) override;
    void ExchangeStoreItems(int32_t storeId) override;
    void ExchangeFighter(int32_t fighterId, const ItemBundles& cost) override;
    void GetDailyBoxInfo() override {}
    void OpenDailyGiftBox(int32_t boxId, bool byRv) override;
    void PurchaseActivityCount(int32_t activityId) override;
    void GetAllActivitiesInfo() override {}
    void EnterActivity(int32_t activityId, bool isSweep) override;
    void SaveMinorData(int32_t) override {}
    void SubmitUserFeedback(const std::string& emailAddr, const std::string& content) override;
    void ClaimSevenDaysLoginReward(int32_t day, bool byRv) override;
    void GetSevenDaysLoginInfo() override {}
    void UpgradeFighterLevel(int32_t fighterId, const ItemBundles& cost) override;
    void UpgradeFighterStar(int32_t fighterId, const ItemBundles& cost) override;
    void MergeGems(const GemEntities& gems) override;
    void ResetFighter(const UnitData::FighterEntity& fighterEntity) override;

    // --- For the developer's console
    void AddItemCount(ItemType type, int32_t count);
    void IncreaseExp(int64_t expValue);
    void SetStageRecord(const StageRecord& record);
    void AcquireEquipEntity(std::shared_ptr<CompEntity> entity);

    void CalcOfflineEnergy();
    void CalcOfflineReward();

private:
    using Draws = std::vector<const OpenChestChanceDef*>;  // null where nothing was drawn

    void Give(const ItemBundle& item);
    bool Pay(const ItemBundles& cost);  // all of it or nothing
    bool RecoverEnergy();               // what has come back since the last time; false if nothing has

    bool AreOwned(const CompEntities& entities) const;
    bool CanCompose(const CompEntities& entities) const;

    void RefillChests();
    static Draws DrawFrom(const OpenChestDef& chest);
    std::vector<int32_t> GiveEquipment(const Draws& draws);  // the pieces' ids
    ItemBundles GiveItems(const Draws& draws);
    std::vector<ItemDropBundle> GiveGems(const Draws& draws);
    ItemBundle GiveGoods(const StoreItemDef& item);
    ItemBundles DrawGift(const DailyGiftTemplate& gift) const;

    int32_t offlineRewardUntil = 0;  // the end of the absence whose reward waits to be collected
};

}  // namespace Kestrune::Data
