// Something to press. Listeners of onClick are set in templates ("onClick": "DialogVC.UI_Close") or added by code.
#pragma once
#include <string>
#include <string_view>

#include "engine/core/Callback.hpp"
#include "engine/core/Event.hpp"
#include "engine/ui/Selectable.hpp"

namespace Engine {

class Button : public Selectable, public ClickHandler, public SubmitHandler {
public:
    Event<> onClick;
    std::string clickSound;  // empty: silent
    FIELDS_OF(Selectable, onClick, clickSound)

    void Press();  // as a click does: nothing unless it is active and interactable

    void OnPointerClick(PointerEvent& event) override;
    void OnSubmit() override { Press(); }

    static Callback<std::string_view> playSound;  // set by whoever has the sounds
};

}  // namespace Engine
