// The last step before the device. Sounds are mixed at a part of their loudness, so that many at once don't clip; here they get it back,
// and where that is too much the whole is turned down for a moment, a little ahead of time.
#pragma once
#include <array>
#include <atomic>
#include <cstdint>
#include <span>

namespace Engine {

class Limiter {
public:
    static constexpr float headroom = 2;

    void Process(std::span<int16_t> mix);  // left and right in turn
    void Soften() { isCut_ = true; }       // something breaks off or sets in now: without a click

private:
    static constexpr int ahead = 96;  // samples: 2 ms

    using Sample = std::array<float, 2>;

    std::atomic<bool> isCut_ = false;
    Sample last_{}, step_{};  // step_: what is left of a cut, spread over a few ms
    std::array<Sample, ahead> coming_{};
    int at_ = 0, hold_ = 0;
    float wanted_ = 1, gain_ = 1;
};

}  // namespace Engine
