// Materials, fighter parts or a gem out of a chest.
#pragma once
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/ChestResult.hpp"
#include "ui/meta/chests/GetItemsProperties.hpp"

namespace Kestrune {

class GetItemsChestView : public AWindowController<GetItemsProperties> {
    void OnPropertiesSet() override;

    Ref<ChestResult> result;
    FIELDS_OF(AWindowController, result)
};

}  // namespace Kestrune
