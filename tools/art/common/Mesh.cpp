/*
 * Builds solids out of flat, single-coloured triangles and lets whole meshes be joined, placed,
 * mirrored and repainted. The builders ask a painter for a colour by part and side and end in
 * Facet, which computes the normal and drops slivers. Loft, Wing and Sweep need no fixed winding:
 * they set `middle` to a point on the inner side of the piece at hand, and Tri turns each triangle
 * away from it, so `middle` must be set before the facets it governs. Slab and Lathe fix the
 * winding by corner order instead and leave `middle` alone.
 */
#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <numbers>

#include "Model.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

// Shifts bind tighter than &, so each byte is moved down and then masked: 0xe0402c gives 224, 64
// and 44, each over 255. Bits above the lowest 24 are ignored.
Paint Rgb(uint32_t hex, float glow) { return {float(hex >> 16 & 255) / 255, float(hex >> 8 & 255) / 255, float(hex & 255) / 255, glow}; }

// Glow stays as it is, so darkening a lamp doesn't put it out. Channels may go above 1 here;
// ToByte limits them when the model is saved.
Paint operator*(Paint paint, float brightness) { return {paint.r * brightness, paint.g * brightness, paint.b * brightness, paint.glow}; }

Paint Mix(Paint a, Paint b, float t) { return {std::lerp(a.r, b.r, t), std::lerp(a.g, b.g, t), std::lerp(a.b, b.b, t), std::lerp(a.glow, b.glow, t)}; }

Painter Plain(Paint paint) {
    return [paint](int, int) { return paint; };
}

namespace Sections {
// A side belongs to the edge from its corner to the next, so mirrored edges share a number though
// mirrored corners may not: here corners 1 and 6 both carry 1, for the edges (.62, .72) to (1, 0)
// and (-1, 0) to (-.62, .72).
const Section hull{{{0, 1, 0}, {.62f, .72f, 1}, {1, 0, 2}, {.6f, -.8f, 3}, {0, -1, 3}, {-.6f, -.8f, 2}, {-1, 0, 1}, {-.62f, .72f, 0}}};
const Section round{{{.38f, .92f, 1}, {.92f, .38f, 2}, {.92f, -.38f, 3}, {.38f, -.92f, 3}, {-.38f, -.92f, 3}, {-.92f, -.38f, 2}, {-.92f, .38f, 1}, {-.38f, .92f, 0}}};
const Section barrel{{{.5f, .87f, 1}, {1, 0, 3}, {.5f, -.87f, 3}, {-.5f, -.87f, 3}, {-1, 0, 1}, {-.5f, .87f, 0}}};
const Section diamond{{{0, 1, 0}, {1, 0, 3}, {0, -1, 3}, {-1, 0, 0}}};
const Section crate{{{.72f, 1, 1}, {1, .45f, 2}, {1, -1, 3}, {-1, -1, 2}, {-1, .45f, 1}, {-.72f, 1, 0}}};
}  // namespace Sections

void Mesh::Facet(vec3 a, vec3 b, vec3 c, Paint paint) {
    const vec3 normal = glm::cross(b - a, c - a);
    const float length = glm::length(normal);
    // The cross product is twice the area long. Triangles with no area are dropped here, because
    // they have no normal to divide out, and the builders rely on this wherever corners fall
    // together.
    if (length > 1e-7f) triangles_.push_back({{a, b, c}, normal / length, paint});
}

void Mesh::Tri(vec3 a, vec3 b, vec3 c, Paint paint) {
    // Compares the normal with the way from `middle` to the triangle's centroid; if they disagree,
    // swapping b and c turns the facet round.
    const bool outward = glm::dot(glm::cross(b - a, c - a), (a + b + c) / 3.0f - middle) >= 0;
    if (outward) Facet(a, b, c, paint);
    else Facet(a, c, b, paint);
}

// Splits along a to c and lets Tri orient each half by itself, so the corners must go round the
// outline in order, either way.
void Mesh::Quad(vec3 a, vec3 b, vec3 c, vec3 d, Paint paint) {
    Tri(a, b, c, paint);
    Tri(a, c, d, paint);
}

// Needs at least two rings, since both ends are closed with the paint of a neighbouring part.
void Mesh::Loft(const Section& section, std::span<const Ring> rings, const Painter& paint) {
    const std::vector<Section::Corner>& corners = section.corners;
    const size_t count = corners.size();
    const auto at = [&](const Ring& ring, size_t index) {
        const Section::Corner& corner = corners[index % count];
        // Corners above the middle line scale with `top`, the others with `bottom`. With width .4,
        // top .3 and y 0, the hull corner (.62, .72) lands at x .248, y .216.
        return vec3(ring.x + corner.x * ring.width, ring.y + corner.y * (corner.y > 0 ? ring.top : ring.bottom), ring.z);
    };
    const auto centre = [](const Ring& ring) { return vec3(ring.x, ring.y + (ring.top - ring.bottom) / 2, ring.z); };

    for (size_t part = 0; part + 1 < rings.size(); part++) {
        const Ring &a = rings[part], &b = rings[part + 1];
        // Each part gets its own inner point, halfway between its two rings, so a long or bent
        // body still turns its facets the right way.
        middle = (centre(a) + centre(b)) / 2.0f;
        for (size_t i = 0; i < count; i++) Quad(at(a, i), at(a, i + 1), at(b, i + 1), at(b, i), paint(int(part), corners[i].side));
    }
    const auto close = [&](const Ring& ring, float inwards, int part) {
        // The inner point is moved to the z of the opposite end, so the cap faces out of the body.
        middle = centre(ring) + vec3(0, 0, inwards);
        // A fan from corner 0 makes two triangles fewer than there are corners, six for the hull.
        // It fills the section properly only if that is convex.
        for (size_t i = 1; i + 1 < count; i++) Tri(at(ring, 0), at(ring, i), at(ring, i + 1), paint(part, 3));
    };
    close(rings.front(), rings.back().z - rings.front().z, 0);
    close(rings.back(), rings.front().z - rings.back().z, int(rings.size()) - 2);
}

void Mesh::Wing(std::span<const Rib> ribs, const Painter& paint) {
    constexpr float ridge = .35f;  // of the way back
    const auto at = [](const Rib& rib, int corner) {
        // Corners go front edge, upper ridge, back edge, lower ridge. With front 1 and back -1 the
        // ridge lies at z = .3.
        const float z = corner == 0 ? rib.front : corner == 2 ? rib.back : std::lerp(rib.front, rib.back, ridge);
        return vec3(rib.x, rib.y + (corner == 1 ? rib.thickness : corner == 3 ? -rib.thickness : 0), z);
    };
    const auto centre = [&](const Rib& rib) { return (at(rib, 0) + at(rib, 2)) / 2.0f; };

    for (size_t part = 0; part + 1 < ribs.size(); part++) {
        const Rib &a = ribs[part], &b = ribs[part + 1];
        middle = (centre(a) + centre(b)) / 2.0f;
        for (int side = 0; side < 4; side++) {
            const int next = (side + 1) % 4;
            Quad(at(a, side), at(a, next), at(b, next), at(b, side), paint(int(part), side));
        }
    }
    const Rib &root = ribs.front(), &tip = ribs.back();
    // Each end is oriented by the centre of the opposite rib. A tip that shrinks to a point yields
    // no cap, because Facet drops it.
    middle = centre(root);
    Quad(at(tip, 0), at(tip, 1), at(tip, 2), at(tip, 3), paint(int(ribs.size()) - 2, 0));
    middle = centre(tip);
    Quad(at(root, 0), at(root, 1), at(root, 2), at(root, 3), paint(0, 3));
}

void Mesh::Sweep(std::span<const Joint> joints, const Painter& paint, bool closed) {
    const size_t count = joints.size(), last = count - 1;
    const auto corners = [&](size_t i) {
        // The direction at a joint runs from the one before to the one after, which shares the
        // bend between both parts. An open end uses itself for the missing neighbour; a closed
        // sweep wraps round. The two places must differ, or there is no direction to normalize.
        const vec3 before = joints[i > 0 ? i - 1 : closed ? last : 0].at, after = joints[i < last ? i + 1 : closed ? 0 : last].at;
        const vec3 along = glm::normalize(after - before);
        // Near the vertical the cross product with the y axis shrinks to nothing, so x serves as
        // the side instead.
        const bool upright = std::abs(along.y) > .999f;
        const vec3 side = upright ? vec3(1, 0, 0) : glm::normalize(glm::cross(vec3(0, 1, 0), along));
        const vec3 right = side * joints[i].width, top = glm::cross(along, side) * joints[i].height;
        const vec3 at = joints[i].at;
        // Right, top, left, bottom: the edges that begin at 0 and 1 are therefore the upper ones.
        return std::array{at + right, at + top, at - right, at - top};
    };
    for (size_t part = 0; part < (closed ? count : last); part++) {
        const size_t next = (part + 1) % count;
        const auto a = corners(part), b = corners(next);
        middle = (joints[part].at + joints[next].at) / 2.0f;
        for (size_t side = 0; side < 4; side++) Quad(a[side], a[(side + 1) % 4], b[(side + 1) % 4], b[side], paint(int(part), int(side)));
    }
    if (closed) return;
    // Caps an open end facing away from the neighbouring joint, so an open sweep needs at least
    // two joints.
    const auto close = [&](size_t end, size_t inner, int part) {
        const auto at = corners(end);
        middle = joints[inner].at;
        Quad(at[0], at[1], at[2], at[3], paint(part, 3));
    };
    close(0, 1, 0);
    close(last, last - 1, int(last) - 1);
}

namespace {

float Cross(vec2 a, vec2 b) { return a.x * b.y - a.y * b.x; }

// Strict comparisons: a point on an edge or corner counts as outside and doesn't block an ear.
bool Contains(vec2 a, vec2 b, vec2 c, vec2 point) { return Cross(b - a, point - a) > 0 && Cross(c - b, point - b) > 0 && Cross(a - c, point - c) > 0; }

// Corners in counter-clockwise order of (x, z), whichever way the description went.
std::vector<vec2> Ordered(std::span<const vec2> outline) {
    std::vector<vec2> points(outline.begin(), outline.end());
    float area = 0;
    for (size_t i = 0; i < points.size(); i++) area += Cross(points[i], points[(i + 1) % points.size()]);
    // The sum is twice the signed area, negative for clockwise. The first point stays put, but
    // edges are renumbered: 0 1 2 3 becomes 0 3 2 1, so edge 0 is then the one given as number 3.
    if (area < 0) std::reverse(points.begin() + 1, points.end());
    return points;
}

// Moves every edge inwards by `distance`.
std::vector<vec2> Inset(const std::vector<vec2>& points, float distance) {
    std::vector<vec2> result;
    for (size_t i = 0; i < points.size(); i++) {
        const vec2 before = glm::normalize(points[i] - points[(i + points.size() - 1) % points.size()]);
        const vec2 after = glm::normalize(points[(i + 1) % points.size()] - points[i]);
        // The sum of both edges' left normals, which point inside when the order is
        // counter-clockwise. At the lower left corner of a square it is (1, 1) and `narrow` is 1,
        // so distance .1 moves the corner by (.1, .1).
        const vec2 inwards = vec2(-before.y - after.y, before.x + after.x);
        const float narrow = std::max(glm::dot(inwards, inwards) / 2, .35f);  // keeps the tips of spikes in place
        result.push_back(points[i] + inwards * (distance / narrow));
    }
    return result;
}

// Cuts a polygon into triangles by taking off one ear after the other.
std::vector<std::array<size_t, 3>> Triangulate(const std::vector<vec2>& points) {
    std::vector<size_t> left(points.size());
    for (size_t i = 0; i < left.size(); i++) left[i] = i;
    std::vector<std::array<size_t, 3>> result;
    const auto isEar = [&](size_t i) {
        const size_t a = left[(i + left.size() - 1) % left.size()], b = left[i], c = left[(i + 1) % left.size()];
        // A corner that turns right or runs straight can't be an ear. This relies on
        // counter-clockwise input.
        if (Cross(points[b] - points[a], points[c] - points[b]) <= 0) return false;
        for (size_t other : left)
            if (other != a && other != b && other != c && Contains(points[a], points[b], points[c], points[other])) return false;
        return true;
    };
    // Every pass removes one corner, so the loop ends, after two triangles fewer than there were
    // corners.
    while (left.size() > 2) {
        size_t ear = 0;
        while (ear < left.size() && !isEar(ear)) ear++;
        if (ear == left.size()) ear = 0;  // only corners in one line are left
        result.push_back({left[(ear + left.size() - 1) % left.size()], left[ear], left[(ear + 1) % left.size()]});
        left.erase(left.begin() + long(ear));
    }
    return result;
}

}  // namespace

void Mesh::Slab(std::span<const vec2> outline, float bottom, float top, float bevel, const Painter& paint) {
    const std::vector<vec2> outer = Ordered(outline), inner = Inset(outer, bevel);
    // A bevel taller than the plate begins at the bottom: from 0 to .1 with bevel .3 the edge is
    // 0, and the flank, now without height, disappears in Facet.
    const float edge = std::max(bottom, top - bevel);
    const auto at = [](vec2 point, float y) { return vec3(point.x, y, point.y); };

    // Seen in (x, z), counter-clockwise facets look down, because the world is left-handed.
    for (const auto& [a, b, c] : Triangulate(inner)) Facet(at(inner[a], top), at(inner[c], top), at(inner[b], top), paint(int(b), 0));
    for (const auto& [a, b, c] : Triangulate(outer)) Facet(at(outer[a], bottom), at(outer[b], bottom), at(outer[c], bottom), paint(int(b), 3));
    // Winding is fixed by hand, as a notched outline has no single inner point that would orient
    // all its walls.
    const auto wall = [&](vec3 lowA, vec3 lowB, vec3 highB, vec3 highA, Paint colour) {
        Facet(lowA, highB, lowB, colour);
        Facet(lowA, highA, highB, colour);
    };
    for (size_t i = 0; i < outer.size(); i++) {
        const size_t next = (i + 1) % outer.size();
        wall(at(outer[i], bottom), at(outer[next], bottom), at(outer[next], edge), at(outer[i], edge), paint(int(i), 2));
        wall(at(outer[i], edge), at(outer[next], edge), at(inner[next], top), at(inner[i], top), paint(int(i), 1));
    }
}

void Mesh::Box(vec3 centre, vec3 size, const Painter& paint) {
    const vec3 half = size / 2.0f;
    const vec2 low(centre.x - half.x, centre.z - half.z), high(centre.x + half.x, centre.z + half.z);
    // Without a bevel the inner outline equals the outer one and the edge lies at the top, so the
    // bevel facets have no area and are dropped. Parts count from the edge at low z: 0 back, 1
    // right, 2 front, 3 left.
    Slab({low, {high.x, low.y}, high, {low.x, high.y}}, centre.y - half.y, centre.y + half.y, 0, paint);
}

void Mesh::Lathe(std::span<const vec2> profile, int corners, const Painter& paint) {
    const auto at = [&](vec2 point, int index) {
        // The half step turns flat sides, not corners, towards the axes: four corners stand at 45,
        // 135, 225 and 315 degrees.
        const float angle = (float(index) + .5f) * 2 * std::numbers::pi_v<float> / float(corners);
        return vec3(point.x * std::sin(angle), point.y, point.x * std::cos(angle));
    };
    // The winding faces outwards only for a profile that runs downwards. No caps are added, so a
    // closed solid must begin and end at radius 0, where one triangle of each quad vanishes.
    const auto quad = [&](vec3 a, vec3 b, vec3 c, vec3 d, Paint colour) {
        Facet(a, b, c, colour);
        Facet(a, c, d, colour);
    };
    for (size_t part = 0; part + 1 < profile.size(); part++)
        for (int side = 0; side < corners; side++)
            quad(at(profile[part], side), at(profile[part + 1], side), at(profile[part + 1], side + 1), at(profile[part], side + 1), paint(int(part), side));
}

void Mesh::Add(const Mesh& other) { triangles_.insert(triangles_.end(), other.triangles_.begin(), other.triangles_.end()); }

void Mesh::Add(const Mesh& other, const glm::mat4& placed) {
    const bool mirrors = glm::determinant(glm::mat3(placed)) < 0;
    for (const Triangle& triangle : other.triangles_) {
        std::array<vec3, 3> corners;
        for (size_t i = 0; i < 3; i++) corners[i] = vec3(placed * glm::vec4(triangle.corners[i], 1));
        // A mirroring matrix reverses the winding, which would turn the facets inwards. Facet then
        // derives the normal afresh, so uneven scales come out right too.
        if (mirrors) std::swap(corners[1], corners[2]);
        Facet(corners[0], corners[1], corners[2], triangle.paint);
    }
}

Mesh Mesh::Mirrored() const {
    Mesh result;
    result.Add(*this, glm::scale(glm::mat4(1), vec3(-1, 1, 1)));
    return result;
}

void Mesh::AddMirrored(const Mesh& other) {
    Add(other);
    Add(other.Mirrored());
}

Mesh Mesh::Repainted(const std::function<Paint(const Triangle&)>& paint) const {
    Mesh result = *this;
    for (Triangle& triangle : result.triangles_) triangle.paint = paint(triangle);
    return result;
}

Bounds Mesh::Measure() const {
    if (empty()) return {};
    // Starts from a real corner rather than zero, so that a mesh far from the origin doesn't have
    // the origin in its bounds.
    Bounds bounds{triangles_[0].corners[0], triangles_[0].corners[0]};
    for (const Triangle& triangle : triangles_)
        for (vec3 corner : triangle.corners) bounds = {glm::min(bounds.low, corner), glm::max(bounds.high, corner)};
    return bounds;
}

glm::mat4 Placed(vec3 pos, vec3 euler, vec3 scale) {
    const vec3 angles = glm::radians(euler);
    // Each call multiplies on the right, so a point meets the steps in reverse: scale, roll,
    // pitch, yaw, move.
    glm::mat4 matrix = glm::translate(glm::mat4(1), pos);
    matrix = glm::rotate(matrix, angles.y, vec3(0, 1, 0));
    matrix = glm::rotate(matrix, angles.x, vec3(1, 0, 0));
    matrix = glm::rotate(matrix, angles.z, vec3(0, 0, 1));
    return glm::scale(matrix, scale);
}

}  // namespace Art
