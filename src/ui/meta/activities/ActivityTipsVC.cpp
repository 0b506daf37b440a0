#include "ui/meta/activities/ActivityTipsVC.hpp"

namespace Kestrune {

COMPONENT(ActivityTipsVC, WindowController)

void ActivityTipsVC::AddListeners() {
    m_CloseBtn->onClick.AddListener(this, &ActivityTipsVC::UI_Close);
    m_GoToBtn->onClick.AddListener(this, &ActivityTipsVC::UI_Close);
}

}  // namespace Kestrune
