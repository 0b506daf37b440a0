// Shows what a talent has gained, in a panel over the whole talents' screen. A touch anywhere closes it.
#pragma once
#include "app/screens/hub/talents/TalentUpgradeProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune {

class TalentUpgradeVC : public APanelController<TalentUpgradeProperties> {
    void AddListeners() override { m_CloseBtn->onClick.AddListener(this, &TalentUpgradeVC::CloseSelf); }
    void OnPropertiesSet() override;
    void CloseSelf();
    void ShowLevels();
    void ShowValues();

    Ref<Button> m_CloseBtn;
    Ref<Image> m_Bg, m_Icon;
    Ref<Text> m_TalentNameText, m_OldLvText, m_NewLvText, m_ParamNameText, m_OldParamText, m_NewParamText;
    Ref<RectTransform> m_LvArrowImg, m_LvChangeBox, m_ParamArrowImg, m_ParamChangeBox;
    FIELDS_OF(APanelController, m_CloseBtn, m_Bg, m_Icon, m_TalentNameText, m_OldLvText, m_NewLvText, m_ParamNameText, m_OldParamText, m_NewParamText, m_LvArrowImg,
              m_LvChangeBox, m_ParamArrowImg, m_ParamChangeBox)
};

}  // namespace Kestrune
