/*
 * Fills list rows that show a reward's picture beside its count. Both views run the base class's
 * commit first and let CountOf pick the number that belongs to the kind of drop.
 */
#include "ui/items/RewardRow.hpp"

#include "config/tables/Bundles.hpp"
#include "engine/core/Format.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune::UI {

COMPONENT(RewardViewItemInfo, UIListItemViewBase)
COMPONENT(RewardConfItemView, UIListItemViewBase)

namespace {

// Each kind keeps its number in a field of its own, so the kind is tested first; a fighter counts
// as 1.
int32_t CountOf(const ItemDropBundle& bundle) {
    return bundle.isFighter() ? 1 : bundle.isEquip() ? bundle.equipCount : bundle.isGem() ? bundle.gemCount : bundle.itemCount;
}

}  // namespace

void RewardViewItemInfo::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    const bool isDrop = item.IntTag() == dropBundleTag;
    // Only the bundle that the tag names is cast; the other stays default.
    const ItemDropBundle drop = isDrop ? item.CustomObjectAs<ItemDropBundle>() : ItemDropBundle();
    const ItemBundle bundle = isDrop ? ItemBundle() : item.CustomObjectAs<ItemBundle>();
    (isDrop ? CellIcon::Of(drop) : CellIcon::OfItem(bundle.itemType)).ShowIn(m_IconImage.get());
    m_CountText->text = Format("+{0}", isDrop ? CountOf(drop) : bundle.itemCount);
}

void RewardConfItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    const ItemDropBundle drop = item.CustomObjectAs<ItemRewardConf>().ToItemDropBundle();
    const CellIcon icon = CellIcon::Of(drop);
    // Without a known icon, both picture and text stay as they are.
    if (!icon.isKnown()) return;
    icon.ShowIn(m_IconImage.get());
    m_CountText->text = Format("x{0}", CountOf(drop));
}

}  // namespace Kestrune::UI
