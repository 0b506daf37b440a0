#include "Drawing.hpp"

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

Colour Colour::Hex(uint32_t rgb, float alpha) { return {float(rgb >> 16 & 255) / 255, float(rgb >> 8 & 255) / 255, float(rgb & 255) / 255, alpha}; }

Colour Colour::Lit(float brightness) const {
    if (brightness <= 1) return {r * brightness, g * brightness, b * brightness, a};
    Colour lit = Mix(*this, {}, brightness - 1);
    lit.a = a;
    return lit;
}

Colour Mix(Colour from, Colour to, float t) {
    t = std::clamp(t, 0.f, 1.f);
    return {from.r + (to.r - from.r) * t, from.g + (to.g - from.g) * t, from.b + (to.b - from.b) * t, from.a + (to.a - from.a) * t};
}

float Smooth(float from, float to, float value) {
    float t = std::clamp((value - from) / (to - from), 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

Drawing::Drawing(int width, int height)
    : width_(width), height_(height), pixel_(2.f / float(std::min(width, height))), points_(size_t(width) * size_t(height), Colour{0, 0, 0, 0}) {}

void Drawing::Cover(Colour& below, Colour colour) const {
    float alpha = colour.a + below.a * (1 - colour.a);
    if (alpha <= 0) return;
    below = Mix(below, colour, colour.a / alpha);
    below.a = alpha;
}

Drawing& Drawing::Shade(const std::function<Colour(vec2)>& colour) {
    for (int y = 0; y < height_; y++) {
        for (int x = 0; x < width_; x++) {
            vec2 point((float(x) + 0.5f - float(width_) / 2) * pixel_, (float(height_) / 2 - float(y) - 0.5f) * pixel_);
            Cover(points_[size_t(y) * size_t(width_) + size_t(x)], colour(point));
        }
    }
    return *this;
}

Drawing& Drawing::Shade(const Field& field, const std::function<Colour(vec2)>& colour) {
    return Shade([&](vec2 p) { return colour(p).Faded(std::clamp(0.5f - field(p) / pixel_, 0.f, 1.f)); });
}

Drawing& Drawing::Fill(const Field& field, Colour colour) {
    return Shade(field, [&](vec2) { return colour; });
}

Drawing& Drawing::Glow(const Field& field, Colour colour, float reach) {
    return Shade([&](vec2 p) {
        float fade = std::clamp(1 - field(p) / reach, 0.f, 1.f);
        return colour.Faded(fade * fade);
    });
}

Picture Drawing::Develop() const {
    auto byte = [](float value) { return uint8_t(std::clamp(value, 0.f, 1.f) * 255 + 0.5f); };
    Picture picture(width_, height_);
    for (size_t i = 0; i < points_.size(); i++) {
        const Colour& c = points_[i];
        picture.pixels[i] = {byte(c.r), byte(c.g), byte(c.b), byte(c.a)};
    }
    return picture;
}

}  // namespace Art
