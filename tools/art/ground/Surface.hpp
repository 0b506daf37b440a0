// The bare ground of a tile: a net of flat triangles laid over hills and water, with ends that fit those of every other tile.
#pragma once
#include <array>
#include <functional>
#include <glm/glm.hpp>
#include <vector>

#include "Model.hpp"

namespace Art {

constexpr float tileReach = 23;  // the ground ends this far to the left and right: a little outside the widest screen

struct Facet {
    std::array<glm::vec3, 3> corners;  // clockwise from above
    Paint paint{};
    bool isWater = false, isShaded = false;
    int layer = 0;  // things painted on the ground lie one above the other
    bool isLamplight = false;

    glm::vec3 Middle() const { return (corners[0] + corners[1] + corners[2]) / 3.0f; }
    glm::vec3 Normal() const { return glm::normalize(glm::cross(corners[1] - corners[0], corners[2] - corners[0])); }
    bool Covers(glm::vec2 at) const;
    float HeightAt(glm::vec2 at) const;  // the height of the facet's plane at that place
};

// How high the ground is; below 0 there's water. Corners of the net are drawn to where `crease` is 0:
// shores, ridges and the edges of cliffs become clean lines.
struct Relief {
    std::function<float(glm::vec2)> height;
    std::function<float(glm::vec2)> crease;
};

// How many facets there are from left to right and from end to end (an even number). A regular net has
// straight columns, for built-up ground.
struct Fineness {
    int columns = 36, rows = 20;
    bool isRegular = false;
};

std::vector<Facet> MakeSurface(const Relief& relief, Fineness fineness, uint32_t worldSeed, uint32_t tileSeed);

}  // namespace Art
