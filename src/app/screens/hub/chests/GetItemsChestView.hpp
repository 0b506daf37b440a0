// Materials, fighter parts or a gem out of a chest.
#pragma once
#include "app/screens/hub/chests/ChestResult.hpp"
#include "app/screens/hub/chests/GetItemsProperties.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class GetItemsChestView : public AWindowController<GetItemsProperties> {
    void OnPropertiesSet() override;

    Ref<ChestResult> result;
    FIELDS_OF(AWindowController, result)
};

}  // namespace Kestrune
