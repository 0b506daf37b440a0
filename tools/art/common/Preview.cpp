#include "Preview.hpp"

#include <algorithm>
#include <cmath>

namespace Art {

using glm::vec3;

namespace {

constexpr int samplesPerPixel = 3;  // in each direction
constexpr float farAway = -1e9f;
const vec3 sun = glm::normalize(vec3(-.62f, .7f, -.25f));

vec3 ToVector(const Paint& paint) { return {paint.r, paint.g, paint.b}; }

// Light is added in linear space: colours are squared before and rooted after.
vec3 Lit(const Paint& paint, vec3 normal, vec3 towardsViewer) {
    const vec3 colour = ToVector(paint) * ToVector(paint);
    const vec3 ambient = glm::mix(vec3(.16f, .13f, .20f), vec3(.30f, .40f, .58f), normal.y / 2 + .5f);
    const float direct = std::max(glm::dot(normal, sun), 0.0f);
    const float gloss = .6f * std::pow(std::max(glm::dot(normal, glm::normalize(sun + towardsViewer)), 0.0f), 24.0f);
    const vec3 lit = colour * (ambient + vec3(1.62f, 1.42f, 1.12f) * direct) + vec3(1, .95f, .85f) * gloss;
    return glm::sqrt(glm::mix(lit, colour * 1.21f, paint.glow));
}

}  // namespace

Preview::Preview(int width, int height, Paint background)
    : width_(width * samplesPerPixel), height_(height * samplesPerPixel), samples_(size_t(width_) * size_t(height_), {ToVector(background), farAway}) {}

Preview::Axes Preview::AxesOf(const View& view) {
    const float pitch = glm::radians(view.pitch), yaw = glm::radians(view.yaw);
    const vec3 ahead(std::sin(yaw), 0, std::cos(yaw)), up(0, 1, 0);
    return {{std::cos(yaw), 0, -std::sin(yaw)}, ahead * std::sin(pitch) + up * std::cos(pitch), up * std::sin(pitch) - ahead * std::cos(pitch)};
}

void Preview::Scan(const std::array<vec3, 3>& corners, const View& view, const Plot& plot) {
    const Axes axes = AxesOf(view);
    std::array<vec3, 3> p;
    for (size_t i = 0; i < 3; i++) {
        const glm::vec2 at = view.centre + glm::vec2(glm::dot(corners[i], axes.right), -glm::dot(corners[i], axes.up)) * view.scale;
        p[i] = vec3(at * float(samplesPerPixel), glm::dot(corners[i], axes.towards));
    }
    const auto side = [](vec3 a, vec3 b, float x, float y) { return (b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x); };
    const float area = side(p[0], p[1], p[2].x, p[2].y);
    if (std::abs(area) < 1e-6f) return;

    const auto [left, right] = std::minmax({p[0].x, p[1].x, p[2].x});
    const auto [top, bottom] = std::minmax({p[0].y, p[1].y, p[2].y});
    for (int y = std::max(0, int(top)); y < std::min(height_, int(bottom) + 1); y++)
        for (int x = std::max(0, int(left)); x < std::min(width_, int(right) + 1); x++) {
            const float sx = float(x) + .5f, sy = float(y) + .5f;
            const float a = side(p[1], p[2], sx, sy) / area, b = side(p[2], p[0], sx, sy) / area, c = 1 - a - b;
            if (a >= 0 && b >= 0 && c >= 0) plot(samples_[size_t(y) * size_t(width_) + size_t(x)], a * p[0].z + b * p[1].z + c * p[2].z);
        }
}

void Preview::DrawNode(const Node& node, const View& view, const glm::mat4& placed, const Filter& shown) {
    if (shown && !shown(node)) return;
    const glm::mat4 matrix = placed * node.Matrix();
    const vec3 towards = AxesOf(view).towards;
    Mesh world;
    world.Add(node.mesh, matrix);
    for (const Mesh::Triangle& triangle : world.triangles()) {
        if (glm::dot(triangle.normal, towards) <= 0) continue;
        const vec3 colour = Lit(triangle.paint, triangle.normal, towards);
        Scan(triangle.corners, view, [&](Sample& sample, float depth) {
            if (depth > sample.depth) sample = {colour, depth};
        });
    }
    for (const Node& child : node.children) DrawNode(child, view, matrix, shown);
}

void Preview::ShadowNode(const Node& node, const View& view, float ground, const glm::mat4& placed, const Filter& shown) {
    if (shown && !shown(node)) return;
    const glm::mat4 matrix = placed * node.Matrix();
    for (const Mesh::Triangle& triangle : node.mesh.triangles()) {
        std::array<vec3, 3> corners = triangle.corners;
        for (vec3& corner : corners) {
            corner = vec3(matrix * glm::vec4(corner, 1));
            corner -= sun * ((corner.y - ground) / sun.y);
        }
        Scan(corners, view, [](Sample& sample, float) {
            if (!sample.shaded) sample.colour *= .62f;
            sample.shaded = true;
        });
    }
    for (const Node& child : node.children) ShadowNode(child, view, ground, matrix, shown);
}

void Preview::Draw(const Node& model, const View& view, const glm::mat4& placed, const Filter& shown) { DrawNode(model, view, placed, shown); }

void Preview::DrawShadow(const Node& model, const View& view, float below, const glm::mat4& placed, const Filter& shown) {
    ShadowNode(model, view, -below, placed, shown);
}

void Preview::Fill(int x, int y, int width, int height, Paint paint) {
    for (int row = std::max(0, y * samplesPerPixel); row < std::min(height_, (y + height) * samplesPerPixel); row++)
        for (int column = std::max(0, x * samplesPerPixel); column < std::min(width_, (x + width) * samplesPerPixel); column++)
            samples_[size_t(row) * size_t(width_) + size_t(column)] = {ToVector(paint), farAway};
}

Picture Preview::Finish() const {
    return MeanOfSamples(width_ / samplesPerPixel, height_ / samplesPerPixel, samplesPerPixel,
                         [this](int x, int y) { return samples_[size_t(y) * size_t(width_) + size_t(x)].colour; });
}

}  // namespace Art
