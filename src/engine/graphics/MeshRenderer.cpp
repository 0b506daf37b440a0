/*
 * Measures the world-space sphere around a renderer's mesh; a radius of -1 means there is nothing
 * to draw.
 */
#include "engine/graphics/MeshRenderer.hpp"

#include <algorithm>

namespace Engine {

COMPONENT(MeshRenderer, Renderer)

Sphere MeshRenderer::Bounds() const {
    if (!mesh || !mesh->indexCount()) return {{}, -1};
    const Matrix4& place = transform().matrix();
    // The longest axis counts: scaled by (1, 3, 2), the radius triples.
    const float scale = std::sqrt(std::max({glm::dot(place[0], place[0]), glm::dot(place[1], place[1]), glm::dot(place[2], place[2])}));
    return {Vector3(place * Vector4(mesh->bounds().center, 1)), mesh->bounds().radius * scale};
}

}  // namespace Engine
