/*
 * Draws many renderers with few calls by keeping one row of instances on the card next to the
 * mesh's own vertices. For each view the order is Clear, Add for each renderer, Upload, then Draw
 * for runs of instances; first and count refer to the order of the Add calls, so renderers that
 * share a call must be added one after the other. Upload also makes the vertex array that Draw
 * binds.
 */
#include "engine/graphics/MeshBatches.hpp"

#include <cstddef>

#include "engine/graphics/Graphics.hpp"
#include "engine/graphics/OpenGl.hpp"
#include "engine/graphics/Shader.hpp"

namespace Engine {

namespace {

std::array<uint8_t, 4> ToBytes(Color color) {
    const auto toByte = [](float value) { return uint8_t(Clamp01(value) * 255 + 0.5f); };
    return {toByte(color.r), toByte(color.g), toByte(color.b), toByte(color.a)};
}

// Describes one input from the buffer bound to GL_ARRAY_BUFFER at this moment. Whole numbers are
// scaled, an unsigned 255 to 1; a divisor of 1 moves on once an instance instead of once a vertex.
void Attribute(GLuint index, GLint parts, GLenum type, size_t stride, size_t offset, GLuint divisor) {
    glEnableVertexAttribArray(index);
    glVertexAttribPointer(index, parts, type, type != GL_FLOAT, GLsizei(stride), reinterpret_cast<const void*>(offset));
    glVertexAttribDivisor(index, divisor);
}

}  // namespace

void MeshBatches::Add(const MeshRenderer& renderer) {
    // Three rows are enough, since the fourth of such a matrix is 0, 0, 0, 1.
    const Matrix4 rows = glm::transpose(renderer.transform().matrix());
    instances_.push_back({{rows[0], rows[1], rows[2]}, ToBytes(renderer.Tint()), ToBytes(renderer.Emission()), ToBytes(renderer.accent)});
}

void MeshBatches::Upload() {
    if (instances_.empty()) return;
    glBindVertexArray(layout_.Make());
    glBindBuffer(GL_ARRAY_BUFFER, buffer_.Make());
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances_.size() * sizeof(Instance)), instances_.data(), GL_STREAM_DRAW);
}

void MeshBatches::Prepare(const Mesh& mesh) {
    if (mesh.vertexBuffer_.get()) return;
    if (mesh.vertices_.empty()) mesh.ReadTriangles();  // they went to a graphics context that is gone
    glBindBuffer(GL_ARRAY_BUFFER, mesh.vertexBuffer_.Make());
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(mesh.vertices().size() * sizeof(MeshVertex)), mesh.vertices().data(), GL_STATIC_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, mesh.indexBuffer_.Make());
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(mesh.indices().size() * sizeof(uint32_t)), mesh.indices().data(), GL_STATIC_DRAW);
    if (!mesh.isFromFile_) return;
    // A new vector gives the memory back, which clear() wouldn't. Only meshes from files can be
    // read again, so others keep theirs.
    mesh.vertices_ = std::vector<MeshVertex>();
    mesh.indices_ = std::vector<uint32_t>();
}

void MeshBatches::Draw(const Mesh& mesh, const Material* material, const Properties* overrides, size_t first, size_t count) {
    static const std::shared_ptr<Material> usual = Material::Load("flat");
    if (!material || !material->shader()) material = usual.get();
    if (!count || !mesh.indexCount() || !material || !material->shader() || !material->shader()->Use(material, overrides)) return;
    // Bound before Prepare, because the vertex array remembers the index buffer that is bound
    // while it is active.
    glBindVertexArray(layout_.get());
    Prepare(mesh);
    glBindBuffer(GL_ARRAY_BUFFER, mesh.vertexBuffer_.get());
    Attribute(0, 3, GL_FLOAT, sizeof(MeshVertex), offsetof(MeshVertex, position), 0);
    Attribute(1, 4, GL_BYTE, sizeof(MeshVertex), offsetof(MeshVertex, normal), 0);
    Attribute(2, 4, GL_UNSIGNED_BYTE, sizeof(MeshVertex), offsetof(MeshVertex, color), 0);
    glBindBuffer(GL_ARRAY_BUFFER, buffer_.get());
    // The draw call below can't name a first instance, so the attributes start there: first = 10
    // skips ten instances.
    const size_t start = first * sizeof(Instance);
    for (GLuint row = 0; row < 3; ++row) Attribute(3 + row, 4, GL_FLOAT, sizeof(Instance), start + row * sizeof(Vector4), 1);
    Attribute(6, 4, GL_UNSIGNED_BYTE, sizeof(Instance), start + offsetof(Instance, tint), 1);
    Attribute(7, 4, GL_UNSIGNED_BYTE, sizeof(Instance), start + offsetof(Instance, emission), 1);
    Attribute(8, 4, GL_UNSIGNED_BYTE, sizeof(Instance), start + offsetof(Instance, accent), 1);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, mesh.indexBuffer_.get());
    glDrawElementsInstanced(GL_TRIANGLES, GLsizei(mesh.indexCount()), GL_UNSIGNED_INT, nullptr, GLsizei(count));
    Graphics::counting.drawCalls += 1;
    Graphics::counting.triangles += int(mesh.indexCount() / 3 * count);
}

}  // namespace Engine
