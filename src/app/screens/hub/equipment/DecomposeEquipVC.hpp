// Asks whether a piece of equipment goes back to the first level of its rating, and shows what comes back for it.
#pragma once
#include "app/screens/hub/equipment/DecomposeEquipProperties.hpp"
#include "engine/ui/Button.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune {

class DecomposeEquipVC : public AWindowController<DecomposeEquipProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnOkBtnClick() { Properties().userData->DecomposeEquipComp(Properties().entities); }
    void OnEquipDecomposed(const EquipData::DecomposeData& data);

    Ref<Button> m_OkBtn;
    Ref<UIListView> listView;
    FIELDS_OF(AWindowController, m_OkBtn, listView)
};

}  // namespace Kestrune
