// Tells of a new event.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/framework/screens/AWindowController.hpp"

namespace Kestrune {

class ActivityTipsVC : public AWindowController<> {
    void AddListeners() override;
    void GotoActivity();

    Ref<Button> m_CloseBtn, m_GoToBtn;
    FIELDS_OF(AWindowController, m_CloseBtn, m_GoToBtn)
};

}  // namespace Kestrune
