#include "Surface.hpp"

#include <algorithm>
#include <cmath>

#include "Dice.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

vec2 Flat(vec3 v) { return {v.x, v.z}; }
float Cross(vec2 a, vec2 b) { return a.x * b.y - a.y * b.x; }

class Net {
public:
    Net(const Relief& relief, Fineness fineness, uint32_t worldSeed, uint32_t tileSeed)
        : relief_(relief),
          fineness_(fineness),
          columns_(fineness.columns),
          rows_(fineness.rows),
          rowDepth_(tileLength / float(rows_)),
          worldSeed_(worldSeed),
          tileSeed_(tileSeed) {
        for (int row = 0; row <= rows_; row++)
            for (int column = 0; column <= columns_; column++) points_.push_back(PlaceOf(column, row));
        DrawToCrease();
    }

    std::vector<Facet> Facets() const {
        std::vector<Facet> facets;
        for (const auto& corners : triangles_) {
            std::array<vec3, 3> at;
            bool isWater = true;
            for (size_t i = 0; i < 3; i++) {
                const float height = HeightOf(corners[i]);
                isWater = isWater && height <= shoreHeight;
                at[i] = {points_[corners[i]].x, height > shoreHeight ? height : 0, points_[corners[i]].y};
            }
            const vec2 middle = (points_[corners[0]] + points_[corners[1]] + points_[corners[2]]) / 3.0f;
            facets.push_back({.corners = at, .isWater = isWater && relief_.height(middle) <= shoreHeight});
        }
        return facets;
    }

private:
    static constexpr float shoreHeight = .02f;

    size_t Index(int column, int row) const { return size_t(row * (columns_ + 1) + column); }
    bool IsSeam(size_t index) const { return index <= size_t(columns_) || index >= Index(0, rows_); }

    // Facets are smallest in the middle of the screen. Both ends of the tile get the same corners.
    vec2 PlaceOf(int column, int row) const {
        const bool isSeam = row == 0 || row == rows_;
        const uint32_t seed = isSeam ? worldSeed_ : tileSeed_;
        const float side = (float(column) + (row % 2 && !fineness_.isRegular ? .5f : 0)) / float(columns_) * 2 - 1;
        const float x = tileReach * (.72f * side + .28f * side * side * side);
        if (fineness_.isRegular) return {x, float(row) * rowDepth_};
        const vec2 shift = vec2(Hash(column, row % rows_, seed), Hash(column + 1000, row % rows_, seed)) - .5f;
        const bool isEdge = column == 0 || column == columns_;
        const float along = isSeam ? shift.y - .5f : shift.y;  // the ragged end lies in the tile before, which is gone once its own end has passed
        return {isEdge ? std::copysign(tileReach, side) : x + shift.x * .45f, (float(row) + along * .4f) * rowDepth_};
    }

    vec2 Sampled(size_t index) const { return IsSeam(index) ? vec2(points_[index].x, 0) : points_[index]; }
    float HeightOf(size_t index) const { return relief_.height(Sampled(index)); }

    void DrawToCrease() {
        for (int row = 0; row < rows_; row++)
            for (int column = 0; column < columns_; column++) {
                const size_t a = Index(column, row), b = a + 1, c = Index(column, row + 1), d = c + 1;
                triangles_.push_back(row % 2 ? std::array{a, d, b} : std::array{a, c, b});
                triangles_.push_back(row % 2 ? std::array{a, c, d} : std::array{b, c, d});
            }
        const std::vector<vec2> before = points_;
        for (size_t i = 0; i < points_.size(); i++) points_[i] += StepToCrease(i);
        // Where two corners came too close, the inner one goes back.
        for (int round = 0; round < 3; round++)
            for (const auto& corners : triangles_) {
                const vec2 a = points_[corners[0]], b = points_[corners[1]], c = points_[corners[2]];
                if (Cross(c - a, b - a) > .25f * rowDepth_) continue;
                for (size_t corner : corners)
                    if (!IsSeam(corner)) points_[corner] = before[corner];
            }
    }

    vec2 StepToCrease(size_t index) const {
        constexpr float nearby = .05f;
        const float longestStep = .42f * rowDepth_;
        const vec2 at = Sampled(index);
        const auto slope = [&](vec2 aside) { return (relief_.crease(at + aside) - relief_.crease(at - aside)) / (2 * nearby); };
        const vec2 gradient(slope({nearby, 0}), IsSeam(index) ? 0 : slope({0, nearby}));
        const float steepness = glm::dot(gradient, gradient);
        if (steepness < 1e-4f || std::abs(at.x) > tileReach - 1) return vec2(0);
        const vec2 step = -gradient * (relief_.crease(at) / steepness);
        return glm::length(step) < longestStep ? step : vec2(0);
    }

    const Relief& relief_;
    Fineness fineness_;
    int columns_, rows_;
    float rowDepth_;
    uint32_t worldSeed_, tileSeed_;
    std::vector<vec2> points_;
    std::vector<std::array<size_t, 3>> triangles_;
};

}  // namespace

bool Facet::Covers(vec2 at) const {
    const vec2 a = Flat(corners[0]), b = Flat(corners[1]), c = Flat(corners[2]);
    return Cross(b - a, at - a) <= 0 && Cross(c - b, at - b) <= 0 && Cross(a - c, at - c) <= 0;
}

float Facet::HeightAt(vec2 at) const {
    const vec3 normal = glm::cross(corners[1] - corners[0], corners[2] - corners[0]);
    return corners[0].y - (normal.x * (at.x - corners[0].x) + normal.z * (at.y - corners[0].z)) / normal.y;
}

std::vector<Facet> MakeSurface(const Relief& relief, Fineness fineness, uint32_t worldSeed, uint32_t tileSeed) {
    return Net(relief, fineness, worldSeed, tileSeed).Facets();
}

}  // namespace Art
