// A piece of equipment that the battle's shop offers, in detail.
#pragma once
#include <memory>

#include "config/tables/EquipData.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct BattleEquipDetailProperties : WindowProperties {
    std::shared_ptr<EquipData::CompEntity> compEntity;
};

}  // namespace Kestrune
