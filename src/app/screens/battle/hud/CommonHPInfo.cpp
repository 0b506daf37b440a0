/*
 * Keeps a unit's bar current: Init shows it full, then SetUnit and each UpdateHpDisplay fetch the
 * HP, through a virtual method that a derived bar can replace, and draw it.
 */
#include "app/screens/battle/hud/CommonHPInfo.hpp"

#include "battle/parts/BattleEntity.hpp"

namespace Kestrune::UI {

COMPONENT(CommonHPInfo, BattleUnitInfoBase)

void CommonHPInfo::Init(const Ref<IBattleManager>& manager, Camera& world, Canvas& canvas) {
    BattleUnitInfoBase::Init(manager, world, canvas);
    hpPercent = 1;
    Display();
}

void CommonHPInfo::SetUnit(BattleUnit* unit) {
    BattleUnitInfoBase::SetUnit(unit);
    UpdateHpDisplay(nullptr);
}

void CommonHPInfo::UpdateHpDisplay(BattleEntity*) {
    FetchHpValue();
    Display();
}

void CommonHPInfo::FetchHpValue() {
    // Without a unit or a current part, the last reading stays.
    if (const BattleEntity* part = unit ? unit->curEntity() : nullptr) Read(part->hp(), part->hpMAX());
}

}  // namespace Kestrune::UI
