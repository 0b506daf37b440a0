#include "playerdata/UserData.hpp"

#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

UserData::UserData() = default;
UserData::~UserData() = default;
void UserData::Preinit() { NotBuiltYet(); }
void UserData::Init() { NotBuiltYet(); }
void UserData::MendStoredTimes() { NotBuiltYet(); }
void UserData::SaveAll() { NotBuiltYet(); }
void UserData::ReplaceSavedGemData(const GemData::GemEntities&) { NotBuiltYet(); }
const BattlingPrstData& UserData::GetBattlingData() const { NotBuiltYet(); }
void UserData::SetBattlingData(const BattlingPrstData&) { NotBuiltYet(); }
void UserData::ClearBattlingStage(bool) { NotBuiltYet(); }
int32_t UserData::GetItemCount(ItemType) const { NotBuiltYet(); }
void UserData::SetItemCount(ItemType, int32_t) { NotBuiltYet(); }
void UserData::AddItemCount(ItemType, int32_t, bool) { NotBuiltYet(); }
void UserData::AddItemsCount(std::span<const ItemBundle>) { NotBuiltYet(); }
void UserData::ConsumeItem(ItemType, int32_t) { NotBuiltYet(); }
void UserData::ConsumeItem(std::span<const ItemBundle>) { NotBuiltYet(); }
void UserData::ReplaceAllItems(std::span<const ItemBundle>) { NotBuiltYet(); }
bool UserData::CheckItems(std::span<const ItemBundle>) const { NotBuiltYet(); }
bool UserData::CheckHasEnoughCurrency(const ItemBundle&) const { NotBuiltYet(); }
void UserData::GetOwnedTrainingMaterial(std::vector<ItemBundle>&) const { NotBuiltYet(); }
int32_t UserData::ItemBundleListIndexOf(std::span<const ItemBundle>, ItemType) { NotBuiltYet(); }
bool UserData::VerifyItems(std::span<const ItemBundle>) const { NotBuiltYet(); }
bool UserData::VerifyItem(const ItemBundle&) const { NotBuiltYet(); }
ItemViewInfo UserData::GetItemViewInfo(const ItemDropBundle&) const { NotBuiltYet(); }
const UserLevelTemplate* UserData::GetCurrUserLevelTemplate() const { NotBuiltYet(); }
void UserData::IncreaseExp(int64_t) { NotBuiltYet(); }
void UserData::SetCurrLevelAndExp(int32_t, int64_t, int64_t) { NotBuiltYet(); }
int32_t UserData::SetStageRecord(const StageRecord&) { NotBuiltYet(); }
bool UserData::IsStageFinished(int32_t) const { NotBuiltYet(); }
bool UserData::IsStageFinishedByIndex(int32_t) const { NotBuiltYet(); }
bool UserData::IsStageSettled(int32_t) const { NotBuiltYet(); }
int32_t UserData::GetTopFinishedStageId(LevelMode) const { NotBuiltYet(); }
int32_t UserData::GetTopStageRecordId(LevelMode) const { NotBuiltYet(); }
int32_t UserData::GetLastUnlockStageId(LevelMode) const { NotBuiltYet(); }
int32_t UserData::CalcStarRating(float, float) { NotBuiltYet(); }
bool UserData::HaveGetAchieveReward() const { NotBuiltYet(); }
void UserData::SetGuideId(int32_t) { NotBuiltYet(); }
void UserData::GetOwnedFighterIds(std::vector<int32_t>&) const { NotBuiltYet(); }
void UserData::AcquireEquipEntity(std::shared_ptr<CompEntity>) { NotBuiltYet(); }
std::shared_ptr<UserData::CompEntity> UserData::GenerateEquipEntity(int32_t, int32_t) { NotBuiltYet(); }
int32_t UserData::GetMaxiEquipEntityId() const { NotBuiltYet(); }
std::shared_ptr<UserData::CompEntity> UserData::GetOwnedEquipEntity(int32_t) const { NotBuiltYet(); }
void UserData::GetOwnedEquipEntities(CompEntities&) const { NotBuiltYet(); }
void UserData::GetUnusedEquipEntities(CompEntities&) const { NotBuiltYet(); }
void UserData::GetUnderTopRatingEquipEntities(CompEntities&) const { NotBuiltYet(); }
void UserData::ReplaceAllOwnedEquipEntities(const CompEntities&) { NotBuiltYet(); }
bool UserData::VerifyEquips(const RmtUserData::UserEquipData&) const { NotBuiltYet(); }
void UserData::UpgradeEquipEntityLevel(int32_t) { NotBuiltYet(); }
EquipData::ComposeData UserData::CalcEquipCompCompose(const CompEntities&) { NotBuiltYet(); }
bool UserData::ApplyComposeEquipComp(const EquipData::ComposeData&) { NotBuiltYet(); }
EquipData::DecomposeData UserData::CalcEquipCompDecompose(const CompEntities&) const { NotBuiltYet(); }
void UserData::ApplyDecomposeEquipComp(const EquipData::DecomposeData&) { NotBuiltYet(); }
std::vector<ItemBundle> UserData::GetDecomposeItemBundle(bool, const CompEntities&) const { NotBuiltYet(); }
void UserData::UseEquipEntity(PlaceId, const CompEntity&) { NotBuiltYet(); }
void UserData::UseEquipEntity(const CompEntity&) { NotBuiltYet(); }
void UserData::UseEquipEntity(PlaceId, int32_t) { NotBuiltYet(); }
void UserData::UnuseEquipEntity(const CompEntity&) { NotBuiltYet(); }
int32_t UserData::GetPlaceIdByEntityId(const CompEntity&) const { NotBuiltYet(); }
std::shared_ptr<UserData::CompEntity> UserData::GetUsedEquipEntity(PlaceId) const { NotBuiltYet(); }
int32_t UserData::GetUsedEquipEntityId(PlaceId) const { NotBuiltYet(); }
void UserData::GetUsedEquipEntities(CompEntities&) const { NotBuiltYet(); }
bool UserData::NeedChosePlaceForChangeEquip(const CompEntity&) const { NotBuiltYet(); }
void UserData::ReplaceAllUsedEquipEntities(const OrderedMap<PlaceId, int32_t>&) { NotBuiltYet(); }
void UserData::CheckUsedEquipEntities() { NotBuiltYet(); }
void UserData::RefreshCanMergeComp() { NotBuiltYet(); }
bool UserData::HaveCanMergeEquipComp() const { NotBuiltYet(); }
bool UserData::HaveUpgradeableEquipComp() const { NotBuiltYet(); }
void UserData::SetIsEquipLocked(bool) { NotBuiltYet(); }
bool UserData::EquipNavToggleLocked() { NotBuiltYet(); }
void UserData::ConsumeHiddenLevelEnterCount() { NotBuiltYet(); }
int32_t UserData::GetOfflineRewardByCustomTime(int32_t) const { NotBuiltYet(); }
void UserData::SetOpenChestRecord(int32_t, int32_t, int32_t) { NotBuiltYet(); }
void UserData::SetLuckyLotteryRecord(int32_t, int32_t, int32_t) { NotBuiltYet(); }
bool UserData::IsFreeChestCanOpen(int32_t) { NotBuiltYet(); }
bool UserData::IsLuckyLotteryCanGet(int32_t) { NotBuiltYet(); }
int32_t UserData::GetDailyGiftOpenCount(int32_t) const { NotBuiltYet(); }
void UserData::SetDailyGiftOpenCount(int32_t, int32_t) { NotBuiltYet(); }
bool UserData::HaveCanGetDailyGift() const { NotBuiltYet(); }
StoreItemRecord UserData::GetStoreItemRecord(int32_t) const { NotBuiltYet(); }
void UserData::SetStoreItemRecord(int32_t, bool, int32_t, int32_t) { NotBuiltYet(); }
void UserData::RecordBoughtAStoreItem(int32_t) { NotBuiltYet(); }
bool UserData::IsNoAdsItemAvaliable() const { NotBuiltYet(); }
void UserData::SetActivityRecord(int32_t, int32_t, int32_t) { NotBuiltYet(); }
void UserData::SetActivityEnterCount(int32_t, int32_t) { NotBuiltYet(); }
void UserData::SetActivityLastOpenTime(int32_t, int32_t) { NotBuiltYet(); }
void UserData::SetActivityPurchasedCount(int32_t, int32_t) { NotBuiltYet(); }
void UserData::SetActivitySelectedLevel(int32_t, int32_t) { NotBuiltYet(); }
void UserData::SetActivityCompleteCount(int32_t) { NotBuiltYet(); }
int32_t UserData::GetActivitySelectedLevel(int32_t) const { NotBuiltYet(); }
void UserData::UpdateActivitiesState(int32_t, DateTime, DateTime, bool, bool) { NotBuiltYet(); }
ActivityData::State UserData::GetActivityState(int32_t) const { NotBuiltYet(); }
bool UserData::GetSevenDaysLoginRecord(SevenDaysLoginRecord&) { NotBuiltYet(); }
void UserData::SetSevenDaysLoginRecord(SevenDaysLoginRecord) { NotBuiltYet(); }
bool UserData::IsTheLevelButtonPlayedAnim(int32_t) const { NotBuiltYet(); }
void UserData::SetHiddenLevelBtnAnimRecord(int32_t) { NotBuiltYet(); }
void UserData::RecordTodayPoppedView(std::string_view) { NotBuiltYet(); }
bool UserData::IsPoppedViewToday(std::string_view) const { NotBuiltYet(); }
void UserData::AddOfflineBattleStageInfo(const RmtUserData::BattleSettleStageInfo&) { NotBuiltYet(); }
int32_t UserData::GetOfflineUnclearedConsume(ItemType) const { NotBuiltYet(); }
void UserData::AddOfflineUnclearedConsume(ItemType, int32_t) { NotBuiltYet(); }
int32_t UserData::GetOfflineUnclearedPlayerUpdReward(ItemType) const { NotBuiltYet(); }
void UserData::AddOfflineUnclearedPlayerUpdReward(ItemType, int32_t) { NotBuiltYet(); }
bool UserData::ShopNavToggleLocked() const { NotBuiltYet(); }
bool UserData::DailyGiftLocked() const { NotBuiltYet(); }
bool UserData::LuckyLotteryLocked() const { NotBuiltYet(); }
bool UserData::ActivityNavToggleLocked() const { NotBuiltYet(); }
bool UserData::FighterNavToggleLocked() const { NotBuiltYet(); }
bool UserData::GemSystemLocked() const { NotBuiltYet(); }
OrderedMap<int32_t, int32_t> UserData::TestOpenChestProbability(int32_t, int32_t) const { NotBuiltYet(); }
std::vector<ItemDropBundle> UserData::TestOpenChestProbability1(int32_t, int32_t) const { NotBuiltYet(); }
void UserData::InternalIncreaseExp(int64_t) { NotBuiltYet(); }
bool UserData::IsLockedByStage(int32_t) const { NotBuiltYet(); }
void UserData::LoadParts() { NotBuiltYet(); }
void UserData::GiveFirstThings() { NotBuiltYet(); }
void UserData::Repair() { NotBuiltYet(); }
void UserData::MigrateOldChests() { NotBuiltYet(); }
void UserData::StoreChangedParts() { NotBuiltYet(); }
void UserData::OnValuesDeleted() { NotBuiltYet(); }
OpenChestRecord UserData::ChestRecord(std::vector<OpenChestRecord>&, int32_t) { NotBuiltYet(); }
ActivityRecord UserData::ActivityRecordOrNew(int32_t) const { NotBuiltYet(); }

}  // namespace Kestrune::Data
