// Two sockets that belong together, and the gems for them.
#pragma once
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct GemGroupProperties : WindowProperties {
    const GemData::GemGroupEntity* groupEntity = nullptr;
    GemModel* gemModel = nullptr;
};

}  // namespace Kestrune
