// A piece of equipment out of a chest.
#pragma once
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/ChestResult.hpp"
#include "ui/meta/chests/GetEquipProperties.hpp"

namespace Kestrune {

class GetEquipVC : public AWindowController<GetEquipProperties> {
    void AddListeners() override { m_BackBtn->onClick.AddListener(this, &GetEquipVC::UI_Close); }
    void OnPropertiesSet() override;

    Ref<ChestResult> result;
    Ref<Button> m_BackBtn;
    FIELDS_OF(AWindowController, result, m_BackBtn)
};

}  // namespace Kestrune
