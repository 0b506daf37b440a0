// The button of the view manager's views: it tells listeners which button it is, and ignores a second tap right after the first.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Selectable.hpp"

namespace Tillgrove::UI {

class UIButton : public Selectable, public ClickHandler, public SubmitHandler {
public:
    Event<UIButton&> onClick;

    bool PlayClickAudio() const { return m_PlayClickAudio; }  // whether its view sounds a click
    void Press();

    void OnPointerClick(PointerEvent& event) override;
    void OnSubmit() override;
    void OnAppPause(bool paused) override;

private:
    Routine OnFinishSubmit();

    float m_ClickMinInterval = 0.3f;  // unscaled seconds
    bool m_PlayClickAudio = true;
    FIELDS_OF(Selectable, m_ClickMinInterval, m_PlayClickAudio, onClick)
    OPTIONAL(targetGraphic)

    double lastClickTime_ = -1;
};

}  // namespace Tillgrove::UI
