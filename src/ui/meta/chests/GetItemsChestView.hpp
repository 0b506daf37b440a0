// Materials, fighter parts or a gem out of a chest.
#pragma once
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/ChestResult.hpp"
#include "ui/meta/chests/GetItemsProperties.hpp"

namespace Kestrune {

class GetItemsChestView : public AWindowController<GetItemsProperties> {
    void AddListeners() override { m_BackBtn->onClick.AddListener(this, &GetItemsChestView::UI_Close); }
    void OnPropertiesSet() override;

    Ref<ChestResult> result;
    Ref<Button> m_BackBtn;
    FIELDS_OF(AWindowController, result, m_BackBtn)
};

}  // namespace Kestrune
