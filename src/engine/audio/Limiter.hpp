// The last step before the sound device. Sounds are mixed quietly, so that many at once don't clip. The limiter makes the mix
// loud again; just before a peak that would be too loud, it turns everything down for a moment.
#pragma once
#include <array>
#include <atomic>
#include <cstdint>
#include <span>

namespace Engine {

class Limiter {
public:
    static constexpr float headroom = 2;

    void Process(std::span<int16_t> mix);  // samples for left and right in turn
    void Soften() { isCut_ = true; }       // a sound is cut off or set in now: smooths the jump, which would click

private:
    static constexpr int ahead = 96;  // samples: 2 ms

    using Sample = std::array<float, 2>;

    std::atomic<bool> isCut_ = false;
    Sample last_{}, step_{};  // step_: the rest of the jump at a cut, which fades within a few ms
    std::array<Sample, ahead> coming_{};
    int at_ = 0, hold_ = 0;
    float wanted_ = 1, gain_ = 1;
};

}  // namespace Engine
