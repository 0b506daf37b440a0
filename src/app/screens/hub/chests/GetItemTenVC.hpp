// Ten chests at once: materials that improve fighters.
#pragma once
#include "app/screens/hub/chests/GetItemsProperties.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class GetItemTenVC : public AWindowController<GetItemTenProperties> {
    void OnPropertiesSet() override;
};

}  // namespace Kestrune
