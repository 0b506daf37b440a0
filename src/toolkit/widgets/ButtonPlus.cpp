/*
 * Adds an event raised at the press itself, after Button's own handling.
 */
#include "toolkit/widgets/ButtonPlus.hpp"

namespace Kestrune::UI {

COMPONENT(ButtonPlus, Button)

void ButtonPlus::OnPointerDown(PointerEvent& event) {
    Button::OnPointerDown(event);
    onPointerDown.Invoke();
}

}  // namespace Kestrune::UI
