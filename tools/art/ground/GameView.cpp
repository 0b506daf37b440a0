#include "GameView.hpp"

#include <algorithm>
#include <cmath>

#include "Tile.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

constexpr int samplesPerPixel = 2;  // in each direction
constexpr float fieldOfView = 48;
const vec3 eye(0, 31, -13), ahead = glm::normalize(vec3(0, 0, 1.5f) - eye), right(1, 0, 0), up = glm::cross(ahead, right);

vec3 ToVector(const Paint& paint) { return {paint.r, paint.g, paint.b}; }

vec3 Lit(const Paint& paint, vec3 normal) {
    const vec3 haze(.20f, .30f, .44f);
    constexpr float hazeShare = .42f;
    const vec3 colour = ToVector(paint) * ToVector(paint);
    const vec3 ambient = glm::mix(vec3(.16f, .13f, .20f), vec3(.30f, .40f, .58f), normal.y / 2 + .5f);
    const vec3 lit = colour * (ambient + vec3(1.62f, 1.42f, 1.12f) * std::max(glm::dot(normal, afternoon), 0.0f));
    return glm::sqrt(glm::mix(glm::mix(lit, haze * haze, hazeShare), colour, paint.glow));
}

}  // namespace

GameView::GameView(int width, int height)
    : width_(width * samplesPerPixel), height_(height * samplesPerPixel), samples_(size_t(width_) * size_t(height_), {vec3(1, 0, 1), 0}) {}

vec3 GameView::Project(vec3 at) const {
    const vec3 seen = at - eye;
    const float distance = glm::dot(seen, ahead), scale = float(height_) / 2 / std::tan(glm::radians(fieldOfView / 2)) / distance;
    return {float(width_) / 2 + glm::dot(seen, right) * scale, float(height_) / 2 - glm::dot(seen, up) * scale, 1 / distance};
}

void GameView::Fill(vec3 a, vec3 b, vec3 c, vec3 colour) {
    const auto side = [](vec3 from, vec3 to, float x, float y) { return (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x); };
    const float area = side(a, b, c.x, c.y);
    if (area <= 1e-6f) return;  // looks away
    const auto [left, rightmost] = std::minmax({a.x, b.x, c.x});
    const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
    for (int y = std::max(0, int(top)); y < std::min(height_, int(bottom) + 1); y++)
        for (int x = std::max(0, int(left)); x < std::min(width_, int(rightmost) + 1); x++) {
            const float sx = float(x) + .5f, sy = float(y) + .5f;
            const float u = side(b, c, sx, sy) / area, v = side(c, a, sx, sy) / area, w = 1 - u - v;
            if (u < 0 || v < 0 || w < 0) continue;
            Sample& sample = samples_[size_t(y) * size_t(width_) + size_t(x)];
            const float nearness = u * a.z + v * b.z + w * c.z;
            if (nearness > sample.nearness) sample = {colour, nearness};
        }
}

void GameView::Draw(const Node& model, vec3 at) {
    for (const Mesh::Triangle& triangle : model.mesh.triangles()) {
        const auto corner = [&](size_t i) { return Project(triangle.corners[i] + at + model.pos); };
        if (glm::dot(triangle.corners[0] + at + model.pos - eye, ahead) < 5) continue;  // beside or behind the camera
        Fill(corner(0), corner(1), corner(2), Lit(triangle.paint, triangle.normal));
    }
    for (const Node& child : model.children) Draw(child, at + model.pos);
}

void GameView::DrawBullet(vec2 at, float radius, Paint ring) {
    const vec3 centre = Project({at.x, 0, at.y});
    const float size = glm::distance(centre, Project({at.x + radius, 0, at.y}));
    for (int y = std::max(0, int(centre.y - 2 * size)); y < std::min(height_, int(centre.y + 2 * size)); y++)
        for (int x = std::max(0, int(centre.x - 2 * size)); x < std::min(width_, int(centre.x + 2 * size)); x++) {
            const float distance = glm::distance(vec2(x, y), vec2(centre)) / size;
            vec3& colour = samples_[size_t(y) * size_t(width_) + size_t(x)].colour;
            const float glow = std::max(0.0f, 1 - distance / 2);
            if (distance < .62f) colour = vec3(1);
            else if (distance < 1) colour = ToVector(ring);
            else colour = glm::min(colour + ToVector(ring) * glow * glow, vec3(1));
        }
}

Picture GameView::Finish() const {
    return MeanOfSamples(width_ / samplesPerPixel, height_ / samplesPerPixel, samplesPerPixel,
                         [this](int x, int y) { return samples_[size_t(y) * size_t(width_) + size_t(x)].colour; });
}

}  // namespace Art
