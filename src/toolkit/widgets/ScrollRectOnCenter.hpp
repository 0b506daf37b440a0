// Turns a sideways scroll area into pages: when the finger lets go, the area glides to the nearest page.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/ScrollRect.hpp"

namespace Kestrune::UI {

class ScrollRectOnCenter : public Component, public DragHandler {
public:
    Event<int> onPageChanged;

    int GetCurrentPageIndex() const { return currentPage_; }
    int GetTotalPages() const;            // the children of uUIGrid that are active
    void SetCurrentPageIndex(int index);  // clamped
    void ToLeft() { SetCurrentPageIndex(currentPage_ - 1); }
    void ToRight() { SetCurrentPageIndex(currentPage_ + 1); }

    // The scroll area itself moves the content.
    bool WantsDrag(const PointerEvent&) const override { return false; }
    void OnBeginDrag(PointerEvent&) override { isDrag_ = true; }
    void OnEndDrag(PointerEvent& event) override;
    void OnEnable() override;
    void Update() override;

private:
    float PositionOf(int page) const;

    float scrollSpeed = 8;  // how fast it glides to the page
    Ref<Transform> uUIGrid;
    FIELDS(scrollSpeed, uUIGrid, onPageChanged)
    MESSAGES(ToLeft, ToRight)

    Ref<ScrollRect> scroll_;
    int currentPage_ = 0;
    bool isDrag_ = false;
};

}  // namespace Kestrune::UI
