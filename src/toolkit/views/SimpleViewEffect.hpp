// Slides, zooms and fades a view in and out:
//   "SimpleViewEffect": { "m_EffectClips": [{ "tag": "enter", "type": "FromRight" }, { "tag": "exit", "type": "ToLeft" }] }
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/animation/Curve.hpp"
#include "engine/scene/RectTransform.hpp"
#include "toolkit/views/UIViewTransitionAnim.hpp"

namespace Tillgrove::UI {

// SimpleViewEffect reads the names: their words "From", "To", "Zoom" and "Fade" say what happens to the view.
ENUM(EffectType, None, FadeIn, FadeOut, ZoomOut, ZoomIn, ZoomOutFadeOut, ZoomInFadeIn, FromRight, FromLeft, FromTop, FromBottom, FromRightFadeIn, FromLeftFadeIn,
     FromTopFadeIn, FromBottomFadeIn, ToRight, ToLeft, ToTop, ToBottom, ToRightFadeOut, ToLeftFadeOut, ToTopFadeOut, ToBottomFadeOut)

struct EffectClip {
    std::string tag;
    Ref<RectTransform> target;  // none: the view
    EffectType type = EffectType::None;
    float duration = 0.3f;
    float moveDistance = 0;  // 0: the whole width or height of the canvas
    Vector2 zoomScale{0.1f};
    float fadeValue = 0;
    Ease ease = Ease::Linear;
    std::optional<Curve> customCurve;  // in place of the ease
    FIELDS(tag, target, type, duration, moveDistance, zoomScale, fadeValue, ease, customCurve)
    OPTIONAL(target)
};

class SimpleViewEffect : public UIViewTransitionAnim {
public:
    const EffectClip* GetEffectClip(std::string_view effTag) const;
    void PlayTransitionAnim(std::string_view clipTag, Callback<> callback) override;
    void UndoTransitionAnim(std::string_view clipTag) override;

    void SetScreenDefault();  // in from the right, out to the left
    void SetWindowDefault();  // a little down and into sight, and further down again

private:
    void Play(const EffectClip& clip, Callback<> callback);

    std::vector<EffectClip> m_EffectClips;
    FIELDS(m_EffectClips)
};

}  // namespace Tillgrove::UI
