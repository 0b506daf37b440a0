// A piece of equipment out of a chest.
#pragma once
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/ChestResult.hpp"
#include "ui/meta/chests/GetEquipProperties.hpp"

namespace Kestrune {

class GetEquipVC : public AWindowController<GetEquipProperties> {
    void OnPropertiesSet() override;

    Ref<ChestResult> result;
    FIELDS_OF(AWindowController, result)
};

}  // namespace Kestrune
