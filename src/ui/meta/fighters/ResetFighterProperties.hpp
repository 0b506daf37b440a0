// A fighter that may go back to its first level.
#pragma once
#include "config/tables/UnitData.hpp"
#include "ui/framework/screens/WindowProperties.hpp"

namespace Kestrune {

struct ResetFighterProperties : WindowProperties {
    const UnitData::FighterEntity* fighterEntity = nullptr;
};

}  // namespace Kestrune
