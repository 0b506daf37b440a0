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
    const float scale = std::max(glm::length(Vector3(place[0])), glm::length(Vector3(place[facing == Facing::Own ? 1 : 2])));
    return {Vector3(place[3]), (extent.x + extent.y) * scale};  // covers any pivot
}

void SpriteRenderer::Draw(DrawList& list, const View& view) {
    const Matrix4& place = transform().matrix();
    Vector3 right(place[0]), top(place[facing == Facing::Own ? 1 : 2]);
    if (facing == Facing::Camera) {
        const float width = glm::length(right), height = glm::length(top);
        top = Normalize(ProjectOnPlane(top, view.forward));
        right = glm::cross(top, view.forward) * width;
        top *= height;
    }
    const Vector2 extent = LocalSize();
    right *= extent.x, top *= extent.y;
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
