// One gem, seen from the group that it fits.
#pragma once
#include <memory>

#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct GemDetailProperties : WindowProperties {
    std::shared_ptr<GemData::GemEntity> gemEntity;
    const GemData::GemGroupEntity* gemGroupEntity = nullptr;
    IUserDataProxy* userData = nullptr;
};

}  // namespace Kestrune
