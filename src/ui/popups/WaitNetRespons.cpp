#include "ui/popups/WaitNetRespons.hpp"

namespace Kestrune::UI {

COMPONENT(WaitNetRespons, PanelController)

// A second request that begins while the first one runs doesn't start the wait anew.
void WaitNetRespons::OnPropertiesSet() {
    if (!showing_ && !bg->activeSelf()) showing_ = StartRoutine(ShowLater());
}

Routine WaitNetRespons::ShowLater() {
    co_await UnscaledSeconds(delayShowTime);
    bg->SetActive(true);
}

void WaitNetRespons::WhileHiding() {
    StopAllRoutines();
    bg->SetActive(false);
}

}  // namespace Kestrune::UI
