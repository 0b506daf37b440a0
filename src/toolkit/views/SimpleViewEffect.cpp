/*
 * Turns a clip, found by its tag, into tweens that run side by side on the clip's target or on the
 * view itself. Play reads the name of the effect type to choose between slide, zoom and fade, and
 * a separate timer reports the end. Undoing a clip plays nothing: it resets the placement and
 * makes the view opaque.
 */
#include "toolkit/views/SimpleViewEffect.hpp"

#include "engine/animation/Tween.hpp"
#include "engine/core/Find.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/CanvasGroup.hpp"

namespace Tillgrove::UI {

COMPONENT(UIViewTransitionAnim, Component)
COMPONENT(SimpleViewEffect, UIViewTransitionAnim)

const EffectClip* SimpleViewEffect::GetEffectClip(std::string_view effTag) const { return FindBy(m_EffectClips, &EffectClip::tag, effTag); }

// An unknown tag calls back at once, so a caller that waits for the end doesn't wait forever.
void SimpleViewEffect::PlayTransitionAnim(std::string_view clipTag, Callback<> callback) {
    if (const EffectClip* clip = GetEffectClip(clipTag)) Play(*clip, std::move(callback));
    else callback();
}

void SimpleViewEffect::UndoTransitionAnim(std::string_view clipTag) {
    const EffectClip* clip = GetEffectClip(clipTag);
    if (!clip) return;
    Transform& target = clip->target ? *clip->target : transform();
    target.ResetLocal();
    if (auto* group = target.Get<CanvasGroup>()) group->alpha = 1;
}

void SimpleViewEffect::SetScreenDefault() {
    m_EffectClips = {{.tag = "enter", .target = {}, .type = EffectType::FromRight, .ease = Ease::OutSine, .customCurve = {}},
                     {.tag = "exit", .target = {}, .type = EffectType::ToLeft, .ease = Ease::OutSine, .customCurve = {}}};
}

void SimpleViewEffect::SetWindowDefault() {
    m_EffectClips = {{.tag = "enter", .target = {}, .type = EffectType::FromTopFadeIn, .moveDistance = 30, .ease = Ease::OutSine, .customCurve = {}},
                     {.tag = "exit", .target = {}, .type = EffectType::ToBottomFadeOut, .moveDistance = 30, .ease = Ease::OutSine, .customCurve = {}}};
}

namespace {

// Where a slide begins or ends: this distance beside the view's place, on the side that the effect's name says.
Vector3 SlideOf(std::string_view name, Vector3 place, float distance) {
    const Vector2 whole = Canvas::size();
    // The sign of the distance is dropped, since the name alone gives the side. On a canvas 1920
    // wide, "FromRight" with distance 0 starts at x 1920 for a view at 0, and with -30 at x 30.
    const auto length = [distance](float all) { return distance == 0 ? all : std::abs(distance); };
    if (name.find("Right") != name.npos) return {place.x + length(whole.x), 0, 0};
    if (name.find("Left") != name.npos) return {place.x - length(whole.x), 0, 0};
    return {0, place.y + (name.find("Top") != name.npos ? length(whole.y) : -length(whole.y)), 0};
}

}  // namespace

void SimpleViewEffect::Play(const EffectClip& clip, Callback<> callback) {
    Transform& target = clip.target ? *clip.target : transform();
    const std::string_view name = NameOf(clip.type);
    const auto run = [&clip](Tween tween) {
        if (clip.customCurve) tween.SetEase(*clip.customCurve);
        else tween.SetEase(clip.ease);
        return tween.SetUnscaled();
    };
    // The slide is worked out before ResetLocal, which would lose the place that it is measured
    // from.
    const Vector3 small(clip.zoomScale, 0), slide = SlideOf(name, target.localPosition(), clip.moveDistance);
    target.ResetLocal();
    // These tests are independent, so one type can start two tweens: FromTopFadeIn slides and
    // fades together. Entering effects end at the reset placement, leaving ones begin there.
    if (name.starts_with("From")) run(Tween::LocalMove(target, Vector3(0), clip.duration)).From(slide);
    if (name.starts_with("To")) run(Tween::LocalMove(target, slide, clip.duration));
    if (name.starts_with("ZoomIn")) run(Tween::Scale(target, 1, clip.duration)).From(small);
    if (name.starts_with("ZoomOut")) run(Tween::Scale(target, small, clip.duration));
    if (name.find("Fade") != name.npos) {
        // A view without a CanvasGroup gets one here. Alpha starts at 1, so a fade out begins
        // opaque even after an earlier fade.
        CanvasGroup& group = target.object().GetOrAdd<CanvasGroup>();
        group.alpha = 1;
        if (name.ends_with("FadeIn")) run(Tween::Fade(group, 1, clip.duration)).From(clip.fadeValue);
        else run(Tween::Fade(group, clip.fadeValue, clip.duration));
    }
    if (clip.type == EffectType::None) callback();
    else Tween::Call(clip.duration, std::move(callback)).SetUnscaled();  // calls back even if the view is gone by then
}

}  // namespace Tillgrove::UI
