/*
 * Keeps a display element over the anchor of one battle part; Init must come before UpdatePos,
 * which uses the camera and canvas.
 */
#include "app/screens/battle/hud/BattleEntityInfoBase.hpp"

#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleEntityInfoBase, Component)

void BattleEntityInfoBase::Init(Camera& world, Canvas& canvas) {
    worldCamera = &world;
    uiCanvas = &canvas;
}

void BattleEntityInfoBase::SetEntity(BattleEntity& part) {
    entity = &part;
    // A part without an anchor of its own is followed at its transform.
    anchor = part.m_HpBarAnchor ? part.m_HpBarAnchor.get() : &part.transform();
}

void BattleEntityInfoBase::UpdatePos(float) {
    if (anchor) rectTransform().SetAnchoredPosition(UIUtil::WorldToUILocalPoint(*worldCamera, anchor->position(), *uiCanvas->transform().asRect()));
}

}  // namespace Kestrune::UI
