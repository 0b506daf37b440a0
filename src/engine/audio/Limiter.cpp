#include "engine/audio/Limiter.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

namespace Engine {

// With each sample the volume rises by a share of the way that is left; steps below `smallest` would be lost in a float.
static float Rise(float from, float to) {
    constexpr float share = 1.0f / 9000, smallest = 1e-6f;
    return std::min(to, from + std::max((to - from) * share, smallest));
}

void Limiter::Process(std::span<int16_t> mix) {
    constexpr float louder = 1.3f;  // a battle at -17 LUFS, as phones expect it
    constexpr float ceiling = 0.86f * 32767;
    constexpr float attack = 5.0f / ahead;  // a share of the way, each sample
    constexpr float fading = 0.99f;         // the share of a cut's jump that is left after each sample
    if (mix.size() >= 2 && isCut_.exchange(false)) step_ = {last_[0] - mix[0], last_[1] - mix[1]};
    for (size_t i = 0; i + 1 < mix.size(); i += 2) {
        last_ = {mix[i] + step_[0], mix[i + 1] + step_[1]};
        for (float& step : step_) step = std::abs(step) > 0.1f ? step * fading : 0;
        const Sample next = {last_[0] * headroom * louder, last_[1] * headroom * louder};
        const float bearable = ceiling / std::max({std::abs(next[0]), std::abs(next[1]), ceiling});
        if (bearable <= wanted_) {
            wanted_ = bearable;
            hold_ = ahead;
        } else if (hold_ > 0) --hold_;
        else wanted_ = Rise(wanted_, 1);
        gain_ = wanted_ < gain_ ? gain_ + (wanted_ - gain_) * attack : Rise(gain_, wanted_);
        const Sample now = std::exchange(coming_[size_t(at_)], next);
        at_ = (at_ + 1) % ahead;
        for (size_t side = 0; side < 2; ++side) mix[i + side] = int16_t(std::clamp(now[side] * gain_, -ceiling, ceiling));
    }
}

}  // namespace Engine
