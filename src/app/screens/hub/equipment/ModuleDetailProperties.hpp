// One material of the player's.
#pragma once
#include "config/tables/BaseConfig.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct ModuleDetailProperties : WindowProperties {
    ItemBundle itemBundle;
    const ItemDef* itemDef = nullptr;
    IUserDataProxy* userData = nullptr;
};

}  // namespace Kestrune
