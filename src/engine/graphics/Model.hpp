// A glTF binary file taken apart: the tree of its parts and points, turned into the game's left-handed space.
// Mesh::Load and ModelPoint read from it.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/Mesh.hpp"

namespace Engine {

struct Model {
    struct Node {
        std::string name;
        int parent = -1;   // an index into nodes; parents stand before their children
        Matrix4 place{1};  // in the model
        std::vector<MeshVertex> vertices;
        std::vector<uint32_t> indices;
    };
    std::vector<Node> nodes;

    // Finds the file and the node that a name means; the model is null if there is none, the node -1 for the whole model.
    struct Part {
        std::shared_ptr<const Model> model;
        int node = -1;
    };
    static Part Find(std::string_view name);
    static std::shared_ptr<const Model> Read(std::string_view file);  // file: the content of a .glb; throws if something is wrong with it

    bool IsAtOrBelow(int node, int above) const;
};

}  // namespace Engine
