// Vibrations by the phone's motor: how long and how strong. On a desktop the phone bridge logs them.
#pragma once
#include <cstdint>

#include "foundation/device/ITapticEngine.hpp"

namespace Tillgrove::Native {

class AndroidTapticEngine : public ITapticEngine {
public:
    static constexpr int32_t LightDuration = 20, MediumDuration = 40, HeavyDuration = 80;  // milliseconds
    static constexpr int32_t LightAmplitude = 40, MediumAmplitude = 120, HeavyAmplitude = 255;

    void Notification(NotificationFeedback feedback) override;
    void Impact(ImpactFeedback feedback) override;
    void Selection() override;
    void Vibrate();  // at the phone's usual strength
    static int32_t AndroidSDKVersion();  // 0 if the system doesn't name it

private:
    static void Play(int32_t milliseconds, int32_t amplitude);
};

// Does nothing: for tools and tests.
class EditorTapticEngine : public ITapticEngine {
public:
    void Notification(NotificationFeedback) override {}
    void Impact(ImpactFeedback) override {}
    void Selection() override {}
    static bool IsSupport() { return false; }
};

}  // namespace Tillgrove::Native
