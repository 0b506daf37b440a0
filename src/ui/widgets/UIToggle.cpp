/*
 * Puts the look that fits the toggle's state into the inherited fields, and shows the object that
 * belongs to it.
 */
#include "ui/widgets/UIToggle.hpp"

#include "engine/ui/Button.hpp"

namespace Quillmere::UIFramework {

COMPONENT(UIToggle, UIToggleBase)

namespace {

void SwitchTarget(const GraphicState& look, bool active) {
    if (look.m_RequriedActiveObject && look.m_ActiveTarget) look.m_ActiveTarget->SetActive(active);
}

}  // namespace

void UIToggle::UpdateViewState() {
    const GraphicState& look = selected() ? m_SelectedGraphic : m_Graphic;
    if (look.m_TargetGraphic) {
        targetGraphic = look.m_TargetGraphic;
        colors = look.m_Colors;
        spriteState = look.m_SpriteState;
        animationTriggers = look.m_AnimationTriggers;
    }
    // The other look goes first, so that an object which both looks share ends up active.
    SwitchTarget(selected() ? m_Graphic : m_SelectedGraphic, false);
    SwitchTarget(look, true);
}

void UIToggle::OnPointerClick(PointerEvent& event) {
    if (m_ClickAudio && IsInteractable()) Button::playSound(m_ClickAudio);
    UIToggleBase::OnPointerClick(event);
}

}  // namespace Quillmere::UIFramework
