#include "Tone.hpp"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "Filter.hpp"
#include "Random.hpp"

namespace Art {

namespace {

constexpr size_t kControlStep = 16;  // pitch and filters move once in so many samples
constexpr float kTurn = 2 * std::numbers::pi_v<float>;

float Duration(const Tone& tone) {
    float gated = tone.hold.length + tone.hold.release;
    return tone.hold.level > 0 ? gated : std::min(gated, tone.attack + tone.decay);
}

float Loudness(const Tone& tone, float seconds) {
    float level = 1;
    if (seconds < tone.attack) {
        level = 0.5f - 0.5f * std::cos(std::numbers::pi_v<float> * seconds / tone.attack);
    } else {
        float fallen = std::exp(-6.9f * (seconds - tone.attack) / tone.decay);
        level = tone.hold.level + (1 - tone.hold.level) * fallen;
    }
    if (seconds > tone.hold.length) level *= std::exp(-6.9f * (seconds - tone.hold.length) / tone.hold.release);
    float left = Duration(tone) - seconds;
    return level * std::clamp(left / 0.004f, 0.f, 1.f);
}

// Rounds the corners of saws and pulses, which would otherwise ring with false notes.
float Corner(float phase, float step) {
    if (phase < step) {
        float t = phase / step;
        return t + t - t * t - 1;
    }
    if (phase > 1 - step) {
        float t = (phase - 1) / step;
        return t * t + t + t + 1;
    }
    return 0;
}

// One of the voices of a tone.
class Voice {
public:
    Voice(const Tone& tone, int index) : tone_(tone), random_(uint32_t(tone.pitch.from * 7 + tone.decay * 1000) * 31u + uint32_t(index) + 1) {
        float place = tone.voices.count > 1 ? 2.f * float(index) / float(tone.voices.count - 1) - 1 : 0;
        tuning_ = std::exp2(place * tone.voices.detune / 1200);
        phase_ = tone.voices.count > 1 ? random_.Between(0, 1) : 0;
        float pan = std::clamp(tone.pan + place * tone.voices.width, -1.f, 1.f);
        float level = 1 / std::sqrt(float(tone.voices.count));
        left = level * std::sqrt(0.5f * (1 - pan));
        right = level * std::sqrt(0.5f * (1 + pan));
    }

    void SetPitch(float pitch) { step_ = std::min(pitch * tuning_ / kSampleRate, 0.45f); }

    float Next(float bend) {
        phase_ += step_;
        phase_ -= std::floor(phase_);
        switch (tone_.wave) {
            case Wave::sine: return std::sin(kTurn * (phase_ + bend * std::sin(kTurn * RingPhase())));
            case Wave::triangle: return 1 - 4 * std::abs(phase_ - 0.5f);
            case Wave::saw: return 2 * phase_ - 1 - Corner(phase_, step_);
            case Wave::pulse: return (phase_ < 0.5f ? 1 : -1) + Corner(phase_, step_) - Corner(std::fmod(phase_ + 0.5f, 1.f), step_);
            case Wave::noise: return random_.Between(-1, 1);
            case Wave::crackle: return random_.Between(0, 1) < step_ ? random_.Between(-1, 1) * 6 : 0;
        }
        return 0;
    }

    float left = 0, right = 0;

private:
    float RingPhase() {
        ring_ += step_ * tone_.ring.ratio;
        ring_ -= std::floor(ring_);
        return ring_;
    }

    const Tone& tone_;
    Random random_;
    float tuning_ = 1, phase_ = 0, ring_ = 0, step_ = 0;
};

float PitchAt(const Tone& tone, float seconds) {
    float pitch = tone.pitch.At(seconds);
    if (tone.vibrato.depth == 0) return pitch;
    float depth = tone.vibrato.depth * std::clamp((seconds - 0.15f) / 0.35f, 0.f, 1.f);
    return pitch * std::exp2(depth * std::sin(kTurn * tone.vibrato.rate * seconds) / 12);
}

// Distortion and filters for one channel of a tone.
struct Channel {
    void Set(const Tone& tone, float seconds) {
        low.Set(tone.bright.At(seconds), tone.resonance);
        high.Set(std::max(tone.thin, 20.f), 0);
    }
    float Shape(const Tone& tone, float input) {
        if (tone.drive > 0) input = std::tanh(input * tone.drive) / std::tanh(tone.drive);
        input = low.Low(input);
        return tone.thin > 0 ? high.High(input) : input;
    }
    Filter low, high;
};

}  // namespace

// Moves in octaves a time, as ears hear it.
float Sweep::At(float seconds) const { return to > 0 ? to * std::pow(from / to, std::exp(-seconds / time)) : from; }

Sound Play(const Tone& tone) {
    std::vector<Voice> voices;
    for (int i = 0; i < tone.voices.count; i++) voices.emplace_back(tone, i);
    Channel leftChannel, rightChannel;

    Sound sound(SamplesIn(Duration(tone)));
    for (size_t i = 0; i < sound.length(); i++) {
        float seconds = float(i) / kSampleRate;
        if (i % kControlStep == 0) {
            float pitch = PitchAt(tone, seconds);
            for (Voice& voice : voices) voice.SetPitch(pitch);
            leftChannel.Set(tone, seconds);
            rightChannel.Set(tone, seconds);
        }
        float bend = tone.ring.depth > 0 ? tone.ring.depth / kTurn * std::exp(-3 * seconds / tone.ring.decay) : 0;
        float left = 0, right = 0;
        for (Voice& voice : voices) {
            float value = voice.Next(bend);
            left += value * voice.left;
            right += value * voice.right;
        }
        float loudness = tone.level * Loudness(tone, seconds);
        sound.left[i] = leftChannel.Shape(tone, left) * loudness;
        sound.right[i] = rightChannel.Shape(tone, right) * loudness;
    }
    return sound;
}

Sound Play(const std::vector<Tone>& tones) {
    Sound sound;
    for (const Tone& tone : tones) sound.Add(Play(tone), SamplesIn(tone.at));
    return sound;
}

}  // namespace Art
