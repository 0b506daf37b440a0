#include "Portrait.hpp"

#include <algorithm>
#include <cmath>
#include <functional>
#include <glm/gtc/matrix_transform.hpp>
#include <limits>

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

constexpr int kSamples = 4;  // by side of a pixel
constexpr float kFar = -1e9f;
constexpr float kGloss = 0.3f;
const vec3 kSun = glm::normalize(vec3(-0.55f, 0.72f, 0.62f));
const vec3 kRimColour{0.035f, 0.06f, 0.1f};

using Facet = Mesh::Triangle;

glm::mat3 Turn(vec3 degrees) {
    glm::mat4 turn = glm::rotate(glm::mat4(1), glm::radians(degrees.z), vec3(0, 0, 1));
    turn = glm::rotate(turn, glm::radians(degrees.x), vec3(1, 0, 0));
    return glm::mat3(glm::rotate(turn, glm::radians(degrees.y), vec3(0, 1, 0)));
}

std::vector<Facet> TurnedFacets(const Mesh& mesh, vec3 degrees) {
    glm::mat3 turn = Turn(degrees);
    std::vector<Facet> facets = mesh.triangles();
    for (Facet& facet : facets) {
        for (vec3& corner : facet.corners) corner = turn * corner;
        facet.normal = turn * facet.normal;
    }
    return facets;
}

// A square grid of samples that keeps the nearest facet and its depth.
struct Raster {
    explicit Raster(int side) : side(side), depth(size_t(side) * size_t(side), kFar), facet(depth.size(), -1) {}

    size_t Index(int x, int y) const { return size_t(y) * size_t(side) + size_t(x); }
    bool Holds(int x, int y) const { return x >= 0 && y >= 0 && x < side && y < side; }

    // Corners in samples, y down, z towards the viewer.
    void Draw(vec3 a, vec3 b, vec3 c, int number) {
        float area = (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
        if (std::abs(area) < 1e-6f) return;
        int left = std::max(int(std::min({a.x, b.x, c.x})), 0), right = std::min(int(std::max({a.x, b.x, c.x})) + 1, side - 1);
        int top = std::max(int(std::min({a.y, b.y, c.y})), 0), bottom = std::min(int(std::max({a.y, b.y, c.y})) + 1, side - 1);
        // The weights of a and b at a sample; both change evenly along a row.
        float stepU = (b.y - c.y) / area, stepV = (c.y - a.y) / area;
        for (int y = top; y <= bottom; y++) {
            vec2 p(float(left) + 0.5f, float(y) + 0.5f);
            float rowU = ((b.x - p.x) * (c.y - p.y) - (b.y - p.y) * (c.x - p.x)) / area;
            float rowV = ((c.x - p.x) * (a.y - p.y) - (c.y - p.y) * (a.x - p.x)) / area;
            for (int x = left; x <= right; x++) {
                float u = rowU + stepU * float(x - left), v = rowV + stepV * float(x - left);
                if (u < 0 || v < 0 || u + v > 1) continue;
                float z = u * a.z + v * b.z + (1 - u - v) * c.z;
                size_t i = Index(x, y);
                if (z > depth[i]) depth[i] = z, facet[i] = number;
            }
        }
    }

    int side;
    std::vector<float> depth;
    std::vector<int> facet;
};

// Places bodies into a raster: middle of their bounds to its middle.
struct Frame {
    Frame(const std::vector<Facet>& facets, float side, float zoom) {
        vec3 low(1e9f), high(-1e9f);
        for (const Facet& facet : facets) {
            for (vec3 corner : facet.corners) low = glm::min(low, corner), high = glm::max(high, corner);
        }
        middle = (low + high) / 2.0f;
        scale = zoom > 0 ? zoom : side / std::max(high.x - low.x, high.y - low.y);
    }
    vec3 Place(vec3 point, int side) const {
        vec3 p = (point - middle) * scale;
        return {float(side) / 2 + p.x, float(side) / 2 - p.y, p.z};
    }
    vec3 middle;
    float scale;
};

// What the sun sees; a point farther from the sun than that lies in shadow.
class SunMap {
public:
    SunMap(const std::vector<Facet>& facets, int side) : toSun_(LookAlong(kSun)), raster_(side), frame_(Seen(facets), float(side) * 0.98f, 0) {
        for (const Facet& facet : facets) raster_.Draw(Place(facet.corners[0]), Place(facet.corners[1]), Place(facet.corners[2]), 0);
    }
    bool Lit(vec3 point, vec3 normal) const {
        vec3 p = Place(point + normal * (0.008f * float(raster_.side) / frame_.scale));
        if (!raster_.Holds(int(p.x), int(p.y))) return true;
        return raster_.depth[raster_.Index(int(p.x), int(p.y))] < p.z + float(raster_.side) * 0.006f;
    }

private:
    static glm::mat3 LookAlong(vec3 direction) {
        vec3 x = glm::normalize(glm::cross(vec3(0, 1, 0), direction)), y = glm::cross(direction, x);
        return glm::transpose(glm::mat3(x, y, direction));
    }
    std::vector<Facet> Seen(std::vector<Facet> facets) const {
        for (Facet& facet : facets) {
            for (vec3& corner : facet.corners) corner = toSun_ * corner;
        }
        return facets;
    }
    vec3 Place(vec3 point) const { return frame_.Place(toSun_ * point, raster_.side); }

    glm::mat3 toSun_;
    Raster raster_;
    Frame frame_;
};

// Light in linear space: squared colours, the root at the end.
vec3 Shade(const Facet& facet, bool lit) {
    const Paint& paint = facet.paint;
    vec3 colour = glm::min(vec3(paint.r, paint.g, paint.b), vec3(1));
    vec3 ambient = glm::mix(vec3(0.17f, 0.15f, 0.24f), vec3(0.36f, 0.45f, 0.62f), facet.normal.y * 0.5f + 0.5f);
    float sun = lit ? std::max(glm::dot(facet.normal, kSun), 0.0f) : 0;
    float shine = lit ? std::pow(std::max(glm::dot(facet.normal, glm::normalize(kSun + vec3(0, 0, 1))), 0.0f), 20.0f) * kGloss : 0;
    vec3 light = colour * colour * (ambient + vec3(1.28f, 1.16f, 0.98f) * sun) + vec3(1, 0.96f, 0.88f) * shine;
    light = glm::mix(light, colour * colour * (0.84f + 0.4f * std::max(glm::dot(facet.normal, kSun), 0.0f)), paint.glow);  // a lamp still shows its facets
    return glm::sqrt(glm::min(light, vec3(1)));
}

// Distance of every sample to the body, up to the reach; 0 inside.
std::vector<float> DistanceToBody(const Raster& raster, int reach) {
    int side = raster.side;
    std::vector<float> column(raster.depth.size(), float(reach + 1)), distance = column;
    for (int x = 0; x < side; x++) {
        float below = float(reach + 1), above = below;
        for (int y = 0; y < side; y++) {
            above = raster.facet[raster.Index(x, y)] >= 0 ? 0 : above + 1;
            column[raster.Index(x, y)] = above;
        }
        for (int y = side; y-- > 0;) {
            below = raster.facet[raster.Index(x, y)] >= 0 ? 0 : below + 1;
            column[raster.Index(x, y)] = std::min(below, column[raster.Index(x, y)]);
        }
    }
    for (int y = 0; y < side; y++) {
        for (int x = 0; x < side; x++) {
            float nearest = float((reach + 1) * (reach + 1));
            for (int u = std::max(x - reach, 0); u <= std::min(x + reach, side - 1); u++) {
                float down = column[raster.Index(u, y)], across = float(u - x);
                nearest = std::min(nearest, down * down + across * across);
            }
            distance[raster.Index(x, y)] = std::sqrt(nearest);
        }
    }
    return distance;
}

class Camera {
public:
    Camera(const Mesh& mesh, const Look& look)
        : look_(look),
          facets_(TurnedFacets(mesh, look.turn)),
          sunMap_(facets_, std::clamp(look.size * 6, 512, 4096)),
          raster_(look.size * kSamples),
          frame_(facets_, float(raster_.side) * (1 - 2 * look.margin) - 2 * Rim(), look.zoom * kSamples) {
        for (size_t i = 0; i < facets_.size(); i++) {
            const auto& corners = facets_[i].corners;
            raster_.Draw(Place(corners[0]), Place(corners[1]), Place(corners[2]), int(i));
        }
    }

    Picture Develop() const {
        std::vector<float> distance = DistanceToBody(raster_, int(Rim()) + 1);
        Picture picture(look_.size, look_.size);
        for (int y = 0; y < look_.size; y++) {
            for (int x = 0; x < look_.size; x++) picture.At(x, y) = Average(x, y, distance);
        }
        return picture;
    }

private:
    float Rim() const { return float(look_.size * kSamples) * look_.rim; }
    vec3 Place(vec3 point) const { return frame_.Place(point, raster_.side); }

    Pixel Average(int x, int y, const std::vector<float>& distance) const {
        vec3 sum(0);
        float cover = 0;
        for (int v = y * kSamples; v < (y + 1) * kSamples; v++) {
            for (int u = x * kSamples; u < (x + 1) * kSamples; u++) {
                size_t i = raster_.Index(u, v);
                float alpha = raster_.facet[i] >= 0 ? 1 : distance[i] <= Rim() ? 0.92f : 0;
                sum += alpha * (raster_.facet[i] >= 0 ? Colour(u, v) : kRimColour);
                cover += alpha;
            }
        }
        if (cover <= 0) return {};
        auto byte = [](float value) { return uint8_t(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
        return {byte(sum.r / cover), byte(sum.g / cover), byte(sum.b / cover), byte(cover / (kSamples * kSamples))};
    }

    vec3 Colour(int x, int y) const {
        size_t i = raster_.Index(x, y);
        const Facet& facet = facets_[size_t(raster_.facet[i])];
        vec3 point = frame_.middle + vec3(float(x) + 0.5f - float(raster_.side) / 2, float(raster_.side) / 2 - float(y) - 0.5f, raster_.depth[i]) / frame_.scale;
        vec3 colour = Shade(facet, sunMap_.Lit(point, facet.normal));
        if (look_.rim <= 0 && facet.paint.glow > 0) return colour;
        int step = std::max(look_.size * kSamples / 110, 2);
        if (IsEdge(x, y, -step, -step)) return glm::mix(colour, vec3(1), 0.42f);
        if (IsEdge(x, y, step, step)) return colour * 0.78f;
        return colour;
    }

    // Whether the body ends, or falls away behind this part, in that direction.
    bool IsEdge(int x, int y, int dx, int dy) const {
        if (!raster_.Holds(x + dx, y + dy)) return true;
        return raster_.depth[raster_.Index(x + dx, y + dy)] < raster_.depth[raster_.Index(x, y)] - float(raster_.side) * 0.05f;
    }

    Look look_;
    std::vector<Facet> facets_;
    SunMap sunMap_;
    Raster raster_;
    Frame frame_;
};

}  // namespace

Picture Portrait(const Mesh& mesh, const Look& look) { return Camera(mesh, look).Develop(); }

}  // namespace Art
