// Ten chests at once: equipment.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/GetEquipProperties.hpp"

namespace Kestrune {

class GetEquipTenVC : public AWindowController<GetEquipTenProperties> {
    void AddListeners() override { m_BackBtn->onClick.AddListener(this, &GetEquipTenVC::UI_Close); }
    void OnPropertiesSet() override;

    Ref<Button> m_BackBtn;
    FIELDS_OF(AWindowController, m_BackBtn)
};

}  // namespace Kestrune
