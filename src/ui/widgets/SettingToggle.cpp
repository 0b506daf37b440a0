/*
 * Shows the state of a switch with one of two texts and the knob's place, and calls nobody back.
 */
#include "ui/widgets/SettingToggle.hpp"

namespace Kestrune::UI {

COMPONENT(SettingToggle, Component)

void SettingToggle::SetCurState(bool on) {
    curState_ = on;
    m_OnText->SetActive(on);
    m_OffText->SetActive(!on);
    m_Checkmark->SetAnchoredPosition(on ? onPos : offPos);
}

bool SettingToggle::Toggle() {
    SetCurState(!curState_);
    return curState_;
}

}  // namespace Kestrune::UI
