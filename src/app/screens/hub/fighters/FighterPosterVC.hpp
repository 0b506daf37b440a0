// Presents a fighter that the player can earn, and leads to the missions that bring it nearer.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class FighterPosterVC : public AWindowController<> {
    void AddListeners() override;
    void OnClickGotoBtn();

    Ref<Button> jumpBtn;
    FIELDS_OF(AWindowController, jumpBtn)
};

}  // namespace Kestrune
