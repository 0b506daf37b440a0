#include "Field.hpp"

#include <cmath>

namespace Art {

using glm::vec2;

Field Disc(float radius, vec2 middle) {
    return [=](vec2 p) { return glm::length(p - middle) - radius; };
}

Field Capsule(vec2 from, vec2 to, float radius) {
    return [=](vec2 p) {
        vec2 way = to - from;
        float t = std::clamp(glm::dot(p - from, way) / glm::dot(way, way), 0.f, 1.f);
        return glm::length(p - from - way * t) - radius;
    };
}

Field Lens(float halfWidth, float halfHeight) {
    float shift = (halfHeight * halfHeight - halfWidth * halfWidth) / (2 * halfWidth), radius = shift + halfWidth;
    return [=](vec2 p) {
        p = glm::abs(p);
        if ((p.y - halfHeight) * shift > p.x * halfHeight) return glm::length(p - vec2(0, halfHeight));
        return glm::length(p - vec2(-shift, 0)) - radius;
    };
}

Field Polygon(const Outline& outline) {
    return [=](vec2 p) {
        float nearest = 1e9f;
        bool inside = false;
        for (size_t i = 0, j = outline.size() - 1; i < outline.size(); j = i++) {
            vec2 a = outline[i], way = outline[j] - a;
            float t = std::clamp(glm::dot(p - a, way) / glm::dot(way, way), 0.f, 1.f);
            nearest = std::min(nearest, glm::length(p - a - way * t));
            if ((a.y > p.y) != (outline[j].y > p.y) && p.x < way.x * (p.y - a.y) / way.y + a.x) inside = !inside;
        }
        return inside ? -nearest : nearest;
    };
}

Field Rounded(Field field, float by) {
    return [=](vec2 p) { return field(p) - by; };
}

Field Hollow(Field field, float width) {
    return [=](vec2 p) { return std::abs(field(p)) - width / 2; };
}

Field Joined(Field a, Field b, float smooth) {
    return [=](vec2 p) {
        float first = a(p), second = b(p);
        if (smooth <= 0) return std::min(first, second);
        float near = std::max(smooth - std::abs(first - second), 0.f) / smooth;
        return std::min(first, second) - near * near * smooth / 4;
    };
}

Field Without(Field a, Field b) {
    return [=](vec2 p) { return std::max(a(p), -b(p)); };
}

Field Moved(Field field, vec2 by) {
    return [=](vec2 p) { return field(p - by); };
}

Field Turned(Field field, float degrees) {
    float angle = glm::radians(degrees), c = std::cos(angle), s = std::sin(angle);
    return [=](vec2 p) { return field({p.x * c + p.y * s, p.y * c - p.x * s}); };
}

}  // namespace Art
