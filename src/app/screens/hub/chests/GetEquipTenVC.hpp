// Ten chests at once: equipment.
#pragma once
#include "app/screens/hub/chests/GetEquipProperties.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class GetEquipTenVC : public AWindowController<GetEquipTenProperties> {
    void OnPropertiesSet() override;
};

}  // namespace Kestrune
