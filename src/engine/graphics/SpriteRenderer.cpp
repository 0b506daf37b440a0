#include "engine/graphics/SpriteRenderer.hpp"

#include "engine/graphics/Camera.hpp"

namespace Engine {

COMPONENT(SpriteRenderer, Renderer)

Vector2 SpriteRenderer::LocalSize() const { return size.x > 0 || size.y > 0 ? size : sprite->size() / sprite->pixelsPerUnit; }

const std::shared_ptr<const Texture>& SpriteRenderer::texture() const { return sprite ? sprite->texture : Renderer::texture(); }

Sphere SpriteRenderer::Bounds() const {
    if (!sprite) return {{}, -1};
    const Matrix4& place = transform().matrix();
    const Vector2 extent = LocalSize();
    const float scale = glm::dot(place[0], place[0]) + glm::dot(place[2], place[2]) + glm::dot(place[1], place[1]);
    return {Vector3(place[3]), (extent.x + extent.y) * std::sqrt(scale)};  // a little large: it covers any pivot and facing
}

void SpriteRenderer::Draw(DrawList& list, const View& view) {
    const Matrix4& place = transform().matrix();
    Vector3 right(place[0]), top(place[facing == Facing::Own ? 1 : 2]);
    if (facing == Facing::Camera) {
        // Laid into the picture's plane, without growing shorter.
        const float width = glm::dot(right, right), height = glm::dot(top, top);
        top -= view.forward * glm::dot(top, view.forward);
        const float length = std::max(glm::dot(top, top), 1e-12f);
        right = glm::cross(top, view.forward) * std::sqrt(width / length);
        top *= std::sqrt(height / length);
    }
    const Vector2 extent = LocalSize();
    right *= extent.x;
    top *= extent.y;
    const Vector3 corner = Vector3(place[3]) - right * sprite->pivot.x - top * sprite->pivot.y;
    const Vector4 uv = sprite->uv();
    const DrawColor drawn(color * Tint(), glow);
    DrawVertex* vertex = list.AddQuad();
    vertex[0] = {corner, {uv.x, uv.y}, drawn};
    vertex[1] = {corner + top, {uv.x, uv.w}, drawn};
    vertex[2] = {corner + right + top, {uv.z, uv.w}, drawn};
    vertex[3] = {corner + right, {uv.z, uv.y}, drawn};
}

}  // namespace Engine
