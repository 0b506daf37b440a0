/*
 * Keeps items, layout and selection in step. Once Init has run, a change to items_ arrives in
 * OnCollectionChanged, which adapts the layout, shifts the selected indices and sets needsUpdate_,
 * so that the rows follow in a later update. The selection is held as indices in rising order, not
 * as items, and several methods rely on that order.
 */
#include "ui/list/UIListView.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"

namespace Tillgrove::UI {

COMPONENT(UIListView, Component)

void UIListView::Init() {
    needsUpdate_ = true;
    // A second call does no more than ask for an update.
    if (std::exchange(isInited_, true)) return;
    TakeTemplate();
    // Items added before Init were not heard of, so they are counted and measured here. The
    // listener is attached afterwards, which keeps them from being counted twice.
    layout_.SetCount(ItemCount());
    for (int i = 0; i < ItemCount(); ++i) RemeasureItemSize(i);
    items_.OnListChanged.AddListener(this, &UIListView::OnCollectionChanged);
    area_.Fit(layout_);
}

// --- Items -----------------------------------------------------------------------------------------------

UIListView::Item UIListView::AddItemAt(int index, std::string caption, Payload customObject, bool interactable) {
    // The item is filled before it is inserted, because inserting may measure it at once.
    const Item item = NewItem();
    item->SetCaption(std::move(caption));
    item->SetCustomObject(std::move(customObject));
    item->SetInteractable(interactable);
    return Insert(index, item);
}

UIListView::Item UIListView::AddItemAt(int index, std::string caption, std::string content, std::string tag, bool interactable) {
    const Item item = NewItem();
    item->SetCaption(std::move(caption));
    item->SetContent(std::move(content));
    item->SetTag(std::move(tag));
    item->SetInteractable(interactable);
    return Insert(index, item);
}

UIListView::Item UIListView::AddItemAt(int index, std::string caption, std::string content, int32_t intTag, bool interactable) {
    const Item item = NewItem();
    item->SetCaption(std::move(caption));
    item->SetContent(std::move(content));
    item->SetIntTag(intTag);
    item->SetInteractable(interactable);
    return Insert(index, item);
}

UIListView::Item UIListView::AddItemAt(int index, int32_t intTag, Payload customObject, bool interactable) {
    const Item item = NewItem();
    item->SetIntTag(intTag);
    item->SetCustomObject(std::move(customObject));
    item->SetInteractable(interactable);
    return Insert(index, item);
}

UIListView::Item UIListView::Insert(int index, Item item) {
    if (index == ItemCount()) items_.Add(item);
    else items_.Insert(index, item);
    return item;
}

int UIListView::ItemIndexOf(const ListItem& item) const {
    // lastIndex_ is only a guess: it holds if this very item is still found there, and the list is
    // searched only if not. Inserts and removals therefore needn't correct it.
    if (GetItem(item.lastIndex_).get() != &item) item.lastIndex_ = items_.IndexOf(item);
    return item.lastIndex_;
}

std::array<int, 2> UIListView::ItemLayoutIndexOf(int index) const {
    if (!GetItem(index)) return {-1, -1};
    const int perLine = layout_.ItemsInLine(), line = index / perLine, along = index % perLine;
    return layout_.axis() == 1 ? std::array{along, line} : std::array{line, along};
}

void UIListView::OnCollectionChanged(ListChangedKind kind, const ListChangedValue<ListItem>& value) {
    needsUpdate_ = true;
    // The layout is changed before the selection, whose listeners may already ask for places by
    // the new indices.
    switch (kind) {
        case ListChangedKind::Add:
        case ListChangedKind::Insert:
            layout_.Insert(value.index, layout_.setting.autoItemSize && row_ ? row_->MeasureSize(*value.data) : Vector2(0));
            return MoveSelection(value.index, 1);
        case ListChangedKind::Remove: layout_.Remove(value.index); return MoveSelection(value.index, -1);
        case ListChangedKind::Clear: layout_.Clear(); return SetSelection({});
    }
}

// --- Selection -------------------------------------------------------------------------------------------

std::vector<UIListView::Item> UIListView::SelectedItems() const {
    std::vector<Item> items;
    for (const int index : selected_) items.push_back(GetItem(index));
    return items;
}

// An item that isn't in the list has index -1, which is never selected.
bool UIListView::IsSelected(int index) const { return index >= 0 && Contains(selected_, index); }

void UIListView::SetSelection(std::vector<int> selected) {
    selected_ = std::move(selected);
    onSelectChanged.Invoke(SelectedIndex());
}

// An item came (by 1) or went (by -1): the same items stay selected.
void UIListView::MoveSelection(int index, int by) {
    // The last entry is the highest, so if it lies before the index nothing has to move.
    if (selected_.empty() || selected_.back() < index) return;
    std::vector<int> moved = selected_;
    // Has to precede the shift: with 2 and 3 selected, removing item 3 would otherwise leave 2
    // twice. With 2 and 5 selected, removing item 2 leaves 4, and inserting at 3 gives 2 and 6.
    if (by < 0) std::erase(moved, index);
    for (int& selected : moved)
        if (selected >= index) selected += by;
    SetSelection(std::move(moved));
}

void UIListView::SelectItem(int index) {
    if (!GetItem(index) || IsSelected(index)) return;
    // With single selection the former choice is dropped by starting from an empty list.
    std::vector<int> selected = allowMultipleSelection_ ? selected_ : std::vector<int>();
    // Inserted in order, as MoveSelection depends on it.
    selected.insert(std::lower_bound(selected.begin(), selected.end(), index), index);
    selected_ = std::move(selected);
    // Goes through a copy, since a row's reaction may change what is in view. Telling all rows
    // also reaches the one that just lost its selection.
    for (const Item& item : std::vector(inView_)) TellSelection(*item);
    onSelectChanged.Invoke(SelectedIndex());
}

void UIListView::DeselectItem(int index) {
    if (!IsSelected(index)) return;
    std::erase(selected_, index);
    for (const Item& item : std::vector(inView_)) TellSelection(*item);
    onSelectChanged.Invoke(SelectedIndex());
}

void UIListView::SetAllowMultipleSelection(bool allow) {
    // Items are deselected from the highest index down, so of 1, 4 and 6 only 1 stays, and
    // listeners hear of each step.
    allowMultipleSelection_ = allow;
    while (!allow && selected_.size() > 1) DeselectItem(selected_.back());
}

void UIListView::TellSelection(const ListItem& item) const {
    // An item out of view is skipped; ShowRange tells its row when it comes into view.
    if (item.view()) item.view()->object().Send(ItemInSelection(item) ? "OnItemSelect" : "OnItemDeselect");
}

void UIListView::ClickItem(ListItem& item) {
    if (allowSelectOnPointerClick) {
        // A click on a selected item deselects it only with multiple selection; otherwise
        // SelectItem returns early and it stays selected.
        if (allowMultipleSelection_ && ItemInSelection(item)) DeselectItem(item);
        else SelectItem(item);
    }
    // Raised last, so that listeners find the selection already up to date.
    onItemPointerClick.Invoke(item);
}

void UIListView::SetInteractable(bool interactable) {
    interactable_ = interactable;
    CanvasGroup& group = object().GetOrAdd<CanvasGroup>();
    // Acts on the list's own group; the items keep their interactable values, and nothing turns
    // pale as a single row does.
    group.SetInteractable(interactable);
    group.SetBlocksRaycasts(interactable);
}

}  // namespace Tillgrove::UI
