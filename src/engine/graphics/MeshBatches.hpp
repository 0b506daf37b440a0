// Hands meshes to the graphics card: one upload of all places and colours a view, one call for all renderers that share
// mesh and material.
#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/graphics/GpuObject.hpp"
#include "engine/graphics/MeshRenderer.hpp"

namespace Engine {

class MeshBatches {
public:
    void Clear() { instances_.clear(); }
    void Add(const MeshRenderer& renderer);
    size_t count() const { return instances_.size(); }

    void Upload();
    void Draw(const Mesh& mesh, const Material* material, const Properties* overrides, size_t first, size_t count);

private:
    struct Instance {
        Vector4 rows[3];  // of the matrix from the mesh to the world
        std::array<uint8_t, 4> tint, emission, accent;
    };
    static void Prepare(const Mesh& mesh);

    std::vector<Instance> instances_;
    GpuObject layout_{GpuObject::Kind::VertexArray}, buffer_{GpuObject::Kind::Buffer};
};

}  // namespace Engine
