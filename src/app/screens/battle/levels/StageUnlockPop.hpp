// Announces a stage that has just become open ("StageUnlockView"), and closes by itself.
#pragma once
#include "app/screens/battle/levels/StageUnlockProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune::UI {

class StageUnlockPop : public APanelController<StageUnlockProperties> {
protected:
    void OnPropertiesSet() override;

private:
    Routine DelayCloseWindow();

    Ref<Text> m_StageSerialText, m_StageNameText;
    Ref<TextLocalization> m_TitleText;
    Ref<Button> m_CloseButton;  // takes all touches while the panel shows
    float m_Delay = 1.5f;  // seconds that the panel stays after its clip
    FIELDS_OF(APanelController, m_StageSerialText, m_StageNameText, m_TitleText, m_CloseButton, m_Delay)
};

}  // namespace Kestrune::UI
