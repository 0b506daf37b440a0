/*
 * Drags and ToLeft or ToRight only choose currentPage_; Update then moves the scroll area towards
 * that page each frame, except during a drag. Positions run from 0 for the first page to 1 for the
 * last.
 */
#include "toolkit/widgets/ScrollRectOnCenter.hpp"

#include <algorithm>

#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::UI {

COMPONENT(ScrollRectOnCenter, Component)

void ScrollRectOnCenter::OnEnable() {
    scroll_ = Get<ScrollRect>();
    // Inertia would go on moving the content against the glide.
    if (scroll_) scroll_->inertia = false;
    isDrag_ = false;
}

int ScrollRectOnCenter::GetTotalPages() const {
    const std::vector<Transform*>& pages = uUIGrid->children();
    return int(std::count_if(pages.begin(), pages.end(), [](const Transform* page) { return page->object().activeSelf(); }));
}

// A single page stays at 0, which also avoids dividing by zero.
float ScrollRectOnCenter::PositionOf(int page) const { return GetTotalPages() > 1 ? float(page) / float(GetTotalPages() - 1) : 0; }

void ScrollRectOnCenter::SetCurrentPageIndex(int index) {
    const int page = std::clamp(index, 0, std::max(GetTotalPages() - 1, 0));
    // Choosing the current page again raises no event.
    if (page == std::exchange(currentPage_, page)) return;
    onPageChanged.Invoke(page);
}

void ScrollRectOnCenter::OnEndDrag(PointerEvent&) {
    isDrag_ = false;
    // Four pages: 0.5 gives 1.5 - 0.5 = 1, so page 1; 0.6 gives 1.3, rounded up to page 2.
    if (scroll_) SetCurrentPageIndex(CeilToInt(scroll_->horizontalNormalizedPosition() * float(GetTotalPages() - 1) - 0.5f));  // halfway: the lower one
}

void ScrollRectOnCenter::Update() {
    if (isDrag_ || !scroll_) return;
    const float position = scroll_->horizontalNormalizedPosition(), target = PositionOf(currentPage_);
    if (position != target) scroll_->SetHorizontalNormalizedPosition(Lerp(position, target, scrollSpeed * Time::unscaledDeltaTime()));
}

}  // namespace Kestrune::UI
