/*
 * Fits the rectangle to the safe area on enabling and at each screen change.
 */
#include "engine/ui/SafeArea.hpp"

#include "engine/platform/Screen.hpp"
#include "engine/ui/Canvas.hpp"

namespace Engine {

COMPONENT(SafeArea, Component)

void SafeArea::OnEnable() {
    Screen::onChanged.AddListener(this, &SafeArea::Fit);
    Fit();
}

void SafeArea::OnDisable() { Screen::onChanged.RemoveListener(this, &SafeArea::Fit); }

void SafeArea::Fit() {
    RectTransform& rect = *transform().asRect();
    const Rect safe = Canvas::safeArea();
    const Vector2 half = Canvas::size() * 0.5f;
    rect.SetAnchors(Vector2(0), Vector2(1));
    // The safe area counts from the canvas's middle, offsets from its corners: at width 100, a
    // left edge at -40 gives 10.
    rect.SetOffsetMin(Vector2(safe.x, safe.y) + half);
    rect.SetOffsetMax(Vector2(safe.xMax(), safe.yMax()) - half);
}

}  // namespace Engine
