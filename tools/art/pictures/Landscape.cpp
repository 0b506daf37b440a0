#include "Landscape.hpp"

#include <algorithm>
#include <cmath>

namespace Art {

using glm::vec2;

float Chance(int x, int y, int kind) {
    uint32_t n = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + uint32_t(kind) * 2246822519u;
    n = (n ^ (n >> 13)) * 1274126177u;
    return float((n ^ (n >> 16)) & 0xffff) / 65535.0f;
}

float Hills(vec2 at) {
    float sum = 0, weight = 0.62f;
    for (int octave = 0; octave < 3; octave++) {
        vec2 corner = glm::floor(at), t = at - corner;
        t = t * t * (3.0f - 2.0f * t);
        int x = int(corner.x), y = int(corner.y);
        float low = glm::mix(Chance(x, y, 91), Chance(x + 1, y, 91), t.x), high = glm::mix(Chance(x, y + 1, 91), Chance(x + 1, y + 1, 91), t.x);
        sum += weight * glm::mix(low, high, t.y);
        weight *= 0.42f;
        at = at * 2.3f + 17.0f;
    }
    return sum;
}

namespace {

// The thin stroke closes the seam that smoothed edges leave between neighbours.
void PaintTriangle(Canvas& canvas, vec2 a, vec2 b, vec2 c, Paint paint) { canvas.Colour(paint).Fill({a, b, c}).Line({a, b, c}, 0.8f, true); }

}  // namespace

void PaintField(Canvas& canvas, const Field& field, const std::function<Paint(vec2)>& colourAt) {
    auto column = [&](int x) { return field.wrapColumns ? (x % field.wrapColumns + field.wrapColumns) % field.wrapColumns : x; };
    auto corner = [&](int x, int y) {
        vec2 shift(Chance(column(x), y, field.kind) - 0.5f + (y % 2 ? 0.5f : 0), Chance(column(x), y, field.kind + 1) - 0.5f);
        return (vec2(float(x), float(y)) + shift * vec2(0.62f, 0.6f)) * field.cell;
    };
    auto paint = [&](vec2 a, vec2 b, vec2 c, float chance) { PaintTriangle(canvas, a, b, c, colourAt((a + b + c) / 3.0f) * (1 + field.unrest * (2 * chance - 1))); };
    int left = int(std::floor(field.low.x / field.cell.x)) - 2, right = int(field.high.x / field.cell.x) + 2;
    int bottom = int(std::floor(field.low.y / field.cell.y)) - 1, top = int(field.high.y / field.cell.y) + 1;
    for (int y = bottom; y <= top; y++) {
        for (int x = left; x <= right; x++) {
            vec2 a = corner(x, y), b = corner(x + 1, y), c = corner(x, y + 1), d = corner(x + 1, y + 1);
            float first = Chance(column(x), y, field.kind + 2), second = Chance(column(x), y, field.kind + 3);
            bool leaning = y % 2;
            paint(a, b, leaning ? d : c, first);
            paint(leaning ? a : b, d, c, second);
        }
    }
}

Paint Between(const std::vector<Stop>& stops, float at) {
    for (size_t i = 1; i < stops.size(); i++) {
        if (at <= stops[i].at) return Mix(stops[i - 1].paint, stops[i].paint, std::clamp((at - stops[i - 1].at) / (stops[i].at - stops[i - 1].at), 0.0f, 1.0f));
    }
    return stops.back().paint;
}

}  // namespace Art
