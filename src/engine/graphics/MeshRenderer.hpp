// Draws a mesh at its object's place. All that share mesh and material are drawn in one call.
#pragma once
#include "engine/graphics/Renderer.hpp"

namespace Engine {

class MeshRenderer : public Renderer {
public:
    std::shared_ptr<const Mesh> mesh;
    Color accent = Color::clear;  // takes the place of the mesh's strong colours (and of pure white); clear: as painted
    bool castsShadow = true;      // flying things only; see Environment
    FIELDS(mesh, material, accent, castsShadow, sortingLayer, sortingOrder)
    OPTIONAL(material)

    Sphere Bounds() const override;
    const MeshRenderer* AsMesh() const override { return this; }
};

}  // namespace Engine
