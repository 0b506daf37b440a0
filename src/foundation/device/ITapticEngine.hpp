// Short vibrations that a hand feels.
#pragma once
#include "engine/core/Enum.hpp"

namespace Tillgrove::Native {

ENUM(ImpactFeedback, Light, Medium, Heavy)
ENUM(NotificationFeedback, Success, Warning, Failure)

class ITapticEngine {
public:
    virtual ~ITapticEngine() = default;
    virtual void Notification(NotificationFeedback feedback) = 0;
    virtual void Impact(ImpactFeedback feedback) = 0;
    virtual void Selection() = 0;
};

}  // namespace Tillgrove::Native
