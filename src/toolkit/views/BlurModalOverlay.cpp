/*
 * Lays a blurred picture and a coloured mask behind the popups while the screen layer is scaled.
 * Awake builds the sheets, with background and blur switched off until Enter has taken the
 * picture. Enter then fades the mask in and scales the picture to 1; Exit runs both back and ends
 * in ExitNow, which resets the screen layer. The tweens use unscaled time, so they run even when
 * the game's time is stopped.
 */
#include "toolkit/views/BlurModalOverlay.hpp"

#include "engine/animation/Tween.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "foundation/framework/CanvasUtil.hpp"
#include "toolkit/views/TransformExtension.hpp"
#include "toolkit/views/UIManager.hpp"

namespace Tillgrove::UI {

COMPONENT(BlurModalOverlay, ModalOverlay)

void BlurModalOverlay::Awake() {
    Fill();
    const auto makeSheet = [this](const char* sheet) -> SceneObject& {
        SceneObject& made = Common::CanvasUtil::CreateUIObject(sheet, &object());
        Common::TransformExtension::ToFull(*made.transform().asRect());
        return made;
    };
    bgImage = &makeSheet("background").Add<Image>();
    bgImage->sprite = m_backgroundSprite;
    // Without a sprite the main camera's background colour is used, made opaque, or black if there
    // is no camera.
    if (!m_backgroundSprite) bgImage->color = Camera::Main() ? Camera::Main()->background.WithAlpha(1) : Color::black;
    blurRTGraphic = &makeSheet("blurGraphic").Add<BlurRTGraphic>();
    overlayImage = &makeSheet("overlayMask").Add<Image>();
    // Begins transparent, so that Enter can fade it in.
    overlayImage->color = m_OverlayColor.WithAlpha(0);
    bgImage->SetEnabled(false);
    blurRTGraphic->SetEnabled(false);
}

void BlurModalOverlay::ScaleScreen(Vector2 scale) {
    // Does nothing without a manager or a screen layer.
    if (Transform* screen = uiManager ? uiManager->GetLayer(UIManager::LayerName::Screen) : nullptr) screen->SetLocalScale(Vector3(scale, 1));
}

void BlurModalOverlay::Enter(Done callback) {
    ScaleScreen(m_ZoomOutScale);
    CanvasGroup& popups = transform().parent()->object().GetOrAdd<CanvasGroup>();
    const float alpha = std::exchange(popups.alpha, 0);  // the picture is taken without the popups, which stay sharp above it
    blurRTGraphic->CaptureTexture();
    // Must follow the capture at once, or the popups would stay invisible.
    popups.alpha = alpha;
    bgImage->SetEnabled(true);
    blurRTGraphic->SetEnabled(true);
    blurRTGraphic->BlurIn();
    // Stops what an Exit may have left running, which would pull the same alpha and scale the
    // other way.
    Tween::KillAll(*overlayImage);
    Tween::KillAll(blurRTGraphic->transform());
    blurRTGraphic->transform().SetLocalScale(WholeScreen());
    Tween::Fade(*overlayImage, m_OverlayColor.a, m_EnterDuration).SetUnscaled();
    // The callback waits for the scale tween alone, which lasts as long as the fade.
    Tween::Scale(blurRTGraphic->transform(), 1, m_EnterDuration).SetUnscaled().OnComplete([this, callback = std::move(callback)] { callback(*this); });
}

void BlurModalOverlay::Exit(Done callback) {
    // Stored in a member, as ExitNow takes no argument and is called only when the tween is
    // complete.
    exitCmplCallback = std::move(callback);
    Tween::KillAll(*overlayImage);
    Tween::KillAll(blurRTGraphic->transform());
    Tween::Fade(*overlayImage, 0, m_ExitDuration).SetUnscaled();
    Tween::Scale(blurRTGraphic->transform(), WholeScreen(), m_ExitDuration).SetUnscaled().OnComplete([this] { ExitNow(); });
}

void BlurModalOverlay::ExitNow() {
    // Undoes the scaling from Enter before the base class ends the exit.
    ScaleScreen(Vector2(1));
    ModalOverlay::ExitNow();
}

}  // namespace Tillgrove::UI
