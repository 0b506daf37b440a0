#include "Drawing.hpp"

#include <cmath>

namespace Art {

using glm::vec2;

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
