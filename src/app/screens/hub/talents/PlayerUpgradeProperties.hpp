// The player has reached a new level, or several at once.
#pragma once
#include <cstdint>

#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

namespace Data {
class OtherConfig;
}

struct PlayerUpgradeProperties : WindowProperties {
    int32_t oldPlayerLv = 0;
    int32_t newPlayerLv = 0;
    IUserDataProxy* userData = nullptr;
    const OtherConfig* levels = nullptr;
};

}  // namespace Kestrune
