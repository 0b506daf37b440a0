// A button that says which one it is, for rows of equal buttons, and that can act the moment it is pressed.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Button.hpp"

namespace Kestrune::UI {

class ButtonPlus : public Button {
public:
    Event<int32_t> onClick2;  // gives the id; raised after onClick
    Event<> onPointerDown;    // also when the finger then slides off, or the button is switched off

    int32_t id() const { return m_Id; }
    void SetId(int32_t id) { m_Id = id; }

    void Awake() override { onClick.AddListener(this, &ButtonPlus::OnClick); }
    void OnPointerDown(PointerEvent& event) override;

private:
    void OnClick() { onClick2.Invoke(m_Id); }

    int32_t m_Id = 0;
    FIELDS_OF(Button, m_Id, onClick2, onPointerDown)
    OPTIONAL(targetGraphic, clickSound)
};

}  // namespace Kestrune::UI
