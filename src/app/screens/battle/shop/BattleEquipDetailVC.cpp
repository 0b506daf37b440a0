/*
 * Shows the piece of equipment given in the properties, or leaves the view alone without one; the
 * sample record takes the first piece on offer, if any.
 */
#include "app/screens/battle/shop/BattleEquipDetailVC.hpp"

#include "stage/controller/StageController.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(BattleEquipDetailVC, WindowController)

SAMPLE_RECORD(BattleEquipDetailProperties& record) {
    EquipData::CompEntities offered;
    StageController::Instance()->battleData.SelectEntryEquipEntities(offered);
    record.compEntity = offered.empty() ? nullptr : offered.front();
}

void BattleEquipDetailVC::OnPropertiesSet() {
    if (Properties().compEntity) info->Show(*Properties().compEntity);
}

}  // namespace Kestrune
