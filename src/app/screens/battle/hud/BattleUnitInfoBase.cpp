/*
 * Places a display element over a unit by projecting its position onto the canvas. UnitPoint uses
 * the unit unchecked, so ask IsClose before moving the element.
 */
#include "app/screens/battle/hud/BattleUnitInfoBase.hpp"

#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleUnitInfoBase, Component)

void BattleUnitInfoBase::Init(const Ref<IBattleManager>& manager, Camera& world, Canvas& canvas) {
    battleManager = manager;
    worldCamera = &world;
    uiCanvas = &canvas;
}

Vector2 BattleUnitInfoBase::UnitPoint() const { return UIUtil::WorldToUILocalPoint(*worldCamera, unit->transform().position(), *uiCanvas->transform().asRect()); }

void BattleUnitInfoBase::UpdatePos(float) { rectTransform().SetAnchoredPosition(UnitPoint()); }

bool BattleUnitInfoBase::IsClose() const { return !unit || unit->IsDied() || unit->isReleased(); }

}  // namespace Kestrune::UI
