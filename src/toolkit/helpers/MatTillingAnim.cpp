/*
 * Adds speed to the texture's offset on every update, beginning at the offset that the material
 * has at the start.
 */
#include "toolkit/helpers/MatTillingAnim.hpp"

namespace Kestrune::Common {

COMPONENT(MatTillingAnim, Component)

void MatTillingAnim::Start() {
    renderer = Get<MeshRenderer>();
    curTiling = renderer->OwnMaterial().GetTextureOffset(ValueName::mainTexture);
}

void MatTillingAnim::Update() {
    curTiling += speed;
    renderer->OwnMaterial().SetTextureOffset(ValueName::mainTexture, curTiling);
}

}  // namespace Kestrune::Common
