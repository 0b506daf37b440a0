// Something to press. Listeners of onClick are set in templates ("onClick": "DialogVC.UI_Close") or added by code.
#pragma once
#include <memory>

#include "engine/audio/SoundClip.hpp"
#include "engine/core/Callback.hpp"
#include "engine/core/Event.hpp"
#include "engine/ui/Selectable.hpp"

namespace Engine {

class Button : public Selectable, public ClickHandler, public SubmitHandler {
public:
    Event<> onClick;
    std::shared_ptr<SoundClip> clickSound;  // null: silent
    FIELDS_OF(Selectable, onClick, clickSound)
    OPTIONAL(targetGraphic, clickSound)

    void Press();  // as a click does: nothing unless it is active and interactable

    void OnPointerClick(PointerEvent& event) override;
    void OnSubmit() override { Press(); }

    static Callback<const std::shared_ptr<SoundClip>&> playSound;  // set by AudioManager
};

}  // namespace Engine
