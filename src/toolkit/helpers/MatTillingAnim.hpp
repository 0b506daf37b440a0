// Moves the texture across a mesh, a step every frame.
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/Material.hpp"
#include "engine/graphics/MeshRenderer.hpp"

namespace Kestrune::Common {

class MatTillingAnim : public Component {
public:
    void Start() override;
    void Update() override;

private:
    Vector2 speed{0};  // how far the texture moves in each frame
    Vector2 curTiling{0};
    Ref<MeshRenderer> renderer;
    FIELDS(speed)
};

}  // namespace Kestrune::Common
