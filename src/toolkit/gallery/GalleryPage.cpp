/*
 * Shows each list whose tab is on and hides the others, pairing them by index, so m_Tabs needs an
 * entry for each list.
 */
#include "toolkit/gallery/GalleryPage.hpp"

#include "engine/scene/SceneObject.hpp"

namespace Kestrune {

COMPONENT(GalleryPage, Component)

void GalleryPage::UI_ShowTab() {
    for (size_t i = 0; i < m_Lists.size(); ++i) m_Lists[i]->object().SetActive(m_Tabs[i]->isOn());
}

}  // namespace Kestrune
