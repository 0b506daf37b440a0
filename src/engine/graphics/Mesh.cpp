/*
 * Turns the nodes of a Model into one list of triangles, measures it and caches the result by
 * name. Load and, later, MeshBatches::Prepare both go through ReadTriangles, which is why that is
 * const and fills mutable lists: it must be able to fetch the triangles again after they were
 * released. Measure has to run while the triangles are still there, since the size, bounds and
 * index count are needed afterwards.
 */
#include "engine/graphics/Mesh.hpp"

#include <algorithm>

#include "engine/assets/Assets.hpp"
#include "engine/graphics/Model.hpp"

namespace Engine {

namespace {

void AddNode(std::vector<MeshVertex>& vertices, std::vector<uint32_t>& indices, const Model::Node& node, const Matrix4& place) {
    const uint32_t first = uint32_t(vertices.size());
    // The inverse transpose keeps normals at right angles to their facets when the scale is
    // uneven.
    const glm::mat3 turn = glm::transpose(glm::inverse(glm::mat3(place)));
    for (MeshVertex vertex : node.vertices) {
        vertex.position = Vector3(place * Vector4(vertex.position, 1));
        const Vector3 normal = Normalize(turn * Vector3(vertex.normal[0], vertex.normal[1], vertex.normal[2]));
        for (int i = 0; i < 3; ++i) vertex.normal[size_t(i)] = int8_t(std::lround(normal[i] * 127));
        vertices.push_back(vertex);
    }
    // Indices count from the node's own first vertex: after 100 vertices of other nodes, 2 becomes
    // 102.
    for (const uint32_t index : node.indices) indices.push_back(first + index);
}

}  // namespace

std::shared_ptr<const Mesh> Mesh::Load(std::string_view name) {
    static AssetCache<const Mesh> cache;
    return cache.Get(name, [](std::string_view wanted) -> std::shared_ptr<const Mesh> {
        std::shared_ptr<Mesh> mesh(new Mesh(std::string(wanted)));
        mesh->isFromFile_ = mesh->ReadTriangles();
        mesh->Measure();
        return mesh->isFromFile_ ? mesh : nullptr;
    });
}

bool Mesh::ReadTriangles() const {
    const Model::Part part = Model::Find(name_);
    if (!part.model) return false;
    // Wrecks lie beside the parts whose place they take, so they show only when asked for.
    const auto isShown = [&part](int node) {
        return node == part.node || (!part.model->nodes[size_t(node)].name.ends_with("Wreck") && (part.node < 0 || part.model->IsAtOrBelow(node, part.node)));
    };
    // Undoes the part's own place, so that the part itself ends up at the origin, unturned and
    // unscaled.
    const Matrix4 origin = part.node < 0 ? Matrix4(1) : glm::inverse(part.model->nodes[size_t(part.node)].place);
    for (size_t i = 0; i < part.model->nodes.size(); ++i)
        if (isShown(int(i))) AddNode(vertices_, indices_, part.model->nodes[i], origin * part.model->nodes[i].place);
    vertices_.shrink_to_fit();
    indices_.shrink_to_fit();
    return true;
}

std::vector<std::string> Mesh::Names() {
    std::vector<std::string> names;
    for (const std::string& file : Assets::List("art/", ".glb")) {
        const std::string name = file.starts_with("models/") ? file.substr(7) : file;
        names.push_back(name);
        if (const Model::Part part = Model::Find(name); part.model)
            for (const Model::Node& node : part.model->nodes) names.push_back(name + '/' + node.name);
    }
    return names;
}

std::shared_ptr<const Mesh> Mesh::Create(std::string name, std::vector<MeshVertex> vertices, std::vector<uint32_t> indices) {
    std::shared_ptr<Mesh> mesh(new Mesh(std::move(name)));
    mesh->vertices_ = std::move(vertices);
    mesh->indices_ = std::move(indices);
    mesh->Measure();
    return mesh;
}

void Mesh::Measure() {
    indexCount_ = indices_.size();
    if (vertices_.empty()) return;
    min_ = max_ = vertices_[0].position;
    for (const MeshVertex& vertex : vertices_) {
        min_ = glm::min(min_, vertex.position);
        max_ = glm::max(max_, vertex.position);
    }
    // The sphere goes round the corners of the box: a box of 2 x 2 x 1 has a diagonal of 3 and so
    // a radius of 1.5.
    bounds_ = {(min_ + max_) * 0.5f, glm::length(max_ - min_) * 0.5f};
}

// A model's name alone gives nothing, as it names no node. The scale of the node is dropped.
std::optional<ModelPlace> ModelPoint(std::string_view name) {
    const Model::Part part = Model::Find(name);
    if (!part.model || part.node < 0) return std::nullopt;
    const Matrix4& place = part.model->nodes[size_t(part.node)].place;
    return ModelPlace{Vector3(place[3]), LookRotation(Vector3(place[2]), Vector3(place[1]))};
}

}  // namespace Engine
