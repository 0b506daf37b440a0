// Draws what one camera sees. It gathers the visible renderers into groups that can share a draw call, sorts the groups
// and draws layer after layer; each layer has a slice of the depth of its own, so that later ones lie over earlier ones.
#pragma once
#include <cstdint>
#include <vector>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/DrawList.hpp"
#include "engine/graphics/MeshBatches.hpp"
#include "engine/graphics/QuadBatches.hpp"
#include "engine/graphics/Renderer.hpp"

namespace Engine {

class RenderPass {
public:
    static void Draw(Camera& camera);
    static bool IsEmpty(const Camera& camera);  // whether the camera sees nothing but its background

    // The first half of drawing, which needs no graphics card: what is seen, in which groups and order.
    void Collect(Camera& camera);
    const DrawList& quads() const { return quads_; }

private:
    struct Group {
        SortingLayer layer;
        bool isBlended;
        int order;
        uint64_t look;       // a hash of the material and the renderer's own values
        const void* source;  // mesh or texture
        bool castsShadow;
        std::vector<Renderer*> members;
        size_t first, end;  // first: its first instance, for meshes; end: the end of its batches, for quads
        bool isMesh() const { return members[0]->AsMesh() != nullptr; }
    };

    void Send(Camera& camera);
    void FindVisible(Camera& camera);
    void Gather();
    Group& GroupFor(Renderer& renderer);
    void Fill(const View& view);
    void Clear(const Camera& camera) const;
    void DrawGroups(bool withShadows);
    void DrawShadows();
    void DrawMeshes(const Group& group);

    std::vector<Renderer*> visible_;
    std::vector<Group> groups_;     // keeps its members' memory from frame to frame
    std::vector<uint32_t> sorted_;  // groups in use, in drawing order
    size_t groupCount_ = 0;
    DrawList quads_;
    QuadBatches quadBatches_;
    MeshBatches meshBatches_;
};

}  // namespace Engine
