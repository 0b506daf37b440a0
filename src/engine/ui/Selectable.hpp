// The base of buttons, toggles, sliders and the like: shows by colours, sprites or an animation what state it is in.
// Fields may be changed at any time; the look follows in the same frame.
#pragma once
#include <memory>
#include <string>

#include "engine/core/Enum.hpp"
#include "engine/graphics/Sprite.hpp"
#include "engine/scene/Component.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Pointer.hpp"

namespace Engine {

// What the target graphic's colour is multiplied with.
struct ColorBlock {
    Color normalColor, highlightedColor{0.94f, 0.94f, 0.94f}, pressedColor{0.75f, 0.75f, 0.75f}, selectedColor, disabledColor{0.55f, 0.55f, 0.55f, 0.7f};
    float colorMultiplier = 1;
    float fadeDuration = 0.1f;  // unscaled seconds
    FIELDS(normalColor, highlightedColor, pressedColor, selectedColor, disabledColor, colorMultiplier, fadeDuration)
    bool operator==(const ColorBlock&) const = default;
};

// Shown in place of the target image's own sprite; none: its own.
struct SpriteState {
    std::shared_ptr<const Sprite> highlightedSprite, pressedSprite, selectedSprite, disabledSprite;
    FIELDS(highlightedSprite, pressedSprite, selectedSprite, disabledSprite)
    OPTIONAL(highlightedSprite, pressedSprite, selectedSprite, disabledSprite)
    bool operator==(const SpriteState&) const = default;
};

// The triggers that are set on the state machine of the same object.
struct AnimationTriggers {
    std::string normalTrigger = "Normal", highlightedTrigger = "Highlighted", pressedTrigger = "Pressed", selectedTrigger = "Selected", disabledTrigger = "Disabled";
    FIELDS(normalTrigger, highlightedTrigger, pressedTrigger, selectedTrigger, disabledTrigger)
    bool operator==(const AnimationTriggers&) const = default;
};

class Selectable : public Component, public PointerDownHandler, public PointerUpHandler, public PointerEnterHandler, public PointerExitHandler, public SelectHandler {
public:
    static constexpr bool needsRect = true;

    MEMBER_ENUM(Transition, None, ColorTint, SpriteSwap, Animation)
    MEMBER_ENUM(State, Normal, Highlighted, Pressed, Selected, Disabled)

    bool interactable = true;
    Ref<Graphic> targetGraphic;  // none: the one on its own object
    Transition transition = Transition::ColorTint;
    ColorBlock colors;
    SpriteState spriteState;
    AnimationTriggers animationTriggers;
    FIELDS(interactable, targetGraphic, transition, colors.normalColor, colors.highlightedColor, colors.pressedColor, colors.selectedColor, colors.disabledColor,
           colors.colorMultiplier, colors.fadeDuration, spriteState, animationTriggers)
    OPTIONAL(targetGraphic)

    bool IsInteractable() const;  // itself, and all canvas groups above
    State currentState() const;
    void Refresh(bool instant = false);  // shows the present state; happens by itself before the next picture

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerEnter(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;
    void OnSelect() override;
    void OnDeselect() override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    bool isPressed() const { return pressed_; }

private:
    struct Look {
        State state = State::Normal;
        Ref<Graphic> target;
        Transition transition = Transition::None;
        ColorBlock colors;
        SpriteState sprites;
        AnimationTriggers triggers;
    };
    bool IsShown(State state, const Graphic* target) const;
    void DoStateTransition(State state, bool instant);
    Graphic* Target() const;
    void TakeLookFrom(Graphic* target);

    bool pressed_ = false, pointerInside_ = false, selected_ = false;
    std::unique_ptr<Look> shown_;  // null: nothing yet
};

}  // namespace Engine
