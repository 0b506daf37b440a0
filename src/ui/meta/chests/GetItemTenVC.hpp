// Ten chests at once: what fighters are improved with.
#pragma once
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/meta/chests/GetItemsProperties.hpp"

namespace Kestrune {

class GetItemTenVC : public AWindowController<GetItemTenProperties> {
    void OnPropertiesSet() override;
};

}  // namespace Kestrune
