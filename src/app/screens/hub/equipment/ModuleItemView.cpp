/*
 * Draws one material's cell in a list: a committed item sets icon and count, a later notice the
 * count alone.
 */
#include "app/screens/hub/equipment/ModuleItemView.hpp"

#include "config/DataManager.hpp"
#include "engine/core/Format.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune::UI {

COMPONENT(ModuleItemView, UIListItemViewBase)

void ModuleItemView::OnCommitData(ListItem& item) {
    // Goes first, because UpdateCount() reads the item through Data() and not from this parameter.
    UIListItemViewBase::OnCommitData(item);
    CellIcon::OfItem(item.CustomObjectAs<ItemBundle>().itemType).ShowIn(m_IconImage.get());
    UpdateCount();
}

void ModuleItemView::UpdateCount() {
    m_CountText->text = Format("x{0}", DataManager::Instance().userDataProxy().GetItemCount(Data()->CustomObjectAs<ItemBundle>().itemType));
}

}  // namespace Kestrune::UI
