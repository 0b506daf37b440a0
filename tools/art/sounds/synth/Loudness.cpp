#include "Loudness.hpp"

#include <algorithm>
#include <cmath>
#include <complex>
#include <numbers>

#include "Filter.hpp"

namespace Art {

namespace {

// A second-order filter, given by its coefficients.
struct Biquad {
    double b0, b1, b2, a1, a2;
    double x1 = 0, x2 = 0, y1 = 0, y2 = 0;

    double Next(double x) {
        double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        x2 = x1, x1 = x, y2 = y1, y1 = y;
        return y;
    }
};

// Lifts the highs as a head does.
Biquad HeadShelf() {
    double k = std::tan(std::numbers::pi * 1681.974450955533 / kSampleRate), q = 0.7071752369554196;
    double vh = std::pow(10, 3.999843853973347 / 20), vb = std::pow(vh, 0.4996667741545416), a0 = 1 + k / q + k * k;
    return {(vh + vb * k / q + k * k) / a0, 2 * (k * k - vh) / a0, (vh - vb * k / q + k * k) / a0, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0};
}

// Takes away the lows that ears hardly notice.
Biquad RumbleCut() {
    double k = std::tan(std::numbers::pi * 38.13547087602444 / kSampleRate), q = 0.5003270373238773, a0 = 1 + k / q + k * k;
    return {1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0};
}

// The power of each sample as heard, both channels added up.
std::vector<double> HeardPower(const Sound& sound) {
    std::vector<double> power(sound.length());
    for (const std::vector<float>* channel : {&sound.left, &sound.right}) {
        Biquad shelf = HeadShelf(), cut = RumbleCut();
        for (size_t i = 0; i < power.size(); i++) {
            double heard = cut.Next(shelf.Next((*channel)[i]));
            power[i] += heard * heard;
        }
    }
    return power;
}

float Decibels(double power) { return float(-0.691 + 10 * std::log10(std::max(power, 1e-12))); }

void Transform(std::vector<std::complex<double>>& values) {
    size_t count = values.size();
    for (size_t i = 1, j = 0; i < count; i++) {
        size_t bit = count >> 1;
        for (; j & bit; bit >>= 1) j ^= bit;
        j ^= bit;
        if (i < j) std::swap(values[i], values[j]);
    }
    for (size_t length = 2; length <= count; length <<= 1) {
        std::complex<double> turn = std::polar(1.0, -2 * std::numbers::pi / double(length));
        for (size_t i = 0; i < count; i += length) {
            std::complex<double> w = 1;
            for (size_t k = 0; k < length / 2; k++, w *= turn) {
                std::complex<double> even = values[i + k], odd = values[i + k + length / 2] * w;
                values[i + k] = even + odd;
                values[i + k + length / 2] = even - odd;
            }
        }
    }
}

}  // namespace

float LoudestMoment(const Sound& sound) {
    std::vector<double> power = HeardPower(sound);
    size_t window = SamplesIn(0.2);
    double sum = 0, loudest = 0;
    for (size_t i = 0; i < power.size(); i++) {
        sum += power[i] - (i >= window ? power[i - window] : 0);
        loudest = std::max(loudest, sum);
    }
    return Decibels(loudest / double(window));
}

float LoudnessOf(const Sound& sound) {
    double sum = 0;
    for (double power : HeardPower(sound)) sum += power;
    return Decibels(sum / double(std::max<size_t>(sound.length(), 1)));
}

Sound ThroughPhone(const Sound& sound) {
    Sound result = sound;
    for (std::vector<float>* channel : {&result.left, &result.right}) {
        Filter first, second;
        first.Set(400, 0.2f);
        second.Set(400, 0.2f);
        for (float& sample : *channel) sample = second.High(first.High(sample));
    }
    return result;
}

float Brightness(const Sound& sound) {
    constexpr size_t kWindow = 4096;
    std::vector<double> spectrum(kWindow / 2);
    for (size_t start = 0; start < sound.length(); start += kWindow / 2) {
        std::vector<std::complex<double>> values(kWindow);
        for (size_t i = 0; i < kWindow && start + i < sound.length(); i++) {
            double fade = 0.5 - 0.5 * std::cos(2 * std::numbers::pi * double(i) / kWindow);
            values[i] = fade * (sound.left[start + i] + sound.right[start + i]);
        }
        Transform(values);
        for (size_t i = 0; i < spectrum.size(); i++) spectrum[i] += std::norm(values[i]);
    }
    double total = 0, sum = 0;
    for (double power : spectrum) total += power;
    size_t half = 0;
    while (half + 1 < spectrum.size() && (sum += spectrum[half]) < total / 2) half++;
    return float(half) * kSampleRate / kWindow;
}

}  // namespace Art
