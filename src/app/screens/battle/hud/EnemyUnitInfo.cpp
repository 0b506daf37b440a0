/*
 * Maps each damaged part to its own bar: UpdateHpDisplay creates the bar on demand, refreshes it
 * and removes it once it reports itself closed, while OnUpdate moves the bars.
 */
#include "app/screens/battle/hud/EnemyUnitInfo.hpp"

namespace Kestrune::UI {

COMPONENT(EnemyUnitInfo, BattleUnitInfoBase)

void EnemyUnitInfo::OnUpdate(float deltaTime) {
    for (const auto& [part, bar] : hpInfoDic)
        if (bar) bar->FollowToEntity(deltaTime);
}

void EnemyUnitInfo::UpdateHpDisplay(BattleEntity* part) {
    if (!part) return;
    BattleEntityInfoBase& bar = BarOf(*part);
    bar.UpdateHpDisplay();
    if (bar.IsClose()) Close(part);
}

BattleEntityInfoBase& EnemyUnitInfo::BarOf(BattleEntity& part) {
    // A part seen for the first time gets an empty entry here, filled below through the same
    // reference.
    Ref<BattleEntityInfoBase>& bar = hpInfoDic[&part];
    if (bar) return *bar;
    bar = &Clone(*entityHpTemplate, entityHpRoot.get());
    bar->Init(*worldCamera, *uiCanvas);
    bar->SetEntity(part);
    bar->FollowToEntity(0);
    return *bar;
}

void EnemyUnitInfo::Close(BattleEntity* part) {
    // Destroyed before the erase, which drops the reference needed to find the object.
    Destroy(&hpInfoDic[part]->object());
    hpInfoDic.Erase(part);
}

}  // namespace Kestrune::UI
