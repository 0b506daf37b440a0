// Makes a button give way: it shrinks a little under the finger and springs back. Sits beside the Button in ui/Button.
#pragma once
#include "config/Names.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/ui/Selectable.hpp"

namespace Kestrune::UI {

class PressMotion : public Component, public PointerDownHandler, public PointerUpHandler {
public:
    void OnPointerDown(PointerEvent&) override;
    void OnPointerUp(PointerEvent&) override;
    void OnDisable() override;

private:
    void ScaleTo(Vector3 scale, float seconds, Ease ease);

    float pressedScale = 0.95f;
    FIELDS(pressedScale)

    Tween motion;
    Vector3 ownScale{1};
    bool isPressed = false;
};

}  // namespace Kestrune::UI
