/*
 * Passes a single piece of equipment, with its chest type and the opener for the next chest, on to
 * the shared ChestResult.
 */
#include "app/screens/hub/chests/GetEquipVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(GetEquipVC, WindowController)

SAMPLE_RECORD(GetEquipProperties& record) {
    record.openChestType = OpenChestType::DiamondHighEquip;
    record.gotComp = GameController::userDataProxy().GenerateEquipEntity(104, 21);
    record.OpenChest = {&ProductController::Instance(), &ProductController::OpenChest};
}

void GetEquipVC::OnPropertiesSet() {
    const GetEquipProperties& props = Properties();
    // A window that returns from history shows nothing anew: Show would play the opening again and
    // could count one more chest in the row.
    if (showSource() != ShowSource::History && props.gotComp) result->Show(props.openChestType, ChestPrize::Of(*props.gotComp), props.OpenChest);
}

}  // namespace Kestrune
