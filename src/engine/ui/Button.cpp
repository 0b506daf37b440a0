#include "engine/ui/Button.hpp"

namespace Engine {

COMPONENT(Button, Selectable)

Callback<const std::shared_ptr<SoundClip>&> Button::playSound;

void Button::Press() {
    if (!isActiveAndEnabled() || !IsInteractable()) return;
    if (clickSound) playSound(clickSound);
    onClick.Invoke();
}

void Button::OnPointerClick(PointerEvent& event) {
    if (event.button == MouseButton::Left) Press();
}

}  // namespace Engine
