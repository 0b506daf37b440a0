/*
 * Shows one part's HP through HpReadout: full after Init, then the part's own values from
 * SetEntity on, read again at each UpdateHpDisplay.
 */
#include "app/screens/battle/hud/CommonEntityHPInfo.hpp"

namespace Kestrune::UI {

COMPONENT(CommonEntityHPInfo, BattleEntityInfoBase)

void CommonEntityHPInfo::Init(Camera& world, Canvas& canvas) {
    BattleEntityInfoBase::Init(world, canvas);
    hpPercent = 1;
    Display();
}

void CommonEntityHPInfo::SetEntity(BattleEntity& part) {
    BattleEntityInfoBase::SetEntity(part);
    UpdateHpDisplay();
}

void CommonEntityHPInfo::UpdateHpDisplay() {
    if (entity) Read(entity->hp(), entity->hpMAX());
    Display();
}

}  // namespace Kestrune::UI
