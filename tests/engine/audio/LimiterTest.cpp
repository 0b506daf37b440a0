#include "engine/audio/Limiter.hpp"

#include <gtest/gtest.h>

#include <cmath>
#include <vector>

using namespace Engine;

namespace {

std::vector<int16_t> Tone(int16_t level, float seconds) {
    std::vector<int16_t> tone(size_t(44100 * seconds) * 2);
    for (size_t i = 0; i < tone.size(); ++i) tone[i] = int16_t(float(level) * std::sin(float(i / 2) * 0.05f));
    return tone;
}

int LoudestOf(const std::vector<int16_t>& mix) {
    int loudest = 0;
    for (const int16_t sample : mix) loudest = std::max(loudest, std::abs(int(sample)));
    return loudest;
}

TEST(Limiter, TurnsDownWhatIsTooLoudAndThenLeavesAllAsItIs) {
    Limiter limiter;
    const int quiet = 6000;
    const auto heard = [&limiter](int16_t level, float seconds) {
        std::vector<int16_t> mix = Tone(level, seconds);
        limiter.Process(mix);
        return LoudestOf(mix);
    };
    const int before = heard(quiet, 0.5f);
    EXPECT_LT(heard(30000, 0.5f), 0.87f * 32767) << "or the device would clip it";
    heard(quiet, 0.01f);  // the last of it was still under way
    EXPECT_LT(heard(quiet, 0.05f), before) << "it comes back slowly";
    heard(quiet, 3);
    EXPECT_EQ(heard(quiet, 0.5f), before);
}

TEST(Limiter, WhatBreaksOffMakesNoClick) {
    Limiter limiter;
    std::vector<int16_t> music(2000, 3000), silence(4000);
    limiter.Process(music);
    limiter.Soften();
    limiter.Process(silence);
    int largestStep = 0;
    for (size_t i = 2; i < silence.size(); ++i) largestStep = std::max(largestStep, std::abs(silence[i] - silence[i - 2]));
    EXPECT_LT(largestStep, 100) << "of 7800";
    EXPECT_EQ(silence.back(), 0);
}

}  // namespace
