// Ten chests at once: what fighters are improved with.
#pragma once
#include "engine/ui/Button.hpp"
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/GetItemsProperties.hpp"

namespace Kestrune {

class GetItemTenVC : public AWindowController<GetItemTenProperties> {
    void AddListeners() override { m_BackBtn->onClick.AddListener(this, &GetItemTenVC::UI_Close); }
    void OnPropertiesSet() override;

    Ref<Button> m_BackBtn;
    FIELDS_OF(AWindowController, m_BackBtn)
};

}  // namespace Kestrune
