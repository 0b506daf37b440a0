#include "toolkit/views/ViewAnimationEffect.hpp"

#include <algorithm>

namespace Tillgrove::UI {

COMPONENT(ViewAnimationEffect, UIViewTransitionAnim)

std::string ViewAnimationEffect::TryPlay(std::string_view effTag) {
    if (!m_Animation) return "The animation reference is null.";
    if (m_Animation->isPlaying()) return "The animation is playing clip.";
    const auto clip = std::find_if(m_EffectClips.begin(), m_EffectClips.end(), [&](const AnimEffectClip& known) { return known.tag == effTag; });
    if (clip == m_EffectClips.end()) return "Effect clip " + std::string(effTag) + " undefined.";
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

void ViewAnimationEffect::ResetAnim() {
    playing_ = false;
    complete_ = nullptr;
    if (m_Animation) m_Animation->ResetPose();
}

void ViewAnimationEffect::Update() {
    if (playing_ && (!m_Animation || !m_Animation->isPlaying())) Finish();
}

void ViewAnimationEffect::Finish() {
    if (std::exchange(playing_, false)) std::exchange(complete_, nullptr)();
}

}  // namespace Tillgrove::UI
