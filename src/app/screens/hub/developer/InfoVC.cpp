/*
 * Puts the title and message of the properties into the window's fields.
 */
#include "app/screens/hub/developer/InfoVC.hpp"

namespace Kestrune {

COMPONENT(InfoVC, WindowController)

void InfoVC::OnPropertiesSet() {
    m_TileText->text = Properties().tile;
    m_MessageText->SetText(Properties().message);
}

}  // namespace Kestrune
