// A picture that wavers like hot air. Its sprite and its noise should be pictures of their own: on a sheet the neighbours
// would show at the edges.
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/Material.hpp"
#include "engine/ui/Image.hpp"

namespace Tillgrove::UI {

class DistortionImage : public Image {
public:
    std::shared_ptr<const Sprite> m_NoiseSprite, m_MaskSprite;
    Vector2 m_NoiseTiling{1}, m_NoiseOffset{0}, m_NoiseStrength{0.01f};
    float m_AnimationHeatTime = 0;  // how fast it wavers
    bool m_UseMask = false, m_MaskAlphaInvert = false;
    bool m_ShowSourceSprite = true;  // else only what wavers
    FIELDS_OF(Image, m_NoiseSprite, m_MaskSprite, m_NoiseTiling, m_NoiseOffset, m_NoiseStrength, m_AnimationHeatTime, m_UseMask, m_MaskAlphaInvert, m_ShowSourceSprite)
    OPTIONAL(m_NoiseSprite, m_MaskSprite, sprite, material)

    void OnEnable() override { UpdateMaterial(); }
    void OnAnimated() override { UpdateMaterial(); }
    void UpdateMaterial();  // after its fields were changed
};

}  // namespace Tillgrove::UI
