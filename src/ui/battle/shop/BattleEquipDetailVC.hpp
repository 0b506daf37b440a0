// What a piece of equipment in the battle's shop does.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/battle/shop/BattleEquipDetailProperties.hpp"
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/items/EquipInfo.hpp"

namespace Kestrune {

class BattleEquipDetailVC : public AWindowController<BattleEquipDetailProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;

    Ref<EquipInfo> info;
    Ref<Button> m_ConfirmBtn, m_CloseBtn;
    FIELDS_OF(AWindowController, info, m_ConfirmBtn, m_CloseBtn)
};

}  // namespace Kestrune
