/*
 * Counts the shown number from startNum to target_ over duration_ seconds. ChangeTo sets up a
 * count and Update carries it on; startNum moves to the target only when the count ends.
 */
#include "ui/widgets/CountingNumber.hpp"

#include <cmath>
#include <numbers>

#include "engine/core/Format.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::UI {

COMPONENT(CountingNumber, Component)

void CountingNumber::ChangeTo(int32_t targetNum, float duration, bool isContinue, Callback<> onComplete) {
    target_ = isContinue ? target_ + targetNum : targetNum;
    duration_ = duration;
    time_ = 0;
    isStartChange_ = true;
    // A count begun in the middle of another one jumps back to startNum first; CountOn avoids that
    // by moving startNum to what shows.
    Show(startNum);
    onComplete_ = std::move(onComplete);
}

void CountingNumber::ShowNow(int32_t num) {
    isStartChange_ = false;
    startNum = target_ = num;
    Show(num);
}

void CountingNumber::CountOn(int32_t targetNum, float duration) {
    startNum = shown_;
    ChangeTo(targetNum, duration);
}

bool CountingNumber::IsInt(std::string_view value) {
    if (value.starts_with('+') || value.starts_with('-')) value.remove_prefix(1);
    return value.find_first_not_of("0123456789") == value.npos;
}

int32_t CountingNumber::ValueAt(ChangeType type, int32_t from, int32_t to, float share) {
    // The difference of two int32_t values may not fit into one, hence int64_t.
    const auto way = float(int64_t(to) - from);
    // From 100 to 200 at a share of 0.5, Linear gives 150, Easein 100 + 0.25 * 100 = 125, and
    // Easeout 100 + 0.707 * 100 = 170, with the fraction cut off.
    double part = share * way;
    if (type == ChangeType::Easein) part = share * (share * way);
    if (type == ChangeType::Easeout) part = std::sin(share * std::numbers::pi / 2) * double(int64_t(to) - from);
    return ClampToInt(from + int64_t(part));
}

void CountingNumber::Update() {
    if (!isStartChange_) return;
    time_ += Time::deltaTime();
    if (time_ < duration_) {
        const int32_t number = ValueAt(changeType, startNum, target_, time_ / duration_);
        if (number != shown_) Show(number);
        return;
    }
    isStartChange_ = false;
    startNum = target_;
    Show(target_);
    onComplete_();
}

void CountingNumber::Show(int32_t number) {
    shown_ = number;
    if (Text* text = ownText()) text->text = textFormat.empty() ? std::to_string(number) : Format(textFormat, number);
}

}  // namespace Kestrune::UI
