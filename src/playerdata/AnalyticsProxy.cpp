#include "playerdata/AnalyticsProxy.hpp"

#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

void AnalyticsProxy::Init() { NotBuiltYet(); }
void AnalyticsProxy::ReportAppStart() { NotBuiltYet(); }
void AnalyticsProxy::TrackRealtimeUserSet() { NotBuiltYet(); }
void AnalyticsProxy::TrackLastLoginTime() { NotBuiltYet(); }
void AnalyticsProxy::TrackWithTime(std::string_view, int64_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackByEngine(std::string_view) { NotBuiltYet(); }
void AnalyticsProxy::TrackByEngine(std::string_view, int64_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackStageBegin(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackWaveComplete(int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackStageFinish(int32_t, bool) { NotBuiltYet(); }
void AnalyticsProxy::TrackStageHeightestWave() { NotBuiltYet(); }
void AnalyticsProxy::TrackRevive(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackBattlePassWave(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackBattleStarCost(int32_t, int32_t, int32_t, int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackBattleRefreshStore(int32_t, int32_t, int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackSweepActivity(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackGuide(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackPlayerLvUpgrade() { NotBuiltYet(); }
void AnalyticsProxy::TrackUnlockSystem() { NotBuiltYet(); }
void AnalyticsProxy::TrackTalent(int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackGetEquip(int32_t, int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackEquipLevelup(int32_t, int32_t, int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackEquipMerged(int32_t, int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackUsedEquip(int32_t, int32_t, int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackUsedEquip(const std::vector<EquipUsedRecord>&) { NotBuiltYet(); }
void AnalyticsProxy::TrackFighterGet(int32_t, UnitData::BuyFighterType) { NotBuiltYet(); }
void AnalyticsProxy::TrackFighterLevelUpgrade(int32_t, std::string_view, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackFighterStarUpgrade(int32_t, std::string_view, int32_t, float) { NotBuiltYet(); }
void AnalyticsProxy::TrackGemMerge(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackUsedGem(int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackUsedGem(const std::vector<GemUsedRecord>&) { NotBuiltYet(); }
void AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint, const RmtUserData::ItemData&) { NotBuiltYet(); }
void AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint, std::span<const ItemDropBundle>) { NotBuiltYet(); }
void AnalyticsProxy::TrackItemCost(GameConst::ItemCostPoint, std::span<const ItemBundle>) { NotBuiltYet(); }
void AnalyticsProxy::TrackGemOutput(GameConst::GemOutputPoint, const std::vector<RmtUserData::GemComp>&) { NotBuiltYet(); }
void AnalyticsProxy::TrackGemOutput(GameConst::GemOutputPoint, std::span<const ItemDropBundle>) { NotBuiltYet(); }
void AnalyticsProxy::TrackSevenDaysReward(int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackLuckyLottery(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackDailyMissionPoint(int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackDailyMissionReward(int32_t, int32_t) { NotBuiltYet(); }
void AnalyticsProxy::TrackAdBtnShow(AdPoint) { NotBuiltYet(); }
void AnalyticsProxy::TrackAdBtnClick(AdPoint) { NotBuiltYet(); }
void AnalyticsProxy::TrackAdVideoRequest() { NotBuiltYet(); }
void AnalyticsProxy::TrackAdVideoSend() { NotBuiltYet(); }
void AnalyticsProxy::TrackAdVideoClick(AdPoint) { NotBuiltYet(); }
void AnalyticsProxy::TrackAdVideoOffer(AdPoint) { NotBuiltYet(); }
void AnalyticsProxy::TrackAdVideoNone(AdPoint) { NotBuiltYet(); }
void AnalyticsProxy::TrackAdVideoDone(AdPoint, bool) { NotBuiltYet(); }
void AnalyticsProxy::TrackAdVideoError(AdPoint, std::string_view, std::string_view) { NotBuiltYet(); }
void FirebaseProxy::AnalyticsCustomEvent(CustomEventName) { NotBuiltYet(); }
void FirebaseProxy::AnalyticsCustomEvent(std::string_view) { NotBuiltYet(); }
int32_t FirebaseProxy::GetRegistTimeToNow() { NotBuiltYet(); }

}  // namespace Kestrune::Data
