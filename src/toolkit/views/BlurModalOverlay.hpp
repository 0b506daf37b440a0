// The screen recedes behind a window: a blurred, darker picture of it, a little smaller.
#pragma once
#include "toolkit/views/BlurRTGraphic.hpp"
#include "toolkit/views/ModalOverlay.hpp"

namespace Tillgrove::UI {

class BlurModalOverlay : public ModalOverlay {
public:
    void Enter(Done callback = nullptr) override;
    void Exit(Done callback = nullptr) override;
    void ExitNow() override;
    void Awake() override;

private:
    void ScaleScreen(Vector2 scale);
    Vector3 WholeScreen() const { return {1.0f / m_ZoomOutScale, 1}; }  // the scale at which the smaller screen's picture is as large as the screen was

    std::shared_ptr<const Sprite> m_backgroundSprite;  // shows around the smaller picture
    Vector2 m_ZoomOutScale{0.95f};
    Color m_OverlayColor{0, 0, 0, 0.3f};
    float m_EnterDuration = 0.3f, m_ExitDuration = 0.3f;
    FIELDS(m_backgroundSprite, m_ZoomOutScale, m_OverlayColor, m_EnterDuration, m_ExitDuration)
    OPTIONAL(m_backgroundSprite)

    Ref<Image> bgImage, overlayImage;
    Ref<BlurRTGraphic> blurRTGraphic;
};

}  // namespace Tillgrove::UI
