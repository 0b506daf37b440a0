#include "Space.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "Filter.hpp"

namespace Art {

namespace {

class DelayLine {
public:
    explicit DelayLine(size_t length = 1) : memory_(std::max<size_t>(length, 1)) {}
    float Read() const { return memory_[at_]; }
    void Write(float value) {
        memory_[at_] = value;
        at_ = at_ + 1 == memory_.size() ? 0 : at_ + 1;
    }

private:
    std::vector<float> memory_;
    size_t at_ = 0;
};

// Smears a click into a cloud without colouring it.
class Diffuser {
public:
    explicit Diffuser(float milliseconds) : line_(SamplesIn(milliseconds / 1000)) {}
    float Next(float input) {
        float late = line_.Read(), in = input - 0.6f * late;
        line_.Write(in);
        return late + 0.6f * in;
    }

private:
    DelayLine line_;
};

// Eight delay lines that feed each other.
class Reverb {
public:
    explicit Reverb(const Room& room) : damping_(1 - std::exp(-6.283f * room.bright / kSampleRate)) {
        constexpr std::array<float, 8> kMilliseconds = {31.7f, 37.3f, 41.9f, 47.1f, 53.3f, 59.9f, 67.7f, 73.9f};
        for (size_t i = 0; i < lines_.size(); i++) {
            float seconds = kMilliseconds[i] * room.size / 1000;
            lines_[i] = DelayLine(SamplesIn(seconds));
            feedback_[i] = std::pow(10.f, -3 * seconds / room.seconds);
        }
    }

    void Next(float& left, float& right) {
        float in[2] = {right2_.Next(left1_.Next(left)), left2_.Next(right1_.Next(right))};
        std::array<float, 8> late;
        float sum = 0;
        for (size_t i = 0; i < late.size(); i++) {
            dark_[i] += damping_ * (lines_[i].Read() - dark_[i]);
            late[i] = dark_[i] * feedback_[i];
            sum += late[i];
        }
        for (size_t i = 0; i < late.size(); i++) lines_[i].Write(late[i] - sum / 4 + in[i % 2]);
        left = 0.35f * (late[0] - late[2] + late[4] - late[6]);
        right = 0.35f * (late[1] - late[3] + late[5] - late[7]);
    }

private:
    Diffuser left1_{4.7f}, left2_{8.3f}, right1_{5.3f}, right2_{7.9f};
    std::array<DelayLine, 8> lines_;
    std::array<float, 8> feedback_, dark_{};
    float damping_;
};

class Echo {
public:
    Echo(float delay, float feedback) : left_(SamplesIn(delay)), right_(SamplesIn(delay)), feedback_(feedback) {}
    void Next(float& left, float& right) {
        float in = 0.5f * (left + right);
        dark_ += 0.3f * (right_.Read() - dark_);
        left = left_.Read();
        right = dark_;
        left_.Write(in + feedback_ * dark_);
        right_.Write(left * 0.9f);
    }

private:
    DelayLine left_, right_;
    float feedback_, dark_ = 0;
};

class Dip {
public:
    Dip(float frequency, float left) : taken_(1 - left) {
        for (Filter& filter : filters_) filter.Set(frequency, 0);
    }
    void Next(float& left, float& right) {
        left -= taken_ * filters_[0].Middle(left);
        right -= taken_ * filters_[1].Middle(right);
    }

private:
    std::array<Filter, 2> filters_;
    float taken_;
};

// The value between two samples.
float At(const std::vector<float>& values, double place, Ends ends) {
    double count = double(values.size());
    if (place < 0) {
        if (ends == Ends::open) return 0;
        place += count;
    }
    size_t before = size_t(place), after = before + 1 == values.size() ? 0 : before + 1;
    float share = float(place - double(before));
    return values[before] * (1 - share) + values[after] * share;
}

// Sends a loop through an effect twice: in the second round it has the first one's end in its memory.
template <class Effect>
Sound Through(Effect effect, const Sound& sound, size_t tail, Ends ends) {
    Sound result(sound.length() + (ends == Ends::open ? tail : 0));
    for (int round = ends == Ends::loop ? 0 : 1; round < 2; round++) {
        for (size_t i = 0; i < result.length(); i++) {
            bool inside = i < sound.length();
            result.left[i] = inside ? sound.left[i] : 0;
            result.right[i] = inside ? sound.right[i] : 0;
            effect.Next(result.left[i], result.right[i]);
        }
    }
    return result;
}

// Joins each value with those within `reach` samples before and after it.
template <class Join>
std::vector<float> Around(const std::vector<float>& values, int reach, Ends ends, float start, Join join) {
    std::vector<float> result(values.size(), start);
    int count = int(values.size());
    for (int i = 0; i < count; i++) {
        for (int k = i - reach; k <= i + reach; k++) {
            int at = ends == Ends::loop ? (k + count) % count : std::clamp(k, 0, count - 1);
            result[size_t(i)] = join(result[size_t(i)], values[size_t(at)]);
        }
    }
    return result;
}

}  // namespace

Sound AnswerOf(const Room& room, const Sound& sound, Ends ends) { return Through(Reverb(room), sound, SamplesIn(room.seconds), ends); }

Sound EchoesOf(const Sound& sound, float delay, float feedback, Ends ends) { return Through(Echo(delay, feedback), sound, SamplesIn(delay * 8), ends); }

Sound ChorusOf(const Sound& sound, Ends ends) {
    Sound result(sound.length());
    double seconds = double(sound.length()) / kSampleRate;
    double turn = 2 * std::numbers::pi * std::max(1.0, std::round(0.6 * seconds)) / double(sound.length());  // whole turns, so that a loop closes
    for (size_t i = 0; i < sound.length(); i++) {
        double angle = turn * double(i);
        result.left[i] = At(sound.left, double(i) - kSampleRate * (0.013 + 0.0035 * std::sin(angle)), ends);
        result.right[i] = At(sound.right, double(i) - kSampleRate * (0.019 + 0.0035 * std::sin(angle + 2.1)), ends);
    }
    return result;
}

void Hollow(Sound& sound, float frequency, float left, Ends ends) { sound = Through(Dip(frequency, left), sound, 0, ends); }

void Limit(Sound& sound, float ceiling, Ends ends) {
    constexpr int kReach = 100;  // samples: 2 ms
    std::vector<float> gain(sound.length());
    for (size_t i = 0; i < gain.size(); i++) gain[i] = ceiling / std::max({std::abs(sound.left[i]), std::abs(sound.right[i]), ceiling});
    gain = Around(gain, kReach, ends, 1, [](float a, float b) { return std::min(a, b); });
    gain = Around(gain, kReach, ends, 0, [](float a, float b) { return a + b / (2 * kReach + 1); });
    for (size_t i = 0; i < gain.size(); i++) {
        sound.left[i] *= gain[i];
        sound.right[i] *= gain[i];
    }
}

}  // namespace Art
