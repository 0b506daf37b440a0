// Ten chests at once: equipment.
#pragma once
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/GetEquipProperties.hpp"

namespace Kestrune {

class GetEquipTenVC : public AWindowController<GetEquipTenProperties> {
    void OnPropertiesSet() override;
};

}  // namespace Kestrune
