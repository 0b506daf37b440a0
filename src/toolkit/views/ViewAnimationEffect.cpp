/*
 * Plays a tagged clip and reports its end through a stored callback. Update polls the animation
 * and calls Finish once it has stopped, while an effect that can't start is answered immediately.
 */
#include "toolkit/views/ViewAnimationEffect.hpp"

#include "engine/core/Find.hpp"

namespace Tillgrove::UI {

COMPONENT(ViewAnimationEffect, UIViewTransitionAnim)

const AnimEffectClip* ViewAnimationEffect::Find(std::string_view effTag) const { return FindBy(m_EffectClips, &AnimEffectClip::tag, effTag); }

std::string ViewAnimationEffect::TryPlay(std::string_view effTag) {
    if (!m_Animation) return "The animation reference is null.";
    // Refusing here leaves the running clip and its stored callback untouched.
    if (m_Animation->isPlaying()) return "The animation is playing clip.";
    const AnimEffectClip* clip = Find(effTag);
    if (!clip) return "Effect clip " + std::string(effTag) + " undefined.";
    if (!m_Animation->Find(clip->clipName)) return "Animation clip " + clip->clipName + " does not exist.";
    m_Animation->Play(clip->clipName);
    return {};
}

void ViewAnimationEffect::PlayTransitionAnim(std::string_view effTag, Callback<> callback) {
    if (const std::string problem = TryPlay(effTag); !problem.empty()) {
        Log::Warning(problem);
        return callback();
    }
    complete_ = std::move(callback);
    playing_ = true;
}

void ViewAnimationEffect::UndoTransitionAnim(std::string_view effTag) {
    const AnimEffectClip* clip = Find(effTag);
    if (!clip || !m_Animation || !m_Animation->Find(clip->clipName)) return;
    // Sampling the rewound clip puts the view into its first pose; Stop then keeps it from running
    // on.
    m_Animation->Play(clip->clipName);
    m_Animation->Rewind();
    m_Animation->Sample();
    m_Animation->Stop();
}

void ViewAnimationEffect::ResetAnim() {
    playing_ = false;
    complete_ = nullptr;
    if (m_Animation) m_Animation->ResetPose();
}

void ViewAnimationEffect::Update() {
    if (playing_ && (!m_Animation || !m_Animation->isPlaying())) Finish();
}

void ViewAnimationEffect::Finish() {
    // Both fields are emptied before the call, so a callback that starts another effect or
    // disables this component neither loses the new callback nor runs twice.
    if (std::exchange(playing_, false)) std::exchange(complete_, nullptr)();
}

}  // namespace Tillgrove::UI
