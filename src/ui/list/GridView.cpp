#include "ui/list/GridView.hpp"

#include <algorithm>

namespace Kestrune::UI {

COMPONENT(GridView, Component)

void GridView::Take() {
    if (std::exchange(isInited_, true)) return;
    layout_.setting.layoutMode = Tillgrove::UI::LayoutSetting::LayoutMode::Grid;
    layout_.setting.startAxis = GridLayoutGroup::Axis::Horizontal;
    if (const auto* group = object().FindBelow<GridLayoutGroup>(true)) startCorner_ = group->startCorner;
    area_.Take(object(), layout_.setting);
    if (!m_ItemTemplate && !area_.samples.empty()) m_ItemTemplate = area_.samples.front();
    if (m_ItemTemplate && m_ItemTemplate->parent() == &area_.panel->object()) {
        m_ItemTemplate->SetActive(false);
        m_ItemTemplate->transform().SetParent(area_.content.get());
        std::erase(area_.samples, m_ItemTemplate);
    }
    area_.RemoveSamples();
}

void GridView::Init(int capacity) {
    Take();
    ClearAll();
    layout_.SetCount(capacity);
    area_.Fit(layout_);
    area_.ScrollTo(layout_, GetZeroPos());
    Show();
}

void GridView::Reload(int capacity) {
    Take();
    ClearAll();
    layout_.SetCount(capacity);
    area_.Fit(layout_);
    Show();
}

void GridView::ClearAll() {
    for (int index = shown_.first; index < shown_.end; ++index) Park(index);
    shown_ = {};
    layout_.Clear();
}

void GridView::Dispose() {
    ClearAll();
    for (const auto& [index, cell] : parked_) Destroy(cell);
    parked_.clear();
}

// --- Places ------------------------------------------------------------------------------------------------

Vector2 GridView::Mirrored() const { return {int(startCorner_) % 2, int(startCorner_) / 2}; }

Vector2 GridView::GetZeroPos() const { return {Mirrored().x, 1 - Mirrored().y}; }

Vector2 GridView::GetItemPosition(int index) const {
    const Vector2 place = layout_.PlaceOf(index), whole = glm::max(layout_.ContentSize(), layout_.viewport);
    return glm::mix(place, whole - place - layout_.SizeOf(index), Mirrored());
}

SceneObject* GridView::GetItem(int index) const {
    const Ref<SceneObject>* cell = cells_.Find(index);
    return cell ? cell->get() : nullptr;
}

// --- Cells -------------------------------------------------------------------------------------------------

void GridView::LateUpdate() {
    if (!isInited_ || (!needsUpdate_ && area_.Offset() == lastOffset_)) return;
    if (std::exchange(needsUpdate_, false)) area_.Fit(layout_);
    Show();
}

void GridView::Show() {
    lastOffset_ = area_.Offset();
    const Vector2 hidden = glm::max(layout_.ContentSize() - layout_.viewport, Vector2(0));
    const ListLayout::Range range = layout_.InView(glm::mix(lastOffset_, hidden - lastOffset_, Mirrored()));
    const ListLayout::Range before = std::exchange(shown_, range);
    for (int index = before.first; index < before.end; ++index)
        if (index < range.first || index >= range.end) Park(index);
    for (int index = range.first; index < range.end; ++index) {
        const bool isNew = !GetItem(index);
        SceneObject* cell = isNew ? TakeCell(index) : GetItem(index);
        if (!cell) return;
        Tillgrove::UI::ListArea::Place(*cell->transform().asRect(), GetItemPosition(index), layout_.SizeOf(index));
        if (isNew) onUpdateItem(*cell, index);
        if (shown_ != range) return;  // it has filled the grid anew
    }
}

// Preferably the one that showed this index before: then little has to change.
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
    } else if (m_ItemTemplate) cell = &Clone(*m_ItemTemplate, area_.panel.get());
    else return nullptr;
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
