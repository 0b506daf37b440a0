// The home screen. So far it only leads into the selected stage.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/battle/levels/LevelSelectProperties.hpp"
#include "ui/framework/screens/AWindowController.hpp"

namespace Kestrune {

class LevelSelectVC : public AWindowController<LevelSelectProperties> {
    void AddListeners() override;
    void OnStartBtnClick();

    Ref<Button> stageStartBtn;
    FIELDS_OF(AWindowController, stageStartBtn)
};

}  // namespace Kestrune
