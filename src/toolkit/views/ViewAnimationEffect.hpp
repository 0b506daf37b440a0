// Lets a view come and go by clips of an Animation: "m_EffectClips": [{ "tag": "enter", "clipName": "WindowIn" }]
#pragma once
#include <string>
#include <vector>

#include "engine/animation/Animation.hpp"
#include "toolkit/views/UIViewTransitionAnim.hpp"

namespace Tillgrove::UI {

struct AnimEffectClip {
    std::string tag, clipName;
    FIELDS(tag, clipName)
};

class ViewAnimationEffect : public UIViewTransitionAnim {
public:
    // If the effect can't be played, logs why and calls back at once.
    void PlayTransitionAnim(std::string_view effTag, Callback<> callback) override;
    void UndoTransitionAnim(std::string_view effTag) override;
    void ResetAnim();  // to the first pose, without calling back

    void Update() override;
    void OnDisable() override { Finish(); }

private:
    const AnimEffectClip* Find(std::string_view effTag) const;
    std::string TryPlay(std::string_view effTag);  // what is wrong; empty: it plays
    void Finish();

    Ref<Animation> m_Animation;
    std::vector<AnimEffectClip> m_EffectClips;
    FIELDS(m_Animation, m_EffectClips)

    Callback<> complete_;
    bool playing_ = false;
};

}  // namespace Tillgrove::UI
