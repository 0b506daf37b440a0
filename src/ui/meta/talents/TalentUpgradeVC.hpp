// Shows what a talent has gained. A panel over everything of the talents' screen; a touch anywhere closes it, but for the button
// that learns the next one: the panel stays for that.
#pragma once
#include "engine/animation/Animation.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/screens/APanelController.hpp"
#include "ui/meta/talents/TalentUpgradeProperties.hpp"

namespace Kestrune {

class TalentUpgradeVC : public APanelController<TalentUpgradeProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void CloseSelf();
    void ShowLevels();
    void ShowValues();
    void CountValue(float share);

    Ref<Button> m_CloseBtn, nextBtn;
    Ref<Image> m_Bg, m_Icon;
    Ref<Text> m_TalentNameText, m_OldLvText, m_NewLvText, m_ParamNameText, m_OldParamText, m_NewParamText, costStarText;
    Ref<RectTransform> m_LvArrowImg, m_LvChangeBox, m_ParamArrowImg, m_ParamChangeBox;
    FIELDS_OF(APanelController, m_CloseBtn, nextBtn, m_Bg, m_Icon, m_TalentNameText, m_OldLvText, m_NewLvText, m_ParamNameText, m_OldParamText, m_NewParamText,
              costStarText, m_LvArrowImg, m_LvChangeBox, m_ParamArrowImg, m_ParamChangeBox)
};

}  // namespace Kestrune
