#include "engine/ui/Selectable.hpp"

#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Image.hpp"

namespace Engine {

COMPONENT(Selectable, Component)

bool Selectable::IsInteractable() const { return interactable && CanvasGroup::AllowInteraction(*this); }

Selectable::State Selectable::currentState() const {
    if (!IsInteractable()) return State::Disabled;
    if (pressed_) return State::Pressed;
    if (selected_) return State::Selected;
    return pointerInside_ ? State::Highlighted : State::Normal;
}

Graphic* Selectable::Target() const { return targetGraphic ? targetGraphic.get() : Get<Graphic>(); }

bool Selectable::IsShown(State state, const Graphic* target) const {
    return shown_ && shown_->state == state && shown_->target == target && shown_->transition == transition && shown_->colors == colors &&
           shown_->sprites == spriteState && shown_->triggers == animationTriggers;
}

void Selectable::Refresh(bool instant) {
    const State state = currentState();
    Graphic* target = Target();
    if (IsShown(state, target)) return;
    const bool isOther = !shown_ || shown_->target != target;
    if (shown_ && (isOther || shown_->transition != transition)) TakeLookFrom(shown_->target.get());
    shown_ = std::make_unique<Look>(state, target, transition, colors, spriteState, animationTriggers);
    DoStateTransition(state, instant || isOther);
}

void Selectable::TakeLookFrom(Graphic* target) {
    if (!target) return;
    target->FadeTint(Color::white, 0);
    if (auto* image = dynamic_cast<Image*>(target); image && shown_->transition == Transition::SpriteSwap) image->overrideSprite = nullptr;
}

void Selectable::DoStateTransition(State state, bool instant) {
    Graphic* target = Target();
    const size_t index = size_t(state);
    switch (transition) {
        case Transition::None: return;
        case Transition::ColorTint: {
            if (!target) return;
            const Color all[] = {colors.normalColor, colors.highlightedColor, colors.pressedColor, colors.selectedColor, colors.disabledColor};
            const float bright = colors.colorMultiplier;
            target->FadeTint({all[index].r * bright, all[index].g * bright, all[index].b * bright, all[index].a}, instant ? 0 : colors.fadeDuration);
            return;
        }
        case Transition::SpriteSwap: {
            const std::shared_ptr<const Sprite> all[] = {nullptr, spriteState.highlightedSprite, spriteState.pressedSprite, spriteState.selectedSprite,
                                                         spriteState.disabledSprite};
            if (auto* image = dynamic_cast<Image*>(target)) image->overrideSprite = all[index];
            return;
        }
        case Transition::Animation: {
            const std::string* all[] = {&animationTriggers.normalTrigger, &animationTriggers.highlightedTrigger, &animationTriggers.pressedTrigger,
                                        &animationTriggers.selectedTrigger, &animationTriggers.disabledTrigger};
            if (!all[index]->empty()) object().Send("SetTrigger", *all[index]);
            return;
        }
    }
}

void Selectable::OnPointerDown(PointerEvent& event) {
    if (event.button != MouseButton::Left) return;
    pressed_ = true;
    Refresh();
}

void Selectable::OnPointerUp(PointerEvent& event) {
    if (event.button != MouseButton::Left) return;
    pressed_ = false;
    Refresh();
}

void Selectable::OnPointerEnter(PointerEvent&) { pointerInside_ = true; }
void Selectable::OnPointerExit(PointerEvent&) { pointerInside_ = false; }
void Selectable::OnSelect() { selected_ = true; }
void Selectable::OnDeselect() { selected_ = false; }

void Selectable::OnEnable() { Refresh(true); }

void Selectable::OnDisable() {
    pressed_ = pointerInside_ = selected_ = false;
    if (shown_) TakeLookFrom(shown_->target.get());
    shown_.reset();
}

}  // namespace Engine
