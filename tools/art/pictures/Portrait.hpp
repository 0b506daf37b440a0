// Photographs a mesh: flat facets, sun from the upper left, a light edge towards it, a dark rim around.
// Every icon of a thing is made here, so that all have the same light, size and rim.
#pragma once
#include "Picture.hpp"
#include "Solid.hpp"

namespace Art {

struct Look {
    int size = 160;              // pixels, square
    glm::vec3 turn{20, -28, 0};  // degrees around x, then y, then z
    float margin = 0.05f;        // of the size, free on every side
    float rim = 0.02f;           // of the size: the dark outline that parts the icon from any ground; 0: part of a scene
    float zoom = 0;              // 0: as large as fits; else pixels a unit, so that a family keeps its proportions
};

Picture Portrait(const Mesh& mesh, const Look& look = {});

}  // namespace Art
