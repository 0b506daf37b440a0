#include "engine/graphics/QuadBatches.hpp"

#include <cstddef>

#include "engine/graphics/Graphics.hpp"
#include "engine/graphics/OpenGl.hpp"
#include "engine/graphics/Shader.hpp"

namespace Engine {

void QuadBatches::Upload(const DrawList& list) {
    if (list.vertices().empty()) return;
    const bool isNew = !layout_.get();
    glBindVertexArray(layout_.Make());
    glBindBuffer(GL_ARRAY_BUFFER, vertices_.Make());
    // A new store each time: the card may still be reading the last one.
    const GLsizeiptr size = GLsizeiptr(list.vertices().size() * sizeof(DrawVertex));
    glBufferData(GL_ARRAY_BUFFER, size, list.vertices().data(), GL_STREAM_DRAW);
    if (isNew) {
        const auto attribute = [](GLuint index, GLint parts, GLenum type, GLboolean normalized, size_t offset) {
            glEnableVertexAttribArray(index);
            glVertexAttribPointer(index, parts, type, normalized, sizeof(DrawVertex), reinterpret_cast<const void*>(offset));
        };
        attribute(0, 3, GL_FLOAT, GL_FALSE, offsetof(DrawVertex, position));
        attribute(1, 2, GL_FLOAT, GL_FALSE, offsetof(DrawVertex, uv));
        attribute(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(DrawVertex, color));
        indexedQuads_ = 0;
    }
    if (list.quadCount() > indexedQuads_) MakeIndices(list.quadCount());
}

void QuadBatches::MakeIndices(size_t quads) {
    indexedQuads_ = std::max<size_t>(quads * 3 / 2, 4096);
    std::vector<uint32_t> indices;
    indices.reserve(indexedQuads_ * 6);
    for (uint32_t quad = 0; quad < indexedQuads_; ++quad)
        for (const uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(quad * 4 + corner);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_.Make());
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(uint32_t)), indices.data(), GL_STATIC_DRAW);
}

void QuadBatches::Draw(const DrawList& list, const DrawList::Batch& batch) {
    static const std::shared_ptr<Material> usual = Material::Load("sprite");
    static Properties texture;
    const Material* material = batch.material && batch.material->shader() ? batch.material.get() : usual.get();
    if (!material || !material->shader() || list.vertices().empty()) return;
    texture.SetTexture(ValueName::mainTexture, batch.texture ? batch.texture : Texture::White());
    if (!material->shader()->Use(material, &texture)) return;
    glBindVertexArray(layout_.get());
    glDrawElements(GL_TRIANGLES, GLsizei(batch.quadCount * 6), GL_UNSIGNED_INT, reinterpret_cast<const void*>(size_t(batch.firstQuad) * 6 * sizeof(uint32_t)));
    Graphics::counting.drawCalls += 1;
    Graphics::counting.quads += int(batch.quadCount);
    Graphics::counting.triangles += int(batch.quadCount) * 2;
}

float QuadBatches::CoveredScreens(const DrawList& list, const Matrix4& worldToClip) {
    float covered = 0;
    for (size_t quad = 0; quad < list.quadCount(); ++quad) {
        Vector2 corners[4];
        for (size_t i = 0; i < 4; ++i) {
            const Vector4 clip = worldToClip * Vector4(list.vertices()[quad * 4 + i].position, 1);
            corners[i] = glm::clamp(Vector2(clip) / std::max(clip.w, 1e-6f), -1.0f, 1.0f);
        }
        float area = 0;
        for (size_t i = 0; i < 4; ++i) {
            const Vector2 a = corners[i], b = corners[(i + 1) % 4];
            area += a.x * b.y - b.x * a.y;
        }
        covered += std::abs(area) / 2 / 4;  // the screen measures 2 x 2
    }
    return covered;
}

}  // namespace Engine
