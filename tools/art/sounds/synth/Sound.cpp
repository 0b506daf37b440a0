#include "Sound.hpp"

#include <algorithm>
#include <cmath>

namespace Art {

float Sound::Peak() const {
    float peak = 0;
    for (size_t i = 0; i < length(); i++) peak = std::max({peak, std::abs(left[i]), std::abs(right[i])});
    return peak;
}

void Sound::Scale(float factor) {
    for (float& sample : left) sample *= factor;
    for (float& sample : right) sample *= factor;
}

void Sound::TrimEnd() {
    float audible = Peak() * 0.003f;
    size_t end = length();
    while (end > 1 && std::abs(left[end - 1]) < audible && std::abs(right[end - 1]) < audible) end--;
    left.resize(end);
    right.resize(end);
    size_t fade = std::min(end, size_t(kSampleRate / 50));
    for (size_t i = 0; i < fade; i++) {
        float level = float(i) / float(fade);
        left[end - 1 - i] *= level;
        right[end - 1 - i] *= level;
    }
}

void Sound::Add(const Sound& other, size_t at, float level) {
    if (length() < at + other.length()) left.resize(at + other.length()), right.resize(at + other.length());
    AddAround(other, at, level);
}

void Sound::AddAround(const Sound& other, size_t at, float level) {
    for (size_t i = 0, to = at % length(); i < other.length(); i++, to = to + 1 == length() ? 0 : to + 1) {
        left[to] += other.left[i] * level;
        right[to] += other.right[i] * level;
    }
}

}  // namespace Art
