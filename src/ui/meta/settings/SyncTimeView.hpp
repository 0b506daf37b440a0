// Tells the player to wait: the day's things need the right time, and that isn't known yet.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/framework/screens/AWindowController.hpp"

namespace Kestrune {

class SyncTimeView : public AWindowController<> {
    void AddListeners() override { closeBtn->onClick.AddListener(this, &SyncTimeView::UI_Close); }

    Ref<Button> closeBtn;
    FIELDS_OF(AWindowController, closeBtn)
};

}  // namespace Kestrune
