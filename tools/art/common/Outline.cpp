/*
 * Supplies flat shapes as lists of corners, and the tools to scale, move, turn, inset and
 * triangulate them. The shapes run counter-clockwise with x right and y up, and the last corner
 * joins the first without being repeated. Inset and Triangles depend on that order, since they
 * take the left of every edge as the inside. Triangles returns indices rather than points, so its
 * result also fits an inset outline, which keeps the number and order of corners.
 */
#include "Outline.hpp"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <numeric>

namespace Art {

using glm::vec2;

namespace {

float Cross2(vec2 a, vec2 b) { return a.x * b.y - a.y * b.x; }

vec2 OnCircle(float degrees, float radius = 1) {
    float angle = glm::radians(degrees);
    return {std::cos(angle) * radius, std::sin(angle) * radius};
}

// Adds the left half of a symmetric shape whose right half runs from the bottom to the top.
Outline Mirrored(Outline right) {
    for (size_t i = right.size(); i-- > 0;) {
        // Corners on the axis would mirror onto themselves and give edges without length, so they
        // are skipped: the four corners in Arrow become seven.
        if (right[i].x > 0.001f) right.push_back({-right[i].x, right[i].y});
    }
    return right;
}

// Corners on an edge count as inside, so an ear that merely touches another corner is refused.
bool Inside(vec2 point, vec2 a, vec2 b, vec2 c) { return Cross2(b - a, point - a) >= 0 && Cross2(c - b, point - b) >= 0 && Cross2(a - c, point - c) >= 0; }

}  // namespace

Outline Regular(int corners, float radius, float turnDegrees) {
    Outline outline;
    // The first corner is at the top. Four corners turned by 45 degrees make a square with level
    // edges.
    for (int i = 0; i < corners; i++) outline.push_back(OnCircle(turnDegrees + 90 + 360.0f * float(i) / float(corners), radius));
    return outline;
}

Outline Star(int points, float outer, float inner) {
    Outline outline;
    // Even corners lie on `outer`, odd ones on `inner`, 180 / points degrees apart: 36 for five
    // points.
    for (int i = 0; i < points * 2; i++) outline.push_back(OnCircle(90 + 180.0f * float(i) / float(points), i % 2 ? inner : outer));
    return outline;
}

Outline Rectangle(float width, float height, float cutCorner) {
    float x = width / 2, y = height / 2, c = cutCorner;
    // Without a cut the longer list would hold every corner twice, and edges without length have
    // no direction for Inset. A cut must stay below half the shorter side, or neighbouring cuts
    // meet.
    if (c <= 0) return {{-x, -y}, {x, -y}, {x, y}, {-x, y}};
    return {{-x + c, -y}, {x - c, -y}, {x, -y + c}, {x, y - c}, {x - c, y}, {-x + c, y}, {-x, y - c}, {-x, -y + c}};
}

Outline Heart() { return Mirrored({{0, -0.95f}, {0.55f, -0.45f}, {0.95f, 0.1f}, {0.98f, 0.5f}, {0.75f, 0.82f}, {0.4f, 0.85f}, {0.12f, 0.68f}, {0, 0.45f}}); }

Outline Bolt() { return {{-0.3f, -1}, {0.62f, 0.22f}, {0.1f, 0.22f}, {0.42f, 1}, {-0.22f, 1}, {-0.62f, -0.12f}, {-0.06f, -0.12f}}; }

// Begins off the axis, so the flat foot is the closing edge from (-.36, -.95) to (.36, -.95).
Outline Arrow() { return Mirrored({{0.36f, -0.95f}, {0.36f, 0}, {0.92f, 0}, {0, 0.98f}}); }

Outline Chevron() { return Mirrored({{0, -0.15f}, {0.9f, -0.75f}, {0.9f, -0.1f}, {0, 0.55f}}); }

Outline Cross(float armWidth) {
    // Half the arm's width is also where the inner corners lie, so the width must be between 0 and
    // 2.
    float a = armWidth / 2;
    return {{-a, -1}, {a, -1}, {a, -a}, {1, -a}, {1, a}, {a, a}, {a, 1}, {-a, 1}, {-a, a}, {-1, a}, {-1, -a}, {-a, -a}};
}

Outline Shield() { return Mirrored({{0, -1}, {0.5f, -0.62f}, {0.8f, -0.1f}, {0.84f, 0.66f}, {0.42f, 0.72f}, {0, 0.95f}}); }

Outline Drop() { return Mirrored({{0, -0.9f}, {0.42f, -0.78f}, {0.66f, -0.42f}, {0.6f, 0}, {0.3f, 0.5f}, {0, 1}}); }

Outline Flame() {
    return {{-0.1f, -0.95f}, {0.35f, -0.88f}, {0.66f, -0.55f}, {0.7f, -0.1f},  {0.48f, 0.35f},  {0.38f, 0.05f},
            {0.2f, 0.5f},    {-0.1f, 1},      {-0.14f, 0.5f},  {-0.42f, 0.2f}, {-0.66f, -0.2f}, {-0.62f, -0.62f}};
}

Outline Gear(int teeth) {
    Outline outline;
    float step = 360.0f / float(teeth);
    for (int i = 0; i < teeth; i++) {
        // Each tooth takes four corners around this angle. With eight teeth the step is 45
        // degrees: the tip spans 9 degrees to either side, the foot 13.5, and the rest is the gap.
        float middle = 90 + step * float(i);
        outline.push_back(OnCircle(middle - step * 0.3f, 0.74f));
        outline.push_back(OnCircle(middle - step * 0.2f));
        outline.push_back(OnCircle(middle + step * 0.2f));
        outline.push_back(OnCircle(middle + step * 0.3f, 0.74f));
    }
    return outline;
}

Outline Crescent() {
    Outline outline;
    // Negating x makes this arc run clockwise, which is why it is reversed afterwards.
    for (int i = 0; i <= 10; i++) outline.push_back(OnCircle(-130 + 26.0f * float(i)) * vec2(-1, 1));
    std::reverse(outline.begin(), outline.end());  // the round back, from the upper horn over the left side to the lower one
    // The hollow side, led back up from the lower horn on a smaller circle shifted to the right.
    // Steps 0 and 8 are left out, as the horns already end the outer arc.
    for (int i = 1; i < 8; i++) outline.push_back(OnCircle(-122 + 30.5f * float(i), 0.74f) * vec2(-1, 1) + vec2(0.34f, 0));
    return outline;
}

Outline Jet() { return Mirrored({{0, -0.72f}, {0.12f, -0.86f}, {0.36f, -0.92f}, {0.3f, -0.6f}, {0.92f, -0.55f}, {0.95f, -0.32f}, {0.3f, 0.12f}, {0.2f, 0.5f}, {0, 1}}); }

Outline Jigsaw() {
    const Outline knob = {{0.22f, 0}, {0.34f, 0.2f}, {0.2f, 0.38f}, {-0.2f, 0.38f}, {-0.34f, 0.2f}, {-0.22f, 0}};  // from right to left, its foot at y = 0
    Outline piece = {{-0.8f, -0.9f}};
    // Read backwards the knob runs from left to right, and its upward bulge, starting from the
    // lower edge, cuts a socket into the piece.
    for (size_t i = knob.size(); i-- > 0;) piece.push_back(knob[i] + vec2(-0.05f, -0.9f));
    piece.insert(piece.end(), {{0.7f, -0.9f}});
    // Turned by -90 degrees the knob bulges to the right and runs upwards, in step with the
    // outline.
    for (vec2 corner : Turned(knob, -90)) piece.push_back(corner + vec2(0.7f, -0.15f));
    piece.insert(piece.end(), {{0.7f, 0.6f}});
    for (vec2 corner : knob) piece.push_back(corner + vec2(-0.05f, 0.6f));
    piece.push_back({-0.8f, 0.6f});
    return piece;
}

Outline Gun() { return Mirrored({{0.5f, -0.95f}, {0.5f, -0.05f}, {0.42f, 0.05f}, {0.42f, 0.95f}, {0.12f, 0.95f}, {0.12f, 0.1f}, {0, 0.1f}}); }

Outline Rocket() { return Mirrored({{0.24f, -0.72f}, {0.66f, -0.95f}, {0.66f, -0.5f}, {0.3f, -0.1f}, {0.3f, 0.45f}, {0, 1}}); }

// Starts at x = 0 and reaches 1.5, so unlike the symmetric shapes it isn't centred on the axis.
Outline Wing() {
    return {{0, -0.5f},    {0.3f, -0.62f}, {0.42f, -0.4f}, {0.72f, -0.42f}, {0.8f, -0.14f}, {1.1f, -0.08f},
            {1.15f, 0.2f}, {1.5f, 0.62f},  {0.8f, 0.6f},   {0.3f, 0.4f},    {0, 0.1f}};
}

Outline Arch(float inner, int corners) {
    Outline outline;
    float leg = 0.75f;
    outline.push_back({1, -leg});
    for (int i = 0; i <= corners; i++) outline.push_back(OnCircle(180.0f * float(i) / float(corners)));
    outline.insert(outline.end(), {{-1, -leg}, {-inner, -leg}});
    // The inner arc runs back from left to right, which makes one outline of both arcs and the
    // feet. With 8 for `corners` that is 22 points; `inner` must lie between 0 and 1.
    for (int i = corners; i >= 0; i--) outline.push_back(OnCircle(180.0f * float(i) / float(corners), inner));
    outline.push_back({inner, -leg});
    return outline;
}

// Negating just one axis mirrors the shape and makes its order clockwise, which Inset and
// Triangles don't expect.
Outline Scaled(Outline outline, float x, float y) {
    for (vec2& corner : outline) corner *= vec2(x, y);
    return outline;
}

Outline Moved(Outline outline, vec2 by) {
    for (vec2& corner : outline) corner += by;
    return outline;
}

Outline Turned(Outline outline, float degrees) {
    // The turned axes: a corner keeps its coordinates but is measured along these. At 90 degrees
    // (1, 0) becomes (0, 1).
    vec2 x = OnCircle(degrees), y = OnCircle(degrees + 90);
    for (vec2& corner : outline) corner = corner.x * x + corner.y * y;
    return outline;
}

Outline Inset(const Outline& outline, float distance) {
    Outline inner;
    for (size_t i = 0, n = outline.size(); i < n; i++) {
        vec2 before = glm::normalize(outline[i] - outline[(i + n - 1) % n]), after = glm::normalize(outline[(i + 1) % n] - outline[i]);
        vec2 inward = glm::normalize(vec2(-before.y, before.x) + vec2(-after.y, after.x));
        // The share of the bisector that leads straight away from the edge. At a right angle it is
        // .707, so distance .1 moves the corner by .141, which is .1 from both edges. The lower
        // limit caps the move at about 2.9 times the distance.
        float slant = std::max(glm::dot(inward, vec2(-before.y, before.x)), 0.35f);  // sharp corners would shoot far inside
        inner.push_back(outline[i] + inward * (distance / slant));
    }
    return inner;
}

std::vector<std::array<size_t, 3>> Triangles(const Outline& outline) {
    std::vector<size_t> left(outline.size());
    std::iota(left.begin(), left.end(), size_t(0));
    std::vector<std::array<size_t, 3>> triangles;
    // Looks at the corners still left, not the whole outline, so cutting one ear can turn its
    // neighbours into ears.
    auto isEar = [&](size_t i) {
        size_t n = left.size(), a = left[(i + n - 1) % n], b = left[i], c = left[(i + 1) % n];
        if (Cross2(outline[b] - outline[a], outline[c] - outline[b]) <= 0) return false;
        for (size_t other : left) {
            if (other != a && other != b && other != c && Inside(outline[other], outline[a], outline[b], outline[c])) return false;
        }
        return true;
    };
    // Each pass removes one corner, so n corners give n - 2 triangles, and fewer than three give
    // none.
    while (left.size() >= 3) {
        size_t ear = 0, n = left.size();
        while (ear < n && !isEar(ear)) ear++;
        if (ear == n) ear = 0;  // an inset can tie a knot at a sharp tip: cut it off
        triangles.push_back({left[(ear + n - 1) % n], left[ear], left[(ear + 1) % n]});
        left.erase(left.begin() + std::ptrdiff_t(ear));
    }
    return triangles;
}

}  // namespace Art
