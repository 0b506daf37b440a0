// The gallery's page of interface controls: each tab shows its list. Its template is gallery/Interface.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/ui/ScrollRect.hpp"
#include "engine/ui/Toggle.hpp"

namespace Kestrune {

class GalleryPage : public Component {
public:
    void UI_ShowTab();

private:
    std::vector<Ref<Toggle>> m_Tabs;
    std::vector<Ref<ScrollRect>> m_Lists;
    FIELDS(m_Tabs, m_Lists)
    MESSAGES(UI_ShowTab)
};

}  // namespace Kestrune
