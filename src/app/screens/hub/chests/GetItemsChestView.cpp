/*
 * Passes a single prize that is not bound to equipment, with its chest type and the opener for the
 * next chest, on to the shared ChestResult.
 */
#include "app/screens/hub/chests/GetItemsChestView.hpp"

#include "app/hub/ProductController.hpp"
#include "config/DataManager.hpp"
#include "config/tables/GemConfig.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(GetItemsChestView, WindowController)

SAMPLE_RECORD(GetItemsProperties& record) {
    record.openChestType = OpenChestType::DiamondGemBox;
    record.itemDropBundles = {{.gemId = DataManager::Instance().gemConfig->gemDefDic.begin()->first, .gemCount = 1}};
    record.OpenChest = {&ProductController::Instance(), &ProductController::OpenChest};
}

void GetItemsChestView::OnPropertiesSet() {
    const GetItemsProperties& props = Properties();
    // Only the first bundle is shown. Coming back from history must not call Show, which would
    // replay the opening and could raise the count of chests in a row.
    if (showSource() != ShowSource::History && !props.itemDropBundles.empty()) result->Show(props.openChestType, props.itemDropBundles.front(), props.OpenChest);
}

}  // namespace Kestrune
