/*
 * Lists what the chosen pieces would give back and, after the OK button has asked for it, waits
 * for the event that they were set back. Then the window closes and the returned items are shown
 * as a reward.
 */
#include "app/screens/hub/equipment/DecomposeEquipVC.hpp"

#include "app/hub/GameController.hpp"
#include "config/tables/BaseConfig.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(DecomposeEquipVC, WindowController)

SAMPLE_RECORD(DecomposeEquipProperties& record) {
    record.userData = &GameController::userDataProxy();
    EquipData::CompEntities pieces;
    record.userData->GetOwnedEquipEntities(pieces);
    // Takes the first owned piece that would give anything back; once entities is filled, the rest
    // are passed over.
    for (const auto& piece : pieces)
        if (record.entities.empty() && !record.userData->GetDecomposeItemBundle(false, {piece}).empty()) record.entities = {piece};
}

void DecomposeEquipVC::AddListeners() { m_OkBtn->onClick.AddListener(this, &DecomposeEquipVC::OnOkBtnClick); }

void DecomposeEquipVC::OnPropertiesSet() {
    const DecomposeEquipProperties& props = Properties();
    Listen(&props.userData->onEquipDecomposed, &DecomposeEquipVC::OnEquipDecomposed);
    listView->Init();
    listView->RemoveAllItems();
    for (const ItemBundle& item : props.userData->GetDecomposeItemBundle(false, props.entities)) listView->AddItem("", item, false);
}

// The event may arrive when the window is no longer showing. Then there is nothing to close, but
// the player still sees what he got.
void DecomposeEquipVC::OnEquipDecomposed(const EquipData::DecomposeData& data) {
    if (showing()) UI_Close();
    GameController::Instance().ShowRewardWindow(DataManager::Instance().baseConfig->GetItemDropDefFromItemBundle(data.returnItems));
}

}  // namespace Kestrune
