// Battles, and what is spent for them: it counts at once, and the next report tells the server.
#include "server/UserDataProxy.hpp"
#include "config/GameConst.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

void UserDataProxy::SettleBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo) {
    ApplyBattleStage(stageInfo);
    AddOfflineBattleStageInfo(stageInfo);
}

// The first interval of recovery begins when full energy is spent, not when the energy became full.
void UserDataProxy::BeginRecovery() {
    if (EnergyCount() >= GameConst::ENERGY_LIMIT) SetLastPowerRcvrSec(AppData::nowUtcSec());
}

void UserDataProxy::ConsumeEnergyForStage(int32_t count) {
    if (count <= 0) return;
    BeginRecovery();
    ConsumeItem(ItemType::Energy, count);
    AddOfflineUnclearedConsume(ItemType::Energy, count);
    onItemDataChanged.Invoke(ItemChangeFlag::Energy);
}

void UserDataProxy::ConsumeDiamondInBattle(int32_t count) {
    if (count <= 0) return;
    ConsumeItem(ItemType::Diamond, count);
    AddOfflineUnclearedConsume(ItemType::Diamond, count);
    onItemDataChanged.Invoke(ItemChangeFlag::Diamond);
}

}  // namespace Kestrune::Data
