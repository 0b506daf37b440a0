/*
 * Turns the ten pieces of equipment into prize bundles and lets ChestPrize lay them out over the
 * window's places.
 */
#include "app/screens/hub/chests/GetEquipTenVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/screens/hub/chests/ChestPrize.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(GetEquipTenVC, WindowController)

SAMPLE_RECORD(GetEquipTenProperties& record) {
    for (int32_t i = 0; i < 10; ++i) record.gotComps.push_back(GameController::userDataProxy().GenerateEquipEntity(101, 1 + 3 * i));
}

void GetEquipTenVC::OnPropertiesSet() {
    std::vector<ItemDropBundle> prizes;
    // Empty pointers are left out, so the pieces after them move up and no gap appears.
    for (const auto& piece : Properties().gotComps)
        if (piece) prizes.push_back(ChestPrize::Of(*piece));
    ChestPrize::ShowAll(object(), prizes);
}

}  // namespace Kestrune
