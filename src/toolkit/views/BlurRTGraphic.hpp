// Shows the screen as it was when it was captured, and blurs it a little more in every frame.
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/Material.hpp"
#include "engine/graphics/RenderTexture.hpp"
#include "engine/ui/Image.hpp"

namespace Tillgrove::UI {

class BlurRTGraphic : public QuadGraphic {
public:
    int iterations = 20;  // frames that the blurring takes
    float radius = 0.8f;  // how far it reaches
    FIELDS_OF(QuadGraphic, iterations, radius)
    OPTIONAL(OverrideTexture, material)

    void CaptureTexture();  // of the screen as it is now
    void BlurIn() { StartRoutine(AnimBlurIn()); }

private:
    Routine AnimBlurIn();
    // Draws a texture all over another one.
    static void Pass(const std::shared_ptr<const Texture>& from, RenderTexture& to, const std::shared_ptr<Material>& with);

    std::shared_ptr<RenderTexture> capture_;
};

}  // namespace Tillgrove::UI
