// The shapes that hits are tested with, in world space, and the exact tests between them.
#pragma once
#include "engine/core/Math.hpp"

namespace Engine {

struct Shape {
    enum class Kind : uint8_t { Box, Capsule };  // a sphere is a capsule without length

    Kind kind = Kind::Capsule;
    Vector3 center{0};
    // Of a capsule: its radius round an inner line, which runs from center - halfLine to center + halfLine.
    float radius = 0;
    Vector3 halfLine{0};
    // Of a box.
    Vector3 axes[3] = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}};  // of length 1
    Vector3 halfSize{0};
};

struct Bounds {
    Vector3 min{0}, max{0};
    bool Overlaps(const Bounds& other) const {
        return (min.x <= other.max.x) & (other.min.x <= max.x) & (min.z <= other.max.z) & (other.min.z <= max.z) & (min.y <= other.max.y) & (other.min.y <= max.y);
    }
};

Vector3 ReachOfBox(const Shape& box);
[[gnu::always_inline]] inline Bounds BoundsOf(const Shape& shape) {  // called thousands of times a frame
    const auto reachAlong = [&shape](float halfLine) { return shape.radius + std::abs(halfLine); };
    const Vector3 reach =
        shape.kind == Shape::Kind::Box ? ReachOfBox(shape) : Vector3(reachAlong(shape.halfLine.x), reachAlong(shape.halfLine.y), reachAlong(shape.halfLine.z));
    return {shape.center - reach, shape.center + reach};
}

bool Overlap(const Shape& a, const Shape& b);
Vector3 ClosestPoint(const Shape& shape, Vector3 point);  // the point itself if it lies inside

}  // namespace Engine
