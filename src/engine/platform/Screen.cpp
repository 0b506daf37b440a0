#include "engine/platform/Screen.hpp"

namespace Engine {

Event<> Screen::onChanged;

namespace {

Vector2 screenSize{1080, 1920};
Rect safe{0, 0, 1080, 1920};

}  // namespace

Vector2 Screen::size() { return screenSize; }
Rect Screen::safeArea() { return safe; }

void Screen::Set(Vector2 size, Rect safeArea) {
    if (size.x < 1 || size.y < 1) return;  // a minimised window
    const Rect whole{0, 0, size.x, size.y};
    const bool isWithin = safeArea.width > 0 && safeArea.height > 0 && safeArea.Intersection(whole) == safeArea;
    const Rect newSafe = isWithin ? safeArea : whole;
    if (size == screenSize && newSafe == safe) return;
    screenSize = size;
    safe = newSafe;
    onChanged.Invoke();
}

}  // namespace Engine
