// The screen or window that shows the game, in pixels. The window sets its size here; tests may set any size.
#pragma once
#include "engine/core/Event.hpp"
#include "engine/core/Math.hpp"

namespace Engine {

class Screen {
public:
    static Vector2 size();
    static float width() { return size().x; }
    static float height() { return size().y; }
    // What neither a notch nor rounded corners nor the system's bar covers. y runs down from the top edge.
    static Rect safeArea();

    // Without a safe area the whole screen is safe.
    static void Set(Vector2 size, Rect safeArea = {});
    static Event<> onChanged;
};

}  // namespace Engine
