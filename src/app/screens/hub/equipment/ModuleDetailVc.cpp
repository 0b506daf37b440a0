/*
 * Fills a window about one material from its table row and the player's stock, once each time the
 * properties are set; no listener follows a later change of the count.
 */
#include "app/screens/hub/equipment/ModuleDetailVc.hpp"

#include "config/DataManager.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune {

COMPONENT(ModuleDetailVc, WindowController)

SAMPLE_RECORD(ModuleDetailProperties& record) {
    record.userData = &DataManager::Instance().userDataProxy();
    std::vector<ItemBundle> materials;
    record.userData->GetOwnedTrainingMaterial(materials);
    // at() throws when the list is empty, so the sample needs a player who owns at least one
    // training material.
    record.itemBundle = materials.at(0);
    record.itemDef = DataManager::Instance().GetItemDef(record.itemBundle.itemType);
}

void ModuleDetailVc::OnPropertiesSet() {
    const ModuleDetailProperties& props = Properties();
    m_NameText->SetKey(props.itemDef->nameKey, true);
    m_DescText->SetKey(props.itemDef->desc, true);
    m_CountText->text = TextLocalization::FormatLocalization("module_count", props.userData->GetItemCount(props.itemBundle.itemType));
    CellIcon::OfItem(props.itemBundle.itemType).ShowIn(m_IconImage.get());
}

}  // namespace Kestrune
