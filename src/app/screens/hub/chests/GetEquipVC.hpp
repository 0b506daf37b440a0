// A piece of equipment out of a chest.
#pragma once
#include "app/screens/hub/chests/ChestResult.hpp"
#include "app/screens/hub/chests/GetEquipProperties.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class GetEquipVC : public AWindowController<GetEquipProperties> {
    void OnPropertiesSet() override;

    Ref<ChestResult> result;
    FIELDS_OF(AWindowController, result)
};

}  // namespace Kestrune
