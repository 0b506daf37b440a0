// The shapes that hits are tested with, in world space, and the exact tests between them.
#pragma once
#include "engine/core/Math.hpp"

namespace Engine {

struct Shape {
    enum class Kind : uint8_t { Box, Capsule };  // a sphere is a capsule without length

    Vector3 center{0};
    Vector3 axes[3] = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}};  // of length 1; a capsule lies along the second
    Vector3 halfSize{0};   // of a box
    float radius = 0;      // of a capsule
    float halfLength = 0;  // of a capsule's inner line
    Kind kind = Kind::Capsule;
};

struct Bounds {
    Vector3 min{0}, max{0};
    bool Overlaps(const Bounds& other) const {
        return (min.x <= other.max.x) & (other.min.x <= max.x) & (min.z <= other.max.z) & (other.min.z <= max.z) & (min.y <= other.max.y) & (other.min.y <= max.y);
    }
};

Bounds BoundsOf(const Shape& shape);
bool Overlap(const Shape& a, const Shape& b);
Vector3 ClosestPoint(const Shape& shape, Vector3 point);  // the point itself if it lies inside

}  // namespace Engine
