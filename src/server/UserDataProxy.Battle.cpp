// Battles, and what is spent for them: it counts at once, and the next report tells the server.
#include "server/UserDataProxy.hpp"

namespace Kestrune::Data {

void UserDataProxy::SettleBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo) {
    ApplyBattleStage(stageInfo);
    AddOfflineBattleStageInfo(stageInfo);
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
