/*
 * Shows one piece of equipment from the properties, with two buttons that both just close the
 * window. The sample record takes its piece from the current battle.
 */
#include "ui/battle/shop/BattleEquipDetailVC.hpp"

#include "stage/controller/StageController.hpp"
#include "ui/framework/screens/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(BattleEquipDetailVC, WindowController)

static const SampleRecord<BattleEquipDetailProperties> sample([](BattleEquipDetailProperties& record) {
    EquipData::CompEntities offered;
    StageController::Instance()->battleData.SelectEntryEquipEntities(offered);
    // With nothing on offer the sample has no piece, which OnPropertiesSet allows for.
    record.compEntity = offered.empty() ? nullptr : offered.front();
});

void BattleEquipDetailVC::AddListeners() {
    m_ConfirmBtn->onClick.AddListener(this, &BattleEquipDetailVC::UI_Close);
    m_CloseBtn->onClick.AddListener(this, &BattleEquipDetailVC::UI_Close);
}

void BattleEquipDetailVC::OnPropertiesSet() {
    // Without a piece, info is left as it was.
    if (Properties().compEntity) info->Show(*Properties().compEntity);
}

}  // namespace Kestrune
