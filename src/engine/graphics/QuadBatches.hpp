// Hands draw lists to the graphics card: one upload a list, one call a batch.
#pragma once
#include "engine/graphics/DrawList.hpp"
#include "engine/graphics/GpuObject.hpp"

namespace Engine {

class QuadBatches {
public:
    void Upload(const DrawList& list);
    void Draw(const DrawList& list, const DrawList::Batch& batch);

    // The area of the list's quads, in screens. Where quads lie over each other, each of them counts.
    static float CoveredScreens(const DrawList& list, const Matrix4& worldToClip);

private:
    void MakeIndices(size_t quads);

    GpuObject layout_{GpuObject::Kind::VertexArray}, vertices_{GpuObject::Kind::Buffer}, indices_{GpuObject::Kind::Buffer};
    size_t indexedQuads_ = 0;
};

}  // namespace Engine
