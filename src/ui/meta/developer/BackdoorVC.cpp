/*
 * Connects the window's two buttons when listeners are added: one executes, the other closes the
 * window.
 */
#include "ui/meta/developer/BackdoorVC.hpp"

namespace Kestrune {

COMPONENT(BackdoorVC, WindowController)

void BackdoorVC::AddListeners() {
    m_ExecuteBtn->onClick.AddListener(this, &BackdoorVC::OnExecuteBtnClick);
    m_CloseBtn->onClick.AddListener(this, &BackdoorVC::UI_Close);
}

}  // namespace Kestrune
