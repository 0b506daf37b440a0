#include "playerdata/LocalUserDataProxy.hpp"

#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

void LocalUserDataProxy::UserLogin() { NotBuiltYet(); }
void LocalUserDataProxy::GetInfosForNewDay() { NotBuiltYet(); }
void LocalUserDataProxy::CollectStageReward(int32_t, bool) { NotBuiltYet(); }
void LocalUserDataProxy::CollectOfflineReward(bool) { NotBuiltYet(); }
void LocalUserDataProxy::RefreshOfflineReward() { NotBuiltYet(); }
void LocalUserDataProxy::SettleBattleStage(const RmtUserData::BattleSettleStageInfo&) { NotBuiltYet(); }
void LocalUserDataProxy::ConsumeEnergyForStage(int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::ConsumeDiamondInBattle(int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::GetEnergy(EnergyAcquireWay) { NotBuiltYet(); }
void LocalUserDataProxy::CollectReward(RewardType, bool, ItemBundles&, const CompEntities&) { NotBuiltYet(); }
void LocalUserDataProxy::UpgradeEquipComp(int32_t, const ItemBundles&) { NotBuiltYet(); }
void LocalUserDataProxy::ComposeEquipComp(const CompEntities&) { NotBuiltYet(); }
void LocalUserDataProxy::DecomposeEquipComp(const CompEntities&) { NotBuiltYet(); }
void LocalUserDataProxy::UpgradeTalentSkill(int32_t, int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::OpenChest(int32_t, bool, int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::StartLuckyLottery(int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::ExchangeStoreItems(int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::ExchangeFighter(int32_t, const ItemBundles&) { NotBuiltYet(); }
void LocalUserDataProxy::OpenDailyGiftBox(int32_t, bool) { NotBuiltYet(); }
void LocalUserDataProxy::PurchaseActivityCount(int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::EnterActivity(int32_t, bool) { NotBuiltYet(); }
void LocalUserDataProxy::SubmitUserFeedback(const std::string&, const std::string&) { NotBuiltYet(); }
void LocalUserDataProxy::ClaimSevenDaysLoginReward(int32_t, bool) { NotBuiltYet(); }
void LocalUserDataProxy::UpgradeFighterLevel(int32_t, const ItemBundles&) { NotBuiltYet(); }
void LocalUserDataProxy::UpgradeFighterStar(int32_t, const ItemBundles&) { NotBuiltYet(); }
void LocalUserDataProxy::MergeGems(const GemEntities&) { NotBuiltYet(); }
void LocalUserDataProxy::ResetFighter(const UnitData::FighterEntity&) { NotBuiltYet(); }
void LocalUserDataProxy::AddItemCount(ItemType, int32_t) { NotBuiltYet(); }
void LocalUserDataProxy::IncreaseExp(int64_t) { NotBuiltYet(); }
void LocalUserDataProxy::SetStageRecord(const StageRecord&) { NotBuiltYet(); }
void LocalUserDataProxy::AcquireEquipEntity(std::shared_ptr<CompEntity>) { NotBuiltYet(); }
void LocalUserDataProxy::CalcOfflineEnergy() { NotBuiltYet(); }
void LocalUserDataProxy::CalcOfflineReward() { NotBuiltYet(); }

}  // namespace Kestrune::Data
