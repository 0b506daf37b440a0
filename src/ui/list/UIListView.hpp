// A list of any length: only the rows that show exist. Every scrolling list of the game's screens is one.
//   m_List->Init();                                         // as often as the screen is shown
//   m_List->RemoveAllItems();
//   for (const auto& gift : gifts) m_List->AddItem("", gift);
//   m_List->onItemPointerClick.AddListener(this, &ShopVC::OnGiftClick);
// In a template it stands beside a ScrollRect. The content's ItemPanel shows by its layout group how rows lie; its children
// are samples, and the first one is the row unless m_ItemTemplate names another. Code may change items at any time:
// the rows follow in the same frame's LateUpdate.
#pragma once
#include <array>

#include "ui/list/ListArea.hpp"
#include "ui/list/ListCollection.hpp"
#include "ui/list/ListItem.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Tillgrove::UI {

struct ItemAnimParams {
    bool playEnterAnimAtCreate = true;  // rows that come into view spring into place, one after the other
    float intervalAvg = 0.02f;          // seconds between two of them
    FIELDS(playEnterAnimAtCreate, intervalAvg)
};

class UIListView : public Component {
public:
    static constexpr bool needsRect = true;

    using ListItem = UI::ListItem;
    using UIListItemViewBase = UI::UIListItemViewBase;
    using Item = std::shared_ptr<ListItem>;

    void Init();

    // --- Items ------------------------------------------------------------------------------------------
    const ListCollection<ListItem>& DataCollection() const { return items_; }
    Item AddItem(std::string caption, Payload customObject, bool interactable = true) {
        return AddItemAt(ItemCount(), std::move(caption), std::move(customObject), interactable);
    }
    Item AddItem(std::string caption, std::string content, std::string tag, bool interactable) {
        return AddItemAt(ItemCount(), std::move(caption), std::move(content), std::move(tag), interactable);
    }
    Item AddItem(std::string caption, std::string content, int32_t intTag, bool interactable) {
        return AddItemAt(ItemCount(), std::move(caption), std::move(content), intTag, interactable);
    }
    Item AddItem(int32_t intTag, Payload customObject, bool interactable = true) { return AddItemAt(ItemCount(), intTag, std::move(customObject), interactable); }
    Item AddItemAt(int index, std::string caption, Payload customObject, bool interactable = true);
    Item AddItemAt(int index, std::string caption, std::string content, std::string tag, bool interactable);
    Item AddItemAt(int index, std::string caption, std::string content, int32_t intTag, bool interactable);
    Item AddItemAt(int index, int32_t intTag, Payload customObject, bool interactable = true);
    void RemoveItem(const ListItem& item) { items_.RemoveAt(ItemIndexOf(item)); }
    void RemoveItem(int index) { items_.RemoveAt(index); }
    void RemoveAllItems() { items_.Clear(); }

    int ItemCount() const { return items_.size(); }
    Item GetItem(int index) const { return index >= 0 && index < ItemCount() ? items_[index] : nullptr; }
    int ItemIndexOf(const ListItem& item) const;            // -1: not in this list
    std::array<int, 2> ItemLayoutIndexOf(int index) const;  // column, row
    std::array<int, 2> ItemLayoutIndexOf(const ListItem& item) const { return ItemLayoutIndexOf(ItemIndexOf(item)); }

    // --- Selection: a touch selects a row, code may too -------------------------------------------------
    int SelectedIndex() const { return selected_.empty() ? -1 : selected_.front(); }
    const std::vector<int>& SelectedIndices() const { return selected_; }  // ascending
    Item SelectedItem() const { return GetItem(selected_.at(0)); }         // throws if none is selected
    std::vector<Item> SelectedItems() const;
    bool AllowMultipleSelection() const { return allowMultipleSelection_; }
    void SetAllowMultipleSelection(bool allow);
    void SelectItem(int index);
    void SelectItem(const ListItem& item) { SelectItem(ItemIndexOf(item)); }
    void DeselectItem(int index);
    void DeselectItem(const ListItem& item) { DeselectItem(ItemIndexOf(item)); }
    bool ItemInSelection(const ListItem& item) const { return IsSelected(ItemIndexOf(item)); }

    // --- Events -------------------------------------------------------------------------------------------
    Event<ListItem&> onItemPointerClick;  // after the selection has changed
    Event<ListItem&> onItemPointerDown, onItemPointerEnter, onItemPointerExit;
    Event<ListItem&> onItemCommit;                       // before a new row gets its item
    Event<ListItem&> onItemRemoveFromView;               // its row is about to be destroyed
    Event<int> onSelectChanged;                          // SelectedIndex
    Event<const std::vector<int>&> onFullInViewChanged;  // grids: which items show from edge to edge
    // For rows and screens among themselves; the list never raises it.
    Event<ListItem&, const std::string&, const Payload&> onItemCustomEvent;

    // --- Rows and scrolling -------------------------------------------------------------------------------
    UIListItemViewBase* ItemToView(const ListItem& item) const { return ItemIndexOf(item) < 0 ? nullptr : item.view(); }
    UIListItemViewBase* ItemToView(int index) const { return GetItem(index) ? GetItem(index)->view() : nullptr; }
    const std::vector<Item>& InViewItems() const { return inView_; }
    std::vector<int> InViewItemIndices() const;

    void ScrollTo(Vector2 normalizedPosition);  // (0, 1): the top left; takes effect when the rows are next brought up to date
    void ScrollTo(float x, float y) { ScrollTo(Vector2(x, y)); }
    void ScrollTo(int itemIndex) { ScrollTo(GetScrollNormalizedPosition(itemIndex)); }
    Vector2 GetScrollNormalizedPosition(int itemIndex) const { return layout_.NormalizedPositionOf(itemIndex); }
    Vector2 GetScrollRectPos() const { return area_.scroll ? area_.scroll->normalizedPosition() : Vector2(0, 1); }
    bool ScrollEnabled() const { return m_ScrollEnabled; }
    void SetScrollEnabled(bool enabled);
    void SetUpdateState() { needsUpdate_ = true; }
    void UpdateNow();  // now, instead of in LateUpdate

    LayoutSetting& Layout() { return layout_.setting; }  // changes count from the next update on
    Vector2 ItemSize() const { return layout_.setting.itemSize; }
    Vector2 ContentSize() const { return layout_.ContentSize(); }
    Vector2 ViewportSize() const { return layout_.viewport; }
    void RemeasureItemSize(int index);
    void SetItemSize(int index, Vector2 size);

    // The whole list.
    bool Interactable() const { return interactable_; }
    void SetInteractable(bool interactable);
    float Alpha() { return object().GetOrAdd<CanvasGroup>().alpha; }
    void SetAlpha(float alpha) { object().GetOrAdd<CanvasGroup>().alpha = alpha; }

    // Rows that show come or go one after the other; order below 0: from the last to the first.
    void PlayItemsEnterAnim(int order, std::string_view animTag = {});
    void PlayItemsExitAnim(int order, std::string_view animTag = {});

    void LateUpdate() override;
    void OnRectChanged() override { needsUpdate_ = true; }

private:
    friend class UI::UIListItemViewBase;

    Item Insert(int index, Item item);
    Item NewItem() { return std::make_shared<ListItem>(*this); }
    void OnCollectionChanged(ListChangedKind kind, const ListChangedValue<ListItem>& value);
    void MoveSelection(int index, int by);
    bool IsSelected(int index) const;
    void SetSelection(std::vector<int> selected);
    void TellSelection(const ListItem& item) const;
    void ClickItem(ListItem& item);

    // --- UIListView.Rows.cpp
    void TakeTemplate();
    void TakeRow();
    UIListItemViewBase* FindRow() const;
    void ShowRange(ListLayout::Range range);
    void DropRow(ListItem& item);
    void MakeRow(ListItem& item);
    void PlaceRow(int index);
    void TellFullyInView();
    void PlayInTurn(std::vector<Ref<UIListItemViewBase>> rows, void (UIListItemViewBase::*play)(float, std::string_view), int order, std::string_view tag);
    std::vector<Ref<UIListItemViewBase>> Rows() const;

    // Set in templates.
    Ref<UIListItemViewBase> m_ItemTemplate;
    LayoutSetting m_LayoutSetting;  // counts where no layout group shows how rows lie
    Vector2 m_ItemsOverflow{0};     // rows up to this far behind the viewport's end exist too
    bool m_ScrollEnabled = true;
    ItemAnimParams m_ItemAnimParam;
    bool allowSelectOnPointerClick = true;
    Ref<ScrollRect> m_ScrollRect;
    Ref<RectTransform> m_ScrollViewport, m_ScrollContent, m_ItemPanel;
    FIELDS(m_ItemTemplate, m_LayoutSetting, m_ItemsOverflow, m_ScrollEnabled, m_ItemAnimParam, allowSelectOnPointerClick, m_ScrollRect, m_ScrollViewport, m_ScrollContent,
           m_ItemPanel, onItemPointerClick, onSelectChanged)
    OPTIONAL(m_ItemTemplate, m_ScrollRect, m_ScrollViewport, m_ScrollContent, m_ItemPanel)

    ListCollection<ListItem> items_;
    std::vector<int> selected_;
    bool allowMultipleSelection_ = false;
    bool interactable_ = true;

    ListArea area_;
    ListLayout layout_;
    Ref<UIListItemViewBase> row_;  // never shown: all rows are copies of it, and it measures their sizes
    std::string rowName_;
    std::vector<Item> inView_;
    ListLayout::Range shown_, fullyInView_;
    std::optional<Vector2> scrollTo_;
    Vector2 lastOffset_{0};
    bool isInited_ = false, needsUpdate_ = false;
};

}  // namespace Tillgrove::UI

namespace Kestrune {
using Tillgrove::UI::UIListView;
}
