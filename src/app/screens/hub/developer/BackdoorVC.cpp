/*
 * Connects the button to the handler that passes on the typed text.
 */
#include "app/screens/hub/developer/BackdoorVC.hpp"

namespace Kestrune {

COMPONENT(BackdoorVC, WindowController)

void BackdoorVC::AddListeners() { m_ExecuteBtn->onClick.AddListener(this, &BackdoorVC::OnExecuteBtnClick); }

}  // namespace Kestrune
