/*
 * Draws a row of points as a band of quads. Each part between two points gets three strips side by
 * side, a solid one between two that fade to clear. All strips are placed by offsets from the
 * points, which neighbouring parts share. Fewer than two points give empty bounds and draw
 * nothing.
 */
#include "engine/ui/LineGraphic.hpp"

#include <algorithm>

#include "engine/ui/Canvas.hpp"

namespace Engine {

COMPONENT(LineGraphic, Graphic)

Rect LineGraphic::Bounds() const {
    if (points.size() < 2) return {};
    const Rect line = Rect::Around(points);
    return {line.x - width, line.y - width, line.width + 2 * width, line.height + 2 * width};
}

// Neighbouring parts share their corners, which lie on the line that halves the angle between them.
void LineGraphic::Fill(DrawList& list) {
    const size_t count = points.size();
    if (count < 2) return;
    const auto side = [](Vector2 from, Vector2 to) {
        const Vector2 way = Normalize(to - from);
        return Vector2(-way.y, way.x);
    };
    const auto corner = [&](size_t i) {
        const bool isStart = i == 0 && !closed, isEnd = i == count - 1 && !closed;
        const Vector2 before = isStart ? Vector2(0) : side(points[(i + count - 1) % count], points[i]);
        const Vector2 after = isEnd ? Vector2(0) : side(points[i], points[(i + 1) % count]);
        if (isStart || isEnd) return (before + after) * (width / 2);
        const Vector2 middle = Normalize(before + after);
        // Dividing by the cosine keeps the band's width through a bend: at a right angle and width
        // 4 the offset is 2 / 0.707 = 2.83. The floor of 0.35 limits it to 2 / 0.35 = 5.7.
        return middle * (width / 2 / std::max(glm::dot(middle, after), 0.35f));  // a sharp corner is blunted
    };
    const DrawColor own = color, clear = Color::clear;
    // Offsets count in half widths, so 1 - soft to 1 + soft spans one pixel. The cap lets the two
    // fades of a line thinner than that meet in its middle.
    const float soft = std::min(Canvas::unitsPerPixel() / width, 1.0f);  // its sides fade within a pixel
    const size_t parts = closed ? count : count - 1;
    for (size_t i = 0; i < parts; ++i) {
        const size_t next = (i + 1) % count;
        const Vector2 a = corner(i), b = corner(next);
        const auto strip = [&](float from, DrawColor fromColor, float to, DrawColor toColor) {
            list.AddQuad({Vector3(points[i] + a * from, 0), {}, fromColor}, {Vector3(points[i] + a * to, 0), {}, toColor},
                         {Vector3(points[next] + b * to, 0), {}, toColor}, {Vector3(points[next] + b * from, 0), {}, fromColor});
        };
        strip(-1 - soft, clear, soft - 1, own);
        strip(soft - 1, own, 1 - soft, own);
        strip(1 - soft, own, 1 + soft, clear);
    }
}

}  // namespace Engine
