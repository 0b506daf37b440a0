#include "toolkit/widgets/UIButton.hpp"

#include "engine/core/Time.hpp"

namespace Tillgrove::UI {

COMPONENT(UIButton, Selectable)

void UIButton::Press() {
    if (isActiveAndEnabled() && IsInteractable()) onClick.Invoke(*this);
}

void UIButton::OnPointerClick(PointerEvent& event) {
    if (event.button != MouseButton::Left) return;
    if (lastClickTime_ >= 0 && Time::unscaledTime() - lastClickTime_ < m_ClickMinInterval) return;
    lastClickTime_ = Time::unscaledTime();
    Press();
}

// When a key presses the button, it looks pressed for a moment.
void UIButton::OnSubmit() {
    const Ref<UIButton> self = this;
    Press();
    if (!self || !isActiveAndEnabled() || !IsInteractable()) return;
    PointerEvent press;
    OnPointerDown(press);
    StartRoutine(OnFinishSubmit());
}

Routine UIButton::OnFinishSubmit() {
    co_await UnscaledSeconds(colors.fadeDuration);
    PointerEvent press;
    OnPointerUp(press);
}

// Lets go of the button when the game comes back: the finger that pressed it is gone.
void UIButton::OnAppPause(bool paused) {
    PointerEvent press;
    if (!paused && isPressed()) OnPointerUp(press);
}

}  // namespace Tillgrove::UI
