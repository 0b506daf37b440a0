// Tells of a new event.
#pragma once
#include "app/screens/hub/activities/ActivityTipsProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class ActivityTipsVC : public AWindowController<ActivityTipsProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void GotoActivity();

    std::vector<Ref<SceneObject>> m_Pictures;  // of the groups, in their order
    Ref<Text> m_NameText, m_DescText;
    Ref<Button> m_GoToBtn;
    FIELDS_OF(AWindowController, m_Pictures, m_NameText, m_DescText, m_GoToBtn)
};

}  // namespace Kestrune
