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
