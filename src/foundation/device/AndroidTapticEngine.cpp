#include "foundation/device/AndroidTapticEngine.hpp"

#include <algorithm>
#include <charconv>

#include "engine/platform/Platform.hpp"

namespace Tillgrove::Native {

using Pulse = Engine::PhoneBridge::Pulse;

void AndroidTapticEngine::Play(int32_t milliseconds, int32_t amplitude) {
    Engine::PhoneBridge& phone = Engine::Platform::Phone();
    const int32_t level = AndroidSDKVersion();
    const bool knowsStrength = level == 0 || level > 25;
    phone.Vibrate(milliseconds, knowsStrength ? amplitude : 0);
}

// The three letters after the first dash: "28 ".
int32_t AndroidTapticEngine::AndroidSDKVersion() {
    const std::string system = Engine::Platform::Phone().OperatingSystem();
    std::string digits = system.substr(std::min(system.find('-'), system.size() - 1) + 1, 3);
    std::erase(digits, ' ');
    int32_t level = 0;
    const char* end = digits.data() + digits.size();
    return std::from_chars(digits.data(), end, level).ptr == end ? level : 0;
}

void AndroidTapticEngine::Impact(ImpactFeedback feedback) {
    switch (feedback) {
        case ImpactFeedback::Light: return Play(LightDuration, LightAmplitude);
        case ImpactFeedback::Medium: return Play(MediumDuration, MediumAmplitude);
        case ImpactFeedback::Heavy: return Play(HeavyDuration, HeavyAmplitude);
    }
}

void AndroidTapticEngine::Notification(NotificationFeedback feedback) {
    constexpr Pulse light{LightDuration, LightAmplitude}, medium{MediumDuration, MediumAmplitude}, heavy{HeavyDuration, HeavyAmplitude}, pause{LightDuration, 0};
    constexpr Pulse success[] = {light, pause, heavy}, warning[] = {heavy, pause, medium}, failure[] = {medium, pause, medium, pause, heavy, pause, light};
    Engine::PhoneBridge& phone = Engine::Platform::Phone();
    switch (feedback) {
        case NotificationFeedback::Success: return phone.VibratePattern(success);
        case NotificationFeedback::Warning: return phone.VibratePattern(warning);
        case NotificationFeedback::Failure: return phone.VibratePattern(failure);
    }
}

void AndroidTapticEngine::Selection() { Play(LightDuration, LightAmplitude); }
void AndroidTapticEngine::Vibrate() { Play(MediumDuration, 0); }

}  // namespace Tillgrove::Native
