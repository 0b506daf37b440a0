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
    Pay(ItemType::Energy, count);
    onItemDataChanged.Invoke(ItemChangeFlag::Energy);
}

void UserDataProxy::ConsumeDiamondInBattle(int32_t count) {
    if (count <= 0) return;
    Pay(ItemType::Diamond, count);
    onItemDataChanged.Invoke(ItemChangeFlag::Diamond);
}

void UserDataProxy::Pay(ItemType type, int32_t count) {
    ConsumeItem(type, count);
    AddOfflineUnclearedConsume(type, count);
    payment.emplace();
    payment->item_type = int32_t(type);
    payment->consumed_count = count;
}

}  // namespace Kestrune::Data
