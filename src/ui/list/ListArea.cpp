/*
 * Brings the objects of a scrolling list into one known form and does the geometry on them. Take
 * comes first: it finds or makes viewport, content and panel, copies the drawn group's settings
 * and removes the group. Then Fit sizes the content, Offset and ScrollTo read and set the scroll
 * position, and Place lays out single rows. Content and panel hang at their parent's upper left
 * corner, so distances count from there with y down, and are converted where a transform is set.
 */
#include "ui/list/ListArea.hpp"

#include "engine/ui/RectMask.hpp"
#include "foundation/framework/CanvasUtil.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Tillgrove::UI {

namespace {

constexpr Vector2 upperLeft(0, 1);

RectTransform* MakeHolder(std::string name, SceneObject& parent) { return Common::CanvasUtil::CreateUIObject(std::move(name), &parent).transform().asRect(); }

void HangAtUpperLeft(RectTransform& rect) {
    rect.SetAnchors(upperLeft, upperLeft);
    rect.SetPivot(upperLeft);
    rect.SetAnchoredPosition(Vector2(0));
}

template <class T>
void Remove(SceneObject& object) {
    if (T* component = object.Get<T>()) Destroy(component);
}

// Goes from the general group to the special ones. What the drawn group doesn't say keeps the
// value that the caller put into the setting.
void ReadGroup(const SceneObject& drawn, LayoutSetting& setting) {
    if (const auto* group = drawn.Get<LayoutGroup>()) {
        setting.padding = group->padding;
        setting.itemAlignment = group->childAlignment;
    }
    if (const auto* group = drawn.Get<LinearLayoutGroup>()) {
        setting.spacing = Vector2(group->spacing);
        setting.layoutMode = drawn.Get<HorizontalLayoutGroup>() ? LayoutSetting::LayoutMode::Horizontal : LayoutSetting::LayoutMode::Vertical;
    }
    if (const auto* group = drawn.Get<GridLayoutGroup>()) {
        setting.layoutMode = LayoutSetting::LayoutMode::Grid;
        setting.startAxis = group->startAxis;
        setting.column = group->columns;
        setting.row = group->rows;
        setting.spacing = group->spacing;
        setting.itemSize = group->cellSize;
    }
}

}  // namespace

void ListArea::Find(SceneObject& list) {
    if (!scroll) scroll = list.Get<ScrollRect>();
    if (!viewport && scroll) viewport = scroll->viewport;
    if (!content && scroll) content = scroll->content;
    if (!viewport) {
        viewport = MakeHolder("Viewport", list);
        viewport->SetAnchors(Vector2(0), Vector2(1));
        viewport->SetSizeDelta(Vector2(0));
        viewport->object().Add<RectMask>();
    }
    if (!content) content = MakeHolder("Content", viewport->object());
    if (!scroll) return;
    // Tells the ScrollRect about objects that were set or made here, so that it moves the same
    // content that the list measures.
    scroll->viewport = viewport;
    scroll->content = content;
}

// Rows lie in a panel with a layout group, or in the content itself. A row may have a layout group too, but is no panel.
void ListArea::FindSamples() {
    for (Transform* child : content->children())
        if (!panel && child->object().Get<LayoutGroup>() && !child->object().Get<UIListItemViewBase>()) panel = child->asRect();
    // Once there is a panel, other children of the content are no samples, and RemoveSamples
    // leaves them alone.
    for (Transform* child : (panel ? panel : content)->children()) samples.push_back(&child->object());
}

void ListArea::Take(SceneObject& list, LayoutSetting& setting) {
    Find(list);
    FindSamples();
    SceneObject& drawn = (panel ? panel : content)->object();
    // Must come before the groups are removed below. They have to go because they would arrange
    // the rows against Place, and a fitter would resize the content against Fit.
    ReadGroup(drawn, setting);
    for (SceneObject* holder : {&drawn, &content->object()}) {
        Remove<LayoutGroup>(*holder);
        Remove<ContentSizeFitter>(*holder);
    }
    // Made only after the samples and the group were read, since an empty new panel would hide
    // those in the content.
    if (!panel) panel = MakeHolder("ItemPanel", content->object());
    HangAtUpperLeft(*content);
    HangAtUpperLeft(*panel);
}

void ListArea::RemoveSamples() {
    for (const Ref<SceneObject>& sample : samples) Destroy(sample);
    samples.clear();
}

Vector2 ListArea::Offset() const {
    // Content moves left and up as the list scrolls on, so only x changes its sign: position (-30,
    // 80) is offset (30, 80).
    const Vector2 position = content->anchoredPosition();
    return {-position.x, position.y};
}

void ListArea::Fit(ListLayout& layout) {
    layout.viewport = viewport->size();
    const Vector2 size = glm::max(layout.ContentSize(), layout.viewport);
    if (size == content->size()) return;
    content->SetSize(size);
    panel->SetSize(size);
    // Shrunken content may end before the old offset: at 400 high in a viewport of 300, an offset
    // of 200 becomes 100.
    const Vector2 offset = glm::clamp(Offset(), Vector2(0), size - layout.viewport);
    if (offset != Offset()) content->SetAnchoredPosition({-offset.x, offset.y});
}

void ListArea::ScrollTo(const ListLayout& layout, Vector2 normalizedPosition) {
    if (scroll) return scroll->SetNormalizedPosition(normalizedPosition);  // also tells its listeners, and ends a glide
    const Vector2 offset = layout.OffsetAt(normalizedPosition);
    content->SetAnchoredPosition({-offset.x, offset.y});
}

void ListArea::Place(RectTransform& rect, Vector2 corner, Vector2 size) {
    if (rect.anchorMin() != upperLeft || rect.anchorMax() != upperLeft) rect.SetAnchors(upperLeft, upperLeft);
    if (rect.size() != size) rect.SetSize(size);
    // The position is that of the pivot: corner (10, 20), size (100, 40) and a pivot in the middle
    // give (60, -40).
    const Vector2 position(corner.x + size.x * rect.pivot().x, -corner.y - size.y * (1 - rect.pivot().y));
    if (rect.anchoredPosition() != position) rect.SetAnchoredPosition(position);
}

}  // namespace Tillgrove::UI
