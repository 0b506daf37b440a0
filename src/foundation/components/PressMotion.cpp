#include "foundation/components/PressMotion.hpp"

namespace Kestrune::UI {

COMPONENT(PressMotion, Component)

void PressMotion::OnPointerDown(PointerEvent&) {
    const Selectable* button = Get<Selectable>();
    if (button && !button->IsInteractable()) return;
    if (!motion.isAlive()) ownScale = transform().localScale();
    isPressed = true;
    ScaleTo(ownScale * pressedScale, 0.06f, Ease::OutQuad);
}

void PressMotion::OnPointerUp(PointerEvent&) {
    if (std::exchange(isPressed, false)) ScaleTo(ownScale, 0.24f, Ease::OutBack);
}

void PressMotion::OnDisable() {
    if (!motion.isAlive() && !isPressed) return;
    motion.Kill();
    isPressed = false;
    transform().SetLocalScale(ownScale);
}

void PressMotion::ScaleTo(Vector3 scale, float seconds, Ease ease) {
    motion.Kill();
    motion = Tween::Scale(transform(), scale, seconds).SetEase(ease).SetUnscaled();
}

}  // namespace Kestrune::UI
