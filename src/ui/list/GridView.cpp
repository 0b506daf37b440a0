/*
 * Keeps live cells only for the part of a grid that is in view. Take reads the drawn template
 * once; Init and Reload set the count and fit the content; Show then finds the indexes in view,
 * parks the cells that left, and takes, places and fills new ones. LateUpdate repeats Show when
 * the scroll offset or the rect has changed. A cell is either in cells_ under its index or
 * inactive in parked_, where TakeCell looks first.
 */
#include "ui/list/GridView.hpp"

#include <algorithm>

#include "engine/core/Numbers.hpp"

namespace Kestrune::UI {

COMPONENT(GridView, Component)

void GridView::Take() {
    if (std::exchange(isInited_, true)) return;
    // Defaults for a template without a layout group; area_.Take overwrites them with what it
    // finds.
    layout_.setting.layoutMode = Tillgrove::UI::LayoutSetting::LayoutMode::Grid;
    layout_.setting.startAxis = GridLayoutGroup::Axis::Horizontal;
    // Has to be read before area_.Take, which destroys the group. A grid that fills rows but sets
    // only their number, say 2 rows and 0 columns, has 2 fixed lines.
    if (const auto* group = object().FindBelow<GridLayoutGroup>(true)) {
        startCorner_ = group->startCorner;
        const bool fillsRows = group->startAxis == GridLayoutGroup::Axis::Horizontal;
        if ((fillsRows ? group->columns : group->rows) == 0) fixedLines_ = fillsRows ? group->rows : group->columns;
    }
    area_.Take(object(), layout_.setting);
    Padding& padding = layout_.setting.padding;
    // Places are reckoned from the upper left and mirrored later, so the padding of a mirrored
    // axis changes sides first.
    if (Mirrored().x == 1) std::swap(padding.left, padding.right);
    if (Mirrored().y == 1) std::swap(padding.top, padding.bottom);
    if (!m_ItemTemplate && !area_.samples.empty()) m_ItemTemplate = area_.samples.front();
    // A template inside the panel is one of the samples. It is moved out and struck from their
    // list, or RemoveSamples would destroy it.
    if (m_ItemTemplate && m_ItemTemplate->parent() == &area_.panel->object()) {
        m_ItemTemplate->SetActive(false);
        m_ItemTemplate->transform().SetParent(area_.content.get());
        std::erase(area_.samples, m_ItemTemplate);
    }
    area_.RemoveSamples();
}

void GridView::Init(int capacity) {
    SetCapacity(capacity);
    // Comes after the content has its new size and before Show picks the cells in view.
    area_.ScrollTo(layout_, GetZeroPos());
    Show();
}

void GridView::Reload(int capacity) {
    SetCapacity(capacity);
    Show();
}

void GridView::SetCapacity(int capacity) {
    Take();
    // Parks all shown cells, so that Show takes them as new and calls onUpdateItem even for an
    // index that stays in view.
    ClearAll();
    Tillgrove::UI::LayoutSetting& setting = layout_.setting;
    // Rounds up: 7 cells in 2 fixed rows need (7 + 1) / 2 = 4 columns. An empty grid still gets 1.
    if (fixedLines_ > 0) (layout_.axis() == 1 ? setting.column : setting.row) = std::max((capacity + fixedLines_ - 1) / fixedLines_, 1);
    layout_.SetCount(capacity);
    area_.Fit(layout_);
}

void GridView::ClearAll() {
    for (const int index : std::exchange(shown_, {})) Park(index);
    layout_.Clear();
}

void GridView::Dispose() {
    // Moves the shown cells to parked_, so the loop below reaches them too.
    ClearAll();
    for (const auto& [index, cell] : parked_) Destroy(cell);
    parked_.clear();
}

// --- Places ------------------------------------------------------------------------------------------------

Vector2 GridView::Mirrored() const { return {int(startCorner_) % 2, int(startCorner_) / 2}; }

Vector2 GridView::GetZeroPos() const { return {Mirrored().x, 1 - Mirrored().y}; }

// Turns y down into y up and flips mirrored axes: place (100, 50) becomes (100, -50), or (-100,
// 50) if both are mirrored.
Vector2 GridView::GetItemPosition(int index) const { return layout_.PlaceOf(index) * (Vector2(1, -1) - Mirrored() * Vector2(2, -2)); }

Vector2 GridView::FromUpperLeft(int index) const {
    const Vector2 place = layout_.PlaceOf(index), whole = glm::max(layout_.ContentSize(), layout_.viewport);
    // In content 500 wide, a cell 100 wide at place 0 lies at 500 - 0 - 100 = 400 when x is
    // mirrored.
    return glm::mix(place, whole - place - layout_.SizeOf(index), Mirrored());
}

SceneObject* GridView::GetItem(int index) const {
    const Ref<SceneObject>* cell = cells_.Find(index);
    return cell ? cell->get() : nullptr;
}

// --- Cells -------------------------------------------------------------------------------------------------

void GridView::LateUpdate() {
    if (!isInited_ || (!needsUpdate_ && area_.Offset() == lastOffset_)) return;
    // Scrolling alone changes no sizes, so only a changed rect needs a new fit.
    if (std::exchange(needsUpdate_, false)) area_.Fit(layout_);
    Show();
}

// The cells in view, and one row and one column around them.
std::vector<int> GridView::AliveAt(Vector2 offset) const {
    const int along = layout_.axis(), perLine = layout_.ItemsInLine();
    // At least 1, so that cells without a size don't lead to a division by zero.
    const Vector2 spacing = layout_.setting.spacing, step = glm::max(layout_.setting.itemSize + spacing, Vector2(1));
    int first[2], end[2];
    for (const int axis : {0, 1}) {
        const int count = axis == along ? (capacity() + perLine - 1) / perLine : perLine;
        const int start = std::clamp(int((std::max(offset[axis], 0.0f) + layout_.setting.padding.start()[axis]) / step[axis]), 0, count);
        first[axis] = std::max(std::min(start, count) - 1, 0);
        end[axis] = std::min(start + CeilToInt((layout_.viewport[axis] + spacing[axis]) / step[axis]) + 1, count);
    }
    // Filled in ascending order, which the binary search in Show needs.
    std::vector<int> alive;
    for (int line = first[along]; line < end[along]; ++line)
        for (int index = line * perLine + first[1 - along]; index < std::min(line * perLine + end[1 - along], capacity()); ++index) alive.push_back(index);
    return alive;
}

void GridView::Show() {
    lastOffset_ = area_.Offset();
    const Vector2 hidden = glm::max(layout_.ContentSize() - layout_.viewport, Vector2(0));
    // A mirrored axis counts from its far end: with 200 hidden and 50 scrolled, AliveAt gets 150.
    const std::vector<int> range = AliveAt(glm::mix(lastOffset_, hidden - lastOffset_, Mirrored()));
    for (const int index : std::exchange(shown_, range))
        if (!std::ranges::binary_search(range, index)) Park(index);
    for (const int index : range) {
        const bool isNew = !GetItem(index);
        SceneObject* cell = isNew ? TakeCell(index) : GetItem(index);
        if (!cell) return;
        Tillgrove::UI::ListArea::Place(*cell->transform().asRect(), FromUpperLeft(index), layout_.SizeOf(index));
        if (isNew) onUpdateItem(*cell, index);
        if (shown_ != range) return;  // onUpdateItem has filled the grid anew
    }
}

// Prefers the unused cell that showed this index before: then little has to change.
SceneObject* GridView::TakeCell(int index) {
    std::erase_if(parked_, [](const auto& parked) { return !parked.second; });
    auto found = std::find_if(parked_.begin(), parked_.end(), [&](const auto& parked) { return parked.first == index; });
    if (found == parked_.end()) found = parked_.begin();
    Ref<SceneObject> cell;
    if (found != parked_.end()) {
        cell = found->second;
        parked_.erase(found);
    } else if (onCreateItem) {
        cell = &onCreateItem();
        cell->transform().SetParent(area_.panel.get(), Transform::Keep::Local);
        baseName_ = cell->name();
    } else if (m_ItemTemplate) {
        cell = &Clone(*m_ItemTemplate, area_.panel.get());
        baseName_ = cell->name();
    } else return nullptr;
    // Built from the base name each time, so numbers don't pile up when a cell is used again.
    cell->SetName(baseName_ + std::to_string(index));
    cell->SetActive(true);
    cells_[index] = cell;
    return cell.get();
}

void GridView::Park(int index) {
    SceneObject* cell = GetItem(index);
    cells_.Erase(index);
    if (!cell) return;
    cell->SetActive(false);
    parked_.emplace_back(index, cell);
}

}  // namespace Kestrune::UI
