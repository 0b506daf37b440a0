// What a piece of equipment in the battle's shop does ("BattleEquipDetailView").
#pragma once
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/battle/shop/BattleEquipDetailProperties.hpp"
#include "ui/framework/screens/AWindowController.hpp"

namespace Kestrune::UI {

class BattleEquipDetailVC : public AWindowController<BattleEquipDetailProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    Ref<TextLocalization> m_NameText, m_DescText, m_AttrLevelInfoText, m_AttrPointValueText, m_AttrPointValueText2, m_AttrPointValueText3;
    Ref<Image> m_IconImage, m_StarImageTmpl;
    Ref<Text> m_LvText;
    Ref<Transform> m_StarGroup;
    Ref<Button> m_ConfirmBtn, m_CloseBtn;
    FIELDS_OF(AWindowController, m_NameText, m_DescText, m_AttrLevelInfoText, m_AttrPointValueText, m_AttrPointValueText2, m_AttrPointValueText3, m_IconImage, m_StarImageTmpl,
              m_LvText, m_StarGroup, m_ConfirmBtn, m_CloseBtn)
};

}  // namespace Kestrune::UI
