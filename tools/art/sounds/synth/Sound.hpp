// Stereo sound in memory: what the synthesiser, the effects and the music hand around.
#pragma once
#include <cstddef>
#include <vector>

namespace Art {

constexpr int kSampleRate = 44100;

inline size_t SamplesIn(double seconds) { return seconds > 0 ? size_t(seconds * kSampleRate + 0.5) : 0; }

struct Sound {
    Sound() = default;
    explicit Sound(size_t length) : left(length), right(length) {}

    size_t length() const { return left.size(); }
    float Peak() const;

    void Scale(float factor);
    void TrimEnd();                                                  // cuts what nobody hears any more, and lets the end fade
    void Add(const Sound& other, size_t at, float level = 1);        // grows as needed
    void AddAround(const Sound& other, size_t at, float level = 1);  // what reaches beyond the end goes to the beginning

    std::vector<float> left, right;
};

}  // namespace Art
