// What a piece of equipment in the battle's shop does.
#pragma once
#include "app/screens/battle/shop/BattleEquipDetailProperties.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/EquipInfo.hpp"

namespace Kestrune {

class BattleEquipDetailVC : public AWindowController<BattleEquipDetailProperties> {
    void OnPropertiesSet() override;

    Ref<EquipInfo> info;
    FIELDS_OF(AWindowController, info)
};

}  // namespace Kestrune
