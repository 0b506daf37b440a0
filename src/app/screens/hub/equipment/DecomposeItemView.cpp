/*
 * Shows one returned item as an icon with its count, 20 pieces as "x20". The base class takes the
 * item first, then the bundle is read from it.
 */
#include "app/screens/hub/equipment/DecomposeItemView.hpp"

#include "config/tables/Bundles.hpp"
#include "engine/core/Format.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune::UI {

COMPONENT(DecomposeItemView, UIListItemViewBase)

void DecomposeItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    const auto bundle = item.CustomObjectAs<ItemBundle>();
    CellIcon::OfItem(bundle.itemType).ShowIn(m_IconImage.get());
    m_CountText->text = Format("x{0}", bundle.itemCount);
}

}  // namespace Kestrune::UI
