// Triangles with a colour for each facet, read from glTF files: assets/art/models/<Model>.glb.
#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/GpuObject.hpp"

namespace Engine {

struct MeshVertex {
    Vector3 position;
    std::array<int8_t, 4> normal;  // of the facet, 127 = 1
    std::array<uint8_t, 4> color;  // as painted; the fourth is 255 on a lit surface and 0 on a lamp
};

struct Sphere {
    Vector3 center{0};
    float radius = 0;
};

class Mesh {
public:
    // "Mantis": the whole model. "Mantis/Hull": the part Hull with all below it, seen from that part's own place.
    // Parts named "...Wreck" take the place of broken parts: they are left out unless the name asks for the wreck itself.
    // "ground/CoastA": art/ground/CoastA.glb. Null if there is none.
    static std::shared_ptr<const Mesh> Load(std::string_view name);
    static std::vector<std::string> Names();
    static std::shared_ptr<const Mesh> Create(std::string name, std::vector<MeshVertex> vertices, std::vector<uint32_t> indices);

    Mesh(const Mesh&) = delete;
    Mesh& operator=(const Mesh&) = delete;

    const std::string& name() const { return name_; }
    // Three indices a triangle, clockwise seen from outside. Once a mesh from a file is drawn, the card alone has its triangles.
    const std::vector<MeshVertex>& vertices() const { return vertices_; }
    const std::vector<uint32_t>& indices() const { return indices_; }
    size_t indexCount() const { return indexCount_; }
    Vector3 min() const { return min_; }
    Vector3 max() const { return max_; }
    const Sphere& bounds() const { return bounds_; }

private:
    friend class MeshBatches;
    explicit Mesh(std::string name) : name_(std::move(name)) {}
    bool ReadTriangles() const;  // false: its file is missing
    void Measure();

    std::string name_;
    bool isFromFile_ = false;
    mutable std::vector<MeshVertex> vertices_;
    mutable std::vector<uint32_t> indices_;
    size_t indexCount_ = 0;
    Vector3 min_{0}, max_{0};
    Sphere bounds_;
    mutable GpuObject vertexBuffer_{GpuObject::Kind::Buffer}, indexBuffer_{GpuObject::Kind::Buffer};
};

struct ModelPlace {
    Vector3 position{0};
    Quaternion rotation = noRotation;
};

// Where a part or an attachment point lies, relative to its model: "Mantis/GunLeft". Nothing if there is none.
std::optional<ModelPlace> ModelPoint(std::string_view name);

}  // namespace Engine
