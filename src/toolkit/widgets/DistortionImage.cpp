/*
 * Copies the component's fields into its material when it is enabled, when an animation changes
 * it, or on request; a changed field has no effect on the material before that.
 */
#include "toolkit/widgets/DistortionImage.hpp"

#include "engine/graphics/Shader.hpp"

namespace Tillgrove::UI {

COMPONENT(DistortionImage, Image)

void DistortionImage::UpdateMaterial() {
    // A material that is already assigned is kept and written to, so whoever shares it gets these
    // values too.
    if (!material) material = std::make_shared<Material>(Shader::Load("distortion"));
    material->SetNumber("_HeatTime", m_AnimationHeatTime);
    material->SetNumber("_StrengthX", m_NoiseStrength.x);
    material->SetNumber("_StrengthY", m_NoiseStrength.y);
    material->SetNumber("_MaskAlphaInvert", m_MaskAlphaInvert);
    material->SetNumber("_UseMask", m_UseMask);
    material->SetKeyword("USE_MASK", m_UseMask);
    material->SetNumber("_ShowSourceTex", m_ShowSourceSprite);
    material->SetKeyword("SHOW_SOURCE_TEX", m_ShowSourceSprite);
    // Without a sprite, the texture that the material had stays.
    if (m_NoiseSprite) material->SetTexture("_NoiseTex", m_NoiseSprite->texture);
    if (m_MaskSprite) material->SetTexture("_MaskTex", m_MaskSprite->texture);
    material->SetTextureScale("_NoiseTex", m_NoiseTiling);
    material->SetTextureOffset("_NoiseTex", m_NoiseOffset);
}

}  // namespace Tillgrove::UI
