/*
 * Both buttons close this window; the go-to button then has GameController open the activity view,
 * so the notice is dismissed first.
 */
#include "ui/meta/activities/ActivityTipsVC.hpp"

#include "app/hub/GameController.hpp"

namespace Kestrune {

COMPONENT(ActivityTipsVC, WindowController)

void ActivityTipsVC::AddListeners() {
    m_CloseBtn->onClick.AddListener(this, &ActivityTipsVC::UI_Close);
    m_GoToBtn->onClick.AddListener(this, &ActivityTipsVC::GotoActivity);
}

void ActivityTipsVC::GotoActivity() {
    UI_Close();
    GameController::Instance().ShowActivityView();
}

}  // namespace Kestrune
