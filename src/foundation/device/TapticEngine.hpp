// The one door to vibrations; the player's setting opens and closes it. A vibration that fails is logged and forgotten.
#pragma once
#include <memory>
#include <string_view>

#include "foundation/device/ITapticEngine.hpp"

namespace Tillgrove::Native {

class TapticEngine {
public:
    static inline bool enable = true;

    static void Impact(ImpactFeedback feedback);
    static void Notification(NotificationFeedback feedback);
    static void Selection();

    static std::shared_ptr<ITapticEngine> Replace(std::shared_ptr<ITapticEngine> engine);  // null: the phone's again; returns the former one

private:
    static constexpr std::string_view logTag = "taptic";
    template <class Feedback>
    static void Play(Feedback&& feedback);
    static std::shared_ptr<ITapticEngine> impl;
};

}  // namespace Tillgrove::Native
