// The list's rows: which exist, where they lie, how they come and go.
#include <algorithm>
#include <cmath>
#include <numbers>
#include <numeric>

#include "ui/list/UIListView.hpp"

namespace Tillgrove::UI {

// --- What the template brings ----------------------------------------------------------------------------

void UIListView::TakeTemplate() {
    area_.scroll = m_ScrollRect;
    area_.viewport = m_ScrollViewport;
    area_.content = m_ScrollContent;
    area_.panel = m_ItemPanel;
    // The layout gets its own copy, in which TakeRow may replace the item size.
    layout_.setting = m_LayoutSetting;
    area_.Take(object(), layout_.setting);
    if (area_.scroll) area_.scroll->SetEnabled(m_ScrollEnabled);
    // Without a row, row_ stays null: items are still counted and laid out, but ShowRange makes
    // nothing for them.
    if (FindRow()) TakeRow();
    else Log::Error("list " + name() + ": there is no row to show its items with");
    // Comes last, because FindRow searches the samples and TakeRow clones what it finds there.
    area_.RemoveSamples();
}

UIListItemViewBase* UIListView::FindRow() const {
    if (m_ItemTemplate) return m_ItemTemplate.get();
    for (const Ref<SceneObject>& sample : area_.samples)
        if (auto* row = sample->Get<UIListItemViewBase>()) return row;
    return nullptr;
}

void UIListView::TakeRow() {
    UIListItemViewBase& drawn = *FindRow();
    SceneObject& store = SceneObject::CreateRect("Row", area_.content.get());
    // Switched off before the clone goes in, so that the kept row doesn't appear in the list.
    store.SetActive(false);
    row_ = &Clone(drawn, &store.transform());
    row_->object().SetActive(false);
    rowName_ = drawn.name();
    row_->object().SetName(rowName_ + "Typical");
    // Hides a template that lies inside this list; one from elsewhere is left as it is.
    if (drawn.transform().IsAtOrBelow(transform())) drawn.object().SetActive(false);
    RectTransform& rect = *row_->transform().asRect();
    LayoutSetting& setting = layout_.setting;
    // The drawn size wins over the setting except in grids, which keep their cell size. Init calls
    // SetCount only after this, since that copies the size for each item.
    if (setting.layoutMode != LayoutSetting::LayoutMode::Grid && rect.size().x > 0 && rect.size().y > 0) setting.itemSize = rect.size();
    ListArea::Place(rect, Vector2(0), setting.itemSize);
}

// --- Bringing up to date -----------------------------------------------------------------------------------

void UIListView::LateUpdate() {
    // Scrolling is noticed by comparing offsets, once a frame.
    if (isInited_ && (needsUpdate_ || area_.Offset() != lastOffset_)) UpdateNow();
}

void UIListView::UpdateNow() {
    if (!isInited_) return;
    // Cleared before the work starts, so a change that a listener makes during the update sets it
    // again and is handled by a later one.
    const bool isChanged = std::exchange(needsUpdate_, false);
    if (isChanged) area_.Fit(layout_);
    // Follows Fit, because a normalized position means a place only in relation to the content's
    // new size. The offset is read after both.
    if (scrollTo_) area_.ScrollTo(layout_, *std::exchange(scrollTo_, std::nullopt));
    lastOffset_ = area_.Offset();
    const ListLayout::Range range = layout_.InView(lastOffset_, layout_.setting.layoutMode == LayoutSetting::LayoutMode::Vertical ? m_ItemsOverflow.y : 0);
    if (isChanged || range != shown_) ShowRange(range);
    if (layout_.setting.layoutMode == LayoutSetting::LayoutMode::Grid) TellFullyInView();
}

void UIListView::ShowRange(ListLayout::Range range) {
    shown_ = range;
    // The range comes from layout_, so its count has to agree with items_ here;
    // OnCollectionChanged keeps them in step.
    std::vector<Item> shown(items_.begin() + range.first, items_.begin() + range.end);
    const bool isChanged = shown != inView_;
    std::vector<Item> gone = std::exchange(inView_, shown);  // all found before the first one goes: who hears of that may change the list
    // Items in both ranges keep their rows: going from 0-4 to 2-6 drops the rows of 0 and 1 and
    // makes those of 5 and 6.
    std::erase_if(gone, [&](const Item& item) { return std::find(shown.begin(), shown.end(), item) != shown.end(); });
    for (const Item& item : gone) DropRow(*item);
    std::vector<Ref<UIListItemViewBase>> made;
    for (const Item& item : shown) {
        if (!item->view() && row_) {
            MakeRow(*item);
            made.push_back(item->view());
        }
    }
    // Rows that stayed are placed too, as an insert or a new size before them may have moved them.
    for (int index = range.first; index < range.end; ++index) PlaceRow(index);
    if (m_ItemAnimParam.playEnterAnimAtCreate) PlayInTurn(std::move(made), &UIListItemViewBase::PlayEnterAnim, 1, {});
    if (!isChanged) return;
    // New rows don't know yet whether they are selected; those that stayed are told again along
    // with them.
    for (const Item& item : shown) TellSelection(*item);
}

void UIListView::MakeRow(ListItem& item) {
    UIListItemViewBase& row = Clone(*row_, area_.panel.get());
    const Ref<SceneObject> object = &row.object();
    object->SetName(rowName_ + '_' + item.Caption());
    // Names the base class, so this only links item and row. PlaceRow and the listeners need that
    // link; the row's own version follows through Send at the end, and linking the same pair twice
    // changes nothing.
    row.UIListItemViewBase::OnCommitData(item);
    PlaceRow(ItemIndexOf(item));
    object->SetActive(true);
    onItemCommit.Invoke(item);
    // A listener of onItemCommit may have destroyed the row.
    if (object) object->Send("OnCommitData", MakeArgument(item));
}

void UIListView::DropRow(ListItem& item) {
    const Ref<UIListItemViewBase> row = item.view();
    if (!row) return;
    row->object().SetActive(false);
    // Listeners can still reach the hidden row through the item, and may destroy it themselves,
    // hence the test that follows.
    onItemRemoveFromView.Invoke(item);
    if (row) Destroy(&row->object());
}

void UIListView::PlaceRow(int index) {
    const Item item = GetItem(index);
    if (!item || !item->view()) return;
    RectTransform& rect = *item->view()->transform().asRect();
    ListArea::Place(rect, layout_.PlaceOf(index), layout_.SizeOf(index));
    // Children are kept in the order of the items: when the view starts at item 4, item 6 becomes
    // child 2. That is why ShowRange sets shown_ before it places anything.
    if (rect.siblingIndex() != index - shown_.first) rect.SetSiblingIndex(index - shown_.first);
}

std::vector<int> UIListView::InViewItemIndices() const {
    std::vector<int> indices;
    for (const Item& item : inView_) indices.push_back(ItemIndexOf(*item));
    return indices;
}

void UIListView::TellFullyInView() {
    const ListLayout::Range range = layout_.FullyInView(lastOffset_);
    if (range == fullyInView_) return;
    fullyInView_ = range;
    std::vector<int> indices(size_t(range.end - range.first));
    std::iota(indices.begin(), indices.end(), range.first);
    onFullInViewChanged.Invoke(indices);
}

// --- Scrolling and sizes -------------------------------------------------------------------------------------

void UIListView::ScrollTo(Vector2 normalizedPosition) {
    // Only noted here; UpdateNow applies it once items added in the meantime are part of the
    // content's size. A later call replaces an earlier one.
    scrollTo_ = normalizedPosition;
    needsUpdate_ = true;
}

void UIListView::SetScrollEnabled(bool enabled) {
    m_ScrollEnabled = enabled;
    if (area_.scroll) area_.scroll->SetEnabled(enabled);
}

void UIListView::RemeasureItemSize(int index) {
    // The kept row does the measuring, so items out of view can be measured too.
    if (layout_.setting.autoItemSize && row_ && GetItem(index)) SetItemSize(index, row_->MeasureSize(*GetItem(index)));
}

void UIListView::SetItemSize(int index, Vector2 size) {
    layout_.SetSize(index, size);
    needsUpdate_ = true;
}

// --- Coming and going ------------------------------------------------------------------------------------------

std::vector<Ref<UIListItemViewBase>> UIListView::Rows() const {
    std::vector<Ref<UIListItemViewBase>> rows;
    for (const Item& item : inView_) rows.push_back(item->view());
    return rows;
}

void UIListView::PlayItemsEnterAnim(int order, std::string_view animTag) {
    for (int index = shown_.first; index < shown_.end; ++index) PlaceRow(index);  // an exit animation may have moved the rows away
    PlayInTurn(Rows(), &UIListItemViewBase::PlayEnterAnim, order, animTag);
}

void UIListView::PlayItemsExitAnim(int order, std::string_view animTag) { PlayInTurn(Rows(), &UIListItemViewBase::PlayExitAnim, order, animTag); }

// The first rows follow each other fast, the last ones slowly.
void UIListView::PlayInTurn(std::vector<Ref<UIListItemViewBase>> rows, void (UIListItemViewBase::*play)(float, std::string_view), int order, std::string_view tag) {
    // Only the sign of the order counts; a negative one lets the last row start first.
    if (order < 0) std::reverse(rows.begin(), rows.end());
    const auto count = float(rows.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        const float share = float(i + 1) / count;
        // With 4 rows and an average interval of 0.1 the delays are about 0.02, 0.09, 0.18 and
        // 0.3. A single row starts at once, as count - 1 is 0.
        const float delay = m_ItemAnimParam.intervalAvg * (count - 1) * (1 - std::cos(share * std::numbers::pi_v<float> / 2));
        if (rows[i]) ((*rows[i]).*play)(delay, tag);
    }
}

}  // namespace Tillgrove::UI
