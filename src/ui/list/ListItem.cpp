/*
 * Every change to an item passes through one notification, which tells the row first, provided it
 * is active, and then the event's listeners. Index, row, column and selection aren't kept as facts
 * here but asked of the owning list, so they stay right when other items come or go.
 */
#include "ui/list/ListItem.hpp"

#include "engine/core/Format.hpp"
#include "ui/list/UIListItemViewBase.hpp"
#include "ui/list/UIListView.hpp"

namespace Tillgrove::UI {

ListItem::ListItem(UIListView& owner) : owner_(&owner) {}

void ListItem::SetCustomObject(Payload object) {
    if (customObject_.IsSameAs(object)) return;
    // After the swap the parameter holds the former object, which keeps it readable for listeners
    // as the old value.
    std::swap(customObject_, object);
    NotifyPropertyChanged("customObject", customObject_, object);
}

void ListItem::NotifyPropertyChanged(std::string_view key, const Payload& newValue, const Payload& oldValue) {
    if (view_ && view_->isActiveAndEnabled()) view_->OnDataPropertyChanged(key);
    OnPropertyChanged.Invoke(key, newValue, oldValue);
}

int ListItem::ItemIndex() const { return owner_ ? owner_->ItemIndexOf(*this) : -1; }
int ListItem::RowIndex() const { return owner_ ? owner_->ItemLayoutIndexOf(*this)[1] : -1; }
int ListItem::ColIndex() const { return owner_ ? owner_->ItemLayoutIndexOf(*this)[0] : -1; }
bool ListItem::Selected() const { return owner_ && owner_->ItemInSelection(*this); }
SceneObject* ListItem::gameObject() const { return view_ ? &view_->object() : nullptr; }

std::string ListItem::ToString() const { return Format("{{itemIndex:{0}, caption:{1}, interactable:{2}}}", ItemIndex(), caption_, interactable_ ? "True" : "False"); }

}  // namespace Tillgrove::UI
