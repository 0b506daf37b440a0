/*
 * Answers each DailyMissionModel call below by going straight to NotBuiltYet(). The parameters are
 * unnamed because nothing reads them, and these bodies touch no mission state.
 */
#include "playerdata/DailyMissionModel.hpp"

#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

void DailyMissionModel::DailyMissionLoginGame() { NotBuiltYet(); }
void DailyMissionModel::DailyMissionShootDown(const OrderedMap<int32_t, int32_t>&) { NotBuiltYet(); }
void DailyMissionModel::DailyMissionOpenChest(int32_t) { NotBuiltYet(); }
void DailyMissionModel::DailyMissionUpgradeEquip(int32_t) { NotBuiltYet(); }
void DailyMissionModel::DailyMissionWatchAdVideo() { NotBuiltYet(); }
void DailyMissionModel::GetDailyMissionPoint(int32_t) { NotBuiltYet(); }
void DailyMissionModel::GetDailyMissionReward(int32_t) { NotBuiltYet(); }
int32_t DailyMissionModel::GetTotalGetedDailyMissionPoint() const { NotBuiltYet(); }
int32_t DailyMissionModel::GetAllOfDailyMissionRewardPoint() const { NotBuiltYet(); }
// Carries no const while the two point getters above do. A definition must repeat the header's
// qualifier exactly to compile.
bool DailyMissionModel::HasCanGetPointOrReward() { NotBuiltYet(); }
void DailyMissionModel::CleanDailyMissionData() { NotBuiltYet(); }

}  // namespace Kestrune::Data
