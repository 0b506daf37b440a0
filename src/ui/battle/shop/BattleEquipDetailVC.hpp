// What a piece of equipment in the battle's shop does.
#pragma once
#include "ui/battle/shop/BattleEquipDetailProperties.hpp"
#include "ui/framework/screens/AWindowController.hpp"
#include "ui/items/EquipInfo.hpp"

namespace Kestrune {

class BattleEquipDetailVC : public AWindowController<BattleEquipDetailProperties> {
    void OnPropertiesSet() override;

    Ref<EquipInfo> info;
    FIELDS_OF(AWindowController, info)
};

}  // namespace Kestrune
