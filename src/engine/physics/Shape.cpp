#include "engine/physics/Shape.hpp"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

struct Segment {
    Vector3 start, way;
};

Segment InnerLine(const Shape& capsule) { return {capsule.center - capsule.halfLine, capsule.halfLine * 2.0f}; }

float SquaredDistance(const Segment& a, const Segment& b) {
    constexpr float tiny = 1e-12f;
    const Vector3 between = a.start - b.start;
    const float lengthA = glm::dot(a.way, a.way), lengthB = glm::dot(b.way, b.way), onB = glm::dot(b.way, between);
    float s = 0, t = 0;
    if (lengthA <= tiny && lengthB <= tiny) return glm::dot(between, between);
    if (lengthA <= tiny) t = Clamp01(onB / lengthB);
    else {
        const float onA = glm::dot(a.way, between);
        if (lengthB <= tiny) s = Clamp01(-onA / lengthA);
        else {
            const float both = glm::dot(a.way, b.way), determinant = lengthA * lengthB - both * both;
            s = determinant > 1e-6f * lengthA * lengthB ? Clamp01((both * onB - onA * lengthB) / determinant) : 0;
            t = (both * s + onB) / lengthB;
            if (t < 0) {
                t = 0;
                s = Clamp01(-onA / lengthA);
            } else if (t > 1) {
                t = 1;
                s = Clamp01((both - onA) / lengthA);
            }
        }
    }
    const Vector3 gap = between + a.way * s - b.way * t;
    return glm::dot(gap, gap);
}

// From a segment, given in the box's own space, to the box. Along the segment the slope of the squared distance rises in
// straight pieces, which meet where the segment passes a side of the box. Where the slope is 0, the segment is nearest.
float SquaredDistanceToBox(const Segment& segment, Vector3 half) {
    const auto excess = [&](float t) {
        const Vector3 point = segment.start + segment.way * t;
        return point - glm::clamp(point, -half, half);
    };
    const auto distance = [&](float t) { return glm::dot(excess(t), excess(t)); };
    const auto slope = [&](float t) { return glm::dot(segment.way, excess(t)); };
    float low = 0, high = 1, lowSlope = slope(0);
    if (lowSlope >= 0) return distance(0);
    float highSlope = slope(1);
    if (highSlope <= 0) return distance(1);
    for (int axis = 0; axis < 3; ++axis) {
        if (segment.way[axis] == 0) continue;
        for (const float side : {-half[axis], half[axis]}) {
            const float t = (side - segment.start[axis]) / segment.way[axis];
            if (t <= low || t >= high) continue;
            const float here = slope(t);
            if (here < 0) {
                low = t;
                lowSlope = here;
            } else {
                high = t;
                highSlope = here;
            }
        }
    }
    return distance(low + (high - low) * (-lowSlope / std::max(highSlope - lowSlope, 1e-30f)));
}

// Fifteen directions along which two boxes could be apart.
bool BoxesOverlap(const Shape& a, const Shape& b) {
    const Vector3 way = b.center - a.center;
    float turn[3][3], size[3][3], offset[3];
    for (int i = 0; i < 3; ++i) {
        offset[i] = glm::dot(way, a.axes[i]);
        for (int j = 0; j < 3; ++j) {
            turn[i][j] = glm::dot(a.axes[i], b.axes[j]);
            size[i][j] = std::abs(turn[i][j]) + 1e-6f;
        }
    }
    for (int i = 0; i < 3; ++i)
        if (std::abs(offset[i]) > a.halfSize[i] + b.halfSize[0] * size[i][0] + b.halfSize[1] * size[i][1] + b.halfSize[2] * size[i][2]) return false;
    for (int j = 0; j < 3; ++j) {
        const float along = offset[0] * turn[0][j] + offset[1] * turn[1][j] + offset[2] * turn[2][j];
        if (std::abs(along) > b.halfSize[j] + a.halfSize[0] * size[0][j] + a.halfSize[1] * size[1][j] + a.halfSize[2] * size[2][j]) return false;
    }
    for (int i = 0; i < 3; ++i)
        for (int j = 0; j < 3; ++j) {
            const int i1 = (i + 1) % 3, i2 = (i + 2) % 3, j1 = (j + 1) % 3, j2 = (j + 2) % 3;
            const float reach = a.halfSize[i1] * size[i2][j] + a.halfSize[i2] * size[i1][j] + b.halfSize[j1] * size[i][j2] + b.halfSize[j2] * size[i][j1];
            if (std::abs(offset[i2] * turn[i1][j] - offset[i1] * turn[i2][j]) > reach) return false;
        }
    return true;
}

Vector3 ToBoxSpace(const Shape& box, Vector3 way) { return {glm::dot(way, box.axes[0]), glm::dot(way, box.axes[1]), glm::dot(way, box.axes[2])}; }

}  // namespace

Vector3 ReachOfBox(const Shape& box) { return glm::abs(box.axes[0]) * box.halfSize.x + glm::abs(box.axes[1]) * box.halfSize.y + glm::abs(box.axes[2]) * box.halfSize.z; }

bool Overlap(const Shape& a, const Shape& b) {
    if (a.kind == Shape::Kind::Box) return b.kind == Shape::Kind::Box ? BoxesOverlap(a, b) : Overlap(b, a);
    const Segment line = InnerLine(a);
    if (b.kind == Shape::Kind::Box) return SquaredDistanceToBox({ToBoxSpace(b, line.start - b.center), ToBoxSpace(b, line.way)}, b.halfSize) <= a.radius * a.radius;
    const float reach = a.radius + b.radius;
    return SquaredDistance(line, InnerLine(b)) <= reach * reach;
}

Vector3 ClosestPoint(const Shape& shape, Vector3 point) {
    const Vector3 way = point - shape.center;
    if (shape.kind == Shape::Kind::Box) {
        const Vector3 there = ToBoxSpace(shape, way), inside = glm::clamp(there, -shape.halfSize, shape.halfSize);
        if (inside == there) return point;  // exactly the same point, because callers compare the two
        return shape.center + shape.axes[0] * inside.x + shape.axes[1] * inside.y + shape.axes[2] * inside.z;
    }
    const float along = glm::dot(way, shape.halfLine) / std::max(glm::dot(shape.halfLine, shape.halfLine), 1e-12f);
    const Vector3 onLine = shape.center + shape.halfLine * std::clamp(along, -1.0f, 1.0f);
    const Vector3 out = point - onLine;
    const float distance = glm::length(out);
    return distance <= shape.radius ? point : onLine + out * (shape.radius / distance);
}

}  // namespace Engine
