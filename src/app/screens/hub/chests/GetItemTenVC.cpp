/*
 * Converts the ten item bundles into drop bundles, in their order, and spreads them over the
 * window's prize places.
 */
#include "app/screens/hub/chests/GetItemTenVC.hpp"

#include "app/screens/hub/chests/ChestPrize.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune {

COMPONENT(GetItemTenVC, WindowController)

SAMPLE_RECORD(GetItemTenProperties& record) {
    // Entries 0, 3, 6 and 9 are fighter pieces, the others modules, with amounts from 4 to 13.
    for (int32_t i = 0; i < 10; ++i) record.itemBundles.emplace_back(i % 3 ? ItemType::FighterModule : ItemType::FighterPiece3, 4 + i);
}

void GetItemTenVC::OnPropertiesSet() {
    std::vector<ItemDropBundle> prizes;
    for (const ItemBundle& item : Properties().itemBundles) prizes.push_back(item.ToItemDropBundle());
    ChestPrize::ShowAll(object(), prizes);
}

}  // namespace Kestrune
