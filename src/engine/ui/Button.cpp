#include "engine/ui/Button.hpp"

namespace Engine {

COMPONENT(Button, Selectable)

Callback<std::string_view> Button::playSound;

void Button::Press() {
    if (!isActiveAndEnabled() || !IsInteractable()) return;
    if (!clickSound.empty()) playSound(clickSound);
    onClick.Invoke();
}

void Button::OnPointerClick(PointerEvent& event) {
    if (event.button == MouseButton::Left) Press();
}

}  // namespace Engine
