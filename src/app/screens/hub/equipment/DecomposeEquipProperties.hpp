// Pieces of equipment that may be set back.
#pragma once
#include "config/tables/EquipData.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct DecomposeEquipProperties : WindowProperties {
    EquipData::CompEntities entities;
    IUserDataProxy* userData = nullptr;
};

}  // namespace Kestrune
