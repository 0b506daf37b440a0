// The gallery's page of small components that the game itself doesn't use. Its template is gallery/Toolkit.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune {

class ToolkitPage : public Component {
public:
    void Start() override;

private:
    Ref<SceneObject> m_List, m_Buttons, m_Air;  // where code makes its controls
    Ref<Text> m_First, m_Second;
    FIELDS(m_List, m_Buttons, m_Air, m_First, m_Second)
};

}  // namespace Kestrune
